import { Component, computed, inject, input, OnInit, signal, WritableSignal } from '@angular/core';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { LoadingLBApprovalDetail } from '../../../constants/texts/procurement-approvals';
import { isOne, isZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { SubContractorService } from '../../../services/sub-contractor-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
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

  ItemValue: number;
  TaxAmount: number;
  TDSAmount: number;
  Charges: number;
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
  Amount: number;
  TotalDebit: number;
  TotalCredit: number;
}

/** One labour bill with its items, taxes, documents, work and voucher, and the approver's decision on it. */
@Component({
  selector: 'page-LabourBillApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, TextTable],
  template: `
    <approval-frame title="Approval Detail" [header]="header()" [steps]="steps">
      @if (items().length) {
        <fold-section heading="Item Details ({{ items().length }})" [parts]="items()" />
      }
      <fold-section heading="Tax Details" [parts]="[taxLines()]" />
      <document-section [type]="5" [transactionId]="approval().ProgramRowID" />
      @if (workLines().length) {
        <fold-section heading="Category Wise Work Done">
          <text-table [headings]="['Item Category', 'Amount']" [lines]="workLines()" />
        </fold-section>
      }
      @if (voucherLines().length) {
        <fold-section heading="Accounting Voucher">
          <text-table [headings]="['Particulars', 'Debit', 'Credit']" [lines]="voucherLines()" />
        </fold-section>
      }
    </approval-frame>
  `,
})
export default class LabourBillApprovalDetail implements OnInit {
  private readonly subContractorService = inject(SubContractorService);
  private readonly screen = screenScope('LabourBillApprovalDetail');
  private readonly decisions = labourBills().decisions;

  readonly approval = input.required<LabourBill>();

  private readonly LBApprovalItems = signal<LabourBillItemRow[]>([]);
  private readonly taxDetails = signal<TaxRow[]>([]);
  private readonly categoryWiseWork = signal<CategoryRow[]>([]);
  private readonly acctVoucherDetails = signal<VoucherRow[]>([]);
  private readonly bill = computed((): Partial<LabourBillItemRow> => this.LBApprovalItems()[0] ?? {});

  protected readonly steps = new ApprovalSteps(this.screen, this.approval, () =>
    this.decisions(this.approval(), this.screen.user(), this.bill().ItemCategoryID),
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
    this.LBApprovalItems().map((item): Cells => [
      { width: 12, icon: 'cube', text: item.LabourItemName, tone: 'strong' },
      { label: 'Qty :', text: item.Quantity },
      { label: 'Unit :', text: item.UOMShortName },
      { icon: 'pulse', text: currency(item.WorkOrderRate) },
      { icon: 'pricetag', text: currency(item.Amount), as: 'main amount' },
    ]),
  );

  protected readonly taxLines = computed((): Cells => {
    const { ItemValue, TaxAmount, TDSAmount, Charges } = this.bill();
    return [
      detailLine('Amount', currency(ItemValue)),
      ...this.taxDetails().map((tax) => detailLine(tax.TaxName, currency(tax.TaxAmount))),
      detailLine('Total Tax', currency(TaxAmount)),
      detailLine('TDS', currency(TDSAmount)),
      detailLine('Charges', currency(Charges)),
      { ...detailLine('Total', currency(this.approval().Amount)), as: 'main amount' },
    ];
  });

  protected readonly workLines = computed(() =>
    this.categoryWiseWork().map((row) => [row.ItemCategoryName, row.ItemCategoryAmount]),
  );

  protected readonly voucherLines = computed(() => {
    const rows = this.acctVoucherDetails();
    const lines = rows.map(({ AccountName, IsDebit, Amount }) => [
      AccountName,
      isOne(IsDebit) ? Amount : '',
      isZero(IsDebit) ? Amount : '',
    ]);
    return rows.length ? [...lines, ['Total', rows[0].TotalDebit, rows[0].TotalCredit]] : [];
  });

  async ngOnInit() {
    const { ProgramRowID, VoucherID } = this.approval();
    const service = this.subContractorService;
    const request = service.getLBApprovalDetail(ProgramRowID);
    void this.fill(this.acctVoucherDetails, service.getAccountingVoucherDetails(VoucherID));
    void this.fill(this.categoryWiseWork, service.getCategoryWiseWorkDone(ProgramRowID));
    void this.fill(this.taxDetails, service.getTaxDetailsForBillAuthorization(ProgramRowID));
    this.LBApprovalItems.set(await itemRows(this.screen, LoadingLBApprovalDetail, request));
  }

  private async fill<Row>(rows: WritableSignal<Row[]>, request: Promise<unknown>) {
    try {
      rows.set(table(await request) ?? []);
    } catch {
      this.screen.toast(ERROR_MESSAGE);
    }
  }
}
