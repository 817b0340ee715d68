/*
 * Handles requests to write off the undelivered rest of old indents. Each request is an approval
 * whose details are the indent lines, and every line carries a ReconcileFlag that the approver can
 * set. Reading returns the request, its lines and whose turn it is as three tables; updating
 * changes the flags in place on the stored lines, so the next read shows them.
 */
import { calls } from '../../model/calls';
import { dayFirst, serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { unitOf } from '../requisition-slips/look-ups';
import { productOf } from './look-ups';

/**
 * The only two fields an update reads from a posted line.
 */
interface Line {
  ID: number;
  ReconcileFlag: number;
}

/** Requests to close what is left open of old indents. */
export const reconciliations = calls(
  {
    'GET Store/GetIndentReconilationApprovals/{userId}': ({ company, args }) => [
      company.approvals.pending(args.userId, 'Indent Reconciliation'),
    ],
    'GET Store/GetIndentReconilationDetails/{id}': ({ company, args }) => {
      // An unknown ID still gets all three tables, the first two empty and the turn 0.
      const request = company.approvals.find(args.id);
      return {
        Table: request ? [company.approvals.row(request)] : [],
        Table1: request?.details ?? [],
        Table2: [{ NextActionOn: request?.turn ?? 0 }],
      };
    },
    'POST Store/UpdateIndentReconilationDetails/': ({ company, body }) => {
      const { ID, details } = body as { ID: number; details: Line[] };
      const request = company.approvals.find(ID);
      // Walks the stored lines, not the posted ones, so a posted line with an unknown ID is
      // ignored and a stored line that was not posted keeps its flag. A posted 0 does count,
      // because ?? passes over only null and undefined, so a flag can be cleared again.
      for (const line of (request?.details ?? []) as Line[]) {
        line.ReconcileFlag =
          details.find((posted) => posted.ID === line.ID)?.ReconcileFlag ?? line.ReconcileFlag;
      }
      return request ? ID : 0;
    },
  },
  seed,
);

const daysAgo = (days: number) => dayFirst(serverTime(-days));

const line = (ID: number, productId: number, required: number, received: number, more: object = {}) => ({
  ID,
  ReconcileFlag: 0,
  MaterialPurchaseIndentID: 100 + ID,
  MaterialPurchaseIndentDetailID: 700 + ID,
  Remarks: 'The rest is no longer needed',
  IndentCode: `IND/2026/0${100 + ID}`,
  IndentDate: daysAgo(100 - ID),
  IndentCreatedDate: daysAgo(101 - ID),
  ProductName: productOf(productId)?.ProductName,
  Unit: unitOf(productId)[0].UOMShortName,
  RequiredQuantity: required,
  ReceivedQuantity: received,
  RequiredOn: daysAgo(90 - ID),
  PlanningQuantity: required,
  PlanningCode: '',
  BalanceQuantity: required - received,
  PendingDays: 90 - ID,
  IndentPlannginDetailID: null,
  POQuantity: required,
  ReceivedPOQty: received,
  IndentDetailStatusID: 2,
  ...more,
});

function seed({ approvals }: Company) {
  // The fields both requests share, spread first so that each request can fill in its own.
  const blank = {
    CategoryLevel2: null,
    CategoryLevel2ID: 0,
    IndentCode: null,
    Item: null,
    ItemID: 0,
    Remarks: null,
  };
  approvals.add('Indent Reconciliation', {
    TransactionCode: 'IRR/2026/0031',
    fields: {
      ...blank,
      CategoryLevel1: 'Construction Material',
      CategoryLevel1ID: 1,
      Remarks: 'The podium is complete',
    },
    details: [
      line(41, 301, 800, 760, { ReconcileFlag: 1, PlanningCode: 'PLN/2026/0077' }),
      line(42, 306, 30000, 24000),
    ],
  });
  // The request of project 102 brings its own chain, in which either of two people can take the
  // second step. Its line leaves 60 - 52.5 = 7.5 open.
  approvals.add('Indent Reconciliation', {
    TransactionCode: 'IRR/2026/0032',
    ProjectID: 102,
    chain: [['approver'], ['secondApprover', 'thirdApprover']],
    fields: {
      ...blank,
      CategoryLevel1: 'Construction Material',
      CategoryLevel1ID: 1,
      CategoryLevel2: 'Steel',
      CategoryLevel2ID: 12,
    },
    details: [line(43, 303, 60, 52.5)],
  });
}
