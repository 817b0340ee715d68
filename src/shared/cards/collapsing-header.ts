import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { Cells, InfoCells } from './info-cells';

/**
 * The many lines that say what a detail is about, as the first thing in its content. It starts short: a quarter of
 * the content's height, or `--short-height`. A tap switches between short and full; a swipe over it shows it in full.
 */
@Component({
  selector: 'collapsing-header',
  imports: [AppIcon, InfoCells],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <info-cells [cells]="cells()" />
    <button type="button" class="plain" aria-label="All details" [attr.aria-expanded]="!isShort()">
      <app-icon [name]="isShort() ? 'chevron-down' : 'chevron-up'" />
    </button>
  `,
  styleUrl: './collapsing-header.css',
  host: {
    class: 'tappable',
    '[class.short]': 'isShort()',
    '(click)': 'isShort.set(!isShort())',
    '(touchmove)': 'isShort.set(false)',
  },
})
export class CollapsingHeader {
  readonly cells = input.required<Cells>();

  protected readonly isShort = signal(true);
}
