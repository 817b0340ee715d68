import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FieldValue, words } from './format';

/** How far something has come, as the last line of its card. What stands inside is its label. */
@Component({
  selector: 'progress-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ng-content />
    <div class="meter"><span [class]="pace()" [style.width.%]="filled()"></span></div>
    @if (words(percent()); as figure) {
      <b>{{ figure }}%</b>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 10px;
      margin-top: 10px;
      color: var(--ink-soft);
      font-size: 13px;
    }
    b {
      min-width: 42px;
      color: var(--ink);
      font-size: 14px;
      font-weight: 600;
      text-align: right;
    }
    .meter {
      flex: 1;
      overflow: hidden;
      height: 10px;
      border-radius: 5px;
      background: var(--line);
    }
    span {
      display: block;
      width: 0;
      height: 100%;
      background: var(--icon);
    }
    .good {
      background: var(--good);
    }
    .slow {
      background: var(--slow);
    }
  `,
})
export class ProgressBar {
  /** How much of the bar is filled, in percent. */
  readonly filled = input.required<FieldValue>();
  /** The figure behind the bar; none where nothing has been reported. */
  readonly percent = input.required<FieldValue>();
  readonly pace = input.required<'good' | 'slow' | ''>();

  protected readonly words = words;
}
