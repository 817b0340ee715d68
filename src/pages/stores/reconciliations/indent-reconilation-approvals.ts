/*
 * Lists the pending reconciliations by giving the shared pending list the settings that
 * reconciliations() builds, among them which screen a chosen entry opens.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { reconciliations } from './reconciliations';

/** The reconciliations that wait for the user's approval. */
@Component({
  selector: 'page-IndentReconilationApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class IndentReconilationApprovals {
  protected readonly screen = screenScope('IndentReconilationApprovals');
  /**
   * Built during construction, as reconciliations() injects the store service.
   */
  protected readonly list = reconciliations().list;
}
