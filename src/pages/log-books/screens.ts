import { withEditors } from '../../core/screens';

const BreakdownDetails = () => import('./editors/breakdown-details');
const MeterReading = () => import('./editors/meter-reading');
const WMLogBook = () => import('./editors/wm-log-book');

export const logBooksScreens = {
  BreakdownDetails,
  LogbookApprovalDetails: () => import('./approvals/logbook-approval-details'),
  LogbookApprovals: () => import('./approvals/logbook-approvals'),
  LogbookAuditTrail: () => import('./approvals/logbook-audit-trail'),
  MeterReading,
  OperatorLogBook: withEditors(
    () => import('./entry/operator-log-book'),
    BreakdownDetails,
    MeterReading,
    WMLogBook,
  ),
  OperatorLogBookDashboard: () => import('./operator-log-book-dashboard'),
  ViewLogBook: () => import('./view-log-book'),
  WMLogBook,
};
