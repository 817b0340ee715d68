import {
  afterNextRender,
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  viewChild,
} from '@angular/core';
import { ValidatorFn } from '@angular/forms';
import { FrameFirst } from '../../core/frame-first';
import { Loaded } from '../../core/loadable';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';
import { decimalNumber, signedNumber } from './controls';
import { Field } from './field';
import { FieldBox } from './field-box';
import { plainFigure } from './figures';

/** The input and the keyboard for each kind of text that stays on one line. */
const INPUTS = {
  text: { type: 'text', keyboard: 'text' },
  /** With or without decimals. Whatever way it is typed, the form gets it with a point: see `plainFigure`. */
  number: { type: 'text', keyboard: 'decimal' },
  /** The same, also below 0. */
  signed: { type: 'text', keyboard: 'decimal' },
  /** These two take nothing but digits. */
  digits: { type: 'text', keyboard: 'numeric' },
  phone: { type: 'tel', keyboard: 'numeric' },
  email: { type: 'email', keyboard: 'email' },
  password: { type: 'password', keyboard: 'text' },
} as const;

/** The rules of figures. */
const FIGURES: Partial<Record<string, ValidatorFn>> = { number: decimalNumber, signed: signedNumber };

/** Both grow with their text. "remarks" wrap but hold no line break, since they may travel in an address. */
type Growing = 'remarks' | 'lines';

/**
 * Whatever is typed. What the user types is always a text, a number too; a control that starts as null stays null
 * until then, and is "" once it is emptied.
 *
 *   <text-field label="Required Qty" kind="digits" formControlName="quantity" error="Digits only" />
 *   <text-field label="Remark" kind="remarks" formControlName="remark" />
 *   <text-field label="Total Days" [value]="totalDays()" readonly />
 */
@Component({
  selector: 'text-field',
  imports: [AppIcon, FieldBox],
  templateUrl: './text-field.html',
  styleUrl: './text-field.css',
  host: { 'data-takes-entries': '' },
})
export class TextField extends Field<string | number> {
  private readonly frameFirst = inject(FrameFirst);
  private readonly injector = inject(Injector);

  readonly kind = input<keyof typeof INPUTS | Growing>('text');
  readonly readonly = input(false, { transform: booleanAttribute });
  /** Shows in the empty field once it has the focus. */
  readonly placeholder = input('');
  /** Stands at the end of the empty field. */
  readonly hint = input<IconName>();

  /** What the phone may fill in, such as "username". */
  readonly autocomplete = input('off');
  /** The load that what it shows comes from. */
  readonly from = input<Loaded<unknown>>();
  readonly typed = output<string>();
  /** The field has lost the focus. */
  readonly left = output();

  private readonly entry = viewChild<ElementRef<HTMLInputElement | HTMLTextAreaElement>>('entry');
  protected readonly text = computed(() => String(this.value() ?? ''));
  protected readonly line = computed(() => {
    const kind = this.kind();
    return kind === 'remarks' || kind === 'lines' ? undefined : INPUTS[kind];
  });

  protected override readonly source = this.from;

  constructor() {
    super();
    afterRenderEffect(() => this.showChange());
  }

  /** Where the form undoes a typed text at once, no signal changes: the input has to be set by hand. */
  override writeValue(value: string | number | null | undefined) {
    super.writeValue(value);
    this.showChange();
  }

  /** On a screen that is still opening, as soon as the field stands there. */
  focus() {
    const take = () => this.entry()?.nativeElement.focus();
    if (this.entry()?.nativeElement.isConnected) take();
    else this.frameFirst.afterFrame(() => afterNextRender(take, { injector: this.injector }));
  }

  protected take(entered: string) {
    const shown = this.shownOf(entered);
    if (shown !== entered) this.entry()!.nativeElement.value = shown;
    // A rule of the field's own, since a number could no longer be told from a text behind it.
    const rule = FIGURES[this.kind()];
    if (rule) this.bound?.control?.addValidators(rule);
    const text = this.heldOf(shown);
    this.enter(text);
    this.typed.emit(text);
  }

  private shownOf(entered: string) {
    const kind = this.kind();
    if (kind === 'digits' || kind === 'phone') return entered.replace(/\D/g, '');
    return kind === 'remarks' ? entered.replace(/\n/g, ' ') : entered;
  }

  /** What the form gets of a shown text. Blanks alone are none, but for a name or password to sign in with. */
  private heldOf(shown: string) {
    if (FIGURES[this.kind()]) return plainFigure(shown);
    return shown.trim() || this.autocomplete() !== 'off' ? shown : '';
  }

  protected clear() {
    this.take('');
    this.focus();
  }

  /** What is typed into a 0 takes its place. */
  protected selectZero(entry: HTMLInputElement) {
    if (this.line()?.keyboard !== 'text' && /^0+(\.0*)?$/.test(entry.value)) entry.select();
  }

  protected leave() {
    this.show();
    this.touched();
    this.left.emit();
  }

  protected endRemarks(key: Event) {
    if (this.kind() !== 'remarks') return;
    key.preventDefault();
    this.entry()?.nativeElement.blur();
  }

  /** While a text is typed, it stays as it is: the form may hold "1250" for "1,250". */
  private showChange() {
    const entry = this.entry()?.nativeElement;
    if (entry && this.heldOf(entry.value) !== this.text()) this.show();
  }

  /** Writing what the input already holds would move the caret. */
  private show() {
    const entry = this.entry()?.nativeElement;
    if (entry && entry.value !== this.text()) entry.value = this.text();
  }
}
