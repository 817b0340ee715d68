/*
 * Describes the wastage control kind of budget: its requests, its texts, the screens a row leads
 * to and the layout of a details row. It fills the same BudgetKind contract as material control,
 * so the shared list and review code handle it without a case of their own.
 */
import { inject } from '@angular/core';
import { NO_APPROVAL_FOUND } from '../../../../constants/texts/common';
import { to } from '../../../../core/screens';
import { BudgetService } from '../../../../services/budget-service';
import { FieldValue } from '../../../../shared/cards/format';
import { detailLine } from '../../../../shared/cards/info-cells';
import { BudgetKind, BudgetLine, monthText } from '../budget-kind';

/**
 * Both percentages and the excess come from the server; nothing here derives one from the other.
 */
export type BudgetWastageDetailRow = Record<
  | 'GroupName'
  | 'Unit'
  | 'AllowablePercentage'
  | 'ActualPercentage'
  | 'QtyofExcessWastage'
  | 'GroupRate'
  | 'AmountofExcessWastage'
  | 'ReasonForExcessWastage',
  FieldValue
>;

/** What was wasted of a material group beyond its budget. */
export function wastageControl(): BudgetKind<BudgetWastageDetailRow> {
  const service = inject(BudgetService);
  return {
    refreshTopic: 'loadBudgetWastageApprovals',
    list: {
      title: 'Material Wastage Control Approval',
      // The text for an empty reply has a capital N in Not, unlike material control's, and
      // budgetList hands it on unchanged. No amount is given either, so these cards have no such
      // line.
      fetch: (userId) => service.getBudgetMaterialWastageApprovals(userId),
      none: 'Data Not Found',
      nothingLeft: NO_APPROVAL_FOUND,
      opens: (approval) => to('BudgetMaterialWastageApprovalDetail', { approval }),
      // The property name doubles as the audit trail component's input name.
      trail: (budgetmaterialwastage) =>
        to('BudgetMaterialWastageAuditTrailComponent', { budgetmaterialwastage }),
    },
    detail: {
      title: 'Budget Wastage Approvals Details',
      header: (budget) => [detailLine('Month:', monthText(budget.MonthYear))],
      fetch: (id) => service.getBudgetWastageControlApprovalDetailByID(id),
      groups,
      documentName: 'DocumentName',
      approving: 'Please Wait.. Approving Budget Material Wastage Control',
      disapproving: 'Please Wait..Disapproving Budget Material Wastage Control',
    },
  };
}

/**
 * Lines that belong together share a group: allowed beside actual percentage, quantity beside
 * rate, amount beside reason.
 */
const groups = (row: BudgetWastageDetailRow): BudgetLine[][] => [
  [{ label: 'Group Name :', value: row.GroupName }],
  [{ label: 'Grp Unit :', value: row.Unit }],
  [
    { label: 'Allowable Wastage as per budget % :', value: row.AllowablePercentage },
    { label: 'Actual Wastage % :', value: row.ActualPercentage },
  ],
  [
    { label: 'Qty of Excess Wastage :', value: row.QtyofExcessWastage },
    { label: 'Group Rate :', value: row.GroupRate },
  ],
  [
    { label: 'Amount of Excess Wastage :', value: row.AmountofExcessWastage },
    { label: 'Reason For ExcessWastage :', value: row.ReasonForExcessWastage },
  ],
];
