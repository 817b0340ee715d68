import { inject, Injectable } from '@angular/core';
import { EventBus } from '../core/event-bus';
import { Session } from '../core/session';
import { CommonService } from '../services/common-service';

/** Anybody who can be told something. */
export interface Recipient {
  UserID: number;
  PlayerID: string | null;
}

/** Tells people what the signed-in user has done. */
@Injectable({ providedIn: 'root' })
export class Notifier {
  private readonly bus = inject(EventBus);
  private readonly commonService = inject(CommonService);
  private readonly session = inject(Session);

  /** Asks for a push and logs it for the recipient's notification list. Nobody waits for either. */
  notifyUsers(recipient: Recipient, text: string, heading: string) {
    this.bus.publish('sendNotification', recipient.PlayerID, text, heading);
    this.commonService
      .insertMobileAppNotificationLog({
        AssignedTo: recipient.UserID,
        NotificationCategory: heading,
        NotificationContent: text,
        UserID: this.session.user()?.UserID ?? 0,
      })
      .catch(() => undefined);
  }
}
