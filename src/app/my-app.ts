import { afterNextRender, Component, ElementRef, inject, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Platform } from '@ionic/angular/platform';
import { APP_VERSION, SAMPLE_COMPANY } from '../constants/settings';
import { EventBus } from '../core/event-bus';
import { LocalStore } from '../core/local-store';
import { Navigation, NavElement } from '../core/navigation';
import { Overlays } from '../core/overlays';
import { PermissionRow, UserContext } from '../core/records';
import { ErrorReply, firstList, firstRow, list, table } from '../core/reply';
import { ScreenName } from '../core/screens';
import { homeOf, Session } from '../core/session';
import { DeviceNetwork } from '../device/network';
import { DeviceStatusBar } from '../device/status-bar';
import { CommonService } from '../services/common-service';
import { DepartmentalLabourService } from '../services/departmental-labour-service';
import { digest, LoginService } from '../services/login-service';
import { StoreService } from '../services/store-service';
import { GlobalTopics } from './global-topics';

/** The latest version in the store, as the server reports it. */
export interface VersionRow {
  ANDROIDVERSION: string;
  Maintainenace: boolean;
  UpdateComplusory: boolean;
}

/** The one stack of screens, what lies above it, and what happens at every start. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav],
  templateUrl: './my-app.html',
  styleUrl: './my-app.css',
})
export class MyApp {
  private readonly commonService = inject(CommonService);
  private readonly labourService = inject(DepartmentalLabourService);
  private readonly loginService = inject(LoginService);
  private readonly storeService = inject(StoreService);
  private readonly bus = inject(EventBus);
  private readonly navigation = inject(Navigation);
  private readonly session = inject(Session);
  private readonly store = inject(LocalStore);
  private readonly topics = inject(GlobalTopics);

  protected readonly overlays = inject(Overlays);
  private readonly stack = viewChild.required(IonNav, { read: ElementRef });

  constructor() {
    const platform = inject(Platform);
    const statusBar = inject(DeviceStatusBar);

    void statusBar.setBackground('#000');
    void platform.ready().then(() => {
      void statusBar.useDefaultStyle();
      this.topics.handlePushes();
    });
    platform.backButton.subscribeWithPriority(0, () => void this.goBack());

    void this.saveProducts();
    void this.updateUser();
    void this.saveProductsForMRIS(this.session.user()?.UserID ?? 0);
    void this.getPartyForLabourSlip();
    this.topics.handle();
    this.checkInternetConnectivity();

    afterNextRender(() => {
      this.navigation.attach(this.stack().nativeElement as NavElement);
      void this.openModal();
      void this.updateUser();
      this.navigation.setRoot(homeOf(this.session.user()) ?? 'LoginPagePage');
      if (SAMPLE_COMPANY) this.openNamedScreen();
    });
  }

  /** With the sample company the address may name a screen to open, for tests and pictures. */
  private openNamedScreen() {
    const address = new URLSearchParams(location.search);
    const name = address.get('screen') as ScreenName | null;
    const parameters = JSON.parse(address.get('parameters') ?? '{}') as Record<string, unknown>;
    if (name) this.navigation.open({ name, parameters });
  }

  /** Shows the update screen when the server wants another version, or is being maintained. */
  private async openModal() {
    const latest = firstRow<VersionRow>(await this.commonService.getLatestAppVersion());
    if (!latest || (String(latest.ANDROIDVERSION) === APP_VERSION && latest.Maintainenace !== true)) return;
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

    const current = firstRow<UserContext>(reply);
    const unknown = reply instanceof ErrorReply && reply.error === 'User Not Found';
    if (unknown || (current && digest(current.Password) !== this.session.user()?.Password)) {
      this.signOut();
    } else if (current) {
      void this.saveUserPermission(current.UserID);
      this.loginService.saveUserToLocal(current);
    }
  }

  private signOut() {
    this.bus.publish('toastMessage', 'User Login Failed. Please Login Again!');
    this.store.clear();
    this.navigation.setRoot('LoginPagePage');
  }

  private async saveUserPermission(userId: number) {
    const reply = await this.loginService.getUserPermission(userId);
    if (reply && this.session.user()?.UserID === userId) {
      this.loginService.saveUserPermission(firstList<PermissionRow>(reply));
    }
  }

  private async saveProducts() {
    const products = table<never>(await this.storeService.getProductForSearch());
    if (products) this.store.set('ProductsForSearch', products);
  }

  private async saveProductsForMRIS(userId: number) {
    const reply = await this.storeService.getProductsForMRIS(userId).catch(() => undefined);
    const meanwhileSomebodyElse = userId !== 0 && this.session.user()?.UserID !== userId;
    if (!reply || meanwhileSomebodyElse) return;
    const refresh = (
      key: 'ProductsForMRIS' | 'localItems' | 'localParties' | 'localEmployees',
      name: string,
    ) => {
      const rows = table<never>(reply, name);
      if (rows) this.store.set(key, rows);
    };
    refresh('ProductsForMRIS', 'Table');
    refresh('localItems', 'Table1');
    refresh('localParties', 'Table3');
    refresh('localEmployees', 'Table2');
  }

  private async getPartyForLabourSlip() {
    const parties = list<never>(await this.labourService.getPartyForLabourSlip('0').catch(() => undefined));
    if (parties) this.store.set('PartyForLabourSlip', parties);
  }

  private checkInternetConnectivity() {
    void inject(DeviceNetwork).watch((type) => this.displayNetworkUpdate(type));
  }

  private displayNetworkUpdate(type: 'offline' | 'online') {
    if (type === 'offline') this.overlays.toast(`You are ${type}`, 3000);
  }

  /** The phone's back button closes the topmost screen, and at the root leaves the app. */
  private async goBack() {
    if (this.overlays.waiting().length || (await this.navigation.back())) return;
    const { App } = await import('@capacitor/app');
    await App.minimizeApp();
  }
}
