import { computed, DestroyRef, ErrorHandler, inject, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE } from '../constants/texts/common';
import { EventBus } from './event-bus';
import { LoadOverlay, Overlays } from './overlays';
import { ErrorReply } from './reply';

type LoadOutcome = 'there' | 'nothing there' | 'failed';
type LoadState = 'not asked' | 'loading' | LoadOutcome;

/** After which failures the former content goes. */
const EMPTIES = {
  empties: () => true,
  /** Only after a reply that arrived but could not be read; after a failed request the content stays. */
  'empties if unreadable': (failure: unknown) => !(failure instanceof Error),
  /** After every failure but a reply without a body. */
  'empties unless bodiless': (failure: unknown) => failure !== null,
};

export interface LoadSettings<T, Query extends unknown[] = []> {
  fetch: (...query: Query) => Promise<unknown>;
  /** What the reply holds. An empty list is "nothing there"; a reply that gives undefined has failed. */
  read: (reply: unknown) => T | 'nothing there' | undefined;
  /** Covers the screen while this loads. Without it, only a thin progress line shows. */
  overlay?: LoadOverlay;
  /** Toasted when there is nothing, and said where the content would stand. */
  nothing?: string;
  /**
   * What a failure toasts in place of the general message: a text, nothing (false), or a function of the failure,
   * such as `textOf` for the server's own words.
   */
  failureToast?: string | false | ((failure: unknown) => string | false | undefined);
  /** What a failure does to the former content. As a rule it stays only if the same was asked for again. */
  onFailure?: 'keeps' | keyof typeof EMPTIES;
}

/** What has come of a load, as a layout reads it. */
export class Loaded<T> {
  constructor(
    readonly state: Signal<LoadState>,
    /** The former content may stand while it is loaded again, and after that has failed. */
    readonly value: Signal<T | undefined>,
    readonly nothingText: () => string | undefined = () => undefined,
  ) {}

  /**
   * Whether the latest request was answered, be it with no rows. A form asks this before it posts the content back.
   */
  hasArrived(): boolean {
    return this.state() === 'there' || this.state() === 'nothing there';
  }

  /** The rows of a list; none while it has none to show. A layout that draws them must also draw the state. */
  rows<Row>(this: Loaded<Row[]>): Row[] {
    return this.value() ?? NO_ROWS;
  }

  /** The rows as a choice takes them: undefined while they are on their way. */
  choices<Row>(this: Loaded<Row[]>): Row[] | undefined {
    return this.state() === 'loading' ? this.value() : this.rows();
  }

  /** One table of a data set, or the rows that a filter leaves. Where that is empty, nothing is there. */
  part<Part>(pick: (value: T) => Part | undefined): Loaded<Part> {
    const part = computed(() => {
      const whole = this.value();
      return whole === undefined ? undefined : pick(whole);
    });
    const state = computed(() => (this.state() === 'there' ? stateOf(part()) : this.state()));
    return new Loaded(state, part, () => (this.state() === 'there' ? undefined : this.nothingText()));
  }
}

/** Something that a screen fetches. Only the latest request counts, and none once the screen has closed. */
export class Loadable<T, Query extends unknown[] = []> extends Loaded<T> {
  private readonly bus = inject(EventBus);
  private readonly destroyed = inject(DestroyRef);
  private readonly errors = inject(ErrorHandler);
  private readonly overlays = inject(Overlays);
  private latest?: { query: string };

  constructor(
    private readonly settings: () => LoadSettings<T, Query>,
    private readonly named = signal<LoadState>('not asked'),
    private readonly content = signal<T | undefined>(undefined),
  ) {
    super(named, content, () => settings().nothing);
  }

  /** Never rejects. "dropped": a later request has been sent, or the screen has closed. */
  load(...query: Query): Promise<LoadOutcome | 'dropped'> {
    return this.loadUnder(this.settings().overlay, ...query);
  }

