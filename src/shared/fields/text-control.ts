import { FormControl, ValidatorFn } from '@angular/forms';

/** A text in a form: empty at first and after a reset, never null. */
export const textControl = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });
