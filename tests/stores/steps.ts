import type { Company } from '../../company/model/company';
import type { App } from '../company-test';
import { button } from '../locators';

export const lastCall = (company: Company, action: string) => company.calls(action).at(-1)!;

/** Adds an item to the open indent form. */
export async function addItem(app: App, name: string, quantity: string) {
  const editor = app.screen('AddIndentItem');
  await button(app.screen('MaterialIndentPurchase'), 'Add Item').click();
  await app.suggest(editor, 'Item Name', name.slice(0, 2), name);
  await editor.getByLabel('Specification').fill('As approved');
  await editor.getByLabel('Required Qty').fill(quantity);
  await app.pick(editor, 'Required On', '2027-03-05');
  await button(editor, 'ADD').click();
  await editor.waitFor({ state: 'detached' });
}
