import { addDays, isSameMonth, isWithinInterval, parseISO, startOfDay } from 'date-fns';
import { firstOfEach } from '../../../core/rows';

/** An activity on one part of a building, with its planned and actual dates. */
export interface MilestoneRow {
  ActivityName: string;
  SectionName: string;
  FloorName: string;
  PartName: string;
  Duration: number | string;
  PlanStartDate: string | null;
  PlanFinishDate: string | null;
  ActualStartDate?: string | null;
  ActualFinishDate?: string | null;
  Progress: number;
}

export type Period = 'Week' | 'Month';
export type PlannedDate = 'Start' | 'End';

/** The milestones that are planned to start or to end in the current week or calendar month. */
export function plannedFor(period: Period, date: PlannedDate, rows: MilestoneRow[], now = new Date()) {
  const week = weekOf(now);
  return rows.filter((row) => {
    const planned = parseISO(String(date === 'Start' ? row.PlanStartDate : row.PlanFinishDate));
    return period === 'Week' ? isWithinInterval(planned, week) : isSameMonth(planned, now);
  });
}

/** From Monday to the beginning of Sunday. On a Sunday it is the week to come. */
function weekOf(now: Date) {
  const today = startOfDay(now);
  const start = addDays(today, 1 - today.getDay());
  return { start, end: addDays(start, 6) };
}

/** A milestone for each block of an activity, or of all (0), in alphabetical order. */
export const blocksOf = (rows: MilestoneRow[], activity: string | 0) =>
  firstOfEach(
    rows.filter((row) => !activity || row.ActivityName === activity),
    'SectionName',
  ).sort((a, b) => String(a.SectionName).localeCompare(b.SectionName));
