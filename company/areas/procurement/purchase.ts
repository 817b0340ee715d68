/*
 * Answers the approval calls for three kinds of purchase document with one set of shared handlers,
 * and fills a company with examples of each kind. Listing, details, next approvers, approval,
 * referral and audit trail go through the same functions for all three; the kind is named where
 * the pending ones are listed. Disapproval is written out for each kind, since the document's
 * identifier arrives under a different argument name. The examples are built by small helpers that
 * put default values first and the particular ones over them, and their totals are typed in by
 * hand to agree with the items and charges.
 */
import {
  approve,
  history,
  itemTable,
  nextApprovers,
  pending,
  refer,
  referrers,
} from '../../model/approval-calls';
import { calls } from '../../model/calls';
import type { Company } from '../../model/company';
import { list, table } from '../../server/replies';

/** The purchase area: orders, bills and rate contracts on their way through the approvers. */
export const purchase = calls(
  {
    'GET Purchase/GetPurchaseOrderApprovalsByUserID/{userId}': pending('Purchase Order', list),
    'GET Purchase/GetPurchaseOrderApprovalDetails/{id}': itemTable,
    'GET Purchase/GetNextApproverForPurchaseOrder/{projectId}/{userId}/{id}':
      nextApprovers('No records in Details'),
    'GET Purchase/ChangePurchaseOrderApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': approve,
    'GET Purchase/DisApprovePurchaseOrder/?poID&remarks&actionedBy': ({ company, args }) =>
      company.approvals.disapprove(args.poID, args.actionedBy, args.remarks),
    'GET Purchase/GetTakeRefrenceForPOApproval/{companyId}/{projectId}/{itemCategoryId}': referrers,
    'GET Purchase/DoTakeRefrenceApproval/{id}/{statusId}/{userId}/{referrerId}': refer,
    'GET Purchase/GetAuditTrailForPurchaseOrder/{id}': history,

    'GET Purchase/GetPurchaseBillApprovalsByUserID/{userId}': pending('Purchase Bill', table),
    'GET Purchase/GetPurchaseBillApprovalDetails/{id}': itemTable,
    'GET Purchase/GetNextApproverForPurchaseBill/{projectId}/{userId}/{id}/{itemCategoryId}/{amount}':
      nextApprovers('No records in Approvals'),
    'GET Purchase/ChangePurchaseBillApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': approve,
    'GET Purchase/DisApprovePurchaseBill?purchaseBillID&remarks&actionedBy': ({ company, args }) =>
      company.approvals.disapprove(args.purchaseBillID, args.actionedBy, args.remarks),
    'GET Purchase/GetTakeRefrenceForPurchaseBillApproval/{id}': referrers,
    'GET Purchase/DoTakeRefrenseForPurchaseBillApproval/{id}/{statusId}/{userId}/{referrerId}': refer,
    'GET Purchase/GetAuditTrailForPurchaseBill/{id}': history,

    'GET Purchase/GetRateContractApprovals/{userId}': pending('Rate Contract', table),
    'GET Purchase/GetRateContractDetailForMobileApplication/{id}': itemTable,
    'GET Purchase/GetNextApproverForRateContract/{projectId}/{userId}/{id}':
      nextApprovers('No records in Approvals'),
    'GET Purchase/ChangeRateContractApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': approve,
    'GET Purchase/DisApproveRateContract?rateContractID&remarks&actionedBy': ({ company, args }) =>
      company.approvals.disapprove(args.rateContractID, args.actionedBy, args.remarks),
    'GET Purchase/GetUsersForRateContractApproval/{id}': referrers,
    'GET Purchase/DoTakeRefrenseForRateContractApproval/{id}/{statusId}/{userId}/{referrerId}': refer,
    'GET Purchase/GetAuditTrailForRateContract/{id}': history,
  },
  (company) => {
    // Each kind has a seed of its own, and none of them reads what another has added.
    seedOrders(company);
    seedBills(company);
    seedContracts(company);
  },
);

