/*
 * Describes the material control kind of budget: where its list and details come from, where a row
 * leads, and how a details row is laid out. budgetList turns the list part into settings for the
 * pending list, and budgetReview uses the detail part for the request and the decisions. The
 * layout calculates nothing and only arranges the server's figures.
 */
import { inject } from '@angular/core';
import { to } from '../../../../core/screens';
import { BudgetService } from '../../../../services/budget-service';
import { FieldValue } from '../../../../shared/cards/format';
import { detailLine } from '../../../../shared/cards/info-cells';
import { BudgetKind, BudgetLine, monthText } from '../budget-kind';

/**
 * Rows are read by these names, so odd spellings such as AchievemetQtyMonth and ToleraneQty have
 * to stay as they are.
 */
export type BudgetControlDetailRow = Record<
  | 'GroupName'
  | 'Unit'
  | 'AsOnGroupQtyBudget'
  | 'GroupQtyBudget'
  | 'AchievemetQtyMonth'
  | 'AsOnNextMonthApprovedQty'
  | 'NextMonthApprovedQty'
  | 'BudgetedQtyMonth'
  | 'GroupQtyWithFeasibility'
  | 'OnGoingMonthFeasibility'
  | 'AsOnAllowableIndentQty'
  | 'AllowableIndentQty'
  | 'OngoingMonthQty'
  | 'AsOnIndentQty'
  | 'IndentQty'
  | 'ClosingStock'
  | 'AsOnBalanceQty'
  | 'BalanceQty'
  | 'ToleraneQty'
  | 'AllowableIndentQtyAfterToleranceForMobile'
  | 'GroupRate'
  | 'ToleranceAmount'
  | 'ReasonForTolerance',
  FieldValue
>;

/** How much of a material group may be indented in a month. */
export function materialControl(): BudgetKind<BudgetControlDetailRow> {
  // Needs an injection context, so call this function from a field initializer or a constructor.
  // Both requests below use this instance later.
  const service = inject(BudgetService);
  return {
    // Labour slips and log books load again on the same topic.
    refreshTopic: 'loadDLSApprovals',
    list: {
      title: 'Budget Approvals',
      fetch: (userId) => service.getBudgetControlpprovals(userId),
      none: 'Data not found',
      nothingLeft: 'No Budget Material Control Approvals Found !!',
      // Optional in BudgetKind. budgetList puts this cell between the Mandatory and Created By
      // lines.
      amount: (budget) => ({ ...detailLine('Amount', budget.TaxableAmt), as: 'main amount' }),
      // The key has to equal the input's name in BudgetControlApprovalDetail.
      opens: (approval) => to('BudgetControlApprovalDetail', { approval }),
      trail: (budgetcontrol) => to('BudgetAuditTrailComponent', { budgetcontrol }),
    },
    detail: {
      title: 'Budget Approvals Details',
      // Taken from the pending row, so the header does not depend on the details request. A month
      // in March reads Mar, a hyphen and the year.
      header: (budget) => [
        detailLine('Budget Code:', budget.TransactionCode),
        detailLine('Month:', monthText(budget.MonthYear)),
      ],
      // budgetReview passes the budget's ProgramRowID here.
      fetch: (id) => service.getBudgetControlApprovalDetailByID(id),
      groups,
      documentName: 'FileName',
      approving: 'Please Wait.. Approving Budget Material Control',
      disapproving: 'Please Wait.. Disapproving Budget Material Control',
    },
  };
}

/**
 * The numbers (1) to (3) in the labels are referred to by the allowable quantity's label, so keep
 * them in step. The rule in that label is not applied here: with AllowableIndentQty 120 and
 * AsOnAllowableIndentQty 80, the group shows 120 with 80 beneath it, whatever the three groups
 * above hold. The two legends beneath the unit explain such pairs.
 */
const groups = (row: BudgetControlDetailRow): BudgetLine[][] => [
  [{ label: 'Group Name :', value: row.GroupName }],
  [{ label: 'Grp Unit :', value: row.Unit, beneath: ['As On Date :', 'Bifurcation :'] }],
  [
    {
      label: 'Group Qty As per Achievement + ongoing Month qty - Closing Stock..(1) :',
      value: row.GroupQtyBudget,
      beneath: [row.AsOnGroupQtyBudget],
    },
    { label: 'AchievementQty :', value: row.AchievemetQtyMonth, isSource: true },
  ],
  [
    {
      label: 'Group Qty As per Budget + ongoing Month Qty- Closing Stock..(2) :',
      value: row.NextMonthApprovedQty,
      beneath: [row.AsOnNextMonthApprovedQty],
    },
    { label: 'Budgeted Qty :', value: row.BudgetedQtyMonth, isSource: true },
  ],
  [
    {
      label: 'Group Qty As per Budget + ongoing Month feasibility Plan QTy - Closing Stock..(3) :',
      value: row.GroupQtyWithFeasibility,
    },
    { label: 'Feasibility Qty :', value: row.OnGoingMonthFeasibility, isSource: true },
  ],
  [
    {
      label: 'Allowable Indent Qty(Higher Qty from 1,2 & 3) :',
      value: row.AllowableIndentQty,
      beneath: [row.AsOnAllowableIndentQty],
    },
    { label: 'Ongoing Month Qty :', value: row.OngoingMonthQty, isSource: true },
  ],
  [
    { label: 'Net Indented Qty :', value: row.IndentQty, beneath: [row.AsOnIndentQty] },
    { label: 'Closing Stock :', value: row.ClosingStock, isSource: true },
  ],
  [{ label: 'Balance to be Indent Qty :', value: row.BalanceQty, beneath: [row.AsOnBalanceQty] }],
  [{ label: 'Tolerance Qty :', value: row.ToleraneQty }],
  [{ label: 'Allowable Indent Qty after Tolerance :', value: row.AllowableIndentQtyAfterToleranceForMobile }],
  [{ label: 'Group Rate :', value: row.GroupRate }],
  [{ label: 'Tolerance Amount :', value: row.ToleranceAmount }],
  [{ label: 'Reason For Tolerance :', value: row.ReasonForTolerance }],
];
