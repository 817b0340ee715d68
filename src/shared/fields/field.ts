import { Directive, inject, output, signal } from '@angular/core';
import { ControlValueAccessor, NgControl } from '@angular/forms';

/**
 * A control of a reactive form (`formControlName` or `[formControl]`). The form's `valueChanges` reports every
 * change; `picked` only what the user has chosen.
 */
@Directive()
export abstract class Field<T> implements ControlValueAccessor {
  readonly picked = output<T>();

  protected readonly value = signal<T | null | undefined>(undefined);
  protected readonly disabled = signal(false);
  protected touched: () => void = () => undefined;
  private changed: (value: T) => void = () => undefined;

  constructor() {
    inject(NgControl).valueAccessor = this;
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

  protected pick(value: T) {
    this.value.set(value);
    this.changed(value);
    this.picked.emit(value);
  }
}
