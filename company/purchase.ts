/*
 * Answers the calls about purchase orders that wait for approval and puts three sample orders into
 * a company's books. The handlers keep no state: they pass values from the address to
 * company.approvals, which holds the orders and which seedOrders fills under the same kind,
 * 'Purchase Order'. Approving, disapproving and referring are GET calls too, so merely fetching
 * such an address calls the method that acts on the order. The item rows are fixed and the
 * referrers come from the company's people, whichever order is asked about.
 */
import { calls, list, table } from './calls';
import type { Company } from './company';
import { fullName } from './people';

const NOTHING_PENDING = 'No records for approvals';

/** The purchase area: orders on their way through the approvers. */
export const purchase = calls(
  {
    'GET Purchase/GetPurchaseOrderApprovalsByUserID/{userId}': ({ company, args }) =>
      list(company.approvals.pending(args.userId, 'Purchase Order'), NOTHING_PENDING),
    'GET Purchase/GetPurchaseOrderApprovalDetails/{id}': () => table(items),
    'GET Purchase/GetNextApproverForPurchaseOrder/{projectId}/{userId}/{id}': ({ company, args }) =>
      table(company.approvals.next(args.id, args.userId), 'No records in Details'),
    'GET Purchase/ChangePurchaseOrderApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': ({
      company,
      args,
    }) => company.approvals.approve(args.id, args.userId, args.remarks, args.nextApproverId),
    'GET Purchase/DisApprovePurchaseOrder/?poID&remarks&actionedBy': ({ company, args }) =>
      company.approvals.disapprove(args.poID, args.actionedBy, args.remarks),
    'GET Purchase/GetTakeRefrenceForPOApproval/{companyId}/{projectId}/{itemCategoryId}': ({ company }) =>
      table(referrers(company)),
    'GET Purchase/DoTakeRefrenceApproval/{id}/{statusId}/{userId}/{referrerId}': ({ company, args }) =>
      company.approvals.refer(args.id, args.userId, args.referrerId),
    'GET Purchase/GetAuditTrailForPurchaseOrder/{id}': ({ company, args }) =>
      table(company.approvals.find(args.id)?.history ?? []),
  },
  seedOrders,
);

/** Whom an approver can ask for an opinion. */
const referrers = ({ people }: Company) =>
  [people.referrer, people.administrator].map(({ user }) => ({
    UserID: user.UserID,
    UserName: fullName(user),
  }));

/**
 * One constant list answers for each order identifier. It is declared below the table that uses
 * it, which works because the handler reads it only when a call arrives.
 */
const items = [
  {
    ProductName: 'TMT Bar Fe 500D, 12 mm',
    Specification: 'IS 1786, with test certificate for each heat',
    Quantity: 42.5,
    ProductRate: 56200,
    UOMShortName: 'MT',
    ProductDiscountRate: 2,
    TaxGroup: 'GST 18%',
    Amount: 2762167.4,
    ItemCategoryID: 12,
  },
  {
    ProductName: 'Binding Wire 18 SWG',
    Specification: '',
    Quantity: 600,
    ProductRate: 78,
    UOMShortName: 'Kg',
    ProductDiscountRate: 0,
    TaxGroup: 'GST 18%',
    Amount: 55224,
    ItemCategoryID: 12,
  },
];

/**
 * Has to stay a function declaration: it is handed to calls() further up while the module is still
 * loading, and only hoisting makes it available there. As a `const` it would throw a
 * ReferenceError at that point.
 */
function seedOrders({ approvals, people }: Company) {
  // Later spreads win: first the common fields, then fifteen blank charge fields (name, amount and
  // tax for 1 to 5), then `more`. An order thus names only what differs, and `more` must stay last
  // or the blanks would wipe out its charges.
  const order = (number: string, more: object) => ({
    UserName: people.engineer.user.UserName,
    PoNumber: number,
    PODate: '2026-12-18T00:00:00',
    PaymentTerms: '30',
    PaymentType: 'Days Credit',
    IsclientRoutedItem: 0,
    IsClientPayment: 0,
    PurchaseOrderType: 'Regular',
    InvoiceType: 'Tax Invoice',
    DeliveryLocation: 'Site store, gate 2',
    DeliverySchedule: 'Within 7 days',
    Transportation: 'Included',
    TransitInsurance: 'Supplier',
    GuaranteeWarrantyCertificate: 'Not applicable',
    LoadingUnloading: 'Unloading by us',
    MTC: 'Required',
    ManagementRemarks: '',
    IsAuxiliaryPOApplicable: 'No',
    ...Object.fromEntries(
      [1, 2, 3, 4, 5].flatMap((n) => [
        [`OtherChargeName${n}`, ''],
        [`OtherChargeAmount${n}`, 0],
        [`OtherChargeTaxAmount${n}`, 0],
      ]),
    ),
    ...more,
  });
  // Only charge 1 is filled, with a tax of 18% on the freight: 22000 × 0.18 = 3960. Charges 2 to 5
  // keep the blanks from order().
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0118',
    by: 'engineer',
    fields: order('PO/2026/0118', {
      PartyName: 'Sahyadri Steel Traders',
      NetPoAmt: 2843391.4,
      OtherChargeName1: 'Freight',
      OtherChargeAmount1: 22000,
      OtherChargeTaxAmount1: 3960,
      ManagementRemarks: 'Needed before the slab of tower B',
    }),
  });
  // The names in `chain` are roles, the keys of the company's people, not user names. This chain
  // has two lists, the first with one role and the second with three.
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0121',
    by: 'engineer',
    ProjectID: 102,
    chain: [['approver'], ['secondApprover', 'thirdApprover', 'administrator']],
    fields: order('PO/2026/0121', {
      PartyName: 'Deccan Ready Mix Concrete Private Limited',
      NetPoAmt: 918400,
      IsClientPayment: 1,
    }),
  });
  // Here `by` is the approver, so UserName is overridden as well: order() would otherwise write
  // the engineer's "arjun" where "meera" belongs. The two are set separately and must be changed
  // together.
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0124',
    by: 'approver',
    chain: [['approver']],
    fields: order('PO/2026/0124', {
      UserName: people.approver.user.UserName,
      PartyName: 'Konkan Electricals',
      NetPoAmt: 74800,
    }),
  });
}
