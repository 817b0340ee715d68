import { Component, computed, input, OnInit } from '@angular/core';
import { ERROR_MESSAGE, LOADINGAUDITTRAIL } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { list, tableIfAny } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { CardList } from '../cards/card-list';
import { dateText, fullDate } from '../cards/format';
import { Cell, Cells, InfoCells, statusCell } from '../cards/info-cells';
import { ScreenFrame } from '../frames/screen-frame';

/** One step of a transaction's approval history. */
export interface AuditTrailEntry {
  ActionedBy: string | null;
  ReceivedOn: string;
  ActionedOn: string | null;
  Action: string | null;
  Remarks: string | null;
  IsReference?: string | null;
}

export interface AuditTrailSettings {
  title?: string;
  /** The transaction, above its history; a function where only the steps tell of it. */
  header: Cells | ((steps: AuditTrailEntry[]) => Cells);
  /** The header moves with the history in place of staying above it. */
  headerScrolls?: boolean;
  fetch: () => Promise<unknown>;
  /** Shown until the reply has come; null for none. */
  overlay?: string | null;
  /** A failed request is not toasted; a reply without a body still is. */
  isQuiet?: boolean;
  /** The card of a step. */
  entry: (step: AuditTrailEntry) => Cells;
}

/** Who received a transaction when, who decided on it, and how. */
@Component({
  selector: 'audit-trail-view',
  imports: [CardList, InfoCells, ScreenFrame],
  templateUrl: './audit-trail-view.html',
  host: { class: 'whole-screen' },
})
export class AuditTrailView implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly settings = input.required<AuditTrailSettings>();

  protected readonly card = (step: AuditTrailEntry) => this.settings().entry(step);
  protected readonly entries = loadable(() => {
    const { fetch, overlay = LOADINGAUDITTRAIL, isQuiet } = this.settings();
    return {
      fetch,
      overlay: overlay ?? undefined,
      read: stepsOf,
      failureToast: (failure) => (!isQuiet || failure === null) && ERROR_MESSAGE,
    };
  });

  protected readonly header = computed(() => {
    const { header } = this.settings();
    return typeof header === 'function' ? header(this.entries.rows()) : header;
  });

  ngOnInit() {
    void this.entries.load();
  }
}

const stepsOf = (reply: unknown) => list<AuditTrailEntry>(reply) ?? tableIfAny<AuditTrailEntry>(reply);

/** The number, the date and the creator of a transaction, above its history. */
export const trailHeader = (number: string, date: string, creator: string): Cells => [
  { icon: 'barcode', text: number, tone: 'strong' },
  { icon: 'calendar', text: dateText(date) },
  { width: 12, icon: 'person', text: creator },
];

/** Who had the transaction, and since when. */
export const receivedCells = (entry: AuditTrailEntry): Cell[] => [
  { icon: 'person', text: entry.ActionedBy, tone: 'strong' },
  { icon: 'calendar', text: dateText(entry.ReceivedOn) },
];

/** When he acted; nothing while the step is waiting. */
export const actionedOnCell = ({ ActionedOn }: AuditTrailEntry): Cell | undefined =>
  ActionedOn ? { icon: 'calendar', text: dateText(ActionedOn) } : undefined;

/** What was said with the decision. */
export const remarksCell = ({ Remarks }: AuditTrailEntry): Cell | undefined =>
  Remarks ? { width: 12, label: 'Remarks :', text: Remarks } : undefined;

/** A step that tells first when it ended, then how. */
export const dateFirst = (step: AuditTrailEntry): Cells => [
  ...receivedCells(step),
  actionedOnCell(step),
  statusCell(step.Action),
  remarksCell(step),
];

/** A step that tells first how it ended, then when. */
export const actionFirst = (step: AuditTrailEntry): Cells => [
  ...receivedCells(step),
  statusCell(step.Action) ?? {},
  actionedOnCell(step),
  remarksCell(step),
];

/** A step with its dates in full, and how it ended behind them; nothing of one that nobody has had yet. */
export const stepCells = (step: AuditTrailEntry): Cells =>
  step.ActionedBy
    ? [
        { width: 7, icon: 'person', text: step.ActionedBy, tone: 'strong' },
        { width: 5, icon: 'calendar', text: fullDate(step.ReceivedOn) },
        step.ActionedOn && { width: 7, icon: 'calendar', text: fullDate(step.ActionedOn) },
        { width: 5, ...statusCell(step.Action) },
        step.Remarks && { width: 12, icon: 'create', text: step.Remarks },
      ]
    : [];
