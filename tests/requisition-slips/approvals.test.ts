import type { Locator } from '@playwright/test';
import { expect, test } from '../company-test';
import { button, pullDown } from '../locators';
import { TOLD, WRONG } from '../names';

const LIST = 'MaterialRequisitionApprovals';
const DETAIL = 'MaterialRequisitionApprovalDetails';
const PENDING = 'MRIS/GetMRISApprovals';
const STATUS = 'MRIS/ChangeApprovalStatus';
const [PUNE, THANE] = ['MRIS/2026/0410', 'MRIS/2026/0411'];
const APPROVED = 'Material Requisition & Issue Slip has been approved successfully';

const slips = (list: Locator) => list.locator('.card', { hasText: 'MRIS/' });

test('a slip is passed on, disapproved by the next approver, and his emptied list closes', async ({
  app,
  company,
}) => {
  const [list, detail] = [app.screen(LIST), app.screen(DETAIL)];
  const id = String(company.approvals.all('MRIS')[0].ProgramRowID);
  await app.signIn('approver', LIST);
  await expect(slips(list)).toHaveText([/Lakeview.*Shree Ganesh.*Tower A.*7th Floor/s, /Metro.*Priya Nair/s]);
  await list.getByText(PUNE).click();
  await expect(detail.locator('.card')).toHaveText([
    /Cement.*Avb. Qty :\s*420\sBag.*Req. Qty :\s*180\sBag.*Issue Type :\s*FR.*Remarks :\s*Oldest lot first/s,
    /Aggregate.*22.5\sCum.*Issue Type :\s*CH\s*$/s,
  ]);
  await button(detail, 'Approve').click();
  await app.toast(APPROVED);
  await expect(slips(list)).toHaveText([/0411/]);
  expect(company.calls('MRIS/GetNextMRISApprover')[0].args).toEqual({
    projectId: '101',
    entityId: '10490',
    userId: '2',
    itemCategoryId: '11',
  });
  expect(Object.values(company.calls(STATUS)[0].args)).toEqual([id, '101', '10490', '3', 'null', '2', '3']);
  await expect
    .poll(() => company.calls(TOLD)[0]?.body)
    .toEqual({
      AssignedTo: 3,
      NotificationCategory: 'New Requisition Slip Approval',
      NotificationContent:
        'Meera Kulkarni has approved Requisition Slip. Requisition Slip is waiting for your approval',
      UserID: 2,
    });

  await app.signIn('secondApprover', LIST);
  await list.getByText('Audit Trail').click();
  const trail = app.screen('AuditTrail');
  await expect(trail.locator('.header-band')).toContainText(PUNE);
  await expect(trail.locator('.card')).toHaveText([/Meera.*Approved/s, /Rajesh.*Awaiting Approval/s]);
  await button(trail, 'Back').click();

  await list.getByText(PUNE).click();
  await button(detail, 'Disapprove').click();
  await app.toast('Please enter remarks');
  await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Half now & half later');
  await button(detail, 'Disapprove').click();
  await app.toast('Disapproved Material Requisition Issue Slip successfullly');
  await app.toast('No Material Requisition Slip Approvals Found');
  await expect(list).toHaveCount(0);
  expect(company.approvals.find(id)?.history[1]).toMatchObject({
    Action: 'DisApproved',
    Remarks: 'Half now & half later',
  });
  expect(company.calls(TOLD)).toHaveLength(1);
});

test('a project narrows the list; a pull shows every project again', async ({ app, company }) => {
  const list = app.screen(LIST);
  await app.signIn('approver', LIST);
  await app.select(list, 'Select Project', 'Metro Line 4, Thane');
  await expect(slips(list)).toHaveText([/0411/]);
  await pullDown(list);
  await expect(slips(list)).toHaveCount(2);
  await expect.poll(() => company.calls(PENDING)).toHaveLength(3);

  company.answer(PENDING, []);
  await pullDown(list);
  await expect(list).toHaveCount(0);
});

test('a list that did not arrive stays open and says so', async ({ app, company }) => {
  const list = app.screen(LIST);
  const notice = list.getByText(WRONG);
  await app.signIn('approver', LIST);
  await expect(slips(list)).toHaveCount(2);

  company.fail(PENDING);
  await pullDown(list);
  await expect(notice).toBeVisible();
  await expect(slips(list)).toHaveCount(2);

  company.answer(PENDING, null);
  const asked = company.calls(PENDING).length;
  await notice.click();
  await expect.poll(() => company.calls(PENDING)).toHaveLength(asked + 1);
  await expect(notice).toBeVisible();
  await expect(slips(list)).toHaveCount(2);

  company.mend(PENDING);
  await notice.click();
  await expect(notice).toHaveCount(0);
  await expect(slips(list)).toHaveCount(2);
});

test('a slip that waits for its own creator opens in the form', async ({ app }) => {
  await app.signIn('referrer', LIST);
  await app.screen(LIST).getByText('MRIS/2026/0413').click();
  await expect(button(app.screen('MaterialRequisitionSlip'), 'UPDATE')).toBeVisible();
});

test('without its items a slip is still decided on; a reply without approvers ends its way', async ({
  app,
  company,
}) => {
  const detail = app.screen(DETAIL);
  company.fail('MRIS/GetMRISDetailsByID', 500);
  company.fail('MRIS/GetNextMRISApprover', 500);
  await app.signIn('approver', LIST);
  await app.screen(LIST).getByText(THANE).click();
  await expect(detail.getByText(WRONG)).toBeVisible();
  await button(detail, 'Approve').click();
  await expect.poll(() => company.calls('MRIS/GetNextMRISApprover')).toHaveLength(1);
  await expect(button(detail, 'Approve')).toBeEnabled();
  expect(company.calls(STATUS)).toHaveLength(0);

  company.answer('MRIS/GetNextMRISApprover', 'No approvers');
  await button(detail, 'Approve').click();
  await app.toast(APPROVED);
  expect(company.calls(STATUS)[0].args.nextApproverId).toBe('0');
});

test('emptied remarks pass for a disapproval, and a refused one leaves the buttons locked', async ({
  app,
  company,
}) => {
  const detail = app.screen(DETAIL);
  const remarks = detail.getByRole('textbox', { name: 'Enter Remarks' });
  company.answer('Common/DisApproveTransaction', false);
  await app.signIn('approver', LIST);
  await app.screen(LIST).getByText(THANE).click();
  await remarks.fill('No');
  await remarks.fill('');
  await button(detail, 'Disapprove').click();
  await app.toast(WRONG);
  expect(company.calls('Common/DisApproveTransaction')[0].args.DisApprovalRemarks).toBe('');
  await expect(button(detail, 'Approve')).toBeDisabled();
});

test('a slip that waits for somebody else is only read', async ({ app, company }) => {
  const detail = app.screen(DETAIL);
  const ID = company.approvals.all('MRIS')[0].ProgramRowID;
  await app.signIn('approver', DETAIL, { approval: { ID, PendingApprovalID: 3 } });
  await expect(detail.getByText('Cement OPC')).toBeVisible();
  await expect(detail.locator('decision-footer')).toHaveCount(0);
});
