// What stays behind when the largest form is opened, given a photo and closed, again and again.
import type { CDPSession, Page } from '@playwright/test';
import { type Measure, repeat, screen, withPhone } from './phone';

const PHOTO = 'assets/img/unsplash.jpg';
/** By then the timers of the last form have run out. */
const REST = 5000;
const WARM_UP = 20;
const ROUNDS = 100;
/** In bytes: the browser's own books move by this much. One form that stayed would weigh more. */
const NOISE = 100_000;

export async function* measure(): ReturnType<Measure> {
  // Compiled code grows for a while by itself; an interpreting browser shows what the app keeps.
  const flags = ['--js-flags=--jitless'];
  const [before, after] = await withPhone({ role: 'approver', flags }, async (phone) => {
    const address = '/?ionic:animated=false&screen=UpcomingProjectsDashboard';
    const { page, devtools } = await phone.start(address, { slower: 1 });
    await page.evaluate(playPhotoLibrary, PHOTO);
    const keptAfter = async (rounds: number) => {
      await repeat(rounds, () => useForm(page));
      await page.waitForTimeout(REST);
      return kept(devtools);
    };
    return [await keptAfter(WARM_UP), await keptAfter(ROUNDS)];
  });

  const megabytes = ({ heap }: { heap: number }) => (heap / 1e6).toFixed(2);
  yield {
    what: `Heap and nodes after opening a form with a photo ${ROUNDS} times`,
    figure: `${megabytes(before)} → ${megabytes(after)} MB, ${before.nodes} → ${after.nodes} nodes`,
    aim: 'no growth',
    isMet: after.heap <= before.heap + NOISE && after.nodes <= before.nodes,
  };
}

/** The browser's tools, which could answer for the library, keep every input that they have answered. */
async function playPhotoLibrary(address: string) {
  const picture = await (await fetch(address)).blob();
  HTMLInputElement.prototype.click = function () {
    const chosen = new DataTransfer();
    chosen.items.add(new File([picture], 'site.jpg', { type: picture.type }));
    this.files = chosen.files;
    this.dispatchEvent(new Event('change'));
  };
}

/** Taps from within the page: searching for a button from outside takes longer than all the rest. */
async function useForm(page: Page) {
  const form = screen('UpcomingProjects');
  const tap = (selector: string) =>
    page.evaluate(async (selector) => {
      await stopwatch.shown(selector, '.waiting');
      // Once this is answered: an answer that is open while the tap draws may be lost to the browser's collector.
      setTimeout(() => document.querySelector<HTMLElement>(selector)!.click());
    }, selector);

  await tap(`${screen('UpcomingProjectsDashboard')} button.card`);
  await tap(`${form} add-button ion-button`);
  await tap('.action-sheet-button');
  await page.evaluate((picture) => stopwatch.shown(picture), `${form} file-picture img`);
  await tap(`${form} .back`);
  await page.waitForFunction((form) => !document.querySelector(form), form);
}

async function kept(devtools: CDPSession) {
  // What one collection frees lets the next one free more.
  await repeat(4, () => devtools.send('HeapProfiler.collectGarbage'));
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  const { nodes } = await devtools.send('Memory.getDOMCounters');
  return { heap: usedSize, nodes };
}
