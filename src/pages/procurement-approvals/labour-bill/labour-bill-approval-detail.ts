/*
 * Shows one labour bill in sections and connects it to the approver's decision. The bill comes in
 * as an input, and four independent requests add its items, taxes, work by category and voucher.
 * Rows are turned into cells or table lines by computed values, which follow as each reply
 * arrives. The first item row also serves as the source of values for the whole bill, among them
 * the item category that an approval needs, so the decision depends on the items having been
 * loaded.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingLBApprovalDetail } from '../../../constants/texts/procurement-approvals';
import { loadable } from '../../../core/loadable';
import { isOne, isZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { SubContractorService } from '../../../services/sub-contractor-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentSection } from '../../../shared/files/document-section';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';
import { itemRows } from '../item-rows';
import { TextTable } from '../../../shared/cards/text-table';
import { LabourBill, labourBills } from './labour-bill';

/** A kind of work of a bill; each carries the values of the whole bill too. */
interface LabourBillItemRow {
  LabourItemName: string;
  Quantity: number;
  UOMShortName: string;
  WorkOrderRate: number;
  Amount: number;

  /**
   * From here on the values belong to the whole bill and are read from the first row, not added up
   * over the rows.
   */
  ItemValue: number;
  TaxAmount: number;
  TDSAmount: number;
  Charges: number;
  /**
   * Passed on to the decisions; an approval is not ready without it.
   */
  ItemCategoryID: number;
}

interface TaxRow {
  TaxName: string;
  TaxAmount: number;
}

interface CategoryRow {
  ItemCategoryName: string;
  ItemCategoryAmount: number;
}

/** A line of the bill's voucher; each carries the voucher's totals too. */
interface VoucherRow {
  AccountName: string;
  /** 0 for a credit line. */
  IsDebit: unknown;
  /**
   * Stands in the debit or the credit column, depending on IsDebit.
   */
  Amount: number;
  TotalDebit: number;
  TotalCredit: number;
}

/** One labour bill with its items, taxes, documents, work and voucher, and the approver's decision on it. */
@Component({
  selector: 'page-LabourBillApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice, TextTable],
  template: `
    <approval-frame title="Approval Detail" [header]="header()" [steps]="steps">
      @if (items().length) {
        <fold-section heading="Item Details ({{ items().length }})" [parts]="items()" />
      }
      <load-notice section="Item Details" [of]="LBApprovalItems" />
      <fold-section heading="Tax Details" [parts]="[taxLines()]" />
      <load-notice section="Tax Details" [of]="taxDetails" />
      <document-section [type]="5" [transactionId]="approval().ProgramRowID" />
      @if (workLines().length) {
        <fold-section heading="Category Wise Work Done">
          <text-table [headings]="['Item Category', 'Amount']" [lines]="workLines()" />
        </fold-section>
      }
      <load-notice section="Category Wise Work Done" [of]="categoryWiseWork" />
      @if (voucherLines().length) {
        <fold-section heading="Accounting Voucher">
          <text-table [headings]="['Particulars', 'Debit', 'Credit']" [lines]="voucherLines()" />
        </fold-section>
      }
      <load-notice section="Accounting Voucher" [of]="acctVoucherDetails" />
    </approval-frame>
  `,
})
export default class LabourBillApprovalDetail implements OnInit {
  private readonly subContractorService = inject(SubContractorService);
  private readonly screen = screenScope('LabourBillApprovalDetail');
  /**
   * Called while the fields are initialised, because labourBills uses inject, which works just in
   * such a context.
   */
  private readonly decisions = labourBills().decisions;

  readonly approval = input.required<LabourBill>();

