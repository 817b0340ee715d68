import { expect, test, transaction } from '../company-test';
import { button } from '../locators';
import { TOLD, WRONG } from '../names';
import { lastCall } from './steps';

const CEMENT = 'IND/2026/0240';
const LIST = 'MaterialIndentApprovals';
const DETAIL = 'MaterialIndentApprovalDetail';

test('an indent is passed on, referred and disapproved', async ({ app, company }) => {
  test.slow();
  const [list, detail] = [app.screen(LIST), app.screen(DETAIL)];
  await app.signIn('approver', LIST);
  await list.getByText(CEMENT).click();
  await expect(detail).toContainText(/Lakeview Towers.*Construction Material.*Documents - 2/s);
  await detail.getByText('Item Details -1').click();
  await expect(detail).toContainText(/Req. Qty:\s*600 Bag\s*Avb. Qty:\s*420 Bag/);
  await detail.getByLabel('Enter Remarks').fill('Slab 9/10 & stairs');
  await button(detail, 'Approve').click();
  await app.toast('Material Indent Approved Successfully');
  await expect(list.getByText(CEMENT)).toHaveCount(0);

  await app.signIn('secondApprover');
  await app.screen('Tabs1Component').getByRole('button', { name: '1 Indent' }).click();
  await list.getByText('Audit Trail').click();
  await expect(app.screen('MIAuditTrail').locator('.card')).toHaveText([
    /Meera.*Approved.*Slab 9\/10 & stairs/s,
    /Rajesh.*Awaiting Approval/s,
  ]);
  await app.open(LIST);
  await list.getByText(CEMENT).click();
  await button(detail, 'Reference').click();
  await app.choose('Select Referrer', 'Suresh Patil');
  await app.toast('No Material Indent Approvals Found');
  await expect(list).toHaveCount(0);

  await app.signIn('referrer', LIST);
  await list.getByText(CEMENT).click();
  await button(detail, 'Disapprove').click();
  await app.toast('Please enter remarks');
  await detail.getByLabel('Enter Remarks').fill('Thane can spare it');
  await button(detail, 'Disapprove').click();
  await app.toast('Material Indent Disapproved Successfully');
  expect(company.approvals.status(transaction(company, CEMENT))).toBe('DisApproved');
  expect(company.calls(TOLD)).toEqual([]);
});

test('only the known answers for nobody end the way of an indent', async ({ app, company }) => {
  const detail = app.screen(DETAIL);
  await app.signIn('approver', LIST);
  await app.screen(LIST).getByText('IND/2026/0243').click();
  await button(detail, 'Approve').click();
  await app.choose('Select Next Approver');
  await app.toast('Please Select Next Approver');

  company.answer('Store/GetNextApproverForIndent', 'The server is being maintained');
  await button(detail, 'Approve').click();
  await app.toast(WRONG);
  expect(company.calls('Store/ChangeIndentApproval')).toEqual([]);

  company.answer('Store/GetNextApproverForIndent', 'Approver Not Found');
  await button(detail, 'Approve').click();
  await expect(detail).toHaveCount(0);
  expect(lastCall(company, 'Store/ChangeIndentApproval').args).toMatchObject({
    remarks: 'null',
    nextApproverId: '0',
  });

  company.answer('Store/GetNextApproverForIndent', { Table: [] });
  await app.screen(LIST).getByText(CEMENT).click();
  await button(detail, 'Approve').click();
  await app.toast('Material Indent Approved Successfully');
});

test('nobody leaves to approve a second time before the server has answered', async ({ app, company }) => {
  const [list, detail] = [app.screen(LIST), app.screen(DETAIL)];
  await app.signIn('approver', LIST);
  await list.getByText(CEMENT).click();
  const release = company.hold('Store/ChangeIndentApproval');
  await button(detail, 'Approve').click();
  await expect.poll(() => company.calls('Store/ChangeIndentApproval')).toHaveLength(1);
  await button(detail, 'Back').click({ force: true });
  await expect(detail.page().getByText('Please Wait..')).toBeVisible();
  await expect(detail).toBeVisible();
  release();
  await expect(detail).toHaveCount(0);
});
