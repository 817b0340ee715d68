/*
 * Checks the idle time as the text a user sees, and how a stored lunch break is matched to its
 * option.
 */
import { idleMinutes, idleText, LUNCH_BREAKS, lunchBreakOf } from './idle-time';

describe('the idle time', () => {
  // From 08:00 to 17:30 are 570 minutes, and option 4 is a lunch of 60, so 510 minutes or "8.30"
  // are left before any rows.
  const day = { startTime: '08:00', endTime: '17:30', lunch: LUNCH_BREAKS[4], work: [], breakdowns: [] };
  const morning = { FromTimeForMobile: '08:00', ToTimeForMobile: '09:05' };

  // The first case takes 300, 45 and 30 from 510 and leaves 135, "2.15"; the second takes 65 twice
  // and leaves 380, "6.20".
  it.each<[string, Partial<Parameters<typeof idleMinutes>[0]>, string]>([
    [
      'is what lunch, work and breakdowns leave; a deleted row takes nothing',
      {
        work: [{ WorkDownMinutes: 300 }, { WorkDownMinutes: '45' }, { WorkDownMinutes: 120, RowState: 3 }],
        breakdowns: [{ workingMinutes: 30 }],
      },
      '2.15',
    ],
    ['counts rows without minutes by their times', { work: [morning], breakdowns: [morning] }, '6.20'],
    ['survives a row without minutes and times', { work: [{ WorkDownMinutes: null }] }, '8.30'],
    ['may be none', { endTime: '09:00' }, '0.00'],
    ['shows half an hour too little behind a minus', { endTime: '08:30' }, '-0.30'],
    ['shows more than an hour too little', { work: [{ WorkDownMinutes: 600 }] }, '-1.30'],
  ])('%s', (_, change, text) => {
    expect(idleText(idleMinutes({ ...day, ...change }))).toBe(text);
  });
});

it.each([
  ['0.00', { ID: 0, Value: 0 }],
  [1, { ID: 60, Value: '1' }],
  [1.3, { ID: 90, Value: '1.30' }],
  ['3.00', { ID: 180, Value: 3 }],
  ['4', { ID: 240, Value: 4 }],
  ['1.5', null],
  ['', null],
  [null, null],
])('a lunch break stored as %j is %j', (stored, option) => {
  // "1.5" finds nothing because the options count minutes after the point, and none has 50.
  expect(lunchBreakOf(stored)).toEqual(option);
});
