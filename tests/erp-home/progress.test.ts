import type { Page } from '@playwright/test';
import { expect, test } from '../company-test';
import { choice, chosen } from '../locators';
import { WRONG } from '../names';

const project = async (page: Page, name: string) => {
  await page.locator('ion-select').last().click();
  await page.locator('ion-popover').getByText(name).click();
  // The select takes no tap until its list has gone.
  await expect(page.locator('ion-popover')).toHaveCount(0);
};

test('progress status shows each activity, block by block', async ({ app, company, page }) => {
  await app.signIn('bothWings', 'ActivityDelaySnapshot');
  const screen = app.screen('ActivityDelaySnapshot');
  const heading = (name: string) => screen.getByRole('heading', { name });
  const chart = screen.locator('canvas');
  await expect(heading('Excavation')).toBeInViewport();
  await expect(screen.getByText('All blocks are on-time')).toHaveCount(1);
  const asked = () => company.calls('Common/GetProjectsByCompanywiseAndPagewiseUserID')[0]?.path ?? '';
  await expect.poll(asked).toMatch('/1/8/2/undefined');

  const activity = screen.getByRole('button', { name: 'Waterproofing' });
  await activity.click();
  await expect(heading('Waterproofing')).toBeInViewport({ ratio: 1 });
  await expect(activity).toHaveAttribute('aria-current', 'true');

  // Blocks named by numbers keep the order of the reply.
  await project(page, 'City Hospital');
  await expect(heading('Excavation')).toBeInViewport({ ratio: 1 });
  await expect(chart.first()).toHaveAccessibleName('Delay (12: 0, 2: 0, A: 0), Ahead (12: 0, 2: 0, A: 0)');

  company.fail('DailyProgress/GetActivityDelayedByProjects', 500, 'The plan is being revised');
  await project(page, 'Lakeview Towers');
  await app.toast('The plan is being revised');
  await expect(screen.getByRole('heading')).toHaveCount(0);

  company.mend('DailyProgress/GetActivityDelayedByProjects');
  await screen.getByRole('button', { name: WRONG }).click();
  await expect(heading('Excavation')).toBeInViewport({ ratio: 1 });

  company.answer('DailyProgress/GetActivityDelayedByProjects', 'No plan');
  await project(page, 'Metro Line 4');
  await expect(screen.getByRole('heading')).toHaveCount(0);
});

test('figures of a project that is no longer chosen are dropped', async ({ app, company, page }) => {
  const action = 'DailyProgress/GetActivityDelayedByProjects';
  const answerFirst = company.hold(action, { projectId: '101' });
  company.answer(action, ({ args }: { args: { projectId: string } }) => [
    { 'Activity Name': `Slab of ${args.projectId}`, Version: 1, A: 4 },
  ]);
  await app.signIn('approver', 'ActivityDelaySnapshot');
  const screen = app.screen('ActivityDelaySnapshot');
  await expect.poll(() => company.calls(action).length).toBe(1);
  await expect(chosen(screen, 'Select Project')).toContainText('Lakeview Towers');

  // The waiting text covers the choice, which may still have been open.
  await screen.locator('ion-select').dispatchEvent('click');
  await page.locator('ion-popover').getByText('Metro Line 4').dispatchEvent('click');
  await expect(screen.getByRole('heading', { name: 'Slab of 102' })).toBeVisible();
  const late = page.waitForResponse(/GetActivityDelayedByProjects.101/);
  answerFirst();
  await (await late).finished();
  await expect(page.getByText('Loading Delayed Snapshots')).toHaveCount(0);
  await expect(screen.getByRole('heading')).toHaveText(['Slab of 102']);
});

test('milestones of a project that is no longer chosen are dropped', async ({ app, company, page }) => {
  const action = 'DailyProgress/GetActivityPlanningMilestone';
  const answerFirst = company.hold(action, { projectId: '101' });
  company.answer(action, ({ args }: { args: { projectId: string } }) => [
    { ActivityName: `Slab of ${args.projectId}`, PlanStartDate: '2022-03-02' },
  ]);
  await page.clock.setFixedTime('2022-03-02T12:00:00+05:30');
  await app.signIn('approver', 'ActivityPlanningMilestone');
  const screen = app.screen('ActivityPlanningMilestone');
  await project(page, 'Lakeview Towers');
  await expect.poll(() => company.calls(action)).toHaveLength(1);
  await screen.locator('ion-select').dispatchEvent('click');
  await page.locator('ion-popover').getByText('Metro Line 4').dispatchEvent('click');
  await expect(screen.getByText('Slab of 102')).toBeVisible();

  const late = page.waitForResponse(/GetActivityPlanningMilestone.101/);
  answerFirst();
  await (await late).finished();
  await expect(page.getByText('Loading Activities')).toHaveCount(0);
  await expect(screen.getByText('Slab of 102')).toBeVisible();
});

