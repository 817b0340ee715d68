import type { Locator } from '@playwright/test';
import { expect, test } from './company-test';
import { button } from './locators';

/** The boxes of a text, one for each line that it takes. */
const linesOf = (text: Locator) =>
  text.evaluate((element) => {
    const range = new Range();
    range.selectNodeContents(element);
    return [...range.getClientRects()].filter(({ width }) => width).map(({ right }) => ({ right }));
  });

// Spacing stands for a wide font, whichever fonts the machine has.
for (const spacing of ['0', '0.15em']) {
  test(`amounts and codes stay in one piece within their card, with letters ${spacing} apart`, async ({
    app,
    company,
    page,
  }) => {
    const [order] = company.approvals.pending(2, 'Purchase Order');
    company.answer('Purchase/GetPurchaseOrderApprovalsByUserID', [
      { ...order, PoNumber: 'PO-26-27-0004518', NetPoAmt: 990_000_000 },
      { ...order, PoNumber: 'PO-1', NetPoAmt: 7 },
    ]);
    await page.setViewportSize({ width: 320, height: 640 });
    await app.signIn('approver', 'purchaseOrderApprovals');
    await page.addStyleTag({ content: `.card { letter-spacing: ${spacing} }` });
    const card = app.screen('purchaseOrderApprovals').locator('.card:not(.place)');

    const large = await linesOf(card.getByText('₹ 990,000,000.00'));
    const small = await linesOf(card.getByText('₹ 7.00'));
    const code = await linesOf(card.getByText('PO-26-27-0004518'));
    const { x, width } = (await card.first().boundingBox())!;
    expect([large.length, code.length]).toEqual([1, 1]);
    expect(Math.max(large[0].right, code[0].right)).toBeLessThan(x + width);
    expect(large[0].right).toBeCloseTo(small[0].right, 0);
  });
}

test('a word that is longer than its line breaks within the card', async ({ app, company, page }) => {
  const [order] = company.approvals.pending(2, 'Purchase Order');
  const PaymentTerms = `Against ${'delivery'.repeat(12)}`;
  company.answer('Purchase/GetPurchaseOrderApprovalsByUserID', [{ ...order, PaymentTerms }]);
  await page.setViewportSize({ width: 320, height: 640 });
  await app.signIn('approver', 'purchaseOrderApprovals');
  const card = app.screen('purchaseOrderApprovals').locator('.card:not(.place)');
  const { x, width } = (await card.boundingBox())!;
  const lines = await linesOf(card.getByText(PaymentTerms));
  expect(Math.max(...lines.map(({ right }) => right))).toBeLessThan(x + width);
});

test('a card and its link are two buttons, side by side, that keys reach', async ({ app }) => {
  await app.signIn('approver', 'purchaseOrderApprovals');
  const list = app.screen('purchaseOrderApprovals');
  const opens = list.getByRole('button', { name: 'PO/2026/0118' });
  await expect(opens).toBeVisible();
  await expect(list.getByRole('button').getByRole('button', { name: 'Audit Trail' })).toHaveCount(0);
  await opens.press('Enter');
  await expect(app.screen('purchaseOrderApprovalDetail').getByText('PO/2026/0118')).toBeVisible();
});

test('a count of four digits leaves the bell visible', async ({ app, company }) => {
  company.answer('NotificationLog/GetMobileNotificationLogCount', [{ count: 1234 }]);
  await app.signIn('approver');
  const button = app.screen('Tabs1Component').locator('#notification-button');
  await expect(button.locator('.badge')).toHaveText('1234');
  const bell = (await button.locator('ion-icon').boundingBox())!;
  const badge = (await button.locator('.badge').boundingBox())!;
  expect(badge.x).toBeGreaterThanOrEqual(bell.x + bell.width / 2);
});

test('in a wide window content and footer stand in one centred column', async ({ app, company, page }) => {
  await page.setViewportSize({ width: 1280, height: 720 });
  const [approval] = company.approvals.pending(2, 'Purchase Order');
  await app.signIn('approver', 'purchaseOrderApprovalDetail', { approval });
  for (const part of ['.header-band', 'fold-section .card', 'decision-footer']) {
    const { x, width } = (await app
      .screen('purchaseOrderApprovalDetail')
      .locator(part)
      .first()
      .boundingBox())!;
    expect(width, part).toBeLessThanOrEqual(720);
    expect(x + width / 2, part).toBeCloseTo(640, -1);
  }
});

test('what stops a decision is brought into sight also far down a list', async ({ app, company }) => {
  const [approval] = company.approvals.pending(2, 'RFI Approvals');
  company.answer('ISO/GetQualityCheckListByID', {
    Table1: Array.from({ length: 90 }, (_, i) => ({
      ID: i + 1,
      ParameterName: `Point ${i + 1}`,
      IsYes: i !== 84,
      IsNo: i === 84,
    })),
  });
  await app.signIn('approver', 'RFIApprovalsDetails', { approval });
  const detail = app.screen('RFIApprovalsDetails');
  await expect(detail.getByText('Point 1', { exact: true })).toBeVisible();
  await button(detail, 'Approve').click();
  await expect(detail.getByText('Point 85')).toBeInViewport();
});
