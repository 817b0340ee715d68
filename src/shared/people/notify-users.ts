import { inject, Injectable } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { UserContext } from '../../core/records';
import { CommonService } from '../../services/common-service';
import { words } from '../cards/format';

/** Anybody who can be told something. */
export interface Recipient {
  UserID: number;
  PlayerID: string | null;
}

/** Tells people what a user has done. */
@Injectable({ providedIn: 'root' })
export class Notifier {
  private readonly bus = inject(EventBus);
  private readonly commonService = inject(CommonService);

  /**
   * Asks for a push and logs it for the recipient's notification list. Nobody waits for either. The deed is told
   * behind the user's name: "has applied Leave".
   */
  notifyUsers(user: UserContext, recipient: Recipient, deed: string, heading: string) {
    this.bus.publish('sendNotification', recipient.PlayerID, told(user, deed), heading);
    this.log(user, recipient, deed, heading);
  }

  /** The entry in the recipient's notification list alone. */
  log(user: UserContext, recipient: Recipient, deed: string, heading: string) {
    this.commonService
      .insertMobileAppNotificationLog({
        AssignedTo: recipient.UserID,
        NotificationCategory: heading,
        NotificationContent: told(user, deed),
        UserID: user.UserID,
      })
      .catch(() => undefined);
  }
}

const told = ({ FirstName, LastName }: UserContext, deed: string) => words(FirstName, LastName, deed);
