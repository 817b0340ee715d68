import { expect, type Locator, type Page, test as base } from '@playwright/test';
import { Company } from '../company/company';
import { serve } from '../company/serve';

export { expect };

/** The app in the browser, as a test uses it. */
export class App {
  constructor(private readonly page: Page) {}

  /** Opens the app; with a class name, directly at that screen. */
  async open(screen?: string): Promise<void> {
    await this.page.goto(`/?ionic:animated=false${screen ? `&screen=${screen}` : ''}`);
  }

  /** A screen by its class name. Screens underneath stay in the page, so reach every control through its screen. */
  screen(className: string): Locator {
    return this.page.locator(`[data-screen="${className}"]`);
  }

  async toast(text: string): Promise<void> {
    await expect(this.page.locator('ion-toast').getByText(text, { exact: true })).toBeVisible();
  }
}

interface Fixtures {
  /** A sample company of this test's own. */
  company: Company;
  app: App;
}

export const test = base.extend<Fixtures>({
  company: async ({}, use) => use(new Company()),
  baseURL: async ({ company }, use) => {
    const { address, close } = await serve(company);
    await use(address);
    await close();
  },
  app: async ({ page }, use) => use(new App(page)),
});
