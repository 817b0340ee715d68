/*
 * Serves daily progress reports to their approvers, and keeps each report's contents inside the
 * approvals record itself. Seeding stores one contents object as the only entry of a record's
 * details, and the reading calls take it out again by the report's identifier. The contents are
 * split over two replies: three tables together, and the quantities by a call of their own. Who
 * approves next depends on the project, through a chain looked up when the kind of document is
 * defined.
 */
import type { Chain } from '../../model/approvals';
import { calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';

/** What a report holds beside its row in the list. */
interface Contents {
  /**
   * Constraints met on site, each with the action proposed against it.
   */
  Table: object[];
  /**
   * Material asked for, with its indent and the time it is required.
   */
  Table1: object[];
  /**
   * Skilled and unskilled workers by contractor and trade.
   */
  Table2: object[];
  /**
   * Work achieved today against the whole quantity. It is left out of the reply with the three
   * tables and fetched separately.
   */
  quantities: object[];
}

/** The first approver hands on to one person in Pune, to one of two in Thane, and to nobody in Nashik. */
const chains: Record<number, Chain> = {
  101: [['approver'], ['secondApprover']],
  102: [['approver'], ['secondApprover', 'thirdApprover']],
  103: [['approver']],
};

/** Daily progress reports on their way through the approvers. */
export const progressReports = calls(
  {
    'GET DailyProgress/GetDailyProgressApprovalByUserID/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Planning')),
    'GET DailyProgress/GetDailyProgressByID/{reportId}': ({ company, args }) => {
      // An unknown report gives three empty tables, not a failure.
      const { Table = [], Table1 = [], Table2 = [] } = contentsOf(company, args.reportId) ?? {};
      return { Table, Table1, Table2 };
    },
    'GET DailyProgress/GetBOQDetailsForDailyProgressReport/{reportId}': ({ company, args }) =>
      table(contentsOf(company, args.reportId)?.quantities ?? []),
  },
  seedReports,
);

/**
 * The cast is not checked at run time. It holds because the add helper below wraps exactly one
 * Contents in details; a report added in another shape would come out here with the wrong fields.
 */
const contentsOf = ({ approvals }: Company, reportId: string) =>
  withId(approvals.all('Planning'), reportId)?.details[0] as Contents | undefined;

/**
 * As a function declaration this can be handed to calls further up, while the module is still
 * loading; a const in this place could not be read yet.
 */
function seedReports({ approvals }: Company) {
  approvals.define('Planning', { chain: (projectId) => chains[projectId] });
  // The code is made from the identifier: 7311 - 7000 = 311 gives 'DPR/2026/0311'. The fixed zero
  // suits three-digit results, so identifiers should stay between 7100 and 7999.
  const add = (ID: number, ProjectID: number, contents: Contents) =>
    approvals.add('Planning', {
      ID,
      ProjectID,
      TransactionCode: `DPR/2026/0${ID - 7000}`,
      details: [contents],
    });

  add(7311, 101, {
    Table: [
      {
        ConstraintsAndReasons: 'Tower crane stood for three hours in high wind',
        ProposedActionPlan: 'Night shift for the slab of Tower A',
      },
    ],
    Table1: [
      {
        ItemName: 'TMT Bar 16 mm Fe 500D',
        Quantity: 12.5,
        UOMShortName: 'MT',
        IndentCode: 'IND/2026/0229',
        RequiredOn: serverTime(2),
        Remarks: 'Stock lasts two days',
      },
      {
        ItemName: 'Binding Wire',
        Quantity: 200,
        UOMShortName: 'Kg',
        IndentCode: 'IND/2026/0226',
        RequiredOn: serverTime(5),
        Remarks: '',
      },
    ],
    Table2: [
      {
        ContractorName: 'Shree Ganesh Labour Contractors',
        ItemCategoryName: 'Carpenter',
        Skilled: 12,
        UnSkilled: 30,
        Remarks: '',
      },
      {
        ContractorName: 'Maratha Steel Fixers and Labour Suppliers',
        ItemCategoryName: 'Fitter',
        Skilled: 18,
        UnSkilled: 9,
        Remarks: 'Four left at noon',
      },
    ],
    quantities: [
      {
        BOQName: 'Reinforced cement concrete M40 in slabs and beams',
        BOQQuantity: 12480.5,
        TodayAchivedQuantity: 86.25,
      },
      { BOQName: 'Aluminium formwork', BOQQuantity: 96400, TodayAchivedQuantity: 410 },
    ],
  });
  // No material is asked for, and the constraint has no action plan beside it, so a reader of this
  // report meets an empty table and an empty text.
  add(7312, 102, {
    Table: [{ ConstraintsAndReasons: 'Traffic police allow piling only at night', ProposedActionPlan: '' }],
    Table1: [],
    Table2: [
      {
        ContractorName: 'Konkan Piling Works',
        ItemCategoryName: 'Rigger',
        Skilled: 8,
        UnSkilled: 14,
        Remarks: '',
      },
    ],
    quantities: [{ BOQName: 'Bored piles, 1200 mm', BOQQuantity: 5400, TodayAchivedQuantity: 36 }],
  });
  // Table has one row of empty texts, while the other tables have no rows at all; these are two
  // different kinds of empty for a client to show.
  add(7313, 103, {
    Table: [{ ConstraintsAndReasons: '', ProposedActionPlan: '' }],
    Table1: [],
    Table2: [],
    quantities: [],
  });
}
