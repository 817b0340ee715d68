import { inject, Injectable } from '@angular/core';
import { Overlays } from './overlays';

/** A load that hangs holds nothing up for longer than this. */
const PATIENCE = 5000;

/** When work may run that the user has not asked for: a cheap phone does only one thing well at a time. */
@Injectable({ providedIn: 'root' })
export class SpareTime {
  private readonly overlays = inject(Overlays);
  private awaited = 0;

  /** There is none until this has ended. */
  notDuring(work: Promise<unknown>) {
    this.awaited++;
    void Promise.allSettled([work]).then(() => this.awaited--);
  }

  /** Comes when the user waits for nothing, and the browser has nothing to draw. */
  async next(): Promise<void> {
    const latest = performance.now() + PATIENCE;
    do await idle();
    while (this.userWaits() && performance.now() < latest);
  }

  private userWaits(): boolean {
    return this.awaited > 0 || this.overlays.waiting().length > 0 || this.overlays.running().length > 0;
  }
}

/** Safari does not tell when it is idle. */
const idle = () =>
  new Promise((done) =>
    'requestIdleCallback' in window ? requestIdleCallback(done, { timeout: 1000 }) : setTimeout(done, 50),
  );