/** Up to five charges beside the items: name, amount and tax of each. */
const otherCharges = (...charges: [string, number, number][]) =>
  Object.fromEntries(
    [1, 2, 3, 4, 5].flatMap((n) => {
      // A charge that is not given becomes an empty name with two zeros, so all fifteen fields are
      // present in any case. With freight alone, OtherChargeName1 is 'Freight' and numbers 2 to 5
      // are blank; a sixth charge would be dropped.
      const [name, amount, tax] = charges[n - 1] ?? ['', 0, 0];
      // flatMap removes just the outer level, which leaves the name and value pairs that
      // Object.fromEntries expects.
      return [
        [`OtherChargeName${n}`, name],
        [`OtherChargeAmount${n}`, amount],
        [`OtherChargeTaxAmount${n}`, tax],
      ];
    }),
  );

function seedOrders({ approvals, people }: Company) {
  // The order of the spreads matters: blank charges come first, so an order that passes its own
  // otherCharges in more replaces all fifteen fields. The same holds for the defaults above them,
  // such as UserName and ManagementRemarks.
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
    ...otherCharges(),
    ...more,
  });
  // Amount includes 18% tax and is worked out before more is applied. It takes no account of
  // ProductDiscountRate, so an item that overrides the discount or the quantity must pass a
  // fitting Amount too.
  const item = (name: string, quantity: number, unit: string, rate: number, more?: object) => ({
    ProductName: name,
    Specification: '',
    Quantity: quantity,
    ProductRate: rate,
    UOMShortName: unit,
    ProductDiscountRate: 0,
    TaxGroup: 'GST 18%',
    Amount: quantity * rate * 1.18,
    ItemCategoryID: 12,
    ...more,
  });
  // NetPoAmt is not calculated and has to be kept in step by hand. The bars come to 42.5 × 56200 ×
  // 1.18 = 2818430 and the wire to 55224; freight with its tax adds 25960, which makes 2899614.
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0118',
    fields: order('PO/2026/0118', {
      PartyName: 'Sahyadri Steel Traders',
      NetPoAmt: 2899614,
      ManagementRemarks: 'Needed before the slab of tower B',
      ...otherCharges(['Freight', 22000, 3960]),
    }),
    details: [
      item('TMT Bar Fe 500D, 12 mm', 42.5, 'MT', 56200, {
        Specification: 'IS 1786, with test certificate for each heat',
      }),
      item('Binding Wire 18 SWG', 600, 'Kg', 78),
    ],
  });
  // One item and no charges: 164 × 5600 × 1.18 = 1083712. The second step of the chain lists three
  // people, so there is a choice of next approver.
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0121',
    ProjectID: 102,
    chain: [['approver'], ['secondApprover', 'thirdApprover', 'administrator']],
    fields: order('PO/2026/0121', {
      PartyName: 'Deccan Ready Mix Concrete Private Limited',
      NetPoAmt: 1083712,
      IsClientPayment: 1,
    }),
    details: [item('Ready Mix Concrete M30', 164, 'Cum', 5600)],
  });
  // Raised by the approver, who is also the only step of the chain. UserName is overridden to
  // match by, because the default names the engineer.
  approvals.add('Purchase Order', {
    TransactionCode: 'PO/2026/0124',
    by: 'approver',
    chain: [['approver']],
    fields: order('PO/2026/0124', {
      UserName: people.approver.user.UserName,
      PartyName: 'Konkan Electricals',
      NetPoAmt: 74812,
    }),
    details: [item('LED Flood Light, 100 W', 40, 'Nos', 1585)],
  });
}

/**
 * Discount is an amount per unit, taken off the rate before tax: cement at 385 less 10 is taxed on
 * 375. The bill's values are spread last, so a Remarks or GSTNo given there replaces the default
 * on each item.
 */
