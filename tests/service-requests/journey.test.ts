import { expect, posted, test, told } from '../company-test';
import { button, card, expectPictures } from '../locators';
import { addAssignee, fillReport, saveAssignees, submitReport, submitRequest } from './steps';

const CODE = 'SR/101/0216';

test('a breakdown is raised, assigned, repaired and reported', async ({ app, company, page }) => {
  test.slow();
  const { engineer, approver, mechanic, secondMechanic } = company.people;
  const home = page.locator('tile-grid');
  const details = app.screen('ViewServiceRequestDetails');
  const assign = app.screen('AssignMechanic');
  const toldTo = ({ user }: typeof approver) => told(company).filter(([to]) => to === user.UserID);

  await test.step('the site engineer raises it with a photo', async () => {
    await app.signIn('engineer', 'ServiceRequestDashboard');
    await button(app.screen('ServiceRequestDashboard'), 'Add Service Request').click();
    const form = app.screen('ServiceRequest');
    await app.select(form, 'Select Service Type', 'Breakdown');
    await app.suggest(form, 'Enter Item Name', 'cra', 'Tower Crane');
    await app.select(form, 'Select Equipment Name', 'Tower Crane 1');
    await form.getByRole('textbox', { name: 'Description' }).fill('Hoist brake slips');
    await app.addPhoto(form, 'brake.png');
    await app.upload(form, 'brake.png');
    await submitRequest(app);
    await app.toast('Service Request Submitted Successfully');
    await expect(form).toHaveCount(0);

    expect(posted(company, 'ServiceRequest/InsertServiceRequest')).toEqual([
      {
        ID: 0,
        ProjectID: 101,
        RequestCode: null,
        RequestDate: expect.stringMatching(/T[\d:.]{12}Z$/),
        EquipmentID: 411,
        ProductID: 351,
        Identifier: engineer.user.UserID,
        ServiceTypeID: 1,
        Remarks: 'Hoist brake slips',
        RepairStatus: 0,
        RequiredDate: null,
        DesignationID: null,
        Numbers: null,
        EquipmentCategoryID: null,
        RepairTime: 'NULL',
        RepairDuration: 0,
        StateID: 2,
        UserID: engineer.user.UserID,
        operatorDetails: [],
        documentDetails: [
          {
            ID: 0,
            ServiceRequestHeaderID: 0,
            FileName: '1_brake.png',
            FileContentType: 'image/png',
            FilePath: '~/UploadedFiles/ServiceRequest/1_brake.png',
            UploadType: 1,
            RowState: 2,
            UserID: engineer.user.UserID,
          },
        ],
      },
    ]);
    expect(toldTo(engineer)).toEqual([]);
    await expect
      .poll(() => toldTo(approver))
      .toEqual([
        [
          2,
          'Support Required',
          'Arjun Pawar has filled a  Service Request for Tower Crane at Lakeview Towers, Pune',
        ],
      ]);
  });

  await test.step('the manager finds it on the home, sees the photo and assigns two mechanics', async () => {
    await app.signIn('approver');
    const counter = home.getByRole('button', { name: 'Unassigned Service Request' });
    await expect(counter).toContainText('4');
    await counter.click();
    await card(app.screen('UnAssignedServiceRequest'), CODE).getByText(CODE).click();
    await button(details, 'Images - (1)').click();
    await expectPictures(details, 1);

    await button(details, 'Assign Mechanic').click();
    await expect(button(assign, 'Save')).toBeDisabled();
    await button(assign, 'Add Mechanic').click();
    await addAssignee(app, 'Mechanic', 'ans', 'Salim Ansari');
    await assign.getByRole('textbox', { name: 'Remark' }).fill('Bring brake liners');
    await addAssignee(app, 'Mechanic', 'g', 'Ganesh More');
    await saveAssignees(app);
    await app.toast('Mechanic has been assigned successfully');
    await expect(assign).toHaveCount(0);
    expect(posted(company, 'ServiceRequest/InsertServiceRequestOperators')[0][1]).toEqual({
      ID: 0,
      ServiceRequestID: 216,
      AssignedDate: expect.stringMatching(/Z$/),
      AssignedBy: 2,
      OperatorID: mechanic.user.EmployeeID,
      EmployeeName: 'Ganesh More',
      Remarks: 'Bring brake liners',
      IsRemoved: 0,
      ServiceTypeID: 1,
    });
  });

  await test.step('she removes one; the other keeps his number and is told again', async () => {
    await button(details, 'Assign Mechanic').click();
    await button(card(assign, 'Salim Ansari'), 'Remove').click();
    await app.answer('Are you sure to Remove Salim Ansari ?');
    await expect(assign.locator('.assignee')).toHaveText([/Mechanic 2 :\s*Ganesh More/]);
    await saveAssignees(app);
    await expect(assign).toHaveCount(0);
    expect(posted(company, 'ServiceRequest/UpdateServiceRequestOperator')).toMatchObject([
      [
        { ID: 9003, IsRemoved: 1 },
        { ID: 9004, IsRemoved: 0 },
      ],
    ]);
    const task =
      'Meera Kulkarni has assigned Service Request to you for Tower Crane at Lakeview Towers, Pune';
    await expect.poll(() => toldTo(secondMechanic)).toEqual([[14, 'New Task Assigned', task]]);
    await expect.poll(() => toldTo(mechanic)).toHaveLength(2);
  });

  await test.step('the mechanic reports the repair with times and a photo', async () => {
    await app.signIn('mechanic');
    await home.getByRole('button', { name: 'My Service Request' }).click();
    const own = card(app.screen('ViewAssignedServiceRequest'), CODE);
    await own.click();
    const report = app.screen('SubmitServiceRequest');
    await fillReport(app, 'Repaired', '10:00', '11:05');
    await expect(report.getByRole('textbox', { name: 'Repair Duration' })).toHaveValue('1.05');
    await app.addPhoto(report, 'liners.png');
    await app.upload(report, 'liners.png');
    await submitReport(app);
    await app.toast('Service Request Report has submitted successfully');
    await expect(report).toHaveCount(0);

    expect(posted(company, 'ServiceRequest/InsertServiceRequestRepairHistory')).toEqual([
      {
        ServiceRequestID: 216,
        OperatorID: mechanic.user.UserID,
        ProjectID: 101,
        RepairStatus: 3,
        StartTime: '10:00',
        EndTime: '11:05',
        RepairDate: '2024-03-05',
        RepairDuration: '1.05',
        ServiceTypeID: 1,
        ActionedBy: mechanic.user.UserID,
        Remarks: null,
        RequestDate: expect.stringMatching(/^\d{4}-/),
        documentDetails: [
          expect.objectContaining({ ServiceRequestHeaderID: 216, UploadType: 2, RowState: 2 }),
        ],
      },
    ]);
    await expect
      .poll(() => toldTo(approver)[1])
      .toEqual([
        2,
        'Action on your Service Request',
        'Ganesh More has attended Service Request  at Lakeview Towers, Pune for Tower Crane. Status - Repaired',
      ]);
  });

  await test.step('his list has reloaded: the request is closed, and only to be read', async () => {
    const report = app.screen('SubmitServiceRequest');
    await card(app.screen('ViewAssignedServiceRequest'), CODE).click();
    await button(report, 'Repair History Images - (1)').click();
    await expectPictures(report, 1);
    await expect(report.getByRole('button', { name: /Delete|Submit|Cancel|Add Image/ })).toHaveCount(0);
  });

  await test.step('the manager reads it in the repair history', async () => {
    await app.signIn('approver', 'ViewServiceRequest');
    const list = app.screen('ViewServiceRequest');
    await app.select(list, 'Select Creator', 'Created by All');
    await card(list, CODE).getByText(CODE).click();
    await button(details, 'Repair History - (1)').click();
    await expect(card(details, 'Repair History - (1)')).toContainText(
      /Ganesh More\s*Repaired.*1\.05 hours\s*S\.T -\s*10:00\s*E\.T -\s*11:05/,
    );
    await button(details, 'Assigned Mechanic - (2)').click();
    await expect(details).toContainText(/Mechanic 1 :\s*Salim Ansari\s*Status :\s*Removed/);
    await expect(button(details, 'Assign Mechanic')).toHaveCount(0);
  });
});

