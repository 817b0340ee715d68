declare global {
  var stopwatch: Stopwatch;
}

interface Stopwatch {
  /** When the first frame was painted that shows the one, and does not hold the other. */
  shown(selector: string, without?: string): Promise<number>;
  /** When the user next does this: "pointerup", "keydown". */
  next(type: string): Promise<number>;
  /** The times from frame to frame, for as long as the function says that it goes on. */
  frames(goesOn: () => boolean): Promise<number[]>;
}

/**
 * Runs in the page, before the app, and leaves `stopwatch` there. Times are taken in the page because asking from
 * outside takes a slowed processor longer than much of what is measured.
 */
export function installStopwatch() {
  const nextFrame = () => new Promise(requestAnimationFrame);

  /** A new observer of sizes reports within the frame, after all that was asked for in it and before the painting. */
  const laidOut = () =>
    new Promise<void>((done) =>
      new ResizeObserver((_, observer) => done(observer.disconnect())).observe(document.documentElement),
    );

  /** A message that is posted within a frame arrives when that frame has been laid out and painted. */
  const painted = () =>
    new Promise<number>((done) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => done(performance.now());
      port2.postMessage(null);
    });

  /** The kit hides a screen until it lets it in, and its own parts until they are drawn. */
  const shows = (element: Element | null) =>
    element &&
    !element.closest('.ion-page-invisible') &&
    element.checkVisibility({ visibilityProperty: true });

  window.stopwatch = {
    async shown(selector, without) {
      do await nextFrame().then(laidOut);
      while (!shows(document.querySelector(selector)) || (without && document.querySelector(without)));
      return painted();
    },
    next: (type) =>
      new Promise((done) =>
        addEventListener(type, (event) => done(event.timeStamp), { capture: true, once: true }),
      ),
    async frames(goesOn) {
      const moments: number[] = [];
      do moments.push(await nextFrame().then(() => performance.now()));
      while (goesOn());
      return moments.slice(1).map((moment, i) => moment - moments[i]);
    },
  };
}
