/*
 * Shows one indent with its items and documents, and lets the approver decide on it. The input
 * supplies the identifiers, the items are fetched once the component is initialised, and header
 * and item cells are computed from both. The decisions come from indentApprovals, and
 * ApprovalSteps also receives the items' loadable.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingMIApprovals } from '../../../../constants/texts/common';
import { loadable } from '../../../../core/loadable';
import { table } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { IndentDetailRow, StoredIndent } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { ApprovalFrame } from '../../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../../shared/cards/fold-section';
import { dateText, words } from '../../../../shared/cards/format';
import { Cells } from '../../../../shared/cards/info-cells';
import { LoadNotice } from '../../../../shared/cards/load-notice';
import { DocumentSection } from '../../../../shared/files/document-section';
import { criticalCell, indentApprovals } from './indent-approvals';

/** One indent with its items and documents, and the approver's decision on it. */
@Component({
  selector: 'velmora-MaterialIndentApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice],
  template: `
    <approval-frame title="Indent Details" [header]="header()" [steps]="steps">
      <fold-section heading="Item Details -{{ items().length || '' }}" [parts]="items()" />
      <load-notice section="" [of]="MIApprovalItems" />
      <document-section [type]="1" [transactionId]="approval().ProgramRowID" [heading]="documentsHeading" />
    </approval-frame>
  `,
})
export default class MaterialIndentApprovalDetail implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('MaterialIndentApprovalDetail');
  /**
   * Called here because indentApprovals injects its service; its list and trail parts are not
   * needed.
   */
  private readonly decisions = indentApprovals().decisions;

  /**
   * The list's opens destination passes the pending indent under this name.
   */
  readonly approval = input.required<StoredIndent>();

  /** No indent is without items: a reply that has none has failed. */
  protected readonly MIApprovalItems = loadable({
    fetch: () => this.service.getMIApprovalDetail(this.approval().ProgramRowID),
    // Turns a missing table and an empty one alike into undefined, because a length of 0 is falsy.
    // A reply with two items gives both rows.
    read: (reply) => (table(reply)?.length ? table<IndentDetailRow>(reply) : undefined),
    overlay: LoadingMIApprovals,
  });
  /**
   * itemCells is declared below the class. That works because the computed first runs after the
   * module has been evaluated.
   */
  protected readonly items = computed(() => this.MIApprovalItems.rows().map(itemCells));
  /**
   * A function, as the number arrives with the call: 3 gives "Documents - 3".
   */
  protected readonly documentsHeading = (count: number) => `Documents - ${count}`;

  /**
   * Placed after the input and the loadable, which have to exist when they are passed. The
   * settings are wrapped in a function, so indent and user are read on demand.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    this.MIApprovalItems,
  );

  protected readonly header = computed((): Cells => {
    const indent = this.approval();
    // Project and product type are not taken from the indent but from its first item. With no
    // rows, both texts are undefined, while code, date and critical mark still come from the
    // input.
    const first = this.MIApprovalItems.rows().at(0);
    return [
      { width: 12, icon: 'home', text: first?.ProjectName, tone: 'strong' },
      { icon: 'barcode', text: indent.IndentCode },
      { icon: 'calendar', text: dateText(indent.IndentDate) },
      { icon: 'list', text: first?.ProductType },
      criticalCell(indent),
    ];
  });

  ngOnInit() {
    // Waits for this hook because the request reads the required input. The promise is
    // deliberately not awaited.
    void this.MIApprovalItems.load();
  }
}

/**
 * Required and available quantity are each joined with the same unit, as a row has just one.
 */
const itemCells = (item: IndentDetailRow): Cells => [
  { width: 12, icon: 'cube', text: item.ProductName, tone: 'strong' },
  { width: 12, icon: 'copy', text: item.Specification },
  { label: 'Req. Qty:', amount: words(item.RequiredQuantity, item.Unit) },
  { label: 'Avb. Qty:', amount: words(item.AvailableQuantity, item.Unit) },
  { width: 12, icon: 'calendar', text: dateText(item.RequiredOn) },
  item.Remarks !== '' && { width: 12, label: 'Remarks :', text: item.Remarks },
  { width: 12, label: 'Equipment :', text: item.EquipmentName },
];
