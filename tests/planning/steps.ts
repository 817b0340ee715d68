import type { Locator } from '@playwright/test';
import type { Company } from '../../company/model/company';

export const [PUNE, THANE, NASHIK] = [
  'Lakeview Towers, Pune',
  'Metro Line 4, Thane',
  'City Hospital, Nashik',
];
export const WRONG = 'Something Went Wrong';

export const cards = (screen: Locator) => screen.locator('card-sheet > .card');
export const field = (screen: Locator, name: string) =>
  screen.getByRole('textbox', { name: new RegExp(`^${name}`) });

/** What a select shows as chosen. */
export const chosen = (screen: Locator, label: string) =>
  screen.locator('choice-field').filter({ hasText: label }).locator('.select-text');

/** The values in the address of each request so far: "101/3/2". */
export const asked = (company: Company, action: string) =>
  company.calls(action).map(({ args }) => Object.values(args).join('/'));
