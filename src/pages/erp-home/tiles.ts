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
import { Destination, to } from '../../core/screens';
import { ApprovalCount } from '../../services/erp-dashboard-service';
import { HomeTile } from '../../shared/tile-grid';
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

export interface ApprovalTile extends HomeTile {
  /** The names by which the server's counts know this family; several names add up. */
  pages: string[];
  counter: ApprovalCounter;
}

const approval = (
  counter: ApprovalCounter,
  pages: string | string[],
  caption: string,
  icon: string,
  opens: Destination,
  whenZero?: string,
): ApprovalTile => ({ counter, pages: [pages].flat(), caption, icon, opens, whenZero });

/** Shown while something of their family waits for the user. */
export const approvalTiles: ApprovalTile[] = [
  approval(
    'MIApprovalCount',
    [MATERIALINDENTPURCHASE, 'IndentCritical'],
    'Indent',
    APPROVALS.CHECKOUT,
    to('MaterialIndentApprovals'),
    NO_MIAPPROVALS_FOUND,
  ),
  approval(
    'POApprovalCount',
    PURCHASE_ORDER,
    'Purchase Order',
    APPROVALS.TICKET_PURCHASE,
    to('purchaseOrderApprovals'),
    NO_POAPPROVALS_FOUND,
  ),
  approval(
    'RCApprovalCount',
    RATE_CONTRACT,
    'Rate Contract',
    APPROVALS.WORK,
    to('RateContractApprovals'),
    NO_RCAPPROVALS_FOUND,
  ),
  approval(
    'PBApprovalCount',
    PURCHASE_BILL,
    'Purchase Bill',
    APPROVALS.BILL,
    to('purchaseBillApprovals'),
    NO_PBAPPROVALS_FOUND,
  ),
  approval(
    'WOApprovalCount',
    WORK_ORDER,
    'Work Order',
    APPROVALS.BILL,
    to('WorkOrderApprovals'),
    N0_WO_APPROVAL_FOUND,
  ),
  approval(
    'LBApprovalCount',
    LABOUR_BILL,
    'Labour Bill',
    APPROVALS.BILL,
    to('LabourBillApprovals'),
    NO_LB_APPROVAL_FOUND,
  ),
  approval(
    'DLSApprovalCount',
    DEPT_LABOUR_SLIP,
    'Dept. Labour Slip',
    APPROVALS.PURCHASEAPPROVAL,
    to('DLSApprovals'),
    N0_DLS_APPROVAL_FOUND,
  ),
  approval(
    'DPRApprovalCount',
    DPR,
    'Daily Progress',
    APPROVALS.BILL,
    to('DPRApprovals'),
    NO_DPR_APPROVALS_FOUND,
  ),
  approval(
    'IndentReconilationCount',
    INDENT_RECONILATION,
    'Indent Reconcilation',
    APPROVALS.BILL,
    to('IndentReconilationApprovals'),
    NO_INDENT_REC_FOUND,
  ),
  approval(
    'MRISApprovalCount',
    MRIS,
    'MRIS',
    APPROVALS.BILL,
    to('MaterialRequisitionApprovals'),
    NO_MRIS_FOUND,
  ),
  approval('RFIApprovalCount', RFI, 'Quality Checklist', APPROVALS.BILL, to('RFIApprovals'), NO_RFI_FOUND),
  approval(
    'BudgetMaterialControlCount',
    BudgetMaterialControl,
    'Budget Material Control',
    APPROVALS.BUDGET,
    to('BudgetMaterialControlApproval'),
  ),
  approval(
    'BudgetMaterialWastageControlCount',
    BudgetMaterialWastageControl,
    'Budget Material Wastage Control',
    APPROVALS.BUDGET_MATERIAL_WASTAGE_CONTROL,
    to('BudgetMaterialWastageApproval'),
  ),
  approval(
    'LogbookApprovalCount',
    Logbook,
    'Operator Logbook',
    APPROVALS.BUDGET_MATERIAL_WASTAGE_CONTROL,
    to('LogbookApprovals'),
  ),
];

export type Counts = Partial<Record<ApprovalCounter, number>>;

