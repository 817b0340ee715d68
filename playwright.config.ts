import { defineConfig } from '@playwright/test';
import { browser } from './scripts/browser.mjs';

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.test.ts',
  globalSetup: './tests/built.ts',
  fullyParallel: true,
  retries: 0,
  // A journey through four people's screens takes a minute on a machine that has other work.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  forbidOnly: !!process.env.CI,
  use: {
    actionTimeout: 20_000,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    launchOptions: { executablePath: browser(), args: ['--disable-gpu'] },
    screenshot: 'only-on-failure',
  },
});
