import { inject, Signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { subDays } from 'date-fns';
import { NO_MISSPUNCH } from '../../../constants/texts/common';
import { LOADING_MISSPUNCHES } from '../../../constants/texts/leave';
import { dayText, latestFirst, today } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { firstList } from '../../../core/reply';
import { fingerprint } from '../../../core/rows';
import { ScreenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { MissPunchService } from '../../../services/miss-punch-service';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { dateText } from '../../../shared/cards/format';
import { textControl } from '../../../shared/fields/controls';
import { minutesBetween } from '../../../shared/fields/time-range';
import { entered } from '../../../shared/forms/entered';

/** A day on which the employee punched only once, as the server recorded it. */
interface MissedPunchRow {
  EmployeeName: string;
  AttDate: string | null;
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

/**
 * The days whose correction each user has tried to send. The list loads again after an attempt: a day that is still
 * in it goes on with what was entered.
 */
const tried = new Map<string, MissedPunch>();

const dayOfUser = ({ UserID }: UserContext, recorded: MissedPunchRow) => `${UserID} ${fingerprint(recorded)}`;

export const keepCorrection = (user: UserContext, missPunch: MissedPunch) =>
  void tried.set(dayOfUser(user, missPunch.recorded), missPunch);

export const forgetCorrection = (user: UserContext, { recorded }: MissedPunch) =>
  void tried.delete(dayOfUser(user, recorded));

/** How missed punches are listed for those who correct them. */
export function missedPunches({ user }: ScreenScope): PendingListSettings<MissedPunch> {
  const service = inject(MissPunchService);
  return {
    title: 'Apply Miss Punch',
    fetch: ({ EmployeeID, CompanyID, UserID }) =>
      service.applyMissPunch(EmployeeID, dayText(subDays(new Date(), 8)), today(), CompanyID, UserID),
    read: (reply) => {
      if (reply === null) return undefined;
      const rows = firstList<MissedPunchRow>(reply);
      if (!rows?.length) return 'nothing left';
      return latestFirst(rows, 'FromDate').map(
        (row) => tried.get(dayOfUser(user(), row)) ?? missedPunch(row),
      );
    },
    refreshTopic: 'MPApplyLoaded',
    overlay: LOADING_MISSPUNCHES,
    nothingLeft: NO_MISSPUNCH,
    homeTopic: 'HRMSReminderDashboardLoaded',
    opens: (missPunch) => to('ApplyMissPunchDetail', { missPunch }),
    card: ({ recorded, corrected }) => [
      { width: 7, text: recorded.EmployeeName, tone: 'strong' },
      { width: 5, text: recorded.AttDate1 },
      { width: 7, label: 'In :', text: dateText(cameAt(recorded, corrected().inTime), 'h:mm a') },
      { width: 5, text: recorded.Remark },
      { width: 12, icon: 'checkmark', text: 'Apply', tone: 'good' },
    ],
  };
}

/** The hours between two times of one day as "09:15"; nothing when they are in the wrong order. */
export function hoursBetween(inTime: string, outTime: string): string | undefined {
  const minutes = minutesBetween(inTime, outTime);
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
  MarkinTime && timeOf(MarkinTime) === inTime ? MarkinTime : `${dayOf(MarkinTime || AttDate)}T${inTime}:00`;

/** The one punch of the day. */
export const punchOf = ({ MarkinTime, MarkoutTime }: MissedPunchRow) =>
  timeOf(MarkinTime) || timeOf(MarkoutTime);

export const dayOf = (moment: string | null | undefined) => moment?.split('T')[0] ?? '';

/** The day that is corrected; empty where the server names none. */
export const attendanceDay = ({ AttDate, MarkinTime }: Pick<MissedPunchRow, 'MarkinTime' | 'AttDate'>) =>
  dayOf(AttDate || MarkinTime);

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

const twoDigits = (number: number | string) => String(number).padStart(2, '0');