  /**
   * The input is read inside the function, when load runs. Reading it directly in this initialiser
   * would be too early, as it has no value yet.
   */
  protected readonly LBApprovalItems = itemRows<LabourBillItemRow>(LoadingLBApprovalDetail, () =>
    this.subContractorService.getLBApprovalDetail(this.approval().ProgramRowID),
  );
  /**
   * Unlike the items, a missing table is an accepted outcome here, read as 'nothing there'.
   */
  protected readonly taxDetails = section<TaxRow>(() =>
    this.subContractorService.getTaxDetailsForBillAuthorization(this.approval().ProgramRowID),
  );
  protected readonly categoryWiseWork = section<CategoryRow>(() =>
    this.subContractorService.getCategoryWiseWorkDone(this.approval().ProgramRowID),
  );
  /**
   * Asked for by the voucher's own ID, where the other sections use ProgramRowID.
   */
  protected readonly acctVoucherDetails = section<VoucherRow>(() =>
    this.subContractorService.getAccountingVoucherDetails(this.approval().VoucherID),
  );
  /**
   * An empty object stands in while there are no rows, so the values taken from it are undefined
   * and nothing fails on a missing first row.
   */
  private readonly bill = computed((): Partial<LabourBillItemRow> => this.LBApprovalItems.rows()[0] ?? {});

  /**
   * The decisions are handed over as a function, so that they can be worked out with the category
   * once the items are there. Built at once, they would see no category and the approval would not
   * be ready.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user(), this.bill().ItemCategoryID),
    this.LBApprovalItems,
  );

  protected readonly header = computed((): Cells => {
    const bill = this.approval();
    return [
      { width: 12, icon: 'person', text: bill.PartyName, tone: 'strong' },
      { icon: 'copy', text: bill.PartyInvNo },
      { icon: 'calendar', text: dateText(bill.BillAuthorizationDate) },
      { label: 'From :', text: dateText(bill.FromDate) },
      { label: 'To :', text: dateText(bill.ToDate) },
    ];
  });

  protected readonly items = computed(() =>
    this.LBApprovalItems.rows().map((item): Cells => [
      { width: 12, icon: 'cube', text: item.LabourItemName, tone: 'strong' },
      { label: 'Qty :', text: item.Quantity },
      { label: 'Unit :', text: item.UOMShortName },
      { icon: 'pulse', text: currency(item.WorkOrderRate) },
      { icon: 'pricetag', text: currency(item.Amount), as: 'main amount' },
    ]),
  );

  /**
   * Runs from the item value through each single tax to the totals. The last line takes its amount
   * from the bill that was handed in, so it is not a sum worked out from the lines above.
   */
  protected readonly taxLines = computed((): Cells => {
    const { ItemValue, TaxAmount, TDSAmount, Charges } = this.bill();
    return [
      detailLine('Amount', currency(ItemValue)),
      ...this.taxDetails.rows().map((tax) => detailLine(tax.TaxName, currency(tax.TaxAmount))),
      detailLine('Total Tax', currency(TaxAmount)),
      detailLine('TDS', currency(TDSAmount)),
      detailLine('Charges', currency(Charges)),
      { ...detailLine('Total', currency(this.approval().Amount)), as: 'main amount' },
    ];
  });

  protected readonly workLines = computed(() =>
    this.categoryWiseWork.rows().map((row) => [row.ItemCategoryName, row.ItemCategoryAmount]),
  );

  /**
   * A debit of 500 becomes the name, 500 and an empty text; a credit of 500 becomes the name, an
   * empty text and 500.
   */
  protected readonly voucherLines = computed(() => {
    const rows = this.acctVoucherDetails.rows();
    const lines = rows.map(({ AccountName, IsDebit, Amount }) => [
      AccountName,
      isOne(IsDebit) ? Amount : '',
      isZero(IsDebit) ? Amount : '',
    ]);
    // The totals are repeated on each row, so the first one is enough. Without rows there is no
    // total line either, which keeps the list empty and the section hidden.
    return rows.length ? [...lines, ['Total', rows[0].TotalDebit, rows[0].TotalCredit]] : [];
  });

  /**
   * The four loads start together and none waits for another, so the sections can fill in any
   * order.
   */
  ngOnInit() {
    void this.LBApprovalItems.load();
    void this.acctVoucherDetails.load();
    void this.categoryWiseWork.load();
    void this.taxDetails.load();
  }
}

/** A section that a bill may well lack. */
const section = <Row>(fetch: () => Promise<unknown>) =>
  loadable({ fetch, read: (reply) => table<Row>(reply) ?? 'nothing there' });
