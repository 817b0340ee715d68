import { Injectable } from '@angular/core';

/** The app store. A browser opens its page in a new tab. */
@Injectable({ providedIn: 'root' })
export class DeviceStore {
  async openStorePage(packageName: string) {
    const { AppLauncher } = await import('@capacitor/app-launcher');
    await AppLauncher.openUrl({ url: `https://play.google.com/store/apps/details?id=${packageName}` });
  }
}
