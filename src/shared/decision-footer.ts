import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonInput } from '@ionic/angular/ion-input';
import { AppIcon } from './app-icon';
import { ApprovalSteps } from './approval-steps';

/** Remarks and the three decisions. */
@Component({
  selector: 'decision-footer',
  imports: [AppIcon, IonButton, IonInput],
  templateUrl: './decision-footer.html',
  styleUrl: './decision-footer.css',
})
export class DecisionFooter {
  readonly steps = input.required<ApprovalSteps>();
  /** Some kinds of transactions offer Reference before Disapprove. */
  readonly referenceSecond = input(false);
}
