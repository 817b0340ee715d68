import { afterAdding, afterRemoving, isHired, NO_CATEGORY } from './slip-rules';

const added = (categories: (number | null)[]) =>
  categories.reduce((slip, _, i) => afterAdding(slip, categories.slice(0, i + 1)), NO_CATEGORY);

it.each([
  [[5, 7], 5],
  [[5, 7, 7], 7],
  [[null, null], 0],
  [[null, 5], 0],
  [[null, 5, 5], 5],
  [[5, null, null, 7, 7], 5],
])('items of the categories %j make a slip of the category %i', (categories, expected) => {
  expect(added(categories).itemCategory).toBe(expected);
});

it('the first item added to a stored slip gives it its category', () => {
  expect(afterAdding({ itemCategory: 5, previousFrequency: 0 }, [5, 5, 7]).itemCategory).toBe(7);
});

it.each([
  [7, [5, 7], { itemCategory: 5, previousFrequency: 1 }],
  [5, [7, 7], { itemCategory: 7, previousFrequency: 2 }],
  [7, [], NO_CATEGORY],
])('removing an item of the category %i from 5, 7, 7, which leaves %j', (removed, left, expected) => {
  expect(afterRemoving(added([5, 7, 7]), removed, left)).toEqual(expected);
});

it.each([
  ['HIRE-CP-02 Concrete Pump', true],
  ['Drilling Machine', true],
  ['OWN-DM-01 Drilling Machine', false],
])('"%s" is hired: %s', (name, expected) => {
  expect(isHired(name)).toBe(expected);
});
