import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { AppIcon } from '../icons/app-icon';

/**
 * Stands where the content would, and says that there is none or that it did not arrive. Above content that a
 * failed reload has left standing, it is one line.
 */
@Component({
  selector: 'load-notice',
  imports: [AppIcon],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (notice(); as notice) {
      <div class="notice" [class.failed]="notice.hasFailed" [class]="isLine() ? 'card line' : 'page'">
        <app-icon [name]="notice.hasFailed ? 'alert-circle' : 'file-tray'" />
        <p>
          @if (section()) {
            <strong>{{ section() }}</strong>
          }
          <span>{{ notice.text }}</span>
        </p>
      </div>
    }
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

  protected readonly notice = computed(() => {
    const state = this.of().state();
    if (state === 'failed') return { hasFailed: true, text: ERROR_MESSAGE };
    if (state !== 'nothing there') return undefined;
    const text = this.nothing() ?? this.of().nothingText();
    return text || this.section() === undefined ? { hasFailed: false, text } : undefined;
  });

  protected readonly isLine = computed(() => {
    const left = this.of().value();
    return this.section() !== undefined || (Array.isArray(left) ? left.length > 0 : !!left);
  });
}
