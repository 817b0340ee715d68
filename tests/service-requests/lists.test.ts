import { expect, test } from '../company-test';
import { button, card } from '../locators';
import { THANE, WRONG } from '../names';
import { addAssignee, saveAssignees } from './steps';

const PROJECTS = 'Common/GetProjectsByCompanywiseAndPagewiseUserID';

test('without the right, the own project is listed and nothing can be assigned', async ({ app, company }) => {
  await app.signIn('engineer', 'ViewServiceRequest');
  const [list, details] = [app.screen('ViewServiceRequest'), app.screen('ViewServiceRequestDetails')];
  await expect(list.locator('.card.tappable')).toHaveCount(4);
  await expect(list).not.toContainText('Assign');
  await card(list, 'SR/101/0212').click();
  await expect(button(details, 'Assigned Mechanic - (1)')).toBeVisible();
  await expect.poll(() => company.calls(PROJECTS).length).toBe(3);
  await expect(button(details, 'Assign Mechanic')).toHaveCount(0);
});

test('where the answer about the right got lost, choosing the project once more brings the links', async ({
  app,
  company,
}) => {
  const list = app.screen('ViewServiceRequest');
  company.answer(PROJECTS, () =>
    company.calls(PROJECTS).length === 1 ? company.projects : Response.error(),
  );
  await app.signIn('bothWings', 'ViewServiceRequest');
  await expect(card(list, 'SR/102/0215')).toBeVisible();
  await app.rest();
  await expect(list).not.toContainText('Assign');
  company.mend(PROJECTS);
  await app.select(list, 'Select Project', THANE);
  await expect(button(list, 'Assign Mechanic')).toBeVisible();
});

test('each project starts with the own requests, and one that fails shows no cards', async ({
  app,
  company,
}) => {
  await app.signIn('bothWings', 'ViewServiceRequest');
  const list = app.screen('ViewServiceRequest');
  await expect(list.locator('.card.tappable')).toHaveText([/SR\/102\/0215.*Assign Mechanic/]);
  await app.select(list, 'Select Creator', 'Created by All');
  await app.select(list, 'Select Project', 'Lakeview Towers, Pune');
  await expect(list).toContainText('No Service Request Found');
  await app.select(list, 'Select Creator', 'Created by All');
  await expect(list.locator('button.link')).toHaveText([
    'Assign Machinery',
    'Assign Manpower',
    'Assign Mechanic',
  ]);

  await list.locator('button.link').first().click();
  await button(app.screen('AssignMechanic'), 'Cancel').click();
  await expect(list).toBeVisible();
  await expect(app.screen('ViewServiceRequestDetails')).toHaveCount(0);

  company.fail('ServiceRequest/GetServiceRequestByProject', 500);
  await app.select(list, 'Select Project', 'City Hospital, Nashik');
  await expect(list).toContainText(WRONG);
  await expect(list.locator('.card.tappable')).toHaveCount(0);
});

test('without its projects the list has failed, until a tap on the choice brings them', async ({
  app,
  company,
}) => {
  company.fail(PROJECTS);
  await app.signIn('bothWings', 'ViewServiceRequest');
  const list = app.screen('ViewServiceRequest');
  await expect(list).toContainText(WRONG);
  expect(company.calls('ServiceRequest/GetServiceRequestByProject')).toEqual([]);
  company.mend(PROJECTS);
  await list.locator('project-select').click();
  await expect(card(list, 'SR/102/0215')).toBeVisible();
});

test('the unassigned list keeps what it was handed when its fetch fails, not when nothing is left', async ({
  app,
  company,
}) => {
  const handed = { ServiceRequests: [{ ID: 1, RequestCode: 'SR/1', ServiceTypeID: 4 }] };
  const list = app.screen('UnAssignedServiceRequest');
  company.fail('Dashboard/GetUnassignedServiceRequest', 500);
  await app.signIn('approver', 'UnAssignedServiceRequest', handed);
  await expect(list).toContainText(WRONG);
  await expect(card(list, 'SR/1')).toContainText('Assign Mechanic');

  company.answer('Dashboard/GetUnassignedServiceRequest', 'No records found');
  const answer = company.hold('Dashboard/GetUnassignedServiceRequest');
  await app.open('UnAssignedServiceRequest', handed);
  await expect(card(list, 'SR/1')).toBeVisible();
  answer();
  await expect(card(list, 'SR/1')).toHaveCount(0);
});

test('a request that was assigned by its link waits for its new row', async ({ app, company }) => {
  const list = app.screen('UnAssignedServiceRequest');
  await app.signIn('approver', 'UnAssignedServiceRequest');
  const [assigned, other] = ['SR/101/0213', 'SR/101/0214'].map((code) => card(list, code));
  await button(assigned, 'Assign Mechanic').click();
  await button(app.screen('AssignMechanic'), 'Add Manpower').click();
  await addAssignee(app, 'Manpower', 'sal', 'Salim Ansari');
  const answer = company.hold('Dashboard/GetUnassignedServiceRequest');
  await saveAssignees(app);
  await expect(app.screen('AssignMechanic')).toHaveCount(0);
  await expect(assigned).toContainClass('outdated');
  await expect(other).not.toContainClass('outdated');
  answer();
  await expect(assigned).toHaveCount(0);
});

test('a failed list of own requests does not say that none is assigned', async ({ app, company }) => {
  const list = app.screen('ViewAssignedServiceRequest');
  await app.signIn('secondMechanic', 'ViewAssignedServiceRequest');
  await app.toast('No Service Request has been assigned to you.');
  company.fail('ServiceRequest/GetAssignedServiceRequest');
  await app.open('ViewAssignedServiceRequest');
  await expect(list).toContainText(WRONG);
  await expect(list).not.toContainText('No Service Request');
});

test('the details show 0 and the empty text, and a failed load is no empty history', async ({
  app,
  company,
}) => {
  company.fail('ServiceRequest/GetServiceRequestByID', 500);
  const ServiceRequest = {
    ID: 211,
    ServiceTypeID: 1,
    CreatedDate: '2024-03-05T14:05:00',
    Remarks: '',
    RepairDuration: 0,
    ProductName: null,
  };
  await app.signIn('approver', 'ViewServiceRequestDetails', { ServiceRequest });
  const details = app.screen('ViewServiceRequestDetails');
  await expect(details).toContainText(WRONG);
  await expect(details).not.toContainText('Repair History');
  await expect(details.locator('collapsing-header .cell')).toHaveText([
    'Project Name :',
    'Request Code :',
    'Type Name :',
    'Created Date : 05/03/24 02:05',
    'Remarks :',
    'Created By :',
    'Repair Duration : 0 hours',
  ]);
});
