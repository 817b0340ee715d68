import { formatDate } from '@angular/common';
import { computed, signal } from '@angular/core';

/** A day of the phone's calendar without leading zeros: "2026-3-5". */
export type DayKey = string;

/** The day on which a moment falls here; a date without a time is that day. What can't be read lies on no day. */
export function dayKey(moment: Date | string | null | undefined): DayKey | undefined {
  try {
    return moment ? keyOf(moment) : undefined;
  } catch {
    return undefined;
  }
}

const keyOf = (moment: Date | string): DayKey => formatDate(moment, 'yyyy-M-d', 'en-US');

/** The cells of a date's month in whole weeks from Sunday on. Fewer than six weeks get one more. */
export function getDaysOfMonth(date: Date) {
  const dayOfMonth = (day: number) => new Date(date.getFullYear(), date.getMonth(), day);
  const leading = dayOfMonth(1).getDay();
  const last = lastDayOf(date, 0);
  const trailing = 6 - last.getDay();
  const isShort = leading + last.getDate() + trailing < 36;
  return {
    daysInLastMonth: upTo(leading).map((cell) => dayOfMonth(cell - leading).getDate()),
    daysInThisMonth: upTo(last.getDate()).map((day) => ({ day, key: keyOf(dayOfMonth(day)) })),
    daysInNextMonth: upTo(isShort ? trailing + 7 : trailing),
  };
}

/** The month that a `MonthCalendar` shows, and the day selected in it. It starts on today. */
export class ShownMonth {
  /** Now, and after any change of month the last day of the shown one. */
  private readonly date = signal(new Date());
  /** A day's number, which outlasts a change of month. */
  readonly selectedDate = signal(this.date().getDate());
  readonly title = computed(() => formatDate(this.date(), 'MMMM yyyy', 'en-US'));
  readonly days = computed(() => getDaysOfMonth(this.date()));

  /** A month with the name of today's selects today's number, whatever its year. */
  turn(months: 1 | -1) {
    const now = new Date();
    this.date.update((date) => lastDayOf(date, months));
    if (this.date().getMonth() === now.getMonth()) this.selectedDate.set(now.getDate());
  }
}

const lastDayOf = (date: Date, monthsLater: number) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater + 1, 0);

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
