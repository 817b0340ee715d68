/*
 * Answers the approval calls for work orders and labour bills, and seeds examples of both. Most
 * calls share the general approval handlers; disapproval, taxes and the accounting voucher are
 * written out here. The tax and voucher replies are fixed figures, not sums over the stored items,
 * so the seeded bills must all come to the same amounts. A voucher is reached from a bill by the
 * VoucherID in the bill's fields, which also supply the party's name for the credit line.
 */
import {
  approve,
  history,
  itemList,
  itemTable,
  nextApprovers,
  pending,
  refer,
  referrers,
} from '../../model/approval-calls';
import { calls } from '../../model/calls';
import type { Company } from '../../model/company';
import { list, table } from '../../server/replies';

/** The subcontractor area: work orders, and labour bills under the name of bill authorizations. */
export const subContractor = calls(
  {
    'GET SubContractor/GetWorkOrderApprovals/{userId}': pending('Work Order', list),
    'GET SubContractor/GetWorkOrderApprovalDetails/{id}': itemList,
    'GET SubContractor/GetTaxDetailsForWorkOrder/{id}': () => table([{ TaxName: 'GST 18%', TaxAmount: 0 }]),
    'GET SubContractor/GetNextApproverForWorkOrder/{projectId}/{userId}/{id}/{itemCategoryId}/{amount}/{category}':
      nextApprovers('No records in Next Approvals'),
    'GET SubContractor/ChangeWorkOrderApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': approve,
    'GET SubContractor/DisApproveWorkOrderMaster?WorkOrderID&disApprovalRemarks&actionedBy': ({
      company,
      args,
    }) => company.approvals.disapprove(args.WorkOrderID, args.actionedBy, args.disApprovalRemarks),
    'GET SubContractor/GetUserNamesForWorkOrderApproval/{id}': referrers,
    'GET SubContractor/DoTakeRefrenseForWorkOrderApproval/{id}/{statusId}/{userId}/{referrerId}': refer,
    'GET SubContractor/GetAuditTrailForWorkOrder/{id}': history,

    'GET SubContractor/GetBillAuthorizationApprovals/{userId}': pending('Bill Authorization', table),
    'GET SubContractor/GetLabourBillApprovalDetails/{id}': itemTable,
    'GET SubContractor/GetAccountingVoucherDetails/{voucherId}': ({ company, args }) =>
      table(
        company.approvals
          .all('Bill Authorization')
          .filter(({ fields }) => fields['VoucherID'] === Number(args.voucherId))
          .flatMap(({ fields }) => voucher(fields['PartyName'])),
      ),
    'GET SubContractor/GetItemCategoriesWise/{id}': itemTable,
    'GET SubContractor/GetTaxDetailsForBillAuthorization/{id}': () =>
      table([
        { TaxName: 'CGST 9%', TaxAmount: 68796 },
        { TaxName: 'SGST 9%', TaxAmount: 68796 },
      ]),
    'GET SubContractor/GetNextApproverForBillAuthorization/{projectId}/{userId}/{id}/{itemCategoryId}/{amount}':
      nextApprovers('No records in Next Approvals'),
    'GET SubContractor/ChangeBillAuthorizationApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}':
      approve,
    'GET SubContractor/DisApproveBillAuthorizationMaster?BillAuthorizationID&disApprovalRemarks&actionedBy':
      ({ company, args }) =>
        company.approvals.disapprove(args.BillAuthorizationID, args.actionedBy, args.disApprovalRemarks),
    'GET SubContractor/GetUsersForBillAuthorizationApproval/{companyId}/{projectId}/{id}': referrers,
    'GET SubContractor/DoTakeRefrenseForBillAuthorizationApproval/{id}/{statusId}/{userId}/{referrerId}':
      refer,
    'GET SubContractor/GetAuditTrailForBillAuthorization/{id}': history,
  },
  (company) => {
    // Work orders and bills are seeded independently; a bill holds no link to a work order.
    seedOrders(company);
    seedBills(company);
  },
);

/** All bills come to the same amount. */
const voucher = (party: unknown) =>
  [
    { AccountName: 'Labour charges', IsDebit: 1, Amount: 764400 },
    { AccountName: 'Input GST', IsDebit: 1, Amount: 137592 },
    { AccountName: 'TDS payable', IsDebit: 0, Amount: 7644 },
    { AccountName: party, IsDebit: 0, Amount: 894348 },
  ].map((line) => ({ ...line, TotalDebit: 901992, TotalCredit: 901992 }));

/**
 * Values of the order are spread last over each item, so they override the defaults for charges
 * and narration. ItemTotal, Charges and GrandTotal belong to the whole order and repeat on each
 * row; adding them up over the rows would count them more than once.
 */
