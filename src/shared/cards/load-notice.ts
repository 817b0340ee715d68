import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ERROR_MESSAGE, MAY_BE_OLD, NO_DATA, TRY_AGAIN } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { AppIcon } from '../icons/app-icon';

/**
 * Stands where the content would, and says that there is none or that it did not arrive: then a tap asks for it
 * again. Above content that a failed reload has left standing, it is a line that says so.
 */
@Component({
  selector: 'load-notice',
  imports: [AppIcon, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (failed()) {
      <button type="button" class="plain notice failed" [class]="look()" (click)="of().tryAgain()">
        <app-icon name="refresh" />
        <ng-container *ngTemplateOutlet="words; context: { $implicit: error }" />
      </button>
    } @else if (nothingThere(); as text) {
      <div class="notice" [class]="look()">
        <app-icon name="file-tray" />
        <ng-container *ngTemplateOutlet="words; context: { $implicit: text }" />
      </div>
    }
    <ng-template #words let-text>
      <span>
        @if (heading(); as heading) {
          <strong>{{ heading }}</strong>
        }
        {{ text }}
        @if (failed()) {
          <em>{{ tryAgain }}</em>
        }
      </span>
    </ng-template>
  `,
  styleUrl: './load-notice.css',
})
export class LoadNotice {
  readonly of = input.required<Loaded<unknown>>();
  /** Said where there is nothing, in place of the text that the load toasts. */
  readonly nothing = input<string>();
  /**
   * Makes it the one-line notice of a section, under this heading ("" where the section shows its own). Such a
   * notice is silent about an empty section, unless there is a text for that.
   */
  readonly section = input<string>();

  protected readonly error = ERROR_MESSAGE;
  protected readonly tryAgain = TRY_AGAIN;
  protected readonly failed = computed(() => this.of().state() === 'failed');
  protected readonly nothingThere = computed(() => {
    if (this.of().state() !== 'nothing there') return undefined;
    return this.nothing() ?? this.of().nothingText() ?? (this.section() === undefined ? NO_DATA : undefined);
  });

  private readonly standsAboveContent = computed(() => {
    const left = this.of().value();
    return Array.isArray(left) ? left.length > 0 : !!left;
  });
  protected readonly heading = computed(
    () => this.section() || (this.failed() && this.standsAboveContent() && MAY_BE_OLD),
  );
  protected readonly look = computed(() => {
    if (this.standsAboveContent()) return 'card line soft';
    return this.section() === undefined ? 'page' : 'card line';
  });
}
