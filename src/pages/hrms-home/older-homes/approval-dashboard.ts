import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { HR_APPROVALS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LOADINGAPPROVALS } from '../../../constants/texts/common';
import { takeLatest } from '../../../core/latest';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { DashBoardService, HrmsApprovalCounts } from '../../../services/dashboard-service';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { approvalTiles } from '../tiles';

const tiles = hubTiles(approvalTiles, [
  ['LeaveApproval', 'Leave', IMAGES.APPLY_LEAVE],
  ['MissedPunchApproval', 'Miss\nPunch', IMAGES.APPLY_MISS_PUNCH],
  ['OnDutyApproval', 'On\nDuty', IMAGES.APPLY_ON_DUTY],
]);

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

  private readonly counts = signal<Partial<HrmsApprovalCounts>>({});
  protected readonly tiles = computed(() =>
    tiles.map((tile) => ({ ...tile, count: this.counts()[tile.counter] ?? 0 })),
  );

  constructor() {
    this.screen.listen('HRMSApprovalDashboardLoaded', () => this.getApprovalCount());
  }

  ngOnInit() {
    this.screen.overlays.timedOverlay(LOADINGAPPROVALS, 4000);
    this.screen.publish('HRMSApprovalDashboardLoaded');
  }

  protected readonly getApprovalCount = () =>
    void this.showCounts(this.dashboardService.getApprovalCount(this.screen.user().UserID));

  private readonly showCounts = takeLatest((reply) => {
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (counts) this.counts.set(counts);
  });
}
