import { inject, Injectable, Injector } from '@angular/core';
import { EventBus } from '../core/event-bus';
import { LocalStore } from '../core/local-store';
import { Navigation } from '../core/navigation';
import { Overlays } from '../core/overlays';
import { Permissions } from '../core/permissions';
import { to } from '../core/screens';
import { Session } from '../core/session';
import { DevicePush, PushRequest } from '../device/push';
import { DownloadRequest, Downloads } from '../shared/files/downloads';

/** The topics that the app itself answers, for all screens. */
@Injectable({ providedIn: 'root' })
export class GlobalTopics {
  private readonly bus = inject(EventBus);
  private readonly downloads = inject(Downloads);
  private readonly injector = inject(Injector);
  private readonly navigation = inject(Navigation);
  private readonly overlays = inject(Overlays);
  private readonly permissions = inject(Permissions);
  private readonly push = inject(DevicePush);
  private readonly session = inject(Session);
  private readonly store = inject(LocalStore);

  /** Whether the push service has answered the last registration. */
  private registered = false;

  handle() {
    this.bus.subscribe('downloadFile', (request: DownloadRequest) => {
      void this.downloads.downloadAndOpen(request);
    });
    this.bus.subscribe('checkPermission', (pageFile: string) => this.permissions.checkPageListed(pageFile));
    this.bus.subscribe('toastMessage', (text: string) => this.overlays.toast(text));
    this.bus.subscribe('toastMsg', (text: string) => this.overlays.toast(text, 2500));
  }

  /** Pushes exist on a device only. Nobody is told when one fails. */
  handlePushes() {
    if (!this.push.available) return;
    void this.push.start({
      received: (title, text) => void (this.session.isAdmitted() && this.tell(title, text)),
      opened: () => this.openNotifications(),
    });
    void this.savePushIds();
    this.bus.subscribe('sendNotification', (playerId: string | null, text: string, heading: string) => {
      this.push.post(pushRequest(playerId, text, heading)).catch(() => undefined);
    });
  }

  /** The start of the app does without the code of questions. */
  private async tell(title: string, text: string) {
    const { Questions } = await import('../core/questions');
    await this.injector.get(Questions).tell(title, text);
  }

  /** Keeps how the push service knows this phone, for the next sign-in. */
  async savePushIds() {
    if (!this.push.available) return;
    const ids = await this.push.identifiers().catch(() => undefined);
    this.registered = ids !== undefined;
    if (ids) this.store.set('userOneSignalData', ids);
  }

  /** A phone tells of its connection again and again; only a registration that is still owed is made up for. */
  connectionReturned() {
    if (!this.registered) void this.savePushIds();
  }

  /** The list that is open already loads again. */
  private openNotifications() {
    if (!this.session.isAdmitted()) return;
    const isOpen = this.bus.publish('notificationsWanted').length > 0;
    if (!isOpen) this.navigation.open(to('NotificationComponent'));
  }
}

const pushRequest = (playerId: string | null, text: string, heading: string): PushRequest => ({
  headings: { en: heading },
  contents: { en: text },
  include_player_ids: [playerId],
  isAppInFocus: true,
  shown: false,
  payload: {
    notificationID: playerId,
    title: heading,
    body: text,
    sound: 'android_sound',
    actionButtons: null,
    rawPayload: 'null',
  },
  displayType: 0,
});
