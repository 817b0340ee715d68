import { expect, posted, test } from '../company-test';
import { button, tappableCards, tapSegment } from '../locators';
import { NASHIK, PUNE, THANE, TOLD, WRONG } from '../names';
import {
  APPROVERS,
  chooseDestination,
  enterTrip,
  expectFigures,
  field,
  formOf,
  INSERT,
  send,
  STEP,
  UPDATE,
  waitingClaim,
} from './claim-form';

const DISTANCE = 'EmployeeConveyance/GetConveyanceDataForMobile';
const OWN = 'EmployeeConveyance/GetEmployeeConveyance';

test('a claim is posted with its uploaded photo and handed to the approver', async ({ app, company }) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  await expect(button(form, 'Submit')).toBeDisabled();
  await expect(button(form, 'Add File')).toBeDisabled();
  await enterTrip(app);
  await expect(field(form, 'Amount')).not.toBeEditable();
  await field(form, 'Extra KM').fill('-2,5');
  await expectFigures(form, '148', '145.5', '1309.5');
  await field(form, 'Extra KM').fill('2.5');
  await app.addPhoto(form, 'toll.png', 'Add File');
  await button(form, 'Submit').click();
  await app.toast('Please upload all the files first.');
  await app.upload(form, 'toll.png');
  await send(app);
  await app.toast('Please Enter Remarks');
  await field(form, 'Remark').fill('Diversion');
  await send(app);

  await expect(app.screen('Conveyance').nth(1).locator('.card').first()).toContainText('05/03/2021');
  expect(company.calls(INSERT).map(({ body }) => Object.entries(body))).toEqual([
    Object.entries({
      ID: 0,
      EmployeeID: 509,
      TypeID: 1,
      FromProjectID: 101,
      ToProjectID: 102,
      FromProject: null,
      ToProject: null,
      MappedKM: 148,
      ExtraKM: '2.5',
      TotalKM: 150.5,
      ModeID: 2,
      Purpose: 'Formwork review',
      Rate: 9,
      Amount: 1354.5,
      Remarks: 'Diversion',
      VisitDate: '2021-03-05T00:00:00.000Z',
      StateID: 2,
      UserID: 9,
      IsDisapproved: 0,
      DocumentName: '1_toll.png',
      DocumentContentType: 'image/png',
      DocumentPath: '~/UploadedFiles/Conveyance/1_toll.png',
    }),
  ]);
  const id = company.approvals.all('Conveyance').at(-1)!.ProgramRowID;
  expect(company.calls(APPROVERS).map(({ path }) => path)).toEqual([`${APPROVERS}/0/101/14652/9`]);
  expect(company.calls(STEP).map(({ path }) => path)).toEqual([`${STEP}/${id}/101/14652/3/null/9/10`]);
  await expect
    .poll(() => posted(company, TOLD))
    .toEqual([
      {
        AssignedTo: 10,
        NotificationCategory: 'New Conveyance Approval',
        NotificationContent: 'Rohan Joshi has filled Conveyance. Conveyance is waiting for your approval',
        UserID: 9,
      },
    ]);

  await button(app.screen('Conveyance').nth(1), 'Back').click();
  await expect(field(form, 'Purpose')).toHaveValue('');
  await expect(app.fileLine(form, 'toll.png')).toHaveCount(0);
  await expectFigures(form, '0', '0', '0');
});

test('a pair of projects without a distance is never claimed with the km of the former pair', async ({
  app,
  company,
}) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  await enterTrip(app);
  for (const [reply, project, toast] of [
    [() => Response.error(), NASHIK, WRONG],
    [{ Table: [] }, NASHIK, WRONG],
    [{ Table: [{ KM: 0 }] }, NASHIK, 'Project Distance Mapping Not Found'],
    [{ Table: [{ KM: 7 }] }, PUNE, 'From Project and ToProject cannot be same !!'],
    [() => Response.error(), PUNE, 'From Project and ToProject cannot be same !!'],
  ] as const) {
    company.answer(DISTANCE, reply);
    await chooseDestination(app, project);
    await app.toast(toast);
    await expectFigures(form, '0', '0', '0');
    company.mend(DISTANCE);
    await chooseDestination(app, THANE);
    await expectFigures(form, '148', '148', '1332');
  }
  await app.select(form, 'Select Conveyance Type', 'Other');
  await expectFigures(form, '0', '0', '0');
  await expect(field(form, 'From')).toBeVisible();

  company.answer(DISTANCE, { Table: [] });
  await app.select(form, 'Select Conveyance Type', 'Project To Project');
  await app.select(form, 'From Project', PUNE);
  await chooseDestination(app, NASHIK);
  await field(form, 'Extra KM').fill('30');
  await field(form, 'Remark').fill('By the ring road');
  await send(app);
  await expect(app.screen('Conveyance')).toHaveCount(2);
  expect(company.calls(INSERT)[0].body).toMatchObject({ MappedKM: 0, TotalKM: 30, Amount: 270 });
});

