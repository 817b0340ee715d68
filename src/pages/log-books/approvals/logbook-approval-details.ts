/*
 * Loads one log book by the id of the row it was opened with and shows its header, its filled
 * sections and, for those entitled, the decision footer. The loaded value feeds `header` and
 * `sections`, which are worked out anew when it arrives. Whether the footer appears depends on the
 * row passed in and the user, by the rule in `logBookFamily`.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { screenScope } from '../../../core/screen-scope';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { CollapsingHeader } from '../../../shared/cards/collapsing-header';
import { FoldSection } from '../../../shared/cards/fold-section';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { readLogBook } from '../log-book';
import { breakdownCells, headerCells, readingCells, workCells } from './detail-cells';
import { logBookFamily, OpenedLogBook } from './log-book-family';

/** One log book in full, and the approver's decision on it. That posts nothing back, so it waits for no load. */
@Component({
  selector: 'page-LogbookApprovalDetails',
  imports: [CollapsingHeader, DecisionFooter, FoldSection, LoadNotice, ScreenFrame],
  template: `
    <screen-frame title=" Logbook Approval Details ">
      <collapsing-header [cells]="header()" />
      <load-notice [of]="logBook" />
      @for (section of sections(); track section.name) {
        <fold-section heading="{{ section.name }} - ({{ section.rows.length }})" [parts]="section.rows" />
      }
      @if (steps.mayDecide()) {
        <decision-footer ngProjectAs="[footer]" [steps]="steps" />
      }
    </screen-frame>
  `,
})
export default class LogbookApprovalDetails implements OnInit {
  private readonly service = inject(PlantMachineryService);
  private readonly screen = screenScope('LogbookApprovalDetails');
  private readonly decisions = logBookFamily().decisions;

  readonly approval = input.required<OpenedLogBook>();

  /**
   * Must stay above `steps`, which takes it as an argument while the fields are being initialized.
   */
  protected readonly logBook = loadable({
    // The input is read when the load starts, not when the field is set up; at that point it would
    // have no value yet.
    fetch: () => this.service.getOperatorLogBookByID(this.approval().ProgramRowID),
    read: readLogBook,
    overlay: 'Loading Operator Logbook Details...',
    // A failure of null gives false instead of a message; other failures show one fixed text.
    failureToast: (failure) => failure !== null && ERROR_MESSAGE,
  });
  protected readonly steps = new ApprovalSteps(
    this.screen,
    this.approval,
    () => this.decisions(this.approval(), this.screen.user()),
    this.logBook,
  );

  /**
   * Undefined until the log book is there, for which `headerCells` falls back to an empty header.
   */
  protected readonly header = computed(() => headerCells(this.logBook.value()?.header));
  /**
   * Sections without rows are dropped, since a length of 0 counts as false. With 3 readings, no
   * work and 1 breakdown, two remain, headed "Reading Details - (3)" and "Breakdown & Maintanence
   * Details - (1)".
   */
  protected readonly sections = computed(() => {
    const logBook = this.logBook.value();
    if (!logBook) return [];
    return [
      { name: 'Reading Details', rows: logBook.readings.map(readingCells) },
      { name: 'Work Description Details', rows: logBook.work.map(workCells) },
      { name: 'Breakdown & Maintanence Details', rows: logBook.breakdowns.map(breakdownCells) },
    ].filter(({ rows }) => rows.length);
  });

  /**
   * The earliest hook in which the required input can be relied on.
   */
  ngOnInit() {
    void this.logBook.load();
  }
}
