import type { Locator } from '@playwright/test';
import type { Company } from '../../company/model/company';
import type { Role } from '../../company/model/people';
import { expect, test } from '../company-test';
import { pullDown } from '../locators';

const right = (page: string) => ({
  PageName: `${page}.aspx`,
  ModuleName: 'HRMS',
  CanView: 1,
  CanAdd: 1,
  CanEdit: 1,
});

const hrmsCounts = (leavecount: number, MissedPunchCount: number, OnDutyCount: number) => ({
  Table: [{ leavecount, MissedPunchCount, OnDutyCount, ConveyanceCount: 5, EmployeeConfirmationCount: 5 }],
});

const oneLine = (text: string) => text.replace(/\s+/g, ' ').trim();
const tilesOf = (screen: Locator) => screen.locator('tile-grid').getByRole('button');
const expectTiles = (screen: Locator, tiles: string[]) =>
  expect.poll(async () => (await tilesOf(screen).allInnerTexts()).map(oneLine)).toEqual(tiles);

interface Hub {
  screen: string;
  role: Role;
  prepare?: (company: Company) => void;
  /** Badge and caption of each tile, in order. */
  tiles: string[];
  /** A tile's number, and the screen that it opens or the toast that it shows instead. */
  tap?: [tile: number, opens: string] | [tile: number, opens: undefined, toast: string];
}

const hubs: Hub[] = [
  {
    screen: 'DashboardHomePage',
    role: 'approver',
    tiles: [
      'Progress Status',
      'Summary Dashboard',
      'Open NCR Quality',
      'Open NCR Safety',
      'Activity Milestone',
    ],
    tap: [3, 'OpenSafetyNCR'],
  },
  {
    screen: 'DashboardHomePage',
    role: 'engineer',
    prepare: ({ people }) =>
      (people.engineer.sections = ['Summary Dashboard (Mobile)', 'Open NCR against Site Observation']),
    tiles: ['Open NCR Quality', 'Open NCR Safety'],
  },
  {
    screen: 'ApprovalsDashboard',
    role: 'approver',
    prepare: (company) => {
      company.answer('Dashboard/GetApprovalCountsForERP', {
        Table: [
          { PageName: 'Indent', Count: 2 },
          { PageName: 'Purchase Order', Count: 4 },
          { PageName: 'Purchase Order', Count: 1 },
          { PageName: 'Planning', Count: 4 },
          { PageName: 'IndentCritical', Count: 3 },
          { PageName: 'Operator Logbook', Count: 9 },
        ],
      });
      company.answer('DailyProgress/GetDailyProgressApprovalByUserID', { Table: [{}, {}] });
    },
    tiles: ['5 Indent', '1 Purchase Order', '2 Daily Progress'],
    tap: [2, 'DPRApprovals'],
  },
  {
    screen: 'TransactionDashBoard',
    role: 'administrator',
    tiles: [
      'Dept. Labour Slip',
      'Material Indent',
      'Actual Cycle Time',
      'LPS Plan Details',
      'Material Requisition Slip',
      'Operator Log Book',
      'Quality Check List',
      'P&M Service Request',
      'Site Observation (Safety)',
      'Site Observation (Quality)',
      'Non Conformity (Safety)',
      'Non Conformity (Quality)',
      'Vendor Directory',
      'Service Request',
      'Safety Routine Checklist',
      'Lead Profile',
      'Activity Time Sheet',
      'Upcoming Project Info',
      'Company Master',
    ],
    tap: [1, 'MaterialIndentDashboard'],
  },
  {
    screen: 'TransactionDashBoard',
    role: 'engineer',
    tiles: [
      'Dept. Labour Slip',
      'Material Requisition Slip',
      'Operator Log Book',
      'Quality Check List',
      'P&M Service Request',
      'Non Conformity (Safety)',
      'Non Conformity (Quality)',
    ],
    tap: [2, 'OperatorLogBookDashboard'],
  },
  {
    screen: 'ReportsDashBoard',
    role: 'approver',
    tiles: ['Stock Register Report', 'Master Stock Register', 'Man Power Details'],
    tap: [2, 'ManpowerDetails'],
  },
  { screen: 'ReportsDashBoard', role: 'administrator', tiles: ['Man Power Details'] },
  {
    screen: 'HRMSReminderDashboard',
    role: 'employee',
    prepare: (company) =>
      company.answer('Dashboard/GetReminderCountByEmployeeID', {
        Table: [
          { ProgramName: 'Missed Punch', Count: 3 },
          { ProgramName: 'Leave Mismatch', Count: 7 },
        ],
      }),
    tiles: ['3 Apply Missed Punch', '0 Leave MisMatch'],
    tap: [1, undefined, 'No Leave MissMatch Found'],
  },
  {
    screen: 'HRMSApprovalDashboard',
    role: 'supervisor',
    prepare: (company) => company.answer('Dashboard/GetApprovalCountByUserID', hrmsCounts(2, 0, 1)),
    tiles: ['2 Leave', '0 Miss Punch', '1 On Duty'],
    tap: [0, 'LeaveApproval'],
  },
  {
    screen: 'HRMSTransactionDashboard',
    role: 'employee',
    prepare: ({ people }) => (people.employee.rights = [right('OnDutyTransaction')]),
    tiles: ['Apply Miss Punch', 'Apply On Duty'],
    tap: [1, 'APPLYONDUTYPage'],
  },
  { screen: 'HRMSReportsDashboard', role: 'employee', tiles: ['Salary Slip'], tap: [0, 'SalarySlip'] },
  {
    screen: 'HRMSPolicyDashboard',
    role: 'employee',
    tiles: ['HR Policy', 'Holiday Calendar'],
    tap: [1, 'HolidayCalendar'],
  },
];

