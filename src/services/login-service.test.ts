import { TestBed } from '@angular/core/testing';
import { LocalStore } from '../core/local-store';
import { UserContext } from '../core/records';
import { ErrorReply } from '../core/reply';
import { ServerClient } from '../core/server-client';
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
    const service = TestBed.inject(LoginService);

    service.saveUserPermission([indent, null as never, module]);
    expect(store.get('userPermission')).toEqual([indent, module]);
    service.saveUserPermission([module]);
    expect(store.get('userPermission')).toEqual([module]);
    expect(store.get('userPermissionPages')).toEqual(['MaterialPurchaseIndent.aspx']);
    expect(store.get('permissionModulePages')).toEqual([indent]);
  });

  it('are the rights that he had, where new ones do not arrive', async () => {
    const answer = vi.fn(async (): Promise<unknown> => new ErrorReply(0));
    TestBed.configureTestingModule({ providers: [{ provide: ServerClient, useValue: { get: answer } }] });
    const store = TestBed.inject(LocalStore);
    const { rights } = TestBed.inject(LoginService);
    store.set('userContext', { UserID: 2 } as UserContext);
    const row = { ModuleName: 'Store', CanView: 1, CanAdd: 1, CanEdit: 0 };

    expect(await rights.load(2)).toBe('failed');
    answer.mockResolvedValueOnce([[row]]);
    expect(await rights.load(2)).toBe('there');
    expect(await rights.load(2)).toBe('there');
    expect(store.get('userPermission')).toEqual([row]);
  });

  it('are not the rights of who was signed in before, in another tab or here', async () => {
    const answer = async () => [[{ ModuleName: 'Store', SectionName: 'Summary' }]];
    TestBed.configureTestingModule({ providers: [{ provide: ServerClient, useValue: { get: answer } }] });
    TestBed.inject(LocalStore).set('userContext', { UserID: 2 } as UserContext);
    const service = TestBed.inject(LoginService);
    localStorage.setItem('userContext', '{"UserID":9}');

    await service.rights.load(2);
    await service.refreshDashboardPermission(2);
    expect(Object.keys(localStorage)).toEqual(['userContext']);
  });
});
