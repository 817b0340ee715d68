import { Component, input } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { ScreenFrame } from '../../shared/frames/screen-frame';

/** Opens where a tile or menu leads to a screen that is not built yet. */
@Component({
  selector: 'later-screen',
  imports: [ScreenFrame],
  template: `
    <screen-frame title="Not available yet">
      <p class="card">The screen "{{ screen() }}" is still being built.</p>
    </screen-frame>
  `,
})
export default class LaterScreen {
  readonly screen = input.required<string>();

  constructor() {
    screenScope('LaterScreen');
  }
}
