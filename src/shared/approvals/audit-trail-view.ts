import { Component, computed, input, OnInit } from '@angular/core';
import { ERROR_MESSAGE, LOADINGAUDITTRAIL } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { list, tableIfAny } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { CardList } from '../cards/card-list';
import { Cells, InfoCells } from '../cards/info-cells';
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
  /** Describes the transaction above its history. A function, where that has to be read from the steps. */
  header: Cells | ((steps: AuditTrailEntry[]) => Cells);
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
