import { refuse } from '../../company/server/replies';
import { expect, test } from '../company-test';
import { button } from '../locators';
import { addTask, ATTENDANCE, EMPLOYEE, ENTRY, INSERT, posted, save } from './steps';

const WORKFLOW = 'Common/GetDepartmentwiseWorkFlowByProjectProgramandDepartmentID';
const DUPLICATE = 'EmployeeConfirmation/GetEmployeeConfirmationByEmpIDandConfirmationDate';

test('posts the first rows of the employee and the tasks that are left, trimmed', async ({
  app,
  company,
  page,
}) => {
  // Still the day before in UTC.
  await page.clock.setFixedTime(new Date('2021-03-02T01:00:00+05:30'));
  company.answer(EMPLOYEE, {
    Table: [
      {
        ID: 77,
        DesignationID: 29,
        GradeCodeID: 6,
        Qualification: 'M.Com',
        ConfirmationDate: '2021-03-05T02:30:00',
        Remarks: 'Six months',
      },
    ],
  });
  company.answer(ATTENDANCE, {
    Table: [
      { DepartmentID: 5, ProjectID: 102, DeployedProject: 'Thane', PresentDay: 140, LeaveDays: 0 },
      { DepartmentID: 6, ProjectID: 103, DeployedProject: 'Nashik', PresentDay: 9, LeaveDays: 1 },
    ],
  });
  const entry = app.screen(ENTRY);
  await app.signIn('employee', ENTRY);
  await expect(entry).toContainText(/Transection Date :\s*02-Mar-2021/);
  await expect(entry).toContainText(/Confirmation Due Date :\s*05-Mar-2021.*Thane.*Nashik/);

  for (const task of ['Ledgers', ' Returns  ', 'Audit']) await addTask(entry, task);
  await button(entry, 'Remove task').first().click();
  await expect(entry.getByLabel('Enter Task')).toHaveCount(2);
  await addTask(entry, 'Payroll');
  await save(entry);
  await app.toast('Saved succesfully !!');

  const task = (ID: number, Task: string) => ({
    ID,
    EmployeeConfirmationID: 77,
    Task,
    Rating: '',
    ManagerRemarks: '',
    Rowstate: 2,
  });
  expect(posted(company, INSERT)).toEqual([
    {
      ID: 0,
      TrancationDate: '2021-03-02',
      EmployeeID: 509,
      DepartmentID: 5,
      ProjectID: 102,
      DesignationID: 29,
      GradeID: 6,
      Qualification: 'M.Com',
      ConfirmationDate: '2021-03-05T02:30:00',
      DeployedProject: 'Thane',
      TotalPresentDays: 140,
      AvailLeaves: 0,
      Remarks: 'Six months',
      ActionedBy: 9,
      TaskDetails: [task(1, 'Returns'), task(2, 'Audit'), task(2, 'Payroll')],
    },
  ]);
  await expect.poll(() => company.calls(WORKFLOW)[0]?.path).toBe(`${WORKFLOW}/0/2263/102/5`);
  await expect.poll(() => company.calls(DUPLICATE)[0]?.path).toBe(`${DUPLICATE}/509/2021-03-05/0`);
});

test('sends nothing without tasks, or with a blank one', async ({ app, company, page }) => {
  const entry = app.screen(ENTRY);
  await app.signIn('employee', ENTRY);
  await expect(entry).toContainText('Total Present Days');
  await save(entry);
  await app.toast('Please enter Tasks.');
  await expect(page.getByText('Please enter Tasks.')).toHaveCount(0);

  await addTask(entry, 'Ledgers');
  await addTask(entry, '  ');
  await save(entry);
  await app.toast('Please enter Tasks.');
  expect([WORKFLOW, DUPLICATE, INSERT].flatMap((action) => company.calls(action))).toEqual([]);
});

test('the two checks warn, even late, and hold nothing back', async ({ app, company }) => {
  const existing = 'Confirmation process for that employee is already exists';
  company.answer(WORKFLOW, 0);
  company.answer(DUPLICATE, existing);
  const held = [company.hold(WORKFLOW), company.hold(DUPLICATE)];
  const entry = app.screen(ENTRY);
  await app.signIn('employee');
  await button(app.screen('Tabs2Component'), 'Employee Confirmation').click();
  await expect(entry).toContainText('Total Present Days');
  await addTask(entry, 'Ledgers');
  await save(entry);
  await app.toast('Saved succesfully !!');
  await expect(entry).toHaveCount(0);

  held[0]();
  await app.toast('Approval WorkFlow is not found for this activity, Please contact to HR Department.');
  held[1]();
  await app.toast(existing);
});

test('without a due date there is no duplicate to ask for, and the save goes on', async ({
  app,
  company,
  page,
}) => {
  company.answer(EMPLOYEE, { Table: [{ ID: 77, ConfirmationDate: null }] });
  const asked: string[] = [];
  const entry = app.screen(ENTRY);
  await app.signIn('employee', ENTRY);
  await expect(entry).toContainText('Total Present Days');
  page.on('request', (request) => asked.push(request.url()));
  await addTask(entry, 'Ledgers');
  await save(entry);
  await app.toast('Saved succesfully !!');
  expect(asked.filter((address) => address.includes(DUPLICATE))).toEqual([]);
});

test('a save that is refused or fails says so and keeps the tasks', async ({ app, company }) => {
  company.fail(WORKFLOW);
  company.fail(DUPLICATE);
  const entry = app.screen(ENTRY);
  await app.signIn('employee', ENTRY);
  await expect(entry).toContainText('Total Present Days');
  await addTask(entry, 'Ledgers');
  for (const [reply, toast] of [
    [-1, 'Something Went Wrong'],
    ['The month is closed', 'The month is closed'],
    [() => refuse(500, 'Database is busy'), 'Database is busy'],
  ] as const) {
    company.answer(INSERT, reply);
    await save(entry);
    await app.toast(toast);
    await expect(entry.getByLabel('Enter Task')).toHaveValue('Ledgers');
  }
});

for (const action of [EMPLOYEE, ATTENDANCE]) {
  test(`says that ${action} has failed, and saves nothing`, async ({ app, company }) => {
    company.fail(action, 500);
    const entry = app.screen(ENTRY);
    await app.signIn('employee', ENTRY);
    await expect(entry.getByText('Something Went Wrong')).toBeVisible();
    await addTask(entry, 'Ledgers');
    await save(entry);
    await app.toast('Something Went Wrong');
    expect(company.calls(INSERT)).toEqual([]);
  });
}
