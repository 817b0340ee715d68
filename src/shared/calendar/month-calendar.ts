import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { DayKey, ShownMonth } from './shown-month';

/** One kind of entries, and the days that have any. */
export interface DayMark {
  /** What a screen reader says after the day's number. */
  name: string;
  /** A dot below the number, but none on the selected day; or a grey cell. */
  look: 'blue dot' | 'red dot' | 'grey';
  days: ReadonlySet<DayKey | undefined>;
}

/** A month in weeks, with arrows to its neighbours. Only its own days take a tap. */
@Component({
  selector: 'month-calendar',
  imports: [AppIcon],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './month-calendar.html',
  styleUrl: './month-calendar.css',
  host: { class: 'card' },
})
export class MonthCalendar {
  readonly of = input(new ShownMonth());
  readonly marks = input.required<DayMark[]>();
  /** At every tap on a day, also on the selected one. */
  readonly picked = output<DayKey>();
  readonly turned = output();

  protected readonly weekdays = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];

  protected marksOf(key: DayKey) {
    const marks = this.marks().filter((mark) => mark.days.has(key));
    return {
      names: marks.map((mark) => `, ${mark.name}`).join(''),
      isGrey: marks.some((mark) => mark.look === 'grey'),
      dots: marks.filter((mark) => mark.look !== 'grey').map((mark) => mark.look),
    };
  }

  protected changeSelectedDate(day: number, key: DayKey) {
    this.of().selectedDate.set(day);
    this.picked.emit(key);
  }

  protected turn(months: 1 | -1) {
    this.of().turn(months);
    this.turned.emit();
  }
}
