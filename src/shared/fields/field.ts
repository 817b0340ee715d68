import { booleanAttribute, Directive, ElementRef, inject, input, model, output, signal } from '@angular/core';
import { ControlValueAccessor, NgControl, Validators } from '@angular/forms';
import { FILL_ABOVE_FIRST } from '../../constants/texts/common';
import { drawAfterFrame } from '../../core/frame-first';
import { Loaded } from '../../core/loadable';
import { IconName } from '../icons/icon-name';
import { wordsFor } from './controls';

let fields = 0;

/**
 * A control of a reactive form (`formControlName` or `[formControl]`), or a `[(value)]` without a form. The form's
 * `valueChanges` reports every change; `picked` only what the user has chosen.
 *
 * A required control has a star at its label. An invalid one has a red mark and shows its `error`, though not for
 * being empty before the user has been there.
 */
@Directive()
export abstract class Field<T, Picked = T> implements ControlValueAccessor {
  protected readonly bound = inject(NgControl, { self: true, optional: true });

  readonly label = input.required<string>();
  readonly value = model<T | null | undefined>(undefined);
  readonly icon = input<IconName>();
  /** Stands below the field while it has the red mark, in place of what its validator says. */
  readonly error = input<string>();
  /** The star, for a field that no validator requires. */
  readonly starred = input(false, { transform: booleanAttribute });
  /** The red mark, for a reason that no validator knows. */
  readonly flagged = input(false);
  readonly picked = output<Picked>();

  readonly id = `field-${++fields}`;
  readonly disabled = signal(false);
  protected touched: () => void = () => undefined;
  private changed: (value: T) => void = () => undefined;

  constructor() {
    drawAfterFrame();
    if (this.bound) this.bound.valueAccessor = this;
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    element.addEventListener('click', (tap) => !this.disabled() && this.tapped(tap), true);
  }

  isRequired(): boolean {
    const control = this.bound?.control;
    return this.starred() || !!control?.hasValidator(Validators.required) || !!control?.hasError('required');
  }

  isWrong(): boolean {
    const control = this.bound?.control;
    if (!control?.invalid) return this.flagged();
    const isOnlyEmpty = control.hasError('required') && !control.hasError('words');
    return this.flagged() || control.touched || control.dirty || !isOnlyEmpty;
  }

  /** Why the field has the red mark, where that can be told. */
  reason(): string | undefined {
    return this.error() ?? wordsFor(this.bound?.control?.errors);
  }

  writeValue(value: T | null | undefined) {
    this.value.set(value);
  }

  registerOnChange(changed: (value: T) => void) {
    this.changed = changed;
  }

  registerOnTouched(touched: () => void) {
    this.touched = touched;
  }

  setDisabledState(disabled: boolean) {
    this.disabled.set(disabled);
  }

  /**
   * The load that the field needs, if any. Until it has arrived the field shows that it waits, and where it has failed
   * a tap asks for it again.
   */
  protected source(): Loaded<unknown> | undefined {
    return undefined;
  }

  /** How it stands; nothing while its former content is at hand. A locked field takes no tap, so it offers none. */
  sourceState() {
    const source = this.source();
    const state = source?.isAwaited() ? source.state() : undefined;
    return state === 'failed' && this.disabled() ? undefined : state;
  }

  /** Said where there is nothing to choose; nothing until that is known. */
  protected absence(nothing: string | undefined) {
    const source = this.source();
    if (source?.state() === 'not asked') return FILL_ABOVE_FIRST;
    return source?.hasArrived() === false ? undefined : nothing;
  }

  /** Comes before what the tap would do in the field. */
  protected tapped(_tap: Event) {
    this.source()?.tryAgain();
  }

  protected enter(value: T) {
    this.value.set(value);
    this.changed(value);
  }

  protected pick(value: T & Picked) {
    this.enter(value);
    this.picked.emit(value);
  }
}
