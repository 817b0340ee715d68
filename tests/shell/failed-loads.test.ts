import type { Role } from '../../company/model/people';
import { expect, test } from '../company-test';
import { WRONG } from '../names';

const loads: [role: Role, screen: string, action: string, section?: string][] = [
  ['approver', 'Tabs1Component', 'Dashboard/GetApprovalCountsForERP', 'Approvals'],
  ['supervisor', 'Tabs2Component', 'Dashboard/GetApprovalCountByUserID', 'Approvals'],
  ['approver', 'NotificationComponent', 'NotificationLog/GetMobileAppNotificationLog'],
  ['approver', 'SummaryDashBoard', 'Common/GetDashBoardStoreNotification'],
  ['employee', 'HolidayCalendar', 'Common/GetHolidayList'],
];

for (const [role, screen, action, section = ''] of loads) {
  test(`${screen} says in the page, and in no toast, that its load failed`, async ({
    app,
    company,
    page,
  }) => {
    company.fail(action, 500);
    await app.signIn(role, screen.startsWith('Tabs') ? undefined : screen);
    const notice = app.screen(screen).locator('load-notice').filter({ hasText: WRONG });
    await expect(notice).toBeVisible();
    await expect(notice).toContainText(section);
    expect(await page.getByRole('status').count()).toBe(0);
  });
}

test('a failed report is not told as an empty one', async ({ app, company }) => {
  const report = app.screen('MISSEDPUNCHREPORTPage');
  const preview = report.getByRole('button', { name: 'Preview' });
  await app.signIn('employee', 'MISSEDPUNCHREPORTPage');
  await app.pick(report, 'From Date', '2020-03-01');
  await app.pick(report, 'To Date', '2020-03-02');
  await preview.click();
  await expect(report.locator('load-notice')).toHaveText('No Miss Punch Found');

  company.fail('MissPunch/ReportMissPunchSummary');
  await preview.click();
  await app.toast(WRONG);
  await expect(report.locator('load-notice')).toHaveText(WRONG);
});

test('a timed text shrinks to a strip once the list is there, and an order without its items says so', async ({
  app,
  company,
  page,
}) => {
  const text = 'Loading Purchase Order Approvals...';
  const cover = page.locator('[role=alert][aria-busy=true]');
  const answer = company.hold('Purchase/GetPurchaseOrderApprovalsByUserID');
  company.fail('Purchase/GetPurchaseOrderApprovalDetails', 500);
  // The text's three seconds never end.
  await page.addInitScript(() => {
    const start = window.setTimeout;
    Object.assign(window, {
      setTimeout: (work: () => void, ms?: number) => (ms === 3000 ? 0 : start(work, ms)),
    });
  });
  await app.signIn('approver', 'purchaseOrderApprovals');
  await expect(cover.filter({ hasText: text })).toBeVisible();

  answer();
  await expect(page.locator('.strip')).toHaveText(text);
  await expect(cover).toHaveCount(0);
  await app.screen('purchaseOrderApprovals').getByText('PO/2026/0118').click();
  const notice = app.screen('purchaseOrderApprovalDetail').locator('load-notice').filter({ hasText: WRONG });
  await expect(notice).toContainText('Item Details');
});
