import { expect, test } from '../company-test';
import { button, tappableCards } from '../locators';
import { WRONG } from '../names';

const TIMESHEET = 'MeetingDetails/GetMeetingDetailsDatewiseForMobileApp';

const march = {
  Table: [
    { ID: 1, MeetingTime: '2024-03-10T10:00:00', MeetingType: 'Project', DepartmentProjectOther: 'Tower B' },
    { ID: 2, MeetingTime: '2024-03-04T19:00:00Z', MeetingType: 'Other', DepartmentProjectOther: null },
  ],
  Table1: [
    { MeetingID: '1', Description: 'Slab cycle' },
    { MeetingID: 3, Description: 'Of another meeting' },
  ],
  Table2: [
    { ID: 7, Description: 'Order steel', MeetingDate: '2024-03-05', LastModifiedDate: '2024-03-09T09:00:00' },
    { ID: 8, Description: 'Call the client', MeetingDate: null, LastModifiedDate: '2024-03-07T16:20:00' },
    { ID: 9, Description: 'Close the books', MeetingDate: '2024-04-30', StatusID: 1, ActionTaken: 'Begun' },
  ],
};

test.beforeEach(async ({ company, page }) => {
  await page.clock.setFixedTime('2024-03-10T09:00:00+05:30');
  company.answer(TIMESHEET, march);
});

test('days carry dots by local time, and a meeting opens with its own agenda', async ({ app, company }) => {
  await app.signIn('engineer', 'MeetingTimesheet');
  const calendar = app.screen('MeetingTimesheet');
  await expect(tappableCards(calendar)).toHaveText([/Project - Tower B/]);
  expect(company.calls(TIMESHEET).map(({ args }) => args)).toEqual([{ date: 'null', userId: '6' }]);
  await expect(button(calendar, '5, meetings, tasks').locator('.dot')).toHaveCount(2);
  await expect(button(calendar, '7, tasks').locator('.red.dot')).toBeVisible();
  await expect(button(calendar, '10, meetings').locator('.dot')).toHaveCount(0);
  await expect(calendar.locator('.dot')).toHaveCount(3);

  await tappableCards(calendar).click();
  const details = app.screen('MeetingDetails');
  await expect(details.locator('headed-card')).toHaveText([
    /10 Mar 24/,
    /^Agenda Details\s*Meeting Agenda\s:\s+Slab cycle\s*$/,
  ]);
  await button(details, 'Back').click();

  await button(calendar, '5, meetings, tasks').click();
  await expect(tappableCards(calendar)).toHaveText([/Other -\s*$/, /Order steel/]);
  await tappableCards(calendar).first().click();
  await expect(details.locator('headed-card')).toHaveText([/05 Mar 24/]);
});

test('another month lists nothing and asks nothing; a saved task stays in sight', async ({
  app,
  company,
}) => {
  company.answer('MeetingDetails/UpdateMeetingTask', '5');
  await app.signIn('engineer', 'MeetingTimesheet');
  const calendar = app.screen('MeetingTimesheet');
  await expect(tappableCards(calendar)).toHaveCount(1);
  await button(calendar, 'Next month').click();
  await expect(calendar.getByText('April 2024')).toBeVisible();
  await expect(tappableCards(calendar)).toHaveCount(0);
  await button(calendar, 'Previous month').click();
  await expect(calendar.getByText('March 2024')).toBeVisible();
  await expect(tappableCards(calendar)).toHaveCount(0);
  expect(company.calls(TIMESHEET)).toHaveLength(1);

  await button(calendar, '7, tasks').click();
  await tappableCards(calendar).click();
  const task = app.screen('TaskDetails');
  await task.getByRole('textbox').fill('Called');
  await expect(button(task, 'Submit')).toBeDisabled();
  await task.getByRole('radio', { name: 'Pending' }).click();
  await button(task, 'Submit').click();
  await app.answer('Are you sure to submit Task Details ?');
  await expect.poll(() => company.calls(TIMESHEET).length).toBe(2);
  await expect(tappableCards(calendar)).toHaveText([/Call the client/]);
});

test('a task that a colleague has finished a minute ago opens as he left it', async ({
  app,
  company,
  page,
}) => {
  const calendar = app.screen('MeetingTimesheet');
  await app.signIn('engineer', 'MeetingTimesheet');
  await button(calendar, '5, meetings, tasks').click();
  const [, task] = await tappableCards(calendar).all();
  const [steel, ...others] = march.Table2;
  company.answer(TIMESHEET, { ...march, Table2: [{ ...steel, ActionTaken: 'Ordered' }, ...others] });
  await page.clock.setFixedTime('2024-03-10T09:01:01+05:30');
  await task.click();
  await expect(app.screen('TaskDetails').getByRole('textbox')).toHaveValue('Ordered');
});

test('a failed load says so below the calendar', async ({ app, company }) => {
  company.fail(TIMESHEET, 500);
  await app.signIn('engineer', 'MeetingTimesheet');
  await expect(app.screen('MeetingTimesheet').locator('load-notice')).toContainText(WRONG);
});
