import { PLEASE_WAIT } from '../../constants/texts/common';
import { UnusableReply } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { BareTopic } from '../../core/topics';

declare module '../../core/topics' {
  interface Topics {
    /** Asks the list that loads again by this topic what has become of the row that was opened there. */
    decisionDue: [list: string];
  }
}

/** Why nobody may decide on what the screen shows any more; nothing while the list holds it unchanged. */
export type Objection = string | undefined;

/**
 * The last step before a decision is sent: it is taken on what its list holds now, and not on what the approver has
 * opened some time ago. Where that has changed, the screen closes and says so, and the action ends.
 */
export async function mustStillWait(screen: ScreenScope, list: BareTopic) {
  const answers = screen.publish('decisionDue', list) as Promise<Objection>[];
  const objection = (await screen.overlays.whileNeeded(PLEASE_WAIT, Promise.all(answers))).find(Boolean);
  if (!objection || !screen.isOpen()) return;
  screen.toast(objection);
  screen.closeSelf();
  throw new UnusableReply();
}
