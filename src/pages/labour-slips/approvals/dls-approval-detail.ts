/*
 * Shows one labour slip to an approver and offers the decisions on it. The slip that the list
 * passed in fills the header and the other details at once, while its rows are fetched separately
 * by ProgramRowID. The approval steps are given the screen, the slip, the decisions and the
 * loading rows, and the frame in the template works with them. Settings for deciding come from the
 * same function that the list of approvals uses, so both screens share their rules and topic.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LOADINGDLSAPPROVALDETAIL } from '../../../constants/texts/labour-slips';
import { loadable } from '../../../core/loadable';
import { isAboveZero, isOne } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import { StoredSlip } from '../../../services/labour-slip-records';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { FoldSection } from '../../../shared/cards/fold-section';
import { fullDate, phrase, words } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentSection } from '../../../shared/files/document-section';
import { storedRows } from '../stored-slip';
import { labourSlipApprovals } from './labour-slip-approvals';

/** One labour slip with its rows and its document, and the approver's decision on it. */
@Component({
  selector: 'page-DLSApprovalDetail',
  imports: [ApprovalFrame, DocumentSection, FoldSection, LoadNotice],
  template: `
    <approval-frame title="Labour Slip Detail" [header]="header()" [steps]="steps">
      @if (items().length) {
        <fold-section heading="Item Details - ({{ items().length }})" [parts]="items()" />
      }
      <load-notice section="Item Details" [of]="approvalDetail" />
      <document-section foldsBy="heading" [type]="6" [transactionId]="approval().ProgramRowID" />
      <fold-section heading="Other Details" [parts]="[otherDetails()]" />
    </approval-frame>
  `,
})
export default class DLSApprovalDetail implements OnInit {
  private readonly service = inject(DepartmentalLabourService);
  private readonly screen = screenScope('DLSApprovalDetail');
  /**
   * Called in a field initializer because the function injects a service, which Angular allows
   * only in an injection context. Just the decisions are kept; the list settings are not needed
   * here.
   */
  private readonly decisions = labourSlipApprovals().decisions;

  readonly approval = input.required<StoredSlip>();

  /**
   * The slip is read inside fetch, not while the field is set up, because a required input has no
   * value yet at that time. The template binds a notice to this same loadable.
   */
  protected readonly approvalDetail = loadable({
    fetch: () => this.service.getDLSApprovalDetail(this.approval().ProgramRowID),
    read: storedRows,
    overlay: LOADINGDLSAPPROVALDETAIL,
    failureToast: false,
  });

  /**
   * The input itself is passed, not its value, and the decisions are wrapped in a function, so
   * neither is read before the slip has arrived. The loadable must be declared above, since it is
   * passed directly.
   */
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    this.approvalDetail,
  );

  /**
   * Uses nothing from the fetched rows, so the header can be shown while they are loading or after
   * they have failed.
   */
  protected readonly header = computed((): Cells => {
    const slip = this.approval();
    return [
      { width: 12, icon: 'person', text: slip.PartyName, tone: 'strong' },
      { icon: 'home', text: slip.ProjectName },
      { icon: 'barcode', text: slip.TransactionCode },
      { icon: 'calendar', text: fullDate(slip.TransactionDate) },
      { icon: 'copy', text: slip.SlipNo },
    ];
  });

  /**
   * Every row becomes one part of the fold section, and their number appears in its heading.
   * Optional cells leave a falsy entry when they do not apply: a quantity of 0 gives none, while
   * 12 gives a cell with its unit. Category and debit party are tested against null, the remarks
   * by truthiness.
   */
  protected readonly items = computed(() =>
    this.approvalDetail.rows().map((row): Cells => [
      { width: 12, icon: 'clipboard', text: row.ActivityDetails, tone: 'strong' },
      { width: 12, icon: 'man', text: phrase`${row.LabourCategoryFullName} -`, amount: row.NumOfLabour },
      row.itemcategoryname != null && { width: 12, icon: 'list', text: row.itemcategoryname },
      { width: 12, icon: 'location', text: row.Locationname },
      { label: 'Start Time :', text: row.FromTime },
      { label: 'End Time :', text: row.TOTime },
      { width: 12, label: 'Lunch Hours :', text: row.LunchHour },
      { width: 12, label: 'Work Hours :', text: words(row.WorkingHours, 'Hrs') },
      isAboveZero(row.Quantity) && {
        width: 12,
        icon: 'file-tray',
        text: phrase`${row.Quantity} - ${row.UOMShortName}`,
      },
      row.DebitTo != null && { width: 12, icon: 'archive', text: row.DebitTo },
      row.dtlremarks && { width: 12, icon: 'create', text: row.dtlremarks },
      isOne(row.IsLumSumWork) && { width: 12, label: 'LumSum Work', text: String(row.IsLumSumWork) },
    ]),
  );

  /**
   * A single part, which the template wraps in an array, because the fold section takes a list of
   * parts.
   */
  protected readonly otherDetails = computed((): Cells => [
    detailLine('Labor Slip Code', this.approval().TransactionCode),
    detailLine('Issue Slip Number', this.approval().SlipNo),
    {
      width: 12,
      text: '(Note : S.T - Start Time, E.T - End Time,L.T - Lunch Time, T.H- Total Hours)',
      tone: 'soft',
    },
  ]);

  /**
   * The first moment at which the fetch can read the slip. The promise is not awaited, so the
   * screen appears before the rows do.
   */
  ngOnInit() {
    void this.approvalDetail.load();
  }
}
