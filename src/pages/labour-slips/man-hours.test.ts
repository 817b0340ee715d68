import { calculateTotalWorkingMinutes, lunchBreakOf, manHoursText, manMinutes } from './man-hours';

const gang = (numOfLabours: string | null, startTime: string, endTime: string, lunch: number) =>
  manMinutes(
    { numOfLabours, startTime, endTime, lunchTime: { ID: lunch, Value: '' } },
    new Date(2026, 0, 15),
  );

it.each([
  ['12', '09:00', '17:30', 30, '96:0'],
  ['3', '08:05', '12:10', 15, '11:30'],
  ['05', '09:00', '10:20', 75, '0:25'],
  ['2', '20:00', '23:59', 0, '8:0'],
  ['1', '00:00', '23:59', 0, '24:0'],
  ['1', '09:00:00', '17:05:00', 0, '8:5'],
  ['1', '09:00', '10:00', 60, '0:0'],
  ['1', '09:00', '10:00', 150, '0:-30'],
])('%s labourers from %s to %s with %i minutes of lunch work %s', (number, start, end, lunch, text) => {
  expect(manHoursText(gang(number, start, end, lunch)!)).toBe(text);
});

it('has no shift across midnight, and no total without labourers', () => {
  expect(gang('1', '22:00', '06:00', 0)).toBe(-960);
  for (const number of [null, '', 'six']) expect(gang(number, '09:00', '18:00', 0)).toBeUndefined();
});

it.each([
  [['8:30', '7:45'], 975],
  [['8:5'], 485],
  [[7.5], 425],
  [['1.15', 3], 255],
  [[null, '', '0:20'], 20],
])('the working hours %j are %i minutes', (hours, minutes) => {
  expect(calculateTotalWorkingMinutes(hours.map((workingHours) => ({ workingHours })))).toBe(minutes);
});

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
