import { fillUnlessChanged, startsWith, suggestControl, suggestions } from './suggestions';

const rows = ['River Sand', null, 'Sandpaper', 'Crushed SAND'].map((Name) => ({ Name }));

it.each([
  ['sAn', {}, ['River Sand', 'Sandpaper', 'Crushed SAND']],
  ['sand ', {}, ['River Sand', 'Sandpaper', 'Crushed SAND']],
  ['sa ', {}, undefined],
  ['sax', {}, []],
  ['san', { limit: 2 }, ['River Sand', 'Sandpaper']],
  ['s', { from: 1, matches: startsWith }, ['Sandpaper']],
])('"%s" with the rule %o', (text, rule, expected) => {
  const offered = suggestions(() => rows, 'Name', rule)(text);
  expect(offered?.map(({ label }) => label)).toEqual(expected);
});

it.each([
  ['river sand ', 'River Sand'],
  ['RiverSand', 'River Sand'],
  ['river', undefined],
  ['om', 'Om'],
  ['twin', undefined],
  [' ', undefined],
])('"%s" names "%s"', (text, expected) => {
  const people = [...rows, ...['Om', 'Twin', 'twin ', ' '].map((Name) => ({ Name }))];
  expect(suggestions(() => people, 'Name', { limit: 1 }).named?.(text)?.label).toBe(expected);
});

it('says nothing of rows that have not arrived', () => {
  expect(suggestions<{ Name: string }>(() => undefined, 'Name')('sand')).toBeUndefined();
});

it('a stored name that arrives late leaves what the user has typed', () => {
  const control = suggestControl<{ ID: number }>();
  control.setValue({ text: 'Pat' });
  control.markAsDirty();
  fillUnlessChanged(control, 801, 'Shree Ganesh');
  expect(control.value).toEqual({ text: 'Pat' });
});
