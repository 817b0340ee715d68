// npm run bench: how large the app is, how fast it starts and searches, and whether closed screens leave anything behind.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { browser } from './browser.mjs';
import { build, bundle, install, isBuilt } from './tools.mjs';

const RUNS = 9;
const ROUNDS = 100;
const PRODUCTS = 20_000;

install();
console.log('Building the app, and an empty one of the same UI kit …');
const builds = [isBuilt() ? { code: 0 } : await build(), await bundle('', '-c', 'production,empty-app')];
const broken = builds.find(({ code }) => code !== 0);
if (broken) {
  console.error(broken.output);
  process.exit(1);
}

const { chromium } = await import('@playwright/test');
const { tsImport } = await import('tsx/esm/api');
const { sampleCompany } = await tsImport('../company/sample-company.ts', import.meta.url);
const { PASSWORD } = await tsImport('../company/model/people.ts', import.meta.url);
const { serve } = await tsImport('../company/server/serve.ts', import.meta.url);

const app = await serve(sampleCompany());
const emptyApp = await serve(sampleCompany(), { www: '.work/empty-app' });
const chrome = await chromium.launch({ executablePath: browser() });

const median = (values) => values.sort((a, b) => a - b)[values.length >> 1];
const report = (what, figure, goal) => console.log(`${what}: ${figure} (${goal})`);
try {
  await reportSize();
  for (const slower of [4, 6]) await reportStart(slower);
  await reportSearch(6);
  await reportMemory();
} finally {
  await chrome.close();
  await Promise.all([app.close(), emptyApp.close()]);
}

/** Everything that the browser fetches before the login screen takes a key. */
async function reportSize() {
  const context = await chrome.newContext();
  const page = await context.newPage();
  const fetched = new Set();
  page.on('request', (request) => fetched.add(new URL(request.url()).pathname));
  await page.goto(app.address);
  await page.locator('input').first().fill('a');
  await context.close();

  const files = [...fetched].filter((name) => /\.(js|css)$/.test(name));
  const sizes = files.map((name) => brotliCompressSync(readFileSync(join('www', name))).length);
  const kilobytes = Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000);
  report('Code and styles up to the login screen', `${kilobytes} kB compressed`, 'goal: at most 200 kB');
}

async function reportStart(slower) {
  const times = { app: [], empty: [] };
  for (let i = 0; i < RUNS; i++) {
    times.app.push(await timeToFirstKey(app.address, slower));
    times.empty.push(await timeToFirstKey(emptyApp.address, slower));
  }
  const [own, empty] = [median(times.app), median(times.empty)];
  report(
    `Login takes a key, processor ${slower} times slower`,
    `${Math.round(own)} ms; empty app ${Math.round(empty)} ms`,
    `${(own / empty).toFixed(2)} times; goal: at most 1.5`,
  );
}

/** From the start of the page's loading until its first text field has taken a key. */
async function timeToFirstKey(address, slower) {
  const context = await chrome.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  await page.goto(address, { waitUntil: 'commit' });
  const field = page.locator('input').first();
  await field.focus();
  await page.keyboard.press('a');
  await page.waitForFunction(() => document.querySelector('input').value === 'a');
  const time = await page.evaluate(() => performance.now());
  await context.close();
  return time;
}

/** From a key in the search for a slip's item until the frame with its suggestions has been drawn. */
async function reportSearch(slower) {
  const company = sampleCompany();
  const products = Array.from({ length: PRODUCTS }, (_, i) => ({
    ID: i + 1,
    ProductName: `Anchor Bolt, Galvanised, Lot ${String(i + 1).padStart(5, '0')}`,
    ProductCategoryID: 11,
  }));
  company.answer('MRIS/GetProductsForMRIS', { Table: products });
  const store = await serve(company);
  const context = await chrome.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(`${store.address}/?ionic:animated=false`);
  await page.getByRole('textbox', { name: 'Username' }).fill(company.people.engineer.user.UserName);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'LOGIN' }).click();
  await page.getByRole('button', { name: 'MRIS' }).waitFor();
  await page.waitForFunction(() => localStorage.getItem('ProductsForMRIS'));
  await page.goto(`${store.address}/?screen=MRISAddItem&parameters={"channelID":31}`);
  const field = page.getByLabel('Item Name');
  await field.click();
  await page.getByText('Please Wait..').waitFor({ state: 'hidden' });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });

  const times = [];
  for (let i = 0; i < RUNS; i++) {
    // Only the last rows match, so the whole list is gone through; the text before the key matches nothing.
    await field.fill(`Lot 199${i}x`);
    await page.getByRole('option').first().waitFor({ state: 'detached' });
    const watch = await page.evaluateHandle(() => ({
      time: new Promise((drawn) => {
        const look = (key) =>
          requestAnimationFrame(() => {
            if (!document.querySelector('[role=option]')) return look(key);
            setTimeout(() => drawn(performance.now() - key.timeStamp));
          });
        addEventListener('keydown', look, { once: true, capture: true });
      }),
    }));
    await page.keyboard.press('Backspace');
    times.push(await watch.evaluate(({ time }) => time));
  }
  report(
    `A key in a search over ${PRODUCTS} products, processor ${slower} times slower`,
    `${Math.round(median(times))} ms; slowest ${Math.round(Math.max(...times))} ms`,
    'goal: at most 100 ms',
  );
  await context.close();
  await store.close();
}

async function reportMemory() {
  // Compiled code grows for a while by itself; an interpreting browser shows what the app keeps.
  const chrome = await chromium.launch({ executablePath: browser(), args: ['--js-flags=--jitless'] });
  const context = await chrome.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable');
  const measure = async () => {
    // What one collection frees lets the next one free more.
    for (let i = 0; i < 4; i++) await devtools.send('HeapProfiler.collectGarbage');
    const { metrics } = await devtools.send('Performance.getMetrics');
    const value = (name) => metrics.find((metric) => metric.name === name).value;
    return { heap: value('JSHeapUsedSize') / 1e6, nodes: value('Nodes') };
  };

  await page.goto(`${app.address}/?ionic:animated=false`);
  await page.getByRole('textbox', { name: 'Username' }).fill('rohan');
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'LOGIN' }).click();

  const openAndClose = async () => {
    await page.getByRole('button', { name: 'Apply Leave' }).first().click();
    const screen = page.locator('[data-screen="APPLYLEAVEPage"]');
    await screen.getByRole('button', { name: 'Back' }).click();
    await screen.waitFor({ state: 'detached' });
  };
  for (let i = 0; i < 10; i++) await openAndClose();
  const before = await measure();
  for (let i = 0; i < ROUNDS; i++) await openAndClose();
  const after = await measure();

  const rounds = `after opening and closing a screen ${ROUNDS} times`;
  report(`Heap ${rounds}`, `${before.heap.toFixed(1)} → ${after.heap.toFixed(1)} MB`, 'goal: no growth');
  report(`DOM nodes ${rounds}`, `${before.nodes} → ${after.nodes}`, 'goal: no growth');
  await chrome.close();
}
