/*
 * Shows one pending slip with its items and lets the approver decide on it. The slip comes in as
 * an input and fills the header at once, while its items are fetched on init by the slip's ID.
 * ApprovalSteps gets the screen, the slip, the same items loadable that the card list shows, and
 * the decisions that slipApprovals builds.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LoadingMRISApprovals } from '../../../constants/texts/requisition-slips';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { MRISService, PendingSlip, RequisitionItemRow } from '../../../services/mris-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { itemCard } from '../item-card';
import { slipApprovals } from './slip-approvals';

/** One requisition slip with its items, and the approver's decision on it. */
@Component({
  selector: 'velmora-MaterialRequisitionApprovalDetails',
  imports: [ApprovalFrame, CardList],
  template: `
    <approval-frame title="MRIS Details" [header]="header()" [steps]="steps">
      <card-list [rows]="mrisItems" [card]="card" />
    </approval-frame>
  `,
})
export default class MaterialRequisitionApprovalDetails implements OnInit {
  private readonly mrisService = inject(MRISService);
  private readonly screen = screenScope('MaterialRequisitionApprovalDetails');
  /**
   * Called in a field initializer because slipApprovals uses inject, which throws outside an
   * injection context.
   */
  private readonly decisions = slipApprovals().decisions;

  readonly approval = input.required<PendingSlip>();

  protected readonly mrisItems = loadable({
    fetch: () => this.mrisService.getMRISDetailsByID(this.approval().ID),
    read: list<RequisitionItemRow>,
    overlay: LoadingMRISApprovals,
  });
  protected readonly card = itemCard((remarks) => remarks !== '');

  /**
   * The decisions are passed as a function: a required input cannot be read during construction,
   * before Angular has set it.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    this.mrisItems,
  );

  protected readonly header = computed((): Cells => {
    const slip = this.approval();
    return [
      { width: 12, icon: 'home', text: slip.ProjectName, tone: 'strong' },
      { icon: 'barcode', text: slip.SlipNumber },
      { icon: 'calendar', text: dateText(slip.SlipDate) },
      { icon: 'list', text: slip.SectionName },
      slip.FloorName && { icon: 'list', text: slip.FloorName },
      slip.ActivityName && { icon: 'list', text: slip.ActivityName },
      { icon: 'person', text: slip.CreatedBy },
    ];
  });

  ngOnInit() {
    // The fetch reads the slip's ID from the input, so it starts here and not in the constructor.
    void this.mrisItems.load();
  }
}
