/*
 * Hands the list settings of workOrders() to the shared pending-list, which works from them; this
 * page itself adds only its screen scope.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { workOrders } from './work-order';

/** The work orders that wait for the user's approval. */
@Component({
  selector: 'page-workOrderApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class WorkOrderApprovals {
  protected readonly screen = screenScope('WorkOrderApprovals');
  protected readonly list = workOrders().list;
}
