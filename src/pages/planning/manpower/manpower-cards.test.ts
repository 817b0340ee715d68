/*
 * Checks the colour of a category card by its shortfall, and which fields become lines on it.
 */
import { words } from '../../../shared/cards/format';
import { categoryCells, categoryColor } from './manpower-cards';

const mason = { Category: 'Mason', Type: 'Skilled' };

// null and an empty text count as 0 and are green. A missing or unreadable figure has no colour,
// except contractor-wise, where it is green too.
it.each([
  [2.5, 'lightcoral', 'lightcoral'],
  ['3', 'lightcoral', 'lightcoral'],
  [0, 'palegreen', 'palegreen'],
  [-2, 'palegreen', 'palegreen'],
  [null, 'palegreen', 'palegreen'],
  ['', 'palegreen', 'palegreen'],
  [undefined, '', 'palegreen'],
  ['n/a', '', 'palegreen'],
])('a shortfall of %s is "%s", and contractor-wise "%s"', (AVGShortfallExcess, plain, contractorWise) => {
  const row = { ...mason, AVGShortfallExcess };
  expect([categoryColor(row, false), categoryColor(row, true)]).toEqual([plain, contractorWise]);
});

// Days at zero or null are left out, but "Available" shows its 0, and a null "Required" keeps its
// label. The days come in card order, not in that of the fields.
it.each([
  [{ Required: 0, Day3: 0, Day4: '0', Day5: null }, ['Required : 0']],
  [{ Day4: 12, Day3SUN: 40, AVGAvailable: 0 }, ['Day 3(SUN) : 40', 'Day 4 : 12', 'Available : 0']],
  [
    { Required: null, AVGShortfallExcess: null, ContractorName: '', PhoneNo: '' },
    ['Required :', 'Shortfall/Excess :'],
  ],
])('of %j a card shows %j', (fields, shown) => {
  const cells = categoryCells({ ...mason, ...fields }).flatMap((cell) =>
    cell ? words(cell.label, cell.text) : [],
  );
  expect(cells).toEqual(['Category : Mason', 'Type : Skilled', ...shown]);
});
