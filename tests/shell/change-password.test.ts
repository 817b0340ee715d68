import type { Page } from '@playwright/test';
import { PASSWORD } from '../../company/model/people';
import { expect, test } from '../company-test';
import { WRONG } from '../names';

async function change(page: Page, current: string, next: string, confirmation = next) {
  const screen = page.locator('[data-screen="CHANGEPASSWORDPage"]');
  await screen.getByLabel('Current Password').fill(current);
  await screen.getByLabel('New Password', { exact: true }).fill(next);
  await screen.getByLabel('Confirm New Password').fill(confirmation);
  await screen.getByRole('button', { name: 'Change Password' }).click();
}

test('a change that the server demands stays due, and a start begins at the login', async ({ page, app }) => {
  await app.open();
  await app.logIn('farah');
  await app.toast('First Change Your Password');
  await expect(app.screen('CHANGEPASSWORDPage')).toBeVisible();

  await app.open();
  await app.logIn('farah');
  await change(page, PASSWORD, 'better');
  await app.toast('Password Changed Successfully.Please Login with New Password');

  await app.logIn('farah', 'better');
  await expect(app.screen('Tabs1Component')).toBeVisible();
  await app.open();
  await expect(app.screen('Tabs1Component')).toBeVisible();
});

test('a change that fails keeps the user signed in and what he typed', async ({ page, app, company }) => {
  await app.signIn('approver', 'CHANGEPASSWORDPage');
  await change(page, PASSWORD, 'better', 'Better');
  await app.toast('New Password and Confirm Password should be same');
  expect(company.calls('User/ChangeCredential')).toHaveLength(0);

  await change(page, 'wrong', 'better');
  await app.toast(WRONG);
  expect(company.calls('User/ChangeCredential')[0].body).toEqual({
    UserID: 2,
    OldPassword: 'wrong',
    ConfirmPassword: 'better',
    NewPassword: 'better',
  });
  const screen = app.screen('CHANGEPASSWORDPage');
  await expect(screen.getByLabel('New Password', { exact: true })).toHaveValue('better');
  expect(await page.evaluate(() => localStorage.getItem('userContext'))).toContain('Meera');
});

test('a change that got no answer leads to the login, where either password can be tried', async ({
  page,
  app,
  company,
}) => {
  const login = app.screen('LoginPagePage');
  await app.open();
  await app.logIn('farah');
  company.fail('User/ChangeCredential');
  await change(page, PASSWORD, 'better');
  await expect(login.getByRole('alert')).toContainText('log in with your new password');
  company.mend('User/ChangeCredential');
  company.loseAnswer('User/ChangeCredential');
  await app.logIn('farah');
  await change(page, PASSWORD, 'better');
  await expect(login.getByRole('alert')).toContainText('log in with your new password');
  await app.logIn('farah', 'better');
  await expect(app.screen('Tabs1Component')).toBeVisible();
});

test('the screen shows whose password it is', async ({ app, company }) => {
  const { user } = company.people.referrer;
  user.Mobile = '';
  await app.signIn('referrer', 'CHANGEPASSWORDPage');

  const screen = app.screen('CHANGEPASSWORDPage');
  await expect(screen.getByText('Suresh\u00a0Patil-(OSK-0505)', { exact: true })).toBeVisible();
  await expect(screen.getByRole('link')).toHaveText(['suresh.patil@oskra.example']);
  await expect(screen.getByRole('link')).toHaveAttribute('href', 'mailto:Suresh.Patil@oskra.example');
  await expect(screen.locator('img')).toHaveAttribute('src', './assets/img/user.png');
});
