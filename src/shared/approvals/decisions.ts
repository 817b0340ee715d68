import { TAKEREFERENCE } from '../../constants/texts/common';
import { isNoRefusal } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { IconName } from '../icons/icon-name';
import { Recipient } from '../people/notify-users';
import { chooseNextApprover, chooseReferrer, NextApproverQuestion, ReferrerQuestion } from './next-approver';

/** One button of an approver, and what it does. `approval`, `disapproval` and `reference` make the usual ones. */
export interface Decision extends Conditions {
  button: DecisionButton;
  /** Whether these remarks will do; they are undefined until the user types. As a rule any will. */
  acceptsRemarks?: (remarks: string | undefined) => boolean;
  /** Finds out what must be known first, and sends nothing. Gives nothing where the user backs out. */
  prepare: (screen: ScreenScope) => Promise<Delivery | undefined>;
}

interface DecisionButton {
  text: string;
  icon: IconName;
  color: string;
}

interface Conditions {
  /** False while the decision still needs something from the loaded details: a tap waits for them. */
  isReady?: boolean;
  /** Unlocks the buttons after the server has failed or refused. Without it they stay locked. */
  canTryAgain?: boolean;
  /** The screen stays open after it is done. */
  stays?: boolean;
}

/** How the server's answer to a decision is awaited and told. */
export interface Outcome {
  /** Shown until the server has answered. */
  sending?: string;
  /** Whether the server did it: as a rule it answers 1. A failed request never counts. */
  isDone?: (reply: unknown) => boolean;
  /** Toasted then; without it, the server's own text. */
  done?: string;
  /** What a failed request toasts, in place of the general message. */
  failureToast?: (failure: unknown) => string | undefined;
}

/** What somebody is told of a decision; the user's name stands before the text. */
interface Push {
  heading: string;
  text: string;
}

/** A decision that is ready to go out. */
export interface Delivery extends Outcome {
  send: (remarks: string) => Promise<unknown>;
  push?: Push & { to: Recipient };
}

export const APPROVE: DecisionButton = { text: 'Approve', icon: 'checkmark', color: 'secondary' };
export const DISAPPROVE: DecisionButton = { text: 'Disapprove', icon: 'close', color: 'danger' };
const REFERENCE: DecisionButton = { text: 'Reference', icon: 'person-add', color: 'dark' };

interface Approval extends Conditions, NextApproverQuestion, Outcome {
  /** In place of "Approve". */
  label?: string;
  send: (remarks: string, nextApproverId: number) => Promise<unknown>;
  /** What the next approver is told. */
  push?: Push;
}

/** Hands the transaction to the next approver, or ends its way where nobody comes next. */
export const approval = ({ label = APPROVE.text, send, push, ...settings }: Approval): Decision => ({
  ...conditionsOf(settings),
  button: { ...APPROVE, text: label },
  prepare: async (screen) => {
    const to = await chooseNextApprover(screen, settings);
    return to && { ...settings, send: (remarks) => send(remarks, to.UserID), push: push && { ...push, to } };
  },
});

interface Disapproval extends Conditions, Delivery {
  /** Accepts remarks that were typed and erased again; only an untouched field is refused. */
  takesEmptied?: boolean;
}

/** Refuses the transaction, with remarks that say why. */
export const disapproval = ({ takesEmptied, ...settings }: Disapproval): Decision => ({
  ...conditionsOf(settings),
  button: DISAPPROVE,
  acceptsRemarks: (remarks) => (takesEmptied ? remarks !== undefined : !!remarks),
  prepare: async () => settings,
});

interface Reference extends Conditions, ReferrerQuestion, Outcome {
  send: (referrerId: number) => Promise<unknown>;
}

/** Asks somebody else for an opinion. As a rule every reply but a refusal means that the server did it. */
export const reference = ({ send, ...settings }: Reference): Decision => ({
  ...conditionsOf(settings),
  button: REFERENCE,
  prepare: async (screen) => {
    const referrer = await chooseReferrer(screen, settings);
    return (
      referrer && { isDone: isNoRefusal, done: TAKEREFERENCE, ...settings, send: () => send(referrer.UserID) }
    );
  },
});

const conditionsOf = ({ isReady, canTryAgain, stays }: Conditions) => ({ isReady, canTryAgain, stays });
