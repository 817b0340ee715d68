import { Component, input, Signal, WritableSignal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonInput } from '@ionic/angular/ion-input';
import { AppIcon } from '../icons/app-icon';

/** What the buttons do; Reference is there where the decisions offer it. */
export interface Decisions {
  remarks: WritableSignal<string | undefined>;
  disabled: Signal<boolean>;
  approve: () => Promise<void>;
  disapprove: () => Promise<void>;
  reference?: () => Promise<void>;
}

/** Remarks and the decisions on a transaction. */
@Component({
  selector: 'decision-footer',
  imports: [AppIcon, IonButton, IonInput],
  templateUrl: './decision-footer.html',
  styleUrl: './decision-footer.css',
})
export class DecisionFooter {
  readonly steps = input.required<Decisions>();
  /** Some kinds of transactions offer Reference before Disapprove. */
  readonly referenceSecond = input(false);
}
