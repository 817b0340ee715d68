import { expect, test, transaction } from '../company-test';
import { button } from '../locators';

const kinds = [
  {
    list: 'BudgetMaterialControlApproval',
    detail: 'BudgetControlApprovalDetail',
    trail: 'BudgetAuditTrailComponent',
    codes: ['BMC/2026/0017', 'BMC/2026/0018'],
    shows: /Net Indented Qty\s:\s*3700\s*4100.*Tolerance Amount\s:\s*115500.*BMC-2026-0017\.pdf/s,
    nothingLeft: 'No Budget Material Control Approvals Found !!',
  },
  {
    list: 'BudgetMaterialWastageApproval',
    detail: 'BudgetMaterialWastageApprovalDetail',
    trail: 'BudgetMaterialWastageAuditTrailComponent',
    codes: ['BWC/2026/0008', 'BWC/2026/0009'],
    shows: /Actual Wastage %\s:\s*4\.5.*BWC-2026-0008\s/s,
    nothingLeft: 'No Approvals Found',
  },
];

for (const kind of kinds) {
  test(`${kind.list}: the last approver authorizes one and refuses the other`, async ({ app, company }) => {
    const [list, detail] = [app.screen(kind.list), app.screen(kind.detail)];
    const budgets = kind.codes.map((code) => transaction(company, code));
    for (const { ProgramRowID } of budgets) company.approvals.approve(ProgramRowID, 2, 'Seen', 4);
    budgets[0].history[0].Action = 'Revised' as never;

    await app.signIn('thirdApprover', kind.list);
    await list.getByText('Audit Trail').first().click();
    await expect(app.screen(kind.trail).locator('.card')).toHaveText([/Meera.*Revised.*Seen/s, /Kavita/]);
    await app.open(kind.list);
    await app.select(list, 'Select Project', 'Lakeview Towers, Pune');
    await list.locator('.card.tappable').getByText('Group Name').click();
    await expect(detail).toContainText(kind.shows);
    await button(detail, 'Approve').click();
    await app.toast('Material control has been authorized successfully.');

    await list.getByText('Reinforcement Steel').click();
    await detail.getByLabel('Enter Remarks').fill('Too much');
    await button(detail, 'Disapprove').click();
    await app.toast(kind.nothingLeft);
    await expect(list).toHaveCount(0);
    expect(budgets.map((budget) => company.approvals.status(budget))).toEqual(['Approved', 'DisApproved']);
  });
}

test('a refused approval is told and can be tried again', async ({ app, company }) => {
  const [{ list, detail }] = kinds;
  company.answer('Common/ChangeApprovalStatus', 'The month is closed');
  await app.signIn('approver', list);
  await app.screen(list).locator('.card.tappable').first().click();
  await button(app.screen(detail), 'Approve').click();
  await app.toast('The month is closed');
  await expect(button(app.screen(detail), 'Approve')).toBeEnabled();
});
