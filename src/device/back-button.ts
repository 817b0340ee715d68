import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';

/** So long after a press the next one may be its second. */
const SECOND_PRESS_MS = 1000;

/** The phone's back button, and in a browser the browser's. */
@Injectable({ providedIn: 'root' })
export class DeviceBackButton {
  private readonly button = inject(Platform).backButton;
  private pressedAt = -Infinity;
  /** Whether the latest press may be the second of two quick ones. */
  isSecondPress = false;

  constructor() {
    // The kit tells of each press, also of one that closes an open alert.
    document.addEventListener('ionBackButton', ({ timeStamp }) => {
      this.isSecondPress = timeStamp < this.pressedAt + SECOND_PRESS_MS;
      this.pressedAt = timeStamp;
    });
  }

  /** What a press does as a rule; where there is no way back it leaves the app. */
  setUsualAction(goBack: () => Promise<boolean>) {
    const isBrowser = !Capacitor.isNativePlatform();
    if (isBrowser) catchBrowserBack();
    this.button.subscribeWithPriority(0, async () => {
      if (await goBack()) return;
      if (isBrowser) return history.go(-2);
      const { App } = await import('@capacitor/app');
      await App.minimizeApp();
    });
  }

  /**
   * Takes every press that closes no open alert, until the returned function is called. The action is handed what the
   * press would have done without it.
   */
  take(action: (goBack: () => void) => void): () => void {
    const taking = this.button.subscribeWithPriority(99, action);
    return () => taking.unsubscribe();
  }
}

/**
 * The app takes two entries of the browser's history and stays on the second. Going back lands on the first, from
 * where it returns and tells the kit of a press. It returns by going forward: a browser skips entries that a page
 * has added in answer to its back button.
 */
function catchBrowserBack() {
  const isOnSecond = () => history.state === 'app';
  const addSecond = () => isOnSecond() || history.pushState('app', '');
  addSecond();
  addEventListener('pageshow', addSecond);
  addEventListener('popstate', () => {
    if (isOnSecond()) document.dispatchEvent(new Event('backbutton'));
    else history.forward();
  });
}
