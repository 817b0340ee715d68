import { computed, ElementRef, inject, Signal, signal } from '@angular/core';

/**
 * A `computed` over rows that a screen above changes in place: it is also worked out anew whenever the calling
 * screen comes back into view.
 */
export function computedOnReturn<T>(work: () => T): Signal<T> {
  const returns = signal(0);
  const screen = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  screen.addEventListener('ionViewWillEnter', () => returns.update((count) => count + 1));
  return computed(() => {
    returns();
    return work();
  });
}
