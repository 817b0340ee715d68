/*
 * Shows one work order for a decision: the header comes from the order passed in, while items,
 * amounts and tax lines come from rows loaded by its ProgramRowID. The first loaded row doubles as
 * the record of the whole order, so the totals and the category that an approval needs exist only
 * after the detail has arrived. Both loads start in ngOnInit. The decisions come from the same
 * workOrders() settings that feed the pending list.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LOADINGWOAPPROVAL } from '../../../constants/texts/procurement-approvals';
import { loadable } from '../../../core/loadable';
import { list, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { SubContractorService } from '../../../services/sub-contractor-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { currency, dateText, decimal } from '../../../shared/cards/format';
import { Cells, detailLine, lineIfPresent } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentSection } from '../../../shared/files/document-section';
import { itemRows } from '../item-rows';
import { WorkOrder, workOrders } from './work-order';

/** A kind of work of an order; each carries the values of the whole order too. */
interface WorkOrderItemRow {
  LabourItemName: string;
  UOMShortName: string;
  Rate: number;
  Quantity: number;
  DiscountedRate: number;
  DiscountedAmount: number;

  /**
   * The fields from here on are read from the first row only, as values of the order; those above
   * are shown for each row.
   */
  ItemTotal: number;
  GrandTotal: number;
  Narration: string | null;
  ChargeTypeName: string;
  Charges: number;
  ItemCategoryID1: number;
}

/** One work order with its items, amounts and documents, and the approver's decision on it. */
@Component({
  selector: 'page-workOrderApprovalDetails',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice],
  template: `
    <approval-frame title="Work Order Details" [header]="header()" [steps]="steps">
      <fold-section heading="Item Details ({{ items().length || '' }})" [parts]="items()" />
      <load-notice section="" [of]="workOrderDetail" />
      <fold-section heading="Tax Details" [parts]="[taxDetails()]" />
      <document-section [type]="4" [transactionId]="workOrder().ProgramRowID" [failed]="screen.toast" />
    </approval-frame>
  `,
})
export default class WorkOrderApprovalDetails implements OnInit {
  private readonly subContractorService = inject(SubContractorService);
  protected readonly screen = screenScope('WorkOrderApprovalDetails');
  /**
   * workOrders() calls inject(), so it has to run in an injection context such as this
   * initializer; the function it returns can be called later.
   */
  private readonly decisions = workOrders().decisions;

  /**
   * Named as the key in the list's opens setting, which passes the order here.
   */
  readonly workOrder = input.required<WorkOrder>();

  /**
   * The fetch is a callback because workOrder is not yet bound when this field is initialised; it
   * is read when load() runs.
   */
  protected readonly workOrderDetail = itemRows<WorkOrderItemRow>(
    LOADINGWOAPPROVAL,
    () => this.subContractorService.getWorkOrderApprovalDetail(this.workOrder().ProgramRowID),
    list,
  );
  /** Nothing of the taxes is shown, but the user is told when the server has none. */
  private readonly taxes = loadable({
    fetch: () => this.subContractorService.getTaxDetailsForWorkOrder(this.workOrder().ProgramRowID),
    read: table,
  });
  /**
   * Without rows this is an empty object, hence Partial: amounts and category are then undefined,
   * and no read of a missing row can throw.
   */
  private readonly order = computed((): Partial<WorkOrderItemRow> => this.workOrderDetail.rows()[0] ?? {});

  /**
   * The decisions are passed as a function so that each call reads the category as it stands then.
   * Building them here at once would read a required input too early.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.workOrder,
    () => this.decisions(this.workOrder(), this.screen.user(), this.order().ItemCategoryID1),
    this.workOrderDetail,
  );

  protected readonly header = computed((): Cells => {
    const order = this.workOrder();
    return [
      { width: 12, icon: 'person', text: order.PartyName, tone: 'strong' },
      { icon: 'barcode', text: order.WorkOrderNo },
      { icon: 'calendar', text: dateText(order.WorkOrderDate, 'MMM/yy') },
    ];
  });

  /**
   * In Angular's digit notation '1.2-3' asks for at least one integer digit and two to three
   * decimals: 12.5 gives 12.50 and 12.3456 gives 12.346.
   */
  protected readonly items = computed(() =>
    this.workOrderDetail.rows().map((item): Cells => [
      { width: 12, icon: 'document', text: item.LabourItemName, tone: 'strong' },
      { label: 'UOM :', text: item.UOMShortName },
      { label: 'Rate :', text: decimal(item.Rate, '1.2-3'), as: 'amount' },
      { label: 'Quantity :', text: item.Quantity },
      { width: 12, label: 'Discounted Rate :', text: item.DiscountedRate, as: 'amount' },
      { width: 12, label: 'Discounted Amount :', text: item.DiscountedAmount, as: 'amount' },
    ]),
  );

  /**
   * The net amount is GrandTotal as the server sent it, not a sum made here. In its line the
   * spread stands first, so that 'main amount' wins over any style that detailLine sets.
   */
  protected readonly taxDetails = computed((): Cells => {
    const { Narration, ItemTotal, ChargeTypeName, Charges, GrandTotal } = this.order();
    return [
      lineIfPresent('Narration', Narration),
      detailLine('Work Order Amount', currency(ItemTotal)),
      detailLine(ChargeTypeName, currency(Charges)),
      { ...detailLine('Net Amount', currency(GrandTotal)), as: 'main amount' },
    ];
  });

  /**
   * Inputs are bound by now, which is not so in the constructor. The two loads run side by side;
   * neither waits for the other.
   */
  ngOnInit() {
    void this.workOrderDetail.load();
    void this.taxes.load();
  }
}
