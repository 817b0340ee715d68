import { Hours } from '../../services/labour-slip-records';

/** A break in minutes, and its label, which is what a row stores. */
export interface LunchBreakOption {
  ID: number;
  Value: Hours;
}

interface Shift {
  numOfLabours: string | number | null;
  startTime: string | null;
  endTime: string | null;
  lunchTime: LunchBreakOption | null;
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

/** 485 minutes are "8:5", without a leading zero. */
export const manHoursText = (minutes: number) => `${Math.max(0, Math.floor(minutes / 60))}:${minutes % 60}`;

/** The server takes "8.5" for "8:5". */
export const withPoint = (hours: Hours | null) => (hours == null ? null : String(hours).replace(':', '.'));

/** What follows the point counts minutes, also in a number: 7.5 is 425. Missing hours count 0. */
export function calculateTotalWorkingMinutes(rows: { workingHours: Hours | null }[]): number {
  return rows.reduce((total, { workingHours }) => {
    const [hours, minutes = 0] = (withPoint(workingHours) ?? '')
      .split('.')
      .map((part) => parseInt(part, 10) || 0);
    return total + 60 * hours + minutes;
  }, 0);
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
