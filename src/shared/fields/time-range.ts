import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { merge } from 'rxjs';
import { END_TIME_LESS_THAN_START_TIME } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';

/** The minutes from "08:00" to "09:05" of one day; below 0 where the end comes first. */
export const minutesBetween = (start: string, end: string) => minuteOfDay(end) - minuteOfDay(start);

/** 65 minutes are "1.05": what follows the point counts minutes, not hundredths. */
export const hoursText = (minutes: number) =>
  `${Math.floor(minutes / 60)}.${String(minutes % 60).padStart(2, '0')}`;

/**
 * Watches two time fields of a form, and tells their minutes at every change once both are filled. An end before
 * the start is refused: the user is told, both fields are emptied, and `measured` gets nothing.
 */
export function watchTimeRange(
  start: FormControl<string | null>,
  end: FormControl<string | null>,
  measured: (minutes: number | undefined) => void,
) {
  const bus = inject(EventBus);
  merge(start.valueChanges, end.valueChanges)
    .pipe(takeUntilDestroyed())
    .subscribe(() => {
      if (!start.value || !end.value) return;
      const minutes = minutesBetween(start.value, end.value);
      if (minutes >= 0) return measured(minutes);
      bus.publish('toastMessage', END_TIME_LESS_THAN_START_TIME);
      start.setValue(null);
      end.setValue(null);
      measured(undefined);
    });
}

/** A stored time may come behind a date, and with its seconds. */
function minuteOfDay(time: string): number {
  const [hours, minutes] = time.split('T').at(-1)!.split(':').map(Number);
  return hours * 60 + minutes;
}
