/*
 * Drives a load whose requests the test itself settles, and compares its state, its rows and its
 * toasts. A load calls `fetch`, which puts a pair of callbacks into `requests`; the test calls one
 * of them, and the outcome comes back through the load's promise, its signals and the event bus.
 * Where timers decide, fake time is moved on or a real turn is awaited.
 */
import {
  createEnvironmentInjector,
  EnvironmentInjector,
  ErrorHandler,
  runInInjectionContext,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { EventBus } from './event-bus';
import { loadable, LoadSettings } from './loadable';
import { Overlays } from './overlays';
import { ErrorReply, list, textOf } from './reply';

const WRONG = 'Something Went Wrong';
type Settings = Partial<LoadSettings<number[], [project: number]>>;

/** A list by project on a screen of its own, whose requests the test answers. */
function screenWith(settings: Settings = {}) {
  // In the order of asking, second tries included; stays empty where the settings bring their own
  // `fetch`.
  const requests: { answer: (reply: unknown) => void; fail: (failure: unknown) => void }[] = [];
  const toasts: string[] = [];
  TestBed.inject(EventBus).subscribe('toastMessage', (text: string) => toasts.push(text));
  // An injector of its own gives the load its own DestroyRef: `close` ends this screen while the
  // event bus and the overlays live on.
  const screen = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const rows = runInInjectionContext(screen, () =>
    loadable<number[], [project: number]>({
      fetch: () => new Promise((answer, fail) => requests.push({ answer, fail })),
      read: list<number>,
      ...settings,
    }),
  );
  const answered = (project: number, reply: unknown) => {
    const loading = rows.load(project);
    // `load` calls `fetch` before its first await, so the newest request is already there.
    requests.at(-1)!.answer(reply);
    return loading;
  };
  return { rows, requests, toasts, answered, close: () => screen.destroy() };
}

afterEach(() => vi.useRealTimers());

describe('a load', () => {
  // Where `read` gives undefined, the load has failed. An ErrorReply never gets as far as `read`:
  // with the one that returns [], the state would otherwise be "nothing there". `textOf` has no
  // words for ErrorReply(0), so the general message steps in, while false silences it.
  it.each<[unknown, Settings, string, string[]]>([
    [[1], { nothing: 'None' }, 'there', []],
    [[], { nothing: 'None' }, 'nothing there', ['None']],
    [[], {}, 'nothing there', []],
    ['No records', { read: () => 'nothing there' }, 'nothing there', []],
    [null, { nothing: 'None' }, 'failed', [WRONG]],
    [new ErrorReply(500), { read: () => [] }, 'failed', [WRONG]],
    [new ErrorReply(500, 'Locked'), { failureToast: textOf }, 'failed', ['Locked']],
    [new ErrorReply(0), { failureToast: textOf }, 'failed', [WRONG]],
    [{}, { failureToast: false }, 'failed', []],
  ])('answered with %j and set to %j is "%s" and toasts %j', async (reply, settings, state, told) => {
    const { rows, toasts, answered } = screenWith(settings);
    expect(await answered(1, reply)).toBe(state);
    expect([rows.state(), rows.hasArrived(), toasts]).toEqual([state, state !== 'failed', told]);
  });

  // Another query empties the content at once, the same one keeps it: [2] differs from [1], so the
  // 7 is gone before the second request fails.
  it.each([
    [1, [7]],
    [2, []],
  ])('of project 1 leaves, when project %i fails, %j', async (next, left) => {
    const { rows, requests, answered } = screenWith();
    await answered(1, [7]);
    const loading = rows.load(next);
    requests[1].fail(new ErrorReply(0));
    await loading;
    expect([rows.state(), rows.rows()]).toEqual(['failed', left]);
  });

  it('that throws before it has asked has failed, and is reported', async () => {
    const handleError = vi.fn();
    // Has to come before `screenWith`, whose first inject fixes the providers of the TestBed.
    TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
    const mistake = new TypeError('Of our own');
    const fetch = () => {
      throw mistake;
    };
    const { rows, toasts } = screenWith({ fetch });
    expect([await rows.load(1), rows.state(), toasts]).toEqual(['failed', 'failed', [WRONG]]);
    expect(handleError).toHaveBeenCalledExactlyOnceWith(mistake);
  });

  it('drops a reply that was overtaken, or that comes after the screen has closed', async () => {
    const { rows, requests, toasts, answered, close } = screenWith();
    const first = rows.load(1);
    await answered(2, [2]);
    // The latest request is now the one for project 2, so this reply is no longer due and leaves
    // [2] alone.
    requests[0].answer([1]);
    expect([await first, rows.rows()]).toEqual(['dropped', [2]]);

    const last = rows.load(2);
    close();
    requests[2].fail(new ErrorReply(500));
    expect([await last, toasts]).toEqual(['dropped', []]);
  });

  it('is sent a second time, but no third one, where its answer is long due', async () => {
    vi.useFakeTimers();
    const { rows, requests } = screenWith();
    void rows.load(1);
    void rows.load(2);
    // The limit is 15 s, checked once a second against a clock that the fake timers move as well.
    // At 14 s both requests still wait; by 16 s only project 2 is asked again, since project 1 was
    // overtaken, which makes 3 and not 4; at 46 s it is still 3.
    for (const [later, asked] of [
      [14_000, 2],
      [2000, 3],
      [30_000, 3],
    ]) {
      await vi.advanceTimersByTimeAsync(later);
      expect(requests).toHaveLength(asked);
    }
    // What dies of the return of the connection is not the last word.
    requests[1].fail(new ErrorReply(0));
    await vi.advanceTimersByTimeAsync(10);
    expect(rows.state()).toBe('loading');
    requests[2].answer([2]);
    await vi.advanceTimersByTimeAsync(10);
    expect(rows.rows()).toEqual([2]);
  });

  it('gives each part its own state, and its failure to all', async () => {
    const { rows, answered } = screenWith();
    const parts = [1, 2].map((wanted) => rows.part((all) => all.filter((row) => row === wanted)));
    await answered(1, [1]);
    expect(parts.map((part) => part.state())).toEqual(['there', 'nothing there']);
    await answered(1, null);
    expect(parts.map((part) => part.state())).toEqual(['failed', 'failed']);
  });

  // Looked at after 50, 2950 and 3050 ms. An answer at 100 ms has lifted the cover by the second
  // look; one at 3500 ms comes after the third, so there the limit of 3000 ms lifts it.
  it.each([
    [100, ['cover', 'none', 'none']],
    [3500, ['cover', 'cover', 'none']],
  ])('under a text for 3 s at most, answered after %i ms, shows %j', async (delay, expected) => {
    vi.useFakeTimers();
    const { rows, requests } = screenWith({ overlay: { text: 'Loading', ms: 3000 } });
    const { waiting } = TestBed.inject(Overlays);
    void rows.load(1);
    setTimeout(() => requests[0].answer([1]), delay);
    const seen = [];
    for (const step of [50, 2900, 100]) {
      await vi.advanceTimersByTimeAsync(step);
      seen.push(waiting().length ? 'cover' : 'none');
    }
    expect(seen).toEqual(expected);
  });
});

describe('what needs a load', () => {
  const failed = new ErrorReply(0);

  it.each<[string, unknown[], boolean, number]>([
    ['waits for it', [[1]], true, 1],
    ['asks once more after a failure', [failed, [1]], true, 2],
    ['gives up after the second one', [failed, failed], false, 2],
  ])('%s', async (_, replies, arrives, asked) => {
    const fetch = vi.fn(async () => {
      const reply = replies.shift();
      if (reply === failed) throw failed;
      return reply;
    });
    const arrived = vi.fn();
    const { rows } = screenWith({ fetch, arrived });
    const part = rows.part((all) => all);
    void rows.load(1);
    expect(await part.arrival()).toBe(arrives);
    expect(fetch.mock.calls).toEqual(Array(asked).fill([1]));
    expect(arrived.mock.calls).toEqual(arrives ? [[[1], 1]] : []);
  });

  it('asks once for all who have waited for an answer that failed', async () => {
    vi.useFakeTimers();
    const { rows, requests } = screenWith();
    void rows.load(1);
    // All three wait for the request under way. Once it fails, the first to go on sends a new one;
    // the others see that the latest has changed and wait for that, so 1 + 1 requests go out.
    for (let i = 0; i < 3; i++) void rows.refresh();
    requests[0].fail(new ErrorReply(0));
    await vi.advanceTimersByTimeAsync(10);
    expect(requests).toHaveLength(2);
    requests[1].fail(new ErrorReply(0));
    await vi.advanceTimersByTimeAsync(10);
    expect([rows.state(), requests.length]).toEqual(['failed', 2]);
  });

  it('asks again at a tap, but only for what has failed', async () => {
    const { rows, requests, answered } = screenWith();
    await answered(1, [1]);
    rows.tryAgain();
    await answered(1, null);
    rows.tryAgain();
    expect(requests).toHaveLength(3);
  });
});

describe('after a change on the server', () => {
  const rowsOf = (...ids: number[]) => ids.map((ID) => ({ ID }));
  // `renew` repeats from a timer; one that is set after it fires later, when that request is out.
  const nextTurn = () => new Promise((turn) => setTimeout(turn));

  it('a row is outdated until a reply that was asked for later has arrived', async () => {
    const { rows, requests } = screenWith();
    const isOutdated = () => rowsOf(1, 2).map((row) => rows.isOutdated(row));
    const early = rows.load(1);
    // Marks row 2 by its identity, whatever its other fields say, and detaches the request under
    // way, whose reply may date from before the change.
    rows.renew({ ID: 2, Remarks: 'As it was when it was opened' });
    requests[0].answer([1]);
    expect([await early, isOutdated()]).toEqual(['dropped', [false, true]]);

    await nextTurn();
    requests[1].fail(new ErrorReply(0));
    await nextTurn();
    expect([rows.state(), isOutdated()]).toEqual(['failed', [false, true]]);

    rows.tryAgain();
    requests[2].answer([1]);
    await nextTurn();
    expect(isOutdated()).toEqual([false, false]);
  });

  it('a reload that fails says so in its place only, and at a tap as a toast, too', async () => {
    const { rows, requests, answered, toasts } = screenWith();
    await answered(1, [1]);
    // The tap goes last: `tryAgain` sends only from "failed", which the reloads before it leave
    // behind.
    for (const reload of [() => rows.renew(), () => void rows.repeat(), () => rows.tryAgain()]) {
      reload();
      await nextTurn();
      requests.at(-1)!.fail(new ErrorReply(0));
      await nextTurn();
      expect(rows.state()).toBe('failed');
    }
    expect(toasts).toEqual([WRONG]);
  });

  it('a topic that makes the screen load anew toasts no failure beside the success; later loads do', async () => {
    const { rows, requests, answered, toasts } = screenWith();
    await answered(1, [1]);
    rows.renew();
    // The first load falls into the turn of `renew` and is quiet; that turn is over when the
    // second is sent, so its failure toasts.
    for (const told of [[], [WRONG]]) {
      void rows.load(2);
      await nextTurn();
      requests.at(-1)!.fail(new ErrorReply(0));
      await nextTurn();
      expect([rows.state(), toasts]).toEqual(['failed', told]);
    }
  });

  it('the list asks once, also where a topic makes its screen load again', async () => {
    const { rows, requests, answered } = screenWith();
    await answered(1, [1]);
    rows.renew();
    // Sent before the timer of `renew` runs, which then finds another latest request and does not
    // repeat: 2 requests, not 3.
    void rows.load(1);
    await nextTurn();
    expect(requests).toHaveLength(2);
  });
});
