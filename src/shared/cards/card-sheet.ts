import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  input,
  output,
  Signal,
  TemplateRef,
} from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { Cells, InfoCells } from './info-cells';

export interface Card<Row> {
  row: Row;
  /** By this its card stays the same, and in its place, when the row comes back changed. */
  identity: string;
  cells: Cells;
  color?: string;
  /** The server has changed it since: it can't be opened until its new row has arrived. */
  isOutdated?: boolean;
}

let sheets = 0;

/** A stretch of a `CardList`. What happens in one costs nothing in the others, however long the list is. */
@Component({
  selector: 'card-sheet',
  imports: [AppIcon, InfoCells, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './card-sheet.html',
  styleUrl: './card-sheet.css',
})
export class CardSheet<Row> {
  readonly all = input.required<Signal<Card<Row>>[]>();
  readonly from = input.required<number>();
  readonly to = input.required<number>();
  readonly tappable = input.required<boolean>();
  readonly below = input<TemplateRef<unknown>>();
  readonly tapped = output<Row>();

  protected readonly id = `card-${++sheets}-`;
  protected readonly cards = computed(() =>
    this.all()
      .slice(this.from(), this.to())
      .map((card) => card()),
  );
}
