import { expect, type Locator, type Page } from '@playwright/test';
import { button } from '../locators';

export const ENTRY = 'EmployeeConfirmationComponent';
export const LIST = 'EmployeeConfirmationApprovalComponent';
export const LEVEL_ONE = 'EmployeeConfirmationApprovalDetailsComponent';
export const LEVEL_TWO = 'EmployeeConfirmationApprovalLevelTwoDetailsComponent';

export const EMPLOYEE = 'EmployeeConfirmation/GetEmployeeDetailsByID';
export const ATTENDANCE = 'EmployeeConfirmation/GetEmployeeAttendanceDetailByID';
export const INSERT = 'EmployeeConfirmation/InsertEmployeeConfirmation';
export const PENDING = 'EmployeeConfirmation/GetEmployeeConfirmationApprovalsByUserID';
export const DETAILS = 'EmployeeConfirmation/GetEmployeeConfirmationDetailsByID';
export const FIRST_UPDATE = 'EmployeeConfirmation/UpdateEmployeeConfirmation';
export const LATER_UPDATE = 'EmployeeConfirmation/UpdateEmployeeConfirmationForMobileApp';

export const save = (screen: Locator) => button(screen, 'Save').click();

/** Types into the field that "Add Tasks" has added and given the focus. */
export async function addTask(entry: Locator, text: string) {
  const fields = entry.getByLabel('Enter Task');
  const before = await fields.count();
  await button(entry, 'Add Tasks').click();
  await expect(fields.nth(before)).toBeFocused();
  await fields.nth(before).fill(text);
}

export const unfold = (review: Locator, heading: string) =>
  review.getByRole('button', { name: heading }).click();

/** The stepper of a task or of a parameter. */
export const rating = (review: Locator, text: string) =>
  review.locator('[role=group], tr').filter({ hasText: text }).locator('rating-stepper');

export async function step(review: Locator, text: string, by: number) {
  const sign = button(rating(review, text), by > 0 ? 'Raise rating' : 'Lower rating');
  for (let taps = 0; taps < Math.abs(by); taps++) await sign.click();
}

export async function toggleTrainings(page: Page, review: Locator, ...names: string[]) {
  await review.locator('multi-choice-field').click();
  const list = page.locator('ion-modal');
  for (const name of names) await list.getByText(name).click();
  await button(list, 'OK').click();
  await expect(list).toHaveCount(0);
}
