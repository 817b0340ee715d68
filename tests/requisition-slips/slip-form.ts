import { type App, expect } from '../company-test';

/** Fills the open item screen and taps "Add Item". */
export async function enterItem(app: App, product: string, quantity: string, issueType = 'Free Issue') {
  const editor = app.screen('MRISAddItem');
  await app.suggest(editor, 'Item Name', product, product);
  await editor.getByLabel('Required Quantity').fill(quantity);
  await app.select(editor, 'Issue Type', issueType);
  await editor.getByRole('button', { name: 'Add Item' }).click();
}

/** Adds an item to the open slip. */
export async function addItem(app: App, product: string, quantity: string) {
  await app.screen('MaterialRequisitionSlip').getByRole('button', { name: 'Add Item' }).click();
  await enterItem(app, product, quantity);
  await expect(app.screen('MRISAddItem')).toHaveCount(0);
}

/** Gives a listed item another quantity, by way of "Already Added". */
export async function changeQuantity(app: App, product: string, quantity: string) {
  const editor = app.screen('MRISAddItem');
  await app.screen('MaterialRequisitionSlip').getByRole('button', { name: product }).click();
  await editor.getByLabel('Required Quantity').fill(quantity);
  await editor.getByRole('button', { name: 'Add Item' }).click();
  await app.answer('Do you want to update Quantity', 'YES');
  await expect(editor).toHaveCount(0);
}

export async function send(app: App, button: 'SUBMIT' | 'UPDATE' = 'SUBMIT') {
  await app.screen('MaterialRequisitionSlip').getByRole('button', { name: button }).click();
  await app.answer(`Are you sure to ${button} Material Requisition & Issue Slip ?`);
}

export const SUBMITTED = 'Material Requisition & Issue Slip has submitted successfully';
