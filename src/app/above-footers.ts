import { Directive, effect, ElementRef, inject, input } from '@angular/core';

/**
 * Tells its element, as `--footer`, how far up the footer on the screen reaches. It keeps measuring while it is on:
 * remarks make a footer grow, and a toast outlasts the screen that it began on.
 */
@Directive({ selector: '[aboveFooters]' })
export class AboveFooters {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly aboveFooters = input.required<boolean>();

  constructor() {
    effect((onEnd) => {
      if (!this.aboveFooters()) return;
      let frame = 0;
      const measure = () => {
        const heights = [...document.querySelectorAll('ion-footer')].map((footer) =>
          Math.min(footer.offsetHeight, window.innerHeight - footer.getBoundingClientRect().top),
        );
        this.element.style.setProperty('--footer', `${Math.max(0, ...heights)}px`);
        frame = requestAnimationFrame(measure);
      };
      measure();
      onEnd(() => cancelAnimationFrame(frame));
    });
  }
}