test('a distance that failed is asked for again by the same choice, and by the save', async ({
  app,
  company,
}) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  await enterTrip(app);
  company.fail(DISTANCE);
  await chooseDestination(app, NASHIK);
  await app.toast(WRONG);
  const asked = () => company.calls(DISTANCE).length;
  let before = asked();
  await chooseDestination(app, NASHIK);
  await expect.poll(asked).toBeGreaterThan(before);
  before = asked();
  await button(form, 'Submit').click();
  await expect.poll(asked).toBeGreaterThan(before);
  expect(company.calls(APPROVERS)).toEqual([]);
  company.mend(DISTANCE);
  await send(app);
  await expect(app.screen('Conveyance')).toHaveCount(2);
  expect(company.calls(INSERT)[0].body).toMatchObject({ MappedKM: 212, Amount: 1908 });
});

test('a distance that arrives after the choice has changed is dropped', async ({ app, company, page }) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  const cover = page.getByText('Loading Projects');
  await enterTrip(app);
  for (const [label, choice, km, amount] of [
    [/^\s*To Project/, THANE, '148', '1332'],
    ['Select Conveyance Type', 'Other', '0', '0'],
  ] as const) {
    const answer = company.hold(DISTANCE, { toProjectId: '103' });
    await chooseDestination(app, NASHIK);
    await expect(cover).toBeVisible();
    // No finger gets past the waiting text, so these taps are handed to their elements.
    await form.locator('choice-field', { hasText: label }).locator('ion-select').dispatchEvent('click');
    await page.locator('ion-popover').getByText(choice, { exact: true }).dispatchEvent('click');
    await expect(page.locator('ion-popover')).toHaveCount(0);
    await expect(cover).toHaveCount(1);
    answer();
    await expect(cover).toHaveCount(0);
    await expectFigures(form, km, km, amount);
  }
});

test('a saved claim that is not handed on is neither saved again nor left without a word', async ({
  app,
  company,
  page,
}) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  await enterTrip(app);
  company.answer(INSERT, 'The month is closed');
  await send(app);
  await app.toast('The month is closed');
  company.mend(INSERT);
  company.answer(STEP, 'The workflow is being changed');
  await send(app);
  await app.toast('The workflow is being changed');
  await button(form, 'Back').click();
  await app.answer('it can no longer be sent', 'Stay');
  company.mend(STEP);
  await button(form, 'Submit').click();

  await expect(app.screen('Conveyance')).toHaveCount(2);
  expect(await page.locator('ion-alert').count()).toBe(0);
  expect([company.calls(INSERT).length, company.calls(UPDATE).length]).toEqual([2, 0]);
  expect(company.approvals.all('Conveyance').at(-1)).toMatchObject({ turn: 10 });
});

test('a corrected claim is never opened with its old figures again', async ({ app, company }) => {
  const list = app.screen('ConveyanceApproval');
  const form = formOf(app);
  const { ProgramRowID } = waitingClaim(company);
  company.approvals.find(ProgramRowID as number)!.turn = 9;
  await app.signIn('employee', 'ConveyanceApproval');
  await tappableCards(list).first().click();
  await field(form, 'Purpose').fill('Slab inspection');
  company.fail(STEP, 500);
  const answer = company.hold('EmployeeConveyance/GetConveyanceApprovals');
  await send(app, 'Update');
  await app.toast(WRONG);
  await button(form, 'Back').click();
  await app.answer('Not sent', 'Leave');
  await expect(tappableCards(list)).toHaveClass(/outdated/);
  answer();
  await expect(tappableCards(list)).not.toHaveClass(/outdated/);
  await tappableCards(list).first().click();
  await expect(field(form, 'Purpose')).toHaveValue('Slab inspection');
});

