/*
 * Ties families of approvals to the page names under which the server counts them, and turns those
 * counts into figures for the tiles. countsOf looks up the PageName of a row in approvalTiles and
 * files its Count under the tile's counter. waiting then reads the result by the same counter, so
 * the counter is the one link between the two steps. countsOf searches approvalTiles itself,
 * whereas waiting works on the tiles it is handed and returns copies with a count, leaving the
 * shared array as it was.
 */
import {
  BudgetMaterialControl,
  BudgetMaterialWastageControl,
  DEPT_LABOUR_SLIP,
  DPR,
  INDENT_RECONILATION,
  LABOUR_BILL,
  Logbook,
  MATERIALINDENTPURCHASE,
  MRIS,
  PURCHASE_BILL,
  PURCHASE_ORDER,
  RATE_CONTRACT,
  RFI,
  WORK_ORDER,
} from '../../../constants/identifiers';
import {
  APPROVALS_DASHBOARD_IMAGE as APPROVALS,
  ERP_DASHBOARD_IMAGE,
  TRANSACTION_DASHBOARD_IMAGE as TRANSACTIONS,
} from '../../../constants/images';
import {
  N0_WO_APPROVAL_FOUND,
  NO_MIAPPROVALS_FOUND,
  NO_PBAPPROVALS_FOUND,
  NO_POAPPROVALS_FOUND,
  NO_RFI_FOUND,
} from '../../../constants/texts/common';
import {
  N0_DLS_APPROVAL_FOUND,
  NO_DPR_APPROVALS_FOUND,
  NO_INDENT_REC_FOUND,
  NO_LB_APPROVAL_FOUND,
  NO_MRIS_FOUND,
  NO_RCAPPROVALS_FOUND,
} from '../../../constants/texts/erp-home';
import { to } from '../../../core/screens';
import { ApprovalCount } from '../../../services/erp-dashboard-service';
import { HomeTile } from '../../../shared/homes/tile-grid';

/**
 * The keys of Counts. A new family needs its name here and a tile in approvalTiles that carries
 * it; the compiler rejects a misspelt counter in a tile, but does not notice a name that has no
 * tile.
 */
type ApprovalCounter =
  | 'MIApprovalCount'
  | 'POApprovalCount'
  | 'RCApprovalCount'
  | 'PBApprovalCount'
  | 'WOApprovalCount'
  | 'LBApprovalCount'
  | 'DLSApprovalCount'
  | 'DPRApprovalCount'
  | 'IndentReconilationCount'
  | 'MRISApprovalCount'
  | 'RFIApprovalCount'
  | 'BudgetMaterialControlCount'
  | 'BudgetMaterialWastageControlCount'
  | 'LogbookApprovalCount';

/**
 * A tile has two identities: pages is compared with what the server sends, counter is used inside
 * the app. Renaming a counter is a local change, while a page name must stay as the server writes
 * it.
 */
interface ApprovalTile extends HomeTile {
  /** The names by which the server's counts know this family; several names add up. */
  pages: string[];
  /**
   * Must differ from tile to tile, since two tiles with the same counter would write to and read
   * from one figure.
   */
  counter: ApprovalCounter;
}

