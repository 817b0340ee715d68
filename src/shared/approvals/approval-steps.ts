import { computed, inject, linkedSignal, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE, REMARKS_TOASTER, TAKEREFERENCE } from '../../constants/texts/common';
import { isOne, isZero } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Decisions } from './decision-footer';
import { chooseNextApprover, chooseReferrer, NextApproverQuestion, peopleIn } from './next-approver';
import { Notifier } from '../people/notify-users';
import { triedRemarks } from './tried-remarks';

/** The decisions on one transaction: who may take them, and their calls, texts and topics. */
export interface ApprovalSettings {
  mayDecide: boolean;
  /** The topic by which the list of pending items loads again. */
  refreshTopic: string;
  approve: Approval;
  disapprove: Disapproval;
  reference?: Reference;
  /** The buttons can be used again after a decision that came to nothing; as a rule they stay locked. */
  canTryAgain?: boolean;
}

/** How a decision is sent. */
interface Decision {
  /** False while something is missing that only the details tell: then nothing is sent. */
  isReady?: boolean;
  /** Shown until the server has answered. */
  sending?: string;
  /** Whether the server did it: as a rule it answers 1. */
  isDone?: (reply: unknown) => boolean;
  /** Toasted then. */
  done: string;
}

interface Approval extends Decision, NextApproverQuestion {
  send: (remarks: string, nextApproverId: number) => Promise<unknown>;
  /** What the next approver is told; the user's name stands before the text. */
  push?: { heading: string; text: string };
}

interface Disapproval extends Decision {
  send: (remarks: string) => Promise<unknown>;
  /** Remarks that were typed and emptied again will do. */
  takesEmptied?: boolean;
}

/** As a rule every reply means that the server did it. */
interface Reference extends Partial<Decision> {
  /** Shown while the candidates are fetched. */
  choosing?: string;
  candidates: () => Promise<unknown>;
  title?: string;
  send: (referrerId: number) => Promise<unknown>;
  /** The screen stays open afterwards. */
  stays?: boolean;
}

interface ReferrerCandidate {
  UserID: number;
  UserName: string;
}

/**
 * What an approver does with a transaction: hand it to the next approver, refuse it, or ask somebody for an
 * opinion. One decision at a time: each locks all three.
 */
export class ApprovalSteps implements Decisions {
  private readonly notifier = inject(Notifier);
  private readonly settings: Signal<ApprovalSettings>;

  readonly remarks = linkedSignal(() => triedRemarks.get(this.row()));
  readonly disabled = signal(false);
  readonly mayDecide = computed(() => this.settings().mayDecide);

  constructor(
    private readonly screen: ScreenScope,
    /** The transaction, as its list holds it. */
    private readonly row: Signal<object>,
    settings: () => ApprovalSettings,
  ) {
    this.settings = computed(settings);
  }

  async approve() {
    const { approve } = this.settings();
    await this.decide(approve, async () => {
      const approver = await chooseNextApprover(this.screen, approve);
      if (!approver) return false;
      const isDone = await this.submit(approve, () => approve.send(this.remarks() ?? '', approver.UserID));
      if (isDone && approve.push) {
        const { heading, text } = approve.push;
        this.notifier.notifyUsers(this.screen.user(), approver, text, heading);
      }
      return isDone;
    });
  }

  async disapprove() {
    const { disapprove } = this.settings();
    const remarks = this.remarks();
    if (remarks || (remarks === '' && disapprove.takesEmptied)) {
      await this.decide(disapprove, () => this.submit(disapprove, () => disapprove.send(remarks)));
    } else {
      this.screen.toast(REMARKS_TOASTER);
    }
  }

  /** There where somebody else can be asked. */
  get reference() {
    const { reference } = this.settings();
    return reference && (() => this.refer({ isDone: () => true, done: TAKEREFERENCE, ...reference }));
  }

  private async refer(reference: Reference & Decision) {
    await this.decide(reference, async () => {
      const { choosing, candidates, title } = reference;
      const reply = await this.screen.overlays.withOverlay(choosing, candidates);
      const people = peopleIn<ReferrerCandidate>(reply);
      const options = people.map(({ UserID, UserName }) => ({ label: UserName, value: UserID }));
      const referrerId = await chooseReferrer(this.screen, options, title);
      return referrerId !== undefined && this.submit(reference, () => reference.send(referrerId));
    });
  }

  /** Locks the buttons; once the server did what was decided, the list loads again and the screen closes. */
  private async decide(
    { isReady = true, stays }: Pick<Reference, 'isReady' | 'stays'>,
    steps: () => Promise<boolean>,
  ) {
    if (this.disabled()) return;
    if (!isReady) return this.screen.toast(ERROR_MESSAGE);

    this.disabled.set(true);
    triedRemarks.set(this.row(), this.remarks());
    const isDone = await steps().catch(() => this.screen.toast(ERROR_MESSAGE));
    const { canTryAgain, refreshTopic } = this.settings();
    if (!isDone) return this.disabled.set(!canTryAgain);
    this.screen.publish(refreshTopic);
    if (!stays) this.screen.closeSelf();
  }

  /** Tells how it went, a refusal in the server's own words; a bare 0 is none. */
  private async submit({ sending, isDone = isOne, done }: Decision, send: () => Promise<unknown>) {
    const reply = await this.screen.overlays.withOverlay(sending, send);
    const isAccepted = isDone(reply);
    this.screen.toast(isAccepted ? done : isZero(reply) ? ERROR_MESSAGE : reply);
    return isAccepted;
  }
}
