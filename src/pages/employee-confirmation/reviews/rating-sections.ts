import { booleanAttribute, Component, input } from '@angular/core';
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
}
