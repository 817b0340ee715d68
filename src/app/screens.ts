import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';

const screens = {
  ApprovalsDashboard: () => import('../pages/erp-home/approvals-dashboard'),
  AuditTrail: () => import('../pages/erp-home/audit-trail'),
  CHANGEPASSWORDPage: () => import('../pages/shell/change-password'),
  DashboardHomePage: () => import('../pages/erp-home/dashboard-home'),
  ERPHomePage: () => import('../pages/erp-home/erp-home'),
  ForgotPassword: () => import('../pages/shell/forgot-password'),
  HRMSApprovalDashboard: () => import('../pages/hrms-home/approval-dashboard'),
  hrmsDashboardPage: () => import('../pages/hrms-home/hrms-dashboard'),
  HRMSPolicyDashboard: () => import('../pages/hrms-home/policy-dashboard'),
  HRMSReminderDashboard: () => import('../pages/hrms-home/reminder-dashboard'),
  HRMSReportsDashboard: () => import('../pages/hrms-home/reports-dashboard'),
  HRMSTransactionDashboard: () => import('../pages/hrms-home/transaction-dashboard'),
  ImageModal: () => import('../pages/shell/image-modal'),
  LabourBillApprovalDetail: () => import('../pages/procurement-approvals/labour-bill-approval-detail'),
  LabourBillApprovals: () => import('../pages/procurement-approvals/labour-bill-approvals'),
  LaterScreen: () => import('../pages/shell/later-screen'),
  LBAuditTrail: () => import('../pages/procurement-approvals/lb-audit-trail'),
  LeaveApproval: () => import('../pages/leave/leave-approval'),
  LeaveApprovalDetail: () => import('../pages/leave/leave-approval-detail'),
  LeaveAuditTrail: () => import('../pages/leave/leave-audit-trail'),
  LoginPagePage: () => import('../pages/shell/login-page'),
  MYATTENDANCEPage: () => import('../pages/hrms-home/my-attendance'),
  NCRDetails: () => import('../pages/erp-home/ncr-details'),
  NotificationComponent: () => import('../pages/shell/notification'),
  OpenQCNCR: () => import('../pages/erp-home/open-qc-ncr'),
  OpenSafetyNCR: () => import('../pages/erp-home/open-safety-ncr'),
  PBAuditTrail: () => import('../pages/procurement-approvals/pb-audit-trail'),
  POAuditTrail: () => import('../pages/procurement-approvals/po-audit-trail'),
  purchaseBillApprovalDetail: () => import('../pages/procurement-approvals/purchase-bill-approval-detail'),
  purchaseBillApprovals: () => import('../pages/procurement-approvals/purchase-bill-approvals'),
  purchaseOrderApprovalDetail: () => import('../pages/procurement-approvals/purchase-order-approval-detail'),
  purchaseOrderApprovals: () => import('../pages/procurement-approvals/purchase-order-approvals'),
  RateContractApprovalDetail: () => import('../pages/procurement-approvals/rate-contract-approval-detail'),
  RateContractApprovals: () => import('../pages/procurement-approvals/rate-contract-approvals'),
  RCAuditTrail: () => import('../pages/procurement-approvals/rc-audit-trail'),
  ReportsDashBoard: () => import('../pages/erp-home/reports-dashboard'),
  SafetyNCRDetails: () => import('../pages/erp-home/safety-ncr-details'),
  ShowQuaterlyBills: () => import('../pages/erp-home/show-quaterly-bills'),
  ShowQuaterlySalesBill: () => import('../pages/erp-home/show-quaterly-sales-bill'),
  SummaryDashBoard: () => import('../pages/erp-home/summary-dashboard'),
  Tabs1Component: () => import('../pages/erp-home/tabs1'),
  TransactionDashBoard: () => import('../pages/erp-home/transaction-dashboard'),
  UpdateModal: () => import('../pages/shell/update-modal'),
  WorkOrderApprovalDetails: () => import('../pages/procurement-approvals/work-order-approval-details'),
  WorkOrderApprovals: () => import('../pages/procurement-approvals/work-order-approvals'),
  WorkOrderAuditTrail: () => import('../pages/procurement-approvals/work-order-audit-trail'),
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
  | 'LeadProfileDashboard'
  | 'LogbookApprovals'
  | 'MISSEDPUNCHREPORTPage'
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
  | 'OperatorLogBookDashboard'
  | 'QualityCheckListDashboard'
  | 'RFIApprovals'
  | 'RoutineChecklist'
  | 'SRDashboard'
  | 'SalarySlip'
  | 'ServiceRequestDashboard'
  | 'SiteObservationDashboard'
  | 'SiteObservationQcComponent'
  | 'SiteObservationQualityDashboard'
  | 'StockregisterReport'
  | 'UnAssignedServiceRequest'
  | 'UpcomingProjectsDashboard'
  | 'ViewAssignedServiceRequest'
  | 'ViewNonConformityQuality'
  | 'ViewSearchResult'
  | 'ViewSafetyNonConformity'
  | 'ViewVendors'
  | 'leavemissedmatch';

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
