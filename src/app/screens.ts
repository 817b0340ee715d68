import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';

const screens = {
  ActivityDelaySnapshot: () => import('../pages/erp-home/activity-delay-snapshot'),
  AuditTrail: () => import('../pages/erp-home/audit-trail'),
  CHANGEPASSWORDPage: () => import('../pages/shell/change-password'),
  ForgotPassword: () => import('../pages/shell/forgot-password'),
  ImageModal: () => import('../pages/shell/image-modal'),
  LaterScreen: () => import('../pages/shell/later-screen'),
  LoginPagePage: () => import('../pages/shell/login-page'),
  MYATTENDANCEPage: () => import('../pages/hrms-home/my-attendance'),
  NCRDetails: () => import('../pages/erp-home/ncr-details'),
  NotificationComponent: () => import('../pages/shell/notification'),
  OpenQCNCR: () => import('../pages/erp-home/open-qc-ncr'),
  OpenSafetyNCR: () => import('../pages/erp-home/open-safety-ncr'),
  POAuditTrail: () => import('../pages/procurement-approvals/po-audit-trail'),
  purchaseOrderApprovalDetail: () => import('../pages/procurement-approvals/purchase-order-approval-detail'),
  purchaseOrderApprovals: () => import('../pages/procurement-approvals/purchase-order-approvals'),
  SafetyNCRDetails: () => import('../pages/erp-home/safety-ncr-details'),
  ShowQuaterlyBills: () => import('../pages/erp-home/show-quaterly-bills'),
  ShowQuaterlySalesBill: () => import('../pages/erp-home/show-quaterly-sales-bill'),
  SummaryDashBoard: () => import('../pages/erp-home/summary-dashboard'),
  Tabs1Component: () => import('../pages/erp-home/tabs1'),
  UpdateModal: () => import('../pages/shell/update-modal'),
};

/** Screens that are still to be built: `LaterScreen` opens in their place and says so. */
type LaterScreen =
  | 'ProfilePage'
  | 'Tabs2Component'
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
  | 'UnAssignedServiceRequest'
  | 'UpcomingProjectsDashboard'
  | 'ViewAssignedServiceRequest'
  | 'ViewNonConformityQuality'
  | 'ViewSafetyNonConformity'
  | 'ViewVendors'
  | 'WorkOrderApprovals'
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
