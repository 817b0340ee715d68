import { Component, input } from '@angular/core';
import { TRY_AGAIN } from '../../constants/texts/common';
import { AppIcon } from '../icons/app-icon';
import { Field } from './field';

/**
 * What all fields look like: the outline, the label that makes room for the value, the marks and the error text.
 * The element that takes the value has the class "entry" and the field's `id`; what is marked `end` follows it.
 */
@Component({
  selector: 'field-box',
  imports: [AppIcon],
  template: `
    @let wrong = field().isWrong();
    @let source = field().sourceState();
    <div
      #box
      class="box"
      [class.filled]="filled()"
      [class.locked]="locked() || field().disabled()"
      [class.wrong]="wrong"
    >
      @if (field().icon(); as icon) {
        <app-icon class="icon" [name]="icon" />
      }
      <div class="middle">
        <label [for]="field().id" [class.starred]="field().isRequired()">{{ field().label() }}</label>
        <ng-content />
      </div>
      @if (source === 'loading') {
        <span class="wait" role="progressbar" aria-label="Loading"></span>
      } @else if (source === 'failed' || wrong) {
        <app-icon
          class="mark"
          [name]="source === 'failed' ? 'refresh' : 'alert-circle'"
          (click)="enter(box)"
        />
      }
      <ng-content select="[end]" />
    </div>
    @if (source === 'failed') {
      <p class="error">{{ tryAgain }}</p>
    } @else if (wrong && field().reason()) {
      <p class="error" role="alert">{{ field().reason() }}</p>
    }
  `,
  styleUrl: './field-box.css',
})
export class FieldBox {
  readonly field =
    input.required<
      Pick<
        Field<unknown>,
        'id' | 'label' | 'icon' | 'reason' | 'sourceState' | 'disabled' | 'isRequired' | 'isWrong'
      >
    >();
  /** Whether a value shows. */
  readonly filled = input.required<boolean>();
  /** Looks like a disabled field without being one. */
  readonly locked = input(false);

  protected readonly tryAgain = TRY_AGAIN;

  /** A tap on the mark is one on the field. Were it no target, the browser would hand it to what clears the text. */
  protected enter(box: HTMLElement) {
    const entry = box.querySelector<HTMLElement>('input, textarea, ion-select');
    entry?.focus();
    entry?.click();
  }
}
