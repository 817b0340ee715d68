import { storedDay } from '../../../core/dates';
import { LPSViewRow, LPSWeekPPCRow } from '../../../services/planning-records';
import { dateText } from '../../../shared/cards/format';

/** A day, a week of a month, a month or, with nothing set, the whole plan. */
export interface Period {
  date: string | null;
  week: number;
  month: string | 0;
  year: string | 0;
}

/** What the server is asked for: a week goes before a day ("2026-03-05"), a day before a month ("2026-03"). */
export function periodOf(day: string | null, week: number | null, monthOfYear: string | null): Period {
  const date = week ? null : day;
  const [year, month] = date || !monthOfYear ? ([0, 0] as const) : monthOfYear.split('-');
  return { date, week: week ?? 0, month, year };
}

/** The line of the week in which the server's day lies is green. */
export function checkStatus(week: Pick<LPSWeekPPCRow, 'FromDate' | 'ServerDate' | 'ToDate'>) {
  const [from, now, to] = [week.FromDate, week.ServerDate, week.ToDate].map((date) => storedDay(date));
  return from && from <= now && now <= to ? 'palegreen' : undefined;
}

/**
 * A card is red where its row is planned to end in another month than the server's present one (the year is not
 * compared), but only while that month or no month is asked for.
 */
export function checkCardStatus(
  row: Pick<LPSViewRow, 'PlanEndDate' | 'ServerDate'>,
  { month, year }: Period,
) {
  const showsThisMonth = !month || `${year}-${month}` === dateText(row.ServerDate, 'yyyy-MM');
  return showsThisMonth && dateText(row.PlanEndDate, 'MM') !== dateText(row.ServerDate, 'MM')
    ? '#fbb1b1'
    : '';
}
