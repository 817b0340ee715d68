/*
 * Checks where `put` places a row, and when `posted` refuses to give the rows.
 */
import { signal } from '@angular/core';
import { Loaded } from '../../core/loadable';
import { rowList } from './row-list';

// Position 0 must replace the first row, not count as missing; only null and undefined append.
it.each([
  [0, ['new', 'b']],
  [1, ['a', 'new']],
  [null, ['a', 'b', 'new']],
  [undefined, ['a', 'b', 'new']],
])('a row with the position %s', (position, expected) => {
  const rows = rowList<string>();
  rows.set(['a', 'b']);
  rows.put('new', position);
  expect(rows()).toEqual(expected);
});

// A load never asked for has no rows to lose, so it doesn't block.
it.each([
  ['loading', false],
  ['failed', false],
  ['not asked', true],
  ['nothing there', true],
  ['there', true],
] as const)('gives rows to post while those of the record are "%s": %s', (state, gives) => {
  const rows = rowList<string>(new Loaded(signal(state), signal(undefined)));
  rows.set(['a']);
  if (gives) expect(rows.posted()).toEqual(['a']);
  else expect(() => rows.posted()).toThrow();
});
