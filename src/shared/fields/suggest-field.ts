import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  OnInit,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { CHOOSE_SUGGESTION, NO_RESULT_FOUND } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';
import { FormFrame } from '../forms/form-frame';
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
 *
 * No typed text is lost without a word: once the field is left, and before its form sends anything, a text that names
 * a row has picked it. Any other stops the save, unless the suggestions let it stand.
 */
@Component({
  selector: 'suggest-field',
  imports: [TextField],
  templateUrl: './suggest-field.html',
  styleUrl: './suggest-field.css',
  host: { '(focusout)': 'leave($event)' },
})
export class SuggestField<Row> extends Field<Suggested<Row> | null, Row> implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly frame = inject(FormFrame, { optional: true });
  private readonly destroyed = inject(DestroyRef);

  readonly suggest = input.required<Suggest<Row>>();
  /** Asked at a tap on a suggestion: where it says no, the text and the suggestions stay as they are. */
  readonly accepts = input<(row: Row) => boolean>(() => true);
  /** Said where nothing is offered for the text. */
  readonly nothing = input(NO_RESULT_FOUND);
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
  protected readonly noOffer = computed(() =>
    this.found()?.length === 0 ? this.absence(this.nothing()) : undefined,
  );

  constructor() {
    super();
    // The keyboard would hide a list that opens at the foot of the screen.
    afterRenderEffect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest' }));
    effect(() => {
      this.source()?.isAwaited();
      this.suggest();
      untracked(() => this.takeBack());
    });
  }

  ngOnInit() {
    const texts = this.frame?.flow().texts;
    texts?.add(this);
    this.destroyed.onDestroy(() => {
      texts?.delete(this);
      this.takeBack();
    });
  }

  /** What has to be there before it can be told whether the text names a row. */
  awaited(): Loaded<unknown> | undefined {
    const matters = this.isTyped() || this.suggest().unpicked !== 'stands';
    return matters && this.isUnpicked() ? this.source() : undefined;
  }

  /** Picks the row that the text names. False for a text that can't be sent: the field says so. */
  settle(): boolean {
    // What stopped an earlier save may be no reason any more.
    this.takeBack();
    if (!this.isUnpicked()) return true;
    const { named, unpicked } = this.suggest();
    const row = unpicked === 'has to go' ? undefined : named?.(this.text());
    if (row) this.take(row);
    if (row || !this.isTyped()) return true;
    const mayStand = unpicked === 'stands' && !this.source()?.isAwaited();
    if (mayStand && !this.suggest()(this.text().trim())?.length) return true;
    this.bound?.control?.setErrors({ ...this.bound.control.errors, words: CHOOSE_SUGGESTION });
    return false;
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

  /** On the way to its own suggestions the user has not left the field. */
  protected leave({ relatedTarget }: FocusEvent) {
    if (this.element.contains(relatedTarget as Node | null)) return;
    this.touched();
    const source = this.source();
    // Before a field above is filled in, nobody can tell what the text names.
    if (!source?.isAwaited() && source?.state() !== 'not asked') this.settle();
  }

  /** Other suggestions may let the text stand, and a field that is gone must not keep the form from being sent. */
  private takeBack() {
    const control = this.bound?.control;
    if (control?.hasError('words')) control.updateValueAndValidity();
  }

  private isUnpicked() {
    return !!this.value()?.text.trim() && !this.value()?.row && !this.disabled();
  }

  /** A text that code has put in, such as a stored name without an identifier, is the record's own. */
  private isTyped() {
    return !!this.bound?.control?.dirty;
  }

  protected drawMoreNearEnd({ scrollTop, clientHeight, scrollHeight }: HTMLElement) {
    if (scrollTop + 2 * clientHeight >= scrollHeight) this.drawn.update((drawn) => drawn + PAGE);
  }
}
