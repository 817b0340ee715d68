/*
 * Checks the arithmetic of time ranges on plain texts, then the watcher on two bare controls, with
 * spies for the measured minutes and the toast.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { EventBus } from '../../core/event-bus';
import { hoursText, minutesBetween, watchTimeRange } from './time-range';

it.each([
  ['10:00', '11:05', '1.05'],
  ['10:00', '10:50', '0.50'],
  ['09:30', '09:35', '0.05'],
  ['08:00', '18:00', '10.00'],
  ['08:00', '08:00', '0.00'],
  ['2026-03-05T08:00:00', '16:30', '8.30'],
])('%s to %s are %s hours', (start, end, hours) => {
  expect(hoursText(minutesBetween(start, end))).toBe(hours);
});

it('measures once both times are there, and empties a range that ends before it starts', () => {
  const [start, end] = [new FormControl<string | null>(null), new FormControl<string | null>(null)];
  const [measured, toast] = [vi.fn(), vi.fn()];
  TestBed.inject(EventBus).subscribe('toastMessage', toast);
  // `watchTimeRange` injects the bus and ties its subscription to the context's end, so it needs
  // an injection context.
  TestBed.runInInjectionContext(() => watchTimeRange(start, end, measured));

  start.setValue('09:00');
  end.setValue('10:05');
  // From 14:00 to 10:05 is -235 minutes. Emptying the controls triggers the watcher again, but it
  // returns at the first null, so `undefined` arrives just once.
  start.setValue('14:00');
  expect(measured.mock.calls).toEqual([[65], [undefined]]);
  expect([start.value, end.value]).toEqual([null, null]);
  expect(toast.mock.calls).toEqual([['End Time cannot be smaller than Start Time']]);
});
