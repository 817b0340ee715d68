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
import { isSameName, Suggest, Suggested } from './suggestions';
import { TextField } from './text-field';

/** So many suggestions are drawn at a time. */
const PAGE = 30;

/**
 * A text with suggestions below it. Its control (`suggestControl`) holds the text and the picked row as one value,
 * so that typing over a pick drops the row: a record never names something other than the field shows.
 *
 *   <suggest-field label="Item Name" formControlName="item" [suggest]="items" (picked)="loadUnit($event)" />
 *
 * `picked` comes with the row that was tapped, or that the text names; `chosen` only at a tap. A stored record fills the
 * control with `{ text, row }`; a pick that only adds a row to a list resets the control.
 *
 * The row that was picked or stored last comes back, and sets nothing off, once the text reads like its name again. Any
 * other text is looked up: once the field is left, when its list comes, and before its form sends anything. One that
 * names no row stops the save if the user has typed it, unless the suggestions let it stand.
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
  /** Said where nothing is offered for the text. */
  readonly nothing = input(NO_RESULT_FOUND);
  readonly chosen = output<Row>();

  protected override readonly source = computed(() => this.suggest().source);
  private readonly entry = viewChild(TextField);
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  private readonly isSearching = signal(false);
  private readonly drawn = signal(PAGE);
  /** The row that was picked or stored last, with its name. */
  private kept?: Suggested<Row>;

  protected readonly text = computed(() => this.value()?.text ?? '');
  private readonly found = computed(() =>
    this.isSearching() && !this.disabled() ? this.suggest()(this.text().trim()) : undefined,
  );
  protected readonly offered = computed(() => this.found()?.slice(0, this.drawn()));

  constructor() {
    super();
    // The keyboard would hide a list that opens at the foot of the screen.
    afterRenderEffect(() => this.list()?.nativeElement.scrollIntoView({ block: 'nearest' }));
    effect(() => {
      this.suggest();
      this.source()?.isAwaited();
      untracked(() => {
        // What was picked from another list, and is half typed over, is none of this one.
        this.kept = this.unlessTypedOver();
        this.judge();
      });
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
    // A stored text that may stand needs no row.
    const isStored = this.bound?.control?.pristine && this.suggest().unpicked === 'stands';
    const isSettled = this.disabled() || !this.text().trim() || this.unlessTypedOver() || isStored;
    return isSettled || this.source()?.state() === 'not asked' ? undefined : this.source();
  }

  /** Picks the row that the text names. False for a text that can't be sent: the field says so. */
  settle(): boolean {
    // What stopped an earlier save may be no reason any more.
    this.takeBack();
    if (this.disabled()) return true;
    const text = this.text().trim();
    const kept = this.unlessTypedOver();
    const named = this.suggest().named?.(text);
    if (kept) this.hold(kept);
    else if (named) this.take(named);
    else if (text && !this.mayStand(text)) {
      const words = this.absence(CHOOSE_SUGGESTION) ?? CHOOSE_SUGGESTION;
      this.bound?.control?.setErrors({ ...this.bound.control.errors, words });
      return false;
    }
    return true;
  }

  private mayStand(text: string) {
    const suggest = this.suggest();
    return this.bound?.control?.pristine || (suggest.unpicked === 'stands' && !suggest(text)?.length);
  }

  /** Where the form undoes a typed text at once, no signal changes: the inner field has to be set by hand. */
  override writeValue(value: Suggested<Row> | null | undefined) {
    super.writeValue(value);
    this.entry()?.writeValue(this.text());
    this.isSearching.set(false);
    this.kept = value?.row ? value : undefined;
  }

  focus() {
    this.entry()?.focus();
  }

  /** Why there are no suggestions, unless the field has that for its complaint. */
  protected noOffer(): string | undefined {
    const text = this.found()?.length === 0 ? this.absence(this.nothing()) : undefined;
    return text === this.reason() ? undefined : text;
  }

  protected type(text: string) {
    this.isSearching.set(true);
    this.drawn.set(PAGE);
    this.enter(text ? { text } : null);
  }

  protected choose(option: Option<Row>) {
    this.take(option);
    this.chosen.emit(option.value);
  }

  private take({ label, value }: Option<Row>) {
    this.hold({ text: label, row: value });
    this.picked.emit(value);
  }

  private unlessTypedOver() {
    return isSameName(this.text(), this.kept?.text) ? this.kept : undefined;
  }

  private hold(value: Suggested<Row>) {
    this.kept = value;
    this.isSearching.set(false);
    if (value !== this.value()) this.enter(value);
  }

  /** On the way to its own suggestions the user has not left the field. */
  protected leave({ relatedTarget }: FocusEvent) {
    if (this.element.contains(relatedTarget as Node | null)) return;
    this.touched();
    // While a mouse button is down nothing may move, or its click would miss what it was meant for.
    if (document.querySelector(':active')) addEventListener('mouseup', () => this.judge(), { once: true });
    else this.judge();
  }

  /**
   * Not while the user is in the field. Before its list is there, or a field above is filled in, nobody can tell what
   * the text names.
   */
  private judge() {
    if (this.destroyed.destroyed) return;
    const isEarly = this.source()?.isAwaited() || this.source()?.state() === 'not asked';
    if (isEarly || this.element.contains(document.activeElement)) this.takeBack();
    else this.settle();
  }

  /** Other suggestions may let the text stand, and a field that is gone must not keep the form from being sent. */
  private takeBack() {
    const control = this.bound?.control;
    if (control?.hasError('words')) control.updateValueAndValidity();
  }

  protected drawMoreNearEnd({ scrollTop, clientHeight, scrollHeight }: HTMLElement) {
    if (scrollTop + 2 * clientHeight >= scrollHeight) this.drawn.update((drawn) => drawn + PAGE);
  }
}
