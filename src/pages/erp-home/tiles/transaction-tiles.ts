/*
 * Lists the entries to the transaction screens and narrows them to those that the user may enter.
 * permitted takes a list of tiles and the user's permissions, and keeps the order of the list. A
 * tile passes if it lacks a page or a module, if the user is an administrator, or if
 * checkModulePage accepts the pair. The checks run in that order, so tiles open to everybody never
 * reach the permission calls. Nothing is stored here, so a change of permissions shows only when
 * permitted is called again.
 */
import { TRANSACTION_DASHBOARD_IMAGE as TRANSACTIONS } from '../../../constants/images';
import { Permissions } from '../../../core/permissions';
import { to } from '../../../core/screens';
import { HomeTile } from '../../../shared/homes/tile-grid';

/**
 * Page and module work as a pair. A tile that gives just one of them is treated like a tile
 * without either and is shown to everybody, so a restricted tile must set both.
 */
interface TransactionTile extends HomeTile {
  /** The server page and module that the user must hold; none for everybody's tiles. */
  page?: string;
  /**
   * Needed beside the page because one page name can occur in several modules:
   * ManageSiteObservation stands under Safety and under Quality, and a user may hold one without
   * the other.
   */
  module?: string;
}

/**
 * The pair need not be unique: Last Planner System and Actual Cycle Time both rest on
 * ManageActivityActual in Planning, so they appear and vanish together. The two meeting tiles at
 * the end have no pair and pass for every user. Page and module are handed to checkModulePage as
 * written, so a changed spelling changes what is asked.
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
