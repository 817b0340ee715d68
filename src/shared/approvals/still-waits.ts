import { CHANGED_MEANWHILE, PLEASE_WAIT } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { UnusableReply } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';

/** Why nobody may decide on what the screen shows: its row in the list beneath, or the loaded details, have changed. */
export async function objectionTo(
  screen: ScreenScope,
  details?: Loaded<unknown>,
): Promise<string | undefined> {
  const areSame = details?.stillHolds().then((hold) => (hold ? undefined : CHANGED_MEANWHILE));
  return (await Promise.all([...screen.askListBeneath(), areSame])).find(Boolean);
}

/**
 * The last step before a decision is sent: it is taken on what the server holds now, and not on what the approver has
 * opened some time ago. Where that has changed, the screen closes and says so, and the action ends.
 */
export async function mustStillWait(screen: ScreenScope, details?: Loaded<unknown>) {
  const objection = await screen.overlays.whileNeeded(PLEASE_WAIT, objectionTo(screen, details));
  if (!objection || !screen.isOpen()) return;
  screen.toast(objection);
  screen.closeSelf();
  throw new UnusableReply();
}
