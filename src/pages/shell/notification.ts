import { Component, inject, OnInit } from '@angular/core';
import { APPROVALS_DASHBOARD_IMAGE } from '../../constants/images';
import { loadable } from '../../core/loadable';
import { isOne, list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { CommonService, NotificationLogRow } from '../../services/common-service';
import { CardList } from '../../shared/cards/card-list';
import { RowOf } from '../../shared/cards/row-of';
import { ScreenFrame } from '../../shared/frames/screen-frame';

/** What others have told the user. Leaving by the back arrow marks everything as read. */
@Component({
  selector: 'notification',
  imports: [CardList, RowOf, ScreenFrame],
  templateUrl: './notification.html',
  styleUrl: './notification.css',
})
export default class NotificationComponent implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('NotificationComponent');

  protected readonly icon = APPROVALS_DASHBOARD_IMAGE.NOTIFICATION;
  protected readonly notifications = loadable({
    fetch: (userId: number) => this.commonService.getNotificationLog(userId),
    read: (reply) => (reply === 'No Record Found' ? 'nothing there' : list<NotificationLogRow>(reply)),
    nothing: 'No Notification found !!',
    failureToast: false,
  });

  /** A push can be opened when nobody is signed in. */
  ngOnInit() {
    const user = this.screen.user();
    if (user) void this.notifications.load(user.UserID);
    this.screen.listen('notificationsWanted', () => void this.notifications.repeat());
  }

  /** The colour of an entry: grey while it is unread, none once it is read. */
  protected checkStatus({ IsPending }: NotificationLogRow): string {
    return isOne(IsPending) ? '#aba3a3' : '';
  }

  /** Leaves also when the server could not be told: the entries then stay unread. */
  protected readonly updateNotificationLog = this.screen.oneAtATime(async () => {
    const marked = this.markAsRead();
    this.screen.publish('loadNotificationCount');
    await this.screen.overlays.whileNeeded(undefined, marked, 3000).catch(() => undefined);
    this.screen.closeSelf();
  });

  private async markAsRead() {
    const unread = this.notifications.rows().filter(({ IsPending }) => isOne(IsPending));
    if (!unread.length) return;
    await this.commonService.updateMobileAppNotificationLog({
      ID: this.getMultipleIDs(unread),
      UserID: this.screen.user().UserID,
    });
  }

  /** The server takes one identifier as a number, several as a text. */
  private getMultipleIDs(rows: NotificationLogRow[]): number | string {
    return rows.length === 1 ? rows[0].ID : rows.map(({ ID }) => ID).join(',');
  }
}
