import { isDeleted } from '../../../core/row-state';
import { LogBookBreakdownRow, LogBookWorkRow, TimedRow } from '../../../services/log-book-records';
import { FieldValue } from '../../../shared/cards/format';
import { hoursText, minutesBetween } from '../../../shared/fields/time-range';

export interface LunchBreakOption {
  /** Its length in minutes. */
  ID: number;
  /** Hours, a point and minutes. The server gets it as it stands here, a number or a text. */
  Value: number | string;
}

/** Every quarter of an hour up to four hours. */
export const LUNCH_BREAKS: LunchBreakOption[] = [
  ...[0, '0.15', '0.30', '0.45'],
  ...['1', '1.15', '1.30', '1.45'],
  ...['2', '2.15', '2.30', '2.45'],
  ...[3, '3.15', '3.30', '3.45'],
  4,
].map((Value, quarters) => ({ ID: quarters * 15, Value }));

/** The server gives "1.30" back as 1.3. */
export const lunchBreakOf = (stored: FieldValue) =>
  LUNCH_BREAKS.find(({ Value }) => Number(Value) === parseFloat(String(stored))) ?? null;

interface Day {
  startTime: string;
  endTime: string;
  lunch: LunchBreakOption;
  work: LogBookWorkRow[];
  breakdowns: LogBookBreakdownRow[];
}

/** What lunch, work and breakdowns leave of the day; below 0 where they take more than it has. */
export function idleMinutes({ startTime, endTime, lunch, work, breakdowns }: Day): number {
  const taken = [
    ...work.map((row) => minutesOf(row, row.WorkDownMinutes)),
    ...breakdowns.map((row) => minutesOf(row, row.workingMinutes)),
  ];
  return taken.reduce((left, minutes) => left - minutes, minutesBetween(startTime, endTime) - lunch.ID);
}

/** 30 minutes short are "-0.30". */
export const idleText = (minutes: number) => (minutes < 0 ? '-' : '') + hoursText(Math.abs(minutes));

/** A stored row may come without its minutes. */
function minutesOf(row: TimedRow, minutes: FieldValue): number {
  if (isDeleted(row)) return 0;
  const { FromTimeForMobile: from, ToTimeForMobile: to } = row;
  return Number(minutes) || (from && to && minutesBetween(from, to)) || 0;
}
