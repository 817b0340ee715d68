/*
 * Starts the root component with a stored user and watches what it does to the store, the screens
 * and the look-up lists. `start` replaces the device, the navigation and the server, whose one
 * answer function serves both get and post. The tests then play what happens to a running app: a
 * refused user, another sign-in, a returning connection and a long absence. Mocks for navigation
 * and refresh record what the component asks for.
 */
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

const phone = { userId: 'phone-1', pushToken: 'token' };

/** The app of "meera" at its start, whose server answers so. */
function start(answer: () => Promise<unknown>) {
  const push = { available: true, start: async () => undefined, identifiers: async () => phone };
  const navigation = { attach: vi.fn(), setRoot: vi.fn() };
  const refresh = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: DeviceNetwork, useValue: { watch: vi.fn() } },
      { provide: DevicePush, useValue: push },
      { provide: LookUpLists, useValue: { refresh } },
      { provide: Navigation, useValue: navigation },
      { provide: ScreenCode, useValue: { prepare: async () => true } },
      { provide: ServerClient, useValue: { get: answer, post: answer } },
    ],
  });
  // The user has to be stored before the component is created, as its constructor already asks the
  // server about him.
  const store = TestBed.inject(LocalStore);
  store.set('userContext', { UserID: 2, UserName: 'meera', ERPUser: 1, HRMSUser: 0 } as UserContext);
  TestBed.createComponent(MyApp);
  return { navigation, refresh, store };
}

it('still knows how pushes reach the phone after it has signed a user out', async () => {
  const knowsPhone = () => vi.waitFor(() => expect(store.get('userOneSignalData')).toEqual(phone));
  // The refusal is held back until the push ids are stored. The sign-out then clears them with the
  // rest of the store, so finding them again below proves that they were fetched anew.
  const { navigation, store } = start(async () => {
    await knowsPhone();
    return new ErrorReply(404, 'User Not Found');
  });

  await vi.waitFor(() => expect(navigation.setRoot).toHaveBeenCalledWith('LoginPagePage'));
  expect(store.get('userContext')).toBeUndefined();
  await knowsPhone();
});

it.each([
  ['the record', [{ UserID: 2, UserName: 'meera', FirstName: 'Meera' }]],
  ['the refusal', new ErrorReply(404, 'User Not Found')],
])('leaves alone who has signed in elsewhere before %s of the former user arrives', async (_, reply) => {
  // The start asks about the user more than once, so all the waiting answers are collected and
  // released together.
  const answers: (() => void)[] = [];
  const { navigation } = start(() => new Promise((answer) => answers.push(() => answer(reply))));
  const stored = JSON.stringify({ UserID: 9, UserName: 'rohan' });
  // Written past the LocalStore, as another tab of the same browser would do it.
  localStorage.setItem('userContext', stored);

  answers.forEach((answer) => answer());
  // That nothing happens cannot be waited for, so the replies get 50 ms to take effect before the
  // checks.
  await new Promise((done) => setTimeout(done, 50));
  expect(localStorage.getItem('userContext')).toBe(stored);
  expect(navigation.setRoot).not.toHaveBeenCalledWith('LoginPagePage');
});

it('reads its lists anew with the connection that it lacked at its start', async () => {
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const { refresh } = start(async () => (navigator.onLine ? null : new ErrorReply(0)));
  // The lists are requested at the start even offline, but the time of reading is not noted, so
  // they remain due.
  await vi.waitFor(() => expect(refresh).toHaveBeenCalledOnce());
  const comeBack = () => window.dispatchEvent(new Event('online'));
  comeBack();
  // The event alone is not enough while the browser still reports that it is offline.
  expect(refresh).toHaveBeenCalledOnce();
  onLine.mockReturnValue(true);
  comeBack();
  await new Promise((done) => setTimeout(done));
  comeBack();
  // Once at the start and once with the connection. The last return comes right after a reading
  // that was noted, so it adds none.
  expect(refresh).toHaveBeenCalledTimes(2);
  vi.restoreAllMocks();
});

it('reads its lists anew after an hour, but not while something is being entered', async () => {
  const { refresh } = start(async () => null);
  await vi.waitFor(() => expect(refresh).toHaveBeenCalledOnce());
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
  comeBack();
  // One millisecond more than the hour that has to pass since the last reading.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
  const form = document.body.appendChild(document.createElement('form'));
  // Sets the attribute data-takes-entries, which marks a form that is being filled in and holds
  // the reading back.
  form.dataset['takesEntries'] = '';
  comeBack();
  expect(refresh).toHaveBeenCalledOnce();
  form.remove();
  // Leaving a screen checks again whether a reading is due, but only in the next turn, hence the
  // wait below.
  document.dispatchEvent(new Event('ionViewDidLeave'));
  await vi.waitFor(() => expect(refresh).toHaveBeenCalledTimes(2));
  vi.restoreAllMocks();
});
