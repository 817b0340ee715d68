/*
 * Signs a user in with name and password and opens the screen that comes next. The reply to the
 * login has three outcomes: a user row leads to his home, a status 400 with a user row in its body
 * to the change of password, and anything else to a toast. In the first two cases the user is
 * stored and announced before the screen changes, while his permissions are fetched in the
 * background.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInput } from '@ionic/angular/ion-input';
import { lockClosed, person } from 'ionicons/icons';
import { CHANGE_PASSWORD_PROMPT, LOGGING_IN, LOGIN_SUCCESSFUL } from '../../constants/texts/shell';
import { LocalStore } from '../../core/local-store';
import { PermissionRow, UserContext } from '../../core/records';
import { ErrorReply, firstList, firstRow, sameId } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { homeOf } from '../../core/session';
import { LoginService } from '../../services/login-service';

/** Where a user signs in. */
@Component({
  selector: 'page-login-page',
  imports: [IonButton, IonContent, IonIcon, IonInput, ReactiveFormsModule],
  templateUrl: './login-page.html',
  styleUrl: './login-page.css',
})
export default class LoginPagePage {
  private readonly loginService = inject(LoginService);
  private readonly store = inject(LocalStore);
  private readonly screen = screenScope('LoginPagePage');

  private readonly userNameInput = viewChild.required<IonInput>('userNameInput');

  protected readonly icons = { lockClosed, person };
  protected readonly loginFormGroup = new FormGroup({
    userName: new FormControl('', { nonNullable: true, validators: Validators.required }),
    password: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  constructor() {
    // The input exists only once the view has been built, so `userNameInput()` is read in the
    // delayed callback and not in the constructor itself.
    this.screen.after(1000, () => void this.userNameInput().setFocus());
  }

  protected async checkLogin() {
    const { userName, password } = this.loginFormGroup.getRawValue();
    // Nothing may be stored under this key; both device fields then go out as the text 'string'.
    const device = this.store.get('userOneSignalData');
    const answer = await this.screen.overlays.withOverlay(
      LOGGING_IN,
      this.loginService.doLogin({
        UserName: userName,
        Password: password,
        PlayerId: device?.userId ?? 'string',
        PostToken: device?.pushToken ?? 'string',
      }),
    );
    // Null ends the attempt without a message from here; the form keeps what was typed.
    if (answer === null) return;

    const user = firstRow<UserContext>(answer);
    // Status 400 alone is not enough: the body must hold a user row too. A 400 without one ends in
    // the last branch like any other failure.
    const mustChangePassword =
      answer instanceof ErrorReply && answer.status === 400 ? firstRow<UserContext>(answer.error) : undefined;

    if (user) {
      this.screen.toast(LOGIN_SUCCESSFUL);
      this.signIn(user);
      const home = homeOf(user);
      if (home) this.screen.setRoot(home);
    } else if (mustChangePassword) {
      this.screen.toast(CHANGE_PASSWORD_PROMPT);
      // Signing in comes before the change of screen, so the password screen opens with a stored
      // user.
      this.signIn(mustChangePassword);
      this.screen.setRoot('CHANGEPASSWORDPage');
    } else {
      this.screen.toast(answer);
    }
  }

  /**
   * The permissions are asked for first but not awaited: their reply is handled after this method
   * has stored the user and published the event, which the comparison in `saveUserPermission`
   * counts on.
   */
  private signIn(user: UserContext) {
    void this.saveUserPermission(user.UserID);
    this.loginService.saveUserToLocal(user);
    this.screen.publish('user:changed', user);
  }

  private async saveUserPermission(userId: number) {
    const reply = await this.loginService.getUserPermission(userId);
    // Another user may have signed in, or this one signed out, while the reply was on its way; his
    // permissions are then dropped instead of being stored for the wrong user.
    if (sameId(this.screen.user()?.UserID, userId)) {
      this.loginService.saveUserPermission(firstList<PermissionRow>(reply));
    }
  }
}
