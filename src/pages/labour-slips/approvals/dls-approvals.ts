/*
 * Hands the shared pending list its screen scope and the labour slip settings, which hold the
 * fetching, cards and navigation.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { labourSlipApprovals } from './labour-slip-approvals';

/** The labour slips that wait for the user's approval. */
@Component({
  selector: 'page-DLSApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class DLSApprovals {
  protected readonly screen = screenScope('DLSApprovals');
  /**
   * The call injects a service, so it must stay in an initializer or the constructor.
   */
  protected readonly list = labourSlipApprovals().list;
}
