import { inject } from '@angular/core';
import { NO_ANSWER } from '../../constants/texts/common';
import { UnusableReply } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { SaveFlow } from '../../shared/forms/save-flow';
import { PeopleDirectory } from '../../shared/people/people-directory';

/** What an employee asks the supervisor for. */
interface StaffRequest {
  /** As the supervisor is told: "… has applied On Duty", "New On Duty Approval". */
  request: string;
  /** Shown until the server has answered. */
  sending: string;
  send: () => Promise<unknown>;
  /** Whether a reply says that the server has taken it; any other reply is toasted. */
  isDone: (reply: unknown) => boolean;
  /** Where no answer came, it can't be sent again from this screen. */
  once?: boolean;
  /** Toasted when it has. */
  done: string;
  /** Where the form goes from there. */
  ending: () => void;
}

/**
 * The last step of a form: sends an employee's request and tells the supervisor, who decides on it. Without him,
 * nothing is sent.
 */
export function staffApplication(screen: ScreenScope, flow: SaveFlow) {
  const directory = inject(PeopleDirectory);

  return async ({ request, sending, send, isDone, once, done, ending }: StaffRequest) => {
    const { SupervisorID, SupervisorPlayerId: PlayerID } = screen.user();
    const supervisor = await screen.overlays.whileNeeded(sending, directory.find(SupervisorID));
    if (!supervisor) throw new UnusableReply();
    await flow.send(sending, send, { isDone, once, unanswered: NO_ANSWER });
    screen.toast(done);
    flow.notify({ UserID: supervisor.UserID, PlayerID }, `has applied ${request}`, `New ${request} Approval`);
    ending();
  };
}
