/*
 * Checks which root screen Session derives from the stored user record and the password flag. Each
 * case writes both to LocalStore before Session is asked.
 */
import { TestBed } from '@angular/core/testing';
import { LocalStore } from './local-store';
import { UserContext } from './records';
import { Session } from './session';

const user = (ERPUser?: unknown, HRMSUser?: unknown) => ({ UserID: 2, ERPUser, HRMSUser }) as UserContext;

describe('the first screen', () => {
  beforeEach(() => localStorage.clear());

  // HRMSUser has to be one or zero even when ERPUser is one: user(1) leaves it undefined and ends
  // at the login. A due change of password overrides the home.
  it.each([
    [undefined, false, 'LoginPagePage'],
    [user(1, 0), false, 'Tabs1Component'],
    [user('1', true), false, 'Tabs1Component'],
    [user(false, '1'), false, 'Tabs2Component'],
    [user(0, 0), false, 'LoginPagePage'],
    [user(1), false, 'LoginPagePage'],
    [user(1, 0), true, 'CHANGEPASSWORDPage'],
  ])('of %o, change of password due: %s', (record, changeDue, screen) => {
    const store = TestBed.inject(LocalStore);
    store.set('userContext', record);
    store.set('passwordChangeDue', changeDue);
    expect(TestBed.inject(Session).firstScreen()).toBe(screen);
  });
});
