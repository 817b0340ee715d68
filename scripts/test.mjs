// npm test: every check and every test. One step alone: npm test -- unit src/core, npm test -- e2e tests/leave
import { readFileSync, rmSync } from 'node:fs';
import { browser } from './browser.mjs';
import { build, install, isBuilt, run } from './tools.mjs';

const reports = { unit: '.work/unit.json', e2e: '.work/e2e.json' };
/**
 * The zone makes dates come out alike on every machine; the JSON reporter of Playwright takes its
 * file from the second variable, while the unit runner gets its file as an option.
 */
const env = { TZ: 'Asia/Kolkata', PLAYWRIGHT_JSON_OUTPUT_FILE: reports.e2e };

/** Each step takes the arguments given for it, and whether it prints by itself or hands back its output. */
const steps = {
  lint: (args, quiet) => run('eslint', args.length ? args : ['.'], { quiet }),
  format: (args, quiet) => run('prettier', ['--check', ...(args.length ? args : ['.'])], { quiet }),
  types: async (args, quiet) => {
    const projects = ['tsconfig.node.json', 'scripts/tsconfig.json'];
    const checks = projects.map((project) => run('tsc', ['-p', project, ...args], { quiet }));
    const results = await Promise.all(checks);
    // The highest exit code stands for both projects: 0 and 2 give 2, so one with type errors
    // fails the step.
    return {
      code: Math.max(...results.map(({ code }) => code)),
      output: results
        .map(({ output }) => output)
        .join('\n')
        .trim(),
    };
  },
  unit: (args, quiet) => {
    const report = ['--reporters=json', '--reporters=default', `--output-file=${reports.unit}`];
    // A path such as src/core becomes --include=src/core; other arguments reach ng as they are.
    const chosen = args.map((arg) => (arg.startsWith('src') ? `--include=${arg}` : arg));
    return run('ng', ['test', '--no-progress', ...report, ...chosen], { quiet, env });
  },
  build: () => (isBuilt() ? { code: 0 } : build()),
  e2e: (args) => {
    try {
      browser();
    } catch (error) {
      // A browser that cannot be had becomes a failed step with its message, so the summary at the
      // end is still printed.
      return { code: 1, output: error.message };
    }
    const reporter = process.stdout.isTTY ? 'line' : 'dot';
    return run('playwright', ['test', `--reporter=${reporter},json`, ...args], { quiet: false, env });
  },
};

/**
 * True or false for a step that has ended; a step that did not run has no entry, and so is not
 * listed as failed.
 */
const done = {};

async function step(name, args = [], quiet = true) {
  const begin = Date.now();
  const { code, output } = await steps[name](args, quiet);
  done[name] = code === 0;
  const seconds = Math.round((Date.now() - begin) / 1000);
  console.log(`${name.padEnd(8)}${done[name] ? 'ok' : 'FAILED'}, ${seconds} s`);
  if (!done[name] && output) console.log(`\n${output}\n`);
}

/** The tests that a runner counted; nothing where it left no report, or one that does not explain its failure. */
function count(name) {
  try {
    const { stats, errors = [], ...unit } = JSON.parse(readFileSync(reports[name], 'utf8'));
    // With `stats` it is the report of Playwright, otherwise that of the unit tests. A flaky test
    // passed in the end: 10 expected and 1 flaky make 11 passed.
    const [passed, failed, skipped] = stats
      ? [stats.expected + stats.flaky, stats.unexpected, stats.skipped]
      : [unit.numPassedTests, unit.numFailedTests, unit.numPendingTests + unit.numTodoTests];
    // The numbers must agree with the exit code. A failed step with no failed test, or with errors
    // outside the tests, gives no count, since its numbers would hide why it failed.
    const explained = done[name] ? failed === 0 : failed > 0 && errors.length === 0;
    return explained ? { passed, failed, skipped } : undefined;
  } catch {
    return undefined;
  }
}

const [only, ...args] = process.argv.slice(2);
if (only && !(only in steps)) {
  console.error(`There is no step "${only}". Choose one of: ${Object.keys(steps).join(', ')}`);
  process.exit(1);
}

install();
// Otherwise a runner that crashes before writing would be counted by the report of an earlier run.
Object.values(reports).forEach((report) => rmSync(report, { force: true }));

if (!only || only === 'e2e') {
  const first = only ? ['build'] : ['lint', 'format', 'types', 'unit', 'build'];
  // These run side by side, and a failing one resolves too, so the others still finish and report.
  await Promise.all(first.map((name) => step(name)));
  // After a failed build this is left out; its report is then missing, and the end says that there
  // is no count for e2e.
  if (done.build) await step('e2e', args);
} else {
  await step(only, args, false);
}

const failures = Object.keys(done).filter((name) => !done[name]);
if (failures.length) console.log(`Failed: ${failures.join(', ')}`);
process.exitCode = failures.length ? 1 : 0;

/**
 * For a step such as lint this is empty, and no count is printed.
 */
const runners = Object.keys(reports).filter((name) => !only || only === name);
const counts = runners.map(count);
const crashed = runners.filter((_, i) => !counts[i]);
if (crashed.length) {
  console.log(`No count: ${crashed.join(' and ')} did not run to the end.`);
  process.exitCode = 1;
} else if (runners.length) {
  const sum = (kind) => counts.reduce((total, counted) => total + counted[kind], 0);
  const skipped = sum('skipped') ? `, ${sum('skipped')} skipped` : '';
  console.log(`${sum('passed')} passed, ${sum('failed')} failed${skipped}`);
}
