import { Hours, StoredSlipDetailRow } from '../../services/labour-slip-records';
import { hoursText } from '../../shared/fields/time-range';

/** A break in minutes, and its label, which is what a row stores. */
export interface LunchBreakOption {
  ID: number;
  Value: Hours;
}

interface Shift {
  numOfLabours: string | number | null;
  startTime: string | null;
  endTime: string | null;
  lunchTime: Pick<LunchBreakOption, 'ID'> | null;
}

/**
 * What a gang has worked on the given day; nothing while a figure is missing. An end of 23:59 is midnight. No other
 * end wraps, so one before the start gives less than 0.
 */
export function manMinutes({ numOfLabours, startTime, endTime, lunchTime }: Shift, day = new Date()) {
  if (!startTime || !endTime || !lunchTime) return undefined;
  const end = endTime.startsWith('23:59') ? '24:00' : endTime;
  const span = (moment(day, end) - moment(day, startTime)) / 60_000;
  const total = (span - lunchTime.ID) * parseInt(String(numOfLabours), 10);
  return Number.isNaN(total) ? undefined : total;
}

/** 485 minutes are "8:05". */
export const manHoursText = (minutes: number) =>
  `${Math.max(0, Math.floor(minutes / 60))}:${String(minutes % 60).padStart(2, '0')}`;

/** The server takes "8.05" for "8:05". */
export const withPoint = (hours: Hours | null) => (hours == null ? null : String(hours).replace(':', '.'));

/** A number has lost the last 0 of its minutes: 0.3 is half an hour. */
export const withMinutes = (hours: Hours | null) =>
  typeof hours === 'number' && hours % 1 ? hours.toFixed(2) : hours;

/** What follows the point counts minutes, also in a number: 7.5 is 470. Missing hours count 0. */
function minutesOf(hours: Hours | null): number {
  const [whole, minutes = ''] = String(hours ?? '').split(/[.:]/);
  return 60 * (parseInt(whole, 10) || 0) + (parseInt(minutes.padEnd(2, '0'), 10) || 0);
}

export const calculateTotalWorkingMinutes = (rows: { workingHours: Hours | null }[]) =>
  rows.reduce((total, { workingHours }) => total + minutesOf(workingHours), 0);

/**
 * The hours of a stored row, reckoned from its times: a stored "8.5" may be 8:50, or 8:05 from the days when minutes
 * had no leading 0. It counts only where the times give no hours, as those of a night shift.
 */
export function workedHours(row: StoredSlipDetailRow): string {
  const { NumOfLabour: numOfLabours, FromTime: startTime, TOTime: endTime, LunchHour } = row;
  const lunchTime = LunchHour == null ? null : { ID: minutesOf(LunchHour) };
  const reckoned = manMinutes({ numOfLabours, startTime, endTime, lunchTime }) ?? 0;
  return hoursText(reckoned > 0 ? reckoned : minutesOf(row.WorkingHours));
}

/** The break that a row names. Two texts must be alike; where either is a number, they compare by value. */
export const lunchBreakOf = (stored: Hours | null, breaks: LunchBreakOption[]) =>
  breaks.find(({ Value }) =>
    typeof Value === typeof stored ? Value === stored : stored != null && Number(Value) === Number(stored),
  );

function moment(day: Date, time: string): number {
  const [hours, minutes] = time.split(':').map(Number);
  return new Date(day).setHours(hours, minutes, 0, 0);
}
