/*
 * Turns manpower rows into the cells of cards and into the colours that go with them.
 * shortfallTone is where a shortfall is judged, and both the pill and the colour are derived from
 * it, so the two agree for the same number. A cell whose condition fails leaves a falsy value in
 * the list instead of a cell.
 */
import { CategoryManpowerRow, ProjectWeekManpowerRow, Workers } from '../../../services/planning-records';
import { Cell, Cells } from '../../../shared/cards/info-cells';

/** Null and the empty text count as 0; a field that is missing holds no number. */
const holdsNumber = (workers: Workers) => !Number.isNaN(Number(workers));

/** Above 0, workers are missing. */
export function shortfallTone(shortfall: Workers): 'good' | 'bad' | undefined {
  if (!holdsNumber(shortfall)) return undefined;
  // Zero counts as good: 3 gives 'bad', while 0, -2 and null give 'good'.
  return Number(shortfall) > 0 ? 'bad' : 'good';
}

const COLORS = { good: 'palegreen', bad: 'lightcoral' };

/**
 * The empty text for a value that holds no number is falsy, which lets categoryColor fall back to
 * the contractor's green.
 */
export function shortfallColor(shortfall: Workers): string {
  const tone = shortfallTone(shortfall);
  return tone ? COLORS[tone] : '';
}

/** A contractor's row has no shortfall of its own, and is green. */
export const categoryColor = (row: CategoryManpowerRow, isContractorWise: boolean) =>
  shortfallColor(row.AVGShortfallExcess) || (isContractorWise ? COLORS.good : '');

/**
 * Spreading false adds nothing, so without a number just the label remains.
 */
const shortfallCell = (shortfall: Workers): Cell => ({
  label: 'Shortfall/Excess :',
  ...(holdsNumber(shortfall) && { as: 'pill', text: shortfall, tone: shortfallTone(shortfall) }),
});

export const projectCells = (row: ProjectWeekManpowerRow): Cells => [
  { label: 'Project :', text: row.Project, tone: 'strong' },
  { label: 'Required :', text: row.Required },
  { label: 'Available :', text: row.AvgAvailable },
  shortfallCell(row.AvgShortfallExcess),
];

/**
 * Each day is looked up under two keys, such as Day3 and Day3SUN, and a key without workers yields
 * no cell.
 */
export const categoryCells = (row: CategoryManpowerRow): Cells => [
  { label: 'Category :', text: row.Category, tone: 'strong' },
  { label: 'Type :', text: row.Type },
  row.ContractorName && { label: 'Contractor :', text: row.ContractorName },
  row.PhoneNo && { as: 'telephone', text: row.PhoneNo },
  holdsNumber(row.Required) && { label: 'Required :', text: row.Required },
  ...[1, 2, 3, 4, 5, 6, 7].flatMap((day) => [
    dayCell(`Day ${day} :`, row[`Day${day}`]),
    dayCell(`Day ${day}(SUN) :`, row[`Day${day}SUN`]),
  ]),
  holdsNumber(row.AVGAvailable) && { label: 'Available :', text: row.AVGAvailable },
  holdsNumber(row.AVGShortfallExcess) && shortfallCell(row.AVGShortfallExcess),
];

/** A day on which nobody worked is left out. */
const dayCell = (label: string, workers: Workers) =>
  !!workers && Number(workers) !== 0 && { label, text: workers };
