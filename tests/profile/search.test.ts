import { type App, expect, test } from '../company-test';
import { WRONG } from '../names';

const SEARCH = 'User/GetEmployeeBySearchCriteria';

async function openSearch(app: App) {
  await app.signIn('employee', 'ProfilePage');
  await app.screen('ProfilePage').getByRole('button', { name: 'Search' }).click();
  const screen = app.screen('ViewSearchResult');
  return {
    screen,
    input: screen.getByRole('searchbox', { name: 'EmployeeName / EmpCode' }),
    names: screen.locator('.card h2'),
  };
}

test('three letters find a colleague, whose card stays when the next search finds nobody', async ({
  app,
  company,
}) => {
  const { screen, input, names } = await openSearch(app);
  await expect(input).toBeFocused();
  await input.pressSequentially('mee');
  await expect(names).toHaveText(['Meera Kulkarni']);
  await expect(screen.getByAltText('Username')).toHaveAttribute('src', '/EmployeeInfo/502/Meera.png');
  await expect(screen.getByRole('link').first()).toHaveAttribute(
    'href',
    'mailto:Meera.Kulkarni@oskra.example',
  );
  await expect(screen.getByRole('link').last()).toHaveAttribute('href', 'tel:9820010002');

  await input.fill('mee/ ');
  await app.toast('No Data Found');
  await expect(screen).toContainText('Showing results : mee/');
  await expect(names).toHaveText(['Meera Kulkarni']);

  await input.fill('me');
  await expect(names).toHaveCount(0);
  expect(company.calls(SEARCH).map(({ args }) => args.text)).toEqual(['mee', 'mee/']);
});

test('a failed search empties the cards and says so', async ({ app, company }) => {
  const { screen, input, names } = await openSearch(app);
  await input.fill('0506');
  await expect(names).toHaveText(['Arjun Pawar']);
  company.fail(SEARCH, 500);
  await input.fill('0507');
  await expect(screen).toContainText(WRONG);
  await expect(names).toHaveCount(0);
});

test('a reply to an earlier text changes nothing', async ({ app, company, page }) => {
  const { screen, input, names } = await openSearch(app);
  const release = company.hold(SEARCH);
  await input.fill('zzz');
  await input.fill('mee');
  await input.fill('me');
  const answered = page.waitForEvent('requestfinished', (request) => request.url().endsWith('/mee'));
  release();
  await answered;
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
  );
  expect(await names.count()).toBe(0);
  expect(await page.getByText('No Data Found').count()).toBe(0);

  company.answer(SEARCH, [
    { EmployeeName: 'Asha', EmailID: '', ContactNo: null, ImageInfoPath: '7/new #1?.png' },
    { EmployeeName: 'Ashok', EmailID: '', ContactNo: '' },
  ]);
  await input.fill('ash');
  await expect(screen.getByAltText('Username').first()).toHaveAttribute(
    'src',
    '/EmployeeInfo/7/new%20%231%3F.png',
  );
  await expect(screen.getByAltText('Username').last()).toHaveAttribute('src', './assets/img/user.png');
  await expect(screen.locator('contact-link')).toHaveCount(1);
  await expect(screen.getByRole('link')).toHaveCount(0);
});
