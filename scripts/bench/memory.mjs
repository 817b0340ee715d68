// What stays behind when the largest form is opened, given a photo and closed, again and again.
import { App } from '../../tests/company-test.ts';
import { repeat, withPhone } from './phone.mjs';

const WARM_UP = 20;
const ROUNDS = 100;
/** In bytes: the browser's own books move by this much. One form that stayed would weigh more. */
const NOISE = 100_000;

export async function* measure() {
  // Compiled code grows for a while by itself; an interpreting browser shows what the app keeps.
  const settings = { role: 'approver', flags: ['--js-flags=--jitless'] };
  const [before, after] = await withPhone(settings, async (phone) => {
    const address = '/?ionic:animated=false&screen=UpcomingProjectsDashboard';
    const { page, devtools } = await phone.start(address, { slower: 1 });
    const keptAfter = async (rounds) => {
      await repeat(rounds, () => useForm(new App(page)));
      return kept(devtools);
    };
    return [await keptAfter(WARM_UP), await keptAfter(ROUNDS)];
  });

  const megabytes = ({ heap }) => (heap / 1e6).toFixed(2);
  yield {
    what: `Heap and nodes after opening a form with a photo ${ROUNDS} times`,
    figure: `${megabytes(before)} → ${megabytes(after)} MB, ${before.nodes} → ${after.nodes} nodes`,
    aim: 'no growth',
    isMet: after.heap <= before.heap + NOISE && after.nodes <= before.nodes,
  };
}

async function useForm(app) {
  const form = app.screen('UpcomingProjects');
  await app.screen('UpcomingProjectsDashboard').getByRole('button', { name: 'Add Upcoming' }).click();
  await app.addPhoto(form, 'site.png', 'Add File');
  await form.getByRole('button', { name: 'Back' }).click();
  await form.waitFor({ state: 'detached' });
}

async function kept(devtools) {
  // What one collection frees lets the next one free more.
  await repeat(4, () => devtools.send('HeapProfiler.collectGarbage'));
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  const { nodes } = await devtools.send('Memory.getDOMCounters');
  return { heap: usedSize, nodes };
}
