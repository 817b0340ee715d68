import { Component, inject, input } from '@angular/core';
import { DeviceStatusBar } from '../device/status-bar';
import { ScreenFrame } from './screen-frame';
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
