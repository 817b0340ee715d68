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
  test(`${screen} says in the page, and in no toast, that its load failed`, async ({ app, company }) => {
    company.fail(action, 500);
    await app.signIn(role, screen.startsWith('Tabs') ? undefined : screen);
    const notice = app.screen(screen).locator('load-notice').filter({ hasText: WRONG });
    await expect(notice).toBeVisible();
    await expect(notice).toContainText(section);
    expect(await app.toasted()).toEqual([]);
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
  await expect(report.locator('load-notice')).toContainText(WRONG);
});

test('a text covers the list until it is there, and an order without its items loads them at a tap', async ({
  app,
  company,
  page,
}) => {
  const details = 'Purchase/GetPurchaseOrderApprovalDetails';
  const cover = page.getByText('Loading Purchase Order Approvals...');
  const answer = company.hold('Purchase/GetPurchaseOrderApprovalsByUserID');
  company.fail(details, 500);
  await app.signIn('approver', 'purchaseOrderApprovals');
  await expect(cover).toBeVisible();

  answer();
  await app.screen('purchaseOrderApprovals').getByText('PO/2026/0118').click();
  await expect(cover).toHaveCount(0);
  const detail = app.screen('purchaseOrderApprovalDetail');
  const notice = detail.locator('load-notice').filter({ hasText: WRONG });
  await expect(notice).toContainText('Item Details');
  company.mend(details);
  await notice.getByRole('button').click();
  await expect(detail.getByRole('button', { name: /Item Details \(\d/ })).toBeVisible();
  await expect(notice).toHaveCount(0);
});
