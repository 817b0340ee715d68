/*
 * Checks which rows the register's filter lets through, how one choice narrows the other selects,
 * and what becomes of a choice no longer on offer. Each test gets a fresh filter from panel and
 * compares the identifiers that are left.
 */
import { CheckListRow } from '../../../services/check-list-records';
import { CheckListFilter } from './check-list-filter';

const row = (ID: number, ActivityName: string, BlockName: string, FloorName: string, days: string[] = []) =>
  ({ ID, ActivityName, BlockName, FloorName, FromDate: days[0], ToDate: days[1] }) as CheckListRow;

/**
 * The times of day matter: row 1 ends at 23:00 on 3 March and must still fit an end of that day.
 * Row 3 has no dates.
 */
const ROWS = [
  row(1, 'Slab', 'A', '7th', ['2026-03-01T18:00:00', '2026-03-03T23:00:00']),
  row(2, 'Wall', 'A', '1st', ['2026-03-04T00:00:00', '2026-03-09T00:00:00']),
  row(3, 'Wall', 'B', '2nd'),
];

type Select = CheckListFilter['activity'];

function panel() {
  const filter = new CheckListFilter(() => ROWS);
  const choose = (select: Select, name: string) => {
    select.chosen.set(select.choices().find(({ label }) => label === name)!.value);
    filter.changeFilterData();
  };
  const applied = () => {
    filter.applyFilters();
    return ROWS.filter(filter.applied()).map(({ ID }) => ID);
  };
  return { filter, choose, applied };
}

const names = (select: Select) => select.choices().map(({ label }) => label);

// A row must lie wholly within the bounds, so a start of 2 March drops row 1. Row 3 survives only
// without bounds.
it.each([
  [undefined, undefined, [1, 2, 3]],
  ['2026-03-01', '2026-03-03', [1]],
  ['2026-03-02', undefined, [2]],
  [undefined, '2026-03-09', [1, 2]],
  ['2026-03-09', '2026-03-01', []],
])('from %s to %s leaves %j', (start, end, left) => {
  const { filter, applied } = panel();
  filter.startDate.set(start);
  filter.endDate.set(end);
  expect(applied()).toEqual(left);
});

it('narrows blocks and floors by the activity, and floors by the block whatever their activity', () => {
  const { filter, choose, applied } = panel();
  choose(filter.activity, 'Slab');
  expect([names(filter.block), names(filter.floor)]).toEqual([
    ['All - Blocks', 'A'],
    ['All - Floors', '7th'],
  ]);
  choose(filter.block, 'A');
  expect(names(filter.floor)).toEqual(['All - Floors', '7th', '1st']);
  // Row 2 is on an offered floor, but "Slab" still rules it out.
  expect(applied()).toEqual([1]);
});

it('returns a choice that is no longer offered to "All"', () => {
  const { filter, choose, applied } = panel();
  choose(filter.block, 'B');
  choose(filter.floor, '2nd');
  choose(filter.activity, 'Slab');
  // Had block "B" been kept, no row would match.
  expect(applied()).toEqual([1]);
});
