import { computed, inject, linkedSignal, Signal, signal, untracked } from '@angular/core';
import {
  CHANGED_MEANWHILE,
  ERROR_MESSAGE,
  LIST_WILL_SHOW,
  PLEASE_WAIT,
  REMARKS_TOASTER,
} from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { asReply, ErrorReply, isOne, textOf, UnusableReply, wordsOf } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { BareTopic } from '../../core/topics';
import { Notifier } from '../people/notify-users';
import { Decision, Delivery } from './decisions';
import { mustStillWait, objectionTo } from './still-waits';
import { Tried } from './tried';

/** The decisions on one transaction, and who may take them. */
export interface ApprovalSettings {
  mayDecide: boolean;
  /** The topic by which the list of pending items loads again. */
  refreshTopic: BareTopic;
  /** In the order of their buttons. */
  decisions: Decision[];
  /** Keeps what else the approver enters, whenever his remarks are kept. */
  keepEntries?: () => void;
}

const triedRemarks = new Tried<string | undefined>();

/**
 * Takes an approver's decisions, one at a time: each locks all buttons. They come free where nothing was sent.
 * Once the server did what was decided, the list loads again and the screen closes.
 */
export class ApprovalSteps {
  private readonly notifier = inject(Notifier);
  private readonly settings: Signal<ApprovalSettings>;

  /** They begin anew with another row, but not with a newer record of the user. */
  readonly remarks = linkedSignal(() => {
    const row = this.row();
    return untracked(() => triedRemarks.get(this.screen, row));
  });
  readonly disabled = signal(false);
  /** What the approver has to know of a decision that got no answer. */
  readonly standing = signal<string | undefined>(undefined);
  readonly mayDecide = computed(() => this.settings().mayDecide);
  readonly decisions = computed(() => this.settings().decisions);

  constructor(
    private readonly screen: ScreenScope,
    /** The transaction, as its list holds it. */
    private readonly row: Signal<object>,
    settings: () => ApprovalSettings,
    /** The loaded details: a decision may need something from them, and is taken on nothing older. */
    private readonly details?: Loaded<unknown>,
  ) {
    this.settings = computed(settings);
    screen.onReturn(() => void this.lookAgain());
  }

  lacksRemarks({ acceptsRemarks }: Decision): boolean {
    return acceptsRemarks?.(this.remarks()) === false;
  }

  /** Who comes back, from a document or a call, reads no figure that has changed meanwhile. */
  private async lookAgain() {
    const objection = await objectionTo(this.screen, this.details).catch(() => undefined);
    if (!objection || this.disabled() || !this.screen.isOpen()) return;
    // Should an item that has gone come back one day, it begins anew.
    if (objection === CHANGED_MEANWHILE) this.keepEntries();
    this.screen.toast(objection);
    this.screen.closeSelf();
  }

  private keepEntries() {
    triedRemarks.keep(this.screen, this.row(), this.remarks());
    this.settings().keepEntries?.();
  }

  async take(tapped: Decision) {
    if (this.disabled()) return;
    if (this.lacksRemarks(tapped)) return this.screen.toast(REMARKS_TOASTER);
    const remarks = this.remarks();
    this.disabled.set(true);
    let isSent = false;
    try {
      const decision = await this.readied(tapped);
      this.keepEntries();
      const delivery = await decision.prepare(this.screen);
      if (delivery) await mustStillWait(this.screen, this.details);
      if (!delivery || !this.screen.isOpen()) return this.disabled.set(false);
      isSent = true;
      const outcome = await this.deliver(delivery, remarks ?? '');
      // Without an answer nobody knows whether it was done. The list beneath will show it: nothing is sent again here.
      if (outcome !== 'done') return this.disabled.set(outcome === 'unanswered' || !decision.canTryAgain);
    } catch (failure) {
      // Who has left meanwhile has decided nothing, and hears of nothing.
      if (this.screen.isOpen()) this.screen.toast(ERROR_MESSAGE);
      if (!(failure instanceof ErrorReply)) reportError(failure);
      return this.disabled.set(isSent);
    }
    triedRemarks.forget(this.screen, this.row());
    this.screen.publish(this.settings().refreshTopic);
    if (!tapped.stays) this.screen.closeSelf();
  }

  /** The decision with what it needs from the details, once they have arrived. */
  private async readied(decision: Decision): Promise<Decision> {
    if (decision.isReady !== false) return decision;
    if (this.details) await this.screen.overlays.whileNeeded<unknown>(PLEASE_WAIT, this.details.arrival());
    const current = this.decisions().find(({ button }) => button.text === decision.button.text);
    if (!current || current.isReady === false) throw new UnusableReply();
    return current;
  }

  /** Sends, and tells how it went: a refusal in the server's own words. */
  private async deliver(
    { sending = PLEASE_WAIT, send, isDone = isOne, done, failureToast, push }: Delivery,
    remarks: string,
  ) {
    const { overlays, toast, user } = this.screen;
    const reply = await overlays.withOverlay(sending, () => send(remarks)).catch(asReply);
    const hasFailed = reply instanceof ErrorReply;
    // A refusal, too, may tell that the list is old.
    this.screen.tellChange();
    if (hasFailed) {
      if (reply.leavesOpen()) {
        this.standing.set(LIST_WILL_SHOW);
        return 'unanswered';
      }
      toast(failureToast?.(reply) ?? ERROR_MESSAGE);
      return 'refused';
    }
    if (!isDone(reply)) {
      toast(wordsOf(reply));
      return 'refused';
    }
    const told = done ?? textOf(reply);
    if (told) toast(told);
    if (push) this.notifier.notifyUsers(user(), push.to, push.text, push.heading);
    return 'done';
  }
}
