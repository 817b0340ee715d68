/*
 * Sends the typed user name to the login service, shows the answer as a toast and closes. The
 * button for submitting and the one for closing share the same way out.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { close } from 'ionicons/icons';
import { screenScope } from '../../../core/screen-scope';
import { LoginService } from '../../../services/login-service';
import { textControl } from '../../../shared/fields/controls';
import { TextField } from '../../../shared/fields/text-field';

/** Asks the server for a new password. */
@Component({
  selector: 'page-forgotPassword',
  imports: [IonButton, IonContent, IonIcon, ReactiveFormsModule, TextField],
  templateUrl: './forgot-password.html',
  styleUrl: '../notice.css',
})
export default class ForgotPassword {
  private readonly loginService = inject(LoginService);
  private readonly screen = screenScope('ForgotPassword');

  protected readonly icons = { close };
  protected readonly forgotPasswordFormGroup = new FormGroup({
    userName: textControl(Validators.required),
  });

  /**
   * The request has the same four fields as a login, but here only the name is filled. What the
   * answer says is not examined: it is shown as it came, and the screen closes after an agreement
   * as well as after a refusal. For another attempt the user has to open it again.
   */
  protected readonly forgotPassword = this.screen.oneAtATime(async () => {
    const answer = await this.screen.overlays.withOverlay(
      null,
      this.loginService.forgotPassword({
        UserName: this.forgotPasswordFormGroup.getRawValue().userName,
        Password: null,
        PlayerId: null,
        PostToken: null,
      }),
    );
    this.screen.toast(answer);
    this.closeModal();
  });

  protected closeModal() {
    this.screen.closeSelf();
  }
}
