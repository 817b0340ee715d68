import { computed, DestroyRef, ErrorHandler, inject, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE } from '../constants/texts/common';
import { EventBus } from './event-bus';
import { LoadOverlay, Overlays } from './overlays';
import { ErrorReply } from './reply';
import { fingerprint, identityOf, isUnchanged } from './rows';

/** Content that is older has to be asked for again before somebody acts on it. */
const FRESH_MS = 60_000;

/** So long may a list stand in sight before a tap on it has to wait for a newer one. */
const OLD_MS = 10 * FRESH_MS;

/** A request that is on its way for longer was lost as a rule, on a weak signal or while the phone slept. */
const LOST_MS = 15_000;

type LoadOutcome = 'there' | 'nothing there' | 'failed';
type LoadState = 'not asked' | 'loading' | LoadOutcome;

export interface LoadSettings<T, Query extends unknown[] = []> {
  fetch: (...query: Query) => Promise<unknown>;
  /** What the reply holds. An empty list is "nothing there"; a reply that gives undefined has failed. */
  read: (reply: unknown) => T | 'nothing there' | undefined;
  /** What follows from the content, undefined for none: runs for every reply that is taken, of a later attempt too. */
  arrived?: (content: T | undefined, ...query: Query) => void;
  /** A row goes back whole from its form, with all that others have changed meanwhile: a tap waits for a fresh list. */
  goesBackWhole?: boolean;
  /** Covers the screen while this loads. Without it, only a thin progress line shows. */
  overlay?: LoadOverlay;
  /** Toasted when there is nothing, and said where the content would stand. */
  nothing?: string;
  /**
   * What a failure toasts in place of the general message: a text, nothing (false), or a function of the failure,
   * such as `textOf` for the server's own words.
   */
  failureToast?: string | false | ((failure: unknown) => string | false | undefined);
}

/** What has come of a load, as a layout reads it. */
export class Loaded<T> {
  constructor(
    readonly state: Signal<LoadState>,
    /** The former content stands while the same is loaded again, and after that has failed. */
    readonly value: Signal<T | undefined>,
    readonly nothingText: () => string | undefined = () => undefined,
    /** The loads that this one is made of. */
    private readonly sources: () => Loaded<unknown>[] = () => [],
    private readonly shown: () => T | undefined = value,
  ) {}

  /** Whether the latest request was answered, be it with no rows. */
  hasArrived(): boolean {
    return this.state() === 'there' || this.state() === 'nothing there';
  }

  /** Whether its content is missing since it is on its way, or has failed. */
  isAwaited(): boolean {
    return this.value() === undefined && (this.state() === 'loading' || this.state() === 'failed');
  }

  /** Whether it arrives in the end: waits while it is on its way, and asks once more where that has failed. */
  async arrival(): Promise<boolean> {
    for (const source of this.sources()) await source.arrival();
    return this.hasArrived();
  }

  /** Asks again for what has failed. */
  tryAgain() {
    this.sources().forEach((source) => source.tryAgain());
  }

  /**
   * Asks again for everything, since the server has taken a change, or may have. Until the new rows have arrived,
   * the changed one `isOutdated`.
   */
  renew(changed?: object) {
    this.sources().forEach((source) => source.renew(changed));
  }

  /** Asks again, quietly, for what is older than this, in milliseconds. Tells whether all of it is fresh then. */
  async refresh(age = FRESH_MS): Promise<boolean> {
    const areFresh = await Promise.all(this.sources().map((source) => source.refresh(age)));
    return areFresh.every(Boolean);
  }

  /** Whether its content is too old to act on: the next one is on its way already or has failed, or is long due. */
  isOld(): boolean {
    return this.sources().some((source) => source.isOld());
  }

  /** Whether the server still answers as it did. The content stays as it is, and with it what was entered there. */
  async stillHolds(): Promise<boolean> {
    const hold = await Promise.all(this.sources().map((source) => source.stillHolds()));
    return hold.every(Boolean);
  }

  isOutdated(row: object): boolean {
    return this.sources().some((source) => source.isOutdated(row));
  }

  /** The rows of a list; none while it has none to show. A layout that draws them must also draw the state. */
  rows<Row>(this: Loaded<Row[]>): Row[] {
    return this.shown() ?? NO_ROWS;
  }

