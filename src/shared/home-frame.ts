import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { cog, logOutOutline, notifications, people, person } from 'ionicons/icons';
import { LOGGING_OUT } from '../constants/texts/common';
import { firstRow, isOne, isZero } from '../core/reply';
import { ScreenScope } from '../core/screen-scope';
import { Session } from '../core/session';
import { CommonService } from '../services/common-service';
import { ScreenFrame } from './screen-frame';

/** How long a home waits after an event before it counts again: the server's counts lag behind. */
const RECOUNT_DELAY = 1000;

/** The frame of the two home screens: profile, bell, sign-out, recounts and the switch between the wings. */
@Component({
  selector: 'home-frame',
  imports: [IonButton, IonIcon, ScreenFrame],
  templateUrl: './home-frame.html',
  styleUrl: './home-frame.css',
  host: { class: 'whole-screen' },
})
export class HomeFrame implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly session = inject(Session);

  readonly title = input.required<string>();
  readonly wing = input.required<'ERP' | 'HRMS'>();
  readonly screen = input.required<ScreenScope>();
  /** The topic by which approval lists ask this home to count again. */
  readonly recountTopic = input.required<string>();
  /** Counts again after that topic. */
  readonly recount = input.required<() => void>();
  /** Counts again when the content is pulled down. */
  readonly refresh = input.required<() => void>();

  protected readonly icons = { cog, logOutOutline, notifications, people, person };
  protected readonly notificationCount = signal(0);

  private readonly ofBothWings = computed(() => {
    const user = this.session.user();
    return isOne(user?.ERPUser) && isOne(user?.HRMSUser);
  });
  protected readonly showsERP = computed(
    () => this.ofBothWings() || (this.wing() === 'ERP' && this.isHome()),
  );
  protected readonly showsHRMS = computed(
    () => this.ofBothWings() || (this.wing() === 'HRMS' && this.isHome()),
  );

  ngOnInit() {
    this.countOnce(this.recountTopic(), () => this.recount()());
    this.countOnce('loadNotificationCount', () => void this.getNotificationCount());
    void this.getNotificationCount();
  }

  protected pulled = () => {
    this.refresh()();
    this.screen().publish('loadNotificationCount');
  };

  protected switchTo(wing: 'ERP' | 'HRMS') {
    if (wing !== this.wing()) this.screen().setRoot(wing === 'ERP' ? 'Tabs1Component' : 'Tabs2Component');
  }

  protected async logout() {
    const screen = this.screen();
    const answer = await screen.overlays.withOverlay(
      LOGGING_OUT,
      this.commonService.logoutUser(screen.user().UserID),
    );
    this.session.end('ProductsForMRIS', 'ProductsForSearch');
    screen.toast(answer);
    screen.setRoot('LoginPagePage');
  }

  private async getNotificationCount() {
    const reply = await this.commonService
      .getNotificationLogCount(this.screen().user().UserID)
      .catch(() => undefined);
    const unread = reply === 'No Record Found' ? 0 : firstRow<{ count: number }>(reply)?.count;
    if (unread !== undefined) this.notificationCount.set(unread);
  }

  /** A home answers the events of one second only: the first count that ends clears its topic. */
  private countOnce(topic: string, count: () => void) {
    this.screen().listen(topic, () =>
      this.screen().after(RECOUNT_DELAY, () => {
        if (this.session.user()) count();
        this.screen().silence(topic);
      }),
    );
  }

  /** A user sees his own wing's button also when he holds that wing alone. */
  private isHome() {
    const user = this.session.user();
    const [own, other] =
      this.wing() === 'ERP' ? [user?.ERPUser, user?.HRMSUser] : [user?.HRMSUser, user?.ERPUser];
    return isOne(own) || isZero(other);
  }
}
