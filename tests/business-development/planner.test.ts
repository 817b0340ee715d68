import { expect, test } from '../company-test';
import { button, field, tap } from '../locators';
import { WRONG } from '../names';
import { save } from './steps';

const PLANNING = 'BD/GetLeadProfilePlanningByUserID';

const lateCall = {
  ID: 11,
  LeadID: 4,
  LeadName: 'Late call',
  LeadProfileName: 'Nitin Gokhale',
  Designation: null,
  FromTime: '2026-02-05T23:30:00',
  ToTime: '2026-02-06T01:05:00',
  ReminderRequired: 1,
  AssginToIDs: '7, 9',
  AssignedTo: 'Asha, Dev',
  ActualDate: '2026-02-05T00:00:00',
  ActualToTime: 'after dinner',
};

test('a grey day leads to an activity whose actuals show on reopening', async ({ app, company }) => {
  const calendar = app.screen('ActivityTimesheet');
  const [day, form] = [app.screen('TimeSheetEventModal'), app.screen('ActivityPlannerDetails')];
  await app.signIn('approver', 'ActivityTimesheet');
  await button(calendar, '5, activities').click();
  await expect(day.locator('.card')).toContainText(['Present the precast method', 'Call about the site']);
  await tap(day, /Call about the site visit/);
  await field(form, 'Information Shared').fill('Rates');
  await save(app, form);

  await tap(day, 'Close');
  await button(calendar, '5, activities').click();
  await tap(day, /Call about the site visit/);
  await expect(field(form, 'Information Shared')).toHaveValue('Rates');
  await field(form, 'Remarks').fill('Keen');
  await save(app, form);
  expect(company.calls('BD/UpdateLeadPlanning')[1].body).toMatchObject({
    InformationShared: 'Rates',
    Remarks: 'Keen',
  });
});

test('an activity lies on the day of its start, and goes back as it came', async ({ app, company, page }) => {
  const { UserID } = company.people.approver.user;
  const calendar = app.screen('ActivityTimesheet');
  const [day, form] = [app.screen('TimeSheetEventModal'), app.screen('ActivityPlannerDetails')];
  await page.clock.install({ time: new Date('2026-02-10T10:00:00+05:30') });
  company.answer(PLANNING, [lateCall, { ID: 12, FromTime: null }]);
  await app.signIn('approver', 'ActivityTimesheet');
  await expect(calendar.locator('.grey')).toHaveText(['5']);
  await button(calendar, '6').click();
  await button(calendar, '5, activities').click();
  await expect(day.getByRole('heading')).toHaveText('05 Feb 26');
  await expect(day.locator('.entry > *')).toHaveText([
    '11:30',
    'Late call',
    'to',
    'Nitin Gokhale - ()',
    '1:05',
    'Assigned to : Asha, Dev',
  ]);

  await tap(day, /Late call/);
  for (const text of ['05/02/26', '01:05', 'Reminder Required : No']) await expect(form).toContainText(text);
  await expect(field(form, 'Actual Date')).toHaveValue('05 Feb 26');
  await app.pick(form, 'Actual Start Time', '23:45');
  await app.select(form, 'Lead Status', 'Followup Required');
  await app.pick(form, 'Due Date', '2026-03-02');
  await save(app, form);
  await app.toast('Lead Planning Updated Successfully');
  expect(company.calls('BD/UpdateLeadPlanning')[0].body).toEqual({
    ID: 11,
    LeadID: 4,
    Description: 'Late call',
    ReminderRequired: 1,
    StartTime: lateCall.FromTime,
    EndTime: lateCall.ToTime,
    PlanningDate: '2026-2-5',
    ActualDate: lateCall.ActualDate,
    ActualFromTime: '23:45',
    ActualToTime: 'after dinner',
    ActivityTypeID: null,
    InformationShared: null,
    InformationCollected: null,
    LeadStatusID: 3,
    DueDate: '2026-03-02',
    Remarks: null,
    UserID,
    assginmentDetails: ['7', ' 9'].map((AssginTOID) => ({ ID: 0, LeadPlanningID: 4, AssginTOID, UserID })),
  });
});

test('actuals that were refused stay in the form, but do not reach the entry', async ({ app, company }) => {
  const [day, form] = [app.screen('TimeSheetEventModal'), app.screen('ActivityPlannerDetails')];
  company.answer('BD/UpdateLeadPlanning', 'true');
  await app.signIn('approver', 'ActivityTimesheet');
  await tap(app.screen('ActivityTimesheet'), /18, activities/);
  await tap(day, /Hand over/);
  await field(form, 'Remarks').fill('Keen');
  await tap(form, 'Save');
  await app.answer('Are you sure to submit Lead Profile?');
  await app.toast(WRONG);
  await expect(field(form, 'Remarks')).toHaveValue('Keen');
  await tap(form, 'Cancel');
  await expect(form).toHaveCount(0);
  await tap(day, /Hand over/);
  await expect(field(form, 'Remarks')).toHaveValue('');
});

test('a planner that failed to load does not pass for a free month', async ({ app, company }) => {
  company.fail(PLANNING, 500, []);
  await app.signIn('approver', 'ActivityTimesheet');
  await expect(app.screen('ActivityTimesheet')).toContainText(WRONG);
});
