import { expect, Page } from '@playwright/test';
import axe from 'axe-core';
import { test } from '../company-test';

/** What axe finds serious, and what is too small for a thumb. */
async function obstacles(page: Page): Promise<string[]> {
  await expect(page.locator('.place, [aria-busy="true"]')).toHaveCount(0);
  await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const ending = document
      .getAnimations()
      .filter(({ effect }) => effect?.getTiming().iterations !== Infinity);
    await Promise.allSettled(ending.map(({ finished }) => finished));

    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run();
    const serious = violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));

    const targets =
      'button, a, input, textarea, [role=button], ion-button, ion-checkbox, ion-radio, ion-select';
    const small = [...document.querySelectorAll<HTMLElement>(targets)]
      .filter((target) => target.offsetWidth > 0 && Math.min(target.offsetWidth, target.offsetHeight) < 44)
      .filter((target) => !target.closest('ion-item'))
      .map((target) => `${target.offsetWidth} x ${target.offsetHeight}: ${target.outerHTML.slice(0, 200)}`);
    return [...serious, ...small];
  });
}

test('nothing hinders on a home', async ({ page, app }) => {
  await app.signIn('approver');
  await expect(page.locator('tile-grid .badge').first()).toBeVisible();
  expect(await obstacles(page)).toEqual([]);
});

test('nothing hinders on a list and its detail', async ({ page, app }) => {
  await app.signIn('approver', 'purchaseOrderApprovals');
  const order = app.screen('purchaseOrderApprovals').getByText('Sahyadri Steel Traders');
  await expect(order).toBeVisible();
  expect(await obstacles(page)).toEqual([]);

  await order.click();
  await page.getByText('Item Details').click();
  await page.getByLabel('Enter Remarks').fill('Checked');
  expect(await obstacles(page)).toEqual([]);
});

test('nothing hinders on a form', async ({ page, app }) => {
  await app.signIn('employee', 'APPLYLEAVEPage');
  await page.getByLabel('Phone Number During Leave').fill('98');
  expect(await obstacles(page)).toEqual([]);
});
