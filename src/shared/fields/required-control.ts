import { FormControl, Validators } from '@angular/forms';

/** A choice, a day or a time that must be given: null until it is, and after a reset. */
export const requiredControl = <T>(value: T | null = null) =>
  new FormControl<T | null>(value, Validators.required);
