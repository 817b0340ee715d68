import { inject, Injectable, Type } from '@angular/core';
import { Overlays } from './overlays';
import { ScreenName, SCREENS } from './screens';
import { SpareTime } from './spare-time';

/** So long may a file of code be on its way. */
const PATIENCE = 15_000;

/**
 * Fetches the code of screens: when one is opened, or ahead of that. A browser does not fetch a file of code again
 * once that has failed, and after an update the server no longer has it.
 */
@Injectable({ providedIn: 'root' })
export class ScreenCode {
  private readonly screens = inject(SCREENS);
  private readonly overlays = inject(Overlays);
  private readonly spareTime = inject(SpareTime);

  private readonly fetched = new Map<ScreenName, Type<unknown>>();
  /** Screens that could not be opened for want of their code, unless it has come after all. */
  private readonly missing = new Set<ScreenName>();
  /** What the user may open next, in the order in which the ways there came into sight. */
  private readonly expected = new Set<{ name: ScreenName }>();
  private ahead: 'resting' | 'fetching' | 'given up' = 'resting';

  /**
   * For a screen that is being opened. Where nothing is entered that could be lost, the app may start anew if code is
   * missing and the server is there.
   */
  async load(name: ScreenName, mayRestart = false): Promise<Type<unknown>> {
    // Before the first tap, a new start would lead to the next.
    const isAsked = mayRestart && this.missing.size > 0 && navigator.userActivation?.hasBeenActive;
    if (isAsked && (await this.overlays.withOverlay(null, isServed()))) location.reload();
    try {
      return this.fetched.get(name) ?? (await this.overlays.withOverlay(null, this.fetch(name)));
    } catch (failure) {
      this.missing.add(name);
      throw failure;
    }
  }

  /** For a screen whose code has come with that of another. */
  keep(name: ScreenName, screen: Type<unknown>) {
    this.fetched.set(name, screen);
  }

  /** At once, for a screen that is about to be opened. */
  prepare(name: ScreenName) {
    this.fetch(name).catch(() => undefined); // opening it will tell
  }

  /** In spare time, unless the returned function has been called by then. */
  expect(name: ScreenName): () => void {
    const entry = { name };
    this.expected.add(entry);
    if (this.ahead === 'resting') void this.fetchAhead();
    return () => this.expected.delete(entry);
  }

  /** A failure here would spoil a later tap: so not without the server, and never a second time. */
  private async fetchAhead() {
    this.ahead = 'fetching';
    try {
      for (;;) {
        await this.spareTime.next();
        const next = [...this.expected].find(({ name }) => !this.fetched.has(name));
        if (!next || !(await isServed())) break;
        await this.fetch(next.name);
      }
      this.ahead = 'resting';
    } catch {
      this.ahead = 'given up';
    }
  }

  private fetch(name: ScreenName): Promise<Type<unknown>> {
    const arrival = this.screens[name]().then(({ default: screen }) => {
      this.fetched.set(name, screen);
      this.missing.delete(name);
      return screen;
    });
    const silence = new Promise<never>((_, fail) =>
      setTimeout(() => fail(new Error(`The code of ${name} did not arrive`)), PATIENCE),
    );
    return Promise.race([arrival, silence]);
  }
}

const isServed = () =>
  fetch(location.href, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) }).then(
    ({ ok }) => ok,
    () => false,
  );
