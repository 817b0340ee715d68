import type { Locator } from '@playwright/test';
import { serverDay } from '../../company/model/clock';
import type { Company } from '../../company/model/company';
import { type App, expect, transaction } from '../company-test';
import { button } from '../locators';

export const INSERT = 'PlantMachinery/InsertOperatorLogBook';
export const UPDATE = 'PlantMachinery/UpdateOperatorLogBook';
export const STATUS = 'Common/ChangeApprovalStatus';

/** The seeded log books by what has become of them. */
export const CODES = {
  approved: 'LOG/2026/0301',
  pending: 'LOG/2026/0302',
  draft: 'LOG/2026/0303',
  inThane: 'LOG/2026/0305',
  approversOwn: 'LOG/2026/0306',
};

export const daysAgo = (days: number) => serverDay(-days);
export const choice = (screen: Locator, label: string) =>
  screen
    .locator('choice-field')
    .filter({ has: screen.page().getByText(label, { exact: true }) })
    .locator('.select-text');
export const section = (screen: Locator, heading: string) =>
  screen.locator('fold-section').filter({ has: screen.page().locator('.heading', { hasText: heading }) });
export const unfold = (screen: Locator, heading: string) =>
  section(screen, heading).locator('.heading').click();

/** Opens the engineer's draft in the form, as the list does. */
export async function openDraft(app: App, company: Company) {
  const { ProgramRowID, ProjectID, EntityID } = transaction(company, CODES.draft);
  await app.signIn('engineer', 'OperatorLogBook', { LogBook: { ProgramRowID, ProjectID, EntityID } });
  return app.screen('OperatorLogBook');
}

export async function chooseMachine(app: App, day: string, category: string, machine: string) {
  const form = app.screen('OperatorLogBook');
  await app.pick(form, 'Select Date', day);
  await app.select(form, 'Select Equipment Category', category);
  await app.select(form, 'Select Equipment Name', machine);
}

/** Completes the form of a chosen machine: Ramesh Yadav, from 08:00 to 17:30. */
export async function enterShift(app: App) {
  const form = app.screen('OperatorLogBook');
  await app.suggest(form, 'Day Shift', 'yad', 'Ramesh Yadav');
  await app.pick(form, 'Start Time', '08:00');
  await app.pick(form, 'End Time', '17:30');
}

export async function pickTimes(app: App, editor: Locator, from: string, to: string) {
  await app.pick(editor, 'From Time', from);
  await app.pick(editor, 'To Time', to);
}

export async function saveRow(editor: Locator) {
  await button(editor, 'Save').click();
  await expect(editor).toHaveCount(0);
}

/** Opens the editor of a new work row and fills what it must have. */
export async function beginWork(app: App, description: string, from: string, to: string) {
  const editor = app.screen('WMLogBook');
  await button(section(app.screen('OperatorLogBook'), 'Work-'), 'ADD').click();
  await app.suggest(editor, 'Work Description', description[0], description);
  await pickTimes(app, editor, from, to);
  return editor;
}

export async function saveDraft(app: App) {
  await button(app.screen('OperatorLogBook'), 'Draft Save').click();
  await app.answer('Are you sure to Draft Save Operator Logbook?');
}

export async function submit(app: App) {
  await button(app.screen('OperatorLogBook'), 'Submit').click();
  await app.answer('Are you sure to submit Operator Log Book?', 'OK');
}

/** Two other labels of the breakdown's editor hold the word "Type". */
export const chooseType = (app: App, type: string) =>
  app.select(app.screen('BreakdownDetails').locator('.pair').first(), 'Type', type);
