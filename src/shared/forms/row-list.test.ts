import { rowList } from './row-list';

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
