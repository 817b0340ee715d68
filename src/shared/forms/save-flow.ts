import { computed, inject, Signal, signal } from '@angular/core';
import {
  CANCEL,
  ERROR_MESSAGE,
  HAND_ON_AGAIN,
  LEAVE,
  LAST_STEP_MISSING,
  LEAVE_ALL_THE_SAME,
  MAYBE_NOT_SENT,
  MAYBE_WAITS_FOR_NOBODY,
  MAY_BE_TWICE,
  LIST_WILL_SHOW,
  NOT_SENT_YET,
  OK,
  PERHAPS_HANDED_ON,
  PLEASE_UPLOAD_ALL_FILES,
  PLEASE_UPLOAD_ALL_IMAGES,
  PLEASE_WAIT,
  STAY,
  WAITS_FOR_NOBODY,
} from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { Questions } from '../../core/questions';
import { asReply, ErrorReply, isOne, wordsOf } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Topic, Topics } from '../../core/topics';
import { chooseNextApprover, NextApprover, NextApproverQuestion } from '../approvals/next-approver';
import { words } from '../cards/format';
import { Notifier, Recipient } from '../people/notify-users';

/** What a button of a form does. */
export interface FormAction {
  (): Promise<void>;
  /** A tap would do nothing now. */
  isLocked: Signal<boolean>;
}

interface Outcome {
  /** Whether the server did it: as a rule it answers 1. */
  isDone?: (reply: unknown) => boolean;
  /** Runs where the server did not do it, in place of the toast with the server's words. */
  refused?: (words: string, reply: unknown) => void;
  /** Without an answer this screen sends nothing again: a decision that was taken twice may be the contrary one. */
  once?: boolean;
  /** What to do where no answer came. As a rule the user hears that sending it again may store it twice. */
  unanswered?: string;
}

/** A field in which a text may stand that nobody has picked from its suggestions. */
interface TypedText {
  /** What has to be there before it can be settled. */
  awaited(): Loaded<unknown> | undefined;
  /** Picks what the text names. False where it can't be sent as it is. */
  settle(): boolean;
}

/** What is left to do for a record that the server already has, and the action that it belongs to. */
interface Rest {
  of?: FormAction;
  steps: () => Promise<void>;
  /** What else the user has to know before he leaves it undone. */
  warning?: string;
}

/** An answer got lost: the server may have done what was sent. */
interface Doubt {
  words: string;
  isFinal?: boolean;
}

/** With this status a server tells that it takes no requests now. */
const BEING_MAINTAINED = 503;

const GAP = '.ng-invalid:not(:has(.ng-invalid))';
const WAITING_FILE = 'file-line.unsent';
/** What these complaints are about is the same in every form. */
const ABOUT: Partial<Record<string, string>> = {
  [PLEASE_UPLOAD_ALL_FILES]: WAITING_FILE,
  [PLEASE_UPLOAD_ALL_IMAGES]: WAITING_FILE,
};

/** Thrown by a step that ends the action, and has told the user why where there is something to tell. */
class Stop extends Error {}

/**
 * The way of a form to the server, as steps that the form calls in its own order. A step that does not pass ends
 * the action: what was entered stays, and the buttons come free.
 *
 *   protected readonly flow = saveFlow(this.screen);
 *   protected readonly submit = this.flow.action(async () => {
 *     this.flow.check(this.items().length, ADD_ONE_ITEM);
 *     await this.flow.need(this.storedItems);
 *     await this.flow.ask(SUBMIT_HEAD, SUBMIT_QUESTION);
 *     const approver = await this.flow.chooseApprover({ approvers: () => … });
 *     const id = await this.flow.send(SAVING, () => this.service.add(this.record()), { isDone: isAboveZero });
 *     await this.flow.afterSave(async () => {
 *       await this.flow.send(APPROVING, () => this.service.changeStatus(Number(id), approver.UserID));
 *       this.flow.notify(approver, 'has filled …', 'New … Approval');
 *       this.screen.toast(SUBMITTED);
 *       this.flow.close();
 *     });
 *   });
 */
export const saveFlow = (screen: ScreenScope) => new SaveFlow(screen, inject(Notifier));

