import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';
import LoginPagePage from '../pages/shell/login-page';

/** Each screen is fetched when it is first opened, but for the login: that one comes with the app. */
const screens = {
  ActivityDelaySnapshot: () => import('../pages/erp-home/activity-delay-snapshot'),
  ActivityPlanningMilestone: () => import('../pages/erp-home/activity-planning-milestone'),
  AnnouncementDetailPage: () => import('../pages/profile/announcement-detail'),
  AnnouncementPage: () => import('../pages/profile/announcement'),
  APPLYLEAVEPage: () => import('../pages/leave/apply-leave'),
  ApplyMissPunch: () => import('../pages/leave/apply-miss-punch'),
  ApplyMissPunchDetail: () => import('../pages/leave/apply-miss-punch-detail'),
  APPLYONDUTYPage: () => import('../pages/leave/apply-on-duty'),
  ApprovalsDashboard: () => import('../pages/erp-home/approvals-dashboard'),
  AuditTrail: () => import('../pages/erp-home/audit-trail'),
  CHANGEPASSWORDPage: () => import('../pages/shell/change-password'),
  DashboardHomePage: () => import('../pages/erp-home/dashboard-home'),
  ERPHomePage: () => import('../pages/erp-home/erp-home'),
  ForgotPassword: () => import('../pages/shell/forgot-password'),
  HolidayCalendar: () => import('../pages/hrms-home/holiday-calendar'),
  HRMSApprovalDashboard: () => import('../pages/hrms-home/approval-dashboard'),
  hrmsDashboardPage: () => import('../pages/hrms-home/hrms-dashboard'),
  HRMSPolicyDashboard: () => import('../pages/hrms-home/policy-dashboard'),
  HRMSReminderDashboard: () => import('../pages/hrms-home/reminder-dashboard'),
  HRMSReportsDashboard: () => import('../pages/hrms-home/reports-dashboard'),
  HRMSTransactionDashboard: () => import('../pages/hrms-home/transaction-dashboard'),
  HRPolicy: () => import('../pages/hrms-home/hr-policy'),
  ImageModal: () => import('../pages/shell/image-modal'),
  LabourBillApprovalDetail: () => import('../pages/procurement-approvals/labour-bill-approval-detail'),
  LabourBillApprovals: () => import('../pages/procurement-approvals/labour-bill-approvals'),
  LaterScreen: () => import('../pages/shell/later-screen'),
  LBAuditTrail: () => import('../pages/procurement-approvals/lb-audit-trail'),
  LeaveApproval: () => import('../pages/leave/leave-approval'),
  LeaveApprovalDetail: () => import('../pages/leave/leave-approval-detail'),
  LeaveAuditTrail: () => import('../pages/leave/leave-audit-trail'),
  leavemissedmatch: () => import('../pages/leave/leave-missed-match'),
  LEAVESUMMARYPage: () => import('../pages/leave/leave-summary'),
  LoginPagePage: () => Promise.resolve({ default: LoginPagePage }),
  MissedPunchApproval: () => import('../pages/leave/missed-punch-approval'),
  MissedPunchApprovalDetail: () => import('../pages/leave/missed-punch-approval-detail'),
  MISSEDPUNCHREPORTPage: () => import('../pages/leave/missed-punch-report'),
  MYATTENDANCEPage: () => import('../pages/hrms-home/my-attendance'),
  NCRDetails: () => import('../pages/erp-home/ncr-details'),
  NewsDetail: () => import('../pages/profile/news-detail'),
  NewsPage: () => import('../pages/profile/news'),
  NotificationComponent: () => import('../pages/shell/notification'),
  OnDutyApproval: () => import('../pages/leave/on-duty-approval'),
  OnDutyApprovalDetail: () => import('../pages/leave/on-duty-approval-detail'),
  ONDUTYREPORTPage: () => import('../pages/leave/on-duty-report'),
  OpenQCNCR: () => import('../pages/erp-home/open-qc-ncr'),
  OpenSafetyNCR: () => import('../pages/erp-home/open-safety-ncr'),
  PBAuditTrail: () => import('../pages/procurement-approvals/pb-audit-trail'),
  POAuditTrail: () => import('../pages/procurement-approvals/po-audit-trail'),
  PolicyDetail: () => import('../pages/hrms-home/policy-detail'),
  purchaseBillApprovalDetail: () => import('../pages/procurement-approvals/purchase-bill-approval-detail'),
  purchaseBillApprovals: () => import('../pages/procurement-approvals/purchase-bill-approvals'),
  purchaseOrderApprovalDetail: () => import('../pages/procurement-approvals/purchase-order-approval-detail'),
  purchaseOrderApprovals: () => import('../pages/procurement-approvals/purchase-order-approvals'),
  RateContractApprovalDetail: () => import('../pages/procurement-approvals/rate-contract-approval-detail'),
  RateContractApprovals: () => import('../pages/procurement-approvals/rate-contract-approvals'),
  RCAuditTrail: () => import('../pages/procurement-approvals/rc-audit-trail'),
  ReportsDashBoard: () => import('../pages/erp-home/reports-dashboard'),
  SafetyNCRDetails: () => import('../pages/erp-home/safety-ncr-details'),
  SalarySlip: () => import('../pages/hrms-home/salary-slip'),
  ShowQuaterlyBills: () => import('../pages/erp-home/show-quaterly-bills'),
  ShowQuaterlySalesBill: () => import('../pages/erp-home/show-quaterly-sales-bill'),
  SummaryDashBoard: () => import('../pages/erp-home/summary-dashboard'),
  Tabs1Component: () => import('../pages/erp-home/tabs1'),
  Tabs2Component: () => import('../pages/hrms-home/tabs2'),
  TransactionDashBoard: () => import('../pages/erp-home/transaction-dashboard'),
  UpdateModal: () => import('../pages/shell/update-modal'),
  WelcomeModalPage: () => import('../pages/shell/welcome-modal'),
  WorkOrderApprovalDetails: () => import('../pages/procurement-approvals/work-order-approval-details'),
  WorkOrderApprovals: () => import('../pages/procurement-approvals/work-order-approvals'),
  WorkOrderAuditTrail: () => import('../pages/procurement-approvals/work-order-audit-trail'),
};

