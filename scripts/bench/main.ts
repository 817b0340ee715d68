import { build, isBuilt, ngBuild } from '../tools.mjs';
import * as home from './home';
import * as login from './login';
import * as memory from './memory';
import { type Measure, SLOWER } from './phone';
import * as scrolling from './scrolling';
import * as search from './search';
import * as size from './size';
import * as taps from './taps';

const measures: Record<string, { measure: Measure }> = { login, size, home, taps, scrolling, search, memory };

const asked = process.argv.slice(2);
const unknown = asked.find((name) => !(name in measures));
if (unknown) {
  console.error(`There is no measure "${unknown}". Choose among: ${Object.keys(measures).join(', ')}`);
  process.exit(1);
}
const names = asked.length ? asked : Object.keys(measures);

if (!isBuilt()) await built('the app', build());
if (names.includes('login')) {
  await built('an empty app of the same kit', ngBuild('-c', 'production,empty-app'));
}

console.log(`Times are medians, with the processor slowed ${SLOWER} times.\n`);
for (const name of names) {
  for await (const { what, figure, aim, isMet } of measures[name].measure()) {
    const verdict = aim ? (isMet ? 'met' : 'MISSED') : '';
    console.log(`${verdict.padEnd(8)}${what}: ${figure}${aim ? ` (aim: ${aim})` : ''}`);
  }
}

async function built(what: string, building: ReturnType<typeof build>) {
  console.log(`Building ${what} …`);
  const { code, output } = await building;
  if (code === 0) return;
  console.error(output);
  process.exit(1);
}
