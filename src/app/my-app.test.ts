import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { LocalStore } from '../core/local-store';
import { Navigation } from '../core/navigation';
import { UserContext } from '../core/records';
import { ErrorReply } from '../core/reply';
import { ScreenCode } from '../core/screen-code';
import { ServerClient } from '../core/server-client';
import { DeviceNetwork } from '../device/network';
import { DevicePush } from '../device/push';
import { LookUpLists } from './look-up-lists';
import { MyApp } from './my-app';

it('still knows how pushes reach the phone after it has signed a user out', async () => {
  const ids = { userId: 'phone-1', pushToken: 'token' };
  const push = { available: true, start: async () => undefined, identifiers: async () => ids };
  const navigation = { attach: vi.fn(), setRoot: vi.fn() };
  const knowsPhone = () => vi.waitFor(() => expect(store.get('userOneSignalData')).toEqual(ids));
  const refuse = async () => {
    await knowsPhone();
    return new ErrorReply(404, 'User Not Found');
  };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: DeviceNetwork, useValue: { watch: vi.fn() } },
      { provide: DevicePush, useValue: push },
      { provide: LookUpLists, useValue: { refresh: vi.fn() } },
      { provide: Navigation, useValue: navigation },
      { provide: ScreenCode, useValue: { prepare: vi.fn() } },
      { provide: ServerClient, useValue: { get: refuse, post: refuse } },
    ],
  });
  const store = TestBed.inject(LocalStore);
  store.set('userContext', { UserID: 2, UserName: 'meera' } as UserContext);
  TestBed.createComponent(MyApp);

  await vi.waitFor(() => expect(navigation.setRoot).toHaveBeenCalledWith('LoginPagePage'));
  expect(store.get('userContext')).toBeUndefined();
  await knowsPhone();
});
