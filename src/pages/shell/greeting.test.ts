/*
 * Checks the greeting on both sides of each hour at which it changes: 6, 13, 17 and 23.
 */
import { greetingMessage } from './greeting';

it.each([
  ['05:59', 'Night'],
  ['06:00', 'Morning'],
  ['12:59', 'Morning'],
  ['13:00', 'Afternoon'],
  ['16:59', 'Afternoon'],
  ['17:00', 'Evening'],
  ['22:59', 'Evening'],
  ['23:00', 'Night'],
])('at %s the greeting says "%s"', (time, greeting) => {
  // The text has no zone, so it is read as local time, which `getHours` returns.
  expect(greetingMessage(new Date(`2026-03-02T${time}:00`))).toBe(greeting);
});
