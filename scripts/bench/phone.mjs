// What all measures stand on: a browser that plays a cheap phone, with the sample company behind it.
import { chromium } from '@playwright/test';
import { sampleCompany } from '../../company/sample-company.ts';
import { serve } from '../../company/server/serve.ts';
import { signedIn } from '../../tests/company-test.ts';
import { browser } from '../browser.mjs';
import { installStopwatch } from './stopwatch.mjs';

export const SLOWER = 6;

/**
 * Hands the work a phone on which the app is newly installed, and takes it away afterwards. With a `role`, that
 * person has signed in; `www` names the folder of another build; `flags` go to the browser.
 */
export async function withPhone({ company = sampleCompany(), role, www, flags = [] }, work) {
  const server = await serve(company, { www });
  const chrome = await chromium.launch({ executablePath: browser(), args: ['--disable-gpu', ...flags] });
  try {
    const localStorage = role ? signedIn(company.people[role]) : [];
    const context = await chrome.newContext({
      baseURL: server.address,
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      storageState: { cookies: [], origins: [{ origin: server.address, localStorage }] },
    });
    await context.addInitScript(installStopwatch);
    return await work({ start: (address, options) => start(context, address, options) });
  } finally {
    await chrome.close();
    await server.close();
  }
}

/** Starts the app anew. What the phone has stored stays. */
async function start(context, address = '/', { slower = SLOWER } = {}) {
  await Promise.all(context.pages().map((page) => page.close()));
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  const slowDown = (rate) => devtools.send('Emulation.setCPUThrottlingRate', { rate });
  await slowDown(slower);
  await page.goto(address, { waitUntil: 'commit' });
  return { page, devtools, slowDown };
}

export const screen = (name) => `[data-screen="${name}"]`;

/** A company with this many products in both of its lists. */
export function companyWithProducts(count) {
  const products = (more) => ({
    Table: Array.from({ length: count }, (_, i) => ({
      ID: i + 1,
      ProductName: `Anchor Bolt, Galvanised, Lot ${String(i + 1).padStart(5, '0')}`,
      ...more,
    })),
  });
  const company = sampleCompany();
  company.answer('Store/GetProductsForApplication', products({ ProductTypeID: 1 }));
  company.answer('MRIS/GetProductsForMRIS', products({ ProductCategoryID: 11 }));
  return company;
}

/** What the work gives each time, one time after the other. */
export async function repeat(times, work) {
  const results = [];
  for (let i = 0; i < times; i++) results.push(await work(i));
  return results;
}

/** Of numbers, or of one figure of several results. */
export const median = (results, figure = (result) => result) =>
  results.map(figure).sort((a, b) => a - b)[results.length >> 1];

export const ms = (time) => `${Math.round(time)} ms`;
