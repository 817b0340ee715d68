import { inject } from '@angular/core';
import { ScreenScope } from '../../core/screen-scope';
import { FormAction, saveFlow } from '../../shared/forms/save-flow';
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
  /** Toasted when it has. */
  done?: string;
  /** Where the form goes from there. */
  ending: () => void;
}

/** Sends an employee's request and tells the supervisor, who decides on it. Without him, nothing is sent. */
export function staffApplication(
  screen: ScreenScope,
  { request, sending, send, isDone, done, ending }: StaffRequest,
): FormAction {
  const directory = inject(PeopleDirectory);
  const flow = saveFlow(screen);

  return flow.action(async () => {
    const { SupervisorID, SupervisorPlayerId: PlayerID } = screen.user();
    const supervisor = await screen.overlays.withOverlay(sending, directory.find(SupervisorID));
    if (!supervisor) throw new Error('The supervisor is unknown');
    await flow.send(sending, send, { isDone });
    if (done) screen.toast(done);
    flow.notify({ UserID: supervisor.UserID, PlayerID }, `has applied ${request}`, `New ${request} Approval`);
    ending();
  });
}
