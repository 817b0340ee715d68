import { inject, Injectable, Type } from '@angular/core';
import { LOADING } from '../constants/texts/common';
import { Overlays } from './overlays';
import { ScreenName, SCREENS } from './screens';
import { SpareTime } from './spare-time';

/**
 * Fetches the code of screens: when one is opened, or ahead of that. A browser does not fetch a file of code again
 * once that has failed, and after an update the server no longer has it: then only a new start of the app helps.
 */
@Injectable({ providedIn: 'root' })
export class ScreenCode {
  private readonly screens = inject(SCREENS);
  private readonly overlays = inject(Overlays);
  private readonly spareTime = inject(SpareTime);

  private readonly fetched = new Map<ScreenName, Type<unknown>>();
  /** Screens whose code has failed to arrive. */
  private readonly lost = new Set<ScreenName>();
  /** What the user may open next, in the order in which the ways there came into sight. */
  private readonly expected = new Set<{ name: ScreenName }>();
  private ahead: 'resting' | 'fetching' | 'given up' = 'resting';

  /**
   * For a screen that is being opened. Where its code is lost and the server is there, the app starts anew instead, if
   * `mayRestart` still allows it by then.
   */
  async load(name: ScreenName, mayRestart?: () => boolean): Promise<Type<unknown>> {
    const screen = this.fetched.get(name);
    if (screen) return screen;
    const isLost = mayRestart && this.lost.has(name);
    if (isLost && (await this.overlays.withOverlay(null, isServed())) && mayRestart()) {
      location.reload();
      // What is opened before the page goes would go with it.
      return this.overlays.withOverlay(LOADING, new Promise<never>(() => undefined));
    }
    return this.overlays.withOverlay(null, this.fetch(name));
  }

  /** For a screen whose code has come with that of another. */
  keep(name: ScreenName, screen: Type<unknown>) {
    this.fetched.set(name, screen);
  }

  /** At once, for a screen that is about to be opened, which will tell of a failure. Answers whether it has come. */
  prepare(name: ScreenName): Promise<boolean> {
    return this.fetch(name).then(
      () => true,
      () => false,
    );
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

  private async fetch(name: ScreenName): Promise<Type<unknown>> {
    const arrival = this.screens[name]();
    arrival.catch(() => this.lost.add(name));
    const { default: screen } = await arrival;
    this.fetched.set(name, screen);
    return screen;
  }
}

const isServed = () =>
  fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
