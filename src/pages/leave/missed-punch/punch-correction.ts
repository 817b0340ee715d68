import { inject } from '@angular/core';
import { subDays } from 'date-fns';
import { NO_MISSPUNCH } from '../../../constants/texts/common';
import { LOADING_MISSPUNCHES } from '../../../constants/texts/leave';
import { dayText, latestFirst, today } from '../../../core/dates';
import { firstList } from '../../../core/reply';
import { to } from '../../../core/screens';
import { MissPunchService } from '../../../services/miss-punch-service';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { dateText } from '../../../shared/cards/format';
import { minutesBetween } from '../../../shared/fields/time-range';

/** A day on which the employee punched only once, as the server recorded it. */
export interface MissedPunchRow {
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

/** How missed punches are listed for those who correct them. */
export function missedPunches(): PendingListSettings<MissedPunchRow> {
  const service = inject(MissPunchService);
  return {
    title: 'Apply Miss Punch',
    fetch: ({ EmployeeID, CompanyID, UserID }) =>
      service.applyMissPunch(EmployeeID, dayText(subDays(new Date(), 8)), today(), CompanyID, UserID),
    read: (reply) => {
      if (reply === null) return undefined;
      const rows = firstList<MissedPunchRow>(reply);
      return rows?.length ? latestFirst(rows, 'FromDate') : 'nothing left';
    },
    refreshTopic: 'MPApplyLoaded',
    overlay: LOADING_MISSPUNCHES,
    nothingLeft: NO_MISSPUNCH,
    homeTopic: 'HRMSReminderDashboardLoaded',
    opens: (missPunch) => to('ApplyMissPunchDetail', { missPunch }),
    card: (punch) => [
      { width: 7, text: punch.EmployeeName, tone: 'strong' },
      { width: 5, text: punch.AttDate1 },
      { width: 7, label: 'In :', text: dateText(punch.MarkinTime, 'h:mm a') },
      { width: 5, text: punch.Remark },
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

const twoDigits = (number: number | string) => String(number).padStart(2, '0');
