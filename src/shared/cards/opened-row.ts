import { DestroyRef, inject } from '@angular/core';
import { CHANGED_MEANWHILE, MAY_BE_OLD, NO_LONGER_LISTED, PLEASE_WAIT } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { Loaded } from '../../core/loadable';
import { TAKES_ENTRIES } from '../../core/marks';
import { Overlays } from '../../core/overlays';
import { UnusableReply } from '../../core/reply';
import { identityOf, isUnchanged } from '../../core/rows';
import { SERVER_CHANGED } from '../../core/screen-scope';
import { whenInView } from '../../core/view';

/** A tap on an old list waits no longer than this for the new one. */
const LONGEST_WAIT = 10_000;

/**
 * The row that the user has opened from a list, until he is back there. Others go on working meanwhile: so the list is
 * brought up to date when it comes into view, when something was changed from it, and when the opened row is decided on.
 */
export class OpenedRow<Row> {
  private readonly overlays = inject(Overlays);
  private row?: Row;

  constructor(
    private readonly list: HTMLElement,
    private readonly load: () => Loaded<Row[]>,
  ) {
    const bus = inject(EventBus);
    const endings = [
      whenInView(list, (event) => this.comeBack(event)),
      bus.subscribe(SERVER_CHANGED, (sender) => {
        if (!sender.contains(list)) load().renew(this.row as object);
      }),
      bus.subscribe('decisionDue', (decider) =>
        list.closest('.ion-page')?.nextElementSibling === decider ? this.objection() : undefined,
      ),
    ];
    inject(DestroyRef).onDestroy(() => endings.forEach((end) => end()));
  }

  /**
   * Goes on with the row as it is now: who is back before the list is up to date waits for it. Without a connection he can
   * still read the old one.
   */
  async open(row: Row, go: (current: Row) => void) {
    let current: Row | undefined = row;
    if (this.load().isOld()) {
      const refreshed = this.overlays.whileNeeded(PLEASE_WAIT, this.load().refresh(), LONGEST_WAIT);
      if (await refreshed.catch(() => false)) current = this.listed(row);
      else this.overlays.toast(MAY_BE_OLD);
    }
    if (current === undefined) return this.overlays.toast(NO_LONGER_LISTED);
    this.row = current;
    go(current);
  }

  /** Beside fields, or with some in them, the rows are part of what is being entered. */
  private comeBack({ type }: Event) {
    // While the app comes back, the opened screen may still be sliding in over the list.
    if (type === 'ionViewWillEnter') this.row = undefined;
    const entries = this.list.closest('.ion-page')?.querySelectorAll(TAKES_ENTRIES) ?? [];
    if ([...entries].every((entry) => entry.contains(this.list))) void this.load().refresh();
  }

  /** Why the row can't be decided on as it was opened. */
  private async objection(): Promise<string | undefined> {
    const { row } = this;
    if (row === undefined) return undefined;
    if (!(await this.load().refresh())) throw new UnusableReply();
    const isSame = (other: Row) => isUnchanged(row as object, other as object);
    if (this.load().rows().some(isSame)) return undefined;
    return this.listed(row) ? CHANGED_MEANWHILE : NO_LONGER_LISTED;
  }

  private listed(row: Row): Row | undefined {
    const identity = identityOf(row as object);
    return this.load()
      .rows()
      .find((other) => identityOf(other as object) === identity);
  }
}
