/*
 * Lets the user pick from a searchable list and confirm the pick in a second step. A pick in the
 * search is only kept in a signal, which marks it in the list and enables the button. The button
 * closes the modal with the chosen option, while closing the search dismisses it without one.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { SUBMIT } from '../../constants/texts/common';
import { Option } from '../../core/overlays';
import { ChoiceSearch } from './choice-search';

/** A choice among many that only "Submit" takes: what follows it cannot be taken back. */
@Component({
  selector: 'choice-dialog',
  imports: [ChoiceSearch, IonButton, IonFooter],
  template: `
    <choice-search
      [label]="label()"
      [choices]="choices()"
      [chosen]="chosen()"
      (picked)="chosen.set($event)"
      (closed)="dialog.dismiss()"
    />
    <ion-footer>
      <ion-button expand="block" data-final [disabled]="!chosen()" (click)="dialog.dismiss(chosen())">
        {{ submit }}
      </ion-button>
    </ion-footer>
  `,
  styles: `
    ion-footer {
      padding: 6px 12px calc(6px + env(safe-area-inset-bottom));
      background: var(--paper);
    }
  `,
})
export class ChoiceDialog<T> {
  readonly label = input.required<string>();
  readonly choices = input.required<Option<T>[]>();

  protected readonly dialog = inject(IonModalToken);
  /**
   * Holds the whole option and not its value, so a choice whose value is 0 or empty enables the
   * button as well.
   */
  protected readonly chosen = signal<Option<T> | undefined>(undefined);
  protected readonly submit = SUBMIT;
}
