/*
 * Hands the shared pending list its on-duty settings and the screen it runs on; loading, card
 * layout and navigation are described in `onDutyRequests`, whose decisions are left to the detail
 * screen.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { onDutyRequests } from './on-duty';

/** The on-duty requests that wait for the user's decision. */
@Component({
  selector: 'velmora-onDuty',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class OnDutyApproval {
  protected readonly screen = screenScope('OnDutyApproval');
  protected readonly list = onDutyRequests().list;
}
