import { ChangeDetectorRef, inject, Injectable } from '@angular/core';

/** A screen answers the tap with its title bar, and is filled while that fades in. */
@Injectable({ providedIn: 'root' })
export class FrameFirst {
  /** Only while a screen is being opened that has not been painted yet. */
  private waiting?: (() => void)[];

  /** Opens a screen on this stack. */
  async around<T>(stack: HTMLElement, open: () => Promise<T>): Promise<T> {
    this.waiting ??= [];
    // The kit tells of it within the frame that shows the screen; a timer set there runs after the painting.
    let timer: ReturnType<typeof setTimeout> | undefined;
    const entering = () => (timer = setTimeout(() => this.fill()));
    stack.addEventListener('ionViewWillEnter', entering, true);
    try {
      return await open();
    } finally {
      stack.removeEventListener('ionViewWillEnter', entering, true);
      clearTimeout(timer);
      this.fill();
    }
  }

  /** Runs once the frame of the screen that is being opened has been painted; at once where none is. */
  afterFrame(work: () => void) {
    if (this.waiting) this.waiting.push(work);
    else work();
  }

  private fill() {
    const waiting = this.waiting;
    this.waiting = undefined;
    waiting?.forEach((work) => work());
  }
}

/** For the constructor of a block that is costly to draw: its layout waits for the frame of its screen. */
export function drawAfterFrame() {
  const view = inject(ChangeDetectorRef);
  view.detach();
  inject(FrameFirst).afterFrame(() => {
    view.reattach();
    view.markForCheck();
  });
}
