import { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl } from '@angular/forms';
import { map } from 'rxjs';

/** What a form holds, as a signal that lives as long as the form. */
export function entered<Form extends AbstractControl>(form: Form): Signal<ReturnType<Form['getRawValue']>> {
  const values = () => form.getRawValue() as ReturnType<Form['getRawValue']>;
  return toSignal(form.valueChanges.pipe(map(values)), { initialValue: values(), manualCleanup: true });
}
