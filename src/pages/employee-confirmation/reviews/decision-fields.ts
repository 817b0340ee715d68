import { afterRenderEffect, Component, ElementRef, input, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { TextField } from '../../../shared/fields/text-field';
import { DECISIONS, Review } from './review';

/** A reviewer's decision, and his remarks where he does not confirm. */
@Component({
  selector: 'decision-fields',
  imports: [ChoiceField, ReactiveFormsModule, TextField],
  template: `
    <choice-field label="Decision to Confirm" [formControl]="review().ConfirmationID" [choices]="decisions" />
    @if (review().needsRemarks()) {
      <text-field
        label="Confirmation Remarks :"
        placeholder="Add Confirmation Remarks"
        kind="remarks"
        starred
        [formControl]="review().StatusRemarks"
      />
    }
  `,
  styles: ':host { display: contents; } text-field { scroll-margin: 14px; }',
})
export class DecisionFields {
  readonly review = input.required<Review>();

  protected readonly decisions = DECISIONS;
  private readonly remarks = viewChild<TextField, ElementRef<HTMLElement>>(TextField, { read: ElementRef });

  /** The decision stands at the foot of the screen, where the remarks would appear unseen. */
  constructor() {
    afterRenderEffect(() => this.remarks()?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }
}
