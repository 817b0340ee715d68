// What the tests of several areas look for on a screen.
import { expect, type Locator } from '@playwright/test';

export const button = (screen: Locator, name: string | RegExp) =>
  screen.getByRole('button', { name, exact: true });

export const tap = (screen: Locator, name: string | RegExp) => button(screen, name).click();

/** A text field, by how its label begins: a star or a colon may follow. */
export const field = (screen: Locator, label: string) =>
  screen.getByRole('textbox', { name: new RegExp(`^${label.replace(/[()]/g, '\\$&')}`) });

export const choice = (screen: Locator, label: string | RegExp) =>
  screen.locator('choice-field').filter({ hasText: label });

/** What a choice shows, without the entries of its closed list. */
export const chosen = (screen: Locator, label: string) => choice(screen, label).locator('.select-text');

/** The cards of a list, in their order. */
export const cards = (screen: Locator) => screen.locator('card-sheet > .card');

export const tappableCards = (screen: Locator) => screen.locator('card-sheet > .tappable');

export const card = (screen: Locator, text: string) => screen.locator('.card').filter({ hasText: text });

export const tapSegment = (screen: Locator, text: string) =>
  screen.locator('ion-segment-button', { hasText: text }).click();

export const pullDown = (screen: Locator) => screen.locator('ion-refresher').dispatchEvent('ionRefresh');

/** So many stored pictures of a screen have come from the server. */
export async function expectPictures(screen: Locator, count: number) {
  const loaded = (pictures: HTMLImageElement[]) =>
    pictures.filter(({ src, naturalWidth }) => naturalWidth && src.includes('/UploadedFiles/')).length;
  await expect.poll(() => screen.locator('file-picture img').evaluateAll(loaded)).toBe(count);
}
