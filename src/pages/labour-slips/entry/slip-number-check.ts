import { inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import { DUPLICATESLIPNUMBER, SLIP_NOT_IN_RANGE } from '../../../constants/texts/labour-slips';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { isOne } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import { SlipRangeRow } from '../../../services/labour-slip-records';
import { refuse } from '../../../shared/fields/controls';
import { isWithinRange } from './slip-rules';

interface Fields {
  project: FormControl<number | null>;
  slipRange: FormControl<SlipRangeRow | null>;
  slipNumber: FormControl<Id | null>;
}

/** Empties a new slip's number where it lies outside the chosen range, or where another slip has it. */
export class SlipNumberCheck {
  private readonly service = inject(DepartmentalLabourService);
  private readonly duplicate = loadable({
    fetch: (projectId: Id, slipNumber: Id) =>
      this.service.checkDuplicateSlipNumber(projectId, slipNumber, 0, this.screen.user().CompanyID),
    read: (reply) => (isOne(reply) ? true : 'nothing there'),
    failureToast: false,
  });
  private latest?: { of: string; ended: Promise<void> };

  constructor(
    private readonly screen: ScreenScope,
    private readonly fields: Fields,
    private readonly tellDuplicate: (screen: ScreenScope) => void,
  ) {}

  checkSlipNumberWithinRange() {
    this.latest = { of: this.subject(), ended: this.test() };
  }

  /** Whether the number stands once its test has ended. The user has been told where it does not. */
  async passes(): Promise<boolean> {
    // A tap on a button does not always take the focus from the field.
    if (this.latest?.of !== this.subject()) this.checkSlipNumberWithinRange();
    await this.screen.overlays.whileNeeded(PLEASE_WAIT, this.latest!.ended);
    // Sent again, the slip may have taken its number itself.
    this.latest = undefined;
    return this.fields.slipNumber.valid;
  }

  /** A test that fails stops nothing: the server has the last word when the slip is saved. */
  private async test() {
    const { project, slipRange, slipNumber } = this.fields;
    if (!project.value || !slipRange.value || !slipNumber.value) return;
    if (!isWithinRange(String(slipNumber.value), slipRange.value.Range)) {
      refuse(slipNumber, SLIP_NOT_IN_RANGE);
      return this.screen.toast(SLIP_NOT_IN_RANGE);
    }
    const tested = this.subject();
    const outcome = await this.duplicate.load(project.value, slipNumber.value);
    if (outcome !== 'there' || tested !== this.subject() || !this.screen.isOpen()) return;
    refuse(slipNumber, DUPLICATESLIPNUMBER);
    this.tellDuplicate(this.screen);
  }

  private subject() {
    const { project, slipRange, slipNumber } = this.fields;
    return JSON.stringify([project.value, slipRange.value, slipNumber.value]);
  }
}
