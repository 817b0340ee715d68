import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl, FormGroup } from '@angular/forms';
import { distinctUntilChanged, map, skip, startWith } from 'rxjs';
import { Option } from '../../core/overlays';
import { sameId } from '../../core/reply';

/**
 * The value of a form or a control as a signal, disabled fields included. It changes whether the user or the code
 * set the value. For what only the user's own change may set off, use the field's `(picked)` instead.
 */
export function entered<Form extends AbstractControl>(form: Form): Signal<ReturnType<Form['getRawValue']>> {
  const values = () => form.getRawValue() as ReturnType<Form['getRawValue']>;
  return toSignal(form.valueChanges.pipe(map(values)), { initialValue: values(), manualCleanup: true });
}

/**
 * Fills a form from a stored record. The compiler asks for every field: one that is forgotten here would be posted as
 * null over what is stored. The server may leave out what its type promises, at which `setValue` would throw.
 */
export function fillForm<Form extends FormGroup>(form: Form, values: ReturnType<Form['getRawValue']>) {
  form.patchValue(values);
}

/**
 * Takes a report away as soon as what it was asked for changes: its figures would stand below another name. A field
 * that gets the value that it has is no change.
 */
export function clearOnChange(criteria: AbstractControl, report: { reset(): void }) {
  const values = () => JSON.stringify(criteria.getRawValue());
  criteria.valueChanges
    .pipe(startWith(null), map(values), distinctUntilChanged(), skip(1))
    .subscribe(() => report.reset());
}

/** Empties a choice that no longer belongs to the one that the user has changed. */
export function emptyUnlessOffered(control: AbstractControl, choices: Option<unknown>[] | undefined) {
  if (!choices?.some(({ value }) => value === control.value || sameId(value, control.value))) control.reset();
}
