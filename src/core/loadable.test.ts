import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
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
  const requests: { answer: (reply: unknown) => void; fail: (failure: unknown) => void }[] = [];
  const toasts: string[] = [];
  TestBed.inject(EventBus).subscribe('toastMessage', (text: string) => toasts.push(text));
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
    requests.at(-1)!.answer(reply);
    return loading;
  };
  return { rows, requests, toasts, answered, close: () => screen.destroy() };
}

afterEach(() => vi.useRealTimers());

describe('a load', () => {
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

  it.each<[Settings['onFailure'], number, number[]]>([
    [undefined, 1, [7]],
    [undefined, 2, []],
    ['keeps', 2, [7]],
    ['empties', 1, []],
  ])('with onFailure %s leaves of project 1, when project %i fails, %j', async (onFailure, next, left) => {
    const { rows, requests, answered } = screenWith({ onFailure });
    await answered(1, [7]);
    const loading = rows.load(next);
    requests[1].fail(new ErrorReply(0));
    await loading;
    expect([rows.state(), rows.rows()]).toEqual(['failed', left]);
  });

  it('drops a reply that was overtaken, or that comes after the screen has closed', async () => {
    const { rows, requests, toasts, answered, close } = screenWith();
    const first = rows.load(1);
    await answered(2, [2]);
    requests[0].answer([1]);
    expect([await first, rows.rows()]).toEqual(['dropped', [2]]);

    const last = rows.load(2);
    close();
    requests[2].fail(new ErrorReply(500));
    expect([await last, toasts]).toEqual(['dropped', []]);
  });

  it('gives each part its own state, and its failure to all', async () => {
    const { rows, answered } = screenWith();
    const parts = [1, 2].map((wanted) => rows.part((all) => all.filter((row) => row === wanted)));
    await answered(1, [1]);
    expect(parts.map((part) => part.state())).toEqual(['there', 'nothing there']);
    await answered(1, null);
    expect(parts.map((part) => part.state())).toEqual(['failed', 'failed']);
  });

  it.each([
    [{ ms: 3000 }, 100, ['cover', 'strip', 'strip', 'none', 'none']],
    [{ ms: 3000 }, 3500, ['cover', 'cover', 'cover', 'none', 'none']],
    [{ msAfterReply: 3000 }, 100, ['cover', 'strip', 'strip', 'strip', 'none']],
  ])('under a text for %j, answered after %i ms, shows %j', async (time, delay, expected) => {
    vi.useFakeTimers();
    const { rows, requests } = screenWith({ overlay: { text: 'Loading', ...time } });
    const { waiting, strips } = TestBed.inject(Overlays);
    void rows.load(1);
    setTimeout(() => requests[0].answer([1]), delay);
    const seen = [];
    for (const step of [50, 100, 2800, 100, 1000]) {
      await vi.advanceTimersByTimeAsync(step);
      seen.push(waiting().length ? 'cover' : strips().length ? 'strip' : 'none');
    }
    expect(seen).toEqual(expected);
  });
});
