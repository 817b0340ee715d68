import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';

/** The phone's back button. A browser has none. */
@Injectable({ providedIn: 'root' })
export class DeviceBackButton {
  private readonly button = inject(Platform).backButton;

  /** What a press does as a rule; where there is no way back it leaves the app. */
  setUsualAction(goBack: () => Promise<boolean>) {
    this.button.subscribeWithPriority(0, async () => {
      if ((await goBack()) || !Capacitor.isNativePlatform()) return;
      const { App } = await import('@capacitor/app');
      await App.minimizeApp();
    });
  }

  /**
   * Takes every press, before open alerts get it, until the returned function is called. The action is handed
   * what the press would have done without it.
   */
  take(action: (goBack: () => void) => void): () => void {
    const taking = this.button.subscribeWithPriority(101, action);
    return () => taking.unsubscribe();
  }
}
