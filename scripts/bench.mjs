// npm run bench: how fast the app is on a cheap phone, each figure beside its aim. Some alone: npm run bench -- taps size
import { build, install, isBuilt, ngBuild } from './tools.mjs';

/** Each is a file in bench/, whose `measure` gives its figures one by one. */
const MEASURES = ['login', 'size', 'home', 'taps', 'scrolling', 'search', 'memory'];

const asked = process.argv.slice(2);
const unknown = asked.find((name) => !MEASURES.includes(name));
if (unknown) {
  console.error(`There is no measure "${unknown}". Choose among: ${MEASURES.join(', ')}`);
  process.exit(1);
}
const measures = asked.length ? asked : MEASURES;

install();
if (!isBuilt()) await built('the app', build());
if (measures.includes('login')) {
  await built('an empty app of the same kit', ngBuild('-c', 'production,empty-app'));
}

// The sample company is written in TypeScript.
(await import('tsx/esm/api')).register();
const { SLOWER } = await import('./bench/phone.mjs');

console.log(`Times are medians, with the processor slowed ${SLOWER} times.\n`);
for (const name of measures) {
  const { measure } = await import(`./bench/${name}.mjs`);
  for await (const { what, figure, aim, isMet } of measure()) {
    const verdict = aim ? (isMet ? 'met' : 'MISSED') : '';
    console.log(`${verdict.padEnd(8)}${what}: ${figure}${aim ? ` (aim: ${aim})` : ''}`);
  }
}

async function built(what, building) {
  console.log(`Building ${what} …`);
  const { code, output } = await building;
  if (code === 0) return;
  console.error(output);
  process.exit(1);
}
