import type { Locator } from '@playwright/test';
import { type App, expect } from '../company-test';
import { tap } from '../locators';

export async function save(app: App, form: Locator) {
  await tap(form, 'Save');
  await app.answer('Are you sure');
  await expect(form).toHaveCount(0);
}
