import { expect, test } from '../company-test';
import { WRONG } from '../names';

const steps = [
  {
    ActionedBy: 'Meera Kulkarni',
    ReceivedOn: '2024-03-05T10:00:00',
    ActionedOn: '2024-03-06T09:00:00',
    Action: 'Approved',
    Remarks: 'Fine',
  },
  { ActionedBy: null, ReceivedOn: null, ActionedOn: null, Action: null, Remarks: null },
  {
    ActionedBy: 'Rajesh Iyer',
    ReceivedOn: '2024-03-06T09:00:00',
    ActionedOn: null,
    Action: 'Awaiting Approval',
    Remarks: '',
  },
];

for (const [shape, reply] of [
  ['a table', { Table: steps }],
  ['a bare list', steps],
] as const) {
  test(`the history of a transaction arrives as ${shape}`, async ({ app, company }) => {
    company.answer('Common/GetAuditTrail', reply);
    await app.signIn('approver', 'AuditTrail', {
      approval: {
        ProgramRowID: 77,
        EntityID: 10360,
        TransactionCode: 'DLS/77',
        TransactionDate: '2024-03-05',
      },
    });
    const trail = app.screen('AuditTrail');
    await expect(trail.getByText('05/03/24')).toBeVisible();
    const cards = trail.locator('.card');
    await expect(cards).toHaveText([
      /Meera Kulkarni\s*05\/03\/2024\s*06\/03\/2024\s*Approved\s*Fine/,
      '',
      /Awaiting/,
    ]);
    expect(company.calls('Common/GetAuditTrail')[0].args).toEqual({ transactionId: '77', entityId: '10360' });
  });
}

test('a history that does not arrive says so', async ({ app, company }) => {
  company.fail('Common/GetAuditTrail', 500);
  await app.signIn('approver', 'AuditTrail', { approval: { ProgramRowID: 77, EntityID: 10360 } });
  await app.toast(WRONG);
});
