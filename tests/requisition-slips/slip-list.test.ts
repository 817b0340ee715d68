import type { Locator } from '@playwright/test';
import { expect, test } from '../company-test';
import { WRONG } from '../names';

const LIST = 'ViewRequisitionSlips';
const PROJECTS = 'Common/GetProjectsByCompanywiseAndPagewiseUserID';
const SLIPS = 'MRIS/GetMRIS';

const slips = (list: Locator) => list.locator('.card', { hasText: 'MRIS/' });

test("lists the user's project, and narrows it to a creator until the project changes", async ({ app }) => {
  const list = app.screen(LIST);
  const filter = list.getByRole('button', { name: 'Filters' });
  await app.signIn('engineer', LIST);
  await expect(slips(list)).toHaveText([
    /0413.*Suresh Patil\s*Employee :\s*Imran Shaikh\s*Awaiting Approval :\s*Suresh Patil/s,
    /0412.*Arjun Pawar\s*Contractor :\s*Patil Brothers Masonry\s*$/s,
    /0410.*Tower A.*7th Floor.*Slab Casting.*Awaiting Approval :\s*Meera Kulkarni/s,
  ]);

  await filter.click();
  await app.select(list, 'Select Creator', 'Created By : Arjun Pawar');
  await expect(slips(list)).toHaveText([/0412/, /0410/]);
  await filter.click();
  await expect(list.getByText('Select Creator')).toHaveCount(0);
  await expect(slips(list)).toHaveCount(2);

  await app.select(list, 'Select Project', 'Metro Line 4, Thane');
  await expect(slips(list)).toHaveText([/0411.*Suresh Patil/s]);
  await app.select(list, 'Select Project', 'City Hospital, Nashik');
  await expect(list.getByText('No Material Requisition Slips Found')).toBeVisible();
  await expect(filter).toHaveCount(0);
});

test("only the user's own disapproved slip opens for correction", async ({ app }) => {
  const [list, detail] = [app.screen(LIST), app.screen('RequisitionDetails')];
  await app.signIn('engineer', LIST);
  await list.getByText('MRIS/2026/0410').click();
  await expect(detail.locator('.header-band')).toHaveText(/Lakeview.*Tower A\s*Slab Casting.*Ganesh.*Arjun/s);
  await expect(detail.locator('.card')).toHaveText([/Oldest lot first/, /CH\s*Remarks :\s*$/]);
  await detail.getByRole('button', { name: 'Back' }).click();
  await list.getByText('MRIS/2026/0412').click();
  await expect(app.screen('MaterialRequisitionSlip').getByText('Fly Ash Brick')).toBeVisible();

  await app.signIn('approver', LIST);
  await list.getByText('MRIS/2026/0412').click();
  await expect(detail.locator('.card')).toHaveText([/Fly Ash Brick.*CH\s*$/s, /Sieved/]);
});

test("an only project goes before the user's own", async ({ app, company }) => {
  company.answer(PROJECTS, [company.projects[1]]);
  await app.signIn('engineer', LIST);
  await expect(slips(app.screen(LIST))).toHaveText([/0411/]);
  expect(company.calls(SLIPS)).toHaveLength(1);
});

test('a project whose slips fail to load shows none of another', async ({ app, company }) => {
  const list = app.screen(LIST);
  await app.signIn('engineer', LIST);
  await expect(slips(list)).toHaveCount(3);
  company.fail(SLIPS, 500);
  await app.select(list, 'Select Project', 'Metro Line 4, Thane');
  await expect(list.getByText(WRONG)).toBeVisible();
  await expect(slips(list)).toHaveCount(0);
});

test('without its projects the list asks for no slips, and says that it failed', async ({ app, company }) => {
  company.fail(PROJECTS, 500);
  await app.signIn('engineer', LIST);
  await expect(app.screen(LIST).getByText(WRONG)).toBeVisible();
  expect(company.calls(SLIPS)).toHaveLength(0);
});
