import type { Role } from '../../company/model/people';
import { expect, test } from '../company-test';
import { addItem, changeQuantity, send, SUBMITTED } from './slip-form';

const SLIP = 'MRIS/2026/0414';

test('a slip goes from the site to its last approver, by way of a correction', async ({ app, company }) => {
  test.slow();
  const home = app.screen('Tabs1Component');
  const menu = app.screen('MaterialRequisitionSlipDashBoard');
  const list = app.screen('MaterialRequisitionApprovals');
  const detail = app.screen('MaterialRequisitionApprovalDetails');

  const openMenu = async (entry: string) => {
    await app.signIn('engineer');
    await home.getByRole('button', { name: 'MRIS' }).click();
    await menu.getByText(entry).click();
  };
  const decide = async (role: Role, cement: RegExp, decision: string) => {
    await app.signIn(role, 'MaterialRequisitionApprovals');
    await list.getByText(SLIP).click();
    await expect(detail.locator('.card')).toHaveText([cement, /River Sand/]);
    await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Seen');
    await detail.getByRole('button', { name: decision, exact: true }).click();
    await expect(detail).toHaveCount(0);
  };

  await openMenu('Add Requisition Slip');
  await app.select(app.screen('MaterialRequisitionSlip'), 'Select Section', 'Tower A');
  await addItem(app, 'Cement', '300');
  await addItem(app, 'River Sand', '8');
  await send(app);
  await app.toast(SUBMITTED);
  const slip = company.approvals.all('MRIS').at(-1)!;
  const date = slip.fields['SlipDate'];

  await decide('approver', /Req. Qty :\s*300\sBag/, 'Approve');
  await decide('secondApprover', /Req. Qty :\s*300\sBag/, 'Disapprove');
  await expect(list).toHaveCount(0);

  await openMenu('View Requisition Slips');
  await app.screen('ViewRequisitionSlips').getByText(SLIP).click();
  await changeQuantity(app, 'Cement', '150');
  await send(app, 'UPDATE');
  await app.toast(SUBMITTED);

  for (const role of ['approver', 'secondApprover', 'thirdApprover'] as const) {
    await decide(role, /Req. Qty :\s*150\sBag/, 'Approve');
  }
  await expect(list).toHaveCount(0);
  expect(company.approvals.status(slip)).toBe('Approved');
  expect(slip.fields['SlipDate']).toBe(date);
  expect(company.calls('MRIS/AddMaterialRequisition')).toHaveLength(1);
});
