import type { Locator } from '@playwright/test';
import { expect, test } from '../company-test';

const UNREAD = '#aba3a3';
const READ = 'plain';

const colors = (list: Locator) =>
  list
    .locator('.card')
    .evaluateAll((cards) =>
      cards.map((card) =>
        card.matches('.tinted') ? getComputedStyle(card).getPropertyValue('--tint').toLowerCase() : 'plain',
      ),
    );

test('reading the notifications marks them as read and empties the bell', async ({ app, company }) => {
  await app.signIn('approver');
  const unread = app.screen('Tabs1Component').locator('#notifications-badge');
  await expect(unread).toHaveText('2');
  await app.screen('Tabs1Component').getByRole('button', { name: 'Notifications' }).click();

  const list = app.screen('NotificationComponent');
  await expect(list.locator('.card').last()).toHaveText(/New MRIS Approval.*Arjun Pawar has filled MRIS/s);
  expect(await colors(list)).toEqual([UNREAD, UNREAD, READ]);

  await list.getByRole('button', { name: 'Back' }).click();
  await expect(list).toHaveCount(0);
  await expect(unread).toHaveText('0');
  expect(company.calls('NotificationLog/UpdateMobileAppNotificationLog')[0].body).toEqual({
    ID: '59,58',
    UserID: 2,
  });
});

test('the list closes also when nothing can be marked as read', async ({ app, company }) => {
  company.answer('NotificationLog/GetMobileAppNotificationLog', [
    { ID: 57, IsPending: true, NotificationCategory: 'New Leave Approval' },
  ]);
  company.fail('NotificationLog/UpdateMobileAppNotificationLog');
  await app.signIn('approver', 'NotificationComponent');

  const list = app.screen('NotificationComponent');
  await expect(list.getByText('New Leave Approval')).toBeVisible();
  await list.getByRole('button', { name: 'Back' }).click();
  await expect(list).toHaveCount(0);
  expect(company.calls('NotificationLog/UpdateMobileAppNotificationLog')[0].body.ID).toBe(57);
});

test('says when there are none', async ({ app, company }) => {
  await app.signIn('engineer', 'NotificationComponent');
  await app.toast('No Notification found !!');

  await app.screen('NotificationComponent').getByRole('button', { name: 'Back' }).click();
  await expect(app.screen('NotificationComponent')).toHaveCount(0);
  expect(company.calls('NotificationLog/UpdateMobileAppNotificationLog')).toHaveLength(0);
});
