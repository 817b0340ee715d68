/*
 * Pins down the helpers of the punch correction with tables of inputs and expected results: the
 * span between two times, the clock part of a moment, the day to correct and the arrival to send.
 */
import { attendanceDay, cameAt, hoursBetween, timeOf } from './punch-correction';

// Equal times count as "00:00", while an end one minute before the start gives undefined, so no
// span runs past midnight.
it.each([
  ['09:05', '18:20', '09:15'],
  ['10:00', '22:30', '12:30'],
  ['09:00', '09:00', '00:00'],
  ['09:00', '08:59', undefined],
])('from %s to %s are %s hours', (inTime, outTime, hours) => {
  expect(hoursBetween(inTime, outTime)).toBe(hours);
});

it.each([
  ['2026-03-05T09:15:40', '09:15'],
  ['2026-03-05T09:15:40.000Z', '09:15'],
  ['9:05:00', '09:05'],
  [null, ''],
])('reads %s as %s', (moment, time) => {
  expect(timeOf(moment)).toBe(time);
});

// An empty AttDate falls back to the punch just as null does.
it.each([
  ['2026-03-05T00:00:00', '2026-03-04T22:00:00', '2026-03-05'],
  [null, '2026-03-04T22:00:00', '2026-03-04'],
  ['', '2026-03-04T22:00:00', '2026-03-04'],
  [null, null, ''],
])('corrects of %s, in at %s, the day "%s"', (AttDate, MarkinTime, day) => {
  expect(attendanceDay({ AttDate, MarkinTime })).toBe(day);
});

// Cut to the minute, 09:15:40 equals the entered 09:15, so the recorded value survives whole.
it('keeps a recorded time to the second until it is changed', () => {
  const row = { AttDate: '2026-03-05T00:00:00', MarkinTime: '2026-03-05T09:15:40' };
  expect(cameAt(row, '09:15')).toBe('2026-03-05T09:15:40');
  expect(cameAt(row, '08:00')).toBe('2026-03-05T08:00:00');
  for (const MarkinTime of [null, ''])
    expect(cameAt({ ...row, MarkinTime }, '08:00')).toBe('2026-03-05T08:00:00');
});
