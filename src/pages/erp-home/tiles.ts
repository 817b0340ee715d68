/*
 * Holds the fixed tables of tiles for the home, each pairing a caption, an icon and a destination
 * with the condition under which it shows. The tables hold no state of a user; the functions
 * beside them take counts or permissions and return filtered lists in the order of the table. For
 * approvals the path has two steps: countsOf turns the server's rows into a number per family,
 * then waiting joins these numbers to the tiles and drops those at zero. Transactions pass through
 * permitted, while the dashboard and report tables are filtered by their user. Service request
 * tiles are built afresh from the current counts.
 */
import {
  ACTIVITY_MILESTONE_SECTION_NAME,
  BudgetMaterialControl,
  BudgetMaterialWastageControl,
  DELAY_AHEAD_SECTION_NAME,
  DEPT_LABOUR_SLIP,
  DPR,
  INDENT_RECONILATION,
  LABOUR_BILL,
  Logbook,
  MATERIALINDENTPURCHASE,
  MRIS,
  PURCHASE_BILL,
  PURCHASE_ORDER,
  QualityOpenNCR,
  RATE_CONTRACT,
  RFI,
  SafetyOpenNCR,
  SUMMARY_DASHBOARD_SECTION_NAME,
  WORK_ORDER,
} from '../../constants/identifiers';
import {
  APPROVALS_DASHBOARD_IMAGE as APPROVALS,
  ERP_DASHBOARD_IMAGE,
  HR_REPORTS_DASHBOARD_IMAGE as HR_REPORTS,
  REPORTS_DASHBOARD_IMAGE as REPORTS,
  TRANSACTION_DASHBOARD_IMAGE as TRANSACTIONS,
} from '../../constants/images';
import {
  N0_WO_APPROVAL_FOUND,
  NO_MIAPPROVALS_FOUND,
  NO_PBAPPROVALS_FOUND,
  NO_POAPPROVALS_FOUND,
  NO_RFI_FOUND,
} from '../../constants/texts/common';
import {
  N0_DLS_APPROVAL_FOUND,
  NO_DPR_APPROVALS_FOUND,
  NO_INDENT_REC_FOUND,
  NO_LB_APPROVAL_FOUND,
  NO_MRIS_FOUND,
  NO_RCAPPROVALS_FOUND,
} from '../../constants/texts/erp-home';
import { Permissions } from '../../core/permissions';
import { to } from '../../core/screens';
import { ApprovalCount } from '../../services/erp-dashboard-service';
import { HomeTile } from '../../shared/homes/tile-grid';
import { ServiceRequestCounts } from './service-request-counts';

/** Shown to users whose dashboard permissions name the section. */
export const dashboardTiles: (HomeTile & { section: string })[] = [
  {
    section: DELAY_AHEAD_SECTION_NAME,
    caption: 'Progress\nStatus',
    icon: APPROVALS.CLOCK,
    opens: to('ActivityDelaySnapshot'),
  },
  {
    section: SUMMARY_DASHBOARD_SECTION_NAME,
    caption: 'Summary',
    icon: APPROVALS.COMBO_CHART,
    opens: to('SummaryDashBoard'),
  },
  {
    section: QualityOpenNCR,
    caption: 'Open NCR \u00a0 \u00a0 Quality',
    icon: APPROVALS.WEAR_SAFETY_HELMET,
    opens: to('OpenQCNCR'),
  },
  {
    section: SafetyOpenNCR,
    caption: 'Open NCR \u00a0 \u00a0 Safety',
    icon: APPROVALS.WORKERS,
    opens: to('OpenSafetyNCR'),
  },
  {
    section: ACTIVITY_MILESTONE_SECTION_NAME,
    caption: 'Activity Milestone',
    icon: APPROVALS.GOALS,
    opens: to('ActivityPlanningMilestone'),
  },
  {
    section: 'Man Power Planning',
    caption: 'Manpower',
    icon: REPORTS.FAMILY_MAN,
    opens: to('ManpowerDashBoard'),
  },
];

/**
 * The keys under which counts are kept, one for each approval tile. A name added here does nothing
 * by itself: countsOf fills a counter only by way of a tile in approvalTiles that carries it and
 * lists its page names.
 */
export type ApprovalCounter =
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
 * A family of approvals that share one tile. The entries serve as patterns: waiting spreads each
 * into a new object with its count, so the shared table stays unchanged between calls and a count
 * must not be stored in it.
 */
