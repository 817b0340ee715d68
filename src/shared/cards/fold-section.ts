import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { Cells, InfoCells } from './info-cells';

/**
 * A section of a detail screen: its parts, one below the other, or content of its own. It starts closed; a tap
 * anywhere on it, content included, opens or closes it.
 */
@Component({
  selector: 'fold-section',
  imports: [AppIcon, InfoCells],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="card" (click)="isOpen.set(!isOpen())">
      <button class="plain heading" [attr.aria-expanded]="isOpen()">
        <span>{{ heading() }}</span>
        <app-icon [name]="isOpen() ? 'remove' : 'add'" />
      </button>
      @if (isOpen()) {
        @for (cells of parts(); track $index) {
          <info-cells class="part" [cells]="cells" />
        }
        <ng-content />
      }
    </section>
  `,
  styles: `
    .heading {
      display: flex;
      justify-content: space-between;
      align-items: center;
      width: 100%;
      min-height: 44px;
      margin: -6px 0;
      font-weight: 600;
    }
    app-icon {
      font-size: 20px;
      color: var(--ion-color-primary);
    }
  `,
})
export class FoldSection {
  readonly heading = input.required<string>();
  readonly parts = input<Cells[]>([]);
  readonly isOpen = model(false);
}
