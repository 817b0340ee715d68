import { FormControl, ValidatorFn, Validators } from '@angular/forms';

/** A text in a form: empty at first and after a reset, never null. */
export const textControl = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });

/** For a text of which the server must know whether it was left alone (null) or typed and erased (""). */
export const untypedControl = (...validators: ValidatorFn[]) =>
  new FormControl<string | null>(null, validators);

/** A choice, a day or a time that must be given: null until it is, and after a reset. */
export const requiredControl = <T>(value: T | null = null) =>
  new FormControl<T | null>(value, Validators.required);

// What may be typed as a number. None takes a sign, and each lets an empty text pass.
export const wholeNumber = Validators.pattern(/^\d+$/);
export const upToTwoDecimals = Validators.pattern(/^\d+(\.\d{1,2})?$/);
/** Any number of decimals, behind a point or a comma. */
export const decimalNumber = Validators.pattern(/^\d+([.,]\d+)?$/);
