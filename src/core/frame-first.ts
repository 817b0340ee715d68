import { inject, Injectable, Signal, signal } from '@angular/core';

/** A screen answers the tap with its title bar, and is filled while that fades in. */
@Injectable({ providedIn: 'root' })
export class FrameFirst {
  private painted = signal(true);

  /** Opens a screen on this stack. What is made meanwhile can wait for the screen's first picture. */
  async around<T>(stack: HTMLElement, open: () => Promise<T>): Promise<T> {
    const painted = (this.painted = signal(false));
    // The kit tells of it within the frame that shows the screen; a timer set there runs after the painting.
    const entering = () => setTimeout(() => painted.set(true));
    stack.addEventListener('ionViewWillEnter', entering, true);
    try {
      return await open();
    } finally {
      stack.removeEventListener('ionViewWillEnter', entering, true);
      painted.set(true);
    }
  }

  isPainted(): Signal<boolean> {
    return this.painted;
  }
}

/** For a block that is costly to draw: false while the screen that it is made for has not shown its frame yet. */
export const frameIsPainted = () => inject(FrameFirst).isPainted();
