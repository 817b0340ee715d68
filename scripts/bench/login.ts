// From the app's first start until its first text field has taken a key, against an empty app of the same kit.
// That one is built as the kit builds it, without the app's `compileWhileLoading`.
import { type Measure, median, ms, type Phone, repeat, withPhone } from './phone';

const RUNS = 11;

export async function* measure(): ReturnType<Measure> {
  const runs = await repeat(RUNS, async () => ({
    own: await withPhone({}, timeToFirstKey),
    empty: await withPhone({ www: '.work/empty-app' }, timeToFirstKey),
  }));
  const [own, empty] = [median(runs.map((run) => run.own)), median(runs.map((run) => run.empty))];
  yield {
    what: 'Login takes a key, against the empty app',
    figure: `${(own / empty).toFixed(2)} times, ${ms(own)} and ${ms(empty)}`,
    aim: 'at most 1.3 times',
    isMet: own / empty <= 1.3,
  };
}

async function timeToFirstKey(phone: Phone) {
  const { page } = await phone.start();
  const taken = await page.evaluateHandle(async () => {
    await stopwatch.shown('input');
    const field = document.querySelector('input')!;
    field.focus();
    return {
      time: new Promise<number>((done) => field.addEventListener('input', () => done(performance.now()))),
    };
  });
  await page.keyboard.press('a');
  return taken.evaluate(({ time }) => time);
}
