import { TestBed } from '@angular/core/testing';
import { LocalStore } from '../core/local-store';
import { UserContext } from '../core/records';
import { digest, LoginService } from './login-service';

describe('what the phone keeps of a user', () => {
  beforeEach(() => localStorage.clear());

  it('is a digest of the password, not the password', () => {
    TestBed.inject(LoginService).saveUserToLocal({ UserID: 2, Password: 'site' } as UserContext);

    expect(localStorage.getItem('userContext')).not.toContain('site');
    expect(TestBed.inject(LocalStore).get('userContext')?.Password).toBe(digest('site'));
    expect([digest('site') === digest('Site'), digest(null)]).toEqual([false, undefined]);
  });

  it('are all rights, and those with a page once more', () => {
    const store = TestBed.inject(LocalStore);
    const rights = { CanView: 1, CanAdd: 1, CanEdit: 0 };
    const indent = { PageName: 'MaterialPurchaseIndent.aspx', ModuleName: 'Store', ...rights };
    const module = { ModuleName: 'Store', ...rights };
    const save = TestBed.inject(LoginService).saveUserPermission.bind(TestBed.inject(LoginService));

    save([indent, module]);
    save(undefined);
    expect(store.get('userPermission')).toBeUndefined();
    save([module]);
    expect(store.get('userPermission')).toEqual([module]);
    expect(store.get('userPermissionPages')).toEqual(['MaterialPurchaseIndent.aspx']);
    expect(store.get('permissionModulePages')).toEqual([indent]);
  });
});
