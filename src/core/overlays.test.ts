/*
 * Runs toasts and covers against a fake clock and reads the lists of Overlays directly, with no
 * component to draw them. Where a duration is checked, the clock stops one millisecond before the
 * expected end and then steps over it, so that too short and too long both fail.
 */
import { TestBed } from '@angular/core/testing';
import { Overlays } from './overlays';

describe('a toast', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  // The longer of the asked time and the reading time counts. "Saved" reads in 5 × 60 = 300 ms, so
  // the default 1500 stands; 39 letters take 2340; 12,000 letters would take 720,000 and are cut
  // to 10,000.
  it.each([
    ['Saved', undefined, 1500],
    ['Saved', 2500, 2500],
    ['The slip number is taken by a colleague', undefined, 39 * 60],
    ['stack trace '.repeat(1000), undefined, 10_000],
  ])('stands as long as is asked, or as it takes to read: %.20s', (text, asked, stands) => {
    const overlays = TestBed.inject(Overlays);
    overlays.toast(text, asked);
    vi.advanceTimersByTime(stands - 1);
    expect(overlays.toasts()).toEqual([{ text }]);
    vi.advanceTimersByTime(1);
    expect(overlays.toasts()).toEqual([]);
  });

  it('that is told again takes the place of the first one, and stands as long as any', () => {
    const overlays = TestBed.inject(Overlays);
    overlays.toast('Saved');
    const [first] = overlays.toasts();
    vi.advanceTimersByTime(1000);
    overlays.toast('Saved');
    vi.advanceTimersByTime(1000);
    const [again, ...others] = overlays.toasts();
    expect([again, others]).toEqual([{ text: 'Saved' }, []]);
    expect(again).not.toBe(first);
    // The first toast's timer fired at 1500 and took away only its own entry, already gone. The
    // second, told at 1000, ends at 2500.
    vi.advanceTimersByTime(500);
    expect(overlays.toasts()).toEqual([]);
  });
});

describe('a cover', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['Loading', 10_000],
    [{ text: 'Loading', ms: 3000 }, 3000],
    [{ text: 'Loading', ms: 60_000 }, 10_000],
  ])('%o leaves the screen after %i ms, and a thin line goes on', (overlay, ms) => {
    const overlays = TestBed.inject(Overlays);
    // The load never settles, so only the timer can close the cover, and the entry in running
    // stays.
    void overlays.whileLoading(overlay, new Promise(() => undefined));
    vi.advanceTimersByTime(ms - 1);
    expect(overlays.waiting()).toHaveLength(1);
    vi.advanceTimersByTime(1);
    expect([overlays.waiting().length, overlays.running().length]).toEqual([0, 1]);
  });

  it('fails what waits in vain for something that it needs', async () => {
    const overlays = TestBed.inject(Overlays);
    const end = vi.fn();
    void overlays.whileNeeded('Getting Approvers', new Promise(() => undefined)).catch(end);
    // The async form lets promise callbacks run too; the failure reaches the catch only through
    // them.
    await vi.advanceTimersByTimeAsync(29_999);
    expect([overlays.waiting().length, end.mock.calls.length]).toEqual([1, 0]);
    await vi.advanceTimersByTimeAsync(1);
    expect([overlays.waiting().length, end.mock.calls.length]).toEqual([0, 1]);
  });
});
