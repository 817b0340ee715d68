import type { Role } from '../../company/model/people';
import { expect, test } from '../company-test';
import { TOLD } from '../names';
import { addItem, changeQuantity, enterItem, send, SUBMITTED } from './slip-form';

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
  await addItem(app, 'Cement', '250');
  await app.screen('MaterialRequisitionSlip').getByRole('button', { name: 'Add Item' }).click();
  await enterItem(app, 'River Sand', '64.01');
  await app.toast('Required Quantity cannot be more than Available Quantity');
  await app.screen('MRISAddItem').getByLabel('Required Quantity').fill('8');
  await app.screen('MRISAddItem').getByRole('button', { name: 'Add Item' }).click();
  await changeQuantity(app, 'Cement', '300');
  await send(app);
  await app.toast(SUBMITTED);
  const slip = company.approvals.all('MRIS').at(-1)!;
  const date = slip.fields['SlipDate'];

  await expect.poll(() => company.calls(TOLD)).toHaveLength(1);
  await app.signIn('approver', 'NotificationComponent');
  await expect(app.screen('NotificationComponent')).toContainText('Arjun Pawar has filled Requisition Slip');
  await app.open('MaterialRequisitionApprovals');
  await list.locator('.card', { hasText: SLIP }).getByText('Audit Trail').click();
  await expect(app.screen('AuditTrail').locator('.card').last()).toHaveText(/Meera.*Awaiting Approval/s);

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
