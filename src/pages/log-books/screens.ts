export const logBooksScreens = {
  BreakdownDetails: () => import('./editors/breakdown-details'),
  LogbookApprovalDetails: () => import('./approvals/logbook-approval-details'),
  LogbookApprovals: () => import('./approvals/logbook-approvals'),
  LogbookAuditTrail: () => import('./approvals/logbook-audit-trail'),
  MeterReading: () => import('./editors/meter-reading'),
  OperatorLogBook: () => import('./entry/operator-log-book'),
  OperatorLogBookDashboard: () => import('./operator-log-book-dashboard'),
  ViewLogBook: () => import('./view-log-book'),
  WMLogBook: () => import('./editors/wm-log-book'),
};