function seedOrders({ approvals, people }: Company) {
  /** The order's own values come with each of its items. */
  const items = (order: object, ...rows: [name: string, unit: string, quantity: number, rate: number][]) =>
    rows.map(([LabourItemName, UOMShortName, Quantity, Rate]) => ({
      LabourItemName,
      UOMShortName,
      Quantity,
      Rate,
      DiscountedRate: Rate,
      DiscountedAmount: Quantity * Rate,
      Narration: null,
      ChargeTypeName: 'Scaffolding',
      Charges: 0,
      ItemCategoryID1: 31,
      ...order,
    }));
  // The default author is the referrer, so orders added with by: 'referrer' need no UserName, and
  // one raised by somebody else has to override it.
  const order = (number: string, more: object) => ({
    UserName: people.referrer.user.UserName,
    WorkOrderNo: number,
    WorkOrderDate: '2026-12-10T00:00:00',
    CreatedOn: '2026-12-09T16:40:00',
    Category: 'Labour',
    ...more,
  });
  // Totals are typed in and must follow the items: 42000 × 345 = 14490000 and 560 × 7500 = 4200000
  // make ItemTotal 18690000. Scaffolding of 35400 brings GrandTotal, and Amount in the fields, to
  // 18725400. No tax is included, in line with the zero in the tax reply.
  approvals.add('Work Order', {
    TransactionCode: 'WO/2026/0032',
    fields: order('WO/2026/0032', {
      UserName: people.engineer.user.UserName,
      PartyName:
        'Shree Vishwakarma Shuttering, Formwork and Reinforcement Labour Contractors Private Limited',
      Amount: 18725400,
      GSTNo: '27AAFCV7712K1Z4',
    }),
    details: items(
      {
        ItemTotal: 18690000,
        ChargeTypeName: 'Scaffolding',
        Charges: 35400,
        GrandTotal: 18725400,
        Narration: 'Towers B and C, up to the terrace',
      },
      ['Aluminium formwork, fixing and removing', 'Sqm', 42000, 345],
      ['Cutting, bending and placing of reinforcement', 'MT', 560, 7500],
    ),
  });
  // An order for a rate alone: the quantity is 0, so each amount is 0 while the rate keeps three
  // decimals. The tax number is an empty text here and null in the next order, so both forms reach
  // the client.
  approvals.add('Work Order', {
    TransactionCode: 'WO/2026/0035',
    by: 'referrer',
    ProjectID: 102,
    chain: [['approver'], ['secondApprover', 'thirdApprover', 'administrator']],
    fields: order('WO/2026/0035', { PartyName: 'Ganesh Tile Works', Amount: 0, GSTNo: '' }),
    details: items({ ItemTotal: 0, GrandTotal: 0 }, ['Laying of vitrified tiles', 'Sqm', 0, 236.125]),
  });
  // A single item without charges, so 1200 × 80 = 96000 serves as item total, grand total and
  // amount alike.
  approvals.add('Work Order', {
    TransactionCode: 'WO/2026/0036',
    by: 'referrer',
    chain: [['approver']],
    fields: order('WO/2026/0036', { PartyName: 'Amit Painters', Amount: 96000, GSTNo: null }),
    details: items({ ItemTotal: 96000, GrandTotal: 96000 }, ['Painting of fences', 'Sqm', 1200, 80]),
  });
}

/**
 * Items of a bill have to add up to 764400, because ItemValue, the taxes and the voucher are fixed
 * to it. Tax of 18% is 137592, the sum of the two halves of 68796 in the tax reply. The voucher
 * balances at 764400 + 137592 = 901992 on the debit side and 7644 + 894348 on the credit side. One
 * row answers both the details call and the category call, which is why it holds Amount and
 * ItemCategoryAmount with the same value.
 */
function seedBills({ approvals }: Company) {
  // VoucherID has a default, but each bill needs a different one: the voucher call collects the
  // lines of all bills with that number, and a shared number would return two vouchers in one
  // table.
  const bill = (number: string, more: object) => ({
    VoucherID: 4411,
    BillAuthorizationCode: number,
    BillAuthorizationDate: '2026-12-19T00:00:00',
    FromDate: '2026-11-16T00:00:00',
    ToDate: '2026-12-15T00:00:00',
    Category: 'Labour',
    ...more,
  });
  /** Each is the only one of its category. */
  const item = (category: string, name: string, unit: string, quantity: number, rate: number) => ({
    ItemCategoryName: category,
    ItemCategoryAmount: quantity * rate,
    LabourItemName: name,
    UOMShortName: unit,
    Quantity: quantity,
    WorkOrderRate: rate,
    Amount: quantity * rate,
    ItemValue: 764400,
    TaxAmount: 137592,
    TDSAmount: 7644,
    Charges: 0,
    ItemCategoryID: 31,
  });
  // Two categories share the value: 72.8 × 7500 = 546000 and 520 × 420 = 218400 make 764400.
  // Amount is what is left for the party after 7644 is held back from 901992.
  approvals.add('Bill Authorization', {
    TransactionCode: 'BA/2026/0207',
    fields: bill('BA/2026/0207', {
      PartyName: 'Vishwakarma Labour Contractors',
      PartyInvNo: 'VLC/118',
      Amount: 894348,
    }),
    details: [
      item('Reinforcement', 'Cutting, bending and placing of reinforcement', 'MT', 72.8, 7500),
      item('Concreting', 'Placing and finishing of concrete', 'Cum', 520, 420),
    ],
  });
  // Quantity and rate are chosen to reach the common value with one item, 3185 × 240 = 764400. Its
  // own VoucherID, 4412, keeps its voucher apart from that of the first bill.
  approvals.add('Bill Authorization', {
    TransactionCode: 'BA/2026/0209',
    by: 'approver',
    ProjectID: 103,
    fields: bill('BA/2026/0209', {
      PartyName: 'Ganesh Tile Works',
      PartyInvNo: 'GTW-52',
      VoucherID: 4412,
      Amount: 894348,
    }),
    details: [item('Flooring', 'Laying of vitrified tiles', 'Sqm', 3185, 240)],
  });
}
