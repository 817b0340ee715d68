import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/** One push for one recipient, as the hosted service takes it. */
export interface PushRequest {
  headings: { en: string };
  contents: { en: string };
  include_player_ids: (string | null)[];
  isAppInFocus: true;
  shown: false;
  payload: {
    notificationID: string | null;
    title: string;
    body: string;
    sound: 'android_sound';
    actionButtons: null;
    rawPayload: 'null';
  };
  displayType: 0;
}

/** The hosted push service. A browser has none. */
@Injectable({ providedIn: 'root' })
export class DevicePush {
  readonly available = Capacitor.isNativePlatform();
}
