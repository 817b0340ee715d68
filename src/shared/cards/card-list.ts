import {
  afterRenderEffect,
  ChangeDetectionStrategy,
  Component,
  computed,
  contentChild,
  DestroyRef,
  ElementRef,
  ErrorHandler,
  inject,
  input,
  linkedSignal,
  output,
  TemplateRef,
  viewChild,
} from '@angular/core';
import {
  CHANGED_MEANWHILE,
  ERROR_MESSAGE,
  NO_LONGER_LISTED,
  PLEASE_WAIT,
} from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { drawAfterFrame } from '../../core/frame-first';
import { handedOver, Loaded } from '../../core/loadable';
import { TAKES_ENTRIES } from '../../core/marks';
import { Overlays } from '../../core/overlays';
import { UnusableReply } from '../../core/reply';
import { fingerprint, identityOf } from '../../core/rows';
import { SERVER_CHANGED } from '../../core/screen-scope';
import { whenInView } from '../../core/view';
import { Card, CardSheet } from './card-sheet';
import { Cell, Cells } from './info-cells';
import { LoadNotice } from './load-notice';
import { RowOf } from './row-of';

/** So many cards stand on a sheet. The first one is drawn whole. */
const SHEET = 20;
/** A tap on an old list waits no longer than this for the new one. */
const LONGEST_WAIT = 10_000;
/** After it, so many cards are added in a frame: few enough that the scrolling doesn't stall. */
const PORTION = 2;

/**
 * A list of cards. Given a load, it draws its states as well; plain rows that are undefined are still loading.
 * More cards are drawn as the user comes near the end.
 */
@Component({
  selector: 'card-list',
  imports: [CardSheet, LoadNotice],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './card-list.html',
  styleUrl: './card-list.css',
  // Cards that lead nowhere take no focus themselves, and keys have to scroll them.
  host: { '[attr.tabindex]': 'tappable() ? null : 0' },
})
export class CardList<Row> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly errors = inject(ErrorHandler);
  private readonly overlays = inject(Overlays);

  readonly rows = input.required<Loaded<Row[]> | Row[] | undefined>();
  /** A card's cells. */
  readonly card = input<(row: Row) => Cells>(() => []);
  /** The colour of a card, where it tells something. */
  readonly color = input<(row: Row) => string>();
  /** Whether a tap on a card leads somewhere. */
  readonly tappable = input(false);
  /** Said in place of the cards where there are none, without a toast. */
  readonly emptyText = input<string>();
  readonly tapped = output<Row>();
  /** What a card shows below its cells, or in their place: `<ng-template let-row [rowOf]="rows">` inside the list. */
  protected readonly below = contentChild(RowOf, { read: TemplateRef });

  readonly load = computed(() => {
    const rows = this.rows();
    return rows instanceof Loaded ? rows : handedOver(rows);
  });
  private readonly all = computed(() => this.load().rows());
  protected readonly isAwaited = computed(() => this.load().state() === 'loading' && !this.all().length);
  /** Plain rows may be a form's own, of which there are none at first. */
  protected readonly tellsState = computed(() => this.rows() instanceof Loaded || !!this.emptyText());

  /** The row that the user has opened, until he is back at the list. */
  private opened?: Row;
  /** Rows that are loaded again keep the user's place in the list. */
  private readonly drawn = linkedSignal<Row[], number>({
    source: this.all,
    computation: (_, former) => (former?.source.length ? former.value : SHEET),
  });
  /** Each is worked out by itself when it is first drawn, so that more cards leave the former ones alone. */
  protected readonly cards = computed(() => this.all().map((row) => computed(() => this.cardOf(row))));
  protected readonly sheets = computed(() => {
    const drawn = Math.min(this.drawn(), this.all().length);
    return Array.from({ length: Math.ceil(drawn / SHEET) }, (_, i) => ({
      from: i * SHEET,
      to: Math.min((i + 1) * SHEET, drawn),
    }));
  });
  protected readonly hasMore = computed(() => this.all().length > this.drawn());
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    drawAfterFrame();
    const bus = inject(EventBus);
    const endings = [
      bus.subscribe('wantedInSight', (screen) => {
        if (screen.contains(this.element)) this.drawn.set(Infinity);
      }),
      bus.subscribe(SERVER_CHANGED, (sender) => {
        if (!sender.contains(this.element)) this.load().renew(this.opened as object);
      }),
      bus.subscribe('decisionDue', (decider) =>
        this.element.closest('.ion-page')?.nextElementSibling === decider ? this.objection() : undefined,
      ),
      whenInView(this.element, () => this.comeIntoView()),
    ];
    inject(DestroyRef).onDestroy(() => endings.forEach((end) => end()));
    afterRenderEffect((onCleanup) => {
      const end = this.end()?.nativeElement;
      this.drawn();
      if (!end) return;
      const watcher = new IntersectionObserver(
        (changes) => changes.at(-1)?.isIntersecting && this.drawn.update((count) => count + PORTION),
      );
      watcher.observe(end);
      onCleanup(() => watcher.disconnect());
    });
  }

  /** Others go on working meanwhile. Beside fields, or with some in them, the rows are part of what is being entered. */
  private comeIntoView() {
    this.opened = undefined;
    const entries = this.element.closest('.ion-page')?.querySelectorAll(TAKES_ENTRIES) ?? [];
    if ([...entries].every((entry) => entry.contains(this.element))) void this.load().refresh();
  }

  protected open(row: Row) {
    void this.follow(row, (current) => this.tapped.emit(current));
  }

  /** Goes on with the row as it is now: where the user is back before the list is up to date, he waits for it. */
  private async follow(row: Row, go: (current: Row) => void) {
    let current: Row | undefined = row;
    if (this.load().isOld()) {
      const refreshed = this.overlays.whileNeeded(PLEASE_WAIT, this.load().refresh(), LONGEST_WAIT);
      if (!(await refreshed.catch(() => false))) return this.overlays.toast(ERROR_MESSAGE);
      current = this.listed(row);
    }
    if (current === undefined) return this.overlays.toast(NO_LONGER_LISTED);
    this.opened = current;
    go(current);
  }

  private listed(row: Row) {
    return this.all().find((other) => identityOf(other as object) === identityOf(row as object));
  }

  /** Why the opened row can't be decided on as it was shown. */
  private async objection(): Promise<string | undefined> {
    const opened = this.opened;
    if (opened === undefined) return undefined;
    if (!(await this.load().refresh())) throw new UnusableReply();
    const isSame = (row: Row) => fingerprint(row as object) === fingerprint(opened as object);
    if (this.all().some(isSame)) return undefined;
    return this.listed(opened) ? CHANGED_MEANWHILE : NO_LONGER_LISTED;
  }

  /** A link opens the row as well as the card does, and no longer than that. */
  private linked(cell: Cell, row: Row, place: number): Cell {
    if (!cell.tap) return cell;
    const follow = (current: Row) => {
      const same = this.card()(current)[place];
      if (same) same.tap?.();
    };
    return { ...cell, tap: () => this.load().isOutdated(row as object) || void this.follow(row, follow) };
  }

  /** A row that can't be drawn costs no other card. */
  private cardOf(row: Row): Card<Row> {
    const identity = identityOf(row as object);
    try {
      const isOutdated = this.load().isOutdated(row as object);
      const cells = this.card()(row).map((cell, place) => cell && this.linked(cell, row, place));
      return { row, identity, cells, color: this.color()?.(row), isOutdated };
    } catch (error) {
      this.errors.handleError(error);
      return { row, identity, cells: [{ width: 12, icon: 'alert-circle', text: ERROR_MESSAGE }] };
    }
  }
}
