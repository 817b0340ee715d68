import { calls } from '../model/calls';
import { dayFirst, serverDay, serverTime, storedDay } from '../model/clock';
import { table } from '../server/replies';

const NO_DATA = 'Data Not Found.';

/** Amounts of the last three months in lakh of rupees, project by project; null where nothing was billed. */
const bills: Record<'sales' | '15' | '16' | '17', Record<number, (number | null)[]>> = {
  sales: { 101: [412.5, 388.25, 451], 102: [1240.75, 1315, 1198.4], 103: [96, null, 187.35] },
  '15': { 101: [58.2, 61.75, 64.1], 102: [142, 151.6, 147.25], 103: [18.4, 21, 26.9] },
  '16': { 101: [12.35, 9.8, 14], 102: [37.5, 41.2, 35.05], 103: [4.1, 6.25, null] },
  '17': { 101: [23, 27.45, 0], 102: [88.6, 92.15, 79.3], 103: [null, 11.2, 15.75] },
};

const total = (kind: keyof typeof bills) =>
  Object.values(bills[kind])
    .flat()
    .reduce<number>((sum, amount) => sum + (amount ?? 0), 0);

/** "Oct 2026": the month so many months ago. */
function monthName(ago: number): string {
  const [year, month] = serverTime().split('-').map(Number);
  const day = new Date(Date.UTC(year, month - 1 - ago));
  return day.toLocaleDateString('en-US', { month: 'short', year: 'numeric', timeZone: 'UTC' });
}

const activities = [
  'Excavation',
  'Raft Foundation',
  'Column Casting',
  'Slab Casting',
  'Brickwork',
  'Electrical Conduits',
  'Plastering',
  'Waterproofing',
  'Flooring',
  'Doors and Windows',
];

/** The blocks of each project, in the order in which they are built. */
const blocks: Record<number, string[]> = {
  101: ['Tower A', 'Tower B', 'Tower C', 'Podium', 'Club House'],
  102: Array.from({ length: 20 }, (_, i) => `Pier ${i + 11}`),
  103: ['12', '2', 'A'],
};

/** Days late (above 0) or ahead (below 0). The first activity of a project is on time everywhere. */
const standing = (activity: number, block: number) =>
  activity === 0 ? 0 : ((activity * 17 + block * 23) % 61) - 22;

/** A JSON text of its own: the language would put a member named "12" before all others. */
function delays(projectId: string): Response {
  const rows = activities.map((activity, a) => {
    const members = [
      ['Activity Name', activity],
      ['Version', 3],
      ...(blocks[Number(projectId)] ?? []).map((block, b) => [block, standing(a, b)]),
    ];
    return `{${members.map(([name, value]) => `${JSON.stringify(name)}:${JSON.stringify(value)}`).join()}}`;
  });
  return new Response(`[${rows.join()}]`, { headers: { 'content-type': 'application/json' } });
}

/** Plans of five weeks around today, so that every week and month has some. */
const milestones = (projectId: string) =>
  (blocks[Number(projectId)] ?? []).slice(0, 6).flatMap((SectionName, b) =>
    activities.slice(1, 8).map((ActivityName, a) => {
      const start = a * 5 + b * 2 - 18;
      const duration = 4 + ((a + b) % 5);
      const progress = Math.max(0, Math.min(100, Math.round((-start / duration) * 50)));
      return {
        ActivityName,
        SectionName,
        FloorName: `Floor ${((a + b) % 9) + 1}`,
        PartName: `Part ${(a % 2) + 1}`,
        Duration: duration,
        PlanStartDate: storedDay(serverDay(start)),
        PlanFinishDate: storedDay(serverDay(start + duration)),
        ActualStartDate: progress > 0 ? shortDate(start + 1) : null,
        ActualFinishDate: progress === 100 ? shortDate(start + duration + 2) : null,
        Progress: progress,
      };
    }),
  );

const shortDate = (daysFromNow: number) => dayFirst(serverDay(daysFromNow));

/** The dashboards of the ERP home. */
export const erpDashboards = calls({
  'GET Common/GetDashBoardStoreNotification/{companyId}/{userId}': () => [
    {
      SalesBillAmount: total('sales'),
      LabourBillAmount: total('15'),
      EXPENSEBillAmount: total('16'),
      COMPOSITEBillAmount: total('17'),
    },
  ],
  'GET Common/GetQuaterlyProjectWiseSalesBillAmountByUserID/{billType}/{companyId}/{userId}': ({ company }) =>
    billsByProject(company.projects, bills.sales),
  'GET Common/GetDashBoardProjectWiseCountForStoreNotification/{billType}/{companyId}/{userId}': ({
    company,
    args,
  }) => billsByProject(company.projects, bills[args.billType as keyof typeof bills]),
  'GET DailyProgress/GetActivityDelayedByProjects/{projectId}': ({ args }) => delays(args.projectId),
  'GET DailyProgress/GetActivityPlanningMilestone/{projectId}': ({ args }) => milestones(args.projectId),
});

const billsByProject = (
  projects: { ProjectID: number; ProjectName: string }[],
  amounts: Record<number, (number | null)[]> = {},
) =>
  table(
    projects
      .filter(({ ProjectID }) => amounts[ProjectID])
      .map(({ ProjectID, ProjectName }, index) => ({
        SrNo: index + 1,
        ProjectID,
        projectName: ProjectName,
        [monthName(3)]: amounts[ProjectID][0],
        [monthName(2)]: amounts[ProjectID][1],
        [monthName(1)]: amounts[ProjectID][2],
      })),
    NO_DATA,
  );
