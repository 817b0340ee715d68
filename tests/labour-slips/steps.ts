import type { Locator } from '@playwright/test';
import type { Company } from '../../company/model/company';
import { type App, expect } from '../company-test';
import { button, field } from '../locators';
import { PUNE } from '../names';

export const FORM = 'DLSTransactionNew';
export const EDITOR = 'DLSDetailFormNew';
export const ADD = 'DepartmentLabour/AddDepartmentalLabourSlip';
export const UPDATE = 'DepartmentLabour/UpdateDepartmentalLabourSlip';
export const ROWS = 'DepartmentLabour/GetDepartmentLabourSlipApprovalDetails';
export const APPROVERS = 'Common/GetNextApprover';
export const STATUS = 'Common/ChangeApprovalStatus';
export const ADDED = 'Dept. Labour Slip Added Successfully';
export const DUPLICATE = 'Duplicate Slip Number Found. Please enter correct Slip Number';

export const counts = (form: Locator) => form.locator('dd');

/** The slip of this paper number. */
export const slipOf = (company: Company, number: number) =>
  company.approvals.all('Daily Departmental LabourSlip').find(({ fields }) => fields['SlipNo'] === number)!;

/** Opens a stored slip in a form, as its creator. */
export async function openStored(app: App, company: Company, number: number, screen = FORM, changes = {}) {
  const EditTransaction = { ...company.approvals.row(slipOf(company, number)), StateID: 1, ...changes };
  await app.signIn('engineer', screen, { EditTransaction });
  return app.screen(screen);
}

export async function enterNumber(form: Locator, number: string) {
  await field(form, 'Slip Number').fill(number);
  await field(form, 'Slip Number').blur();
}

/** Fills a new slip in Pune as far as its party. */
export async function startSlip(app: App, number = '1010') {
  const form = app.screen(FORM);
  await app.select(form, 'Select Project', PUNE);
  await app.select(form, 'Select Issue Slip Range', '1001-1100');
  await enterNumber(form, number);
  return form;
}

/** Fills what a row requires: a gang from nine to six, with an hour of lunch. */
export async function fillRow(app: App, editor: Locator, type = 'Mason (Skilled)', number = '5') {
  await app.select(editor, 'Labour Type', type);
  await field(editor, 'Number').fill(number);
  await app.pick(editor, 'Start Time', '09:00');
  await app.pick(editor, 'End Time', '18:00');
  await app.select(editor, 'Lunch Hours', '1 hours');
  await app.select(editor, 'Location', 'Tower A, 7th Floor');
  await app.select(editor, 'Activity Category', 'Masonry');
  await field(editor, 'Activity Category Details').fill('Parapet');
}

export async function handBack(editor: Locator) {
  await button(editor, 'Add Detail').click();
  await expect(editor).toHaveCount(0);
}

export async function addRow(app: App, type?: string, number?: string) {
  await button(app.screen(FORM), 'Add Detail').click();
  await fillRow(app, app.screen(EDITOR), type, number);
  await handBack(app.screen(EDITOR));
}

export async function send(app: App, form: Locator, how: 'Submit' | 'Draft Save' | 'Update') {
  await button(form, how).click();
  await app.answer(
    `Are you sure to ${how === 'Draft Save' ? how : how.toLowerCase()} Departmental Labour Slip?`,
  );
}
