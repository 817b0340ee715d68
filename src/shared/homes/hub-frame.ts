import { Component, inject, input } from '@angular/core';
import { ScreenName } from '../../core/screens';
import { DeviceStatusBar } from '../../device/status-bar';
import { ScreenFrame } from '../frames/screen-frame';
import { HomeTile, TileGrid } from './tile-grid';

/** The frame of a hub: a titled page of large tiles. */
@Component({
  selector: 'hub-frame',
  imports: [ScreenFrame, TileGrid],
  template: `
    <screen-frame [title]="title()" [backArrow]="backArrow()" [refresh]="refresh()">
      <tile-grid [tiles]="tiles()" [columns]="2" />
      <ng-content />
    </screen-frame>
  `,
  host: { class: 'whole-screen' },
})
export class HubFrame {
  readonly title = input.required<string>();
  readonly tiles = input.required<HomeTile[]>();
  readonly backArrow = input(false);
  /** Makes the tiles count again when the content is pulled down. */
  readonly refresh = input<() => unknown>();

  constructor() {
    void inject(DeviceStatusBar).setBackground('#8686a9');
  }
}

/** The home's tiles as a hub shows them: those that it names, in its order, with its captions and pictures. */
export const hubTiles = <Tile extends HomeTile>(
  tiles: Tile[],
  looks: [screen: ScreenName, caption: string, icon: string][],
): Tile[] =>
  looks.map(([screen, caption, icon]) => ({
    ...tiles.find(({ opens }) => opens.name === screen)!,
    caption,
    icon,
  }));
