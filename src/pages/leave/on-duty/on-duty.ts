/*
 * Describes on-duty requests once for the two screens that handle them: `list` tells the pending
 * list how to fetch, read and show them, and `decisions` builds the steps of the detail screen for
 * one request and user. A row opened from the list travels whole to the detail screen, where its
 * ids go into the calls that approve, refuse or refer it. Both parts use the same refresh topic,
 * which ties a decision to the list it concerns.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID, DISAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_ONDUTY_APPORVAL_MESSAGE, PLEASE_WAIT } from '../../../constants/texts/common';
import { APPROVING_ONDUTY, LOADING_ON_DUTY_APPROVALS } from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { table, textOf } from '../../../core/reply';
import { to } from '../../../core/screens';
import { dataSet, OndutyService } from '../../../services/onduty-service';
import { applicantDecisions } from '../applicant-decisions';
import { dateText, phrase } from '../../../shared/cards/format';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { Delivery, reference } from '../../../shared/approvals/decisions';
import { PeopleDirectory } from '../../../shared/people/people-directory';
import { PendingListSettings } from '../../../shared/approvals/pending-list';

/** A request to be on duty elsewhere, or to work from home, that waits for the user's decision. */
export interface PendingOnDuty {
  /**
   * An update sends this id together with the unique one; a referral sends this one alone.
   */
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
  // These calls need an injection context, so `onDutyRequests` is to be called from a field
  // initializer or a constructor, not from an event handler.
  const service = inject(OndutyService);
  const directory = inject(PeopleDirectory);
  const applicant = applicantDecisions('OnDuty');

  const list: PendingListSettings<PendingOnDuty> = {
    title: 'On Duty Approval',
    // The table is already taken out of the reply here, so `read` gets rows or nothing and merely
    // casts them.
    fetch: (user) => service.getOnDutyApprovalsList(user.UserID).then(dataSet).then(table),
    read: (reply) => {
      const rows = reply as PendingOnDuty[] | undefined;
      // Undefined says that no rows could be read, which is different from an empty table: that
      // one is reported as 'nothing left'.
      if (!rows) return undefined;
      return rows.length ? latestFirst(rows, 'FromDate') : 'nothing left';
    },
    refreshTopic: 'ONDutyApprovalsLoaded',
    overlay: LOADING_ON_DUTY_APPROVALS,
    nothingLeft: NO_ONDUTY_APPORVAL_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    failureToast: textOf,
    opens: (approval) => to('OnDutyApprovalDetail', { approval }),
    // A reason is left out when it is null or missing; an empty one still gets its cell.
    card: (request) => [
      { width: 12, icon: 'person', text: request.EmployeeName, tone: 'strong' },
      { width: 12, text: phrase`${request.StatusName} - `, amount: request.TotalDays, tone: 'soft' },
      { icon: 'calendar', text: dateText(request.FromDate) },
      { icon: 'calendar', text: dateText(request.ToDate) },
      request.Reason != null && { width: 12, icon: 'create', text: request.Reason },
      { width: 12, icon: 'time', text: request.ODType },
    ],
  };

  const decisions = (request: PendingOnDuty, user: UserContext): ApprovalSettings => {
    // Approval and disapproval send the same update and differ in the status id alone.
    const decision = (statusId: number): Delivery => ({
      sending: APPROVING_ONDUTY,
      send: (remarks) =>
        service.updateOnDuty({
          OndutyUniqueID: request.ProgramRowUniqueID,
          OndutyID: request.ProgramRowID,
          ApprovalRemarks: remarks,
          ActionedUserID: user.UserID,
          ApprovalStatusID: statusId,
        }),
    });
    return {
      mayDecide: true,
      refreshTopic: list.refreshTopic,
      decisions: [
        applicant.approval(request.EmployeeID, decision(APPORVAL_STATUSID)),
        reference({
          choosing: PLEASE_WAIT,
          // Offers everybody in the directory, with EmployeeName renamed to the UserName that the
          // choice expects. If the directory gives nothing, that is passed on instead of an empty
          // list.
          candidates: async () =>
            (await directory.everybody())?.map(({ UserID, EmployeeName }) => ({
              UserID,
              UserName: EmployeeName,
            })),
          sending: PLEASE_WAIT,
          // A referral goes out with the approval status too, together with the person it is
          // handed to.
          send: (referrer) =>
            service.applyOnDutyTakeReference(request.ProgramRowID, APPORVAL_STATUSID, user.UserID, referrer),
          canTryAgain: true,
        }),
        applicant.disapproval(request.EmployeeID, decision(DISAPPORVAL_STATUSID)),
      ],
    };
  };

  return { list, decisions };
}
