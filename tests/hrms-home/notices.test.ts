import { expect, test } from '../company-test';
import { tapSegment } from '../locators';

test('opens an announcement or a piece of news from the home', async ({ app }) => {
  await app.signIn('employee');
  const home = app.screen('Tabs2Component');
  await expect(home.getByRole('button', { name: 'Holiday list' })).toBeHidden();
  await home.getByRole('button', { name: 'Medical check-up' }).click();
  const announcement = app.screen('AnnouncementDetailPage');
  await expect(announcement).toContainText('The doctor visits the head office');
  await announcement.getByRole('button', { name: 'Back' }).click();

  await tapSegment(home, 'News');
  await home.getByRole('button', { name: 'Metro Line 4 reaches Thane' }).click();
  await expect(app.screen('NewsDetail')).toContainText('The last girder was set');
});

test('shows formatted text without its scripts, and opens links outside', async ({
  app,
  company,
  context,
  page,
}) => {
  const notice = {
    ID: 5,
    ShortTitle: 'Bus',
    DetailedDescription: `<b>First</b> <img src="x" onerror="document.title = 'run'">
      <a href="/timetable">timetable</a> <a href="javascript:document.title = 'run'">trap</a>`,
  };
  await context.route(/\/(x|timetable)$/, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  company.answer('Dashboard/GetAnnouncementORNewsByEmployeeID', { Table: [notice] });
  company.answer('Dashboard/GetAnnouncementById', [[notice]]);
  await app.signIn('employee', 'AnnouncementPage');
  const list = app.screen('AnnouncementPage');
  await expect(list.locator('b')).toHaveText('First');
  await list.getByRole('button', { name: 'Bus' }).click();

  const detail = app.screen('AnnouncementDetailPage');
  await detail.getByText('trap').click();
  const outside = context.waitForEvent('page');
  await detail.getByText('timetable').click();
  expect((await outside).url()).toContain('/timetable');
  await expect(detail).toBeVisible();
  await expect(page).not.toHaveTitle('run');
});
