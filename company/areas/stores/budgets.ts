/*
 * Answers the calls for two kinds of budget approval, material beyond the month's budget and
 * wastage beyond the allowed share. Both kinds live in the company's approvals under their own
 * family name, which the seed and the waiting lists must share. A list call finds what waits for a
 * user, and the detail call then returns the figures stored with that approval.
 */
import type { Family } from '../../model/approvals';
import { calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company, Handler } from '../../model/company';
import { table } from '../../server/replies';

const CONTROL = 'Budget Material Control';
const WASTAGE = 'Budget Material Wastage Control';

/**
 * Makes the list handler for one family. The text for an empty list is a parameter because the two
 * calls spell it with different capitals.
 */
const waiting =
  (family: Family, none: string): Handler<'userId'> =>
  ({ company, args }) =>
    table(company.approvals.pending(args.userId, family), none);

/**
 * Serves both kinds, as the ID alone finds the approval. An unknown ID gives an empty list to
 * table.
 */
const figures: Handler<'id'> = ({ company, args }) =>
  table(company.approvals.find(args.id)?.details ?? [], 'Data not found');

/** Allowances beyond a month's budget, and wastage beyond the budgeted share. */
export const budgets = calls(
  {
    'GET BudgetControl/getBudgetMaterialApprovalByUserID/{userId}': waiting(CONTROL, 'Data not found'),
    'GET BudgetControl/getBudgetControlDataBind/{id}': figures,
    'GET BudgetMaterialWastageControl/getBudgetMaterialWastageApprovalByUserID/{userId}': waiting(
      WASTAGE,
      'Data Not Found',
    ),
    'GET BudgetMaterialWastageControl/getBudgetMaterialWastageControlDataBind/{id}': figures,
  },
  seed,
);

/**
 * The lot sets the scale of all sample quantities. This constant is not yet set while calls above
 * is evaluated, so seed can run only after the module has loaded.
 */
const groups = [
  { ProjectID: 101, GroupName: 'Cement', Unit: 'Bag', GroupRate: 385, lot: 100 },
  { ProjectID: 102, GroupName: 'Reinforcement Steel', Unit: 'MT', GroupRate: 61500, lot: 2 },
];

function seed({ approvals }: Company) {
  // Taking ProjectID and lot out here keeps them from being spread into the details with the rest
  // of the group.
  for (const [index, { ProjectID, lot, ...group }] of groups.entries()) {
    const fields = {
      MonthYear: `${serverTime().slice(0, 7)}-01T00:00:00`,
      GroupName: group.GroupName,
      Mandatory: 'Yes',
    };
    // The price of three lots: 3 * 100 * 385 = 115500 for cement and 3 * 2 * 61500 = 369000 for
    // steel.
    const ToleranceAmount = 3 * lot * group.GroupRate;
    // The multiples have to agree with each other: 42 allowable less 41 indented leaves a balance
    // of 1 lot, and 42 plus the tolerance of 3 gives 45.
    const allowance = {
      AsOnGroupQtyBudget: 36 * lot,
      GroupQtyBudget: 38 * lot,
      AchievemetQtyMonth: 30 * lot,
      AsOnNextMonthApprovedQty: 40 * lot,
      NextMonthApprovedQty: 42 * lot,
      BudgetedQtyMonth: 34 * lot,
      GroupQtyWithFeasibility: 39 * lot,
      OnGoingMonthFeasibility: 9 * lot,
      AsOnAllowableIndentQty: 40 * lot,
      AllowableIndentQty: 42 * lot,
      OngoingMonthQty: 12 * lot,
      AsOnIndentQty: 37 * lot,
      IndentQty: 41 * lot,
      ClosingStock: 4 * lot,
      AsOnBalanceQty: 3 * lot,
      BalanceQty: lot,
      ToleraneQty: 3 * lot,
      AllowableIndentQtyAfterToleranceForMobile: 45 * lot,
      ToleranceAmount,
      ReasonForTolerance: 'Two pours were brought forward from next month',
    };
    // Half a lot is wasted: 50 bags of cement cost 19250.
    const wastage = {
      AllowablePercentage: 3,
      ActualPercentage: 4.5,
      QtyofExcessWastage: lot / 2,
      AmountofExcessWastage: (lot / 2) * group.GroupRate,
      ReasonForExcessWastage: 'The yard was flooded in the monsoon',
    };
    approvals.add(CONTROL, {
      TransactionCode: `BMC/2026/00${17 + index}`,
      ProjectID,
      fields: { ...fields, TaxableAmt: ToleranceAmount },
      details: [{ ...group, ...allowance }],
    });
    approvals.add(WASTAGE, {
      TransactionCode: `BWC/2026/000${8 + index}`,
      ProjectID,
      fields,
      details: [{ ...group, ...wastage }],
    });
  }
}
