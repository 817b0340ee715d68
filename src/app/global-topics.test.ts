import { TestBed } from '@angular/core/testing';
import { EventBus } from '../core/event-bus';
import { LocalStore } from '../core/local-store';
import { Navigation } from '../core/navigation';
import { Questions } from '../core/questions';
import { UserContext } from '../core/records';
import { DevicePush, PushHandlers } from '../device/push';
import { GlobalTopics } from './global-topics';

describe('pushes', () => {
  let handlers: PushHandlers;
  const push = {
    available: true,
    // Keeps the callbacks that `handlePushes` registers; they are set by the time it returns,
    // because an async function runs at once up to its first await.
    start: async (given: PushHandlers) => void (handlers = given),
    identifiers: vi.fn(async () => ({ userId: 'phone-1', pushToken: 'token' })),
    post: vi.fn(async () => undefined),
  };
  const navigation = { open: vi.fn() };

  beforeEach(() => {
    vi.clearAllMocks();
    localStorage.clear();
    // The object is shared by the tests, and the last one switches it off.
    push.available = true;
    TestBed.configureTestingModule({
      providers: [
        { provide: DevicePush, useValue: push },
        { provide: Navigation, useValue: navigation },
      ],
    });
  });

  it('reach their recipient, are shown while the app is open, and open the notifications', async () => {
    const tell = vi.spyOn(TestBed.inject(Questions), 'tell').mockResolvedValue();
    TestBed.inject(GlobalTopics).handlePushes();

    TestBed.inject(EventBus).publish('sendNotification', 'phone-2', 'Please approve', 'New Approval');
    expect(push.post).toHaveBeenCalledWith({
      headings: { en: 'New Approval' },
      contents: { en: 'Please approve' },
      include_player_ids: ['phone-2'],
      isAppInFocus: true,
      shown: false,
      payload: {
        notificationID: 'phone-2',
        title: 'New Approval',
        body: 'Please approve',
        sound: 'android_sound',
        actionButtons: null,
        rawPayload: 'null',
      },
      displayType: 0,
    });

    const tapAndReceive = () => {
      handlers.received('New Approval', 'Please approve');
      handlers.opened();
    };
    // Nobody is signed in yet, so neither the message nor the tap may have an effect.
    tapAndReceive();
    const store = TestBed.inject(LocalStore);
    store.set('userContext', { UserID: 2, ERPUser: 1, HRMSUser: 0 } as UserContext);
    // There is a user now, but a password change that is due still keeps him out.
    store.set('passwordChangeDue', true);
    tapAndReceive();
    expect(navigation.open).not.toHaveBeenCalled();

    store.set('passwordChangeDue', false);
    tapAndReceive();
    // The code of questions is imported only when needed, so the call comes later. Three pushes
    // were received, yet exactly one is told: the one after admission.
    await vi.waitFor(() => expect(tell.mock.calls).toEqual([['New Approval', 'Please approve']]));
    expect(navigation.open).toHaveBeenCalledWith(expect.objectContaining({ name: 'NotificationComponent' }));

    // The list that is open by then loads again.
    const load = vi.fn();
    // A subscriber makes `publish` return one answer, which tells that the list is open; the count
    // of opened screens therefore stays at one.
    TestBed.inject(EventBus).subscribe('notificationsWanted', load);
    handlers.opened();
    expect(load).toHaveBeenCalledOnce();
    expect(navigation.open).toHaveBeenCalledOnce();

    await vi.waitFor(() =>
      expect(TestBed.inject(LocalStore).get('userOneSignalData')).toEqual({
        userId: 'phone-1',
        pushToken: 'token',
      }),
    );
  });

  it('are dropped where there is no push service', () => {
    push.available = false;
    TestBed.inject(GlobalTopics).handlePushes();
    // The empty array shows that nobody subscribed to the topic.
    expect(TestBed.inject(EventBus).publish('sendNotification', 'phone-2', 'Text', 'Heading')).toEqual([]);
    expect(push.identifiers).not.toHaveBeenCalled();
  });
});
