import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';

const screens = {
  AuditTrail: () => import('../pages/erp-home/audit-trail'),
  CHANGEPASSWORDPage: () => import('../pages/shell/change-password'),
  ForgotPassword: () => import('../pages/shell/forgot-password'),
  ImageModal: () => import('../pages/shell/image-modal'),
  LaterScreen: () => import('../pages/shell/later-screen'),
  LoginPagePage: () => import('../pages/shell/login-page'),
  NotificationComponent: () => import('../pages/shell/notification'),
  POAuditTrail: () => import('../pages/procurement-approvals/po-audit-trail'),
  purchaseOrderApprovalDetail: () => import('../pages/procurement-approvals/purchase-order-approval-detail'),
  purchaseOrderApprovals: () => import('../pages/procurement-approvals/purchase-order-approvals'),
  Tabs1Component: () => import('../pages/erp-home/tabs1'),
  ERPHomePage: () => import('../pages/erp-home/erp-home'),
  DashboardHomePage: () => import('../pages/erp-home/dashboard-home'),
  ApprovalsDashboard: () => import('../pages/erp-home/approvals-dashboard'),
  TransactionDashBoard: () => import('../pages/erp-home/transaction-dashboard'),
  ReportsDashBoard: () => import('../pages/erp-home/reports-dashboard'),
  hrmsDashboardPage: () => import('../pages/hrms-home/hrms-dashboard'),
  HRMSReminderDashboard: () => import('../pages/hrms-home/reminder-dashboard'),
  HRMSApprovalDashboard: () => import('../pages/hrms-home/approval-dashboard'),
  HRMSTransactionDashboard: () => import('../pages/hrms-home/transaction-dashboard'),
  HRMSReportsDashboard: () => import('../pages/hrms-home/reports-dashboard'),
  HRMSPolicyDashboard: () => import('../pages/hrms-home/policy-dashboard'),
  UpdateModal: () => import('../pages/shell/update-modal'),
};

/** Screens that are still to be built: `LaterScreen` opens in their place and says so. */
type LaterScreen =
  | 'ProfilePage'
  | 'Tabs2Component'
  | 'APPLYLEAVEPage'
  | 'APPLYONDUTYPage'
  | 'ActivityDelaySnapshot'
  | 'ActivityPlanningMilestone'
  | 'ActivityTimesheet'
  | 'ApplyMissPunch'
  | 'BudgetMaterialControlApproval'
  | 'BudgetMaterialWastageApproval'
  | 'CompanyMasterDashboard'
  | 'CycleTimeActual'
  | 'DLSApprovals'
  | 'DLSMenu'
  | 'DPRApprovals'
  | 'HRPolicy'
  | 'HolidayCalendar'
  | 'ITServiceRequestDashboard'
  | 'IndentReconilationApprovals'
  | 'LEAVESUMMARYPage'
  | 'LPSMenu'
  | 'LabourBillApprovals'
  | 'LeadProfileDashboard'
  | 'LeaveApproval'
  | 'LogbookApprovals'
  | 'MISSEDPUNCHREPORTPage'
  | 'MYATTENDANCEPage'
  | 'ManpowerDashBoard'
  | 'ManpowerDetails'
  | 'MasterStockRegister'
  | 'MaterialIndentDashboard'
  | 'MaterialIndentApprovals'
  | 'MaterialRequisitionApprovals'
  | 'MaterialRequisitionSlipDashBoard'
  | 'MeetingTasks'
  | 'MeetingTimesheet'
  | 'MissedPunchApproval'
  | 'MultisiteSparableReport'
  | 'ONDUTYREPORTPage'
  | 'OnDutyApproval'
  | 'OpenQCNCR'
  | 'OpenSafetyNCR'
  | 'OperatorLogBookDashboard'
  | 'QualityCheckListDashboard'
  | 'RFIApprovals'
  | 'RateContractApprovals'
  | 'RoutineChecklist'
  | 'SRDashboard'
  | 'SalarySlip'
  | 'ServiceRequestDashboard'
  | 'SiteObservationDashboard'
  | 'SiteObservationQcComponent'
  | 'SiteObservationQualityDashboard'
  | 'StockregisterReport'
  | 'SummaryDashBoard'
  | 'UnAssignedServiceRequest'
  | 'UpcomingProjectsDashboard'
  | 'ViewAssignedServiceRequest'
  | 'ViewNonConformityQuality'
  | 'ViewSearchResult'
  | 'ViewSafetyNonConformity'
  | 'ViewVendors'
  | 'WorkOrderApprovals'
  | 'leavemissedmatch'
  | 'purchaseBillApprovals'
  | 'purchaseOrderApprovals';

type BuiltScreens = typeof screens;
type LaterScreens = Record<Exclude<LaterScreen, keyof BuiltScreens>, 'later'>;

declare module '../core/screens' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- merges the list into the type
  interface Screens extends BuiltScreens, LaterScreens {}
}

export const provideScreens = (): Provider => ({
  provide: SCREENS,
  useValue: screens,
});
