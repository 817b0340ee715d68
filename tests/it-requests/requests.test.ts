import { type App, expect, posted, test } from '../company-test';
import { button, tappableCards } from '../locators';
import { WRONG } from '../names';

const section = (app: App, group: string, heading: string) =>
  app.screen('SRDashboard').getByRole('region', { name: group }).getByRole('button', { name: heading });

const DASHBOARD = 'ITServiceRequest/GetITServiceRequestforDB';
const LIST = 'ITServiceRequest/GetITServiceRequests';

async function fillRequest(app: App) {
  const form = app.screen('ITServiceRequest');
  await app.select(form, 'Select Request Type', 'Incident');
  await app.select(form, 'Select Departments', 'ERP Support');
  await app.select(form, 'Select Primary Category', 'User Access');
  await app.select(form, 'Select Secondary Category', 'Project Rights');
  await form.getByRole('textbox', { name: 'Select Subject' }).fill('Thane is missing');
  await app.select(form, 'Select Priority', 'High');
  await expect(button(form, 'Add File')).toBeDisabled();
  await app.select(form, 'Select Assigned Person', 'Anita Deshmukh');
}

async function submitRequest(app: App) {
  await button(app.screen('ITServiceRequest'), 'Submit').click();
  await app.answer('Are you sure to submit Service Request?');
}

test('a request is raised with a file, found by its helper, and resolved', async ({ app, company, page }) => {
  test.slow();
  const dashboard = app.screen('SRDashboard');
  const details = app.screen('ViewITServiceRequestDetails');
  const request = {
    ProjectID: 101,
    RequestType: 1,
    DepartmentID: 2,
    PrimaryCategoryID: 21,
    SubCategoryID: 212,
    Subject: 'Thane is missing',
    PriorityID: 1,
    Description: null,
    AssignedPersonID: 1,
    Attachment: '1_screen.png',
    AttachmentFileType: 'image/png',
  };

  await test.step('the manager raises it', async () => {
    await app.signIn('approver', 'ITServiceRequestDashboard');
    await button(app.screen('ITServiceRequestDashboard'), 'Add Service Request').click();
    const form = app.screen('ITServiceRequest');
    await fillRequest(app);
    await app.addPhoto(form, 'screen.png', 'Add File');
    await button(form, 'Submit').click();
    await app.toast('Please upload all the files first.');
    await app.upload(form, 'screen.png');
    await expect(button(form, 'Add File')).toBeEnabled();
    await submitRequest(app);
    await app.toast('Service Request Submitted Successfully');
    await expect(form).toHaveCount(0);
    expect(posted(company, 'ITServiceRequest/InsertITServiceRequest')).toEqual([
      {
        ...request,
        ID: 0,
        RequestCode: '',
        RequestDate: '',
        ClosureRemarks: 'string',
        ClosureAttachment: 'string',
        ClosureAttachmentFileType: 'string',
        RepairStatusID: 2,
        StateID: 2,
        UserID: 2,
      },
    ]);
  });

  await test.step('the helper is told, and opens its file', async () => {
    await app.signIn('administrator');
    await page.getByRole('button', { name: /Notifications/ }).click();
    await expect(
      page.getByText(
        'Meera Kulkarni has filled an IT Service Request for ERP Support at Lakeview Towers, Pune',
      ),
    ).toBeVisible();
    await app.open();
    await button(page.locator('tile-grid'), /Assigned Service Request/)
      .filter({ hasNotText: /Unassigned/ })
      .click();
    await section(app, 'Assigned To Me', 'Open Service Request - (1)').click();
    await tappableCards(dashboard).click();
    const download = page.waitForEvent('download');
    await button(details, /1_screen.png/).click();
    expect((await download).suggestedFilename()).toBe('1_screen.png');
    expect(company.received.map(({ path }) => path)).toContain(
      '/UploadedFiles/ITServiceRequest/1_screen.png',
    );
  });

  await test.step('she resolves it with a file', async () => {
    await app.select(details, 'Select Service Request Status', 'Resolved');
    await details.getByRole('textbox').fill('Right given');
    await app.addPhoto(details, 'rights.png', 'Add File');
    await expect(button(details, /rights.png/)).toHaveCount(0);
    await button(details, 'Submit').click();
    await app.toast('Please upload all the files first.');
    await app.upload(details, 'rights.png');
    await expect(button(details, 'Add File')).toBeDisabled();
    await button(details, 'Submit').click();
    await app.toast('Service Request Updated Successfully');
    expect(posted(company, 'ITServiceRequest/UpdateITServiceRequest')).toEqual([
      {
        ...request,
        ID: 43,
        RequestCode: 'IT/101/0043',
        RequestDate: expect.stringMatching(/T[\d:]{8}$/),
        ClosureRemarks: 'Right given',
        ClosureAttachment: '2_rights.png',
        ClosureAttachmentFileType: 'image/png',
        RepairStatusID: 3,
        StateID: 3,
        UserID: 1,
      },
    ]);

    await expect(section(app, 'Assigned To Me', 'Completed Service Request - (1)')).toBeVisible();
    const emptied = section(app, 'Assigned To Me', 'Open Service Request - (0)');
    await expect(emptied).toHaveAttribute('aria-expanded', 'true');
    await emptied.click();
    await emptied.click();
    await expect(emptied).toHaveAttribute('aria-expanded', 'false');
  });

  await test.step('the manager sees it completed', async () => {
    await app.signIn('approver', 'SRDashboard');
    await expect(section(app, 'Created By Me', 'Completed Service Request - (1)')).toBeVisible();
    await app.open('ViewITServiceRequest');
    await expect(tappableCards(app.screen('ViewITServiceRequest')).first()).toHaveText(
      /IT\/101\/0043.*COMPLETED/,
    );
  });
});

