import { signal } from '@angular/core';
import { isAboveZero } from '../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { TimedRow } from '../../../services/log-book-records';
import { FieldValue } from '../../../shared/cards/format';
import { requiredControl } from '../../../shared/fields/controls';
import { hoursText, watchTimeRange } from '../../../shared/fields/time-range';

/** What an editor of rows knows of the log book's form. */
export interface LogBookDay {
  project: number | null;
  startTime: string | null;
  endTime: string | null;
}

/** The `RowState` of an edited row: one that the server does not have yet stays "added". */
export const stateAfterEditing = (row: TimedRow | undefined) =>
  isAboveZero(row?.ID) ? STORED_ROW : ADDED_ROW;

/** From when to when a machine worked or stood, and how long that is. Reversed times leave the hours as they were. */
export class RowTimes {
  readonly fromTime = requiredControl<string>();
  readonly toTime = requiredControl<string>();
  readonly hours = signal<FieldValue>(null);
  minutes = 0;

  constructor() {
    watchTimeRange(this.fromTime, this.toTime, (minutes) => {
      if (minutes === undefined) return;
      this.minutes = minutes;
      this.hours.set(hoursText(minutes));
    });
  }

  /** The hours that a row came with, if any, stand until one of its times is changed. */
  fill(row: TimedRow, hours: FieldValue) {
    this.fromTime.setValue(row.FromTimeForMobile ?? null);
    this.toTime.setValue(row.ToTimeForMobile ?? null);
    this.hours.update((reckoned) => hours ?? reckoned);
  }

  areFilled() {
    return this.fromTime.valid && this.toTime.valid && this.hours() != null;
  }

  areInOrder() {
    return this.minutes > 0;
  }

  hasHours() {
    return isAboveZero(this.hours());
  }

  ofRow(): TimedRow {
    const [from, to] = [this.fromTime.value, this.toTime.value];
    return { FromTime: from, ToTime: to, FromTimeForMobile: from, ToTimeForMobile: to };
  }
}