  /** Loads under another overlay than the usual one, or under none. */
  async loadUnder(overlay: LoadOverlay | undefined, ...query: Query): Promise<LoadOutcome | 'dropped'> {
    if (this.destroyed.destroyed) return 'dropped';
    const { fetch, onFailure } = this.settings();
    const request = { query: JSON.stringify(query) };
    if (request.query !== this.latest?.query && onFailure !== 'keeps') this.content.set(undefined);
    this.latest = request;
    this.named.set('loading');

    let isRejected = false;
    const reply = await this.overlays.whileLoading(overlay, fetch(...query)).catch((failure: unknown) => {
      isRejected = true;
      return failure;
    });
    if (request !== this.latest || this.destroyed.destroyed) return 'dropped';
    const content = isRejected ? undefined : this.read(reply);
    return content === undefined ? this.fail(reply) : this.take(content);
  }

  /** Puts in what was handed over or changed on the phone; a reply that is on its way is dropped. */
  set(value: T) {
    this.latest &&= { ...this.latest };
    this.content.set(value);
    this.named.set(stateOf(value));
  }

  /** Back to "not asked", as when the choice that it depends on is emptied. */
  reset() {
    this.latest = undefined;
    this.content.set(undefined);
    this.named.set('not asked');
  }

  private read(reply: unknown) {
    try {
      return reply instanceof ErrorReply ? undefined : this.settings().read(reply);
    } catch (error) {
      this.errors.handleError(error);
      return undefined;
    }
  }

  private take(content: T | 'nothing there'): LoadOutcome {
    const value = content === 'nothing there' ? undefined : content;
    const outcome = stateOf(value);
    this.content.set(value);
    this.named.set(outcome);
    if (outcome === 'nothing there') this.toast(this.nothingText());
    return outcome;
  }

  private fail(failure: unknown): LoadOutcome {
    const { onFailure, failureToast } = this.settings();
    if (onFailure && onFailure !== 'keeps' && EMPTIES[onFailure](failure)) this.content.set(undefined);
    this.named.set('failed');
    this.toast((typeof failureToast === 'function' ? failureToast(failure) : failureToast) ?? ERROR_MESSAGE);
    return 'failed';
  }

  private toast(text: string | false | undefined) {
    if (text) this.bus.publish('toastMessage', text);
  }
}

/**
 * The one way of loading; `<card-list>` and `<load-notice>` draw its states. A block whose settings come from
 * its inputs gives them as a function.
 *
 *   protected readonly slips = loadable({
 *     fetch: (projectId: number) => this.service.getSlips(projectId),
 *     read: table<Slip>,
 *     overlay: { text: LOADING_SLIPS, ms: 3000 },
 *     nothing: NO_SLIPS,
 *   });
 *   void this.slips.load(projectId);
 */
export const loadable = <T, Query extends unknown[] = []>(
  settings: LoadSettings<T, Query> | (() => LoadSettings<T, Query>),
) => new Loadable<T, Query>(typeof settings === 'function' ? settings : () => settings);

/** Dresses a value that is already at hand as a load, for blocks that take one. Undefined counts as "loading". */
export const handedOver = <T>(value: T | undefined) =>
  new Loaded<T>(signal(value === undefined ? 'loading' : stateOf(value)), signal(value));

/** Several loads as one: it has failed when one of them has, and has arrived when all have. */
export function allOf(...loads: Loaded<unknown>[]): Loaded<never> {
  const isAny = (state: LoadState) => loads.some((load) => load.state() === state);
  const state = computed(() => (['failed', 'loading', 'not asked'] as const).find(isAny) ?? 'there');
  return new Loaded<never>(state, signal(undefined));
}

const NO_ROWS: never[] = [];

const stateOf = (value: unknown) =>
  value === undefined || value === null || (Array.isArray(value) && !value.length)
    ? 'nothing there'
    : 'there';
