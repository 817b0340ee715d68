// All code and styles that the app fetches until the login stands. What it fetches in spare time after that keeps nobody waiting.
import { brotliCompressSync } from 'node:zlib';
import { type Measure, withPhone } from './phone';

export async function* measure(): ReturnType<Measure> {
  const files = await withPhone({}, async (phone) => {
    const { page } = await phone.start('/', { slower: 1 });
    const loginStands = await page.evaluate(() => stopwatch.shown('input'));
    // A file is listed once it has arrived.
    await page.waitForLoadState('networkidle');
    const fetched = await page.evaluate(
      (end) =>
        performance
          .getEntriesByType('resource')
          .filter(({ startTime }) => startTime < end)
          .map(({ name }) => name),
      loginStands,
    );
    const code = [...new Set(fetched)].filter((address) => /\.(js|css)$/.test(address));
    return Promise.all(code.map(async (address) => (await fetch(address)).arrayBuffer()));
  });
  const kilobytes = files.reduce((sum, file) => sum + brotliCompressSync(file).length, 0) / 1000;
  yield {
    what: 'Code and styles up to the login, compressed',
    figure: `${kilobytes.toFixed(1)} kB in ${files.length} files`,
    aim: 'at most 172 kB',
    isMet: Math.round(kilobytes) <= 172,
  };
}
