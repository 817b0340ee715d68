/*
 * Lets the user move a rating by one point at a time and writes the result back through a two-way
 * model. Both buttons first turn the present rating into a number, then set a new one only if the
 * limit on their side has not been reached. When read-only, just the number is drawn.
 */
import { Component, input, model } from '@angular/core';
import { numberOrZero } from '../../../core/reply';
import { Rating } from '../../../services/employee-confirmation-service';
import { AppIcon } from '../../../shared/icons/app-icon';

/** Whatever range the server names for a parameter. */
const maxlimit = 10;

/** A rating from 0 to 10 between a minus and a plus. */
@Component({
  selector: 'rating-stepper',
  imports: [AppIcon],
  template: `
    @if (!readonly()) {
      <button type="button" class="plain" aria-label="Lower rating" (click)="decrement()">
        <app-icon name="remove" />
      </button>
    }
    <b aria-live="polite">{{ rating() }}</b>
    @if (!readonly()) {
      <button type="button" class="plain" aria-label="Raise rating" (click)="increment()">
        <app-icon name="add" />
      </button>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex: none;
      align-items: center;
    }
    b {
      min-width: 1.4em;
      font-size: 17px;
      font-variant-numeric: tabular-nums;
      text-align: center;
      white-space: nowrap;
    }
    /* The place of a rating that is still to be given. */
    b:empty {
      height: 1.2em;
      border-bottom: 1px solid var(--field-line);
    }
    button {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      /* Quick taps count, and don't zoom. */
      touch-action: manipulation;
    }
    app-icon {
      padding: 6px;
      border: 1.5px solid;
      border-radius: 50%;
      color: var(--ion-color-primary);
      font-size: 17px;
    }
    button:active app-icon {
      background: var(--band);
    }
  `,
})
export class RatingStepper {
  /**
   * May be empty for a rating not yet given, which is drawn as a blank underlined place.
   */
  readonly rating = model.required<Rating>();
  readonly readonly = input.required<boolean>();

  /**
   * From an empty rating the first tap gives 1. From 9 it gives 10, where further taps change
   * nothing.
   */
  protected increment() {
    const points = numberOrZero(this.rating());
    if (points < maxlimit) this.rating.set(points + 1);
  }

  /**
   * An empty rating counts as 0 here and is left as it is, so lowering it does not turn it into a
   * given 0.
   */
  protected decrement() {
    const points = numberOrZero(this.rating());
    if (points > 0) this.rating.set(points - 1);
  }
}
