/*
 * Gives the shared pending list its screen scope and the list settings of slipApprovals, which
 * decide what is fetched, how a slip looks and where a tap on it leads.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { slipApprovals } from './slip-approvals';

/** The requisition slips that wait for the user's approval. */
@Component({
  selector: 'page-MaterialRequisitionApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class MaterialRequisitionApprovals {
  protected readonly screen = screenScope('MaterialRequisitionApprovals');
  protected readonly list = slipApprovals().list;
}
