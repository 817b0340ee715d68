import { expect, test } from '../company-test';
import { button } from '../locators';
import { WRONG } from '../names';

const REPORT = 'EmployeeConveyance/GetConveyanceReportPreview';

test("employee 0 asks for the user's own month, and an empty month empties the grid", async ({
  app,
  company,
}) => {
  company.answer('EmployeeConveyance/GetEmployees', { Table: [{ ID: 0, EmpName: 'Myself' }] });
  company.answer(REPORT, { Table: [{ VisitDate: '05/03/2021', Amount: 12.345, Status: 'Approved' }] });
  await app.signIn('employee', 'ConveyancereportComponent');
  const report = app.screen('ConveyancereportComponent');
  await app.select(report, 'Month', 'March');
  await app.select(report, 'Year', '2021');
  await expect(button(report, 'Preview')).toBeDisabled();
  await app.select(report, 'Employee Name', 'Myself');
  await button(report, 'Preview').click();
  await expect(report.locator('tbody tr')).toHaveText([/05\/03\/2021.*12\.345.*Approved/]);
  const { UserID, EmployeeID } = company.people.employee.user;
  expect(company.calls(REPORT).map(({ args }) => args)).toEqual([
    { userId: String(UserID), employeeId: String(EmployeeID), month: '3', year: '2021' },
  ]);

  company.answer(REPORT, { Table: [] });
  await button(report, 'Preview').click();
  await expect(report.locator('load-notice')).toContainText('No ConveyanceReport Found !!');
  await expect(report.locator('tbody tr')).toHaveCount(0);
});

test('the visit date stays in view, and a failed preview leaves the rows', async ({ app, company }) => {
  company.answer(REPORT, { Table: [{ VisitDate: '05/03/2021', Status: 'Approved' }] });
  await app.signIn('supervisor', 'ConveyancereportComponent');
  const report = app.screen('ConveyancereportComponent');
  await app.select(report, 'Employee Name', 'Rohan Joshi');
  await app.select(report, 'Month', 'March');
  await app.select(report, 'Year', '2021');
  await button(report, 'Preview').click();
  await report.getByRole('cell', { name: 'Approved' }).scrollIntoViewIfNeeded();
  await expect(report.getByRole('cell', { name: '05/03/2021' })).toBeInViewport({ ratio: 0.9 });
  await expect(report.getByRole('columnheader', { name: 'Month' })).not.toBeInViewport();

  company.answer(REPORT, undefined);
  await button(report, 'Preview').click();
  await app.toast(WRONG);
  await expect(report.locator('tbody tr')).toHaveText([/05\/03\/2021/]);
});

test('employees who did not arrive are told as a failure', async ({ app, company }) => {
  company.fail('EmployeeConveyance/GetEmployees', 500);
  await app.signIn('supervisor', 'ConveyancereportComponent');
  await app.toast(WRONG);
  await expect(button(app.screen('ConveyancereportComponent'), 'Preview')).toBeDisabled();
});
