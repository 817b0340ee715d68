import { type Locator } from '@playwright/test';
import { expect, test } from '../company-test';

const report = 'Attendance/ReportDailyAttendance';

const field = (screen: Locator, label: string) =>
  screen.locator('choice-field, date-field').filter({ hasText: label });

test('reports the own days until another employee is chosen', async ({ app, company }) => {
  await app.signIn('supervisor', 'MYATTENDANCEPage');
  const screen = app.screen('MYATTENDANCEPage');
  const preview = screen.getByRole('button', { name: 'Preview Attendance' });
  await expect(field(screen, 'Select Employee')).toContainText('Sunita Rao');
  await expect(preview).toBeDisabled();

  await app.pick(field(screen, 'From Date'), '2026-03-01');
  await app.pick(field(screen, 'To Date'), '2026-03-14');
  await preview.click();
  await expect(screen.locator('.attendance')).toHaveCount(14);
  await expect(screen.locator('.attendance').first()).toContainText('01 Mar 2026 - WeekOff');

  await app.choose(field(screen, 'Select Employee'), 'ALL');
  await preview.click();
  await expect
    .poll(() => company.calls(report).map(({ args }) => args))
    .toEqual([
      { FromDate: '2026-03-01', Todate: '2026-03-14', UserID: '10', EmployeeID: '510', CompanyID: '1' },
      { FromDate: '2026-03-01', Todate: '2026-03-14', UserID: '10', EmployeeID: '0', CompanyID: '1' },
    ]);
});
