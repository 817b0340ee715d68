import { Component, computed, input, signal, viewChild } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';
import { sameId } from '../../core/reply';
import { ChoiceSearch, LONG } from './choice-search';
import { FieldBox } from './field-box';
import { OfferingField } from './offering-field';

/**
 * One of several choices in a form; its value may be any record.
 *
 *   <choice-field label="Select Project" formControlName="project" [choices]="projects"
 *     nothing="No Projects Found" (picked)="loadSlips()" />
 *
 * An identifier finds its choice across text and number, also when the choices arrive after it; until then, and
 * when there is none, the field shows its label and the form keeps the value. `picked` comes when the user has
 * chosen, not when the code sets the control.
 */
@Component({
  selector: 'choice-field',
  imports: [ChoiceSearch, FieldBox, IonModal, IonSelect, IonSelectOption],
  templateUrl: './choice-field.html',
  styleUrl: './choice-field.css',
})
export class ChoiceField<T> extends OfferingField<T, T> {
  /** What is fetched for the chosen entry. Choosing that once more asks again where it has failed. */
  readonly feeds = input<Loaded<unknown>>();

  protected readonly searching = signal(false);
  private readonly select = viewChild(IonSelect);
  protected readonly isLong = computed(() => this.offered().length >= LONG);
  protected readonly chosen = computed(() =>
    this.offered().find(({ value }) => this.same(this.value(), value)),
  );
  /** What was chosen when the list was opened. */
  private formerValue?: T | null;
  /** The kit's select holds the chosen one of a long list only. */
  protected readonly listed = computed(() =>
    this.offered().filter((choice) => !this.isLong() || choice === this.chosen()),
  );

  protected readonly same = (a: unknown, b: unknown) => a === b || (typeof a !== 'object' && sameId(a, b));

  /** Where the form undoes a choice at once, no signal changes: the kit's select has to be set by hand. */
  override writeValue(value: T | null | undefined) {
    super.writeValue(value);
    const select = this.select();
    if (select) select.value = value;
  }

  /** As in a short list, a tap on what is chosen already is no change: it must not empty what depends on it. */
  protected pickOther({ value }: Option<T>) {
    if (this.same(this.value(), value)) this.feeds()?.tryAgain();
    else this.pick(value);
  }

  protected closed() {
    this.touched();
    if (this.same(this.formerValue, this.value())) this.feeds()?.tryAgain();
  }

  /** The kit's select opens no list that has not arrived, and none that needs a search. */
  protected override tapped(tap: Event) {
    this.formerValue = this.value();
    const state = this.sourceState();
    const isAwaited = state === 'failed' || (state === 'loading' && !this.offered().length);
    if (!isAwaited && !this.isLong()) return;
    tap.preventDefault();
    tap.stopPropagation();
    if (isAwaited) void this.openOnceThere(tap);
    else this.searching.set(true);
  }
}
