import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { Cells, InfoCells } from './info-cells';

/**
 * A section that starts closed: its parts, one below the other, or content of its own. A button marked `action`
 * stands in the heading and folds nothing.
 */
@Component({
  selector: 'fold-section',
  imports: [AppIcon, InfoCells],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section
      class="card"
      [class.tappable]="foldsBy() === 'any tap'"
      (click)="foldsBy() === 'any tap' && toggle()"
    >
      <div class="head" (click)="$event.stopPropagation()">
        <button type="button" class="plain heading" [attr.aria-expanded]="isOpen()" (click)="toggle()">
          <app-icon [name]="isOpen() ? 'remove' : 'add'" />
          <span>{{ heading() }}</span>
        </button>
        <ng-content select="[action]" />
      </div>
      @if (isOpen()) {
        @for (cells of parts(); track $index) {
          <info-cells class="part" [cells]="cells" />
        }
        <ng-content />
      }
    </section>
  `,
  styleUrl: './fold-section.css',
})
export class FoldSection {
  readonly heading = input.required<string>();
  readonly parts = input<Cells[]>([]);
  /**
   * A section that is only read folds at any tap. One that holds fields or buttons should fold by its heading
   * alone.
   */
  readonly foldsBy = input<'any tap' | 'heading'>('any tap');
  /** While false, a tap closes the section but does not open it. */
  readonly canOpen = input(true);
  readonly isOpen = model(false);

  protected toggle() {
    this.isOpen.set(!this.isOpen() && this.canOpen());
  }
}
