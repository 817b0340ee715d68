import { defineConfig } from '@playwright/test';
import { browser } from './scripts/browser.mjs';

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.test.ts',
  fullyParallel: true,
  workers: 8,
  retries: 0,
  timeout: 20_000,
  forbidOnly: !!process.env.CI,
  use: {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    launchOptions: { executablePath: browser() },
    screenshot: 'only-on-failure',
  },
});
