import { CHANGED_MEANWHILE, PLEASE_WAIT } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { UnusableReply } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';

/**
 * The last step before a decision is sent: it is taken on what the server holds now, and not on what the approver has
 * opened some time ago. Where his row in the list, or the loaded details, have changed, the screen closes and says so, and
 * the action ends.
 */
export async function mustStillWait(screen: ScreenScope, details?: Loaded<unknown>) {
  const areSame = details?.stillHolds().then((hold) => (hold ? undefined : CHANGED_MEANWHILE));
  const answers = Promise.all([...screen.askListBeneath(), areSame]);
  const objection = (await screen.overlays.whileNeeded(PLEASE_WAIT, answers)).find(Boolean);
  if (!objection || !screen.isOpen()) return;
  screen.toast(objection);
  screen.closeSelf();
  throw new UnusableReply();
}
