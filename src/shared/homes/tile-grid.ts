import { Component, inject, input } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { Navigation } from '../../core/navigation';
import { Destination } from '../../core/screens';
import { LeadsTo } from '../frames/leads-to';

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

/** What a tap on a tile does. */
export function tileTap() {
  const bus = inject(EventBus);
  const navigation = inject(Navigation);
  return ({ opens, count, whenZero }: Pick<HomeTile, 'opens' | 'count' | 'whenZero'>) => {
    if (whenZero && !count) bus.publish('toastMessage', whenZero);
    else navigation.open(opens);
  };
}

/** Tiles, four to a row, or two: then the caption stands beside the icon. */
@Component({
  selector: 'tile-grid',
  imports: [LeadsTo],
  template: `
    @for (tile of tiles(); track tile.caption) {
      <button class="tile" [leadsTo]="tile.opens.name" (click)="open(tile)">
        @if (tile.count !== undefined) {
          <span class="badge" [class.zero]="!tile.count">{{ tile.count }}</span>
        }
        <img [src]="tile.icon" alt="" />
        <span class="caption">{{ tile.caption }}</span>
      </button>
    }
  `,
  styleUrl: './tile-grid.css',
  host: { '[style.--columns]': 'columns()', '[class.wide]': 'columns() === 2' },
})
export class TileGrid {
  readonly tiles = input.required<HomeTile[]>();
  readonly columns = input<2 | 4>(4);

  protected readonly open = tileTap();
}
