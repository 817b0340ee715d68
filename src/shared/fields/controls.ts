import { AbstractControl, FormControl, ValidationErrors, ValidatorFn, Validators } from '@angular/forms';

/** A text in a form: empty at first and after a reset, never null. */
export const textControl = (...validators: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators });

/** For a text of which the server must know whether it was left alone (null) or typed and erased (""). */
export const untypedControl = (...validators: ValidatorFn[]) =>
  new FormControl<string | null>(null, validators);

/** A choice, a day or a time that must be given: null until it is, and after a reset. */
export const requiredControl = <T>(value: T | null = null) =>
  new FormControl<T | null>(value, Validators.required);

/** A rule for what is typed. While it is broken, its words stand below the field. An empty text always passes. */
const rule = (words: string, pattern: RegExp): ValidatorFn => {
  const test = Validators.pattern(pattern);
  return (control) => test(control) && { words };
};

export const wholeNumber = rule('Digits only', /^\d+$/);
export const upToTwoDecimals = rule('A number with two decimals at most', /^\d+(\.\d{1,2})?$/);
export const decimalNumber = rule('A number, such as 12.5', /^\d+(\.\d+)?$/);
export const signedNumber = rule('A number, such as 12.5', /^-?\d+(\.\d+)?$/);
export const tenDigits = rule('Ten digits', /^\d{10}$/);
export const emailAddress = rule(
  'An address such as name@company.com',
  /^[\w.%+-]+@([a-zA-Z\d-]+\.)+[a-zA-Z]{2,4}$/,
);

/**
 * Empties a required field whose value cannot be taken, such as a number that is in use. The reason stands below the
 * field until something is typed.
 */
export function refuse(control: AbstractControl, words: string) {
  control.reset();
  control.setErrors({ ...control.errors, words });
}

/** What is wrong with a typed value, where its validator says so. */
export function wordsFor(errors: ValidationErrors | null | undefined): string | undefined {
  if (errors?.['words']) return errors['words'] as string;
  if (errors?.['min']) return `${errors['min'].min} at least`;
  if (errors?.['maxlength']) return `${errors['maxlength'].requiredLength} characters at most`;
  return undefined;
}
