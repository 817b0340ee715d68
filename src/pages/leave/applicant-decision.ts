import { inject, linkedSignal, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE, REMARKS_TOASTER } from '../../constants/texts/common';
import { asReply, ErrorReply, textOf } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Notifier } from '../../shared/people/notify-users';
import { PeopleDirectory } from '../../shared/people/people-directory';
import { triedRemarks } from '../../shared/approvals/tried-remarks';

/** The decisions on one employee's request: its calls, texts and topic. */
export interface ApplicantDecisionSettings {
  /** The employee who asked, and who is told. */
  applicantId: number;
  /** What he asked for, as he is told: "… has approved Leave", "Leave Approval". */
  request: string;
  /** The topic by which the list of pending requests loads again. */
  refreshTopic: string;
  approve: Decision;
  disapprove: Decision;
}

export interface Decision {
  /** Shown until the server has answered. */
  sending: string;
  send: (remarks: string) => Promise<unknown>;
  /** Whether the server did it; every reply that is not empty counts where nothing is said. */
  isDone?: (reply: unknown) => boolean;
  /** Toasted in place of the server's reply. */
  done?: string;
  /** Toasts what the server says about a failure in place of the general message. */
  tellsFailure?: boolean;
}

/**
 * What a supervisor does with an employee's request. The employee is told; nobody decides after the supervisor.
 * One decision at a time: the first one that is sent locks the buttons until the screen is left.
 */
export class ApplicantDecision {
  private readonly directory = inject(PeopleDirectory);
  private readonly notifier = inject(Notifier);

  readonly remarks = linkedSignal(() => triedRemarks.get(this.row()) ?? '');
  readonly disabled = signal(false);

  constructor(
    private readonly screen: ScreenScope,
    /** The request, as its list holds it. */
    private readonly row: Signal<object>,
    private readonly settingsNow: () => ApplicantDecisionSettings,
    /** Asks somebody else for an opinion, where this is offered. */
    readonly reference?: () => Promise<void>,
  ) {}

  async approve() {
    await this.decide('approve');
  }

  async disapprove() {
    if (this.remarks()) await this.decide('disapprove');
    else this.screen.toast(REMARKS_TOASTER);
  }

  private async decide(decision: 'approve' | 'disapprove') {
    if (this.disabled()) return;
    this.disabled.set(true);
    triedRemarks.set(this.row(), this.remarks());

    const { applicantId, request, refreshTopic, ...decisions } = this.settingsNow();
    const { sending, send, isDone = isSomething, done, tellsFailure } = decisions[decision];
    const { applicant, reply } = await this.screen.overlays.withOverlay(sending, async () => {
      const applicant = await this.directory.find(applicantId);
      return { applicant, reply: applicant && (await send(this.remarks()).catch(asReply)) };
    });
    if (!applicant) return this.screen.toast(ERROR_MESSAGE);
    if (reply instanceof ErrorReply) return this.screen.toast(tellsFailure ? reply : ERROR_MESSAGE);
    if (!isDone(reply)) return this.screen.toast(reply);

    const { word, heading } = TOLD[decision];
    const told = done ?? textOf(reply);
    if (told) this.screen.toast(told);
    this.screen.publish(refreshTopic);
    this.notifier.notifyUsers(
      this.screen.user(),
      applicant,
      `has ${word} ${request}`,
      `${request} ${heading}`,
    );
    this.screen.closeSelf();
  }
}

const TOLD = {
  approve: { word: 'approved', heading: 'Approval' },
  disapprove: { word: 'disapproved', heading: 'DisApproval' },
};

const isSomething = (reply: unknown) => reply !== null && reply !== undefined;
