import { afterNextRender, Component, ElementRef, inject, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Platform } from '@ionic/angular/platform';
import { APP_VERSION, SAMPLE_COMPANY } from '../constants/settings';
import { EventBus } from '../core/event-bus';
import { LocalStore } from '../core/local-store';
import { TAKES_ENTRIES } from '../core/marks';
import { Navigation, NavElement } from '../core/navigation';
import { Overlays } from '../core/overlays';
import { ErrorReply, firstRow, isOne, isZero } from '../core/reply';
import { ScreenCode } from '../core/screen-code';
import { ScreenName } from '../core/screens';
import { Session } from '../core/session';
import { whenBack } from '../core/view';
import { DeviceBackButton } from '../device/back-button';
import { DeviceNetwork } from '../device/network';
import { DeviceStatusBar } from '../device/status-bar';
import { CommonService, VersionRow } from '../services/common-service';
import { digest, LoginService, userIn } from '../services/login-service';
import { AboveFooters } from './above-footers';
import { GlobalTopics } from './global-topics';
import { LookUpLists } from './look-up-lists';

/** Who comes back after so long finds what the app reads at its start read anew. */
const LONG_AWAY_MS = 3_600_000;

/** The one stack of screens, what lies above it, and what happens at every start. */
@Component({
  selector: 'app-root',
  imports: [AboveFooters, IonApp, IonNav],
  templateUrl: './my-app.html',
  styleUrl: './my-app.css',
})
export class MyApp {
  private readonly commonService = inject(CommonService);
  private readonly loginService = inject(LoginService);
  private readonly bus = inject(EventBus);
  private readonly code = inject(ScreenCode);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(Session);
  private readonly store = inject(LocalStore);
  private readonly topics = inject(GlobalTopics);
  private readonly lookUpLists = inject(LookUpLists);
  private readonly backButton = inject(DeviceBackButton);

  protected readonly overlays = inject(Overlays);
  private readonly stack = viewChild.required(IonNav, { read: ElementRef });

  private readAt = 0;

  constructor() {
    // At the login the server demands the change again; who forgot the old password is not locked out here.
    if (this.store.get('passwordChangeDue')) this.session.end();
    const hasCome = this.code.prepare(this.session.firstScreen());
    const platform = inject(Platform);
    const statusBar = inject(DeviceStatusBar);

    void statusBar.setBackground('#000000');
    void platform.ready().then(() => {
      void statusBar.useLightText();
      this.topics.handlePushes();
    });
    this.backButton.setUsualAction(() => this.goBack());

    void this.updateUser();
    this.bus.subscribe('user:changed', () => void this.lookUpLists.refresh());
    this.topics.handle();
    this.checkInternetConnectivity();
    whenBack(() => this.comeBack());
    // The form that has kept the old ones is gone in the next turn.
    document.addEventListener('ionViewDidLeave', () => setTimeout(() => this.comeBack()), true);

    afterNextRender(() => {
      this.navigation.attach(this.stack().nativeElement as NavElement);
      void this.openModal();
      this.readAnew();
      this.navigation.setRoot(this.session.firstScreen());
      // Without the code of his home the user gets the login, where his tap on "LOGIN" starts the app anew.
      void hasCome.then((isThere) => isThere || this.navigation.setRoot('LoginPagePage'));
      if (SAMPLE_COMPANY) this.openNamedScreen();
    });
  }

  /** The user, his rights, and the lists in which forms look names up. */
  private readAnew() {
    // Without a connection it is made up for as soon as that comes.
    if (navigator.onLine) this.readAt = Date.now();
    void this.updateUser();
    void this.lookUpLists.refresh();
  }

  /** Not while something is being entered: it may be made of these. */
  private comeBack() {
    const isDue = navigator.onLine && Date.now() > this.readAt + LONG_AWAY_MS;
    if (isDue && !document.querySelector(TAKES_ENTRIES)) this.readAnew();
  }

  /** With the sample company the address may name a screen to open, and its parameters, for tests and pictures. */
  private openNamedScreen() {
    const address = new URLSearchParams(location.search);
    const name = address.get('screen') as ScreenName | null;
    const parameters = JSON.parse(address.get('parameters') ?? '{}') as Record<string, unknown>;
    if (name) this.navigation.open({ name, parameters });
  }

  /** Shows the update screen when the server wants another version, or is being maintained. */
  private async openModal() {
    const latest = firstRow<VersionRow>(await this.commonService.getLatestAppVersion());
    if (!latest) return;
    const isAnother = String(latest.ANDROIDVERSION) !== APP_VERSION;
    // The update screen has nothing to say, and no way out, where the answer leaves maintenance open.
    const isDue = isOne(latest.Maintainenace) || (isAnother && isZero(latest.Maintainenace));
    // Until its code is there, the user can go on.
    if (isDue && (await this.code.prepare('UpdateModal')))
      this.navigation.setRoot('UpdateModal', { appData: latest });
  }

  /** Asks the server whether the stored user is still the same, and signs him out if not. */
  private async updateUser() {
    const stored = this.session.user();
    if (!stored) return;
    const reply = await this.loginService.getUser({
      UserName: stored.UserName,
      Password: null,
      PlayerId: null,
      PostToken: null,
    });
    if (!this.session.isStill(stored)) return;

    const current = userIn(reply);
    const unknown = reply instanceof ErrorReply && reply.error === 'User Not Found';
    if (unknown || (current && digest(current.Password) !== stored.Password)) {
      this.signOut();
    } else if (current) {
      void this.loginService.rights.load(current.UserID);
      this.loginService.saveUserToLocal(current);
    }
  }

  private signOut() {
    this.bus.publish('toastMessage', 'User Login Failed. Please Login Again!');
    this.store.clear();
    void this.topics.savePushIds();
    this.navigation.setRoot('LoginPagePage');
  }

  private checkInternetConnectivity() {
    void inject(DeviceNetwork).watch((type) => {
      this.displayNetworkUpdate(type);
      if (type === 'online') this.topics.connectionReturned();
    });
  }

  private displayNetworkUpdate(type: 'offline' | 'online') {
    if (type === 'offline') this.overlays.toast(`You are ${type}`, 3000);
  }

  /**
   * The phone's back button closes the topmost screen; while the user has to wait it does nothing. The second of two quick
   * presses was meant for what lay above, and leaves no form.
   */
  private async goBack(): Promise<boolean> {
    const leavesForm = this.backButton.isSecondPress && this.navigation.takesEntries();
    return this.overlays.takesNoTap() || leavesForm || this.navigation.back();
  }
}
