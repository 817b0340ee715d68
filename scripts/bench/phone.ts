// What all measures stand on: a browser that plays a cheap phone, with the sample company behind it.
import { type BrowserContext, type CDPSession, chromium, type Page } from '@playwright/test';
import type { Role } from '../../company/model/people';
import { sampleCompany } from '../../company/sample-company';
import { serve } from '../../company/server/serve';
import { signedIn } from '../../tests/company-test';
import { browser } from '../browser.mjs';
import { installStopwatch } from './stopwatch';

export const SLOWER = 6;

/** Gives its figures one by one; those with an aim tell whether it is met. */
export type Measure = () => AsyncGenerator<{ what: string; figure: string; aim?: string; isMet?: boolean }>;

interface Settings {
  company?: ReturnType<typeof sampleCompany>;
  /** This person has signed in. */
  role?: Role;
  /** The folder of another build. */
  www?: string;
  /** For the browser. */
  flags?: string[];
}

export interface Phone {
  /** Starts the app anew. What the phone has stored stays. */
  start(address?: string, options?: { slower?: number }): Promise<Started>;
}

interface Started {
  page: Page;
  devtools: CDPSession;
  slowDown: (rate: number) => Promise<unknown>;
}

/** Hands the work a phone on which the app is newly installed, and takes it away afterwards. */
export async function withPhone<T>(
  { company = sampleCompany(), role, www, flags = [] }: Settings,
  work: (phone: Phone) => Promise<T>,
): Promise<T> {
  const server = await serve(company, { www });
  const chrome = await chromium.launch({ executablePath: browser(), args: ['--disable-gpu', ...flags] });
  try {
    const stores = role ? signedIn(company.people[role]) : {};
    const localStorage = Object.entries(stores).map(([name, value]) => ({ name, value }));
    const context = await chrome.newContext({
      baseURL: server.address,
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      storageState: { cookies: [], origins: [{ origin: server.address, localStorage }] },
    });
    // What compiles these files wraps functions in a call of this name, those for the page as well.
    await context.addInitScript('globalThis.__name = (named) => named');
    await context.addInitScript(installStopwatch);
    return await work({ start: (address, options) => start(context, address, options) });
  } finally {
    await chrome.close();
    await server.close();
  }
}

async function start(context: BrowserContext, address = '/', { slower = SLOWER } = {}): Promise<Started> {
  await Promise.all(context.pages().map((page) => page.close()));
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  const slowDown = (rate: number) => devtools.send('Emulation.setCPUThrottlingRate', { rate });
  await slowDown(slower);
  await page.goto(address, { waitUntil: 'commit' });
  return { page, devtools, slowDown };
}

export const screen = (name: string) => `[data-screen="${name}"]`;

/** A company with this many products in both of its lists. */
export function companyWithProducts(count: number) {
  const products = (more: object) => ({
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
export async function repeat<T>(times: number, work: (i: number) => Promise<T>): Promise<T[]> {
  const results: T[] = [];
  for (let i = 0; i < times; i++) results.push(await work(i));
  return results;
}

export const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1];

export const ms = (time: number) => `${Math.round(time)} ms`;
