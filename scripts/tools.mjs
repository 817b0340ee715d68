// What every command needs first: a recent Node, the packages and the built app.
import { spawn, spawnSync } from 'node:child_process';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || major === 21 || (major === 20 && minor < 19) || (major === 22 && minor < 12)) {
  console.error(`Node 20.19, 22.12 or newer is needed; this is Node ${process.versions.node}.`);
  process.exit(1);
}
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

/** The programs of the installed packages. Node runs them, so that no shell is needed. */
const programs = {
  cap: '@capacitor/cli/bin/capacitor',
  eslint: 'eslint/bin/eslint.js',
  ng: '@angular/cli/bin/ng.js',
  playwright: '@playwright/test/cli.js',
  prettier: 'prettier/bin/prettier.cjs',
  tsc: 'typescript/bin/tsc',
};

/** Runs one of the programs; answers its exit code and, unless it writes to the terminal itself, what it printed. */
export function run(program, args, { env = {}, quiet = true } = {}) {
  return new Promise((done) => {
    const child = spawn(process.execPath, [join('node_modules', programs[program]), ...args], {
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('close', (code) => done({ code: code ?? 1, output: output.trim() }));
  });
}

/** Installs the packages where they are missing or not those of the lock file. */
export function install() {
  if (installed()) return;
  console.log('Installing the packages, which takes a minute or two …');
  const npm = process.env.npm_execpath;
  const [program, ...file] = npm ? [process.execPath, npm] : ['npm'];
  const args = [...file, 'ci', '--no-audit', '--no-fund', '--loglevel=error'];
  const { status } = spawnSync(program, args, { stdio: ['ignore', 'ignore', 'inherit'], shell: !npm });
  if (status !== 0) {
    console.error('The packages could not be installed: npm ci failed.');
    process.exit(1);
  }
}

function installed() {
  if (!existsSync('node_modules/.package-lock.json')) return false;
  const wanted = Object.entries(packagesIn('package-lock.json'));
  const present = packagesIn('node_modules/.package-lock.json');
  return wanted.every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  );
}

const packagesIn = (lockFile) => JSON.parse(readFileSync(lockFile, 'utf8')).packages;

const sources = ['src', 'public', 'angular.json', 'package-lock.json', 'tsconfig.json', 'tsconfig.app.json'];
const index = 'www/index.html';
const stamp = '.work/built';

/** True when www/ holds the app with the sample company as the sources are now. */
export function isBuilt() {
  if (!existsSync(index) || !existsSync(stamp)) return false;
  const sameBuild = readFileSync(stamp, 'utf8') === String(statSync(index).mtimeMs);
  return sameBuild && statSync(stamp).mtimeMs > Math.max(...sources.map(lastChange));
}

/** Builds the app with the sample company into www/; answers like `run`. */
export async function build() {
  const begin = new Date();
  const result = await bundle();
  if (result.code === 0) {
    mkdirSync(dirname(stamp), { recursive: true });
    writeFileSync(stamp, String(statSync(index).mtimeMs));
    utimesSync(stamp, begin, begin);
  }
  return result;
}

/**
 * Builds the app for the server at this address, or for the sample company: into www/, or into the folder browser/
 * of another `output`. Answers like `run`.
 * @param {string} [server]
 * @param {{ output?: string, settings?: string[] }} [more]
 */
export async function bundle(server, { output, settings = [] } = {}) {
  const address = server ? [define('COMPANY_SERVER', server)] : [];
  const result = await ngBuild(...address, ...settings, ...(output ? [`--output-path=${output}`] : []));
  if (result.code === 0) compileWhileLoading(output ? join(output, 'browser') : 'www');
  return result;
}

/** Joins what always loads together: a weak signal makes every further file wait. */
export const ngBuild = (...options) =>
  run('ng', ['build', ...options], { env: { NG_BUILD_OPTIMIZE_CHUNKS: 'true' } });

/**
 * With this first line, a web view from version 136 on compiles a whole file on another core while it arrives.
 * Otherwise it compiles each function at its first call, which is when the user waits.
 */
function compileWhileLoading(folder) {
  for (const name of readdirSync(folder).filter((name) => name.endsWith('.js'))) {
    const file = join(folder, name);
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
}

/** For `bundle`: fixes one of the settings which src/constants/settings.ts declares. */
export const define = (name, value) => `--define=${name}=${JSON.stringify(value)}`;

/** The address of a company's server, of which the app knows the ports and paths itself; nothing for any other text. */
export function serverAddress(text) {
  const address = URL.canParse(text) ? new URL(text) : undefined;
  const isServer = address && /^https?:$/.test(address.protocol) && address.href === `${address.origin}/`;
  return isServer && !address.port ? address.origin : undefined;
}

function lastChange(path) {
  const status = statSync(path);
  if (!status.isDirectory()) return status.mtimeMs;
  return Math.max(status.mtimeMs, ...readdirSync(path).map((name) => lastChange(join(path, name))));
}