function seedBills({ approvals, people }: Company) {
  /** The bill's own values come with each of its items. */
  const items = (bill: object, ...rows: [name: string, quantity: number, rate: number, discount: number][]) =>
    rows.map(([ProductName, Quantity, ProductRate, Discount]) => ({
      ProductName,
      Specification: 'As ordered',
      Quantity,
      ProductRate,
      Discount,
      TaxAmount: Quantity * (ProductRate - Discount) * 0.18,
      TotalAmount: Quantity * (ProductRate - Discount) * 1.18,
      TaxName: 'GST 18%',
      ItemCategoryID: 14,
      GSTNo: '27AABCS1429B1ZX',
      PaymentDueDate: '2027-01-17T00:00:00',
      Remarks: '',
      ...bill,
    }));
  // The net amount again has to match its parts: 12390000 for the cement, 167088 for the white
  // cement, 1770 for loading and 212400 for freight make 12771258. PartyInvNo stands both in the
  // fields and in the items, so change the two together.
  approvals.add('Purchase Bill', {
    TransactionCode: 'PB/2026/0531',
    fields: {
      UserName: people.engineer.user.UserName,
      PartyInitialName: 'M/s. Bharat Cement and Building Materials Distribution Company (Western Region)',
      BillNo: 'PB/2026/0531',
      BillDate: '2026-12-16T00:00:00',
      PartyInvNo: 'BCB/26-27/004518',
      NetBillAmt: 12771258,
      StateName: 'Maharashtra',
      ...otherCharges(['Loading', 1500, 270], ['Freight', 180000, 32400]),
    },
    details: items(
      { PartyInvNo: 'BCB/26-27/004518', Remarks: 'Weighed at gate 2' },
      ['OPC 53 Grade Cement', 28000, 385, 10],
      ['White Cement', 120, 1180, 0],
    ),
  });
  // The tax number is null here, which takes the place of the default, and the state is an empty
  // text. The amount, 40 × 1585 × 1.18 = 74812, has no charges in it.
  approvals.add('Purchase Bill', {
    TransactionCode: 'PB/2026/0534',
    ProjectID: 102,
    chain: [['approver']],
    fields: {
      UserName: people.engineer.user.UserName,
      PartyInitialName: 'Konkan Electricals',
      BillNo: 'PB/2026/0534',
      BillDate: '2026-12-20T00:00:00',
      PartyInvNo: 'KE-1182',
      NetBillAmt: 74812,
      StateName: '',
      ...otherCharges(),
    },
    details: items({ PartyInvNo: 'KE-1182', GSTNo: null }, ['LED Flood Light, 100 W', 40, 1585, 0]),
  });
}

function seedContracts({ approvals, people }: Company) {
  // Validity and payment terms are defaults that more may replace, even with null, since the
  // spread copies null like any other value.
  const contract = (number: string, more: object) => ({
    UserName: people.engineer.user.UserName,
    RateContractCode: number,
    RateContractDate: '2026-12-14T00:00:00',
    FromDate: '2027-01-01T00:00:00',
    ToDate: '2027-06-30T00:00:00',
    PaymentTermsDays: 45,
    PaymentType: 'Days Credit',
    DeliverySchedule: 'Within 48 hours of each call',
    LoadingUnloading: 'Included',
    Transportation: 'Included',
    TestCertificate: 'With each lot',
    InvoiceType: 'Tax Invoice',
    ApplicabilityOfAuxiliaryPO: 'Yes',
    Remarks1: '',
    ...more,
  });
  // FinalRate is the rate before the discount, in spite of its name; NetRate is what remains after
  // discount and tax. For crushed sand, 3150 - 150 = 3000, the tax is 540 and NetRate 3540. A
  // contract fixes rates only, so there is neither a quantity nor a total.
  const item = (name: string, specification: string, rate: number, discount: number) => ({
    ProductName: name,
    Specification: specification,
    FinalRate: rate,
    DiscountAmount: discount,
    TaxAmount: (rate - discount) * 0.18,
    NetRate: (rate - discount) * 1.18,
  });
  approvals.add('Rate Contract', {
    TransactionCode: 'RC/2026/0040',
    fields: contract('RC/2026/0040', {
      PartyName: 'Sahyadri Aggregates and Crushed Sand Suppliers',
      Remarks1: 'Rates hold for every site within 40 km of the quarry',
    }),
    details: [
      item('Crushed Sand', 'Zone II, washed', 3150, 150),
      item('Coarse Aggregate, 20 mm', '', 1480, 0),
    ],
  });
  // PaymentTermsDays is null in this contract while PaymentType keeps its default, so a reader
  // must cope with a type that has no number of days. The paint's NetRate is (5400 - 540) × 1.18 =
  // 5734.8.
  approvals.add('Rate Contract', {
    TransactionCode: 'RC/2026/0043',
    ProjectID: 103,
    chain: [['approver'], ['secondApprover', 'thirdApprover', 'administrator']],
    fields: contract('RC/2026/0043', { PartyName: 'Godavari Paints', PaymentTermsDays: null }),
    details: [item('Acrylic Emulsion Paint, 20 l', '', 5400, 540)],
  });
}
