/*
 * Shows how many leave, missed punch and on duty requests wait, and leads to the screen of each.
 * Opening the page publishes its own Loaded event; the listener answers by asking for the counts,
 * and the reply fills a signal from which the tiles are computed. The refresh of the frame enters
 * the same path at getApprovalCount.
 */
import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { HR_APPROVALS_DASHBOARD_IMAGE as IMAGES } from '../../constants/images';
import {
  LOADINGAPPROVALS,
  NO_LEAVE_APPORVAL_MESSAGE,
  NO_MISSPUNCH_APPORVAL_MESSAGE,
  NO_ONDUTY_APPORVAL_MESSAGE,
} from '../../constants/texts/common';
import { takeLatest } from '../../core/latest';
import { table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { DashBoardService, HrmsApprovalCounts } from '../../services/dashboard-service';
import { HubFrame } from '../../shared/hub-frame';
import { SwipeHint } from '../../shared/swipe-hint';

/** What waits for the user's approval in the HRMS wing. */
@Component({
  selector: 'page-HRMSApprovalDashboard',
  imports: [HubFrame, SwipeHint],
  template: `
    <hub-frame title="Approvals" [tiles]="tiles()" [refresh]="getApprovalCount"><swipe-hint /></hub-frame>
  `,
})
export default class HRMSApprovalDashboard implements OnInit {
  private readonly dashboardService = inject(DashBoardService);
  private readonly screen = screenScope('HRMSApprovalDashboard');

  /**
   * Starts empty, so the tiles show 0 until a reply has come.
   */
  private readonly counts = signal<Partial<HrmsApprovalCounts>>({});
  protected readonly tiles = computed(() => [
    {
      caption: 'Leave',
      icon: IMAGES.APPLY_LEAVE,
      count: this.counts().leavecount ?? 0,
      whenZero: NO_LEAVE_APPORVAL_MESSAGE,
      opens: to('LeaveApproval'),
    },
    {
      caption: 'Miss\nPunch',
      icon: IMAGES.APPLY_MISS_PUNCH,
      count: this.counts().MissedPunchCount ?? 0,
      whenZero: NO_MISSPUNCH_APPORVAL_MESSAGE,
      opens: to('MissedPunchApproval'),
    },
    {
      caption: 'On\nDuty',
      icon: IMAGES.APPLY_ON_DUTY,
      count: this.counts().OnDutyCount ?? 0,
      whenZero: NO_ONDUTY_APPORVAL_MESSAGE,
      opens: to('OnDutyApproval'),
    },
  ]);

  constructor() {
    // Has to be registered before ngOnInit publishes the event, or the first load would not
    // happen.
    this.screen.listen('HRMSApprovalDashboardLoaded', () => this.getApprovalCount());
  }

  ngOnInit() {
    this.screen.overlays.timedOverlay(LOADINGAPPROVALS, 4000);
    this.screen.publish('HRMSApprovalDashboardLoaded');
  }

  /**
   * May name showCounts, which is initialised further down, because the body runs only after
   * construction.
   */
  protected readonly getApprovalCount = () =>
    void this.showCounts(this.dashboardService.getApprovalCount(this.screen.user().UserID));

  private readonly showCounts = takeLatest((reply) => {
    // Only the first row is read. A reply without one leaves the former figures standing instead
    // of setting them to zero.
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (counts) this.counts.set(counts);
  });
}
