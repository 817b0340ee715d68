import { inject, Injectable, Type } from '@angular/core';
import type { Components } from '@ionic/core';
import { ERROR_MESSAGE } from '../constants/texts/common';
import { FrameFirst } from './frame-first';
import { TAKES_ENTRIES } from './marks';
import { Overlays } from './overlays';
import { ScreenCode } from './screen-code';
import { Arguments, Destination, ScreenName, to } from './screens';
import { SpareTime } from './spare-time';

export type NavElement = HTMLElement & Components.IonNav;

/** Opens, closes and replaces screens. All changes of the stack run one after the other, in call order. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly overlays = inject(Overlays);
  private readonly code = inject(ScreenCode);
  private readonly frameFirst = inject(FrameFirst);
  private readonly spareTime = inject(SpareTime);

  private nav!: NavElement;
  private last: Promise<unknown> = Promise.resolve();
  private roots = 0;
  private opening = false;
  /** The last tap that was to open a screen. */
  private latest?: object;

  attach(element: NavElement) {
    this.nav = element;
  }

  /** Opens a screen over the current one: the last that was tapped while code was on its way. */
  open({ name, parameters }: Destination) {
    this.report(
      this.show(name, (screen) => this.frameFirst.around(this.nav, () => this.nav.push(screen, parameters))),
    );
  }

  /** Replaces everything that is open, alerts included. */
  setRoot<N extends ScreenName>(name: N, ...parameters: Arguments<N>) {
    this.report(this.replaceAll(to(name, ...parameters)));
  }

  /** Goes to the other home, unless the user has done something else by the time at which its code is there. */
  changeHome(name: ScreenName) {
    this.report(
      this.show(name, (screen) => {
        // A sign-out ends on the home on which it began: it may be under way, and none begins on one that is leaving.
        if (this.overlays.takesNoTap()) return Promise.resolve(false);
        this.roots++;
        return this.leave(this.top()!, this.nav.setRoot(screen));
      }),
    );
  }

  /** Closes this screen wherever it stands in the stack; does nothing once it is gone. */
  close(screen: HTMLElement) {
    if (this.nav.contains(screen)) this.report(this.remove(screen));
  }

  /** Whether something may be entered on the topmost screen. */
  takesEntries(): boolean {
    return !!this.top()?.querySelector(TAKES_ENTRIES);
  }

  /** Closes the topmost screen; false at the root. */
  back(): Promise<boolean> {
    return this.step(async () => {
      const top = await this.nav.getActive();
      return (await this.nav.canGoBack()) && this.leave(top!.element!, this.nav.pop());
    });
  }

  /** The one in view. One that slides away is no longer it: the one beneath stays. */
  private top(): HTMLElement | undefined {
    return ([...this.nav.children] as HTMLElement[]).findLast((screen) => !screen.inert);
  }

  /** Shows a screen once its code is there, unless the user has gone elsewhere by then. */
  private async show(name: ScreenName, put: (screen: Type<unknown>) => Promise<boolean>): Promise<boolean> {
    if (this.opening) return false;
    const wish = (this.latest = {});
    const root = this.roots;
    const from = this.top();
    const isWanted = () => wish === this.latest && root === this.roots && !from?.inert;

    // Not among the steps: while the code is on its way, the user can still go back or open something else.
    const mayRestart = document.querySelector(TAKES_ENTRIES) ? undefined : isWanted;
    const screen = await this.code.load(name, mayRestart).catch((failure: unknown) => {
      if (isWanted()) throw failure;
    });
    if (!screen || !isWanted()) return false;
    this.opening = true;
    try {
      return await this.step(() => put(screen));
    } finally {
      this.opening = false;
    }
  }

  private replaceAll({ name, parameters }: Destination): Promise<boolean> {
    this.roots++;
    const leaving = [...this.nav.children] as HTMLElement[];
    const takeTaps = (yes: boolean) => leaving.forEach((screen) => (screen.inert = !yes));
    takeTaps(false);
    return this.step(async (isDue) => {
      // What is open goes anyway; at a start, which nobody has tapped for, nothing is.
      const screen = await this.code.load(name, leaving.length ? () => true : undefined);
      const open = document.querySelectorAll<HTMLElement & Components.IonAlert>(
        'ion-alert, ion-modal, ion-action-sheet, ion-popover',
      );
      await Promise.all([...open].map((overlay) => overlay.dismiss()));
      return isDue() && this.nav.setRoot(screen, parameters);
    }).catch((failure: unknown) => {
      takeTaps(true);
      throw failure;
    });
  }

  private remove(screen: HTMLElement): Promise<boolean> {
    const removal = this.step(async () => {
      for (let i = (await this.nav.getLength()) - 1; i > 0; i--) {
        if ((await this.nav.getByIndex(i))?.element === screen) return this.nav.removeIndex(i, 1);
      }
      return false;
    });
    return this.leave(screen, removal);
  }

  /** From now on the screen takes no taps, and what still waits in it goes no further; unless it stays after all. */
  private async leave(screen: HTMLElement, removal: Promise<boolean>): Promise<boolean> {
    const root = this.roots;
    let isGone = false;
    screen.inert = true;
    try {
      return (isGone = await removal);
    } finally {
      if (!isGone && root === this.roots) screen.inert = false;
    }
  }

  /** Steps that were asked for before the last change of the root are dropped: they are no longer due. */
  private step(work: (isDue: () => boolean) => Promise<boolean>): Promise<boolean> {
    const root = this.roots;
    const isDue = () => root === this.roots;
    const done = this.last.then(() => isDue() && work(isDue));
    this.last = done.catch(() => undefined);
    return done;
  }

  private report(step: Promise<unknown>) {
    this.spareTime.notDuring(step);
    step.catch((error: unknown) => {
      this.overlays.toast(ERROR_MESSAGE);
      reportError(error);
    });
  }
}
