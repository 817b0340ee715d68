import { Injectable } from '@angular/core';
import { Capacitor, PluginListenerHandle } from '@capacitor/core';
import { PUSH_SERVICE } from '../constants/settings';

/** One push for one recipient, as the push service takes it. */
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

export interface PushHandlers {
  /** A push has arrived while the app is open, so the phone has not shown it. */
  received: (title: string, text: string) => void;
  /** The user has tapped a push. */
  opened: () => void;
}

/**
 * The company's push service (docs/pushes.md). It knows every phone by an identifier, which it gives for the phone's push token,
 * and takes pushes for such identifiers. A browser has no pushes, nor has a build without the service's address.
 */
@Injectable({ providedIn: 'root' })
export class DevicePush {
  readonly available = Capacitor.isNativePlatform() && PUSH_SERVICE.address !== '';
  private token?: Promise<string>;

  async start({ received, opened }: PushHandlers) {
    const { PushNotifications } = await import('@capacitor/push-notifications');
    await PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '' }) =>
      received(title, body),
    );
    await PushNotifications.addListener('pushNotificationActionPerformed', opened);
    await PushNotifications.requestPermissions();
  }

  /** How the service knows this phone. */
  async identifiers(): Promise<{ userId: string; pushToken: string }> {
    const pushToken = await this.pushToken();
    const answer = await this.send('devices', { pushToken });
    const { userId } = (await answer.json()) as { userId: string };
    return { userId, pushToken };
  }

  async post(request: PushRequest) {
    await this.send('pushes', request);
  }

  /** Whether this phone's pushes make a sound. */
  async setSound(sound: boolean) {
    if (this.available) await this.send('devices', { pushToken: await this.pushToken(), sound });
  }

  private pushToken(): Promise<string> {
    return (this.token ??= register().catch((failure: unknown) => {
      this.token = undefined;
      throw failure;
    }));
  }

  private async send(path: string, body: object): Promise<Response> {
    const { address, applicationId, senderNumber } = PUSH_SERVICE;
    const answer = await fetch(`${address}/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ applicationId, senderNumber, ...body }),
    });
    if (!answer.ok) throw new Error(`The push service answered with status ${answer.status}`);
    return answer;
  }
}

/** Asks Firebase for this phone's token; fails without a connection. */
async function register(): Promise<string> {
  const { PushNotifications } = await import('@capacitor/push-notifications');
  let listeners: Promise<PluginListenerHandle>[] = [];
  try {
    return await new Promise((resolve, reject) => {
      listeners = [
        PushNotifications.addListener('registration', ({ value }) => resolve(value)),
        PushNotifications.addListener('registrationError', ({ error }) => reject(new Error(error))),
      ];
      Promise.all(listeners)
        .then(() => PushNotifications.register())
        .catch(reject);
    });
  } finally {
    for (const listener of listeners) await (await listener).remove();
  }
}
