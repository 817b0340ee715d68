// What the tests of several areas look for on a screen.
import type { Locator } from '@playwright/test';

export const button = (screen: Locator, name: string | RegExp) =>
  screen.getByRole('button', { name, exact: true });

export const card = (screen: Locator, text: string) => screen.locator('.card').filter({ hasText: text });

export const tapSegment = (screen: Locator, text: string) =>
  screen.locator('ion-segment-button', { hasText: text }).click();

export const pullDown = (screen: Locator) => screen.locator('ion-refresher').dispatchEvent('ionRefresh');
