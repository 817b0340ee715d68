import { inject, Signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { APPORVAL_STATUSID, DISAPPORVAL_STATUSID } from '../../constants/identifiers';
import { NO_MISSPUNCH, NO_MISSPUNCH_APPORVAL_MESSAGE } from '../../constants/texts/common';
import {
  APPROVING_MISS_PUNCH,
  LOADING_MISS_PUNCH_APPROVALS,
  LOADING_MISSPUNCHES,
} from '../../constants/texts/leave';
import { dayText, latestFirst, today } from '../../core/dates';
import { UserContext } from '../../core/records';
import { ErrorReply, firstList, table } from '../../core/reply';
import { to } from '../../core/screens';
import { MissPunchService } from '../../services/miss-punch-service';
import { ApplicantDecisionSettings, Decision } from '../../shared/applicant-decision';
import { entered } from '../../shared/entered';
import { dateText } from '../../shared/format';
import { PendingListSettings, PendingRows } from '../../shared/pending-list';
import { textControl } from '../../shared/text-control';

/** A day on which the employee punched only once, as the server recorded it. */
export interface MissedPunchRow {
  EmployeeName: string;
  AttDate: string;
  /** The day as the server writes it for people. */
  AttDate1: string;
  MarkinTime?: string | null;
  MarkoutTime?: string | null;
  Remark: string;
  FromDate: string;
  ReasonID?: number | null;
}

/** What the employee makes of it; times as "09:15". */
type Correction = ReturnType<typeof correctionOf>;

/**
 * A recorded punch with its correction, which stays as the employee left it until the list loads anew. The
 * recorded times never change: one of them has to be kept.
 */
export interface MissedPunch {
  recorded: MissedPunchRow;
  correction: Correction;
  corrected: Signal<ReturnType<Correction['getRawValue']>>;
}

/** A correction that waits for the user's decision. */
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

/** How missed punches are listed for those who correct them. */
export function missedPunches(): PendingListSettings<MissedPunch> {
  const service = inject(MissPunchService);
  return {
    title: 'Apply Miss Punch',
    fetch: (user) =>
      service.applyMissPunch(user.EmployeeID, daysAgo(8), today(), user.CompanyID, user.UserID),
    read: (reply) => {
      if (reply === null || reply instanceof ErrorReply) return 'failed';
      const rows = firstList<MissedPunchRow>(reply);
      return rows?.length ? latestFirst(rows, 'FromDate').map(missedPunch) : 'nothing left';
    },
    refreshTopic: 'MPApplyLoaded',
    overlay: { text: LOADING_MISSPUNCHES },
    nothingLeft: NO_MISSPUNCH,
    homeTopic: 'HRMSReminderDashboardLoaded',
    onFailure: { clears: true, toast: 'general' },
    opens: (missPunch) => to('ApplyMissPunchDetail', { missPunch }),
    card: ({ recorded, corrected }) => [
      { width: 7, text: recorded.EmployeeName, tone: 'strong' },
      { width: 5, text: recorded.AttDate1 },
      { width: 7, text: `In : ${dateText(cameAt(recorded, corrected().inTime), 'h:mm a')}` },
      { width: 5, text: recorded.Remark },
      { width: 12, icon: 'checkmark', text: 'Apply', tone: 'good' },
    ],
  };
}

/** How corrections are listed and decided on. */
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
        text: `${dateText(punch.Date, 'mediumDate')} - `,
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

/** The hours between two times of one day as "09:15"; nothing when they are in the wrong order. */
export function hoursBetween(inTime: string, outTime: string): string | undefined {
  const minutes = minutesOf(outTime) - minutesOf(inTime);
  return minutes < 0 ? undefined : [Math.floor(minutes / 60), minutes % 60].map(twoDigits).join(':');
}

/** The hour and minute of a time or a date-time, as "09:15". */
export function timeOf(moment: string | null | undefined): string {
  const [, hour, minute] = /(?:^|T)(\d+):(\d+)/.exec(moment ?? '') ?? [];
  return hour ? [hour, minute].map(twoDigits).join(':') : '';
}

/** When the employee came, as a date-time; as it was recorded, unless he changed it. */
export const cameAt = (
  { MarkinTime, AttDate }: Pick<MissedPunchRow, 'MarkinTime' | 'AttDate'>,
  inTime: string,
) =>
  MarkinTime && timeOf(MarkinTime) === inTime ? MarkinTime : `${dayOf(MarkinTime ?? AttDate)}T${inTime}:00`;

/** The one punch of the day. */
export const punchOf = ({ MarkinTime, MarkoutTime }: MissedPunchRow) =>
  timeOf(MarkinTime) || timeOf(MarkoutTime);

export const dayOf = (moment: string) => moment.split('T')[0];

const correctionOf = ({ MarkinTime, MarkoutTime, ReasonID }: MissedPunchRow) =>
  new FormGroup({
    inTime: new FormControl(timeOf(MarkinTime), { nonNullable: true }),
    outTime: new FormControl(timeOf(MarkoutTime), { nonNullable: true }),
    reasonId: new FormControl(ReasonID ?? null),
    remark: textControl(),
    totalHours: new FormControl('00:00', { nonNullable: true }),
  });

function missedPunch(recorded: MissedPunchRow): MissedPunch {
  const correction = correctionOf(recorded);
  return { recorded, correction, corrected: entered(correction) };
}

function daysAgo(days: number) {
  const day = new Date();
  day.setDate(day.getDate() - days);
  return dayText(day);
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));
const twoDigits = (number: number | string) => String(number).padStart(2, '0');
