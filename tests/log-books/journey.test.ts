import { dayFirst } from '../../company/model/clock';
import { expect, test } from '../company-test';
import { button, field, tapSegment } from '../locators';
import { TOLD } from '../names';
import {
  beginWork,
  choice,
  chooseMachine,
  chooseType,
  daysAgo,
  enterShift,
  INSERT,
  pickTimes,
  saveDraft,
  saveRow,
  section,
  STATUS,
  submit,
  unfold,
  UPDATE,
} from './steps';

const CODE = 'LOG/2026/0307';

test('a machine’s day goes from a draft to its last approver, and the next day follows it', async ({
  app,
  company,
}) => {
  test.setTimeout(180_000);
  const home = app.screen('Tabs1Component');
  const menu = app.screen('OperatorLogBookDashboard');
  const form = app.screen('OperatorLogBook');
  const list = app.screen('ViewLogBook');
  const approvals = app.screen('LogbookApprovals');
  const detail = app.screen('LogbookApprovalDetails');
  const idle = field(form, 'Idle Hours');
  company.people.engineer.user.ProjectID = 102;

  await test.step('the engineer enters the day', async () => {
    await app.signIn('engineer');
    await home.getByRole('button', { name: 'Operator Log Book' }).click();
    await menu.getByText('Add Log Book').click();
    await chooseMachine(app, daysAgo(1), 'Cranes', 'Mobile Crane 7');
    await expect(form.getByText('Last Log Entry Date - Not Found')).toBeVisible();
    await enterShift(app);
    await expect(idle).toHaveValue('9.30');
    await app.select(form, 'Lunch Hours', '1.30 hours');
    await expect(idle).toHaveValue('8.00');

    for (const [meter, closing] of [
      ['Hour Meter', '1481.5'],
      ['Kilometres', '20310'],
    ]) {
      await form.getByRole('button', { name: meter }).click();
      await app.screen('MeterReading').getByLabel('Closing').fill(closing);
      await saveRow(app.screen('MeterReading'));
    }

    const work = await beginWork(app, 'Unloading trucks', '08:00', '09:05');
    await expect(field(work, 'Working Hours')).toHaveValue('1.05');
    await work.getByLabel('Output').fill('12.5');
    await app.select(work, 'UOM', 'Tonne');
    await saveRow(work);
    await expect(idle).toHaveValue('6.55');
    await saveRow(await beginWork(app, 'Lifting shuttering and steel', '10:00', '14:00'));

    const breakdown = app.screen('BreakdownDetails');
    await button(section(form, 'Breakdown'), 'ADD').click();
    await chooseType(app, 'BreakDown');
    await app.select(breakdown, 'Reason', 'Hydraulic leak');
    await pickTimes(app, breakdown, '15:00', '15:45');
    await app.select(breakdown, 'Sub Part Name', 'Hydraulic pump');
    await saveRow(breakdown);
    await expect(idle).toHaveValue('2.10');

    await saveDraft(app);
    await app.toast('Operator Log Book Draft saved Successfully');
    await expect(form).toHaveCount(0);
  });

  const ofRow = { ID: 0, LogBookHeaderID: 0, RowState: 2, ApprovalStates: 2, UserID: 6 };
  const ofReading = { ...ofRow, EquipmentID: 422, EquipmentCategoryID: 71, Remarks: '' };
  const ofWork = { ...ofRow, ProjectID: 102, IsChanged: false };
  expect(company.calls(INSERT)[0].body).toEqual({
    ID: 0,
    LogBookCode: 0,
    EquipmentCategoryID: 71,
    LogBookDate: daysAgo(1),
    ProjectID: 102,
    EquipmentID: 422,
    StartTime: '08:00',
    EndTime: '17:30',
    Remarks: null,
    StateID: 2,
    EntityID: 10437,
    IdleHours: '2.10',
    LunchHours: '1.30',
    OperatorID: 601,
    OperatorID2: null,
    IsNoWorkDone: false,
    ApprovalStates: 1,
    UserID: 6,
    OldEntity: {},
    readingCapturingDetails: [
      { ...ofReading, ReadingID: 1, Openning: 1475, Closing: '1481.5' },
      { ...ofReading, ReadingID: 2, Openning: 20310, Closing: '20310' },
    ],
    workDescriptionDetails: [
      {
        ...ofWork,
        FromTime: '08:00',
        ToTime: '09:05',
        WorkDownHours: '1.05',
        WorkDescriptionID: 13,
        Description: 13,
        ReadingID: 41,
        MachineOutput: '12.5',
      },
      {
        ...ofWork,
        FromTime: '10:00',
        ToTime: '14:00',
        WorkDownHours: '4.00',
        WorkDescriptionID: 11,
        Description: 11,
        ReadingID: 0,
      },
    ],
    inHouseDetails: [],
    breakDownDetails: [
      {
        ...ofRow,
        FromTime: '15:00',
        ToTime: '15:45',
        SpentHours: '0.45',
        ReasonID: 81,
        Reason: 'Hydraulic leak',
        TypeID: '1',
        SubPartID: 91,
        SubPartName: 'Hydraulic pump',
      },
    ],
  });
  const id = company.approvals.all('Operator Logbook').at(-1)!.ProgramRowID;

  await test.step('he reopens the draft and submits it', async () => {
    await menu.getByText('View Log Book').click();
    await tapSegment(list, 'Draft');
    await list.getByText(CODE).click();
    await expect(choice(form, 'Select Equipment Name')).toHaveText('Mobile Crane 7');
    await expect(choice(form, 'Lunch Hours')).toHaveText('1.30 hours');
    await expect(field(form, 'Select Date')).toHaveValue(dayFirst(daysAgo(1)));
    await expect(field(form, 'Select Date')).toBeDisabled();
    await expect(field(form, 'Select Operator Name(Day Shift)')).toHaveValue('Ramesh Yadav');
    await expect(idle).toHaveValue('2.10');
    await expect(form.locator('fold-section .heading')).toHaveText([
      'Meter Reading - 2',
      'Work-2',
      'Breakdown & Maintenance. - 1',
    ]);
    await submit(app);
    await app.choose('Select Next Approver', 'Priya Nair');
    await app.toast('Logbook Added Successfully');
    await expect(list.getByText('No Operator LogBook Found')).toBeVisible();
  });

  const { body } = company.calls(UPDATE)[0];
  expect(body).toMatchObject({ ID: id, ApprovalStates: 3, LogBookDate: `${daysAgo(1)}T00:00:00` });
  expect(body).not.toHaveProperty('LogBookCode');
  expect(body.readingCapturingDetails[0]).toMatchObject({
    LogBookHeaderID: id,
    Closing: 1481.5,
    RowState: 4,
  });
  expect(company.calls('Common/GetNextApprover')[0].path).toBe('Common/GetNextApprover/0/102/10437/6');
  expect(company.calls(STATUS)[0].path).toBe(`${STATUS}/${id}/102/10437/3/null/6/8`);

  await test.step('the approvers pass it on', async () => {
    const trail = app.screen('LogbookAuditTrail');
    await app.signIn('bothWings');
    await home.getByRole('button', { name: 'Operator Logbook' }).click();
    await button(approvals, 'Audit Trail').click();
    await expect(trail.locator('.card')).toHaveText([/Priya Nair.*Awaiting Approval/]);
    await button(trail, 'Back').click();
    await approvals.getByText(CODE).click();
    await unfold(detail, 'Work Description Details - (2)');
    await expect(detail.locator('.part').first()).toContainText(
      /Unloading trucks.*1\.05.*12\.5.*MT.*Metro Line 4/,
    );
    await button(detail, 'Approve').click();
    await app.toast('Logbook Approved Successfully');
    await expect(approvals).toHaveCount(0);
    await expect(home.getByRole('button', { name: 'Operator Logbook' })).toHaveCount(0);

    await app.signIn('secondApprover', 'LogbookApprovals');
    await approvals.getByText(CODE).click();
    await button(detail, 'Approve').click();
    await app.toast('No Logbook Approvals Found');
    expect(company.calls(TOLD)).toEqual([]);
  });

  await test.step('it stands under Approved, and its day is taken', async () => {
    await app.signIn('engineer', 'ViewLogBook');
    await expect(list.locator('.card')).toHaveText([new RegExp(CODE)]);

    await app.open('OperatorLogBook');
    await chooseMachine(app, daysAgo(1), 'Cranes', 'Mobile Crane 7');
    await app.toast('Log Book already exists for this Equipment on this Date');
    await expect(field(form, 'Select Date')).toHaveValue('');
    await app.pick(form, 'Select Date', daysAgo(0));
    await expect(form.getByText(`Last Log Entry Date - ${dayFirst(daysAgo(1))}`)).toBeVisible();
    await unfold(form, 'Previous Log Book Details');
    await expect(section(form, 'Previous')).toContainText(/LOG\/2026\/0307.*Closing :\s*1481.5/);
    await expect(form.getByRole('button', { name: 'Hour Meter' })).toContainText(/Opening :\s*1481.5/);
    await expect(field(form, 'Select Date')).toHaveValue(dayFirst(daysAgo(0)));
  });
});
