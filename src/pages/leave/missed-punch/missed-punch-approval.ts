import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { missedPunchApprovals } from './missed-punch';

/** The corrections of missed punches that wait for the user's decision. */
@Component({
  selector: 'velmora-missedPunchApproval',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class MissedPunchApproval {
  protected readonly screen = screenScope('MissedPunchApproval');
  protected readonly list = missedPunchApprovals().list;
}
