/*
 * Checks the month grid, the day keys and the turning of months at their edges: short months, a
 * leap day, unreadable moments and a change of year.
 */
import { dayKey, getDaysOfMonth, ShownMonth } from './shown-month';

describe('the cells of a month', () => {
  it.each([
    ['six weeks stay six', new Date(2024, 2, 10), [25, 26, 27, 28, 29], 31, 6],
    ['five weeks get a sixth', new Date(2015, 0, 31), [28, 29, 30, 31], 31, 7],
    ['four weeks get a fifth', new Date(2015, 1, 1), [], 28, 7],
    ['a leap February from Sunday on', new Date(2004, 1, 29), [], 29, 13],
  ])('%s', (_, date, leading, own, trailing) => {
    const days = getDaysOfMonth(date);
    expect(days.daysInLastMonth).toEqual(leading);
    expect(days.daysInThisMonth.length).toBe(own);
    // January 2015 has 4 + 31 + 0 = 35 cells, fewer than 36, so its trailing days grow from 0 to
    // 7.
    expect([days.daysInNextMonth[0], days.daysInNextMonth.at(-1)]).toEqual([1, trailing]);
  });
});

describe('the day of a moment', () => {
  // The third moment is ten past midnight local time written in UTC: its text may name another
  // day, but the key must not.
  it.each([
    ['2024-02-05T23:30:00', '2024-2-5'],
    ['2024-03-05', '2024-3-5'],
    [new Date(2024, 2, 5, 0, 10).toISOString(), '2024-3-5'],
    ['soon', undefined],
    [null, undefined],
  ])('%s', (moment, key) => expect(dayKey(moment)).toBe(key));
});

describe('turning the month', () => {
  beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 0, 10) }));
  afterEach(() => vi.useRealTimers());

  it("keeps the selected number, until today's month is back", () => {
    const month = new ShownMonth();
    month.selectedDate.set(31);
    month.turn(-1);
    expect([month.title(), month.selectedDate()]).toEqual(['December 2023', 31]);
    // January is the month of the faked today, so 31 gives way to 10.
    month.turn(1);
    expect([month.title(), month.selectedDate()]).toEqual(['January 2024', 10]);
  });
});
