import { formatDate } from '@angular/common';
import { Component, computed, input, output, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { IonModal } from '@ionic/angular/ion-modal';
import { today } from '../../core/dates';
import { dateText } from '../cards/format';
import { AppIcon } from '../icons/app-icon';
import { Field } from './field';
import { FieldBox } from './field-box';

/** What a field picks: how the kit's picker shows it, how the field does, and where it stands in "2026-03-05T09:15". */
const KINDS = {
  day: { presentation: 'date', format: 'dd MMM yyyy', from: 0, to: 10 },
  month: { presentation: 'month-year', format: 'MMM yyyy', from: 0, to: 7 },
  time: { presentation: 'time', format: 'hh:mm a', from: 11, to: 16 },
} as const;

/**
 * A date or time in a form, as plain text: "2026-03-05", with kind "month" "2026-03", with kind "time" "09:15".
 *
 *   <date-field label="From Date" formControlName="fromDate" max="today" (closed)="count()" />
 *   <date-field label="To Date" formControlName="toDate" [opensOn]="form.value.fromDate" />
 *   <date-field label="Start Time" formControlName="startTime" kind="time" [minutes]="[0, 15, 30, 45]" />
 *
 * The server's date-times are taken as values, too. `closed` comes whenever the picker closes, chosen or not.
 */
@Component({
  selector: 'date-field',
  imports: [AppIcon, FieldBox, IonButton, IonDatetime, IonModal],
  templateUrl: './date-field.html',
  styleUrl: './date-field.css',
})
export class DateField extends Field<string> {
  readonly kind = input<keyof typeof KINDS>('day');
  /** How the field shows its value, as a pattern of Angular's date pipe. */
  readonly format = input<string>();
  /**
   * The smallest and the latest choice, in the form of the value; "today" is the day on which the picker opens. Without
   * a latest one, twenty years are offered.
   */
  readonly min = input<string>();
  readonly max = input<string>();
  /** Where the picker of an empty field opens in place of now: a "to" date on its "from" date. */
  readonly opensOn = input<string | null>();
  /** The minutes that a time offers; without them, all. */
  readonly minutes = input<number[]>();
  /** Heads the picker in place of the label. */
  readonly placeholder = input<string>();
  readonly closed = output();

  /** What the open picker starts from; nothing while it is closed. */
  protected readonly start = signal<string | undefined>(undefined);

  protected readonly presentation = computed(() => KINDS[this.kind()].presentation);
  protected readonly earliest = signal<string | undefined>(undefined);
  protected readonly latest = signal<string | undefined>(undefined);
  private readonly pattern = computed(() => this.format() ?? KINDS[this.kind()].format);
  protected readonly hours = computed(() => (this.pattern().includes('a') ? 'h12' : 'h23'));
  /** A stored value that is no date shows as none, and stays in the form. */
  protected readonly shown = computed(() => dateText(this.moment(this.value()), this.pattern()));

  /** On a phone on its side, "OK" would lie below a calendar, but not below the wheels. */
  protected readonly isLow = () => window.innerHeight < 520 && window.innerWidth >= 480;

  protected open() {
    if (this.disabled()) return;
    const [min, max] = [this.min(), this.max()].map((limit) => (limit === 'today' ? today() : limit));
    this.earliest.set(this.moment(min));
    // The kit would end with this year, and in December "January" be the last one.
    this.latest.set(this.moment(max ?? `${thisYear() + 20}-12-31`));
    this.start.set(this.moment(this.shown() ? this.value() : this.proposal(min, max)));
  }

  /** The return key would also submit the form. */
  protected openByKey(key: Event) {
    key.preventDefault();
    this.open();
  }

  protected take(moment: unknown) {
    if (typeof moment === 'string') this.pick(this.plain(moment));
  }

  protected close() {
    this.start.set(undefined);
    this.touched();
    this.closed.emit();
  }

  /** An empty field proposes this: the kit's picker gives nothing when it is confirmed untouched. */
  private proposal(min?: string, max?: string): string {
    const wish = this.plain(
      this.moment(this.opensOn()) ?? formatDate(new Date(), "yyyy-MM-dd'T'HH:00", 'en-US'),
    );
    return min && wish < min ? min : max && wish > max ? max : wish;
  }

  private plain(moment: string): string {
    const { from, to } = KINDS[this.kind()];
    return moment.slice(from, to);
  }

  /**
   * The day or time of a value as it is here, be it stored with a zone. The kit and the formats read a time only behind
   * a date, and compare it only with times of the same.
   */
  private moment(value: string | null | undefined): string | undefined {
    const isTime = this.kind() === 'time';
    const stored = isTime && !value?.includes('T') ? value && SAME_DATE + value : value;
    const here = this.plain(dateText(stored, "yyyy-MM-dd'T'HH:mm"));
    return here ? (isTime ? SAME_DATE + here : here) : undefined;
  }
}

const SAME_DATE = '2000-01-01T';
const thisYear = () => new Date().getFullYear();
