/*
 * Replaces the password of the signed-in user and then signs him out. Submitting first compares
 * the two new entries, then sends the old and the new password under an overlay, and last judges
 * the reply. A confirmed change and a request without an answer both end the session and lead to
 * the login. A refusal shows a toast and leaves the form as it is.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import {
  NEWPASSWORDEQUALSCONFIRMPASSWORD,
  PASSWORD_CHANGE_UNANSWERED,
  PASSWORD_CHANGING,
  PASSWORDCHANGED,
} from '../../../constants/texts/shell';
import { ErrorReply, isOne } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { Session } from '../../../core/session';
import { ChangePasswordService } from '../../../services/change-password-service';
import { textControl } from '../../../shared/fields/controls';
import { TextField } from '../../../shared/fields/text-field';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { UserHead } from '../../../shared/people/user-head';

/** Where the signed-in user sets a new password, by choice or because the server demands it. */
@Component({
  selector: 'page-changePassword',
  imports: [IonButton, ReactiveFormsModule, ScreenFrame, TextField, UserHead],
  templateUrl: './change-password.html',
  styleUrl: './change-password.css',
})
export default class CHANGEPASSWORDPage {
  private readonly changePasswordService = inject(ChangePasswordService);
  private readonly session = inject(Session);
  private readonly screen = screenScope('CHANGEPASSWORDPage');

  protected readonly user = this.screen.user();
  protected readonly changePasswordFormGroup = new FormGroup({
    currentpassword: textControl(Validators.required),
    newpassword: textControl(Validators.required),
    confirmpassword: textControl(Validators.required),
  });

  /** Tells the user at once when the confirmation differs. */
  protected confirmPassword(): boolean {
    // The comparison is exact, so a difference in case counts. Two empty entries pass as equal; it
    // is the required validators that mark them as invalid.
    const { newpassword, confirmpassword } = this.changePasswordFormGroup.getRawValue();
    if (newpassword !== confirmpassword) this.screen.toast(NEWPASSWORDEQUALSCONFIRMPASSWORD);
    return newpassword === confirmpassword;
  }

  protected readonly changePassword = this.screen.oneAtATime(async () => {
    if (!this.confirmPassword()) return;
    // Past the check the two new entries are equal, so it makes no difference which of them goes
    // out under which name.
    const { currentpassword, newpassword, confirmpassword } = this.changePasswordFormGroup.getRawValue();
    const reply = await this.screen.overlays.withOverlay(
      PASSWORD_CHANGING,
      this.changePasswordService.changePassword({
        UserID: this.user.UserID,
        OldPassword: currentpassword,
        ConfirmPassword: newpassword,
        NewPassword: confirmpassword,
      }),
    );
    // Where no answer came, only a login tells which password holds now.
    const isUnanswered = reply instanceof ErrorReply && reply.leavesOpen();
    // An unanswered request passes both branches without a toast and goes on below, where the
    // login shows its notice. Any other reply that is not a success returns here, with the session
    // still running.
    if (isOne(reply)) this.screen.toast(PASSWORDCHANGED);
    else if (!isUnanswered) return this.screen.toast(ERROR_MESSAGE);

    this.session.end();
    // After a confirmed change the notice stays undefined, because the toast has already told the
    // user.
    this.screen.setRoot('LoginPagePage', { notice: isUnanswered ? PASSWORD_CHANGE_UNANSWERED : undefined });
  });
}
