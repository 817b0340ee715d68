import { expect, posted, test } from '../company-test';

test('a forgotten password is asked for once, and the answer is shown', async ({ app, company }) => {
  await app.signIn('approver', 'ForgotPassword');
  const screen = app.screen('ForgotPassword');
  const button = screen.getByRole('button', { name: 'Reset Password' });
  await expect(button).toBeDisabled();

  await screen.getByRole('textbox', { name: 'Username' }).fill('nobody');
  await button.dblclick();
  await app.toast('User Not Found');
  await expect(screen).toHaveCount(0);
  expect(posted(company, 'User/ForgotPassword')).toEqual([
    { UserName: 'nobody', Password: null, PlayerId: null, PostToken: null },
  ]);
});

test('a picture fills the screen until it is closed', async ({ page, app }) => {
  const picture = page.waitForResponse(/site%20photo/);
  await app.signIn('approver', 'ImageModal', { imageData: '/UploadedFiles/site photo.png' });
  expect((await picture).status()).toBe(200);

  const screen = app.screen('ImageModal');
  expect(await screen.getByRole('img', { name: 'Photo' }).boundingBox()).toEqual({
    x: 0,
    y: 0,
    width: 390,
    height: 844,
  });
  await screen.getByRole('button', { name: 'Close' }).click();
  await expect(screen).toHaveCount(0);
});

test('the welcome tells what waits for approval, and closes by itself', async ({ page, app, company }) => {
  company.answer('Dashboard/GetApprovalCountsForERP', {
    Table: [
      { PageName: 'Indent', Count: 2 },
      { PageName: 'No such page', Count: 5 },
    ],
  });
  company.answer('Dashboard/GetApprovalCountByUserID', {
    Table: [{ leavecount: 1, MissedPunchCount: 2, OnDutyCount: 0, ConveyanceCount: 5 }],
  });
  await page.clock.install({ time: new Date('2026-03-02T16:30:00+05:30') });
  await app.signIn('approver', 'WelcomeModalPage');

  const screen = app.screen('WelcomeModalPage');
  await expect(screen.getByRole('heading')).toHaveText('Good Afternoon, MeeraWelcome Back!!');
  await expect(screen.getByText('You have 7 Approvals in ERP')).toBeVisible();
  await expect(screen.getByText('You have 3 Approvals in HRMS')).toBeVisible();
  await page.clock.runFor(3000);
  await expect(screen).toHaveCount(0);
});

test('the phone’s back button closes the screen, and the home stays', async ({ page, app }) => {
  await app.signIn('approver');
  await app.screen('Tabs1Component').getByRole('button', { name: 'Notifications' }).click();
  const screen = app.screen('NotificationComponent');
  await screen.locator('.card').first().click({ trial: true });

  // One press only: in a browser a second one leaves the app.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect(screen).toHaveCount(0);
  await expect(app.screen('Tabs1Component')).toBeVisible();
});
