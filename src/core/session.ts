import { inject, Injectable } from '@angular/core';
import { LocalStore, StoredKey } from './local-store';
import { UserContext } from './records';
import { isOne, isZero, sameId } from './reply';

const OWN_KEYS: StoredKey[] = [
  'userContext',
  'passwordChangeDue',
  'userPermission',
  'userPermissionPages',
  'permissionModulePages',
  'dashBoardPermissions',
];

/** Who is signed in: whoever's record the phone holds. */
@Injectable({ providedIn: 'root' })
export class Session {
  private readonly store = inject(LocalStore);

  user(): UserContext | undefined {
    return this.store.get('userContext');
  }

  /**
   * Whether what was asked for this user, or for nobody (0), may still be kept: somebody else may have signed in
   * meanwhile, in another tab, too.
   */
  isStillOf(userId: number): boolean {
    return this.records().every((user) => sameId(user?.UserID ?? 0, userId));
  }

  /** The same for an answer that also concerns the password. */
  isStill({ UserID, Password }: UserContext): boolean {
    return this.isStillOf(UserID) && this.records().every((user) => user?.Password === Password);
  }

  private records() {
    return [this.user(), this.store.getStored('userContext')];
  }

  /** Whether somebody is past the login, and past a change of password that the server wants first. */
  isAdmitted(): boolean {
    return this.firstScreen() === homeOf(this.user());
  }

  /** The root of the stack for whoever is signed in. */
  firstScreen(): 'LoginPagePage' | 'CHANGEPASSWORDPage' | HomeScreen {
    if (this.store.get('passwordChangeDue')) return 'CHANGEPASSWORDPage';
    return homeOf(this.user()) ?? 'LoginPagePage';
  }

  /** Forgets the user and all that he was allowed to do. */
  end(...more: StoredKey[]) {
    this.store.remove(...OWN_KEYS, ...more);
  }
}

type HomeScreen = 'Tabs1Component' | 'Tabs2Component';

/** The home screen of a user's wing; none when the record names no wing. */
export function homeOf(user: UserContext | undefined): HomeScreen | undefined {
  if (!user) return undefined;
  if (isOne(user.ERPUser) && (isOne(user.HRMSUser) || isZero(user.HRMSUser))) return 'Tabs1Component';
  if (isZero(user.ERPUser) && isOne(user.HRMSUser)) return 'Tabs2Component';
  return undefined;
}
