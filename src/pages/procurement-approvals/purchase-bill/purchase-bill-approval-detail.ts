/*
 * Shows one purchase bill and connects it to the approver's decision. A single request brings the
 * item rows, and the first of them also supplies values of the whole bill that the input lacks,
 * such as the due date and the item category. The header and the other details therefore combine
 * two sources and become complete when the items arrive. The steps get the same bill, its category
 * and the item rows to build the decisions from.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingPBApprovals } from '../../../constants/texts/procurement-approvals';
import { screenScope } from '../../../core/screen-scope';
import { PurchaseService } from '../../../services/purchase-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText, words } from '../../../shared/cards/format';
import { Cells, detailLine, lineIfPresent, lineUnlessEmpty } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { itemRows } from '../item-rows';
import { OtherChargesSection } from '../other-charges';
import { PurchaseBill, purchaseBills } from './purchase-bill';

/** An item of a bill; each carries the values of the whole bill too. */
interface PurchaseBillItemRow {
  ProductName: string;
  Quantity: number;
  Specification: string;
  ProductRate: number;
  /** Taken off the rate of one unit. */
  Discount: number;
  /** For the whole quantity. */
  TaxAmount: number;
  /**
   * Shown as it was sent, not worked out from the rate, the tax and the quantity.
   */
  TotalAmount: number;
  TaxName: string;

  /**
   * From here on the values belong to the whole bill and are read from the first row.
   */
  PartyInvNo: string;
  ItemCategoryID: number;
  GSTNo: string | null;
  PaymentDueDate: string | null;
  Remarks: string;
}

/** One purchase bill with its items and charges, and the approver's decision on it. */
@Component({
  selector: 'velmora-purchaseBillApprovalDetail',
  imports: [ApprovalFrame, FoldSection, LoadNotice, OtherChargesSection],
  template: `
    <approval-frame title="Approve Purchase Bill" [header]="header()" [steps]="steps">
      @if (!PBApprovalItems.isAwaited()) {
        <fold-section heading="Item Details -{{ items().length }}" [parts]="items()" />
      }
      <load-notice section="" [of]="PBApprovalItems" />
      <other-charges [of]="approval()" />
      <fold-section heading="Other Details" [parts]="[otherDetails()]" />
    </approval-frame>
  `,
})
export default class purchaseBillApprovalDetail implements OnInit {
  private readonly purchaseService = inject(PurchaseService);
  private readonly screen = screenScope('purchaseBillApprovalDetail');
  private readonly decisions = purchaseBills().decisions;

  readonly approval = input.required<PurchaseBill>();

  /**
   * The bill is read when load runs, as the required input has no value while the fields are
   * initialised.
   */
  protected readonly PBApprovalItems = itemRows<PurchaseBillItemRow>(LoadingPBApprovals, () =>
    this.purchaseService.getPBApprovalDetail(this.approval().ProgramRowID),
  );
  /**
   * Falls back to an empty object, so before the rows arrive each value read from it is undefined.
   */
  private readonly bill = computed((): Partial<PurchaseBillItemRow> => this.PBApprovalItems.rows()[0] ?? {});

  /**
   * The decisions come as a function because the category is known just after the items have been
   * loaded.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user(), this.bill().ItemCategoryID),
    this.PBApprovalItems,
  );

  /**
   * The supplier's invoice number comes from the first item row and is undefined until then; the
   * other cells come from the input.
   */
  protected readonly header = computed((): Cells => {
    const bill = this.approval();
    return [
      { width: 12, icon: 'person', text: bill.PartyInitialName, tone: 'strong' },
      { icon: 'calendar', text: dateText(bill.BillDate) },
      { icon: 'barcode', text: bill.BillNo },
      { icon: 'copy', text: this.bill().PartyInvNo },
      { icon: 'cash', text: currency(bill.NetBillAmt), as: 'main amount' },
    ];
  });

  protected readonly items = computed(() =>
    this.PBApprovalItems.rows().map((item): Cells => {
      // Both figures are per unit. A rate of 100 with a discount of 10 gives 90; a tax of 36 on a
      // quantity of 2 gives 18, so the unit costs 108 with tax.
      const rate = item.ProductRate - item.Discount;
      // Without a quantity this is no number, which no amount shows.
      const taxPerUnit = item.TaxAmount / item.Quantity;
      return [
        { width: 12, icon: 'cube', text: words(item.ProductName, '-', item.Quantity), tone: 'strong' },
        { width: 12, icon: 'albums', text: item.Specification },
        { icon: 'pricetag', text: currency(rate) },
        { icon: 'add', text: currency(taxPerUnit) },
        { icon: 'add-circle', text: currency(rate + taxPerUnit) },
        { icon: 'cash', text: currency(item.TotalAmount), as: 'main amount' },
        { text: item.TaxName },
      ];
    }),
  );

  /**
   * The state comes from the bill that was handed in, the other three values from the first item
   * row.
   */
  protected readonly otherDetails = computed((): Cells => {
    const { StateName } = this.approval();
    const { GSTNo, PaymentDueDate, Remarks } = this.bill();
    return [
      lineIfPresent('GST NO', GSTNo),
      lineUnlessEmpty('State Name', StateName),
      detailLine('Payment Due Date', dateText(PaymentDueDate)),
      lineUnlessEmpty('Remarks', Remarks),
    ];
  });

  ngOnInit() {
    // Not waited for; the page is shown meanwhile, with the item section held back until the rows
    // are no longer awaited.
    void this.PBApprovalItems.load();
  }
}
