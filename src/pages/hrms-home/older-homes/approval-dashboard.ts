/*
 * Shows the waiting HRMS approvals on tiles whose figures come from one shared loadable. ngOnInit
 * starts the first load under a notice; the Loaded event, a return to the page and the frame's
 * refresh go through recount, which loads without that notice.
 */
import { Component, computed, OnInit } from '@angular/core';
import { HR_APPROVALS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LOADINGAPPROVALS } from '../../../constants/texts/common';
import { screenScope } from '../../../core/screen-scope';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { counted } from '../../../shared/homes/counted';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { approvalCounts } from '../home-figures';
import { approvalTiles } from '../tiles';

/**
 * Built once for the module and without figures; the component adds these to it in a computed.
 */
const tiles = hubTiles(approvalTiles, [
  ['LeaveApproval', 'Leave', IMAGES.APPLY_LEAVE],
  ['MissedPunchApproval', 'Miss\nPunch', IMAGES.APPLY_MISS_PUNCH],
  ['OnDutyApproval', 'On\nDuty', IMAGES.APPLY_ON_DUTY],
]);

/** What waits for the user's approval in the HRMS wing. */
@Component({
  selector: 'page-HRMSApprovalDashboard',
  imports: [HubFrame, LoadNotice, SwipeHint],
  template: `
    <hub-frame title="Approvals" [tiles]="tiles()" [refresh]="recount"
      ><load-notice section="" [of]="counts" /><swipe-hint
    /></hub-frame>
  `,
})
export default class HRMSApprovalDashboard implements OnInit {
  private readonly screen = screenScope('HRMSApprovalDashboard');

  protected readonly counts = approvalCounts(this.screen);
  /**
   * Reads the counts inside the computed, so a new reply renews the tiles. Each tile finds its
   * figure by its own counter.
   */
  protected readonly tiles = computed(() =>
    tiles.map((tile) => counted(tile, this.counts, (counts) => counts[tile.counter])),
  );

  protected readonly recount = () => void this.counts.load();

  constructor() {
    // The constructor only registers recount; it loads nothing yet.
    this.screen.listen('HRMSApprovalDashboardLoaded', this.recount);
    this.screen.onReturn(this.recount);
  }

  ngOnInit() {
    void this.counts.loadUnder({ text: LOADINGAPPROVALS, ms: 4000 });
  }
}
