/*
 * Pins down how a period is put together from the controls and when weeks and cards are coloured,
 * all against one fixed server time.
 */
import { checkCardStatus, checkStatus, periodOf } from './periods';

/**
 * The late hour matters: a week ending on this day at midnight must still be green, and so must
 * one starting at 23:00.
 */
const ServerDate = '2026-03-14T18:45:00';

it.each([
  ['2026-03-05', null, '2026-04', ['2026-03-05', 0, 0, 0]],
  ['2026-03-05', 2, '2026-04', [null, 2, '04', '2026']],
  [null, null, '2026-04', [null, 0, '04', '2026']],
  [null, 3, null, [null, 3, 0, 0]],
  [null, null, null, [null, 0, 0, 0]],
])('the period of day %s, week %s and month %s', (day, week, month, asked) => {
  // Compares by position, so the order of the keys that periodOf returns counts.
  expect(Object.values(periodOf(day, week, month))).toEqual(asked);
});

it.each([
  ['2026-03-08T00:00:00', '2026-03-14T00:00:00', 'palegreen'],
  ['2026-03-14T23:00:00', '2026-03-21T00:00:00', 'palegreen'],
  ['2026-03-15T00:00:00', '2026-03-21T00:00:00', undefined],
  [null, '2026-03-21T00:00:00', undefined],
])('on 14 March the week from %s to %s is %s', (FromDate, ToDate, color) => {
  expect(checkStatus({ FromDate, ToDate, ServerDate })).toBe(color);
});

// The year counts for the view (2025-03 gives no colour) but not for the row (March 2027 passes as
// March).
it.each([
  ['2026-04-02', null, '#fbb1b1'],
  ['2026-04-02', '2026-03', '#fbb1b1'],
  ['2026-04-02', '2026-04', ''],
  ['2026-04-02', '2025-03', ''],
  ['2026-03-31', null, ''],
  ['2027-03-02', null, ''],
])('in March 2026 a row that ends on %s, in a view of %s, is coloured "%s"', (PlanEndDate, month, color) => {
  expect(checkCardStatus({ PlanEndDate, ServerDate }, periodOf(null, null, month))).toBe(color);
});
