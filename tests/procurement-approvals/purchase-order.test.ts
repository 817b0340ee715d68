import { expect, test } from '../company-test';

test('an order goes from approver to approver, to a referrer, and ends there', async ({ app, company }) => {
  const list = app.screen('purchaseOrderApprovals');
  const detail = app.screen('purchaseOrderApprovalDetail');

  await app.signIn('approver');
  await app.screen('Tabs1Component').getByRole('button', { name: 'Purchase Order' }).click();
  await list.getByText('PO/2026/0118').click();
  await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Rates / terms checked & fine');
  await detail.getByRole('button', { name: 'Approve', exact: true }).click();
  await app.toast('Purchase Order Approved Successfully');
  await expect(detail).toHaveCount(0);
  await expect(list.getByText('PO/2026/0121')).toBeVisible();
  await expect(list.getByText('PO/2026/0118')).toHaveCount(0);

  const [approval] = company.calls('Purchase/ChangePurchaseOrderApproval');
  expect(approval.args).toMatchObject({ statusId: '3', remarks: 'Rates / terms checked & fine' });
  const [told] = company.calls('NotificationLog/InsertMobileAppNotificationLog');
  expect(told.body).toEqual({
    AssignedTo: company.people.secondApprover.user.UserID,
    NotificationCategory: 'New Purchase Order Approval',
    NotificationContent:
      'Meera Kulkarni has approved Purchase Order. Purchase Order is waiting for your approval',
    UserID: company.people.approver.user.UserID,
  });

  await app.signIn('secondApprover', 'purchaseOrderApprovals');
  await list.getByRole('button', { name: 'Audit Trail', exact: true }).click();
  const trail = app.screen('POAuditTrail');
  await expect(trail.getByText('Remarks :\u00a0Rates / terms checked & fine')).toBeVisible();
  await expect(trail.getByText('Awaiting Approval')).toBeVisible();
  await trail.getByRole('button', { name: 'Back' }).click();

  await list.getByText('PO/2026/0118').click();
  await detail.getByRole('button', { name: 'Reference' }).click();
  await app.choose('Select Referrer', 'Suresh Patil');
  await app.toast('Reference Applied Successfully');
  await app.toast('No Purchase Order Approvals Found');
  await expect(list).toHaveCount(0);

  await app.signIn('referrer', 'purchaseOrderApprovals');
  await list.getByText('PO/2026/0118').click();
  await detail.getByRole('button', { name: 'Disapprove' }).click();
  await app.toast('Please enter remarks');
  await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Too dear');
  await detail.getByRole('button', { name: 'Disapprove' }).click();
  await app.toast('Purchase Order Disapproved Successfully');
  const order = company.approvals.table.find((row) => row.TransactionCode === 'PO/2026/0118');
  expect(order).toMatchObject({ turn: 0, history: [{}, {}, { Action: 'DisApproved', Remarks: 'Too dear' }] });
});

test('nothing is sent without a choice, and the buttons stay locked after it', async ({ app, company }) => {
  const detail = app.screen('purchaseOrderApprovalDetail');
  await app.signIn('approver', 'purchaseOrderApprovals');
  await app.screen('purchaseOrderApprovals').getByText('PO/2026/0121').click();
  await detail.getByRole('button', { name: 'Approve', exact: true }).click();
  await app.choose('Select Next Approver');
  await app.toast('Please Select Next Approver');
  await expect(detail.getByRole('button', { name: 'Reference' })).toBeDisabled();
  expect(company.calls('Purchase/ChangePurchaseOrderApproval')).toHaveLength(0);
});

test('a reference waits for the item category, which only the details tell', async ({ app, company }) => {
  const detail = app.screen('purchaseOrderApprovalDetail');
  company.fail('Purchase/GetPurchaseOrderApprovalDetails', 500);
  await app.signIn('approver', 'purchaseOrderApprovals');
  await app.screen('purchaseOrderApprovals').getByText('PO/2026/0118').click();
  await app.toast('Something Went Wrong');
  await detail.getByRole('button', { name: 'Reference' }).click();
  await expect(detail.getByRole('button', { name: 'Reference' })).toBeEnabled();
  expect(company.calls('Purchase/GetTakeRefrenceForPOApproval')).toHaveLength(0);
});

test('the list narrows to a project', async ({ app, page }) => {
  const list = app.screen('purchaseOrderApprovals');
  await app.signIn('approver', 'purchaseOrderApprovals');
  await expect(list.getByText('PO/2026/0118')).toBeVisible();
  await list.locator('ion-select').click();
  await page.locator('ion-popover').getByText('Metro Line 4, Thane').click();
  await expect(list.getByText('PO/2026/0118')).toHaveCount(0);
  await expect(list.getByText('PO/2026/0121')).toBeVisible();
});
