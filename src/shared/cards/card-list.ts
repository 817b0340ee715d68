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
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { drawAfterFrame } from '../../core/frame-first';
import { handedOver, Loaded } from '../../core/loadable';
import { identityOf } from '../../core/rows';
import { Card, CardSheet } from './card-sheet';
import { Cell, Cells } from './info-cells';
import { LoadNotice } from './load-notice';
import { OpenedRow } from './opened-row';
import { RowOf } from './row-of';

/** So many cards stand on a sheet. The first one is drawn whole. */
const SHEET = 20;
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

  private readonly opened = new OpenedRow<Row>(this.element, this.load);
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
    const stopListening = inject(EventBus).subscribe('wantedInSight', (screen) => {
      if (screen.contains(this.element)) this.drawn.set(Infinity);
    });
    inject(DestroyRef).onDestroy(stopListening);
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

  protected open(row: Row) {
    void this.opened.open(row, (current) => this.tapped.emit(current));
  }

  /** A link opens the row as well as the card does, and no longer than that. */
  private linked(cell: Cell, row: Row, place: number): Cell {
    if (!cell.tap) return cell;
    const follow = (current: Row) => {
      const same = this.card()(current)[place];
      if (same) same.tap?.();
    };
    return {
      ...cell,
      tap: () => this.load().isOutdated(row as object) || void this.opened.open(row, follow),
    };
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
