/*
 * Shows one purchase order and lets the approver decide on it. The order itself arrives as an
 * input, while its items are loaded separately once the component initialises. Signals then carry
 * the data: the loaded rows feed the item cards and the category, and the category feeds the
 * decision settings. The header and the other details depend on the order alone, so they can be
 * shown before the items arrive.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingPOApprovals } from '../../../constants/texts/procurement-approvals';
import { isOne } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { PurchaseService } from '../../../services/purchase-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText } from '../../../shared/cards/format';
import { Cells, detailLine, lineUnlessEmpty } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentSection } from '../../../shared/files/document-section';
import { itemRows } from '../item-rows';
import { OtherChargesSection } from '../other-charges';
import { PurchaseOrder, purchaseOrders } from './purchase-order';

/**
 * One item as the service returns it. ItemCategoryID is not displayed; it is there for the
 * decisions.
 */
interface PurchaseOrderItemRow {
  ProductName: string;
  Specification: string;
  Quantity: number;
  ProductRate: number;
  UOMShortName: string;
  ProductDiscountRate: number;
  TaxGroup: string;
  Amount: number;
  ItemCategoryID: number;
}

/** One purchase order with its items, charges, terms and documents, and the approver's decision on it. */
@Component({
  selector: 'velmora-purchaseOrderApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice, OtherChargesSection],
  template: `
    <approval-frame title="Purchase Order" [header]="header()" [steps]="steps">
      @if (items().length) {
        <fold-section heading="Item Details ({{ items().length }})" [parts]="items()" />
      }
      <load-notice section="Item Details" [of]="POApprovalItems" />
      <other-charges [of]="approval()" />
      <fold-section heading="Other Details" [parts]="[otherDetails()]" />
      <document-section [type]="2" [transactionId]="approval().ProgramRowID" />
    </approval-frame>
  `,
})
export default class purchaseOrderApprovalDetail implements OnInit {
  private readonly purchaseService = inject(PurchaseService);
  private readonly screen = screenScope('purchaseOrderApprovalDetail');
  /**
   * Only the decisions function is kept. It must be obtained here because purchaseOrders() uses
   * inject().
   */
  private readonly decisions = purchaseOrders().decisions;

  readonly approval = input.required<PurchaseOrder>();

  /**
   * The request is wrapped in a function so that approval() is read when loading starts; reading
   * the required input during construction would throw.
   */
  protected readonly POApprovalItems = itemRows<PurchaseOrderItemRow>(LoadingPOApprovals, () =>
    this.purchaseService.getPOApprovalDetail(this.approval().ProgramRowID),
  );
  /**
   * The first row stands for the whole order: with categories 7 and 9 in that sequence, the result
   * is 7. With no rows the optional chaining gives undefined, which keeps the reference decision
   * from being ready.
   */
  private readonly ItemCategoryID = computed(() => this.POApprovalItems.rows()[0]?.ItemCategoryID);

  /**
   * The settings are passed as a function, not a value, because the order is not set at
   * construction and the category is undefined until rows exist. Evaluating the function after the
   * load picks up the category.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user(), this.ItemCategoryID()),
    this.POApprovalItems,
  );

  /**
   * The two client flags add a cell only when isOne accepts the value; otherwise the entry is
   * false, which the Cells type allows in place of a cell.
   */
  protected readonly header = computed((): Cells => {
    const order = this.approval();
    return [
      { width: 12, icon: 'person', text: order.PartyName, tone: 'strong' },
      { icon: 'barcode', text: order.PoNumber },
      { icon: 'calendar', text: dateText(order.PODate) },
      { width: 12, icon: 'cash', text: currency(order.NetPoAmt, '₹'), as: 'main amount' },
      isOne(order.IsclientRoutedItem) && { label: 'Is Client Routed Item :', text: 'Yes' },
      isOne(order.IsClientPayment) && { label: 'Is Client Payment :', text: 'Yes' },
    ];
  });

  /**
   * Gives one group of cells per item and runs again when the rows change. An exactly empty
   * specification drops its cell. The template also uses the length of this list, both to hide the
   * section at zero and to show the count in the heading.
   */
  protected readonly items = computed(() =>
    this.POApprovalItems.rows().map((item): Cells => [
      { width: 12, icon: 'cube', text: item.ProductName, tone: 'strong' },
      item.Specification !== '' && { width: 12, icon: 'albums', text: item.Specification },
      { label: 'Quantity:', text: item.Quantity },
      { label: 'Rate:', text: item.ProductRate },
      { label: 'Unit:', text: item.UOMShortName },
      { label: 'Disc (%):', text: item.ProductDiscountRate },
      { label: 'Tax:', text: item.TaxGroup },
      { label: 'Amount:', text: currency(item.Amount) },
    ]),
  );

  /**
   * These lines form a single part, which is why the template wraps the result in an array.
   * ManagementRemarks may be null and goes through lineUnlessEmpty, unlike the other lines.
   */
  protected readonly otherDetails = computed((): Cells => {
    const order = this.approval();
    return [
      detailLine('Purchase Order Type:', order.PurchaseOrderType),
      detailLine('InvoiceType', order.InvoiceType),
      detailLine('Delivery At', order.DeliveryLocation),
      detailLine('Delivery Schedule', order.DeliverySchedule),
      detailLine('Transportation', order.Transportation),
      detailLine('Transit Insurance', order.TransitInsurance),
      detailLine('Guarantee / Warranty Certificate', order.GuaranteeWarrantyCertificate),
      detailLine('Loading / Unloading', order.LoadingUnloading),
      detailLine('MTC', order.MTC),
      lineUnlessEmpty('Management Remarks', order.ManagementRemarks),
      detailLine('Auxiliary PO Applicable', order.IsAuxiliaryPOApplicable),
    ];
  });

  /**
   * This is the earliest hook at which the required approval input can be read, and the load needs
   * its ProgramRowID. The promise is deliberately not awaited, so rendering goes on while the
   * items load.
   */
  ngOnInit() {
    void this.POApprovalItems.load();
  }
}
