import { expect, test } from '../company-test';
import { chosen } from '../locators';
import { WRONG } from '../names';
import { PROJECTS, quality, rowOf, safety } from './steps';

const ROUTINES = 'Safety/RoutineCheckList/GetRoutineCheckList';

for (const [list, action, nothing] of [
  [safety.list, safety.calls.rows, 'No Site Observations found'],
  [quality.list, quality.calls.rows, 'No Site Observations found'],
  [safety.ncList, safety.calls.ncRows, 'No Safety NC found'],
  [quality.ncList, quality.calls.ncRows, 'No NC Quality Found'],
  ['ViewRoutineChecklist', ROUTINES, 'No Routine Checklist Found'],
]) {
  test(`${list} shows only the cards of the chosen project`, async ({ app, company }) => {
    await app.signIn('approver', list);
    const screen = app.screen(list);
    const cards = screen.locator('card-sheet > .card.tappable');
    await expect(cards.first()).toBeVisible();
    company.fail(action, 500, { Message: 'An error has occurred.' });
    await app.select(screen, 'Select Project', 'Metro Line 4, Thane');
    await expect(screen.getByText(WRONG)).toBeVisible();
    await expect(cards).toHaveCount(0);

    company.mend(action);
    await app.select(screen, 'Select Project', 'City Hospital, Nashik');
    await app.toast(nothing);
    expect(company.calls(action).map(({ args }) => args['projectId'])).toEqual(['101', '102', '103']);
  });
}

test("the user's only project takes the place of his own, with its cards", async ({ app, company }) => {
  company.answer(PROJECTS, [company.projects[1]]);
  await app.signIn('approver', safety.list);
  const screen = app.screen(safety.list);
  await expect(chosen(screen, 'Select Project')).toHaveText('Metro Line 4, Thane');
  await expect(screen.locator('card-sheet > .card')).toHaveText([/SO\/S\/7007/]);
  expect(company.calls(safety.calls.rows)).toHaveLength(2);
});

test('a card offers what can be done with it', async ({ app }) => {
  await app.signIn('approver', safety.list);
  for (const [id, marks] of [
    [safety.ids.plain, ['Edit']],
    [safety.ids.open, ['Status : Open', 'Close NC']],
    [safety.ids.inProcess, ['Status : In Process', 'Close NC']],
    [safety.ids.closed, ['Status : Close']],
  ] as const) {
    await expect(rowOf(app, safety.list, id).locator('.pill, .link')).toHaveText([...marks]);
  }

  await app.open(safety.ncList);
  const pencil = (id: number) => rowOf(app, safety.ncList, id).locator('.pill app-icon');
  await expect(rowOf(app, safety.ncList, safety.ncs.own).locator('.pill')).toHaveText([
    'Open',
    'Creator',
    'Responsible',
  ]);
  await expect(pencil(safety.ncs.own)).toHaveCount(1);
  await expect(pencil(safety.ncs.closed)).toHaveCount(0);
  await expect(rowOf(app, safety.ncList, 8012)).toContainText('The inspection tag is valid');
});