test('a request outlasts a server that is down, and names no project that is not listed', async ({
  app,
  company,
}) => {
  company.projects.shift();
  company.fail('ITServiceRequest/InsertITServiceRequest', 503);
  await app.signIn('approver', 'ITServiceRequest');
  await fillRequest(app);
  await expect(button(app.screen('ITServiceRequest'), 'Submit')).toBeDisabled();
  await app.select(app.screen('ITServiceRequest'), 'Select Project', 'Metro Line 4, Thane');
  await submitRequest(app);
  await app.toast(WRONG);
  company.mend('ITServiceRequest/InsertITServiceRequest');
  await submitRequest(app);

  const told = () => company.received.flatMap(({ body }) => body?.NotificationContent ?? []);
  await expect
    .poll(told)
    .toEqual(['Meera Kulkarni has filled an IT Service Request for ERP Support at Metro Line 4, Thane']);
  const [first, second] = posted(company, 'ITServiceRequest/InsertITServiceRequest');
  expect(second).toEqual(first);
  expect(second).toMatchObject({ ProjectID: 102, Attachment: null, AttachmentFileType: null });
});

test('another department empties what belonged to the former', async ({ app }) => {
  const form = app.screen('ITServiceRequest');
  await app.signIn('approver', 'ITServiceRequest');
  await fillRequest(app);
  await app.select(form, 'Select Departments', 'IT Infrastructure');
  await app.select(form, 'Select Primary Category', 'Hardware');
  await app.select(form, 'Select Secondary Category', 'Laptop');
  await expect(button(form, 'Submit')).toBeDisabled();
  await app.select(form, 'Select Assigned Person', 'Priya Nair');
  await expect(button(form, 'Submit')).toBeEnabled();
  await app.select(form, 'Select Primary Category', 'Network');
  await expect(button(form, 'Submit')).toBeDisabled();
  await app.select(form, 'Select Secondary Category', 'Site Internet');
  await expect(button(form, 'Submit')).toBeEnabled();
});

