import { TestBed } from '@angular/core/testing';
import { UserContext } from '../../core/records';
import { CommonService } from '../../services/common-service';
import { Notifier } from './notify-users';

it('names a colleague who has no last name', () => {
  const insertMobileAppNotificationLog = vi.fn(async () => null);
  TestBed.configureTestingModule({
    providers: [{ provide: CommonService, useValue: { insertMobileAppNotificationLog } }],
  });
  const asha = { UserID: 7, FirstName: 'Asha', LastName: null as unknown } as UserContext;
  TestBed.inject(Notifier).notifyUsers(asha, { UserID: 3, PlayerID: null }, 'has applied Leave', 'Leave');
  expect(insertMobileAppNotificationLog).toHaveBeenCalledWith(
    expect.objectContaining({ NotificationContent: 'Asha has applied Leave' }),
  );
});
