/*
 * Loads the record and the leave balances of the signed-in employee side by side and joins them
 * into one computed list of three sections. Each section carries its lines and the loader behind
 * them; the two employee sections share one loader. The loads can start in the constructor because
 * they need the user from the screen scope and no input.
 */
import { Component, computed, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { APP_VERSION } from '../../constants/settings';
import { LoadingProfilePage } from '../../constants/texts/profile';
import { loadable } from '../../core/loadable';
import { firstRow, isNothing, isZero, list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DeviceStatusBar } from '../../device/status-bar';
import { DashBoardService } from '../../services/dashboard-service';
import { LoginService } from '../../services/login-service';
import { FoldSection } from '../../shared/cards/fold-section';
import { LoadNotice } from '../../shared/cards/load-notice';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { AppIcon } from '../../shared/icons/app-icon';
import { UserHead } from '../../shared/people/user-head';
import {
  accountDetails,
  employeeDetails,
  EmployeeRecord,
  leaveBalance,
  LeaveBalanceRow,
} from './profile-lines';
import { SoundSwitch } from './sound-switch';

/** The signed-in employee's own page: details, leave balances, and the ways to what belongs to nobody's wing. */
@Component({
  selector: 'velmora-profilePage',
  imports: [AppIcon, FoldSection, IonButton, LoadNotice, ScreenFrame, SoundSwitch, UserHead],
  templateUrl: './profile.html',
  styleUrl: './profile.css',
})
export default class ProfilePage {
  private readonly dashBoardService = inject(DashBoardService);
  private readonly loginService = inject(LoginService);
  protected readonly screen = screenScope('ProfilePage');

  /**
   * Has to stand before the constructor's loads, which take the EmployeeID from it.
   */
  protected readonly userData = this.screen.user();
  protected readonly appVersion = APP_VERSION;
  private readonly profileDetails = loadable({
    fetch: () => this.loginService.getEmployeeByID(this.userData.EmployeeID),
    read: (reply) => (isNothing(reply) ? 'nothing there' : firstRow<EmployeeRecord>(reply)),
    overlay: LoadingProfilePage,
    failureToast: false,
  });
  private readonly balances = loadable({
    fetch: () => this.dashBoardService.getLeaveCount(this.userData.EmployeeID),
    // A zero in place of rows is read as an empty list, which leaveBalance then shows as 0 for
    // each leave.
    read: (reply) => (isZero(reply) ? [] : list<LeaveBalanceRow>(reply)),
    failureToast: false,
  });

  /**
   * The fallback to an empty record lets the lines be built before the details arrive. A failed
   * balance load is passed on as 'unknown' and not as an empty list, since the first gives blanks
   * and the second zeros.
   */
  protected readonly sections = computed(() => {
    const record = this.profileDetails.value() ?? {};
    const balances = this.balances.state() === 'failed' ? 'unknown' : this.balances.rows();
    return [
      { heading: 'Employee Details', load: this.profileDetails, lines: employeeDetails(record) },
      { heading: 'Account Details', load: this.profileDetails, lines: accountDetails(record) },
      { heading: 'Leave Balance', load: this.balances, lines: leaveBalance(balances) },
    ];
  });

  /**
   * inject() is allowed here because a constructor runs in an injection context. Nothing is
   * awaited, so neither load is held up by the status bar or by the other.
   */
  constructor() {
    void inject(DeviceStatusBar).setBackground('#FF92A0');
    void this.profileDetails.load();
    void this.balances.load();
  }
}