  /** The same list, whose `rows` also hold what stands there whatever comes of the load. */
  offering<Row extends More, More>(this: Loaded<Row[]>, add: (rows: Row[]) => More[]): Loaded<More[]> {
    const all = computed(() => add(this.rows()));
    return new Loaded<More[]>(this.state, this.value, this.nothingText, () => [this], all);
  }

  /** One table of a data set, or the rows that a filter leaves. Where that is empty, nothing is there. */
  part<Part>(pick: (value: T) => Part | undefined): Loaded<Part> {
    const part = computed(() => {
      const whole = this.value();
      return whole === undefined ? undefined : pick(whole);
    });
    const state = computed(() => (this.state() === 'there' ? stateOf(part()) : this.state()));
    const nothingText = () => (this.state() === 'there' ? undefined : this.nothingText());
    return new Loaded(state, part, nothingText, () => [this]);
  }
}

/** Something that a screen fetches. Only the latest request counts, and none once the screen has closed. */
export class Loadable<T, Query extends unknown[] = []> extends Loaded<T> {
  private readonly bus = inject(EventBus);
  private readonly destroyed = inject(DestroyRef);
  private readonly errors = inject(ErrorHandler);
  private readonly overlays = inject(Overlays);
  private latest?: { query: Query; answer: Promise<unknown> };
  /** What the content was read from; nothing where it did not come from the server. */
  private reply?: unknown;
  private arrivedAt = 0;
  /** The rows that the server has changed since; another load may have brought them as new records. */
  private readonly outdated = signal<string[]>([]);
  /** Until the turn in which the server has taken a change has ended: what it sets off is loaded quietly. */
  private followsChange = false;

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
  loadUnder(overlay: LoadOverlay | undefined, ...query: Query): Promise<LoadOutcome | 'dropped'> {
    return this.send(query, overlay);
  }

  /**
   * Loads without covering anything. A failure, or that nothing is there, shows only where the content stands: as a
   * toast it would speak against the success that led here.
   */
  loadQuietly(...query: Query): Promise<LoadOutcome | 'dropped'> {
    return this.send(query, undefined, true);
  }

  private async send(query: Query, overlay?: LoadOverlay, isQuiet = false): Promise<LoadOutcome | 'dropped'> {
    if (this.destroyed.destroyed) return 'dropped';
    const former = this.latest?.query;
    if (former && JSON.stringify(query) !== JSON.stringify(former)) this.hold(undefined);
    this.named.set('loading');

    let isRejected = false;
    const isDue = () => request === this.latest && !this.destroyed.destroyed;
    const asked = askTwice(() => this.ask(query), isDue);
    const answer = this.overlays.whileLoading(overlay, asked).catch((failure: unknown) => {
      isRejected = true;
      return failure;
    });
    isQuiet ||= this.followsChange;
    const request = { query, answer };
    this.latest = request;
    const reply = await answer;
    if (!isDue()) return 'dropped';
    if (isQuiet && !isRejected && this.isSame(reply)) return this.keep();
    const content = isRejected ? undefined : this.read(reply);
    return content === undefined ? this.fail(reply, isQuiet) : this.take(content, reply, query, isQuiet);
  }

  /** Sends the latest request again, quietly. */
  async repeat() {
    if (this.latest) await this.loadQuietly(...this.latest.query);
  }

  override async arrival() {
    await this.answered();
    this.tryAgain();
    await this.answered();
    return this.hasArrived();
  }

  override tryAgain() {
    if (this.state() === 'failed' && this.latest) void this.send(this.latest.query);
  }

  override renew(changed?: object) {
    if (changed) this.outdated.update((rows) => [...rows, identityOf(changed)]);
    this.dropReply();
    const { latest } = this;
    this.followsChange = true;
    setTimeout(() => {
      this.followsChange = false;
      // Where a topic makes the screen load again by itself, this does not ask a second time.
      if (latest === this.latest) void this.repeat();
    });
  }

  override async refresh(age = FRESH_MS) {
    const { latest } = this;
    const oldest = Date.now() - age;
    await this.answered();
    // Of all that have waited for one answer, one asks anew.
    if (latest === this.latest && this.arrivedAt <= oldest) void this.repeat();
    await this.answered();
    return this.isFresh();
  }

  override isOutdated(row: object) {
    return this.outdated().length > 0 && this.outdated().includes(identityOf(row));
  }

  /** Puts in what was handed over or changed on the phone; a reply that is on its way is dropped. */
  set(value: T) {
    this.dropReply();
    this.hold(value);
    this.named.set(stateOf(value));
  }

