import { booleanAttribute, Component, input, signal } from '@angular/core';
import { numberOrZero } from '../../../core/reply';
import { Rating } from '../../../services/employee-confirmation-service';
import { FoldSection } from '../../../shared/cards/fold-section';
import { FieldValue } from '../../../shared/cards/format';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { RatingStepper } from './rating-stepper';
import { Review } from './review';

/** The tasks done during probation and the parameters of performance, with their ratings. */
@Component({
  selector: 'rating-sections',
  imports: [FoldSection, LoadNotice, RatingStepper],
  templateUrl: './rating-sections.html',
  styleUrl: './rating-sections.css',
})
export class RatingSections {
  readonly review = input.required<Review>();
  /** What the parameters' ratings can reach together, and what they have reached. */
  readonly outOf = input.required<FieldValue>();
  readonly gained = input.required<FieldValue>();
  readonly readonly = input(false, { transform: booleanAttribute });

  protected readonly areTasksOpen = signal(false);
  private readonly marksUnrated = signal(false);

  /** Shows which tasks keep a review from being saved. */
  showUnrated() {
    this.areTasksOpen.set(true);
    this.marksUnrated.set(true);
  }

  protected isMissed(rating: Rating) {
    return this.marksUnrated() && !numberOrZero(rating);
  }
}
