/*
 * Shows the answer that a point's flags hold and reports which button was tapped. It keeps no
 * answer of its own: a tap only emits, and the buttons change once the parent hands in new flags.
 * Which one counts as pressed is decided by `says`, separately for each button, so several set
 * flags fill several buttons.
 */
import { Component, input, output } from '@angular/core';
import { AnswerFlags } from '../../services/check-list-records';
import { AppIcon } from '../icons/app-icon';
import { Answer, says } from './answer-flags';

/** YES, NO and N/A side by side; the given answer is filled with its colour. */
@Component({
  selector: 'answer-buttons',
  imports: [AppIcon],
  template: `
    @for (button of buttons; track button.answer) {
      <button
        type="button"
        class="plain"
        [style.--filled]="button.color"
        [attr.aria-pressed]="says(flags(), button.answer)"
        (click)="answered.emit(button.answer)"
      >
        <app-icon [name]="button.icon" /> {{ button.text }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 8px;
    }
    button {
      display: flex;
      flex: 1;
      align-items: center;
      justify-content: center;
      gap: 6px;
      min-height: 48px;
      border: 1px solid var(--field-line);
      border-radius: 10px;
      background: var(--paper);
      font-weight: 600;
    }
    button[aria-pressed='true'] {
      border-color: var(--filled);
      background: var(--filled);
      color: var(--paper);
    }
  `,
  host: { 'data-takes-entries': '' },
})
export class AnswerButtons {
  readonly flags = input.required<AnswerFlags>();
  /**
   * Comes with every tap, also on the answer that is given already.
   */
  readonly answered = output<Answer>();

  /**
   * A template reaches only members of its class, so the imported function needs a field.
   */
  protected readonly says = says;
  /**
   * `as const` keeps each `answer` a literal type; as a plain string it would fit neither `says`
   * nor `answered`.
   */
  protected readonly buttons = [
    { answer: 'IsYes', text: 'YES', icon: 'checkmark', color: 'var(--ion-color-secondary)' },
    { answer: 'IsNo', text: 'NO', icon: 'close', color: 'var(--ion-color-danger)' },
    { answer: 'IsNotApplicable', text: 'N/A', icon: 'alert-circle', color: 'var(--ion-color-primary)' },
  ] as const;
}
