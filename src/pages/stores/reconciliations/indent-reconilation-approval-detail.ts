/*
 * Shows one pending reconciliation with its lines, lets the approver tick them, and on Authorize
 * posts the ticks before the approval itself. The approver's changes are gathered in a map and
 * laid over whatever the server sends, so they survive a reload of the lines. ngOnInit has to fill
 * that map before the lines are loaded. A module-level store carries changes from one opening of
 * the screen to the next, until the server has taken them without refusal.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import {
  APPROVED_INDENT_RECONCILATION,
  APPROVING_INDENT_RECONILATION_APPROVAL,
  LOADINGD_INDENT_RECONILATION_APPROVAL_DETAIL,
} from '../../../constants/texts/stores';
import { loadable } from '../../../core/loadable';
import { isNoRefusal, isOne, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { PendingReconciliation } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { approval } from '../../../shared/approvals/decisions';
import { Tried } from '../../../shared/approvals/tried';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { dateText, words } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { generateIRRModel, IndentReconciliationLine } from './reconciliation-request';
import { RECONCILIATIONS_CHANGED } from './reconciliations';

/** By line, what the approver has ticked or unticked. */
type Ticks = Map<string, number>;

/**
 * Stands outside the component, so it outlasts it; what it keeps is found again by screen and
 * approval.
 */
const triedTicks = new Tried<Ticks>();

