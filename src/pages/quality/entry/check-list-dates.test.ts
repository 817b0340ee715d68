/*
 * Checks that latestOf finds the latest date at any position, in one UTC notation, and gives null
 * without one.
 */
import { latestOf } from './check-list-dates';

it.each([
  [[null, '2026-02-02T00:00:00', '2026-01-31T08:00:00.000Z'], '2026-02-02T00:00:00.000Z'],
  [['2026-02-05T00:00:00.000Z', '2026-02-02T08:00:00.000Z'], '2026-02-05T00:00:00.000Z'],
  [[null, undefined, ''], null],
])('the latest of %j is %s', (dates, latest) => {
  expect(latestOf(dates)).toBe(latest);
});
