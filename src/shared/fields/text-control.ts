import { FormControl, ValidatorFn } from '@angular/forms';

/** A text in a form: empty at first and after a reset, never null. */
export const textControl = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });

/** A text that the server tells from an emptied one: null until something is typed, and after a reset. */
export const untypedControl = (...validators: ValidatorFn[]) =>
  new FormControl<string | null>(null, validators);
