import { afterRenderEffect, computed, Injectable, signal } from '@angular/core';
import { ErrorReply } from './reply';
import { SecondTaps } from './second-taps';

export interface Shown {
  text: string;
}

/** The text that covers the screen until a load has answered, and for how long at most. */
export type LoadOverlay = string | { text: string; ms: number };

/** Nothing that a screen loads by itself covers it for longer: the user may want to go back. */
const LONGEST_LOAD = 10_000;

/** So long does an action wait for what it needs. */
const LONGEST_NEED = 30_000;

/** A toast stands for this long for each of its letters, so that it can be read, but not for ever. */
const READING_MS = 60;
const LONGEST_TOAST_MS = 10_000;

/** One entry of a choice; its value may be any record. */
export interface Option<T> {
  label: string;
  value: T;
  /** Listed in a field, but not to be chosen. */
  disabled?: boolean;
}

/**
 * What lies above all screens but the `Questions`. Waiting texts and toasts are drawn by the root component from these
 * lists, so that each is there at once and closes only itself.
 */
@Injectable({ providedIn: 'root' })
export class Overlays {
  private readonly waitingList = signal<Shown[]>([]);
  private readonly runningList = signal<Shown[]>([]);
  private readonly toastList = signal<Shown[]>([]);

  readonly waiting = this.waitingList.asReadonly();
  /** Work that runs without covering the screen; a thin progress line shows meanwhile. */
  readonly running = this.runningList.asReadonly();
  readonly toasts = this.toastList.asReadonly();

  /** The questions that were asked, but don't stand on the screen yet. */
  private coming = 0;

  constructor() {
    const secondTaps = new SecondTaps();
    // A tap, or the return key, may come before the cover or the question is drawn, and reaches under it.
    const keepOut = (event: Event) => {
      if (!event.isTrusted) return;
      const isCovered = this.takesNoTap();
      const isSecond = event.type === 'click' && secondTaps.has(event as PointerEvent, isCovered);
      if (!isCovered && !isSecond) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    document.addEventListener('click', keepOut, { capture: true });
    document.addEventListener('submit', keepOut, { capture: true });
    document.addEventListener('input', () => secondTaps.forget(), true);
    document.addEventListener('ionViewWillEnter', ({ timeStamp }) => secondTaps.enter(timeStamp), true);
    const hasCover = computed(() => this.waiting().length > 0);
    afterRenderEffect(() => {
      if (!hasCover()) secondTaps.uncover(performance.now());
    });
  }

  /** While the screen is covered, or a question is on its way, the user can neither tap nor go back. */
  takesNoTap(): boolean {
    return this.waiting().length + this.coming > 0;
  }

  /**
   * Covers the screen with a text until the work has ended, well or badly. Without a text the screen stays
   * usable, and a thin line tells that something runs.
   */
  async withOverlay<T>(text: string | null | undefined, work: Promise<T> | (() => Promise<T>)): Promise<T> {
    const close = text ? show(this.waitingList, text) : show(this.runningList, '');
    try {
      return await (typeof work === 'function' ? work() : work);
    } finally {
      close();
    }
  }

  /** Covers the screen while something loads. After the longest time the screen is free, and a thin line goes on. */
  async whileLoading<T>(overlay: LoadOverlay | undefined, load: Promise<T>): Promise<T> {
    if (!overlay) return this.withOverlay(undefined, load);
    const { text, ms } = typeof overlay === 'object' ? overlay : { text: overlay, ms: LONGEST_LOAD };
    const close = show(this.waitingList, text);
    setTimeout(close, Math.min(ms, LONGEST_LOAD));
    return this.withOverlay(undefined, load).finally(close);
  }

  /**
   * Covers the screen while an action waits for something that it needs, so that nothing changes meanwhile. Where that
   * takes too long, it fails, and the action ends.
   */
  async whileNeeded<T>(text: string | undefined, need: Promise<T>, longest = LONGEST_NEED): Promise<T> {
    const tooLong = new Promise<never>((_, fail) => setTimeout(() => fail(new ErrorReply(0)), longest));
    return this.withOverlay(text, Promise.race([need, tooLong]));
  }

  /** Until a question stands on the screen no tap counts: a second one would ask another. */
  async untilAsked<T>(ask: () => Promise<T>): Promise<T> {
    this.coming++;
    return this.withOverlay(null, ask).finally(() => this.coming--);
  }

  /**
   * Stands for the given time, or for as long as it takes to read. Told again meanwhile, it is drawn anew in place of
   * the first one.
   */
  toast(text: string, ms = 1500) {
    this.toastList.update((shown) => shown.filter((other) => other.text !== text));
    const readingMs = Math.min(text.length * READING_MS, LONGEST_TOAST_MS);
    setTimeout(show(this.toastList, text), Math.max(ms, readingMs));
  }
}

/** Adds an entry and returns what removes this entry only. */
function show(entries: ReturnType<typeof signal<Shown[]>>, text: string): () => void {
  const entry = { text };
  entries.update((shown) => [...shown, entry]);
  return () => entries.update((shown) => shown.filter((other) => other !== entry));
}
