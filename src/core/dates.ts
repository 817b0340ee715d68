import { formatDate } from '@angular/common';

/** A day of the phone's calendar as "2026-03-05". */
export const dayText = (date: Date) => formatDate(date, 'yyyy-MM-dd', 'en-US');

export const today = () => dayText(new Date());

export const yesterday = () => {
  const date = new Date();
  date.setDate(date.getDate() - 1);
  return dayText(date);
};

/**
 * A chosen day as the UTC text that the server takes: the given moment where that lies on the day both here and in
 * UTC, else the day's start. Before half past five in India, the present moment would be stored as yesterday.
 */
export function momentOf(day: string, now = new Date()): string {
  const moment = now.toISOString();
  return dayText(now) === day && moment.startsWith(day) ? moment : `${day}T00:00:00.000Z`;
}

/** The day on which a date of the server falls here, as "2026-03-05"; empty for what is no date. */
export function storedDay(date: string | null | undefined): string {
  try {
    return date ? formatDate(date, 'yyyy-MM-dd', 'en-US') : '';
  } catch {
    return '';
  }
}

/** A picked day or a stored date as the UTC text that the server takes, on the same calendar day. */
export function sameDayInUtc(date: string | null | undefined): string | null {
  const day = storedDay(date);
  return date && day ? momentOf(day, new Date(date)) : null;
}

/** How many days a stretch of days has, the first and the last included. */
export const daysFrom = (first: string, last: string) =>
  (Date.parse(`${last}T00:00Z`) - Date.parse(`${first}T00:00Z`)) / DAY + 1;

/** Rows with the oldest date first; rows of the same date keep their order. */
export const oldestFirst = <Row>(rows: Row[], date: keyof Row): Row[] =>
  [...rows].sort((a, b) => time(a[date]) - time(b[date]) || 0);

/** Rows with the latest date first; rows of the same date come in the reverse of their order. */
export const latestFirst = <Row>(rows: Row[], date: keyof Row): Row[] => oldestFirst(rows, date).reverse();

const time = (date: unknown) => new Date(date as string).getTime();

const DAY = 24 * 60 * 60 * 1000;
