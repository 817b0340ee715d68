import { Component, inject, input } from '@angular/core';
import { EventBus } from '../core/event-bus';
import { Navigation } from '../core/navigation';
import { Destination } from '../core/screens';

/** One tile of a home screen or hub. */
export interface HomeTile {
  caption: string;
  icon: string;
  opens: Destination;
  /** Shown as a badge. */
  count?: number;
  /** Toasted in place of opening the screen while the count is 0. */
  whenZero?: string;
}

/** Tiles, four to a row. */
@Component({
  selector: 'tile-grid',
  template: `
    @for (tile of tiles(); track tile.caption) {
      <button class="tile" (click)="open(tile)">
        @if (tile.count !== undefined) {
          <span class="badge">{{ tile.count }}</span>
        }
        <img [src]="tile.icon" alt="" />
        <span class="caption">{{ tile.caption }}</span>
      </button>
    }
  `,
  styleUrl: './tile-grid.css',
  host: { '[style.--columns]': 'columns()' },
})
export class TileGrid {
  private readonly bus = inject(EventBus);
  private readonly navigation = inject(Navigation);

  readonly tiles = input.required<HomeTile[]>();
  readonly columns = input(4);

  protected open(tile: HomeTile) {
    if (tile.whenZero && !tile.count) this.bus.publish('toastMessage', tile.whenZero);
    else this.navigation.open(tile.opens);
  }
}
