/*
 * Shows a hub with tiles for the kinds of approval that await the user. Two loads feed it: the
 * approval counts, and the list of progress reports, whose length serves as their count. The
 * computed tiles join both into one record of counts and follow each load as its rows change. Both
 * loads run again on opening, on return to the screen, on the frame's refresh and on the event
 * ApprovalsDashboardLoaded.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { APPROVALS_DASHBOARD_IMAGE as IMAGES, ERP_DASHBOARD_IMAGE } from '../../../constants/images';
import { LOADINGAPPROVALS } from '../../../constants/texts/common';
import { allOf, loadable } from '../../../core/loadable';
import { table, textOf } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { approvalCountsIn, ERPDashBoardService } from '../../../services/erp-dashboard-service';
import { PlanningService } from '../../../services/planning-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { approvalTiles, countsOf, waiting } from '../tiles/approval-tiles';

const tiles = hubTiles(approvalTiles, [
  ['MaterialIndentApprovals', 'Indent', IMAGES.MATERIAL_INDENT],
  ['purchaseOrderApprovals', 'Purchase\nOrder', IMAGES.PURCHASE_ORDER],
  ['RateContractApprovals', 'Rate\nContract', IMAGES.RATE_CONTRACT],
  ['purchaseBillApprovals', 'Purchase\nBill', IMAGES.PURCHASE_BILL],
  ['WorkOrderApprovals', 'Work\nOrder', IMAGES.WORK_ORDER],
  ['LabourBillApprovals', 'Labour\nBill', IMAGES.LABOUR_BILL],
  ['DLSApprovals', 'Dept.\nLabour\nSlip', IMAGES.LABOUR_SLIP],
  ['DPRApprovals', 'Daily\nProgress', ERP_DASHBOARD_IMAGE.DAILY_PROGRESS],
  ['IndentReconilationApprovals', 'Indent\nReconilation', IMAGES.INDENT_RECONILATION],
  ['MaterialRequisitionApprovals', 'Material\nRequisition\nSlips', IMAGES.REQ_SLIP],
  ['RFIApprovals', 'Quality\nChecklist', IMAGES.REQ_SLIP],
]);

/** What waits for the user's approval in the ERP wing. */
@Component({
  selector: 'page-ApprovalsDashboard',
  imports: [HubFrame, LoadNotice, SwipeHint],
  template: `
    <hub-frame title="Approvals" [tiles]="tiles()" [refresh]="recount">
      <load-notice [of]="allCounts" />
      <swipe-hint />
    </hub-frame>
  `,
})
export default class ApprovalsDashboard implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('ApprovalsDashboard');

  private readonly counts = loadable({
    // The user is read inside the function, so each load asks for whoever is signed in at that
    // moment.
    fetch: () => this.dashboardService.getApprovalCounts(this.screen.user().UserID),
    read: approvalCountsIn,
    failureToast: textOf,
  });
  /** Daily progress reports are counted by their own list. */
  private readonly progressReports = loadable({
    fetch: () => this.planningService.getPlanningApprovals(this.screen.user().UserID),
    // Null or undefined from table becomes the state 'nothing there'; an empty array would pass
    // through as it is.
    read: (reply) => table(reply) ?? 'nothing there',
    failureToast: textOf,
  });
  protected readonly allCounts = allOf(this.counts, this.progressReports);
  /**
   * DPRApprovalCount comes after the spread, so the list's length wins over a count of that name
   * in the other reply. With four reports listed it is 4.
   */
  protected readonly tiles = computed(() =>
    waiting(tiles, {
      ...countsOf(this.counts.rows()).counts,
      DPRApprovalCount: this.progressReports.rows().length,
    }),
  );

  constructor() {
    this.screen.listen('ApprovalsDashboardLoaded', () => void this.recount());
    this.screen.onReturn(() => void this.recount());
  }

  ngOnInit() {
    void this.screen.overlays.whileLoading({ text: LOADINGAPPROVALS, ms: 2000 }, this.recount());
  }

  /**
   * An arrow function, because the template hands it to the frame as a value and it must keep its
   * this. The promise resolves once both loads have ended.
   */
  protected readonly recount = () => Promise.all([this.counts.load(), this.progressReports.load()]);
}
