import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { IconName } from './icon-name';
import { IconSheet } from './icon-sheet';

/** A small icon beside a text, cheap enough for lists of thousands. */
@Component({
  selector: 'app-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<svg aria-hidden="true"><use [attr.href]="'#' + name()" /></svg>`,
  styles: `
    :host {
      display: inline-flex;
      flex: none;
    }
    :host([slot='start']) {
      margin-inline-end: 6px;
    }
    svg {
      width: 1.1em;
      height: 1.1em;
      fill: currentColor;
    }
  `,
})
export class AppIcon {
  readonly name = input.required<IconName>();

  constructor() {
    inject(IconSheet).need();
  }
}
