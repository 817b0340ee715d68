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
import { isNothing, table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { LeaveService } from '../../../services/leave-service';
import { ApplicantDecisionSettings } from '../applicant-decision';
import { AuditTrailSettings, stepCells } from '../../../shared/approvals/audit-trail-view';
import { dateText } from '../../../shared/cards/format';
import { PendingListSettings, PendingRows } from '../../../shared/approvals/pending-list';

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

  const list: PendingListSettings<PendingLeave> = {
    title: 'Leave Approval',
    fetch: (user) => service.getApprovalLeaves(user.UserID),
    read: readPendingLeaves,
    refreshTopic: 'LeaveApprovalsLoaded',
    overlay: { text: LOADING_LEAVE_APPROVALS },
    nothingLeft: NO_LEAVE_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    onFailure: { clears: true, toast: 'general' },
    opens: (leaveRequest) => to('LeaveApprovalDetail', { leaveRequest }),
    trail: (Approval) => to('LeaveAuditTrail', { Approval }),
    color: ({ ApprovalLevel }) => (ApprovalLevel > 3 ? '#F2BFBF' : '#F5F5F5'),
    card: (leave) => [
      { width: 12, icon: 'person', text: leave.EmployeeName, tone: 'strong' },
      { width: 12, text: `${leave.LeaveName} - `, amount: leave.TotalDays, tone: 'soft' },
      { icon: 'calendar', text: dateText(leave.FromDate) },
      { icon: 'calendar', text: dateText(leave.ToDate) },
      { icon: 'home', text: leave.ProjectCode },
      { icon: 'briefcase', text: leave.DesignationName },
      { width: 12, icon: 'create', text: leave.EmployeeRemarks },
    ],
  };

  const decisions = (leave: PendingLeave, user: UserContext): ApplicantDecisionSettings => {
    const decision = (remarks: string) => ({
      LeaveUniqueID: leave.ProgramRowUniqueID,
      leaveID: leave.ProgramRowID,
      ApprovalRemarks: remarks,
      ActionedUserID: user.UserID,
    });
    return {
      applicantId: leave.EmployeeID,
      request: 'Leave',
      refreshTopic: list.refreshTopic,
      approve: {
        sending: APPROVING_LEAVE,
        send: (remarks) => service.updateLeaveAsApprovedByLeaveID(decision(remarks)),
        isDone: (reply) => reply === 'Approved Successfully',
      },
      disapprove: {
        sending: DISAPPROVING_LEAVE,
        send: (remarks) => service.updateLeaveAsRejectedByLeaveID(decision(remarks)),
        done: DISAPPROVED_LEAVE,
        tellsFailure: true,
      },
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
  return rows ? latestFirst(rows, 'FromDate') : 'failed';
}
