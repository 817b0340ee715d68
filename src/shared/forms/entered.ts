import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
import { map } from 'rxjs';
import { Option } from '../../core/overlays';
import { sameId } from '../../core/reply';

/**
 * What a form or one of its controls holds, locked or not, for whatever follows from it: the choices of another
 * field, what is shown. It follows the user and the code alike. What only the user's own change may set off hangs
 * on the field's `(picked)`, which filling a form from a stored record never raises.
 */
export function entered<Form extends AbstractControl>(form: Form): Signal<ReturnType<Form['getRawValue']>> {
  const values = () => form.getRawValue() as ReturnType<Form['getRawValue']>;
  return toSignal(form.valueChanges.pipe(map(values)), { initialValue: values(), manualCleanup: true });
}

/** Empties a choice that no longer belongs to the one that the user has changed. */
export function emptyUnlessOffered(control: AbstractControl, choices: Option<unknown>[] | undefined) {
  if (!choices?.some(({ value }) => value === control.value || sameId(value, control.value))) control.reset();
}
