/*
 * Shows one pending report and lets its approver decide on it. Two loads run side by side: detail
 * brings the texts, indents and manpower as tables of one data set, and BOQdetails brings the
 * quantities. Derived values turn these into cells and rows for the template. ApprovalSteps
 * receives the report, the decisions from progressReports and both loads combined.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { LOADINGDPRAPPROVALDETAIL } from '../../../constants/texts/planning';
import { allOf, loadable } from '../../../core/loadable';
import { dataSet, numberOrZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  BOQDetailRow,
  CriticalIndentRow,
  DailyManpowerRow,
  DailyProgressDetail,
  PendingReport,
} from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { dateText, phrase } from '../../../shared/cards/format';
import { Cells, lineUnlessEmpty } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { TextTable } from '../../../shared/cards/text-table';
import { progressReports, reportCells } from './progress-reports';

/** One daily progress report with its indents, manpower and quantities, and the approver's decision on it. */
@Component({
  selector: 'page-DPRApprovalDetail',
  imports: [ApprovalFrame, FoldSection, LoadNotice, TextTable],
  templateUrl: './dpr-approval-detail.html',
  styles: 'text-table { margin: 10px -14px 0 }',
})
export default class DPRApprovalDetail implements OnInit {
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('DPRApprovalDetail');
  /**
   * progressReports() injects a service, so it must be called while the fields are being set, not
   * later from a handler.
   */
  private readonly decisions = progressReports().decisions;

  readonly approval = input.required<PendingReport>();

  private readonly detail = loadable({
    fetch: () => this.planningService.getPlanningApprovalDetail(this.approval().ID),
    read: dataSet<DailyProgressDetail>,
    // Of a report that lacks a table the others show, but the approver hears that it is not whole.
    arrived: (detail) => {
      // Table needs a first row, while Table1 and Table2 need only be there: a report with an
      // empty list of indents raises no toast.
      if (!detail?.Table?.[0] || !detail.Table1 || !detail.Table2) this.screen.toast(ERROR_MESSAGE);
    },
  });
  private readonly BOQdetails = loadable({
    fetch: () => this.planningService.getBOQDetails(this.approval().ID),
    // A reply for which table gives nothing counts as a report without quantities, so the mapping
    // below still gets an array.
    read: (reply) => table<BOQDetailRow>(reply) ?? [],
    overlay: LOADINGDPRAPPROVALDETAIL,
  });

  /**
   * The report's own cells do not wait for the detail. Until that arrives, the empty object leaves
   * both texts undefined.
   */
  protected readonly header = computed((): Cells => {
    const { ConstraintsAndReasons, ProposedActionPlan } = this.detail.value()?.Table?.[0] ?? {};
    return [
      ...reportCells(this.approval()),
      lineUnlessEmpty('Constraints', ConstraintsAndReasons),
      lineUnlessEmpty('Proposed Action Plan', ProposedActionPlan),
    ];
  });
  protected readonly IndentDetails = this.detail.part(({ Table1 }) => Table1?.map(indentCells));
  protected readonly DailyManpower = this.detail.part(({ Table2 }) => Table2?.map(manpowerCells));
  protected readonly quantities = this.BOQdetails.part((rows) =>
    rows.map((row) => [row.BOQName, row.BOQQuantity, row.TodayAchivedQuantity]),
  );

  /**
   * The decisions are wrapped in a function because approval is a required input, which cannot be
   * read while the fields are being set.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    allOf(this.detail, this.BOQdetails),
  );

  /**
   * By now the input is set, so both loads can read the report's ID.
   */
  ngOnInit() {
    void this.detail.load();
    void this.BOQdetails.load();
  }
}

const indentCells = (row: CriticalIndentRow): Cells => [
  {
    width: 12,
    icon: 'cube',
    text: phrase`${row.ItemName} - ${row.Quantity}\u00a0${row.UOMShortName}.`,
    tone: 'strong',
  },
  { width: 7, icon: 'barcode', text: row.IndentCode },
  { width: 5, icon: 'calendar', text: dateText(row.RequiredOn) },
  lineUnlessEmpty('Remarks', row.Remarks),
];

/**
 * Both counts pass through numberOrZero before they are added, since a missing one would turn the
 * total into NaN: 5 skilled and no figure for unskilled make 5.
 */
const manpowerCells = (row: DailyManpowerRow): Cells => [
  { width: 12, icon: 'person', text: row.ContractorName, tone: 'strong' },
  { width: 12, icon: 'list', text: row.ItemCategoryName },
  { width: 4, icon: 'medal', text: row.Skilled },
  { width: 4, icon: 'construct', text: row.UnSkilled },
  {
    width: 4,
    icon: 'people',
    text: numberOrZero(row.Skilled) + numberOrZero(row.UnSkilled),
    tone: 'strong',
  },
  lineUnlessEmpty('Remarks', row.Remarks),
];
