/*
 * Checks that sameDayInUtc keeps the calendar day of a date whatever its time, and gives null for
 * what cannot be read as a date.
 */
import { sameDayInUtc } from './dates';

// A time without a zone is read as local time. At UTC+5:30 the midnight in the second row is 18:30
// on 4 March in UTC, so the start of 5 March is posted instead.
it.each([
  ['2026-03-05', '2026-03-05T00:00:00.000Z'],
  ['2026-03-05T00:00:00', '2026-03-05T00:00:00.000Z'],
  ['2026-03-05T09:15:00.000Z', '2026-03-05T09:15:00.000Z'],
  ['no date', null],
  [null, null],
])('posts %s as %s', (date, posted) => {
  expect(sameDayInUtc(date)).toBe(posted);
});

it.each(['00:00:00', '05:00:00', '12:00:00', '23:59:00'])(
  'a date stored at %s goes back on its day',
  (time) => {
    // A pattern, because the exact time depends on the zone of the machine: at UTC+5:30, 12:00 is
    // posted as 06:30, but 05:00 falls on the day before in UTC and becomes 00:00.
    expect(sameDayInUtc(`2026-03-05T${time}`)).toMatch(/^2026-03-05T.*Z$/);
  },
);

it.each([null, '', 'soon'])('makes no date of %j', (stored) => {
  expect(sameDayInUtc(stored)).toBeNull();
});
