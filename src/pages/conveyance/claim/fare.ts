import { signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Id } from '../../../core/records';
import { numberOrZero, sameId } from '../../../core/reply';
import { PendingConveyance, TravelMode } from '../../../services/conveyance-service';

type StoredFare = Pick<PendingConveyance, 'MappedKM' | 'ExtraKM' | 'TotalKM' | 'Rate' | 'Amount'>;

/** A bus ride costs what its ticket says. */
export const isAmountTyped = (modeId: Id | null) => sameId(modeId, TravelMode.bus);

/**
 * The km, the rate and the amount of a claim. Each change of the distance or the mode computes the amount anew, also
 * over one that was typed; without a rate, more km leave it as it is. Only the noise that computing leaves behind the
 * decimals is cut off.
 */
export class Fare {
  /** Between the two projects, as the server has mapped it. */
  readonly KM = signal(0);
  readonly TotalKM = signal(0);
  readonly Rate = signal(0);
  /** Both hold a number until the employee types into them, and a text from then on. */
  readonly ExtraKM = new FormControl<number | string | null>(0);
  readonly Amount = new FormControl<number | string | null>(0);

  /** Takes the figures of a stored claim as they are; without one, there are none. */
  fill(stored: Partial<StoredFare>) {
    this.KM.set(numberOrZero(stored.MappedKM));
    this.TotalKM.set(numberOrZero(stored.TotalKM));
    this.Rate.set(numberOrZero(stored.Rate));
    this.ExtraKM.setValue(stored.ExtraKM ?? 0);
    this.Amount.setValue(stored.Amount ?? 0);
  }

  /** Another kind of trip begins at nothing, at the same rate. */
  startOver() {
    this.ExtraKM.setValue(0);
    this.Amount.setValue(0);
    this.takeDistance(0);
  }

  /** Where no distance is mapped, the extra km are all there are. */
  takeDistance(km: number) {
    this.KM.set(km);
    this.addExtraKM();
  }

  /** An amount that was typed while the distance was awaited stays. */
  takeLateDistance(km: number) {
    const amount = this.Amount.value;
    this.takeDistance(km);
    if (typeof amount === 'string') this.Amount.setValue(amount);
  }

  addExtraKM() {
    this.calculateAmount(this.KM() + numberOrZero(this.ExtraKM.value));
  }

  takeMode(modeId: Id, rate: number) {
    this.Rate.set(rate);
    this.Amount.setValue(0);
    if (!isAmountTyped(modeId)) return this.calculateAmount(this.TotalKM());
    this.ExtraKM.setValue(0);
    this.addExtraKM();
  }

  private calculateAmount(totalKM: number) {
    this.TotalKM.set(withoutNoise(totalKM));
    if (this.Rate()) this.Amount.setValue(withoutNoise(totalKM * this.Rate()));
  }
}

/** 12.1 + 3.3 are 15.4, not 15.399999999999999. */
const withoutNoise = (figure: number) => Number(figure.toFixed(6));
