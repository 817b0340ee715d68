import { expect, test } from '../company-test';
import { WRONG } from '../names';

test('the summary leads to the bills of each kind, month by month', async ({ app, company }) => {
  company.answer('Common/GetDashBoardStoreNotification', [
    { SalesBillAmount: 1234.5, LabourBillAmount: 0, EXPENSEBillAmount: null, COMPOSITEBillAmount: -2.005 },
  ]);
  company.answer(
    'Common/GetDashBoardProjectWiseCountForStoreNotification',
    () =>
      // The members' order in the text counts, which the language's own objects would not keep.
      new Response(
        '{"Table":[{"a":1,"projectName":"Metro","b":2,"12":7,"2":null,"A":0,"C":9},{"projectName":"City"}]}',
      ),
  );
  await app.signIn('approver', 'SummaryDashBoard');
  const summary = app.screen('SummaryDashBoard');
  await expect(summary.getByRole('button', { name: 'Bill (In Lac)' })).toHaveText([
    'Quaterly SalesBill (In Lac)₹ 1,234.50',
    'Quaterly LabourBill (In Lac)₹ 0.00',
    'ExpenseBill (In Lac)',
    'Quaterly CompositeBill (In Lac)-₹ 2.01',
  ]);

  await summary.getByRole('button', { name: 'Expense' }).click();
  const bills = app.screen('ShowQuaterlyBills');
  await expect(bills.getByText('Quaterly Expense Bill')).toBeVisible();
  await expect(bills.getByRole('columnheader')).toHaveText(['Project Name', '12', '2', 'A']);
  await expect(bills.getByRole('cell')).toHaveText(['Metro', '7 Lac', '', '0 Lac', 'City', '', '', '']);
  expect(company.calls('Common/GetDashBoardProjectWiseCountForStoreNotification')[0].args.billType).toBe(
    '16',
  );
  await bills.getByRole('button', { name: 'Back' }).click();

  company.answer('Common/GetQuaterlyProjectWiseSalesBillAmountByUserID', 'Data Not Found.');
  await summary.getByRole('button', { name: 'Quaterly Sales' }).click();
  await app.toast('Data Not Found.');
  await expect(app.screen('ShowQuaterlySalesBill')).toHaveCount(0);
  await expect(summary).toBeVisible();
});

test("the home leads to the company's own bills and milestones", async ({ app, company, page }) => {
  await app.signIn('approver');
  const home = app.screen('Tabs1Component');
  await home.getByRole('button', { name: 'Summary' }).click();
  const summary = app.screen('SummaryDashBoard');
  const labour = summary.getByRole('button', { name: 'Quaterly Labour' });
  await expect(labour).toContainText('₹ 691.20');
  await labour.click();
  const bills = app.screen('ShowQuaterlyBills');
  await expect(bills.getByRole('row', { name: 'Metro Line 4' })).toContainText('142 Lac');
  await bills.getByRole('button', { name: 'Back' }).click();

  const action = 'Common/GetDashBoardProjectWiseCountForStoreNotification';
  company.fail(action, 500, { Message: 'An error has occurred.' });
  await labour.click();
  await expect(bills.getByText(WRONG)).toBeVisible();
  await expect(bills.getByRole('table')).toHaveCount(0);
  await bills.getByRole('button', { name: 'Back' }).click();
  await summary.getByRole('button', { name: 'Back' }).click();

  await home.getByRole('button', { name: 'Activity Milestone' }).click();
  const milestones = app.screen('ActivityPlanningMilestone');
  await milestones.locator('ion-select').click();
  await page.locator('ion-popover').getByText('Metro Line 4').click();
  await milestones.getByText('Month').click();
  await expect(milestones.locator('card-list .card').first()).toContainText('Pier');
});

test('the summary shows the kinds of bills that the user may see', async ({ app, company }) => {
  company.people.approver.sections = ['Quarterly Expense Bill Amount'];
  company.fail('Common/GetDashBoardStoreNotification', 500);
  await app.signIn('approver', 'SummaryDashBoard');
  const tiles = app.screen('SummaryDashBoard').getByRole('button', { name: 'Bill (In Lac)' });
  await expect(tiles).toHaveText(['ExpenseBill (In Lac)']);
});

for (const { kind, counts, list, details, date } of [
  { kind: 'Quality', counts: 'OpenQCNCR', list: 'Quality', details: 'NCRDetails', date: 'AuditDate' },
  { kind: 'Safety', counts: 'OpenSafetyNCR', list: 'Safety', details: 'SafetyNCRDetails', date: 'Date' },
]) {
  test(`a count of open non-conformities (${kind}) opens their list`, async ({ app, company }) => {
    const action = `Dashboard/Get${list}OpenNCRDetailsByPRojectCode`;
    await app.signIn('approver', counts);
    const dashboard = app.screen(counts);
    const project = dashboard.getByRole('row', { name: 'LVT-PUNE' });
    await expect(dashboard.getByText(`Open ${kind} NCR`)).toBeVisible();

    await project.getByRole('button').nth(1).click();
    const open = app.screen(details);
    await expect(open.getByText(`${kind} NCR for LVT-PUNE`)).toBeVisible();
    await expect(open.getByRole('columnheader')).toHaveText([
      'Date',
      'Activity',
      'Descri ption',
      'Respon sible',
    ]);
    await expect(open.getByRole('row')).toHaveCount(2);
    expect(company.calls(action)[0].path).toBe(`${action}/LVT-PUNE/InProcess/0`);
    await open.getByRole('button', { name: 'Back' }).click();

    company.answer(action, { Table: [{ [date]: '2/3', ActivityName: 'Slab', ProjectCode: 'X/1' }] });
    await project.getByRole('button').first().click();
    await expect(open.getByRole('cell')).toHaveText(['2/3', 'Slab', '', '']);
    await open.getByRole('button', { name: 'Back' }).click();

    company.fail(action, 404, 'Data Not Found.');
    await project.getByRole('button').last().click();
    await app.toast('Data Not Found.');
    await expect(dashboard).toBeVisible();
  });
}

test('the non-conformities close without data, and stay after another failure', async ({ app, company }) => {
  const screen = app.screen('OpenQCNCR');
  for (const [status, body] of [[500, 'The server is being mended'], [500], [0]] as [number, string?][]) {
    company.fail('Dashboard/GetSiteObservationNCRCountQC', status, body);
    await app.signIn('approver', 'OpenQCNCR');
    await expect(screen.getByText(WRONG)).toBeVisible();
    await expect(screen.getByRole('row')).toHaveCount(1);
  }

  company.fail('Dashboard/GetSiteObservationNCRCountQC', 404, 'Data Not Found.');
  await app.open('OpenQCNCR');
  await app.toast('Data Not Found.');
  await expect(screen).toHaveCount(0);

  company.answer('Dashboard/GetSiteObservationNCRCountQC', []);
  await app.open('OpenQCNCR');
  await app.toast('Data Not Found.');
  await expect(app.screen('OpenQCNCR')).toHaveCount(0);
});
