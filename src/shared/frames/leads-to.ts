import { Directive, effect, ElementRef, inject, Injectable, input } from '@angular/core';
import { ScreenCode } from '../../core/screen-code';
import { ScreenName } from '../../core/screens';

/** One watcher for all ways, since it tells of them in the order in which they were drawn. */
@Injectable({ providedIn: 'root' })
class WaysInSight {
  private readonly code = inject(ScreenCode);
  private readonly ways = new Map<Element, { name: ScreenName; forget?: () => void }>();
  private watcher?: IntersectionObserver;

  watch(element: Element, name: ScreenName) {
    this.ways.set(element, { name });
    this.watcher ??= new IntersectionObserver((changes) => changes.forEach((change) => this.follow(change)));
    this.watcher.observe(element);
  }

  end(element: Element) {
    this.ways.get(element)?.forget?.();
    this.ways.delete(element);
    this.watcher?.unobserve(element);
  }

  private follow({ target, isIntersecting }: IntersectionObserverEntry) {
    const way = this.ways.get(target);
    way?.forget?.();
    if (way && isIntersecting) way.forget = this.code.expect(way.name);
  }
}

/** Marks what opens a screen: that screen's code is fetched while this is in sight, so that the tap need not wait. */
@Directive({ selector: '[leadsTo]' })
export class LeadsTo {
  readonly leadsTo = input.required<ScreenName | undefined>();

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const ways = inject(WaysInSight);
    effect((onEnd) => {
      const name = this.leadsTo();
      if (!name) return;
      ways.watch(element, name);
      onEnd(() => ways.end(element));
    });
  }
}
