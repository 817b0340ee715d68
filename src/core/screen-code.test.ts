/*
 * Checks when `ScreenCode` fetches the code of screens, with stub loaders that note their names in
 * `asked`. `expect` puts a name in line, fake time passes, and the order in `asked` tells what was
 * fetched; `load` stands for the user opening a screen. The last test calls `withEditors` directly
 * and needs no injector.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Overlays } from './overlays';
import { ScreenCode } from './screen-code';
import { ScreenLoader, ScreenName, SCREENS, withEditors } from './screens';

const [list, form, report] = ['list', 'form', 'report'] as unknown as ScreenName[];

/**
 * The loader named by `broken` notes its call before it fails. `server` is an object because the
 * `fetch` stub reads `isThere` at each call, so a test can change it midway.
 */
function setUp({ broken = '' } = {}) {
  const asked: string[] = [];
  const server = { isThere: true };
  const loader = (name: string) => async () => {
    asked.push(name);
    if (name === broken) throw new Error('The code did not arrive');
    return { default: class {} };
  };
  const screens = Object.fromEntries([list, form, report].map((name) => [name, loader(name)]));
  vi.stubGlobal('fetch', async () => ({ ok: server.isThere }));
  TestBed.configureTestingModule({ providers: [{ provide: SCREENS, useValue: screens }] });
  return { code: TestBed.inject(ScreenCode), overlays: TestBed.inject(Overlays), asked, server };
}

/**
 * The async variant also lets promises settle between timers; the steps of fetching ahead are
 * chained by `await`.
 */
const aWhile = () => vi.advanceTimersByTimeAsync(1000);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('fetches what is still expected once the user no longer waits, and opens that without a wait', async () => {
  const { code, overlays, asked } = setUp();
  let answer!: (reply: unknown) => void;
  void overlays.withOverlay(null, new Promise((done) => (answer = done)));
  const [, forgetForm] = [list, form, report].map((name) => code.expect(name));
  await aWhile();
  expect(asked).toEqual([]);

  forgetForm();
  answer(null);
  await aWhile();
  // For code that is already in `fetched`, `load` returns before it reaches `withOverlay`, so no
  // overlay runs.
  void code.load(report);
  expect(asked).toEqual([list, report]);
  expect(overlays.running()).toEqual([]);
});

it('does not wait for ever for a load that hangs', async () => {
  const { code, overlays, asked } = setUp();
  void overlays.withOverlay('Loading', new Promise(() => undefined));
  code.expect(list);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(asked).toEqual([list]);
});

it('asks for no code while the server is away, and goes on when it is back', async () => {
  const { code, asked, server } = setUp();
  server.isThere = false;
  code.expect(list);
  await aWhile();
  expect(asked).toEqual([]);

  server.isThere = true;
  // Without the server the loop ends as `resting`, but `list` stays in line. This new `expect`
  // restarts the loop, which takes `list` first by order of entry.
  code.expect(form);
  await aWhile();
  expect(asked).toEqual([list, form]);
});

// The failed loader leaves `ahead` at `given up`, so `expect(report)` starts nothing. `load`
// doesn't look at that state and still fetches `form`.
it('fetches nothing ahead after a failure, of which the user hears nothing', async () => {
  const { code, overlays, asked } = setUp({ broken: list });
  [list, form].forEach((name) => code.expect(name));
  await aWhile();
  code.expect(report);
  await aWhile();
  expect(asked).toEqual([list]);
  expect(overlays.toasts()).toEqual([]);
  await expect(code.load(form)).resolves.toBeDefined();
});

it('waits for code for as long as it is on its way', async () => {
  let arrive!: (code: { default: new () => unknown }) => void;
  const late = new Promise<{ default: new () => unknown }>((done) => (arrive = done));
  TestBed.configureTestingModule({ providers: [{ provide: SCREENS, useValue: { list: () => late } }] });
  const code = TestBed.inject(ScreenCode);
  const screen = code.load(list);
  await vi.advanceTimersByTimeAsync(120_000);
  arrive({ default: class {} });
  await expect(screen).resolves.toBeDefined();
});

// One rejected editor rejects the whole `Promise.all`; otherwise the result is the form's module,
// not an editor's.
it('opens a form only where the code of its editors has come, too', async () => {
  class Form {}
  const loads = (code: Promise<unknown>) => (() => code) as ScreenLoader;
  const form = loads(Promise.resolve({ default: Form }));
  const editor = loads(Promise.resolve({ default: class {} }));
  await expect(withEditors(form, { editor })()).resolves.toEqual({ default: Form });
  await expect(withEditors(form, { editor, other: loads(Promise.reject(new Error())) })()).rejects.toThrow();
});
