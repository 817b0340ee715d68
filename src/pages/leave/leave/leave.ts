import { inject } from '@angular/core';
import { NO_LEAVE_APPORVAL_MESSAGE } from '../../../constants/texts/common';
import {
  APPROVING_LEAVE,
  DISAPPROVED_LEAVE,
  DISAPPROVING_LEAVE,
  LOADING_LEAVE_APPROVALS,
} from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { isNothing, table, textOf } from '../../../core/reply';
import { to } from '../../../core/screens';
import { LeaveService } from '../../../services/leave-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { AuditTrailSettings } from '../../../shared/approvals/audit-trail-view';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { PendingRows } from '../../../shared/approvals/pending-rows';
import { stepCells } from '../../../shared/approvals/trail-cells';
import { dateText, phrase } from '../../../shared/cards/format';
import { applicantDecisions } from '../applicant-decisions';

/** An application for leave that waits for the user's decision. */
export interface PendingLeave {
  ProgramRowID: number;
  ProgramRowUniqueID: string;
  EmployeeID: number;
  EmployeeName: string;
  LeaveName: string;
  TotalDays: number;
  FromDate: string;
  ToDate: string;
  LeaveApplicationDate: string;
  ProjectCode: string;
  DesignationName: string;
  EmployeeRemarks: string;
  ApprovalLevel: number;
}

/** How applications for leave are listed, decided on and traced. */
export function leaves() {
  const service = inject(LeaveService);
  const applicant = applicantDecisions('Leave');

  const list: PendingListSettings<PendingLeave> = {
    title: 'Leave Approval',
    fetch: (user) => service.getApprovalLeaves(user.UserID),
    read: readPendingLeaves,
    refreshTopic: 'LeaveApprovalsLoaded',
    overlay: LOADING_LEAVE_APPROVALS,
    nothingLeft: NO_LEAVE_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    opens: (leaveRequest) => to('LeaveApprovalDetail', { leaveRequest }),
    trail: (Approval) => to('LeaveAuditTrail', { Approval }),
    color: ({ ApprovalLevel }) => (ApprovalLevel > 3 ? '#F2BFBF' : ''),
    card: (leave) => [
      { width: 12, icon: 'person', text: leave.EmployeeName, tone: 'strong' },
      { width: 12, text: phrase`${leave.LeaveName} - `, amount: leave.TotalDays, tone: 'soft' },
      { icon: 'calendar', text: dateText(leave.FromDate) },
      { icon: 'calendar', text: dateText(leave.ToDate) },
      { icon: 'home', text: leave.ProjectCode },
      { icon: 'briefcase', text: leave.DesignationName },
      { width: 12, icon: 'create', text: leave.EmployeeRemarks },
    ],
  };

  const decisions = (leave: PendingLeave, user: UserContext): ApprovalSettings => {
    const decision = (remarks: string) => ({
      LeaveUniqueID: leave.ProgramRowUniqueID,
      leaveID: leave.ProgramRowID,
      ApprovalRemarks: remarks,
      ActionedUserID: user.UserID,
    });
    return {
      mayDecide: true,
      refreshTopic: list.refreshTopic,
      decisions: [
        applicant.approval(leave.EmployeeID, {
          sending: APPROVING_LEAVE,
          send: (remarks) => service.updateLeaveAsApprovedByLeaveID(decision(remarks)),
          isDone: (reply) => reply === 'Approved Successfully',
        }),
        applicant.disapproval(leave.EmployeeID, {
          sending: DISAPPROVING_LEAVE,
          send: (remarks) => service.updateLeaveAsRejectedByLeaveID(decision(remarks)),
          done: DISAPPROVED_LEAVE,
          failureToast: textOf,
        }),
      ],
    };
  };

  const trail = (leave: PendingLeave): AuditTrailSettings => ({
    header: [
      { icon: 'person', text: leave.EmployeeName },
      { icon: 'calendar', text: dateText(leave.LeaveApplicationDate) },
      { icon: 'calendar', text: dateText(leave.FromDate) },
      { icon: 'calendar', text: dateText(leave.ToDate) },
    ],
    fetch: () => service.getLeaveAppAuditTrailByID(leave.ProgramRowID),
    isQuiet: true,
    entry: stepCells,
  });

  return { list, decisions, trail };
}

function readPendingLeaves(reply: unknown): PendingRows<PendingLeave> {
  if (isNothing(reply) || reply === 'No records for approvals') return 'nothing left';
  const rows = table<PendingLeave>(reply);
  return rows && latestFirst(rows, 'FromDate');
}
