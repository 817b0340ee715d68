import { inject, Injectable, Injector, signal, Type } from '@angular/core';
import { close } from 'ionicons/icons';
import { CANCEL, OK, SUBMIT } from '../constants/texts/common';

export interface Shown {
  text: string;
}

/** The text that covers the screen until a load has answered, and for how long at most. */
export type LoadOverlay = string | { text: string; ms: number };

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
  readonly toasts = this.toastList.asReadonly();

  constructor() {
    // The second of two quick taps, or the return key, comes before the cover is drawn or reaches under it.
    const keepOut = (event: Event) => {
      if (!event.isTrusted || !this.waiting().length) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    document.addEventListener('click', keepOut, { capture: true });
    document.addEventListener('submit', keepOut, { capture: true });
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

  toast(text: string, ms = 1500) {
    setTimeout(show(this.toastList, text), ms);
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

  /** Offers actions at the foot of the screen; nothing when the user backs out. */
  async offer<T>(header: string, actions: (Option<T> & { icon: string })[]): Promise<T | undefined> {
    const { ActionSheetController } = await import('@ionic/angular/action-sheet-controller');
    const sheet = await this.injector.get(ActionSheetController).create({
      header,
      buttons: [
        ...actions.map(({ label, icon, value }) => ({ text: label, icon, data: value })),
        { text: CANCEL, icon: close, role: 'cancel' },
      ],
    });
    await sheet.present();
    return (await sheet.onDidDismiss<T>()).data;
  }

  /** Opens a component over the screen; gives what it closed its modal with. */
  async dialog<T>(component: Type<unknown>, inputs: Record<string, unknown>): Promise<T | undefined> {
    const { ModalController } = await import('@ionic/angular/modal-controller');
    const modal = await this.injector.get(ModalController).create({ component, componentProps: inputs });
    await modal.present();
    return (await modal.onDidDismiss<T>()).data;
  }

  private async alert(options: import('@ionic/core').AlertOptions) {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    const alert = await this.injector.get(AlertController).create(options);
    await alert.present();
    return alert.onDidDismiss();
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
