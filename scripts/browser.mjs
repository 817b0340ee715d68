import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';

const NONE =
  'No browser for the tests runs here. Install Chromium or Chrome, or name one: CHROMIUM=/path/to/chromium npm test';

/**
 * The path of a browser for the tests: the one that the setting CHROMIUM names, the one that comes packed
 * with the packages (Linux, x64), which opens pages faster than a whole browser does, or an installed one.
 */
export function browser() {
  const named = process.env.CHROMIUM;
  const found = named ? [named].find(runs) : (packed() ?? installed().find(runs));
  if (!found) throw new Error(named ? `The setting CHROMIUM names no browser that runs: ${named}` : NONE);
  return (process.env.CHROMIUM = found);
}

function installed() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [
    ...folders.flatMap((folder) => names.map((name) => join(folder, name))),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    join(process.env.PROGRAMFILES ?? '', 'Google/Chrome/Application/chrome.exe'),
  ];
}

/** Some systems have a "chromium" that only tells how to install it. On Windows, asking would open a window. */
function runs(path) {
  if (!existsSync(path)) return false;
  return process.platform === 'win32' || spawnSync(path, ['--version'], { timeout: 20_000 }).status === 0;
}

function packed() {
  if (process.platform !== 'linux' || process.arch !== 'x64') return undefined;
  const archives = resolve('node_modules/@sparticuz/chromium/bin');
  const folder = join(archives, 'unpacked');
  if (!existsSync(folder)) unpack(archives, folder);
  return ['start', 'start-with-libraries'].map((name) => join(folder, name)).find(runs);
}

function unpack(archives, folder) {
  const unfinished = `${folder}-${process.pid}`;
  const read = (name) => brotliDecompressSync(readFileSync(join(archives, name)));
  const program = { mode: 0o755 };

  mkdirSync(unfinished, { recursive: true });
  writeFileSync(join(unfinished, 'chromium'), read('chromium.br'), program);
  for (const name of ['swiftshader', 'fonts', 'al2023']) {
    spawnSync('tar', ['-x', '-C', unfinished], { input: read(`${name}.tar.br`) });
  }

  // Machines without fonts, or without the libraries that the browser needs, take those that came with it.
  const fonts = `<fontconfig><include ignore_missing="yes">/etc/fonts/fonts.conf</include><dir>${folder}/fonts</dir></fontconfig>`;
  writeFileSync(join(unfinished, 'fonts.conf'), fonts);
  const start = (...settings) =>
    [
      '#!/bin/sh',
      ...settings.map((setting) => `export ${setting}`),
      `exec "${folder}/chromium" "$@"`,
      '',
    ].join('\n');
  const withFonts = `FONTCONFIG_FILE="${folder}/fonts.conf"`;
  writeFileSync(join(unfinished, 'start'), start(withFonts), program);
  writeFileSync(
    join(unfinished, 'start-with-libraries'),
    start(withFonts, `LD_LIBRARY_PATH="${folder}/lib"`),
    program,
  );

  try {
    renameSync(unfinished, folder);
  } catch {
    rmSync(unfinished, { recursive: true }); // another run was faster
  }
}
