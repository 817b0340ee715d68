import { inject, signal } from '@angular/core';
import {
  ERROR_MESSAGE,
  NEXT_APPROVER,
  REMARKS_TOASTER,
  SELECT_NEXT_APPROVER,
  SELECT_REFERRER,
  TAKEREFERENCE,
} from '../constants/texts/common';
import { isOne, table } from '../core/reply';
import { ScreenScope } from '../core/screen-scope';
import { Notifier } from './notify-users';

export interface NextApprover {
  UserID: number;
  UserName: string;
  PushToken?: string | null;
  PlayerID: string | null;
}

export const emptyNextApprover: NextApprover = { UserID: 0, UserName: '', PushToken: null, PlayerID: null };

export interface ReferrerCandidate {
  UserID: number;
  UserName: string;
}

/** The decisions on one kind of transaction: its calls, texts and topics. */
export interface ApprovalSettings {
  /** The topic by which the list of pending items loads again. */
  refreshTopic: string;
  approve: {
    /** False while something is missing that only the details tell: then nothing is sent. */
    isReady?: boolean;
    /** Shown while the approvers are fetched. */
    choosing: string;
    approvers: () => Promise<unknown>;
    /** Whether a reply says that nobody comes next. */
    nobody: (reply: unknown) => boolean;
    sending: string;
    send: (remarks: string, approver: NextApprover) => Promise<unknown>;
    done: string;
    /** Told to the next approver, behind the user's name. */
    push: string;
    heading: string;
  };
  disapprove: {
    sending: string;
    send: (remarks: string) => Promise<unknown>;
    /** Whether the server did it; any reply counts where nothing is said. */
    isDone?: (reply: unknown) => boolean;
    done: string;
  };
  reference: {
    isReady?: boolean;
    /** Shown while the candidates are fetched. */
    choosing?: string;
    title?: string;
    candidates: () => Promise<unknown>;
    sending?: string;
    send: (referrerId: number) => Promise<unknown>;
    /** The screen stays open after a reference. */
    stays?: boolean;
  };
}

/**
 * What an approver does with a transaction: hand it to the next approver, refuse it, or ask somebody for an
 * opinion. One decision at a time: the first one that sends locks all three until the screen is left.
 */
export class ApprovalSteps {
  private readonly notifier = inject(Notifier);

  readonly remarks = signal('');
  readonly disabled = signal(false);

  /** The settings are asked for at each decision, since they may need what the details have told by then. */
  constructor(
    private readonly screen: ScreenScope,
    private readonly settingsNow: () => ApprovalSettings,
  ) {}

  async approve() {
    const { approve, refreshTopic } = this.settingsNow();
    if (!this.lock(approve.isReady)) return;
    const approver = await this.attempt(() => this.chooseNextApprover(approve));
    if (!approver) return;

    const reply = await this.attempt(() =>
      this.screen.overlays.withOverlay(approve.sending, approve.send(this.remarks(), approver)),
    );
    if (reply === undefined) return;
    if (!isOne(reply)) return this.screen.toast(reply);

    const { FirstName, LastName } = this.screen.user();
    this.screen.toast(approve.done);
    this.notifier.notifyUsers(approver, `${FirstName} ${LastName}${approve.push}`, approve.heading);
    this.finish(refreshTopic);
  }

  async disapprove() {
    const { disapprove, refreshTopic } = this.settingsNow();
    if (!this.remarks()) return this.screen.toast(REMARKS_TOASTER);
    this.disabled.set(true);
    const reply = await this.attempt(() =>
      this.screen.overlays.withOverlay(disapprove.sending, disapprove.send(this.remarks())),
    );
    if (reply === undefined) return;
    if (disapprove.isDone && !disapprove.isDone(reply)) return this.screen.toast(reply);
    this.screen.toast(disapprove.done);
    this.finish(refreshTopic);
  }

  async reference() {
    const { reference, refreshTopic } = this.settingsNow();
    if (!this.lock(reference.isReady)) return;
    const referrer = await this.attempt(() => this.chooseReferrer(reference));
    if (!referrer) return;

    const sent = await this.attempt(() => this.under(reference.sending, reference.send(referrer)));
    if (sent === undefined) return;
    this.screen.toast(TAKEREFERENCE);
    if (reference.stays) this.screen.publish(refreshTopic);
    else this.finish(refreshTopic);
  }

  private async chooseNextApprover({ choosing, approvers, nobody }: ApprovalSettings['approve']) {
    const reply = await this.screen.overlays.withOverlay(choosing, approvers());
    if (nobody(reply)) return emptyNextApprover;
    const rows = rowsOf<NextApprover>(reply);
    if (rows.length === 1) return rows[0];
    return this.choose(NEXT_APPROVER, SELECT_NEXT_APPROVER, rows, 'Please Select Next Approver');
  }

  private async chooseReferrer({ choosing, candidates, title }: ApprovalSettings['reference']) {
    const rows = rowsOf<ReferrerCandidate>(await this.under(choosing, candidates()));
    return (await this.choose(title ?? 'Reference', SELECT_REFERRER, rows, SELECT_REFERRER))?.UserID;
  }

  private async choose<Person extends { UserName: string }>(
    title: string,
    message: string,
    people: Person[],
    whenNothing: string,
  ): Promise<Person | undefined> {
    const options = people.map((person) => ({ label: person.UserName, value: person }));
    const choice = await this.screen.overlays.choose(title, message, options);
    if (choice === 'nothing') this.screen.toast(whenNothing);
    return typeof choice === 'object' ? choice.chosen : undefined;
  }

  private under<T>(text: string | undefined, work: Promise<T>): Promise<T> {
    return text ? this.screen.overlays.withOverlay(text, work) : work;
  }

  private lock(isReady = true): boolean {
    if (this.disabled()) return false;
    if (isReady) this.disabled.set(true);
    else this.screen.toast(ERROR_MESSAGE);
    return isReady;
  }

  /** Nothing when the work failed, which the user is told. */
  private async attempt<T>(work: () => Promise<T>): Promise<T | undefined> {
    try {
      return await work();
    } catch {
      this.screen.toast(ERROR_MESSAGE);
      return undefined;
    }
  }

  private finish(refreshTopic: string) {
    this.screen.publish(refreshTopic);
    this.screen.closeSelf();
  }
}

/** A reply without its table is no list of people. */
function rowsOf<Row>(reply: unknown): Row[] {
  const rows = table<Row>(reply);
  if (!rows) throw reply;
  return rows;
}