/** Shown while something of their family waits for the user. */
export const approvalTiles: ApprovalTile[] = [
  {
    counter: 'MIApprovalCount',
    pages: [MATERIALINDENTPURCHASE, 'IndentCritical'],
    caption: 'Indent',
    icon: APPROVALS.CHECKOUT,
    opens: to('MaterialIndentApprovals'),
    whenZero: NO_MIAPPROVALS_FOUND,
  },
  {
    counter: 'POApprovalCount',
    pages: [PURCHASE_ORDER],
    caption: 'Purchase Order',
    icon: APPROVALS.TICKET_PURCHASE,
    opens: to('purchaseOrderApprovals'),
    whenZero: NO_POAPPROVALS_FOUND,
  },
  {
    counter: 'RCApprovalCount',
    pages: [RATE_CONTRACT],
    caption: 'Rate Contract',
    icon: APPROVALS.WORK,
    opens: to('RateContractApprovals'),
    whenZero: NO_RCAPPROVALS_FOUND,
  },
  {
    counter: 'PBApprovalCount',
    pages: [PURCHASE_BILL],
    caption: 'Purchase Bill',
    icon: APPROVALS.BILL,
    opens: to('purchaseBillApprovals'),
    whenZero: NO_PBAPPROVALS_FOUND,
  },
  {
    counter: 'WOApprovalCount',
    pages: [WORK_ORDER],
    caption: 'Work Order',
    icon: APPROVALS.WORK_ORDER,
    opens: to('WorkOrderApprovals'),
    whenZero: N0_WO_APPROVAL_FOUND,
  },
  {
    counter: 'LBApprovalCount',
    pages: [LABOUR_BILL],
    caption: 'Labour Bill',
    icon: APPROVALS.LABOUR_BILL,
    opens: to('LabourBillApprovals'),
    whenZero: NO_LB_APPROVAL_FOUND,
  },
  {
    counter: 'DLSApprovalCount',
    pages: [DEPT_LABOUR_SLIP],
    caption: 'Dept. Labour Slip',
    icon: APPROVALS.PURCHASEAPPROVAL,
    opens: to('DLSApprovals'),
    whenZero: N0_DLS_APPROVAL_FOUND,
  },
  {
    counter: 'DPRApprovalCount',
    pages: [DPR],
    caption: 'Daily Progress',
    icon: ERP_DASHBOARD_IMAGE.DAILY_PROGRESS,
    opens: to('DPRApprovals'),
    whenZero: NO_DPR_APPROVALS_FOUND,
  },
  {
    counter: 'IndentReconilationCount',
    pages: [INDENT_RECONILATION],
    caption: 'Indent Reconcilation',
    icon: APPROVALS.INDENT_RECONILATION,
    opens: to('IndentReconilationApprovals'),
    whenZero: NO_INDENT_REC_FOUND,
  },
  {
    counter: 'MRISApprovalCount',
    pages: [MRIS],
    caption: 'MRIS',
    icon: APPROVALS.REQ_SLIP,
    opens: to('MaterialRequisitionApprovals'),
    whenZero: NO_MRIS_FOUND,
  },
  {
    counter: 'RFIApprovalCount',
    pages: [RFI],
    caption: 'Quality Checklist',
    icon: APPROVALS.QUALITY_CHECKLIST,
    opens: to('RFIApprovals'),
    whenZero: NO_RFI_FOUND,
  },
  {
    counter: 'BudgetMaterialControlCount',
    pages: [BudgetMaterialControl],
    caption: 'Budget Material Control',
    icon: APPROVALS.BUDGET,
    opens: to('BudgetMaterialControlApproval'),
  },
  {
    counter: 'BudgetMaterialWastageControlCount',
    pages: [BudgetMaterialWastageControl],
    caption: 'Budget Material Wastage Control',
    icon: APPROVALS.BUDGET_MATERIAL_WASTAGE_CONTROL,
    opens: to('BudgetMaterialWastageApproval'),
  },
  {
    counter: 'LogbookApprovalCount',
    pages: [Logbook],
    caption: 'Operator Logbook',
    icon: TRANSACTIONS.LOG_BOOK,
    opens: to('LogbookApprovals'),
  },
];

/**
 * Partial because a family without a row gets no key at all. Readers have to take a missing key as
 * zero, as waiting does.
 */
export type Counts = Partial<Record<ApprovalCounter, number>>;

/** The counts of each family, and the total of the families that have a tile. */
export function countsOf(rows: ApprovalCount[]): { counts: Counts; total: number } {
  // Made anew for a call, so that figures from an earlier reply cannot add to these.
  const counts: Counts = {};
  let total = 0;
  for (const { PageName, Count } of rows) {
    // The match is exact, including upper and lower case. If two tiles listed the same page, the
    // earlier one would get the row.
    const tile = approvalTiles.find(({ pages }) => pages.includes(PageName));
    // Leaving before the sums keeps pages without a tile out of the total, which would otherwise
    // announce work that no tile leads to.
    if (!tile) continue;
    // Only a family with several pages builds on its earlier figure: for the Indent tile, a row of
    // 3 for one page and a row of 2 for the other give 0 + 3, then 3 + 2 = 5. The ?? 0 covers its
    // first row.
    const sofar = tile.pages.length > 1 ? (counts[tile.counter] ?? 0) : 0;
    counts[tile.counter] = sofar + Count;
    // With those two rows and a Purchase Order row of 4, the total is 3 + 2 + 4 = 9; a row of 7
    // for an unlisted page leaves it at 9.
    total += Count;
  }
  return { counts, total };
}

/** The tiles of the families of which something waits. */
export const waiting = (tiles: ApprovalTile[], counts: Counts) =>
  tiles.map((tile) => ({ ...tile, count: counts[tile.counter] ?? 0 })).filter(({ count }) => count > 0);
