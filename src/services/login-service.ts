import { inject, Injectable } from '@angular/core';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { loadable } from '../core/loadable';
import { LocalStore } from '../core/local-store';
import { path } from '../core/path';
import { DashboardPermissionRow, PermissionRow, UserContext } from '../core/records';
import { firstList, firstRow, isRecord, list } from '../core/reply';
import { ServerClient } from '../core/server-client';
import { Session } from '../core/session';

interface LoginRequest {
  UserName: string;
  Password: string | null;
  PlayerId: string | null;
  PostToken: string | null;
}

interface AppUserLogEntry {
  UserID: number;
  PlayerId: string;
  AppVersion: string;
  OSVersion: string;
  DeviceName: string;
  UUID: string;
  CreatedDate: Date;
}

/** Signing in and what belongs to the user. No call fails: a failure comes as the reply. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly server = inject(ServerClient);
  private readonly session = inject(Session);
  private readonly store = inject(LocalStore);

  /**
   * What the signed-in user may do. The phone keeps it: those rights go on holding where new ones don't arrive, and
   * they are not for somebody else who has signed in meanwhile.
   */
  readonly rights = loadable({
    fetch: async (userId: number) => {
      const rows = firstList<PermissionRow>(await this.getUserPermission(userId));
      if (rows && this.session.isStillOf(userId)) this.saveUserPermission(rows);
      return this.store.get('userPermission');
    },
    read: list<PermissionRow>,
    failureToast: false,
  });

  doLogin(request: LoginRequest) {
    return this.server.post('wholeError', path`User/DoLogin`, request);
  }

  getUser(request: LoginRequest) {
    return this.server.post('wholeError', path`User/GetUser`, request);
  }

  getUserPermission(userId: number) {
    return this.server.get('wholeError', path`User/GetPermissionByUserID/${userId}`);
  }

  getDashboardPermission(userId: number) {
    return this.server.get('wholeError', path`User/GetDashboardPermissions/${userId}`);
  }

  forgotPassword(request: LoginRequest) {
    return this.server.post('wholeError', path`User/ForgotPassword/`, request);
  }

  getEmployeeByID(employeeId: number | undefined) {
    return this.server.get('wholeError', path`User/GetEmployeeByID/${employeeId}`);
  }

  updateAppUserLog(entry: AppUserLogEntry) {
    return this.server.post('wholeError', path`User/InsAppUserLog`, entry);
  }

  /** Fetches and keeps the dashboard sections that the user may see; gives nothing where that failed. */
  async refreshDashboardPermission(userId: number): Promise<DashboardPermissionRow[] | undefined> {
    const sections = firstList<DashboardPermissionRow>(await this.getDashboardPermission(userId))?.filter(
      isRecord,
    );
    if (!sections || !this.session.isStillOf(userId)) return undefined;
    this.store.set('dashBoardPermissions', sections);
    return sections;
  }

  /** Keeps the user's record on the phone, with a digest in place of the password. */
  saveUserToLocal(user: UserContext) {
    this.store.set('userContext', { ...user, Password: digest(user.Password) });
  }

  /** Keeps the user's rights, and those with a page once more. A row without content is none. */
  saveUserPermission(rows: PermissionRow[]) {
    const rights = rows.filter(isRecord);
    this.store.set('userPermission', rights);
    const pages = rights.filter((row) => row.PageName);
    if (!pages.length) return;
    this.store.set(
      'userPermissionPages',
      pages.map((row) => row.PageName!),
    );
    this.store.set('permissionModulePages', pages);
  }
}

/** The user's record in the answer to a sign-in; nothing where the server answered something else. */
export function userIn(answer: unknown): UserContext | undefined {
  const row = firstRow<UserContext>(answer);
  return row?.UserID == null ? undefined : row;
}

export const digest = (password: string | null | undefined) =>
  password == null ? undefined : bytesToHex(sha256(utf8ToBytes(password)));
