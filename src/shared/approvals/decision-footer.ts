/*
 * Hands a tapped decision on to the given ApprovalSteps, which holds the remarks and the lock.
 */
import { Component, input, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { drawAfterFrame } from '../../core/frame-first';
import { TextField } from '../fields/text-field';
import { StandingWords } from '../forms/standing-words';
import { AppIcon } from '../icons/app-icon';
import { ApprovalSteps } from './approval-steps';
import { Decision } from './decisions';

/** Remarks, and a button for each decision on a transaction. */
@Component({
  selector: 'decision-footer',
  imports: [AppIcon, IonButton, StandingWords, TextField],
  templateUrl: './decision-footer.html',
  styleUrl: './decision-footer.css',
})
export class DecisionFooter {
  readonly steps = input.required<ApprovalSteps>();

  private readonly remarks = viewChild.required(TextField);

  constructor() {
    drawAfterFrame();
  }

  protected take(decision: Decision) {
    // By this same check take refuses and toasts, so the cursor is already in the field when the
    // user reads why. Nothing awaits take, which handles failed requests itself.
    if (this.steps().lacksRemarks(decision)) this.remarks().focus();
    void this.steps().take(decision);
  }
}
