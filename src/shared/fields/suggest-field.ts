import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { NO_RESULT_FOUND } from '../../constants/texts/common';
import { Option } from '../../core/overlays';
import { Field } from './field';
import { Suggest, Suggested } from './suggestions';
import { TextField } from './text-field';

/** So many suggestions are drawn at a time. */
const PAGE = 30;

/**
 * A text with suggestions below it. Its control (`suggestControl`) holds the text and the picked row as one value,
 * so that typing over a pick drops the row: a record never names something other than the field shows.
 *
 *   <suggest-field label="Item Name" formControlName="item" [suggest]="items" (picked)="loadUnit($event)" />
 *
 * `picked` comes with the row that the user has tapped, `dropped` when he types over it. A stored record fills the
 * control with `{ text, row }`; a pick that only adds a row to a list resets the control.
 */
@Component({
  selector: 'suggest-field',
  imports: [TextField],
  templateUrl: './suggest-field.html',
  styleUrl: './suggest-field.css',
})
export class SuggestField<Row> extends Field<Suggested<Row> | null, Row> {
  readonly suggest = input.required<Suggest<Row>>();
  /** Asked at a tap on a suggestion: where it says no, the text and the suggestions stay as they are. */
  readonly accepts = input<(row: Row) => boolean>(() => true);
  readonly dropped = output();

  protected override readonly source = computed(() => this.suggest().source);
  private readonly entry = viewChild(TextField);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  private readonly isSearching = signal(false);
  private readonly drawn = signal(PAGE);

  protected readonly text = computed(() => this.value()?.text ?? '');
  private readonly found = computed(() =>
    this.isSearching() && !this.disabled() ? this.suggest()(this.text().trim()) : undefined,
  );
  protected readonly offered = computed(() => this.found()?.slice(0, this.drawn()));
  protected readonly nothing = computed(() =>
    this.found()?.length === 0 ? this.absence(NO_RESULT_FOUND) : undefined,
  );

  constructor() {
    super();
    // The keyboard would hide a list that opens at the foot of the screen.
    afterRenderEffect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }

  /** Where the form undoes a typed text at once, no signal changes: the inner field has to be set by hand. */
  override writeValue(value: Suggested<Row> | null | undefined) {
    super.writeValue(value);
    this.entry()?.writeValue(this.text());
    this.isSearching.set(false);
  }

  focus() {
    this.entry()?.focus();
  }

  /** A blank that the keyboard adds behind a picked name changes nothing. */
  protected type(text: string) {
    const hadRow = this.value()?.row !== undefined;
    if (hadRow && text.trim() === this.text().trim()) return;
    this.isSearching.set(true);
    this.drawn.set(PAGE);
    this.enter(text ? { text } : null);
    if (hadRow) this.dropped.emit();
  }

  protected take({ label, value }: Option<Row>) {
    if (!this.accepts()(value)) return;
    this.isSearching.set(false);
    this.enter({ text: label, row: value });
    this.picked.emit(value);
  }

  protected drawMoreNearEnd({ scrollTop, clientHeight, scrollHeight }: HTMLElement) {
    if (scrollTop + 2 * clientHeight >= scrollHeight) this.drawn.update((drawn) => drawn + PAGE);
  }
}
