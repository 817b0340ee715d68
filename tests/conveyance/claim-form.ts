import type { Locator } from '@playwright/test';
import type { Company } from '../../company/model/company';
import { type App, expect } from '../company-test';
import { button } from '../locators';
import { PUNE, THANE } from '../names';

export const INSERT = 'EmployeeConveyance/InsertEmployeeConveyance';
export const UPDATE = 'EmployeeConveyance/UpdateEmployeeConveyance';
export const APPROVERS = 'EmployeeConveyance/GetNextApproverForConveyance';
export const STEP = 'EmployeeConveyance/ChangeApprovalForConveyance';

/** The form that was opened first: a sent claim opens a second screen above it. */
export const formOf = (app: App) => app.screen('Conveyance').first();

export const field = (form: Locator, label: string) => form.getByLabel(new RegExp(`^${label}(\\s:)?$`));

/** The employee's trip to Nashik that waits for the head of HR, as her list holds it. */
export const waitingClaim = ({ approvals, people }: Company) =>
  approvals.pending(people.supervisor.user.UserID, 'Conveyance')[0];

/** 148 km by car on 5 March 2021. */
export async function enterTrip(app: App) {
  const form = formOf(app);
  await app.pick(form, 'Visit Date', '2021-03-05');
  await app.select(form, 'Select Conveyance Type', 'Project To Project');
  await app.select(form, 'From Project', PUNE);
  await app.select(form, 'Mode Of Transportation', 'Car');
  await chooseDestination(app, THANE);
  await field(form, 'Purpose').fill('Formwork review');
  await expect(field(form, 'Amount')).toHaveValue('1332');
}

/** "To Project" also stands in the field of the claim's type. */
export const chooseDestination = (app: App, project: string) =>
  app.select(formOf(app), /^\s*To Project/, project);

export async function send(app: App, action: 'Submit' | 'Update' = 'Submit') {
  await button(formOf(app), action).click();
  await app.answer(`Are you sure to ${action.toLowerCase()} Conveyance?`);
}

export async function expectFigures(form: Locator, km: string, total: string, amount: string) {
  await expect(field(form, 'KM')).toHaveValue(km);
  await expect(field(form, 'Total KM')).toHaveValue(total);
  await expect(field(form, 'Amount')).toHaveValue(amount);
}
