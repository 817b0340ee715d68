import { inject } from '@angular/core';
import { APPORVAL_STATUSID, DISAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_MISSPUNCH_APPORVAL_MESSAGE } from '../../../constants/texts/common';
import { APPROVING_MISS_PUNCH, LOADING_MISS_PUNCH_APPROVALS } from '../../../constants/texts/leave';
import { UserContext } from '../../../core/records';
import { ErrorReply, table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { MissPunchService } from '../../../services/miss-punch-service';
import { ApplicantDecisionSettings, Decision } from '../applicant-decision';
import { dateText, phrase } from '../../../shared/cards/format';
import { PendingListSettings, PendingRows } from '../../../shared/approvals/pending-list';

/** A corrected punch that waits for the user's decision. */
export interface PendingMissedPunch {
  ProgramRowID: number;
  ProgramRowUniqueID: string;
  EmployeeID: number;
  EmployeeName: string;
  Date: string;
  TotalWorkingHrs: string;
  InTime: string;
  OutTime: string;
  Remarks?: string | null;
}

/** How corrected punches are listed and decided on. */
export function missedPunchApprovals() {
  const service = inject(MissPunchService);

  const list: PendingListSettings<PendingMissedPunch> = {
    title: 'Miss Punch Approval',
    fetch: (user) => service.getMissPunchApprovals(user.UserID),
    read: (reply): PendingRows<PendingMissedPunch> => {
      if (reply instanceof ErrorReply) return 'failed';
      const rows = table<PendingMissedPunch>(reply);
      return rows?.length ? rows : 'nothing left';
    },
    refreshTopic: 'MISSPUNCHApprovalsLoaded',
    overlay: { text: LOADING_MISS_PUNCH_APPROVALS },
    nothingLeft: NO_MISSPUNCH_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    onFailure: { clears: true, toast: 'none' },
    opens: (approval) => to('MissedPunchApprovalDetail', { approval }),
    card: (punch) => [
      { width: 12, icon: 'person', text: punch.EmployeeName, tone: 'strong' },
      {
        width: 12,
        text: phrase`${dateText(punch.Date, 'mediumDate')} - `,
        amount: punch.TotalWorkingHrs,
        tone: 'soft',
      },
      { icon: 'time', text: punch.InTime },
      { icon: 'time', text: punch.OutTime },
      { width: 12, icon: 'create', text: punch.Remarks },
    ],
  };

  const decisions = (punch: PendingMissedPunch, user: UserContext): ApplicantDecisionSettings => {
    const decision = (statusId: number): Decision => ({
      sending: APPROVING_MISS_PUNCH,
      send: (remarks) =>
        service.updateMissPunch({
          DailyAttendanceUniqueID: punch.ProgramRowUniqueID,
          DailyAttendanceID: punch.ProgramRowID,
          ApprovalRemarks: remarks,
          ActionedUserID: user.UserID,
          ApprovalStatusID: statusId,
        }),
    });
    return {
      applicantId: punch.EmployeeID,
      request: 'Miss Punch',
      refreshTopic: list.refreshTopic,
      approve: decision(APPORVAL_STATUSID),
      disapprove: decision(DISAPPORVAL_STATUSID),
    };
  };

  return { list, decisions };
}