/** One request for reconciliation: the approver ticks the lines that are settled, and authorizes it. */
@Component({
  selector: 'velmora-IndentReconilationApprovalDetail',
  imports: [ApprovalFrame, CardList, InfoCells, IonCheckbox, RowOf],
  template: `
    <approval-frame title="Indent Reconilation Details" [header]="header()" [steps]="steps">
      <h2 class="section-heading">Item Details -{{ IRApprovalItems.value()?.length }}</h2>
      <card-list [rows]="IRApprovalItems">
        <ng-template let-line [rowOf]="IRApprovalItems">
          <ion-checkbox [checked]="isOne(line.ReconcileFlag)" (ionChange)="tick(line, $event.detail.checked)">
            {{ line.IndentCode }}
          </ion-checkbox>
          <info-cells [cells]="lineCells(line)" />
        </ng-template>
      </card-list>
    </approval-frame>
  `,
  styles: `
    ion-checkbox {
      width: 100%;
      font-weight: 600;
    }
  `,
})
export default class IndentReconilationApprovalDetail implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('IndentReconilationApprovalDetail');

  readonly approval = input.required<PendingReconciliation>();

  protected readonly IRApprovalItems = loadable({
    fetch: () => this.service.getIRApprovalDetail(this.approval().ProgramRowID),
    // Each load goes through asTicked, so the rows that are shown, and later posted, already carry
    // the approver's changes. Where table() finds no rows, the optional chaining passes that on
    // instead of failing.
    read: (reply) => table<IndentReconciliationLine>(reply, 'Table1')?.map((line) => this.asTicked(line)),
    overlay: LOADINGD_INDENT_RECONILATION_APPROVAL_DETAIL,
  });
  protected readonly isOne = isOne;
  /**
   * By line ID as text, with 1 for ticked and 0 for unticked. A line is in here only while the
   * approver's change to it has not been taken back.
   */
  private ticks: Ticks = new Map();

  protected readonly steps: ApprovalSteps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => {
      const { ProgramRowID, ProjectID, EntityID, CreatedBy } = this.approval();
      const { UserID, UserName } = this.screen.user();
      // Whoever created the request may not decide on it. The comparison is by user name, since
      // that is what CreatedBy is matched with.
      return {
        mayDecide: CreatedBy !== UserName,
        refreshTopic: RECONCILIATIONS_CHANGED,
        // Reads the map only when called, because ngOnInit replaces the one the field starts with.
        keepEntries: () => triedTicks.keep(this.screen, this.approval(), this.ticks),
        decisions: [
          approval({
            label: 'Authorize',
            isReady: this.IRApprovalItems.hasArrived(),
            approvers: () => this.commonService.getNextApprovers(ProgramRowID, ProjectID, EntityID, UserID),
            sending: APPROVING_INDENT_RECONILATION_APPROVAL,
            // The order matters: the approval goes out only after the ticks were posted without a
            // refusal. A refusal is returned as the answer to the whole decision, and
            // updateApprover is then not called.
            send: async (remarks, next) => {
              const answer = await this.postTicks();
              if (!isNoRefusal(answer)) return answer;
              return this.service.updateApprover(
                ProgramRowID,
                ProjectID,
                EntityID,
                APPORVAL_STATUSID,
                remarks,
                UserID,
                next,
              );
            },
            done: APPROVED_INDENT_RECONCILATION,
            push: {
              heading: 'New Indent Reconiliation Approval',
              text: 'has approved Indent Reconiliation. Indent Reconiliation is waiting for your approval',
            },
          }),
        ],
      };
    },
    this.IRApprovalItems,
  );

  protected readonly header = computed((): Cells => {
    const { TransactionCode, TransactionDate, CategoryLevel1, CategoryLevel2, IndentCode, Item, Remarks } =
      this.approval();
    // The tests are for null and not for truthiness: null and undefined leave false in place of a
    // cell, while an empty text would still make one.
    return [
      { icon: 'barcode', text: TransactionCode, tone: 'strong' },
      { icon: 'calendar', text: dateText(TransactionDate) },
      CategoryLevel1 != null && { icon: 'list', text: CategoryLevel1 },
      CategoryLevel2 != null && { icon: 'list', text: CategoryLevel2 },
      IndentCode != null && { icon: 'copy', text: IndentCode },
      Item != null && { icon: 'cube', text: Item },
      Remarks != null && { width: 12, icon: 'create', text: Remarks },
    ];
  });

  protected readonly lineCells = (line: IndentReconciliationLine): Cells => [
    { width: 5, icon: 'calendar', text: line.IndentDate },
    { width: 5, icon: 'calendar', text: line.IndentCreatedDate },
    { width: 2, icon: 'alert-circle', text: line.PendingDays },
    { width: 12, icon: 'cube', text: line.ProductName, tone: 'strong' },
    { label: 'Req. Qty:', text: words(line.RequiredQuantity, line.Unit) },
    { label: 'Rec. Qty:', text: words(line.ReceivedQuantity, line.Unit) },
    { label: 'Planning. Qty:', text: line.PlanningQuantity },
    { label: 'Balance. Qty:', text: line.BalanceQuantity },
    line.PlanningCode !== '' && { width: 12, label: 'Planning Details:', text: line.PlanningCode },
    { width: 12, label: 'Remarks :', text: line.Remarks },
  ];

  ngOnInit() {
    // Comes before load(), because asTicked looks into this map while the reply is being read. It
    // waits for ngOnInit because a required input cannot be read during construction. The map is a
    // copy, so later ticks leave the kept one alone, and it is empty where nothing was kept.
    this.ticks = new Map(triedTicks.get(this.screen, this.approval()));
    void this.IRApprovalItems.load();
  }

  protected tick(line: IndentReconciliationLine, isSettled: boolean) {
    // The row itself is changed, as postTicks sends the rows and not the map. The map is for the
    // next load. For a line that came with 0, ticking stores 1 under its ID; unticking finds that
    // entry and deletes it, so after a reload the server's own flag counts again.
    line.ReconcileFlag = Number(isSettled);
    // One that is taken back must not hide what a colleague ticks.
    if (!this.ticks.delete(String(line.ID))) this.ticks.set(String(line.ID), line.ReconcileFlag);
  }

  /** A copy: ticks must not change what the server has sent. */
  private asTicked(line: IndentReconciliationLine): IndentReconciliationLine {
    // Uses ?? because a noted 0 is a real answer: a line the approver has unticked stays unticked
    // even if the server sends 1.
    return { ...line, ReconcileFlag: this.ticks.get(String(line.ID)) ?? line.ReconcileFlag };
  }

  /** Where the server refuses them, nothing is approved. */
  private async postTicks() {
    // The rows are taken as they stand on the screen, ticked and unticked alike; generateIRRModel
    // tells them apart by their flag.
    const [user, lines] = [this.screen.user(), this.IRApprovalItems.rows()];
    const answer = await this.service.updateIndentReconcilation(
      generateIRRModel(this.approval(), lines, this.steps.remarks(), user),
    );
    // After a refusal the kept ticks stay, so ngOnInit can bring them back when the same approval
    // is opened again.
    if (isNoRefusal(answer)) triedTicks.forget(this.screen, this.approval());
    return answer;
  }
}
