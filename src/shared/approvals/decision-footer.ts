import { Component, input, Signal, viewChild, WritableSignal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { AppIcon } from '../icons/app-icon';
import { TextField } from '../fields/text-field';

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
  imports: [AppIcon, IonButton, TextField],
  templateUrl: './decision-footer.html',
  styleUrl: './decision-footer.css',
})
export class DecisionFooter {
  readonly steps = input.required<Decisions>();
  /** Some kinds of transactions offer Reference before Disapprove. */
  readonly referenceSecond = input(false);

  private readonly remarks = viewChild.required(TextField);

  /** A disapproval that comes to nothing without remarks has asked for them. */
  protected async disapprove() {
    const steps = this.steps();
    await steps.disapprove();
    if (!steps.remarks() && !steps.disabled()) this.remarks().focus();
  }
}
