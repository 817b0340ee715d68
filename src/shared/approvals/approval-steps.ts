import { computed, inject, linkedSignal, Signal, signal } from '@angular/core';
import { ERROR_MESSAGE, REMARKS_TOASTER } from '../../constants/texts/common';
import { asReply, isOne, textOf, wordsOf } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Notifier } from '../people/notify-users';
import { Decision, Delivery } from './decisions';

/** The decisions on one transaction, and who may take them. */
export interface ApprovalSettings {
  mayDecide: boolean;
  /** The topic by which the list of pending items loads again. */
  refreshTopic: string;
  /** In the order of their buttons. */
  decisions: Decision[];
}

/**
 * The remarks of each row's last attempt. After a failed decision the user may have to leave the screen: opened
 * again, it starts with them. After a success the list loads new rows, so these are forgotten.
 */
const triedRemarks = new WeakMap<object, string | undefined>();

/**
 * Takes an approver's decisions, one at a time: each locks all buttons. They come free where nothing was sent.
 * Once the server did what was decided, the list loads again and the screen closes.
 */
export class ApprovalSteps {
  private readonly notifier = inject(Notifier);
  private readonly settings: Signal<ApprovalSettings>;

  readonly remarks = linkedSignal(() => triedRemarks.get(this.row()));
  readonly disabled = signal(false);
  readonly mayDecide = computed(() => this.settings().mayDecide);
  readonly decisions = computed(() => this.settings().decisions);

  constructor(
    private readonly screen: ScreenScope,
    /** The transaction, as its list holds it. */
    private readonly row: Signal<object>,
    settings: () => ApprovalSettings,
  ) {
    this.settings = computed(settings);
  }

  lacksRemarks({ acceptsRemarks }: Decision): boolean {
    return acceptsRemarks?.(this.remarks()) === false;
  }

  async take(decision: Decision) {
    if (this.disabled()) return;
    if (this.lacksRemarks(decision)) return this.screen.toast(REMARKS_TOASTER);
    if (decision.isReady === false) return this.screen.toast(ERROR_MESSAGE);

    this.disabled.set(true);
    triedRemarks.set(this.row(), this.remarks());
    const delivery = await decision.prepare(this.screen).catch(() => this.screen.toast(ERROR_MESSAGE));
    if (!delivery) return this.disabled.set(false);
    if (!(await this.deliver(delivery))) return this.disabled.set(!decision.canTryAgain);

    this.screen.publish(this.settings().refreshTopic);
    if (!decision.stays) this.screen.closeSelf();
  }

  /** Sends, and tells how it went: a refusal in the server's own words. */
  private async deliver({ sending, send, isDone = isOne, done, failureToast, push }: Delivery) {
    const { overlays, toast, user } = this.screen;
    const reply = await overlays.withOverlay(sending, () => send(this.remarks() ?? '')).catch(asReply);
    if (reply instanceof Error) {
      toast(failureToast?.(reply) ?? ERROR_MESSAGE);
      return false;
    }
    if (!isDone(reply)) {
      toast(wordsOf(reply));
      return false;
    }
    const told = done ?? textOf(reply);
    if (told) toast(told);
    if (push) this.notifier.notifyUsers(user(), push.to, push.text, push.heading);
    return true;
  }
}
