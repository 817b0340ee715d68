import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { ScreenCode } from '../../core/screen-code';
import { ScreenName } from '../../core/screens';

/** Marks what opens a screen: that screen's code is fetched while this is in sight, so that the tap need not wait. */
@Directive({ selector: '[leadsTo]' })
export class LeadsTo {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly code = inject(ScreenCode);

  readonly leadsTo = input.required<ScreenName | undefined>();

  constructor() {
    effect((onEnd) => {
      const name = this.leadsTo();
      if (!name) return;
      let forget: (() => void) | undefined;
      const watcher = new IntersectionObserver((entries) => {
        forget?.();
        forget = entries.at(-1)!.isIntersecting ? this.code.expect(name) : undefined;
      });
      watcher.observe(this.element);
      onEnd(() => {
        watcher.disconnect();
        forget?.();
      });
    });
  }
}
