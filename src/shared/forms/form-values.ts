import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
import { map } from 'rxjs';

/**
 * What a control holds, locked or not, for whatever follows from it: the choices of another field, what is shown.
 * It follows the user and the code alike. What only the user's own change may set off, such as emptying the
 * choices that depend on it, hangs on the field's `(picked)`.
 */
export function valueOf<T>(control: AbstractControl<unknown, T>): Signal<T> {
  const read = () => control.getRawValue() as T;
  return toSignal(control.valueChanges.pipe(map(read)), { initialValue: read() });
}
