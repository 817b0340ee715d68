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
import { FrameFirst } from '../../core/frame-first';
import { AppIcon } from '../icons/app-icon';
import { Field } from './field';
import { FieldBox } from './field-box';

/** The input and the keyboard for each kind of text that stays on one line. */
const INPUTS = {
  text: { type: 'text', keyboard: 'text' },
  /** Holds a number with or without decimals, or nothing. */
  number: { type: 'number', keyboard: 'decimal' },
  /** Keeps a number as it was typed, for a form that has its own rule about points and commas. */
  figure: { type: 'text', keyboard: 'decimal' },
  digits: { type: 'text', keyboard: 'numeric' },
  phone: { type: 'tel', keyboard: 'numeric' },
  email: { type: 'email', keyboard: 'email' },
  password: { type: 'password', keyboard: 'text' },
} as const;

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
})
export class TextField extends Field<string | number> {
  private readonly frameFirst = inject(FrameFirst);
  private readonly injector = inject(Injector);

  readonly kind = input<keyof typeof INPUTS | Growing>('text');
  readonly readonly = input(false, { transform: booleanAttribute });
  /** Shows in the empty field once it has the focus. */
  readonly placeholder = input('');

  /** What the phone may fill in, such as "username". */
  readonly autocomplete = input('off');
  readonly typed = output<string>();
  /** The field has lost the focus. */
  readonly left = output();

  private readonly entry = viewChild<ElementRef<HTMLInputElement | HTMLTextAreaElement>>('entry');
  protected readonly text = computed(() => String(this.value() ?? ''));
  protected readonly line = computed(() => {
    const kind = this.kind();
    return kind === 'remarks' || kind === 'lines' ? undefined : INPUTS[kind];
  });

  constructor() {
    super();
    afterRenderEffect(() => this.show());
  }

  /** Where the form undoes a typed text at once, no signal changes: the input has to be set by hand. */
  override writeValue(value: string | number | null | undefined) {
    super.writeValue(value);
    this.show();
  }

  /** On a screen that is still opening, as soon as the field stands there. */
  focus() {
    const take = () => this.entry()?.nativeElement.focus();
    if (this.entry()?.nativeElement.isConnected) take();
    else this.frameFirst.afterFrame(() => afterNextRender(take, { injector: this.injector }));
  }

  protected take(entered: string) {
    const text = this.kind() === 'remarks' ? entered.replace(/\n/g, ' ') : entered;
    this.enter(text);
    this.typed.emit(text);
  }

  protected clear() {
    this.take('');
    this.focus();
  }

  protected leave() {
    this.touched();
    this.left.emit();
  }

  protected endRemarks(key: Event) {
    if (this.kind() !== 'remarks') return;
    key.preventDefault();
    this.entry()?.nativeElement.blur();
  }

  /** Writing what the input already holds would move the caret, and take the point from "1." in a number. */
  private show() {
    const entry = this.entry()?.nativeElement;
    if (entry && entry.value !== this.text()) entry.value = this.text();
  }
}
