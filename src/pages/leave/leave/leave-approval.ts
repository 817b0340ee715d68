/*
 * Joins the shared pending list to the settings that leaves() supplies, adding nothing but the
 * screen scope, so changes to the list's behaviour belong in those settings.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { leaves } from './leave';

/** The applications for leave that wait for the user's decision. */
@Component({
  selector: 'velmora-leaveApproval',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class LeaveApproval {
  protected readonly screen = screenScope('LeaveApproval');
  protected readonly list = leaves().list;
}
