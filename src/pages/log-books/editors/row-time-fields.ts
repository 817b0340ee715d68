/*
 * Draws the two time fields for the breakdown and work editors. The controls belong to the
 * RowTimes passed in, so a chosen time goes straight to its count of the hours; nothing is stored
 * here. Both pickers open on the from time once there is one, else on the day's start.
 */
import { Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { DateField } from '../../../shared/fields/date-field';
import { LogBookDay, RowTimes } from './row-times';

/** The two times of a row, side by side. They offer what lies within the log book's day. */
@Component({
  selector: 'row-time-fields',
  imports: [DateField, ReactiveFormsModule],
  template: `
    @for (field of fields(); track field.label) {
      <date-field
        kind="time"
        format="HH : mm"
        [label]="field.label"
        [formControl]="field.control"
        [minutes]="minutes()"
        [min]="day().startTime ?? undefined"
        [max]="day().endTime ?? undefined"
        [opensOn]="of().fromTime.value ?? day().startTime"
      />
    }
  `,
  host: { class: 'pair' },
})
export class RowTimeFields {
  readonly of = input.required<RowTimes>();
  readonly day = input.required<LogBookDay>();
  readonly minutes = input.required<number[]>();

  /**
   * The template tracks the fields by label, so the labels must differ.
   */
  protected readonly fields = computed(() => [
    { label: 'From Time', control: this.of().fromTime },
    { label: 'To Time', control: this.of().toTime },
  ]);
}