  /** Back to "not asked", as when the choice that it depends on is emptied. */
  reset() {
    this.latest = undefined;
    this.hold(undefined);
    this.named.set('not asked');
  }

  override isOld() {
    const mayStand = this.hasArrived() && !this.settings().goesBackWhole ? OLD_MS : FRESH_MS;
    return !!this.latest && Date.now() > this.arrivedAt + mayStand && this.content() !== undefined;
  }

  override async stillHolds() {
    if (!this.latest || this.reply === undefined || this.isFresh()) return true;
    const reply = await this.ask(this.latest.query);
    if (reply instanceof ErrorReply) throw reply;
    if (isUnchanged([this.reply], [reply])) this.arrivedAt = Date.now();
    return this.isFresh();
  }

  private hold(value: T | undefined, reply?: unknown) {
    this.content.set(value);
    this.reply = reply;
  }

  private isSame(reply: unknown) {
    return this.reply !== undefined && fingerprint([reply]) === fingerprint([this.reply]);
  }

  private isFresh() {
    return Date.now() < this.arrivedAt + FRESH_MS;
  }

  /** What is on its way is older than what has happened since. */
  private dropReply() {
    this.latest &&= { ...this.latest };
  }

  private async answered() {
    while (this.state() === 'loading' && !this.destroyed.destroyed) {
      await this.latest!.answer;
      await new Promise((nextTurn) => setTimeout(nextTurn));
    }
  }

  /** What is thrown before anything was asked is a mistake of our own. */
  private ask(query: Query): Promise<unknown> {
    try {
      return this.settings().fetch(...query);
    } catch (error) {
      this.errors.handleError(error);
      return Promise.reject(error as Error);
    }
  }

  private read(reply: unknown) {
    try {
      return this.settings().read(reply);
    } catch (error) {
      this.errors.handleError(error);
      return undefined;
    }
  }

  private take(content: T | 'nothing there', reply: unknown, query: Query, isQuiet: boolean): LoadOutcome {
    const value = content === 'nothing there' ? undefined : content;
    this.hold(value, reply);
    const outcome = this.keep();
    if (outcome === 'nothing there' && !isQuiet) this.toast(this.nothingText());
    this.settings().arrived?.(value, ...query);
    return outcome;
  }

  /** The content is that of the latest answer. Where nothing has changed, nothing is drawn anew. */
  private keep(): LoadOutcome {
    const outcome = stateOf(this.content());
    this.outdated.set([]);
    this.arrivedAt = Date.now();
    this.named.set(outcome);
    return outcome;
  }

  private fail(failure: unknown, isQuiet: boolean): LoadOutcome {
    const { failureToast } = this.settings();
    this.named.set('failed');
    if (isQuiet) return 'failed';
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

/**
 * Several loads as one: it has failed when one of them has, and has arrived when all have. Its value only tells that
 * each has a content, be it a former one.
 */
export function allOf(...loads: Loaded<unknown>[]): Loaded<true> {
  const isAny = (state: LoadState) => loads.some((load) => load.state() === state);
  const state = computed(() => (['failed', 'loading', 'not asked'] as const).find(isAny) ?? 'there');
  const content = computed(() => loads.every((load) => load.value() !== undefined) || undefined);
  return new Loaded(state, content, undefined, () => loads);
}

/**
 * Asks a second time where the first one seems lost and its answer is still due, but no third one: a server may hang.
 * The first answer counts, and a failure only once both have failed.
 */
function askTwice(ask: () => Promise<unknown>, isDue: () => boolean): Promise<unknown> {
  const lostAt = Date.now() + LOST_MS;
  let open = 0;
  let timer: ReturnType<typeof setInterval>;
  const answer = new Promise<unknown>((take, fail) => {
    const send = () => {
      open++;
      ask()
        .then((reply) => {
          if (reply instanceof ErrorReply) throw reply;
          take(reply);
        })
        .catch((failure: unknown) => --open || fail(failure));
    };
    send();
    // By the clock: a long timer sleeps with the phone.
    timer = setInterval(() => {
      if (Date.now() < lostAt) return;
      clearInterval(timer);
      if (isDue()) send();
    }, 1000);
  });
  return answer.finally(() => clearInterval(timer));
}

const NO_ROWS: never[] = [];

const stateOf = (value: unknown) =>
  value === undefined || value === null || (Array.isArray(value) && !value.length)
    ? 'nothing there'
    : 'there';