export interface ApprovalTile extends HomeTile {
  /** The names by which the server's counts know this family; several names add up. */
  pages: string[];
  /**
   * Links the two steps: countsOf writes under this key and waiting reads from it. It has to be
   * unique among the tiles, or two families would write to the same number.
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
 * Partial, because a family for which no row came has no member at all. Readers must take a
 * missing member as 0, as waiting does with ?? 0.
 */
export type Counts = Partial<Record<ApprovalCounter, number>>;

/** The counts of each family, and the total of the families that have a tile. */
export function countsOf(rows: ApprovalCount[]): { counts: Counts; total: number } {
  // Both results start afresh on each call, so the same rows can be counted again without adding
  // to an earlier result. An empty list gives no counts and a total of 0.
  const counts: Counts = {};
  let total = 0;
  for (const { PageName, Count } of rows) {
    // The name must match exactly, including upper and lower case. The first tile that lists it
    // wins, so a page name belongs in one tile only; in a second one it would never be counted.
    const tile = approvalTiles.find(({ pages }) => pages.includes(PageName));
    // A row whose page has no tile is left out of the total as well, so the total does not
    // announce approvals that the user could not open from here.
    if (!tile) continue;
    // Only a family with several names builds on what it has so far. With 2 for
    // MATERIALINDENTPURCHASE and 3 for 'IndentCritical', the first row starts from 0 and stores 2,
    // the second starts from 2 and stores 5. A family with a single name starts from 0 for each
    // row, so its latest row sets the count.
    const sofar = tile.pages.length > 1 ? (counts[tile.counter] ?? 0) : 0;
    counts[tile.counter] = sofar + Count;
    // Taken from the row's own Count and not from the family's running number, which would add the
    // first 2 of the example above twice. Its two rows make 2 + 3 = 5.
    total += Count;
  }
  return { counts, total };
}

/** The tiles of the families of which something waits. */
export const waiting = (tiles: ApprovalTile[], counts: Counts) =>
  tiles.map((tile) => ({ ...tile, count: counts[tile.counter] ?? 0 })).filter(({ count }) => count > 0);

/**
 * A tile whose entry depends on a right to a server page. The check in permitted needs both
 * members: if either is missing, the tile is shown to everybody, so a restricted tile must name
 * its page and its module together.
 */
export interface TransactionTile extends HomeTile {
  /** The server page and module that the user must hold; none for everybody's tiles. */
  page?: string;
  /**
   * Needed beside the page because one page can occur under several modules.
   * 'ManageSiteObservation' stands under both 'Safety' and 'Quality', and each pair is checked for
   * its own tile, so a user may get one without the other.
   */
  module?: string;
}

/**
 * The order here is the order of the filtered list. Tiles may share a right: 'Last Planner System'
 * and 'Actual Cycle Time' name the same page and module, so they appear or vanish together
 * although they open different screens. The two meeting tiles at the end name neither and are thus
 * open to everybody. The page and module texts are handed to the permission check as they stand,
 * so rewording one changes who sees the tile, while a caption can change freely.
 */
export const transactionTiles: TransactionTile[] = [
  {
    page: 'ManageActivityActual',
    module: 'Planning',
    caption: 'Last Planner System',
    icon: TRANSACTIONS.LPS,
    opens: to('LPSMenu'),
  },
  {
    page: 'ManageDailyDepartmentalLabourSlip',
    module: 'DepartmentalLabour',
    caption: 'Dept. Labour Slip',
    icon: TRANSACTIONS.WORKERS,
    opens: to('DLSMenu'),
  },
  {
    page: 'ManageActivityActual',
    module: 'Planning',
    caption: 'Actual Cycle Time',
    icon: TRANSACTIONS.TIME,
    opens: to('CycleTimeActual'),
  },
  {
    page: 'MaterialRequisitionIssueSlip',
    module: 'Store',
    caption: 'MRIS',
    icon: TRANSACTIONS.PURCHASE_ORDER,
    opens: to('MaterialRequisitionSlipDashBoard'),
  },
  {
    page: 'ManageOperatorLog',
    module: 'P & M',
    caption: 'Operator Log Book',
    icon: TRANSACTIONS.LOTERATURE,
    opens: to('OperatorLogBookDashboard'),
  },
  {
    page: 'ManageQualityCheckList',
    module: 'Quality',
    caption: 'Quality Check List',
    icon: TRANSACTIONS.TEST_PASSED,
    opens: to('QualityCheckListDashboard'),
  },
  {
    page: 'ServiceRequest',
    module: 'P & M',
    caption: 'P&M Service Request',
    icon: TRANSACTIONS.SUPPORT,
    opens: to('ServiceRequestDashboard'),
  },
  {
    page: 'ManageSiteObservation',
    module: 'Safety',
    caption: 'Site Observation (Safety)',
    icon: TRANSACTIONS.SAFETY_HAT,
    opens: to('SiteObservationDashboard'),
  },
  {
    page: 'ManageSiteObservation',
    module: 'Quality',
    caption: 'Site Observation (Quality)',
    icon: TRANSACTIONS.QUALITY,
    opens: to('SiteObservationQualityDashboard'),
  },
  {
    page: 'ManageObservationSafetyNCR',
    module: 'Safety',
    caption: 'Non Conformity (Safety)',
    icon: TRANSACTIONS.SAFETY_NC,
    opens: to('ViewSafetyNonConformity'),
  },
  {
    page: 'ManageObservationQualityNCR',
    module: 'Quality',
    caption: 'Non Conformity (Quality)',
    icon: TRANSACTIONS.QUALITY_NC,
    opens: to('ViewNonConformityQuality'),
  },
  {
    page: 'VendorDirectory',
    module: 'SubContract',
    caption: 'Vendor Directory',
    icon: TRANSACTIONS.ADDRESS_BOOK,
    opens: to('ViewVendors'),
  },
  {
    page: 'ITServiceRequest',
    module: 'Admin',
    caption: 'Service Request',
    icon: TRANSACTIONS.REQUEST_SERVICES,
    opens: to('ITServiceRequestDashboard'),
  },
  {
    page: 'ManageRoutineCheckList',
    module: 'Safety',
    caption: 'Safety Routine Checklist',
    icon: TRANSACTIONS.ROUTING_CHECKLIST,
    opens: to('RoutineChecklist'),
  },
  {
    page: 'LeadProfile',
    module: 'BD',
    caption: 'Lead Profile',
    icon: TRANSACTIONS.PROFILES,
    opens: to('LeadProfileDashboard'),
  },
  {
    page: 'LeadPlanner',
    module: 'BD',
    caption: 'Activity Time Sheet',
    icon: TRANSACTIONS.SOCCER_BALL,
    opens: to('ActivityTimesheet'),
  },
  {
    page: 'UpcomingProjectsInfo',
    module: 'BD',
    caption: 'Upcoming Project Info',
    icon: TRANSACTIONS.PROJECT,
    opens: to('UpcomingProjectsDashboard'),
  },
  {
    page: 'CompanyMaster',
    module: 'BD',
    caption: 'Company Master',
    icon: TRANSACTIONS.WIZARD,
    opens: to('CompanyMasterDashboard'),
  },
  { caption: 'Meeting Timesheet', icon: TRANSACTIONS.MEETING, opens: to('MeetingTimesheet') },
  { caption: 'Meeting Tasks', icon: TRANSACTIONS.TASK, opens: to('MeetingTasks') },
];

/** What the user may enter; an administrator may enter all. */
export const permitted = (tiles: TransactionTile[], permissions: Permissions) =>
  tiles.filter(
    ({ page, module }) =>
      !page || !module || permissions.isAdministrator() || permissions.checkModulePage(page, module),
  );

/** The reports whose pages the user may view decide whether the section is shown at all. */
export const reportTiles: (HomeTile & { pageFile?: string })[] = [
  {
    pageFile: 'ReportMaterialStock.aspx',
    caption: 'Stock Register Report',
    icon: REPORTS.CHECK,
    opens: to('StockregisterReport'),
  },
  {
    pageFile: 'ReportMasterStockStatement.aspx',
    caption: 'Master Stock Register',
    icon: REPORTS.ATTENDANCE,
    opens: to('MasterStockRegister'),
  },
  { caption: 'Multisite Sparable', icon: APPROVALS.MULTI_SPARABLE, opens: to('MultisiteSparableReport') },
  {
    caption: 'Site ObservationQC',
    icon: REPORTS.SITEOBSERVATIONQUALITY,
    opens: to('SiteObservationQcComponent'),
  },
];

/** Service requests that wait for the user; the first tile hands over the list that the home has fetched. */
export const serviceRequestTiles = (requests: ServiceRequestCounts): (HomeTile & { count: number })[] => [
  {
    caption: 'Unassigned Service Request',
    icon: HR_REPORTS.UNASSIGNED_REQUEST_SERVICE,
    count: requests.unassignedServiceRequest().length,
    opens: to('UnAssignedServiceRequest', { ServiceRequests: requests.unassignedServiceRequest() }),
  },
  {
    caption: 'My Service Request',
    icon: HR_REPORTS.MY_REQUEST_SERVICE,
    count: requests.assignedServiceRequestCount(),
    opens: to('ViewAssignedServiceRequest'),
  },
  {
    caption: 'Assigned Service Request',
    icon: HR_REPORTS.ASSIGNED_REQUEST_SERVICE,
    count: requests.assignedITServiceRequestCount(),
    opens: to('SRDashboard'),
  },
];
