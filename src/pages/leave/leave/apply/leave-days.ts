import { daysFrom } from '../../../../core/dates';

/** A stretch of leave as the form holds it: days as "2026-03-05", each empty until it is chosen. */
interface LeaveDates {
  fromDate: string;
  toDate: string;
  fromHalf: boolean;
  toHalf: boolean;
}

/** How many days of leave these dates take: 0 until both stand in order. Of the half days only one counts. */
export function leaveDays({ fromDate, toDate, fromHalf, toHalf }: LeaveDates): number {
  if (!fromDate || !toDate || toDate < fromDate) return 0;
  return daysFrom(fromDate, toDate) - (fromHalf || toHalf ? 0.5 : 0);
}
