import { expect, test } from '../company-test';
import { WRONG } from '../names';

test('the salary slip of a month adds up, in words too', async ({ app, company }) => {
  await app.signIn('supervisor', 'SalarySlip');
  const screen = app.screen('SalarySlip');
  await expect(screen.getByText('Please Select Salary Month to view Salary Slip')).toBeVisible();

  await app.pick(screen, 'Select Salary Month', '2026-03');
  await screen.getByRole('button', { name: 'Earnings' }).click();
  await expect(screen.getByRole('row', { name: 'TOTAL' })).toContainText('₹ 34,639.28');
  await expect(screen.getByText('₹ 30,233.76')).toBeVisible();
  await expect(screen.getByText('Thirty Thousand Two hundred Thirty Three point Seven Six')).toBeVisible();
  expect(company.calls('User/GetSalarySlip')[0].args).toEqual({
    employeeId: '510',
    month: '3',
    year: '2026',
    projectId: '101',
    userId: '10',
  });

  company.answer('User/GetSalarySlip', []);
  await app.pick(screen, 'Select Salary Month', '2026-02');
  await app.toast('Salary Slip Not Found');
  await expect(screen.getByText('NET PAID')).toBeHidden();
  await expect(screen.getByText('Please Select Salary Month')).toBeHidden();

  company.mend('User/GetSalarySlip');
  await app.pick(screen, 'Select Salary Month', '2026-01');
  await expect(screen.getByRole('row', { name: 'TOTAL' })).toBeVisible();
});

test('offers salary months from 31 days ago on', async ({ app, page }) => {
  await page.clock.setFixedTime(new Date('2026-05-01T12:00:00+05:30'));
  await app.signIn('employee', 'SalarySlip');
  const month = app.screen('SalarySlip').locator('date-field');
  await month.click();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(month.getByRole('textbox')).toHaveValue('Mar/2026');
});

test('a policy is downloaded from its stored path only', async ({ app, company, page }) => {
  const policy = {
    DocumentName: 'Leave',
    DocumentPath: '/Uploaded~Files/Leave Policy.pdf',
    FileName: '../leave.pdf',
  };
  company.answer('User/GetHRPolicies', [
    policy,
    { ...policy, DocumentName: 'Elsewhere', DocumentPath: '.example.com/a.pdf' },
  ]);
  await app.signIn('employee', 'HRPolicy');
  const screen = app.screen('HRPolicy');

  const downloaded = page.waitForEvent('download');
  await screen.getByRole('button', { name: 'Leave' }).click();
  expect((await downloaded).suggestedFilename()).toBe('leave.pdf');
  expect(company.received.map(({ path }) => path)).toContain('/UploadedFiles/Leave%20Policy.pdf');

  await screen.getByRole('button', { name: 'Elsewhere' }).click();
  await app.toast(WRONG);
});

test('a policy in pictures hides pages that it lacks, and waits for none once it is left', async ({
  app,
  page,
}) => {
  await page.route(/Leave[12]\.jpg/, (route) => route.abort());
  await page.route(/Leave\.jpg/, () => undefined);
  await app.signIn('employee', 'PolicyDetail', { PolicyType: 'Leave' });
  const screen = app.screen('PolicyDetail');
  await expect(screen.getByText('Leave Policy')).toBeVisible();
  await expect(screen.locator('img')).toHaveCount(1);

  const waiting = page.getByText('Loading Please Wait..');
  await expect(waiting).toBeVisible();
  // As the phone's back button does: it reaches the screen below the waiting text.
  await screen.getByRole('button', { name: 'Back' }).dispatchEvent('click');
  await expect(screen).toHaveCount(0);
  await expect(waiting).toBeHidden();
});

test('a policy that did not arrive is fetched again at a tap', async ({ app, page }) => {
  await page.route(/Policypdfs/, (route) => route.abort());
  await app.signIn('employee', 'PolicyDetail', { PolicyType: 'Leave' });
  const notice = app.screen('PolicyDetail').getByRole('button', { name: WRONG });
  await expect(notice).toBeVisible();
  await page.unroute(/Policypdfs/);
  await notice.click();
  await expect(app.screen('PolicyDetail').locator('img').first()).toBeVisible();
  await expect(notice).toHaveCount(0);
});

test('a text in place of policies or holidays shows none', async ({ app, company }) => {
  company.answer('User/GetHRPolicies', 'No policies');
  await app.signIn('employee', 'HRPolicy');
  const policies = app.screen('HRPolicy');
  await expect(policies.locator('load-notice app-icon')).toBeVisible();
  await expect(policies.locator('.place')).toHaveCount(0);
  await expect(policies.locator('ion-content').getByRole('button')).toHaveCount(0);

  company.answer('Common/GetHolidayList', 'No holidays');
  await app.open('HolidayCalendar');
  await expect(app.screen('HolidayCalendar').locator('load-notice app-icon')).toBeVisible();
  await expect(app.screen('HolidayCalendar').getByRole('row')).toHaveCount(1);
});

test('shows the holidays of the year without the weekly days off', async ({ app, company, page }) => {
  await page.clock.setFixedTime(new Date('2027-01-01T02:00:00+05:30'));
  await app.signIn('employee', 'HolidayCalendar');
  const rows = app.screen('HolidayCalendar').getByRole('row');
  await expect(rows).toHaveCount(6);
  await expect(rows.nth(1)).toHaveText(/Republic Day\s*Tuesday\s*26\/01\/27/);
  expect(company.calls('Common/GetHolidayList')[0].args).toMatchObject({
    fromDate: '2027-01-01',
    toDate: '2027-12-31',
  });
});
