/*
 * Turns one small table of building work into a dated plan for each project and answers the calls
 * that list it, close a row and sum it up by week. Dates are counted from today, so the plan moves
 * along with the clock. Closing a row changes the row object that plans(company) hands out, and
 * the other calls read through plans as well. The open list drops ended rows, while the weekly
 * view keeps them and picks by period. One split of a month into four spans feeds both that period
 * and the averages.
 */
import { books, calls } from '../../model/calls';
import { serverDay, serverTime, storedDay } from '../../model/clock';

/**
 * Identifiers come from the position in these lists, so 'Concreting' becomes 11 + 2 = 13.
 * Reordering a list renumbers its entries, and a name in no list would get one below the base,
 * such as 10.
 */
const ACTIVITIES = ['Shuttering', 'Reinforcement', 'Concreting'];
const SECTIONS = ['Tower B', 'Tower A'];
const FLOORS = ['7th Floor', '3rd Floor', '8th Floor'];
const PARTS = ['Pour 1', 'Pour 2'];
const ELEMENTS = ['Slab', 'Column', 'Lift Wall'];

/** Activity, section, floor, part, element and its mark; then the planned start, in days from today, and length. */
type Planned = [string, string, string, string, string, string, start: number, days: number];

const tower: Planned[] = [
  ['Shuttering', 'Tower B', '3rd Floor', 'Pour 1', 'Column', 'C1-C12', -4, 3],
  ['Shuttering', 'Tower A', '7th Floor', 'Pour 1', 'Slab', 'S-701', -2, 4],
  ['Shuttering', 'Tower A', '8th Floor', 'Pour 2', 'Slab', 'S-802', 6, 4],
  ['Reinforcement', 'Tower A', '7th Floor', 'Pour 1', 'Slab', 'S-701', -1, 3],
  ['Reinforcement', 'Tower A', '7th Floor', 'Pour 2', 'Lift Wall', 'LW-2', 3, 2],
  ['Concreting', 'Tower A', '7th Floor', 'Pour 1', 'Slab', 'S-701', -1, 40],
];
/**
 * Rows are numbered anew within each project: the concreting of S-701 is 10105 in project 101 but
 * 10202 in 102, where it stands third.
 */
const planned: Record<number, Planned[]> = { 101: tower, 102: tower.slice(3), 103: tower.slice(0, 1) };

const day = (daysFromNow: number) => storedDay(serverDay(daysFromNow));

/**
 * The row's position also sets its figures once it has started: the fourth row of project 101 has
 * i = 3, so DailyPPC 50 and Progress 40. Rows that start today or later have no actual start and
 * zeros.
 */
const plans = books(() =>
  Object.entries(planned).flatMap(([project, rows]) =>
    rows.map(([activity, section, floor, part, element, mark, start, days], i) => ({
      ProjectID: Number(project),
      DetailID: Number(project) * 100 + i,
      SubActivityID: 11 + ACTIVITIES.indexOf(activity),
      SubActivityName: activity,
      BlockID: 21 + SECTIONS.indexOf(section),
      SectionName: section,
      FloorID: 31 + FLOORS.indexOf(floor),
      FloorName: floor,
      PartID: 41 + PARTS.indexOf(part),
      PartName: part,
      ElementID: 51 + ELEMENTS.indexOf(element),
      ElementName: element,
      ElementIdentification: mark,
      PlanStartDate: day(start),
      PlanEndDate: day(start + days),
      ActualStartDate: start < 0 ? day(start) : null,
      ActualEndDate: null as string | null,
      DailyPPC: start < 0 ? 80 - 10 * i : 0,
      Progress: start < 0 ? 70 - 10 * i : 0,
    })),
  ),
);
type Row = ReturnType<typeof plans>[number];

/** The look-ahead plan of each project, around today. */
export const lookAhead = calls({
  'GET DailyProgress/GetProjectsForLPSMobile/{companyId}/{userId}': ({ company }) => company.projects,
  'GET DailyProgress/GetLPSPlanDetailsforMobileApp/{projectId}': ({ company, args }) =>
    plans(company)
      .filter((row) => row.ProjectID === Number(args.projectId) && !row.ActualEndDate)
      .map(withClock),
  'POST DailyProgress/UpdateLPSPlanDetails/': ({ company, body }) => {
    const row = plans(company).find(({ DetailID }) => DetailID === (body as Pick<Row, 'DetailID'>).DetailID);
    // Ending a row twice answers 0 and keeps the first end date.
    if (!row || row.ActualEndDate) return 0;
    Object.assign(row, {
      ActualStartDate: row.ActualStartDate ?? day(0),
      ActualEndDate: day(0),
      DailyPPC: 100,
      Progress: 100,
    });
    return 1;
  },
  'GET DailyProgress/GetLPSViewDetailsNew/{projectId}/{date}/{weekId}/{month}/{year}': ({
    company,
    args,
  }) => {
    const plan = plans(company).filter((row) => row.ProjectID === Number(args.projectId));
    // The path carries the text 'null' when no single day is asked for. A real day is used as both
    // ends of the period, and the reply then has no weeks.
    if (args.date !== 'null') return { Table: during(plan, [args.date, args.date]).map(withClock) };

    const hasMonth = args.month !== '0';
    const weeks = weeksOf(hasMonth ? `${args.year}-${args.month}` : serverTime().slice(0, 7));
    // Weeks count from 1; another number, such as 0, finds no entry and gives the whole month,
    // from the first day of week one to the last of week four.
    const period = weeks[Number(args.weekId) - 1] ?? [weeks[0][0], weeks[3][1]];
    // Without a month, Table holds the plan unfiltered, while Table1 still shows the weeks of the
    // current month.
    return {
      Table: (hasMonth ? during(plan, period) : plan).map(withClock),
      Table1: weeks.map((week, i) =>
        withClock({
          Week: `Week ${i + 1}`,
          AverageDailyPPC: average(during(plan, week), 'DailyPPC'),
          AverageWeeklyPPC: average(during(plan, week), 'Progress'),
          FromDate: `${week[0]}T00:00:00`,
          ToDate: `${week[1]}T00:00:00`,
        }),
      ),
    };
  },
});

const withClock = (row: object) => ({ ...row, ServerDate: serverTime() });

/** The first and the last day of a month's four weeks; the fourth takes the rest. */
function weeksOf(month: string): string[][] {
  // Day 0 of the following month is the last day of this one: '2026-02' gives Date.UTC(2026, 2,
  // 0), which is 28 February.
  const last = new Date(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5)), 0)).getUTCDate();
  // Days are padded to two digits because during compares dates as text, where '9' would sort
  // after '10'.
  return [1, 8, 15, 22].map((first) =>
    [first, first === 22 ? last : first + 6].map((date) => `${month}-${String(date).padStart(2, '0')}`),
  );
}

/** A row that is late goes on until it is ended. */
const during = (plan: Row[], [first, last]: string[]) =>
  plan.filter(
    (row) =>
      (row.ActualStartDate ?? row.PlanStartDate).slice(0, 10) <= last &&
      (row.PlanEndDate >= first || (row.ActualEndDate ?? day(0)) >= first),
  );

/**
 * No rows give 0 instead of a division by zero.
 */
const average = (rows: Row[], figure: 'DailyPPC' | 'Progress') =>
  Math.round(rows.reduce((sum, row) => sum + row[figure], 0) / (rows.length || 1));