for (const { kind, code, typed, name, sent, pushes } of [
  {
    kind: 'Manpower',
    code: 'SR/101/0213',
    typed: 'imr',
    name: 'Imran Shaikh',
    sent: { ManpowerID: 507, EmployeeName: 'Imran Shaikh' },
    pushes: ['Meera Kulkarni has assigned Service Request to you for Manpower at Lakeview Towers, Pune'],
  },
  {
    kind: 'Machinery',
    code: 'SR/101/0214',
    typed: 'mob',
    name: 'Mobile Crane 7',
    sent: { MachineryID: 422, EquipmentName: 'Mobile Crane 7' },
    pushes: [],
  },
]) {
  test(`${kind} assigned from the details closes the request there and in the list`, async ({
    app,
    company,
  }) => {
    await app.signIn('approver', 'ViewServiceRequest');
    const [list, details] = [app.screen('ViewServiceRequest'), app.screen('ViewServiceRequestDetails')];
    await app.select(list, 'Select Creator', 'Created by All');
    await expect(card(list, code)).toContainText(`Assign ${kind}`);
    await card(list, code).getByText(code).click();
    await button(details, `Assign ${kind}`).click();
    await button(app.screen('AssignMechanic'), `Add ${kind}`).click();
    await addAssignee(app, kind, typed, name);
    await saveAssignees(app);

    await button(details, `Assigned ${kind} - (1)`).click();
    await expect(details).toContainText(name);
    await expect(button(details, `Assign ${kind}`)).toHaveCount(0);
    await button(details, 'Back').click();
    await expect(card(list, code)).toBeVisible();
    await expect(card(list, code)).not.toContainText('Assign');
    expect(posted(company, 'ServiceRequest/InsertServiceRequestOperators')).toEqual([
      [
        {
          ...sent,
          ID: 0,
          ServiceRequestID: Number(code.slice(-3)),
          AssignedDate: expect.any(String),
          AssignedBy: 2,
          Remarks: null,
          IsRemoved: 0,
          ServiceTypeID: kind === 'Manpower' ? 3 : 4,
          RequestDate: expect.any(String),
        },
      ],
    ]);
    await expect.poll(() => told(company).map(([, , text]) => text)).toEqual(pushes);
  });
}
