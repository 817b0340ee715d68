import { computed, inject, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE, REMARKS_TOASTER, TAKEREFERENCE } from '../constants/texts/common';
import { isOne } from '../core/reply';
import { ScreenScope } from '../core/screen-scope';
import { Decisions } from './decision-footer';
import { chooseNextApprover, chooseReferrer, NextApproverQuestion, peopleIn } from './next-approver';
import { Notifier } from './notify-users';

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

interface Approval extends NextApproverQuestion {
  /** False while something is missing that only the details tell: then nothing is sent. */
  isReady?: boolean;
  /** Shown until the server has answered. */
  sending?: string;
  send: (remarks: string, nextApproverId: number) => Promise<unknown>;
  done: string;
  /** What the next approver is told, behind the user's name. */
  push?: string;
  heading?: string;
}

interface Disapproval {
  sending?: string;
  send: (remarks: string) => Promise<unknown>;
  /** Whether the server did it: as a rule it answers 1. */
  isDone?: (reply: unknown) => boolean;
  done: string;
  /** Remarks that were typed and emptied again will do. */
  takesEmptied?: boolean;
}

interface Reference {
  isReady?: boolean;
  /** Shown while the candidates are fetched. */
  choosing?: string;
  candidates: () => Promise<unknown>;
  title?: string;
  sending?: string;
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

  readonly remarks = signal<string | undefined>(undefined);
  readonly disabled = signal(false);
  readonly mayDecide = computed(() => this.settings().mayDecide);

  constructor(
    private readonly screen: ScreenScope,
    settings: () => ApprovalSettings,
  ) {
    this.settings = computed(settings);
  }

  async approve() {
    const { approve } = this.settings();
    await this.decide(approve.isReady, async () => {
      const approver = await chooseNextApprover(this.screen, approve);
      if (!approver) return;
      const reply = await this.screen.overlays.withOverlay(approve.sending, () =>
        approve.send(this.remarks() ?? '', approver.UserID),
      );
      if (!isOne(reply)) return this.screen.toast(reply);

      this.screen.toast(approve.done);
      if (approve.push && approve.heading) {
        const { FirstName, LastName } = this.screen.user();
        this.notifier.notifyUsers(approver, `${FirstName} ${LastName}${approve.push}`, approve.heading);
      }
      return this.finish();
    });
  }

  async disapprove() {
    const { disapprove } = this.settings();
    const { isDone = isOne, takesEmptied } = disapprove;
    const remarks = this.remarks();
    if (remarks === undefined || (!remarks && !takesEmptied)) return this.screen.toast(REMARKS_TOASTER);
    await this.decide(true, async () => {
      const reply = await this.screen.overlays.withOverlay(disapprove.sending, () =>
        disapprove.send(remarks),
      );
      if (!isDone(reply)) return this.screen.toast(reply);

      this.screen.toast(disapprove.done);
      return this.finish();
    });
  }

  /** There where somebody else can be asked. */
  get reference() {
    const { reference } = this.settings();
    return reference && (() => this.refer(reference));
  }

  private async refer({ isReady, choosing, candidates, title, sending, send, stays }: Reference) {
    await this.decide(isReady, async () => {
      const people = peopleIn<ReferrerCandidate>(
        await this.screen.overlays.withOverlay(choosing, candidates),
      );
      const options = people.map(({ UserID, UserName }) => ({ label: UserName, value: UserID }));
      const referrerId = await chooseReferrer(this.screen, options, title);
      if (referrerId === undefined) return;
      await this.screen.overlays.withOverlay(sending, () => send(referrerId));

      this.screen.toast(TAKEREFERENCE);
      return this.finish(stays);
    });
  }

  private async decide(isReady = true, steps: () => Promise<'finished' | void>) {
    if (this.disabled()) return;
    if (!isReady) return this.screen.toast(ERROR_MESSAGE);
    this.disabled.set(true);
    const end = await steps().catch(() => this.screen.toast(ERROR_MESSAGE));
    if (end !== 'finished' && this.settings().canTryAgain) this.disabled.set(false);
  }

  private finish(stays = false): 'finished' {
    this.screen.publish(this.settings().refreshTopic);
    if (!stays) this.screen.closeSelf();
    return 'finished';
  }
}
