/*
 * Keeps together what the list of pending reports and the detail screen must agree on.
 * progressReports returns list settings for the first and a decisions function for the second,
 * both built on one injected PlanningService and sharing a refresh topic. A report travels from
 * the list to the detail screen, and its IDs then go into the calls that approve or disapprove it.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { DISAPPROVINGDPR, PLEASE_WAIT } from '../../../constants/texts/common';
import {
  APPROVEDDPR,
  DISAPPROVEDDPR,
  LoadingDPRApprovals,
  NO_PLANNIGAPPROVALS_FOUND,
} from '../../../constants/texts/planning';
import { UserContext } from '../../../core/records';
import { table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { PendingReport } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';

/** Which report it is, in the list and above its details. */
export const reportCells = (report: PendingReport): Cells => [
  { width: 12, icon: 'home', text: report.ProjectName, tone: 'strong' },
  { width: 7, icon: 'barcode', text: report.TransactionCode },
  { width: 5, icon: 'calendar', text: dateText(report.TransactionDate) },
];

/** How daily progress reports are listed for their approvers, and decided on. */
export function progressReports() {
  // inject() needs an injection context, so screens call progressReports() in a field initialiser.
  const service = inject(PlanningService);

  const list: PendingListSettings<PendingReport> = {
    title: 'Daily Progress Approvals',
    fetch: (user) => service.getPlanningApprovals(user.UserID),
    read: untilEmpty(table),
    refreshTopic: 'DPRApprovalsLoaded',
    overlay: { text: LoadingDPRApprovals, ms: 3000 },
    nothingLeft: NO_PLANNIGAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LoadingDPRApprovals },
    // The key approval is the name of the input that DPRApprovalDetail requires, so the two must
    // be renamed together.
    opens: (report) => to('DPRApprovalDetail', { approval: report }),
    trail: (report) => to('AuditTrail', { approval: report }),
    card: reportCells,
  };

  // Takes the report and the user as arguments because both are known only once a report is open.
  // The topic is read from list, so that a decision and the list cannot come to use different
  // ones.
  const decisions = (
    { ID, ProjectID, EntityID }: PendingReport,
    { UserID }: UserContext,
  ): ApprovalSettings => ({
    mayDecide: true,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        approvers: () => service.getDPRApprovers(ID, ProjectID, EntityID, UserID),
        sending: PLEASE_WAIT,
        // Approving sends a status and the next approver along; disapproving has a service method
        // of its own, which takes neither of them nor the project.
        send: (remarks, next) =>
          service.updateDPRApprover(ID, ProjectID, EntityID, APPORVAL_STATUSID, remarks, UserID, next),
        done: APPROVEDDPR,
        push: {
          heading: 'New DPR Approval',
          text: 'has approved Daily Progress Report. Daily Progress Report is waiting for your approval',
        },
      }),
      disapproval({
        takesEmptied: true,
        sending: DISAPPROVINGDPR,
        send: (remarks) => service.disapproveDPR(ID, EntityID, remarks, UserID),
        done: DISAPPROVEDDPR,
      }),
    ],
  });

  return { list, decisions };
}
