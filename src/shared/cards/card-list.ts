import {
  afterRenderEffect,
  ChangeDetectionStrategy,
  Component,
  computed,
  contentChild,
  ElementRef,
  input,
  linkedSignal,
  output,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { AppIcon } from '../icons/app-icon';
import { Cells, InfoCells } from './info-cells';

const PORTION = 20;
let lists = 0;

/**
 * A list of cards. Rows that are undefined are still loading: their places are shown. More cards are drawn as
 * the user comes near the end.
 */
@Component({
  selector: 'card-list',
  imports: [AppIcon, InfoCells, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './card-list.html',
  styleUrl: './card-list.css',
})
export class CardList<Row> {
  readonly rows = input.required<Row[] | undefined>();
  /** A card's cells. */
  readonly card = input<(row: Row) => Cells>(() => []);
  /** The colour of a card, where it tells something. */
  readonly color = input<(row: Row) => string>();
  /** Whether a tap on a card leads somewhere. */
  readonly tappable = input(false);
  /** Said in place of the cards where there are none. */
  readonly emptyText = input<string>();
  readonly tapped = output<Row>();
  /** What a card shows below its cells, or in their place: an `<ng-template let-row>` inside the list. */
  protected readonly below = contentChild(TemplateRef);

  protected readonly id = `card-${++lists}-`;
  private readonly drawn = linkedSignal({ source: this.rows, computation: () => PORTION });
  protected readonly cards = computed(() =>
    this.rows()
      ?.slice(0, this.drawn())
      .map((row) => ({ row, cells: this.card()(row), color: this.color()?.(row) })),
  );
  protected readonly hasMore = computed(() => (this.rows()?.length ?? 0) > this.drawn());
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const end = this.end()?.nativeElement;
      this.drawn();
      if (!end) return;
      const watcher = new IntersectionObserver(
        ([entry]) => entry.isIntersecting && this.drawn.update((count) => count + PORTION),
        { rootMargin: '1200px' },
      );
      watcher.observe(end);
      onCleanup(() => watcher.disconnect());
    });
  }
}