/** Screens that are still to be built: `LaterScreen` opens in their place and says so. */
type LaterScreen =
  | 'ActivityTimesheet'
  | 'BudgetMaterialControlApproval'
  | 'BudgetMaterialWastageApproval'
  | 'CompanyMasterDashboard'
  | 'Conveyance'
  | 'ConveyanceApproval'
  | 'ConveyancereportComponent'
  | 'CycleTimeActual'
  | 'DLSApprovals'
  | 'DLSMenu'
  | 'DPRApprovals'
  | 'EmployeeConfirmationApprovalComponent'
  | 'EmployeeConfirmationComponent'
  | 'IndentReconilationApprovals'
  | 'ITServiceRequestDashboard'
  | 'LeadProfileDashboard'
  | 'LogbookApprovals'
  | 'LPSMenu'
  | 'ManpowerDashBoard'
  | 'ManpowerDetails'
  | 'MasterStockRegister'
  | 'MaterialIndentApprovals'
  | 'MaterialIndentDashboard'
  | 'MaterialRequisitionApprovals'
  | 'MaterialRequisitionSlipDashBoard'
  | 'MeetingTasks'
  | 'MeetingTimesheet'
  | 'MultisiteSparableReport'
  | 'OperatorLogBookDashboard'
  | 'ProfilePage'
  | 'QualityCheckListDashboard'
  | 'RFIApprovals'
  | 'RoutineChecklist'
  | 'ServiceRequestDashboard'
  | 'SiteObservationDashboard'
  | 'SiteObservationQcComponent'
  | 'SiteObservationQualityDashboard'
  | 'SRDashboard'
  | 'StockregisterReport'
  | 'UnAssignedServiceRequest'
  | 'UpcomingProjectsDashboard'
  | 'ViewAssignedServiceRequest'
  | 'ViewNonConformityQuality'
  | 'ViewSafetyNonConformity'
  | 'ViewSearchResult'
  | 'ViewVendors';

type BuiltScreens = typeof screens;
type LaterScreens = Record<Exclude<LaterScreen, keyof BuiltScreens>, 'later'>;

declare module '../core/screens' {
  interface Screens extends BuiltScreens, LaterScreens {}
}

export const provideScreens = (): Provider => ({
  provide: SCREENS,
  useValue: screens,
});
