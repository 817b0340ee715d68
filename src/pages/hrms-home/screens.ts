/**
 * Maps screen names to functions that import the screen's module, so a module is loaded only when
 * its function is called. Tiles pass names such as 'SalarySlip' to "to", so rename a key together
 * with its uses.
 */
export const hrmsHomeScreens = {
  HolidayCalendar: () => import('./policies/holiday-calendar'),
  HRMSApprovalDashboard: () => import('./older-homes/approval-dashboard'),
  hrmsDashboardPage: () => import('./older-homes/hrms-dashboard'),
  HRMSPolicyDashboard: () => import('./older-homes/policy-dashboard'),
  HRMSReminderDashboard: () => import('./older-homes/reminder-dashboard'),
  HRMSReportsDashboard: () => import('./older-homes/reports-dashboard'),
  HRMSTransactionDashboard: () => import('./older-homes/transaction-dashboard'),
  HRPolicy: () => import('./policies/hr-policy'),
  MYATTENDANCEPage: () => import('./attendance/my-attendance'),
  PolicyDetail: () => import('./policies/policy-detail'),
  SalarySlip: () => import('./salary-slip/salary-slip'),
  Tabs2Component: () => import('./tabs2'),
};
