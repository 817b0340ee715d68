import { Loaded } from '../../../core/loadable';
import { sameId } from '../../../core/reply';
import { LPSPlanRow } from '../../../services/planning-records';
import { fullDate } from '../../../shared/cards/format';
import { Cell, Cells } from '../../../shared/cards/info-cells';
import { choicesOf, withAll } from '../../../shared/fields/options';

/** What tells the rows of a plan apart, from the widest to the narrowest. */
export const LEVELS = {
  activity: { id: 'SubActivityID', name: 'SubActivityName', all: 'All - Activities' },
  section: { id: 'BlockID', name: 'SectionName', all: 'All - Sections' },
  floor: { id: 'FloorID', name: 'FloorName', all: 'All - Floors' },
  part: { id: 'PartID', name: 'PartName', all: 'All - Parts' },
  element: { id: 'ElementID', name: 'ElementName', all: 'All - Elements' },
  identification: { id: 'DetailID', name: 'ElementIdentification', all: 'All - Identifications' },
} as const satisfies Record<string, { id: keyof LPSPlanRow; name: keyof LPSPlanRow; all: string }>;

export type Level = keyof typeof LEVELS;
export const levels = Object.keys(LEVELS) as Level[];

/** The chosen identifier of each level; 0, like none, stands for all. */
export type PlanChoices = Partial<Record<Level, number | null>>;

export const byLevel = <T>(make: (level: Level) => T) =>
  Object.fromEntries(levels.map((level) => [level, make(level)])) as Record<Level, T>;

/** The rows that carry every choice. */
export const narrowed = <Row extends LPSPlanRow>(rows: Row[], choices: PlanChoices): Row[] =>
  rows.filter((row) =>
    levels.every((level) => !choices[level] || sameId(row[LEVELS[level].id], choices[level])),
  );

/** "All", then one choice for each of these rows. */
export const levelChoices = (level: Level, rows: Loaded<LPSPlanRow[]>) =>
  choicesOf(rows, LEVELS[level].name, LEVELS[level].id).offering((all) => withAll(LEVELS[level].all, all));

export const dateCell = (label: string, date: string | null | undefined): Cell => ({
  label,
  text: fullDate(date),
});

/** What is to be built where, and when. */
export const planCells = (row: LPSPlanRow): Cells => [
  { icon: 'construct', text: row.SubActivityName, tone: 'strong' },
  { icon: 'business', text: row.SectionName },
  { icon: 'albums', text: row.FloorName },
  { icon: 'map', text: row.PartName },
  { icon: 'cube', text: row.ElementName },
  { icon: 'pricetag', text: row.ElementIdentification },
  dateCell('PSD:-', row.PlanStartDate),
  dateCell('PED:-', row.PlanEndDate),
];

/** By the server's clock the planned start has passed: such a row is ended with a reason for the delay. */
export const isLate = ({ ServerDate, PlanStartDate }: Pick<LPSPlanRow, 'ServerDate' | 'PlanStartDate'>) =>
  Date.parse(ServerDate ?? '') > Date.parse(PlanStartDate ?? '');
