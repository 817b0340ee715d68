import { computed, inject, Injectable, Injector, signal, Type } from '@angular/core';
import type { AlertOptions, Components } from '@ionic/core';
import { close } from 'ionicons/icons';
import { CANCEL, OK, SUBMIT } from '../constants/texts/common';

export interface Shown {
  text: string;
}

/** The text that covers the screen until a load has answered, and for how long at most. */
export type LoadOverlay = string | { text: string; ms: number };

/** A toast stands for this long for each of its letters, so that it can be read, but not for ever. */
const READING_MS = 60;
const LONGEST_TOAST_MS = 10_000;

/** So long after a question has appeared, a tap beside it may still be the second of two quick ones. */
const SECOND_TAP_MS = 500;

/** One entry of a choice; its value may be any record. */
export interface Option<T> {
  label: string;
  value: T;
  /** Listed in a field, but not to be chosen. */
  disabled?: boolean;
}

/**
 * What lies above all screens. Waiting texts and toasts are drawn by the root component from these lists,
 * so that each is there at once and closes only itself.
 */
@Injectable({ providedIn: 'root' })
export class Overlays {
  private readonly injector = inject(Injector);
  private readonly waitingList = signal<Shown[]>([]);
  private readonly runningList = signal<Shown[]>([]);
  private readonly toastList = signal<Shown[]>([]);

  readonly waiting = this.waitingList.asReadonly();
  /** Work that runs without covering the screen; a thin progress line shows meanwhile. */
  readonly running = this.runningList.asReadonly();
  /** The same text twice at once is one toast. */
  readonly toasts = computed(() => [...new Set(this.toastList().map(({ text }) => text))]);

  /** The questions that were asked, but don't stand on the screen yet. */
  private coming = 0;

  constructor() {
    let askedAt = -Infinity;
    const isBesideNewQuestion = (event: Event) =>
      event.timeStamp < askedAt + SECOND_TAP_MS &&
      (event.composedPath()[0] as HTMLElement).tagName === 'ION-BACKDROP';
    // The second of two quick taps, or the return key, comes before the cover or the question is drawn, reaches
    // under it, or would close it.
    const keepOut = (event: Event) => {
      if (!event.isTrusted || !(this.waiting().length || this.coming || isBesideNewQuestion(event))) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    document.addEventListener('click', keepOut, { capture: true });
    document.addEventListener('submit', keepOut, { capture: true });
    document.addEventListener('willPresent', ({ timeStamp }) => (askedAt = timeStamp));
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
    if (typeof overlay !== 'object') return this.withOverlay(overlay, load);
    const close = show(this.waitingList, overlay.text);
    setTimeout(close, overlay.ms);
    return this.withOverlay(undefined, load).finally(close);
  }

  /** Stands for the given time, or for as long as it takes to read. */
  toast(text: string, ms = 1500) {
    const readingMs = Math.min(text.length * READING_MS, LONGEST_TOAST_MS);
    setTimeout(show(this.toastList, text), Math.max(ms, readingMs));
  }

  /** Shows a text until the user has read it. */
  async tell(header: string, message?: string) {
    await this.alert({ header, message, buttons: [OK] });
  }

  /** Asks a question; true for the agreeing button. */
  async confirm(header: string, message: string, agree = OK, decline = CANCEL): Promise<boolean> {
    const { role } = await this.alert({ header, message, buttons: cancelOr(agree, decline) });
    return role === 'yes';
  }

  /** Asks a question with several answers, none of which is "Cancel"; nothing when the user backs out. */
  async which<Answer extends string>(header: string, message: string, answers: Answer[]) {
    const buttons = answers.map((text) => ({ text, role: `answer ${text}` }));
    const { role } = await this.alert({ header, message, buttons });
    return answers.find((_, i) => buttons[i].role === role);
  }

  /**
   * Offers a choice among options. "cancelled" when the user backed out, "nothing" when he submitted
   * without choosing.
   */
  async choose<T>(
    header: string,
    message: string | undefined,
    options: Option<T>[],
    agree = SUBMIT,
    decline = CANCEL,
  ): Promise<{ chosen: T } | 'cancelled' | 'nothing'> {
    const { role, data } = await this.alert({
      header,
      message,
      inputs: options.map((option, i) => ({
        type: 'radio' as const,
        name: 'approverOptions',
        label: option.label,
        value: i,
      })),
      buttons: cancelOr(agree, decline),
    });
    if (role !== 'yes') return 'cancelled';
    const index = (data as { values?: number } | undefined)?.values;
    return index === undefined ? 'nothing' : { chosen: options[index].value };
  }

  /**
   * Fetches the code of all questions before one is asked. A browser does not ask again for code that did not arrive,
   * and a form that can't ask can't be sent.
   */
  prepare() {
    return Promise.allSettled([
      import('@ionic/angular/action-sheet-controller'),
      import('@ionic/angular/alert-controller'),
      import('@ionic/angular/modal-controller'),
    ]);
  }

  /** Offers actions at the foot of the screen; nothing when the user backs out. */
  async offer<T>(header: string, actions: (Option<T> & { icon: string })[]): Promise<T | undefined> {
    const { data } = await this.ask<T>(async () => {
      const { ActionSheetController } = await import('@ionic/angular/action-sheet-controller');
      return this.injector.get(ActionSheetController).create({
        header,
        buttons: [
          ...actions.map(({ label, icon, value }) => ({ text: label, icon, data: value })),
          { text: CANCEL, icon: close, role: 'cancel' },
        ],
      });
    });
    return data;
  }

  /** Opens a component over the screen; gives what it closed its modal with. */
  async dialog<T>(component: Type<unknown>, inputs: Record<string, unknown>): Promise<T | undefined> {
    const { data } = await this.ask<T>(async () => {
      const { ModalController } = await import('@ionic/angular/modal-controller');
      return this.injector.get(ModalController).create({ component, componentProps: inputs });
    });
    return data;
  }

  private alert(options: AlertOptions) {
    return this.ask(async () => {
      const { AlertController } = await import('@ionic/angular/alert-controller');
      return this.injector.get(AlertController).create(options);
    });
  }

  /** Until the question stands on the screen no tap counts: a second one would ask another. */
  private async ask<T>(create: () => Promise<Pick<Components.IonAlert, 'present' | 'onDidDismiss'>>) {
    this.coming++;
    const question = await this.withOverlay(null, async () => {
      const created = await create();
      await created.present();
      return created;
    }).finally(() => this.coming--);
    return question.onDidDismiss<T>();
  }
}

const cancelOr = (agree: string, decline: string) => [
  { text: decline, role: 'cancel' },
  { text: agree, role: 'yes' },
];

/** Adds an entry and returns what removes this entry only. */
function show(entries: ReturnType<typeof signal<Shown[]>>, text: string): () => void {
  const entry = { text };
  entries.update((shown) => [...shown, entry]);
  return () => entries.update((shown) => shown.filter((other) => other !== entry));
}
