/*
 * Pins down how rework costs are added up, which entries pass as a cost, and which rework cost a
 * stored observation shows.
 */
import { calculateReworkCost, costControl, storedReworkCost } from './costs';

// The fourth case guards the rounding: as plain numbers, 0.1 and 0.2 add up to
// 0.30000000000000004.
it.each([
  ['12.5', null, '12.50'],
  [100, 50.5, '150.50'],
  ['100', '50.5', '150.50'],
  ['0.1', '0.2', '0.30'],
  ['', undefined, '0.00'],
  ['twelve', '3', '3.00'],
])('material %s and labour %s cost %s to rework', (material, labour, rework) => {
  expect(calculateReworkCost(material, labour)).toBe(rework);
});

it.each([
  ['', true],
  ['0', true],
  [50.5, true],
  ['12.', false],
  ['-3', false],
  ['1,200.50', false],
])('"%s" is a cost: %s', (typed, isValid) => {
  const control = costControl();
  control.setValue(typed);
  expect(control.valid).toBe(isValid);
});

// Without parts a stored 900 comes back unchanged, as a number; with nothing stored at all, the
// formatted zero is shown.
it.each([
  [{ MaterialCost: 100, LabourCost: 50.5, ReworkCost: 0 }, '150.50'],
  [{ MaterialCost: null, ReworkCost: 900 }, 900],
  [{}, '0.00'],
])('a stored observation with %j shows the rework cost %s', (row, shown) => {
  expect(storedReworkCost(row)).toBe(shown);
});
