/*
 * Maps screen names to dynamic imports, so a page's code is loaded only when asked for.
 */
import { withEditors } from '../../core/screens';

/**
 * Used twice: as screens of their own, and as the editors that the log book entry opens for its
 * rows.
 */
const editors = {
  BreakdownDetails: () => import('./editors/breakdown-details'),
  MeterReading: () => import('./editors/meter-reading'),
  WMLogBook: () => import('./editors/wm-log-book'),
};

export const logBooksScreens = {
  ...editors,
  LogbookApprovalDetails: () => import('./approvals/logbook-approval-details'),
  LogbookApprovals: () => import('./approvals/logbook-approvals'),
  LogbookAuditTrail: () => import('./approvals/logbook-audit-trail'),
  OperatorLogBook: withEditors(() => import('./entry/operator-log-book'), editors),
  OperatorLogBookDashboard: () => import('./operator-log-book-dashboard'),
  ViewLogBook: () => import('./view-log-book'),
};