/** The counts of each family, and the total of the families that have a tile. */
export function countsOf(rows: ApprovalCount[]): { counts: Counts; total: number } {
  const counts: Counts = {};
  let total = 0;
  for (const { PageName, Count } of rows) {
    const tile = approvalTiles.find(({ pages }) => pages.includes(PageName));
    if (!tile) continue;
    const sofar = tile.pages.length > 1 ? (counts[tile.counter] ?? 0) : 0;
    counts[tile.counter] = sofar + Count;
    total += Count;
  }
  return { counts, total };
}

/** The tiles of the families of which something waits. */
export const waiting = (tiles: ApprovalTile[], counts: Counts) =>
  tiles.map((tile) => ({ ...tile, count: counts[tile.counter] ?? 0 })).filter(({ count }) => count > 0);

export interface TransactionTile extends HomeTile {
  /** The server page and module that the user must hold; none for everybody's tiles. */
  page?: string;
  module?: string;
}

export const transaction = (
  page: string,
  module: string,
  caption: string,
  icon: string,
  opens: Destination,
): TransactionTile => ({ page, module, caption, icon, opens });

export const transactionTiles: TransactionTile[] = [
  transaction('ManageActivityActual', 'Planning', 'Last Planner System', TRANSACTIONS.LPS, to('LPSMenu')),
  transaction(
    'ManageDailyDepartmentalLabourSlip',
    'DepartmentalLabour',
    'Dept. Labour Slip',
    TRANSACTIONS.WORKERS,
    to('DLSMenu'),
  ),
  transaction(
    'ManageActivityActual',
    'Planning',
    'Actual Cycle Time',
    TRANSACTIONS.TIME,
    to('CycleTimeActual'),
  ),
  transaction(
    'MaterialRequisitionIssueSlip',
    'Store',
    'MRIS',
    TRANSACTIONS.PURCHASE_ORDER,
    to('MaterialRequisitionSlipDashBoard'),
  ),
  transaction(
    'ManageOperatorLog',
    'P & M',
    'Operator Log Book',
    TRANSACTIONS.LOTERATURE,
    to('OperatorLogBookDashboard'),
  ),
  transaction(
    'ManageQualityCheckList',
    'Quality',
    'Quality Check List',
    TRANSACTIONS.TEST_PASSED,
    to('QualityCheckListDashboard'),
  ),
  transaction(
    'ServiceRequest',
    'P & M',
    'P&M Service Request',
    TRANSACTIONS.SUPPORT,
    to('ServiceRequestDashboard'),
  ),
  transaction(
    'ManageSiteObservation',
    'Safety',
    'Site Observation (Safety)',
    TRANSACTIONS.SAFETY_HAT,
    to('SiteObservationDashboard'),
  ),
  transaction(
    'ManageSiteObservation',
    'Quality',
    'Site Observation (Quality)',
    TRANSACTIONS.QUALITY,
    to('SiteObservationQualityDashboard'),
  ),
  transaction(
    'ManageObservationSafetyNCR',
    'Safety',
    'Non Conformity (Safety)',
    TRANSACTIONS.SAFETY_NC,
    to('ViewSafetyNonConformity'),
  ),
  transaction(
    'ManageObservationQualityNCR',
    'Quality',
    'Non Conformity (Quality)',
    TRANSACTIONS.QUALITY_NC,
    to('ViewNonConformityQuality'),
  ),
  transaction(
    'VendorDirectory',
    'SubContract',
    'Vendor Directory',
    TRANSACTIONS.ADDRESS_BOOK,
    to('ViewVendors'),
  ),
  transaction(
    'ITServiceRequest',
    'Admin',
    'Service Request',
    TRANSACTIONS.REQUEST_SERVICES,
    to('ITServiceRequestDashboard'),
  ),
  transaction(
    'ManageRoutineCheckList',
    'Safety',
    'Safety Routine Checklist',
    TRANSACTIONS.ROUTING_CHECKLIST,
    to('RoutineChecklist'),
  ),
  transaction('LeadProfile', 'BD', 'Lead Profile', TRANSACTIONS.PROFILES, to('LeadProfileDashboard')),
  transaction('LeadPlanner', 'BD', 'Activity Time Sheet', TRANSACTIONS.SOCCER_BALL, to('ActivityTimesheet')),
  transaction(
    'UpcomingProjectsInfo',
    'BD',
    'Upcoming Project Info',
    TRANSACTIONS.PROJECT,
    to('UpcomingProjectsDashboard'),
  ),
  transaction('CompanyMaster', 'BD', 'Company Master', TRANSACTIONS.WIZARD, to('CompanyMasterDashboard')),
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
