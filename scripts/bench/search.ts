// From a key in the search for a slip's item until its suggestions are painted, among 20,000 products.
import type { Page } from '@playwright/test';
import { companyWithProducts, type Measure, median, ms, repeat, withPhone } from './phone';

const RUNS = 9;

export async function* measure(): ReturnType<Measure> {
  const times = await withPhone({ company: companyWithProducts(20_000), role: 'engineer' }, async (phone) => {
    const { page } = await phone.start('/?screen=MRISAddItem&parameters={"channelID":31}');
    await page.waitForFunction(() => localStorage.ProductsForSearch && localStorage.ProductsForMRIS);
    await page.getByLabel('Item Name').tap();
    // Only the last rows match, so the whole list is gone through.
    return repeat(RUNS, (i) => timeOfKey(page, `Lot 199${i}`));
  });
  yield {
    what: 'A key in a search over 20,000 products',
    figure: `${ms(median(times))}; slowest ${ms(Math.max(...times))}`,
    aim: 'at most 100 ms',
    isMet: median(times) <= 100,
  };
}

/** The key takes away a last letter with which the text matches nothing. */
async function timeOfKey(page: Page, text: string) {
  await page.getByLabel('Item Name').fill(`${text}x`);
  await page.getByRole('option').first().waitFor({ state: 'detached' });
  const watch = await page.evaluateHandle(() => ({
    time: stopwatch
      .next('keydown')
      .then(async (pressed) => (await stopwatch.shown('[role=option]')) - pressed),
  }));
  await page.keyboard.press('Backspace');
  return watch.evaluate(({ time }) => time);
}
