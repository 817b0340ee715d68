// From a signed-in user's start until his home shows its counts and takes a tap, with many products and with few.
import {
  companyWithProducts,
  type Measure,
  median,
  ms,
  type Phone,
  repeat,
  screen,
  withPhone,
} from './phone';

const RUNS = 7;
const COUNTS = `${screen('Tabs1Component')} .section-heading .badge`;
const COVER = '.waiting';
/** By then the look-up lists of this start are stored. */
const AFTERWARDS = 4000;

export async function* measure(): ReturnType<Measure> {
  const withProducts = <T>(count: number, work: (phone: Phone) => Promise<T>) =>
    withPhone({ company: companyWithProducts(count), role: 'approver' }, async (phone) => {
      const { page } = await phone.start('/', { slower: 1 });
      await page.waitForFunction(() => localStorage.ProductsForSearch && localStorage.ProductsForMRIS);
      return work(phone);
    });
  const runs = await withProducts(20_000, (many) =>
    withProducts(10, (few) => repeat(RUNS, async () => ({ many: await start(many), few: await start(few) }))),
  );

  const [many, few] = [median(runs.map((run) => run.many.home)), median(runs.map((run) => run.few.home))];
  yield {
    what: 'Start to a home with its counts, 20,000 products against 10',
    figure: `${(many / few).toFixed(2)} times, ${ms(many)} and ${ms(few)}`,
    aim: 'at most 1.15 times',
    isMet: many / few <= 1.15,
  };
  yield {
    what: `  longest frame in the ${AFTERWARDS / 1000} s after that`,
    figure: `${ms(median(runs.map((run) => run.many.stutter)))} and ${ms(median(runs.map((run) => run.few.stutter)))}`,
  };
}

async function start(phone: Phone) {
  const { page } = await phone.start();
  const times = await page.evaluate(
    async ([counts, cover, afterwards]) => {
      const home = await stopwatch.shown(counts, cover);
      const frames = await stopwatch.frames(() => performance.now() < home + afterwards);
      return { home, stutter: Math.max(...frames) };
    },
    [COUNTS, COVER, AFTERWARDS] as const,
  );
  // A slowed page keeps a processor busy, which the other phone needs.
  await page.close();
  return times;
}
