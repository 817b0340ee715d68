import { expect, posted, test, told } from '../company-test';
import { button, chosen, field } from '../locators';
import { WRONG } from '../names';
import { addUploaded, deletePhoto, openNC, quality, safety, saveNC } from './steps';

const CAUSES = 'ISO/GetRootCausesForNCR';
const CAUSE = 'Select Any Root Cause';

for (const side of [safety, quality]) {
  test(`strangers, and everybody after the closing, only read (${side.name})`, async ({ app }) => {
    for (const [id, role, cause] of [
      [side.ncs.open, 'thirdApprover', '-'],
      [side.ncs.closed, 'approver', side === safety ? 'Lack of training' : 'Poor workmanship'],
    ] as const) {
      const nc = await openNC(app, side, id, role);
      await expect(nc.getByText('View Non-Conformity')).toBeVisible();
      await expect(nc.getByRole('definition').nth(1)).toHaveText(cause);
      await expect(app.fileLine(nc, 'identified-')).toBeVisible();
      await expect(nc.getByRole('button', { name: /Add File|Delete|Save|Cancel/ })).toHaveCount(0);
      await expect(nc.getByRole('textbox')).toHaveCount(0);
    }
  });

  test(`the only root cause is chosen where there is none, whichever reply is late (${side.name})`, async ({
    app,
    company,
  }) => {
    company.answer(CAUSES, { Table: [{ ID: 99, Description: 'Haste' }] });
    for (const late of [CAUSES, side.calls.ncById]) {
      for (const [ID, cause] of [
        [side.ncs.open, 'Haste'],
        [side.ncs.inProcess, side === safety ? 'Lack of training' : 'Poor workmanship'],
      ] as const) {
        const release = company.hold(late);
        const asked = company.calls(CAUSES).length;
        await app.signIn('approver', side.ncForm, { SiteObservationNC: { ID } });
        const nc = app.screen(side.ncForm);
        if (late === CAUSES) await expect(button(nc, 'Save')).toBeVisible();
        else await expect.poll(() => company.calls(CAUSES).length).toBe(asked + 1);
        release();
        await expect(nc.locator('ion-select-option').filter({ hasText: 'Haste' })).toHaveCount(1);
        await expect(chosen(nc, CAUSE)).toHaveText(cause);
      }
    }
  });
}

test('the creator deletes and adds identified photos, and saves without the list of causes', async ({
  app,
  company,
}) => {
  company.fail(CAUSES, 500);
  const id = safety.ncs.inProcess;
  const nc = await openNC(app, safety, id, 'approver');
  await expect(button(app.fileLine(nc, 'resolved-'), 'Delete')).toHaveCount(0);
  await deletePhoto(app, nc, 'identified-');
  await addUploaded(app, nc, 'blurred.png');
  await deletePhoto(app, nc, 'blurred.png');
  await app.addPhoto(nc, 'sling.png', 'Add File');
  await saveNC(app, safety);
  await app.toast('Please upload all the Images First!');
  await app.upload(nc, 'sling.png');
  company.answer(safety.calls.ncUpdate, 'NC Already Exist');
  await saveNC(app, safety);
  await app.toast('Already Added');

  expect(told(company)).toEqual([]);
  const [body] = posted(company, safety.calls.ncUpdate);
  expect(body).not.toHaveProperty('NCRStatusDetails');
  expect(body).toMatchObject({
    RCNID: 31,
    DocumentDetails: [
      { ObservationNCRID: id, RowState: 3 },
      { ID: id, DocumentName: 'sling.png', RowState: 2 },
    ],
    DocumentDetailsForAuditee: [{ RowState: 4, UserID: 2 }],
  });
});

test('one raised by a check list names its parameter, and posts it under its other name', async ({
  app,
  company,
}) => {
  const nc = await openNC(app, safety, 8012, 'engineer');
  await expect(nc.locator('collapsing-header')).toContainText('Parameter Name : The inspection tag is valid');
  await expect(nc.locator('collapsing-header')).not.toContainText('Activity');
  await app.select(nc, CAUSE, safety.cause);
  for (const name of ['Root Cause', 'Corrective Action/s to be taken:', 'Corrective Action/s Taken:'])
    await field(nc, name).fill('Done');
  await saveNC(app, safety);
  await app.toast('NC(Safety) has been updated successfully');
  expect(posted(company, safety.calls.ncUpdate)).toMatchObject([
    { AuditCheckListID: 41, CheckListParameterID: 413, RCNID: 32 },
  ]);
  await expect
    .poll(() => told(company))
    .toEqual([
      [2, 'NC Modified', 'Arjun Pawar has Modified the NC assigned by you for  at Lakeview Towers, Pune'],
    ]);
});

test('quality: the creator must give a status; the trail goes back, and both responsible persons are told', async ({
  app,
  company,
}) => {
  const id = quality.ncs.inProcess;
  const nc = await openNC(app, quality, id, 'approver');
  await saveNC(app, quality);
  await app.toast('Please select NC Status First!!');
  await app.select(nc, 'Select Response Status', 'Re-Open');
  await field(nc, 'Enter Response Description').fill('Still missing at the edge');
  await saveNC(app, quality);
  await app.toast('NC(Quality) has been updated successfully');

  expect(posted(company, quality.calls.ncUpdate)).toMatchObject([
    {
      NCRStatusDetails: [
        { ObservationNCRID: id, ResponsibleUserID: 6, NCRStatusID: 3, RowState: 3, UserID: 6 },
        {
          ID: 0,
          ObservationNCRID: id,
          ResponsibleUserID: 2,
          ResponseDate: expect.stringMatching(/\.\d{3}Z$/),
          NCRStatusID: 2,
          ResponseDescription: 'Still missing at the edge',
          RowState: 2,
          UserID: 2,
        },
      ],
    },
  ]);
  const text = `Meera Kulkarni has taken action on NC with code NC/Q/${id}.`;
  await expect
    .poll(() => told(company).sort())
    .toEqual([
      [11, 'NC(Quality) Update', text],
      [6, 'NC (Quality) Update', text],
    ]);
});

test('who is creator and responsible at once adds resolved photos by either button', async ({ app }) => {
  const nc = await openNC(app, quality, quality.ncs.own, 'approver');
  const identified = nc.getByRole('region', { name: 'Identified' });
  await app.addPhoto(
    identified.or(nc.getByRole('region', { name: 'Resolved' }).locator('document-rows')),
    'crack.png',
    'Add File',
  );
  await expect(app.fileLine(identified, 'crack.png')).toHaveCount(0);
  await field(nc, 'Enter Response Description').first().fill('Filled');
  await expect(field(nc, 'Enter Response Description').last()).toHaveValue('Filled');
});

test('one that did not arrive says so, and offers nothing', async ({ app, company }) => {
  company.fail(quality.calls.ncById, 500, { Message: 'An error has occurred.' });
  await app.signIn('approver', quality.ncForm, { SiteObservationNC: { ID: quality.ncs.open } });
  const nc = app.screen(quality.ncForm);
  await expect(nc.getByText(WRONG)).toBeVisible();
  await expect(button(nc, 'Save')).toHaveCount(0);
});
