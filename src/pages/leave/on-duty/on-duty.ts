import { inject } from '@angular/core';
import { APPORVAL_STATUSID, DISAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_ONDUTY_APPORVAL_MESSAGE } from '../../../constants/texts/common';
import { APPROVING_ONDUTY, LOADING_ON_DUTY_APPROVALS } from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { dataSet, OndutyService } from '../../../services/onduty-service';
import { ApplicantDecisionSettings, Decision } from '../applicant-decision';
import { dateText } from '../../../shared/cards/format';
import { PendingListSettings } from '../../../shared/approvals/pending-list';

/** A request to be on duty elsewhere, or to work from home, that waits for the user's decision. */
export interface PendingOnDuty {
  ProgramRowID: number;
  ProgramRowUniqueID: string;
  EmployeeID: number;
  EmployeeName: string;
  StatusName: string;
  TotalDays: number;
  FromDate: string;
  ToDate: string;
  StartTime?: string | null;
  EndTime?: string | null;
  Reason?: string | null;
  ODType: string;
}

/** How on-duty requests are listed and decided on. */
export function onDutyRequests() {
  const service = inject(OndutyService);

  const list: PendingListSettings<PendingOnDuty> = {
    title: 'On Duty Approval',
    fetch: (user) => service.getOnDutyApprovalsList(user.UserID).then(dataSet).then(table),
    read: (reply) => {
      const rows = reply as PendingOnDuty[] | undefined;
      if (!rows) return 'failed';
      return rows.length ? latestFirst(rows, 'FromDate') : 'nothing left';
    },
    refreshTopic: 'ONDutyApprovalsLoaded',
    overlay: { text: LOADING_ON_DUTY_APPROVALS },
    nothingLeft: NO_ONDUTY_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    onFailure: { toast: 'its text' },
    opens: (approval) => to('OnDutyApprovalDetail', { approval }),
    card: (request) => [
      { width: 12, icon: 'person', text: request.EmployeeName, tone: 'strong' },
      { width: 12, text: `${request.StatusName} - `, amount: request.TotalDays, tone: 'soft' },
      { icon: 'calendar', text: dateText(request.FromDate) },
      { icon: 'calendar', text: dateText(request.ToDate) },
      request.Reason != null && { width: 12, icon: 'create', text: request.Reason },
      { width: 12, icon: 'time', text: request.ODType },
    ],
  };

  const decisions = (request: PendingOnDuty, user: UserContext): ApplicantDecisionSettings => {
    const decision = (statusId: number): Decision => ({
      sending: APPROVING_ONDUTY,
      send: async (remarks) => {
        const { body } = await service.updateOnDuty({
          OndutyUniqueID: request.ProgramRowUniqueID,
          OndutyID: request.ProgramRowID,
          ApprovalRemarks: remarks,
          ActionedUserID: user.UserID,
          ApprovalStatusID: statusId,
        });
        return body;
      },
    });
    return {
      applicantId: request.EmployeeID,
      request: 'OnDuty',
      refreshTopic: list.refreshTopic,
      approve: decision(APPORVAL_STATUSID),
      disapprove: decision(DISAPPORVAL_STATUSID),
    };
  };

  return { service, list, decisions };
}
