import type { Locator } from '@playwright/test';
import { type App, expect } from '../company-test';

export const field = (screen: Locator, name: string) => screen.getByRole('textbox', { name });
export const tap = (screen: Locator, name: string) => screen.getByRole('button', { name }).click();

export async function save(app: App, form: Locator) {
  await tap(form, 'Save');
  await app.answer('Are you sure');
  await expect(form).toHaveCount(0);
}
