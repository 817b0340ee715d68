import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { APPROVALS_DASHBOARD_IMAGE as IMAGES, ERP_DASHBOARD_IMAGE } from '../../../constants/images';
import { LOADINGAPPROVALS } from '../../../constants/texts/common';
import { takeLatest } from '../../../core/latest';
import { asReply, ErrorReply, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ApprovalCount, ERPDashBoardService } from '../../../services/erp-dashboard-service';
import { PlanningService } from '../../../services/planning-service';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { approvalTiles, countsOf, waiting } from '../tiles';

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
  imports: [HubFrame, SwipeHint],
  template: ` <hub-frame title="Approvals" [tiles]="tiles()" [refresh]="refresh"><swipe-hint /></hub-frame> `,
})
export default class ApprovalsDashboard implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('ApprovalsDashboard');

  private readonly counts = signal(countsOf([]).counts);
  /** Daily progress reports are counted by their own list. */
  private readonly progressReports = signal(0);
  protected readonly tiles = computed(() =>
    waiting(tiles, { ...this.counts(), DPRApprovalCount: this.progressReports() }),
  );

  constructor() {
    this.screen.listen('ApprovalsDashboardLoaded', () => this.recount());
  }

  ngOnInit() {
    this.screen.overlays.timedOverlay(LOADINGAPPROVALS, 2000);
    this.recount();
  }

  /** Every screen that counts approvals counts again; this one also when a home below has ended the topic. */
  protected readonly refresh = () => {
    const answers = this.screen.publish('ApprovalsDashboardLoaded');
    if (!answers.length) this.recount();
  };

  private recount() {
    const { UserID } = this.screen.user();
    this.counts.set({});
    this.progressReports.set(0);
    void this.showCounts(this.dashboardService.getApprovalCounts(UserID).catch(asReply));
    void this.showProgressReports(this.planningService.getPlanningApprovals(UserID).catch(asReply));
  }

  private readonly showCounts = takeLatest((reply) => {
    const rows = table<ApprovalCount>(reply);
    if (rows) this.counts.set(countsOf(rows).counts);
    else this.screen.toast(reply);
  });

  private readonly showProgressReports = takeLatest((reply) => {
    if (reply instanceof ErrorReply) this.screen.toast(reply);
    else this.progressReports.set(table(reply)?.length ?? 0);
  });
}
