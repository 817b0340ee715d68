/*
 * Fixes the arithmetic of shifts, breaks and totals, and the reading of hours that were stored in
 * several notations. Most cases turn on one trap: the digits after a point are minutes, not a
 * decimal fraction.
 */
import { StoredSlipDetailRow } from '../../services/labour-slip-records';
import {
  calculateTotalWorkingMinutes,
  lunchBreakOf,
  manHoursText,
  manMinutes,
  workedHours,
} from './man-hours';

/**
 * Passes a fixed day, so the results do not depend on when the tests run.
 */
const gang = (numOfLabours: string | null, startTime: string, endTime: string, lunch: number) =>
  manMinutes({ numOfLabours, startTime, endTime, lunchTime: { ID: lunch } }, new Date(2026, 0, 15));

// The first case is 12 × (510 − 30) = 5760 minutes, or 96:00. An end of 23:59 counts as midnight:
// two labourers from 20:00 work 2 × 240 = 480 minutes.
it.each([
  ['12', '09:00', '17:30', 30, '96:00'],
  ['3', '08:05', '12:10', 15, '11:30'],
  ['05', '09:00', '10:20', 75, '0:25'],
  ['2', '20:00', '23:59', 0, '8:00'],
  ['1', '00:00', '23:59', 0, '24:00'],
  ['1', '09:00:00', '17:05:00', 0, '8:05'],
  ['1', '09:00', '10:00', 60, '0:00'],
  ['1', '09:00', '10:00', 150, '0:-30'],
])('%s labourers from %s to %s with %i minutes of lunch work %s', (number, start, end, lunch, text) => {
  expect(manHoursText(gang(number, start, end, lunch)!)).toBe(text);
});

it('has no shift across midnight, and no total without labourers', () => {
  // 06:00 is taken on the same day: 360 − 1320 = −960.
  expect(gang('1', '22:00', '06:00', 0)).toBe(-960);
  for (const number of [null, '', 'six']) expect(gang(number, '09:00', '18:00', 0)).toBeUndefined();
});

// The number 7.5 is 7 hours 50 minutes, or 470. "1.15" and 3 give 75 + 180 = 255, and empty hours
// add nothing.
it.each([
  [['8:30', '7:45'], 975],
  [['8:05'], 485],
  [[7.5], 470],
  [['1.15', 3], 255],
  [[null, '', '0:20'], 20],
])('the working hours %j are %i minutes', (hours, minutes) => {
  expect(calculateTotalWorkingMinutes(hours.map((workingHours) => ({ workingHours })))).toBe(minutes);
});

/**
 * The times give 8 hours 5 minutes, but "8.5" could also be read as 8 hours 50.
 */
const stored = { NumOfLabour: 1, FromTime: '08:00', TOTime: '16:05', LunchHour: '0', WorkingHours: '8.5' };

// A numeric break of 1.3 is 1 hour 30, so 8:05 leaves 6.35. Missing times or a shift past midnight
// fall back on the stored hours.
it.each<[string, Partial<StoredSlipDetailRow>, string]>([
  ['by its times, not by what minutes of one digit say', {}, '8.05'],
  ['less a break that has come as a number', { LunchHour: 1.3 }, '6.35'],
  ['less a break of the first generation', { LunchHour: '1:15' }, '6.50'],
  ['as stored without times', { FromTime: null, WorkingHours: '4.05' }, '4.05'],
  ['as stored without times, and as a number', { TOTime: null, WorkingHours: 7.5 }, '7.50'],
  ['as stored for a night shift', { FromTime: '22:00', TOTime: '06:00', WorkingHours: 8 }, '8.00'],
  ['as none where nothing tells them', { LunchHour: null, WorkingHours: null }, '0.00'],
])('the hours of a stored row count %s', (_, row, hours) => {
  expect(workedHours({ ...stored, ...row } as StoredSlipDetailRow)).toBe(hours);
});

// As a number, 0.3 has lost its last zero and still means 30 minutes; the text "0.3" matches no
// break.
it.each([
  [0.3, 30],
  ['0.30', 30],
  ['0.3', undefined],
  ['3', 180],
  [3, 180],
  [0, 0],
  [null, undefined],
])('the stored lunch %j is a break of %s minutes', (stored, minutes) => {
  const breaks = [
    { ID: 0, Value: '0' },
    { ID: 30, Value: '0.30' },
    { ID: 180, Value: 3 },
  ];
  expect(lunchBreakOf(stored, breaks)?.ID).toBe(minutes);
});
