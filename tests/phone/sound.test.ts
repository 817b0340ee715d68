import { expect } from '../company-test';
import { WRONG } from '../names';
import { test } from './phone';

const DEVICES = '/outside/push/devices';

test('the push service is told of the sound; where it cannot be, the choice goes back', async ({
  app,
  company,
  phone,
}) => {
  await app.open();
  await phone.isRegistered();
  await app.logIn('arjun');
  await app.screen('Tabs1Component').getByRole('button', { name: 'Profile', exact: true }).click();
  const sound = app.screen('ProfilePage').getByRole('switch');
  const told = () => company.calls(DEVICES).flatMap(({ body }) => body.sound ?? []);

  company.fail(DEVICES, 500);
  await sound.click();
  await app.toast(WRONG);
  await expect(sound).toBeChecked();
  expect(await phone.stored('notificationSound')).toBeNull();

  company.mend(DEVICES);
  await sound.click();
  await expect.poll(told).toEqual([false, false]);
  await expect(sound).not.toBeChecked();
  expect(await phone.stored('notificationSound')).toEqual({ status: false });
  expect(phone.statusBar.color).toBe('#FF92A0');
});