export class SaveFlow {
  private readonly running = signal<FormAction | undefined>(undefined);
  private readonly rest = signal<Rest | undefined>(undefined);
  private readonly doubt = signal<Doubt | undefined>(undefined);
  private readonly isClosing = signal(false);
  private asksToLeave = false;
  /** Marks every field that is empty or wrong, also where the user has not been: the form's frame knows how. */
  markGaps: () => void = () => undefined;
  /** What `standing` says is on the screen, and needs no toast. */
  tellsStanding = false;
  /** Those on the screen. Each action begins with settling them. */
  readonly texts = new Set<TypedText>();

  readonly state = computed(() => {
    if (this.running() || this.isClosing()) return 'busy';
    if (this.doubt()?.isFinal) return 'unanswered';
    return this.rest() ? 'half done' : 'editing';
  });
  /** What the user has to know of a record that was sent, and is not done with. */
  readonly standing = computed(() => {
    if (this.state() === 'busy') return undefined;
    return this.doubt()?.words ?? (this.rest() && LAST_STEP_MISSING);
  });

  constructor(
    private readonly screen: ScreenScope,
    private readonly notifier: Notifier,
  ) {}

  /** Makes what a button does. One action of a form runs at a time; a failure in it is told. */
  action(steps: () => Promise<void> | void): FormAction {
    const isLocked = computed(
      () => this.state() !== 'editing' && !(this.state() === 'half done' && this.rest()?.of === action),
    );
    const run = async () => {
      if (isLocked()) return;
      this.running.set(action);
      try {
        if (!this.rest()) await this.settleTexts();
        await (this.rest()?.steps ?? steps)();
        // An action that has sent nothing settles nothing.
        if (this.rest()) this.doubt.set(undefined);
        this.rest.set(undefined);
      } catch (failure) {
        if (failure instanceof Stop) return;
        // Who has left meanwhile hears of nothing.
        if (this.screen.isOpen()) this.screen.toast(wordsOf(failure));
        if (!(failure instanceof ErrorReply)) reportError(failure);
      } finally {
        this.running.set(undefined);
      }
    };
    const action: FormAction = Object.assign(run, { isLocked });
    return action;
  }

  /**
   * Goes on only where this holds; else the complaint is toasted, and what it is about comes into sight: the first
   * element that this selector finds, as a rule the first field that is empty or wrong.
   */
  check(holds: unknown, complaint = ERROR_MESSAGE, about = ABOUT[complaint] ?? GAP) {
    if (holds) return;
    this.screen.toast(complaint);
    if (complaint !== ERROR_MESSAGE) {
      if (about !== WAITING_FILE) this.markGaps();
      this.screen.bringIntoSight(about);
    }
    throw new Stop();
  }

  /**
   * Goes on once all of this has arrived: waits while it is on its way, and fetches it again where it has failed.
   * Some of it may be what the rest sets off.
   */
  async need(...loads: Loaded<unknown>[]) {
    if (loads.every((load) => load.hasArrived())) return;
    await this.screen.overlays.whileNeeded(PLEASE_WAIT, arrivalOf(loads));
    if (!this.screen.isOpen()) throw new Stop();
    this.check(loads.every((load) => load.hasArrived()));
  }

  /** Brings into sight what keeps a save button disabled. */
  showGap() {
    this.markGaps();
    this.screen.bringIntoSight(GAP);
  }

  /** For a form that is emptied: what is unsure about the former record is none of the next one's. */
  beginAnew() {
    this.doubt.set(undefined);
  }

  /** Goes on only when the user agrees. */
  async ask(header: string, message: string, agree = OK, decline = CANCEL) {
    const agrees = await this.screen.get(Questions).confirm(header, message, agree, decline);
    if (!agrees || !this.screen.isOpen()) throw new Stop();
  }

  /** Goes on with one of several named answers; backing out is none of them. */
  async askWhich<Answer extends string>(
    header: string,
    message: string,
    ...answers: Answer[]
  ): Promise<Answer> {
    const answer = await this.screen.get(Questions).which(header, message, answers);
    if (answer === undefined || !this.screen.isOpen()) throw new Stop();
    return answer;
  }

  /** Goes on with whom the server names, or whom the user picks among several. */
  async chooseApprover(question: NextApproverQuestion): Promise<NextApprover> {
    const approver = await chooseNextApprover(this.screen, question);
    // What the server already has goes on to whom it names, though the user has left.
    if (!approver || !(this.screen.isOpen() || this.rest())) throw new Stop();
    return approver;
  }

