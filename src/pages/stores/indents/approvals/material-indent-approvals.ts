/*
 * Shows the pending list with the list settings from indentApprovals, which also decide where a
 * row leads.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingList } from '../../../../shared/approvals/pending-list';
import { indentApprovals } from './indent-approvals';

/** The indents that wait for the user, his own among them. */
@Component({
  selector: 'page-MaterialIndentApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class MaterialIndentApprovals {
  protected readonly screen = screenScope('MaterialIndentApprovals');
  /**
   * Has to be a field initializer or constructor call, since indentApprovals injects its service.
   */
  protected readonly list = indentApprovals().list;
}