test('nothing is saved until it is known who approves; an empty table means nobody', async ({
  app,
  company,
}) => {
  await app.signIn('bothWings', 'Conveyance');
  await enterTrip(app);
  await send(app);
  await app.choose('Select Next Approver');
  await app.toast('Please Select Next Approver');
  for (const [reply, toast] of [
    [{ Table: [{ UserID: 0 }] }, 'Approval Workflow not defined to approve this transaction'],
    [{}, WRONG],
  ] as const) {
    company.answer(APPROVERS, reply);
    await send(app);
    await app.toast(toast);
  }
  expect(company.calls(INSERT)).toEqual([]);

  company.answer(APPROVERS, { Table: [] });
  await send(app);
  await expect.poll(() => company.calls(TOLD).map(({ body }) => body.AssignedTo)).toEqual([0]);
  expect(company.calls(STEP)[0].args['nextApproverId']).toBe('0');
});

test('a stored claim keeps its figures and its day, and shows a new photo', async ({ app, company }) => {
  const claim = {
    ...waitingClaim(company),
    VisitDate: '2021-03-05T00:00:00',
    TypeID: '1',
    ModeID: 3,
    Amount: 777,
  };
  await app.signIn('employee', 'Conveyance', { EditTransaction: claim });
  const form = formOf(app);
  await expect(form.locator('choice-field')).toContainText(['Project To Project', PUNE, NASHIK, 'Bus']);
  await expect(field(form, 'Visit Date')).toBeDisabled();
  await expectFigures(form, '212', '226', '777');
  await expect(form.locator('file-picture img')).toHaveAttribute('src', /Conveyance\/toll%20receipt.png$/);
  await field(form, 'Amount').fill('640');

  await app.addPhoto(form, 'ticket.png', 'Add File');
  await expect(form.locator('file-picture img')).toHaveJSProperty('naturalWidth', 1);
  await button(form, 'Update').click();
  await app.toast('Please upload all the files first.');
  await button(app.fileLine(form, 'ticket.png'), 'Delete').click();
  await app.answer('Are you sure delete this Image?');
  company.answer(UPDATE, 'Locked');
  await send(app, 'Update');

  await app.toast('Conveyance Details Not Updated');
  expect(company.calls(UPDATE)[0].body).toMatchObject({
    ID: waitingClaim(company)['ProgramRowID'],
    VisitDate: '2021-03-05T00:00:00.000Z',
    ExtraKM: 14,
    Rate: 9,
    Amount: '640',
    DocumentName: null,
    DocumentContentType: null,
    DocumentPath: null,
  });
  expect([...company.calls(DISTANCE), ...company.calls(STEP)]).toEqual([]);
});

test('a claim that was sent is told as sent, also where the list that opens then does not load', async ({
  app,
  company,
}) => {
  await app.signIn('employee', 'Conveyance');
  await enterTrip(app);
  company.fail(OWN);
  await send(app);
  await expect(app.screen('Conveyance').last().locator('card-list')).toContainText(WRONG);
  expect(await app.toasted()).toEqual(['Conveyance Applied Successfully']);
});

test('"View" fetches at every tap, and the form stays as it was left', async ({ app, company }) => {
  await app.signIn('employee', 'Conveyance');
  const form = formOf(app);
  await enterTrip(app);
  await tapSegment(form, 'View');
  await expect(form.locator('.card')).toHaveText([/Car.*Pune.*Nashik.*226.*2034/s, /GST Bhavan/]);
  await expect(button(form, 'Submit')).toHaveCount(0);
  company.fail(OWN);
  await tapSegment(form, 'View');
  await expect(form.locator('card-list')).toContainText(WRONG);
  company.answer(OWN, []);
  await tapSegment(form, 'View');
  await app.toast('No Conveyance Records Found');

  await tapSegment(form, 'Apply');
  await expectFigures(form, '148', '148', '1332');
  await expect(form).toContainText(THANE);
  await expect(button(form, 'Submit')).toBeEnabled();
});
