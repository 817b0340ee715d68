import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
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
