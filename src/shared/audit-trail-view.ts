import { Component, input, OnInit, signal } from '@angular/core';
import { ERROR_MESSAGE } from '../constants/texts/common';
import { list, table } from '../core/reply';
import { ScreenScope } from '../core/screen-scope';
import { CardList } from './card-list';
import { DatePattern, dateText } from './format';
import { Cell, Cells, InfoCells, statusCell } from './info-cells';
import { ScreenFrame } from './screen-frame';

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
  title: string;
  /** The transaction, above its history. */
  header: Cells;
  /** The header moves with the history in place of staying above it. */
  headerScrolls?: boolean;
  fetch: () => Promise<unknown>;
  /** Shown until the reply has come. */
  overlay?: string;
  entry: (entry: AuditTrailEntry) => Cells;
  /** Failures are toasted unless this says no. */
  toastsFailure?: boolean;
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

  protected readonly entries = signal<AuditTrailEntry[] | undefined>(undefined);

  async ngOnInit() {
    this.entries.set((await this.load()) ?? []);
  }

  private async load(): Promise<AuditTrailEntry[] | undefined> {
    const { fetch, overlay, toastsFailure } = this.settings();
    const { overlays, toast } = this.screen();
    try {
      const reply = await (overlay ? overlays.withOverlay(overlay, fetch()) : fetch());
      if (reply === null) throw reply;
      return table<AuditTrailEntry>(reply) ?? list<AuditTrailEntry>(reply);
    } catch {
      if (toastsFailure !== false) toast(ERROR_MESSAGE);
      return undefined;
    }
  }
}

/** How a step ended. */
export const actionCell = ({ Action }: AuditTrailEntry): Cell | undefined => statusCell(Action);

/** Who had the transaction, and since when. */
export const receivedCells = (entry: AuditTrailEntry, pattern: DatePattern): Cell[] => [
  { icon: 'person', text: entry.ActionedBy },
  { icon: 'calendar', text: dateText(entry.ReceivedOn, pattern) },
];

/** When he acted; nothing while the step is waiting. */
export const actionedOnCell = ({ ActionedOn }: AuditTrailEntry, pattern: DatePattern): Cell | undefined =>
  ActionedOn ? { icon: 'calendar', text: dateText(ActionedOn, pattern) } : undefined;

/** A step as most histories show it; nothing of one that nobody has had yet. */
export const stepCells = (step: AuditTrailEntry): Cells =>
  step.ActionedBy
    ? [
        ...receivedCells(step, 'dd/MM/yyyy'),
        actionedOnCell(step, 'dd/MM/yyyy'),
        actionCell(step),
        step.Remarks && { width: 12, icon: 'create', text: step.Remarks },
      ]
    : [];
