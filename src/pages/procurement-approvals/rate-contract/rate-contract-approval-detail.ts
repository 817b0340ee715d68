/*
 * Shows one rate contract with its items and terms and offers the decisions on it. The contract
 * comes in as an input; its items are loaded on initialisation and may be absent. Computed signals
 * turn both into cells, so the cards and the item count follow the load. The decision settings
 * need just the contract and the user, with no value taken from the items.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingRCApprovalDetail } from '../../../constants/texts/procurement-approvals';
import { loadable } from '../../../core/loadable';
import { numberOrZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { PurchaseService } from '../../../services/purchase-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText, words } from '../../../shared/cards/format';
import { Cells, detailLine, lineUnlessEmpty } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentSection } from '../../../shared/files/document-section';
import { RateContract, rateContracts } from './rate-contract';

/**
 * Amounts for one item. FinalRate is the rate before DiscountAmount is taken off, as the
 * subtraction in the item cards shows.
 */
interface RateContractItemRow {
  ProductName: string;
  Specification: string;
  FinalRate: number;
  DiscountAmount: number;
  TaxAmount: number;
  NetRate: number;
}

/** One rate contract with its items, terms and documents, and the approver's decision on it. */
@Component({
  selector: 'velmora-purchaseOrderApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice],
  template: `
    <approval-frame title="Rate Contract" [header]="header()" [steps]="steps">
      @if (items().length) {
        <fold-section heading="Item Details ({{ items().length }})" [parts]="items()" />
      }
      <load-notice section="Item Details" [of]="RCApprovalItems" />
      <fold-section heading="Other Details" [parts]="[otherDetails()]" />
      <document-section [type]="3" [transactionId]="approval().ProgramRowID" />
    </approval-frame>
  `,
})
export default class RateContractApprovalDetail implements OnInit {
  private readonly purchaseService = inject(PurchaseService);
  private readonly screen = screenScope('RateContractApprovalDetail');
  /**
   * Taken during construction, since rateContracts() injects its service; the function itself is
   * called later, once the input is set.
   */
  private readonly decisions = rateContracts().decisions;

  readonly approval = input.required<RateContract>();

  /** A contract may well have no items. */
  protected readonly RCApprovalItems = loadable({
    // approval() is read when the fetch runs, not when the field is created, because the required
    // input has no value at that point.
    fetch: () => this.purchaseService.getRCApprovalDetail(this.approval().ProgramRowID),
    // When table finds no rows to return and gives null or undefined, the text takes their place.
    // An empty array is not replaced, as ?? reacts to null and undefined alone.
    read: (reply) => table<RateContractItemRow>(reply) ?? 'nothing there',
    overlay: LoadingRCApprovalDetail,
  });

  /**
   * The third argument is a function so that the contract and the user are read when the settings
   * are needed; reading the contract here would throw.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    this.RCApprovalItems,
  );

  protected readonly header = computed((): Cells => {
    const contract = this.approval();
    return [
      { width: 12, icon: 'person', text: contract.PartyName, tone: 'strong' },
      { icon: 'barcode', text: contract.RateContractCode },
      { icon: 'calendar', text: dateText(contract.RateContractDate) },
      { label: 'From :', text: dateText(contract.FromDate) },
      { label: 'To :', text: dateText(contract.ToDate) },
    ];
  });

  /**
   * An exactly empty specification leaves out its cell. The four amounts follow as discounted
   * rate, tax, rate with tax, and the net rate.
   */
  protected readonly items = computed(() =>
    this.RCApprovalItems.rows().map((item): Cells => {
      // Discounted rate, used twice below. With FinalRate 100, DiscountAmount 10 and TaxAmount 16,
      // the cells show 90, 16 and 106. NetRate is shown as received and not derived from these.
      // The sum passes the tax through numberOrZero because a plain + would join a text value to
      // the rate, or give NaN for an undefined one.
      const rate = item.FinalRate - item.DiscountAmount;
      return [
        { width: 12, icon: 'cube', text: item.ProductName, tone: 'strong' },
        item.Specification !== '' && { width: 12, icon: 'albums', text: item.Specification },
        { icon: 'pricetag', text: currency(rate, '₹') },
        { icon: 'add', text: currency(item.TaxAmount, '₹') },
        { icon: 'add-circle', text: currency(rate + numberOrZero(item.TaxAmount), '₹') },
        { icon: 'cash', text: currency(item.NetRate, '₹'), as: 'main amount' },
      ];
    }),
  );

  /**
   * Depends on the loaded rows as well as the contract, so the number of items reads 0 until the
   * load is done and also when there are none. The payment terms line is dropped for null or
   * undefined days but kept for 0, which a plain truth test would have lost.
   */
  protected readonly otherDetails = computed((): Cells => {
    const contract = this.approval();
    const { PaymentTermsDays, PaymentType, Remarks1 } = contract;
    return [
      PaymentTermsDays != null && detailLine('Payment Terms', words(PaymentTermsDays, PaymentType)),
      detailLine('From Date', dateText(contract.FromDate)),
      detailLine('To Date', dateText(contract.ToDate)),
      detailLine('No. of Items', this.RCApprovalItems.rows().length),
      detailLine('Delivery Schedule', contract.DeliverySchedule),
      detailLine('Loading / Unloading', contract.LoadingUnloading),
      detailLine('Transportation', contract.Transportation),
      detailLine('Test Certificate', contract.TestCertificate),
      detailLine('Invoice Type', contract.InvoiceType),
      detailLine('Auxiliary PO', contract.ApplicabilityOfAuxiliaryPO),
      lineUnlessEmpty('Special Terms and Conditions :', Remarks1),
    ];
  });

  /**
   * The input is available from here on, so the item request can read the contract's ProgramRowID.
   * void marks the promise as knowingly not awaited.
   */
  ngOnInit() {
    void this.RCApprovalItems.load();
  }
}
