import { readFile } from 'node:fs/promises';
import { expect, test } from '../company-test';

test('a document of a transaction is downloaded under its name', async ({ page, app }) => {
  await app.signIn('approver', 'purchaseOrderApprovals');
  await app.screen('purchaseOrderApprovals').getByText('PO/2026/0118').click();
  const detail = app.screen('purchaseOrderApprovalDetail');
  await detail.getByRole('button', { name: /Documents/ }).click();

  const download = page.waitForEvent('download');
  await detail.getByRole('button', { name: 'PO-2026-0118.pdf' }).click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('PO-2026-0118.pdf');
  expect((await readFile(await file.path())).subarray(0, 5).toString()).toBe('%PDF-');
});
