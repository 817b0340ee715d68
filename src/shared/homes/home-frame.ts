import { Component, inject, input, OnInit } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { cog, logOutOutline, notifications, people, person } from 'ionicons/icons';
import { LOGGING_OUT } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { firstRow, isOne, isZero, numberOrZero } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Session } from '../../core/session';
import { BareTopic } from '../../core/topics';
import { CommonService } from '../../services/common-service';
import { ScreenFrame } from '../frames/screen-frame';

/** How long a home waits after an event before it counts again: the server's counts lag behind. */
const RECOUNT_DELAY = 1000;

/** After this long the user is signed out on the phone alone, as without a connection. */
const LONGEST_SIGN_OUT = 10_000;

type Wing = 'ERP' | 'HRMS';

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
  readonly wing = input.required<Wing>();
  readonly screen = input.required<ScreenScope>();
  /** The topic by which approval lists ask this home to count again. */
  readonly recountTopic = input.required<BareTopic>();
  /** Counts again, without covering anything: after that topic, on every return to this home, and when it is pulled. */
  readonly recount = input.required<() => void>();

  protected readonly icons = { cog, logOutOutline, notifications, people, person };
  protected readonly unread = loadable({
    fetch: () => this.commonService.getNotificationLogCount(this.screen().user().UserID),
    read: (reply) => {
      const row = firstRow<{ count: number }>(reply);
      return reply === 'No Record Found' ? 0 : row && numberOrZero(row.count);
    },
    failureToast: false,
  });

  ngOnInit() {
    this.countAfter(this.recountTopic(), () => this.recount()());
    this.countAfter('loadNotificationCount', () => void this.unread.load());
    this.screen().onReturn(this.countAll);
    void this.unread.load();
  }

  protected readonly countAll = () => {
    if (!this.session.user()) return;
    this.recount()();
    void this.unread.load();
  };

  /**
   * Which wing buttons show: the other wing's only for users of both; this wing's unless the user has only the
   * other.
   */
  protected shows(wing: Wing) {
    const user = this.session.user();
    const [own, other] =
      this.wing() === 'ERP' ? [user?.ERPUser, user?.HRMSUser] : [user?.HRMSUser, user?.ERPUser];
    return wing === this.wing() ? isOne(own) || isZero(other) : isOne(own) && isOne(other);
  }

  protected switchTo(wing: Wing) {
    if (wing !== this.wing()) this.screen().changeHome(wing === 'ERP' ? 'Tabs1Component' : 'Tabs2Component');
  }

  protected async logout() {
    const screen = this.screen();
    const silence = new Promise((end) => setTimeout(end, LONGEST_SIGN_OUT));
    const answer = await screen.overlays.withOverlay(
      LOGGING_OUT,
      Promise.race([this.commonService.logoutUser(screen.user().UserID), silence]),
    );
    this.session.end('ProductsForMRIS', 'ProductsForSearch');
    screen.toast(answer);
    screen.setRoot('LoginPagePage');
  }

  private countAfter(topic: BareTopic, count: () => void) {
    this.screen().listen(topic, () =>
      this.screen().after(RECOUNT_DELAY, () => {
        if (this.session.user()) count();
      }),
    );
  }
}