  /** Calls the server under a waiting text, and goes on with its reply when it did what was asked. */
  async send(
    waiting: string,
    call: () => Promise<unknown>,
    { isDone = isOne, refused = this.screen.toast, once, unanswered }: Outcome = {},
  ): Promise<unknown> {
    // Who has left meanwhile has sent nothing; what the server already has is finished all the same.
    if (!this.screen.isOpen() && !this.rest()) throw new Stop();
    const reply = await this.screen.overlays.withOverlay(waiting, call).catch(asReply);
    // Some calls hand on their failure as the reply, and a lenient test must not take it for a yes.
    const hasFailed = reply instanceof ErrorReply;
    // That a decision is refused may tell that the list is old.
    if (hasFailed || isDone(reply) || once) this.screen.tellChange();
    if (!hasFailed && isDone(reply)) {
      if (!this.rest()) this.doubt.set(undefined);
      return reply;
    }
    if (hasFailed && reply.leavesOpen()) {
      const usual = once ? LIST_WILL_SHOW : (unanswered ?? MAY_BE_TWICE);
      const told = this.rest() ? HAND_ON_AGAIN : usual;
      this.doubt.set({ words: told, isFinal: once });
      if (!this.tellsStanding) this.screen.toast(told);
    } else {
      if (hasFailed) this.screen.toast(wordsOf(reply));
      else refused(wordsOf(reply), reply);
      if (this.rest()) this.doubtLastStep(hasFailed ? reply : undefined);
    }
    throw new Stop();
  }

  /** An error may come after the last step was done. Then the next try is refused, which settles nothing. */
  private doubtLastStep(error?: ErrorReply) {
    const wasTried = !error?.isUnsent && error?.status !== BEING_MAINTAINED;
    if (!wasTried) return;
    if (this.doubt()) this.doubt.set({ words: PERHAPS_HANDED_ON });
    else if (error && error.status >= 500) this.doubt.set({ words: HAND_ON_AGAIN });
  }

  /**
   * The last steps of an action, once the server has the record. Until they have come through, the form is locked
   * and its button repeats only them: saving again would make a second record. Who leaves before is asked.
   */
  async afterSave(steps: () => Promise<void>, warning?: string) {
    this.rest.set({ of: this.running(), steps, warning });
    this.screen.onBackButton((goBack) => {
      if (this.state() === 'half done') void this.leave();
      else goBack();
    });
    await steps();
  }

  /** Closes the screen for a user who backs out. What is saved but not handed on waits for nobody: he is asked. */
  readonly leave = async () => {
    if (this.asksToLeave) return;
    if (this.state() === 'half done') {
      this.asksToLeave = true;
      const [header, state] = this.doubt()
        ? [MAYBE_NOT_SENT, MAYBE_WAITS_FOR_NOBODY]
        : [NOT_SENT_YET, WAITS_FOR_NOBODY];
      const message = words(state, this.rest()!.warning, LEAVE_ALL_THE_SAME);
      const answer = await this.screen.get(Questions).which(header, message, [LEAVE, STAY]);
      this.asksToLeave = false;
      if (answer !== LEAVE) return;
    }
    this.close();
  };

  /** Tells somebody what the user has done, by push and in the list of notifications. */
  notify(recipient: Recipient, deed: string, heading: string) {
    this.notifier.notifyUsers(this.screen.user(), recipient, deed, heading);
  }

  /** Hands a row editor's row to its form, and closes the editor unless the form answers false. */
  handBack<T extends Topic>(topic: T, ...row: Topics[T]): boolean {
    const answers = this.screen.publish(topic, ...row);
    const isTaken = answers.length > 0 && answers[0] !== false;
    if (isTaken) this.close();
    return isTaken;
  }

  /** A name that was typed in full is as good as a picked one, and none is lost without a word. */
  private async settleTexts() {
    const texts = [...this.texts];
    await this.need(...texts.flatMap((text) => text.awaited() ?? []));
    const areSettled = texts.map((text) => text.settle());
    if (areSettled.every(Boolean)) return;
    this.showGap();
    throw new Stop();
  }

  /** Closes the screen; while it slides away, its buttons stay locked. */
  close() {
    this.isClosing.set(true);
    this.screen.closeSelf();
  }
}

/**
 * Fetches all that has failed at once. What an earlier load has set off by then is awaited after it, once: those of a
 * screen that the user has left stay on their way for ever.
 */
async function arrivalOf(loads: Loaded<unknown>[]) {
  await Promise.all(loads.map((load) => load.arrival()));
  for (const load of loads) if (load.state() === 'loading') await load.arrival();
}
