/*
 * Pins down the limits of the current week and month by giving plannedFor a fixed now. Rows are
 * built from start dates alone and share one finish date, so a result can be read back as a plain
 * list of starts.
 */
import { MilestoneRow, plannedFor } from './milestones';

const planned = (...days: (string | null)[]) =>
  days.map((day) => ({ PlanStartDate: day, PlanFinishDate: '2022-03-31T00:00:00' }) as MilestoneRow);
const days = (rows: MilestoneRow[]) => rows.map(({ PlanStartDate }) => PlanStartDate);

it.each([
  { name: 'a Wednesday', now: '2022-03-02T18:30', from: '2022-02-28', to: '2022-03-06' },
  {
    name: 'a Sunday, when the week to come counts',
    now: '2022-03-06T09:00',
    from: '2022-03-07',
    to: '2022-03-13',
  },
  { name: 'a Sunday at the end of a month', now: '2022-07-31T00:00', from: '2022-08-01', to: '2022-08-07' },
])('the week of $name has both its ends', ({ now, from, to }) => {
  // The start of Monday and the start of Sunday still count, but one minute past Sunday's midnight
  // does not. Null and 'soon' parse to invalid dates, which lie in no interval.
  const rows = planned('2022-02-27', from, `${to}T00:00:00`, `${to}T00:01:00`, null, 'soon');
  expect(days(plannedFor('Week', 'Start', rows, new Date(now)))).toEqual([from, `${to}T00:00:00`]);
});

it('a month is one of this year', () => {
  const rows = planned('2022-03-31T23:59:00', '2021-03-02', '2022-04-01');
  const now = new Date('2022-03-02T12:00');
  expect(days(plannedFor('Month', 'Start', rows, now))).toEqual(['2022-03-31T23:59:00']);
  // All three rows finish on 31 March 2022, whatever their start, so the month keeps them all,
  // while the week from 28 February to 6 March keeps none.
  expect(plannedFor('Month', 'End', rows, now)).toHaveLength(3);
  expect(plannedFor('Week', 'End', rows, now)).toEqual([]);
});