test('own figures show though the projects fail, and a tap on the choice fetches those again', async ({
  app,
  company,
  page,
}) => {
  company.fail('Common/GetProjectsByCompanywiseAndPagewiseUserID');
  await app.signIn('approver', 'ActivityDelaySnapshot');
  const screen = app.screen('ActivityDelaySnapshot');
  await app.toast(WRONG);
  await expect(screen.getByRole('heading', { name: 'Excavation' })).toBeVisible();

  company.answer('Common/GetProjectsByCompanywiseAndPagewiseUserID', []);
  await screen.locator('ion-select').click();
  await expect(page.locator('ion-popover').getByText('No Projects Found')).toBeVisible();
});

test('milestones are narrowed by week or month, activity and block', async ({ app, company, page }) => {
  const action = 'DailyProgress/GetActivityPlanningMilestone';
  const row = (ActivityName: string, SectionName: string, start: string, finish: string, more = {}) => ({
    ActivityName,
    SectionName,
    PlanStartDate: `${start}T00:00:00`,
    PlanFinishDate: `${finish}T00:00:00`,
    ActualStartDate: null,
    Progress: 50,
    ...more,
  });
  company.answer(action, [
    row('Slab', 'Tower B', '2022-02-28', '2022-03-12', { Progress: 120, ActualStartDate: 'on time' }),
    row('Slab', 'Tower A', '2022-03-01', '2022-03-04'),
    row('Plaster', 'Tower C', '2022-03-20', '2022-04-02'),
  ]);
  await page.clock.setFixedTime('2022-03-02T12:00:00+05:30');
  await app.signIn('approver', 'ActivityPlanningMilestone');
  const screen = app.screen('ActivityPlanningMilestone');
  const cards = screen.locator('card-sheet > .card');
  await expect(cards).toHaveCount(0);
  expect(company.calls(action)).toEqual([]);

  await project(page, 'Metro Line 4');
  await expect(cards).toHaveCount(2);
  await expect(cards.first()).toContainText(
    /PSD:- 28\/02\/2022.*PED:- 12\/03\/2022.*ASD:- on time.*AED:- --\/--\/--.*120%/,
  );
  await screen.getByText('Month').click();
  await expect(cards).toContainText(['Tower A', 'Tower C']);
  await screen.getByText('End', { exact: true }).click();
  await expect(cards).toContainText(['Tower B', 'Tower A']);

  const choose = async (field: string, choice: string) => {
    await screen.locator('choice-field').filter({ hasText: field }).click();
    await page.locator('ion-popover').getByText(choice, { exact: true }).click();
    await expect(page.locator('ion-popover')).toHaveCount(0);
  };
  await screen.getByRole('button', { name: 'Filters' }).click();
  await choose('Select Activity', 'Slab');
  await screen.locator('choice-field').filter({ hasText: 'Select Block' }).click();
  await expect(page.locator('ion-popover ion-item')).toHaveText(['All - Blocks', 'Tower A', 'Tower B']);
  await page.locator('ion-popover').getByText('Tower B').click();
  await expect(cards).toHaveCount(2);
  await screen.getByRole('button', { name: 'Apply' }).click();
  await expect(cards).toHaveCount(1);
  await screen.getByText('Week').click();
  await app.toast('Try Removing All Filters');

  // What still narrows another project's milestones shows, though that has no such block.
  company.answer(action, [row('Slab', 'Podium', '2022-03-01', '2022-03-04')]);
  await project(page, 'Lakeview Towers');
  await screen.getByRole('button', { name: 'Filters' }).click();
  await expect(choice(screen, 'Select Block')).toContainText(/Podium.*Tower B/);
  await expect(chosen(screen, 'Select Block')).toHaveText('Tower B');
  await screen.getByRole('button', { name: 'Clear' }).click();
  await expect(cards).toContainText(['Podium']);

  // Those of another project don't stand below the name of this one, and a tap asks for its own again.
  company.fail(action, 500, 'No plan yet');
  await project(page, 'City Hospital');
  await app.toast('No plan yet');
  await expect(cards).toHaveCount(0);
  company.answer(action, [row('Roof', 'Ward 2', '2022-03-01', '2022-03-04')]);
  await screen.getByRole('button', { name: WRONG }).click();
  await expect(cards).toContainText(['Ward 2']);
});
