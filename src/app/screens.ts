import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';

const screens = {
  AuditTrail: () => import('../pages/erp-home/audit-trail'),
  CHANGEPASSWORDPage: () => import('../pages/shell/change-password'),
  ForgotPassword: () => import('../pages/shell/forgot-password'),
  ImageModal: () => import('../pages/shell/image-modal'),
  LaterScreen: () => import('../pages/shell/later-screen'),
  LoginPagePage: () => import('../pages/shell/login-page'),
  MYATTENDANCEPage: () => import('../pages/hrms-home/my-attendance'),
  NotificationComponent: () => import('../pages/shell/notification'),
  POAuditTrail: () => import('../pages/procurement-approvals/po-audit-trail'),
  purchaseOrderApprovalDetail: () => import('../pages/procurement-approvals/purchase-order-approval-detail'),
  purchaseOrderApprovals: () => import('../pages/procurement-approvals/purchase-order-approvals'),
  Tabs1Component: () => import('../pages/erp-home/tabs1'),
  AnnouncementDetailPage: () => import('../pages/profile/announcement-detail'),
  AnnouncementPage: () => import('../pages/profile/announcement'),
  NewsDetail: () => import('../pages/profile/news-detail'),
  NewsPage: () => import('../pages/profile/news'),
  Tabs2Component: () => import('../pages/hrms-home/tabs2'),
  HRPolicy: () => import('../pages/hrms-home/hr-policy'),
  HolidayCalendar: () => import('../pages/hrms-home/holiday-calendar'),
  PolicyDetail: () => import('../pages/hrms-home/policy-detail'),
  SalarySlip: () => import('../pages/hrms-home/salary-slip'),
  UpdateModal: () => import('../pages/shell/update-modal'),
};

/** Screens that are still to be built: `LaterScreen` opens in their place and says so. */
type LaterScreen =
  | 'ProfilePage'
  | 'ActivityDelaySnapshot'
  | 'ActivityPlanningMilestone'
  | 'ActivityTimesheet'
  | 'BudgetMaterialControlApproval'
  | 'BudgetMaterialWastageApproval'
  | 'CompanyMasterDashboard'
  | 'CycleTimeActual'
  | 'DLSApprovals'
  | 'DLSMenu'
  | 'DPRApprovals'
  | 'ITServiceRequestDashboard'
  | 'IndentReconilationApprovals'
  | 'LPSMenu'
  | 'LabourBillApprovals'
  | 'LeadProfileDashboard'
  | 'LogbookApprovals'
  | 'ManpowerDashBoard'
  | 'MasterStockRegister'
  | 'MaterialIndentApprovals'
  | 'MaterialRequisitionApprovals'
  | 'MaterialRequisitionSlipDashBoard'
  | 'MeetingTasks'
  | 'MeetingTimesheet'
  | 'MultisiteSparableReport'
  | 'OpenQCNCR'
  | 'OpenSafetyNCR'
  | 'OperatorLogBookDashboard'
  | 'QualityCheckListDashboard'
  | 'RFIApprovals'
  | 'RateContractApprovals'
  | 'RoutineChecklist'
  | 'SRDashboard'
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
  | 'ViewSafetyNonConformity'
  | 'ViewVendors'
  | 'WorkOrderApprovals'
  | 'purchaseBillApprovals'
  | 'APPLYLEAVEPage'
  | 'APPLYONDUTYPage'
  | 'ApplyMissPunch'
  | 'Conveyance'
  | 'ConveyanceApproval'
  | 'ConveyancereportComponent'
  | 'EmployeeConfirmationApprovalComponent'
  | 'EmployeeConfirmationComponent'
  | 'LEAVESUMMARYPage'
  | 'LeaveApproval'
  | 'MISSEDPUNCHREPORTPage'
  | 'MissedPunchApproval'
  | 'ONDUTYREPORTPage'
  | 'OnDutyApproval'
  | 'leavemissedmatch'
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