test("an untouched closure goes back as stored; a failed list keeps only its own project's cards", async ({
  app,
  company,
}) => {
  const closure = {
    ID: 41,
    ClosureRemarks: 'Done',
    ClosureAttachment: '~2026/report.pdf',
    ClosureAttachmentFileType: 'pdf',
  };
  const list = app.screen('ViewITServiceRequest');
  const details = app.screen('ViewITServiceRequestDetails');
  company.answer(LIST, [{ ...closure, StatusID: '3' }]);
  await app.signIn('approver', 'ViewITServiceRequest');
  await tappableCards(list).click();
  await details.getByRole('button', { name: 'report.pdf', exact: true }).click();
  await expect
    .poll(() => company.received.map(({ path }) => path))
    .toContain('/UploadedFiles/ITServiceRequest/2026/report.pdf');

  company.fail('ITServiceRequest/UpdateITServiceRequest', 503);
  await button(details, 'Submit').click();
  await app.toast(WRONG);
  company.mend('ITServiceRequest/UpdateITServiceRequest');
  company.fail(LIST);
  await button(details, 'Submit').click();
  await expect(list.locator('load-notice')).toContainText(WRONG);
  const body = { ...closure, RepairStatusID: '3', StateID: 3, UserID: 2 };
  await expect.poll(() => posted(company, 'ITServiceRequest/UpdateITServiceRequest')).toEqual([body, body]);

  await expect(tappableCards(list)).toHaveCount(1);
  await app.select(list, 'Select Project', 'Metro Line 4, Thane');
  await expect(tappableCards(list)).toHaveCount(0);
});

for (const [name, reply, counts] of [
  [
    'status words match exactly',
    { Table: [{ Status: 'Open' }, { Status: 'PENDING' }, {}], Table1: [{ Status: 'OPEN' }] },
    [0, 1, 0, 1, 0, 0],
  ],
  ['"No records Found" is none', 'No records Found', [0, 0, 0, 0, 0, 0]],
  ['"No records found" is none', 'No records found', [0, 0, 0, 0, 0, 0]],
  ['half a reply is a failure, and shows no counts', { Table: [] }, []],
] as const) {
  test(`the dashboard: ${name}`, async ({ app, company }) => {
    company.answer(DASHBOARD, reply);
    await app.signIn('approver', 'SRDashboard');
    if (typeof reply === 'string') await app.toast('No Service Request Found');
    if (!counts.length) await app.toast(WRONG);
    await expect(app.screen('SRDashboard').locator('fold-section')).toHaveText(
      counts.map((count) => new RegExp(` - \\(${count}\\)$`)),
    );
  });
}

test('a request comes without the closure that a new one is posted with', async ({ app, company }) => {
  const placeholder = {
    ClosureRemarks: 'string',
    ClosureAttachment: 'string',
    ClosureAttachmentFileType: 'string',
  };
  const details = app.screen('ViewITServiceRequestDetails');
  await app.signIn('approver', 'ViewITServiceRequestDetails', {
    ITServiceRequest: { ID: 41, ...placeholder },
  });
  await expect(details.getByRole('textbox')).toHaveValue('');
  await expect(button(details, 'Add File')).toBeEnabled();
  await button(details, 'Submit').click();
  await expect(details).toHaveCount(0);
  expect(posted(company, 'ITServiceRequest/UpdateITServiceRequest')).toMatchObject([
    { ClosureRemarks: null, ClosureAttachment: null, ClosureAttachmentFileType: null },
  ]);
});

test('the read-only detail shows each closure line by its own field, and files by their stored names', async ({
  app,
}) => {
  const ServiceRequest = {
    Status: 'PENDING',
    Attachment: '~a~b.png',
    ClosureRemarks: 'Waiting',
    ClosureDate: null,
  };
  await app.signIn('approver', 'SRDashboardDetail', { ServiceRequest });
  const detail = app.screen('SRDashboardDetail');
  await expect(button(detail, /~a~b.png/)).toBeVisible();
  await expect(detail.locator('img')).toHaveAttribute('src', /\/UploadedFiles\/ITServiceRequest\/a~b\.png$/);
  await expect(detail).toContainText(/Closure Remarks\s:\s+Waiting/);
  await expect(detail).not.toContainText(/Closure (Date|File)/);
});