for (const { screen, role, prepare, tiles, tap } of hubs) {
  test(`${screen} as the ${role} sees it`, async ({ app, company }) => {
    prepare?.(company);
    await app.signIn(role, screen);
    await expectTiles(app.screen(screen), tiles);

    if (!tap) return;
    const [tile, opens, toast] = tap;
    await tilesOf(app.screen(screen)).nth(tile).click();
    if (toast) await app.toast(toast);
    if (opens) await expect(app.screen(opens)).toBeVisible();
  });
}

test('the approvals of the ERP wing follow their lists, and say why they cannot be counted', async ({
  app,
  company,
}) => {
  const counts = 'Dashboard/GetApprovalCountsForERP';
  const hub = app.screen('ApprovalsDashboard');
  company.answer(counts, { Table: [{ PageName: 'Purchase Order', Count: 1 }] });
  await app.signIn('approver', 'ApprovalsDashboard');
  await expectTiles(hub, ['1 Purchase Order', '3 Daily Progress']);

  company.answer('Purchase/GetPurchaseOrderApprovalsByUserID', 'No records for approvals');
  company.answer(counts, { Table: [] });
  await tilesOf(hub).first().click();
  await expectTiles(hub, ['3 Daily Progress']);
  await expect(app.screen('purchaseOrderApprovals')).toHaveCount(0);

  // By now the home below has ended the topic by which lists make this screen count.
  await hub.page().waitForTimeout(1200);
  company.fail(counts, 503, 'The counts are being made');
  await pullDown(hub);
  await app.toast('The counts are being made');
  await expectTiles(hub, ['3 Daily Progress']);
});

test('the reports say so when the rights to their last tile do not arrive', async ({ app, company }) => {
  const hub = app.screen('ReportsDashBoard');
  company.fail('User/GetDashboardPermissions', 500);
  await app.signIn('approver', 'ReportsDashBoard');
  await expect(hub.locator('.notice.failed')).toContainText('Man Power Details');
  await expectTiles(hub, ['Stock Register Report', 'Master Stock Register']);
});

const kept: [screen: string, action: string, reply: unknown, tiles: string[]][] = [
  [
    'HRMSReminderDashboard',
    'Dashboard/GetReminderCountByEmployeeID',
    { Table: [{ ProgramName: 'Leave MisMatch', Count: 2 }] },
    ['0 Apply Missed Punch', '2 Leave MisMatch'],
  ],
  [
    'HRMSApprovalDashboard',
    'Dashboard/GetApprovalCountByUserID',
    hrmsCounts(1, 2, 3),
    ['1 Leave', '2 Miss Punch', '3 On Duty'],
  ],
];

for (const [screen, action, reply, tiles] of kept) {
  test(`${screen} keeps its counts when they cannot be counted again`, async ({ app, company }) => {
    company.answer(action, reply);
    await app.signIn('employee', screen);
    await expectTiles(app.screen(screen), tiles);

    const before = company.calls(action).length;
    company.fail(action, 500, 'No');
    await pullDown(app.screen(screen));
    await expect.poll(() => company.calls(action).length).toBeGreaterThan(before);
    await app.screen(screen).page().waitForTimeout(200);
    await expectTiles(app.screen(screen), tiles);
  });
}
