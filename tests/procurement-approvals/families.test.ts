import { expect, test } from '../company-test';
import { TOLD } from '../names';

/** The five kinds of transaction that take the same road, with their own calls and texts. */
const families = [
  {
    tile: 'Purchase Order',
    code: 'PO/2026/0118',
    pending: 3,
    screens: ['purchaseOrderApprovals', 'purchaseOrderApprovalDetail', 'POAuditTrail'],
    list: 'Purchase/GetPurchaseOrderApprovalsByUserID',
    loading: 'Loading Purchase Order Approvals...',
    change: 'Purchase/ChangePurchaseOrderApproval',
    approved: 'Purchase Order Approved Successfully',
    told: 'has approved Purchase Order. Purchase Order is waiting for your approval',
    heading: 'New Purchase Order Approval',
    disapprove: 'Purchase/DisApprovePurchaseOrder',
    disapproved: 'Purchase Order Disapproved Successfully',
    nothingLeft: 'No Purchase Order Approvals Found',
  },
  {
    tile: 'Purchase Bill',
    code: 'PB/2026/0531',
    pending: 2,
    screens: ['purchaseBillApprovals', 'purchaseBillApprovalDetail', 'PBAuditTrail'],
    list: 'Purchase/GetPurchaseBillApprovalsByUserID',
    loading: 'Loading Purchase Bills Approvals...',
    change: 'Purchase/ChangePurchaseBillApproval',
    approved: 'Purchase Bill approved Successfully',
    told: 'has approved Purchase Bill. Purchase Bill is waiting for your approval',
    heading: 'New Purchase Bill Approval',
    disapprove: 'Purchase/DisApprovePurchaseBill',
    disapproved: 'Purchase Bill Disapproved Successfully',
    nothingLeft: 'No Purchase Bill Approvals Found',
    staysAfterReference: true,
  },
  {
    tile: 'Rate Contract',
    code: 'RC/2026/0040',
    pending: 2,
    screens: ['RateContractApprovals', 'RateContractApprovalDetail', 'RCAuditTrail'],
    list: 'Purchase/GetRateContractApprovals',
    loading: 'Loading Rate Contract Approvals...',
    change: 'Purchase/ChangeRateContractApproval',
    approved: 'Rate Contract Approved Successfully',
    told: 'has approved Rate Contract. Rate Contract is waiting for your approval',
    heading: 'New Rate Contract Approval',
    disapprove: 'Purchase/DisApproveRateContract',
    disapproved: 'Rate Contract Disapproved Successfully',
    nothingLeft: 'No Rate Contract Approvals Found',
  },
  {
    tile: 'Work Order',
    code: 'WO/2026/0032',
    pending: 3,
    screens: ['WorkOrderApprovals', 'WorkOrderApprovalDetails', 'WorkOrderAuditTrail'],
    list: 'SubContractor/GetWorkOrderApprovals',
    loading: 'Loading Work Order Approvals...',
    change: 'SubContractor/ChangeWorkOrderApproval',
    approved: 'Work Order Approved Successfully',
    told: 'has approved Work Order.Work Order is waiting for your approval',
    heading: 'New Work Order Approval',
    disapprove: 'SubContractor/DisApproveWorkOrderMaster',
    disapproved: 'Work Order Disapproved Successfully',
    nothingLeft: 'No Work Order Approval Found',
  },
  {
    tile: 'Labour Bill',
    code: 'BA/2026/0207',
    pending: 2,
    screens: ['LabourBillApprovals', 'LabourBillApprovalDetail', 'LBAuditTrail'],
    list: 'SubContractor/GetBillAuthorizationApprovals',
    loading: 'Loading Labour Bill Approvals...',
    change: 'SubContractor/ChangeBillAuthorizationApproval',
    approved: 'Labour Bill Approved Successfully',
    told: 'has approved Bill Authorization. Bill Authorization is waiting for your approval',
    heading: 'New Labour Bill Approval',
    disapprove: 'SubContractor/DisApproveBillAuthorizationMaster',
    disapproved: 'Labour Bill Disapproved Successfully',
    nothingLeft: 'No Labour Bill Approvals Found',
  },
];

for (const family of families) {
  const { tile, code, pending } = family;

  test(`${tile}: from approver to approver, to a referrer, who disapproves`, async ({
    app,
    company,
    page,
  }) => {
    const home = app.screen('Tabs1Component');
    const [list, detail, trail] = family.screens.map((name) => app.screen(name));
    const tileWith = (count: number) => home.getByRole('button', { name: `${count} ${tile}`, exact: true });
    const openList = async (count: number) => {
      const release = company.hold(family.list);
      await tileWith(count).click();
      await expect(page.getByText(family.loading)).toBeVisible();
      release();
    };

    await app.signIn('approver');
    await openList(pending);
    await list.getByText(code).click();
    await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Rates / terms checked & fine');
    await detail.getByRole('button', { name: 'Approve', exact: true }).click();
    await app.toast(family.approved);
    await expect(detail).toHaveCount(0);
    await expect(list.getByText(code)).toHaveCount(0);
    expect(company.calls(family.change)).toMatchObject([
      { args: { statusId: '3', remarks: 'Rates / terms checked & fine', userId: '2', nextApproverId: '3' } },
    ]);
    await expect
      .poll(() => company.calls(TOLD))
      .toMatchObject([
        {
          body: {
            AssignedTo: 3,
            NotificationCategory: family.heading,
            NotificationContent: `Meera Kulkarni ${family.told}`,
            UserID: 2,
          },
        },
      ]);

    await app.signIn('secondApprover');
    await openList(1);
    await list.getByRole('button', { name: 'Audit Trail', exact: true }).click();
    await expect(trail.getByText('Rates / terms checked & fine')).toBeVisible();
    await expect(trail.getByText('Awaiting Approval')).toBeVisible();
    await trail.getByRole('button', { name: 'Back' }).click();
    await list.getByText(code).click();
    await detail.getByRole('button', { name: 'Reference' }).click();
    await app.choose('Select Referrer', 'Suresh Patil');
    await app.toast('Reference Applied Successfully');
    await app.toast(family.nothingLeft);
    await expect(list).toHaveCount(0);
    await expect(detail).toHaveCount(family.staysAfterReference ? 1 : 0);

    await app.signIn('referrer');
    await openList(1);
    await list.getByText(code).click();
    await detail.getByRole('button', { name: 'Disapprove' }).click();
    await app.toast('Please enter remarks');
    await detail.getByRole('textbox', { name: 'Enter Remarks' }).fill('Too dear');
    await detail.getByRole('button', { name: 'Disapprove' }).click();
    await app.toast(family.disapproved);
    await expect(list).toHaveCount(0);
    expect(company.calls(family.disapprove)).toHaveLength(1);

    await app.signIn('approver');
    await expect(tileWith(pending - 1)).toBeVisible();
  });
}
