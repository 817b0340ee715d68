import { refuse } from '../../company/server/replies';
import { type App, expect, posted, test } from '../company-test';
import { cards, tapSegment } from '../locators';
import { WRONG } from '../names';

const INSERT = 'Suggesstion/InsertUserSuggesstion';
const OWN = 'Suggesstion/GetSuggesstionsByUserID';

async function fillIn(app: App, text: string) {
  const screen = app.screen('SuggestionPage');
  const submit = screen.getByRole('button', { name: 'Submit Suggestion' });
  await app.select(screen, 'Select Category', 'Safety at Site');
  await app.select(screen, 'Select Department', 'Projects');
  await expect(submit).toBeDisabled();
  await screen.getByRole('textbox', { name: 'Suggestion' }).fill(text);
  return submit;
}

const choose = (app: App, segment: string) => tapSegment(app.screen('SuggestionPage'), segment);

for (const [role, home] of [
  ['engineer', 'Tabs1Component'],
  ['bothWings', 'Tabs2Component'],
] as const) {
  test(`${role} sends a suggestion, lands on ${home} and finds it again`, async ({ app, company }) => {
    const { UserID, FirstName, LastName, EmpCode } = company.people[role].user;
    await app.signIn(role, 'SuggestionPage');
    await (await fillIn(app, ' Nets at every floor ')).click();
    await app.toast('Thank you for your Suggestion');
    await expect(app.screen('SuggestionPage')).toHaveCount(0);
    expect(posted(company, INSERT)).toEqual([
      {
        SuggesstionCategoryID: 1,
        UserID,
        DepartmentID: 2,
        Remarks: ' Nets at every floor ',
        ActionedUserID: UserID,
      },
    ]);

    await app.screen(home).getByRole('button', { name: 'Profile', exact: true }).click();
    await app.screen('ProfilePage').getByRole('button', { name: 'Suggestions' }).click();
    await choose(app, 'View');
    await expect(cards(app.screen('SuggestionPage'))).toHaveText([
      new RegExp(
        `${FirstName} ${LastName} - ${EmpCode}\\s+Safety at Site\\s+Projects\\s+Nets at every floor`,
      ),
    ]);
  });
}

for (const [name, answer, toast] of [
  ['an error with a body', () => refuse(500, 'The box is full'), 'The box is full'],
  ['an empty body', () => undefined, WRONG],
] as const) {
  test(`${name} thanks nobody and keeps the text`, async ({ app, company, page }) => {
    company.answer(INSERT, answer);
    await app.signIn('employee', 'SuggestionPage');
    const submit = await fillIn(app, ' Nets ');
    await submit.click();
    await app.toast(toast);
    await expect(app.screen('SuggestionPage').getByRole('textbox')).toHaveValue(' Nets ');
    await expect(submit).toBeEnabled();
    await expect(page.getByText('Thank you')).toHaveCount(0);
  });
}

test('every tap on "View" loads again, and what was typed stays', async ({ app, company }) => {
  await app.signIn('engineer', 'SuggestionPage');
  const screen = app.screen('SuggestionPage');
  const submit = await fillIn(app, 'Half a thought');
  expect(company.calls(OWN)).toHaveLength(0);
  await choose(app, 'View');
  await app.toast('No Suggestion Found');

  company.fail(OWN, 500);
  await choose(app, 'View');
  await expect(screen.locator('card-list')).toContainText(WRONG);
  expect(company.calls(OWN)).toHaveLength(2);

  await choose(app, 'Post');
  await expect(screen.getByRole('textbox')).toHaveValue('Half a thought');
  await expect(screen.locator('choice-field').first()).toContainText('Safety at Site');
  await expect(submit).toBeEnabled();
});
