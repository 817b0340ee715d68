/*
 * Checks countDays against a predecessor that ended on 8 June 2026: first with different dates of
 * the part, then with different numbers and end dates of the predecessor.
 */
import { countDays } from './actuals';

/**
 * None of the dates below works out to 99, so finding it in a result shows that the loaded cycle
 * time was kept.
 */
const LOADED = 99;
const part = (start: string | null, end: string | null, Predicisor = 1) => ({
  ActualStartDateForMobile: start,
  ActualEndDateForMobile: end,
  ActualDays: 0,
  ActualCycleTime: LOADED,
  Predicisor,
});

// The first row counts 10, 11 and 12 June as 3 days, and the 4 days from 8 to 12 June as the cycle
// time. In the third, the part ends two days before its predecessor, which gives -2.
it.each([
  ['2026-06-10', '2026-06-12', { ActualDays: 3, ActualCycleTime: 4 }],
  ['2026-06-08T17:30:00', '2026-06-08', { ActualDays: 1, ActualCycleTime: 0 }],
  ['2026-05-30', '2026-06-06T00:00:00', { ActualDays: 8, ActualCycleTime: -2 }],
  ['2026-06-12', '2026-06-10', 'inverted'],
  ['2026-06-12', null, undefined],
  ['', '2026-06-12', undefined],
])('from %s to %s, after a part that ended on 8 June', (start, end, expected) => {
  expect(countDays(part(start, end), { ActualEndDate: '08/06/2026' })).toEqual(expected);
});

it.each([
  ['a date with a time', 1, { ActualEndDate: '8-6-2026 18:00:00' }, 4],
  ['no predecessor, though a row has the number 0', 0, { ActualEndDate: '08/06/2026' }, LOADED],
  ['a number that no row has', 7, undefined, LOADED],
  ['one that has not ended', 1, { ActualEndDate: null }, LOADED],
  ['a date with the year first', 1, { ActualEndDate: '2026-06-08' }, LOADED],
  ['a day that no calendar has', 1, { ActualEndDate: '31/02/2026' }, LOADED],
])('the cycle time with %s', (_, number, predecessor, ActualCycleTime) => {
  expect(countDays(part('2026-06-10', '2026-06-12', number), predecessor)).toEqual({
    ActualDays: 3,
    ActualCycleTime,
  });
});
