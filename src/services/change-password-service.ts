/*
 * Posts the old, new and confirming passwords in one request, and compares none of them, so a
 * mismatch is for the caller or the server to notice.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

interface ChangeCredentialRequest {
  UserID: number;
  OldPassword: string;
  ConfirmPassword: string;
  NewPassword: string;
}

/** The change of a user's password. */
@Injectable({ providedIn: 'root' })
export class ChangePasswordService {
  private readonly server = inject(ServerClient);

  changePassword(request: ChangeCredentialRequest) {
    return this.server.post('wholeError', path`User/ChangeCredential`, request);
  }
}
