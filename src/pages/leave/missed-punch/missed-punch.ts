import { inject } from '@angular/core';
import { APPORVAL_STATUSID, DISAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_MISSPUNCH_APPORVAL_MESSAGE } from '../../../constants/texts/common';
import { APPROVING_MISS_PUNCH, LOADING_MISS_PUNCH_APPROVALS } from '../../../constants/texts/leave';
import { UserContext } from '../../../core/records';
import { table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { MissPunchService } from '../../../services/miss-punch-service';
import { applicantDecisions } from '../applicant-decisions';
import { dateText, phrase } from '../../../shared/cards/format';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { Delivery } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { PendingRows } from '../../../shared/approvals/pending-rows';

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
  const applicant = applicantDecisions('Miss Punch');

  const list: PendingListSettings<PendingMissedPunch> = {
    title: 'Miss Punch Approval',
    fetch: (user) => service.getMissPunchApprovals(user.UserID),
    read: (reply): PendingRows<PendingMissedPunch> => {
      const rows = table<PendingMissedPunch>(reply);
      return rows?.length ? rows : 'nothing left';
    },
    refreshTopic: 'MISSPUNCHApprovalsLoaded',
    overlay: LOADING_MISS_PUNCH_APPROVALS,
    nothingLeft: NO_MISSPUNCH_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    failureToast: false,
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

  const decisions = (punch: PendingMissedPunch, user: UserContext): ApprovalSettings => {
    const decision = (statusId: number): Delivery => ({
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
      mayDecide: true,
      refreshTopic: list.refreshTopic,
      decisions: [
        applicant.approval(punch.EmployeeID, decision(APPORVAL_STATUSID)),
        applicant.disapproval(punch.EmployeeID, decision(DISAPPORVAL_STATUSID)),
      ],
    };
  };

  return { list, decisions };
}
