/*
 * Signs a user in and decides which screen follows. Name and password go out together with the
 * push identifiers of the device. The answer holds a user, or is a refusal that still carries one,
 * or is something to show as a toast. Both cases with a user pass through the same sign-in step,
 * which clears the former session before it stores the new user.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { CHANGE_PASSWORD_PROMPT, LOGGING_IN, LOGIN_SUCCESSFUL } from '../../../constants/texts/shell';
import { LocalStore } from '../../../core/local-store';
import { UserContext } from '../../../core/records';
import { ErrorReply } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { homeOf, Session } from '../../../core/session';
import { LoginService, userIn } from '../../../services/login-service';
import { textControl } from '../../../shared/fields/controls';
import { TextField } from '../../../shared/fields/text-field';

/** Where a user signs in. */
@Component({
  selector: 'page-login-page',
  imports: [IonButton, IonContent, ReactiveFormsModule, TextField],
  templateUrl: './login-page.html',
  styleUrl: './login-page.css',
})
export default class LoginPagePage {
  private readonly loginService = inject(LoginService);
  private readonly session = inject(Session);
  private readonly store = inject(LocalStore);
  private readonly screen = screenScope('LoginPagePage');

  /** What the user has to know of the screen that has led here. */
  readonly notice = input<string>();

  private readonly userNameInput = viewChild.required<TextField>('userName');

  protected readonly loginFormGroup = new FormGroup({
    userName: textControl(Validators.required),
    password: textControl(Validators.required),
  });

  constructor() {
    this.screen.after(1000, () => {
      // The focus must not jump away from the password while it is typed: the rest would show in the clear.
      if (!document.activeElement?.matches('input')) this.userNameInput().focus();
    });
  }

  protected readonly checkLogin = this.screen.oneAtATime(async () => {
    const { userName, password } = this.loginFormGroup.getRawValue();
    // Both identifiers are sent in any case: where the device data or one of its parts is missing,
    // the text 'string' takes its place.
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
    // A null answer ends the attempt without a toast, and the form keeps what was typed.
    if (answer === null) return;

    const user = userIn(answer);
    // A refusal with status 400 whose body contains a user counts as a login with a password that
    // must be replaced. A 400 without a user, or another status, gives undefined and ends in the
    // toast below.
    const userWithOldPassword =
      answer instanceof ErrorReply && answer.status === 400 ? userIn(answer.error) : undefined;

    if (user) {
      this.screen.toast(LOGIN_SUCCESSFUL);
      this.signIn(user, { passwordChangeDue: false });
      // A user without a home screen is signed in all the same but stays on this page, from where
      // somebody else may sign in next.
      const home = homeOf(user);
      if (home) this.screen.setRoot(home);
    } else if (userWithOldPassword) {
      this.screen.toast(CHANGE_PASSWORD_PROMPT);
      // The next screen reads the signed-in user while it is being built, so the sign-in has to
      // come before setRoot.
      this.signIn(userWithOldPassword, { passwordChangeDue: true });
      this.screen.setRoot('CHANGEPASSWORDPage');
    } else {
      this.screen.toast(answer);
    }
  });

  /**
   * The order matters: the old session ends before anything of the new user is stored, and
   * 'user:changed' goes out last, when user and flag are in place. Loading the rights is not
   * awaited, so they may arrive after the next screen has opened.
   */
  private signIn(user: UserContext, { passwordChangeDue }: { passwordChangeDue: boolean }) {
    // Nothing of the former user's is for the next one. Without a home screen, he has never signed out.
    this.session.end('ProductsForMRIS', 'localItems', 'localParties', 'localEmployees');
    void this.loginService.rights.load(user.UserID);
    this.loginService.saveUserToLocal(user);
    this.store.set('passwordChangeDue', passwordChangeDue);
    this.screen.publish('user:changed', user);
  }
}
