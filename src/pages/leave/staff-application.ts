import { inject, Injectable } from '@angular/core';
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { ScreenScope } from '../../core/screen-scope';
import { Notifier } from '../../shared/people/notify-users';
import { PeopleDirectory } from '../../shared/people/people-directory';

/** What an employee asks the supervisor for. */
export interface StaffRequest {
  /** As the supervisor is told: "… has applied On Duty", "New On Duty Approval". */
  request: string;
  /** Shown until the server has answered. */
  sending: string;
  send: () => Promise<unknown>;
  /** Whether a reply says that the server has taken it; any other reply is toasted. */
  isDone: (reply: unknown) => boolean;
  /** Toasted when it has. */
  done?: string;
}

/** Sends an employee's requests and tells the supervisor, who decides on them. */
@Injectable({ providedIn: 'root' })
export class StaffApplication {
  private readonly directory = inject(PeopleDirectory);
  private readonly notifier = inject(Notifier);

  /** Whether the server has taken the request. Without a supervisor to tell, nothing is sent. */
  async submit(
    screen: ScreenScope,
    { request, sending, send, isDone, done }: StaffRequest,
  ): Promise<boolean> {
    const user = screen.user();
    try {
      const { supervisor, reply } = await screen.overlays.withOverlay(sending, async () => {
        const supervisor = await this.directory.find(user.SupervisorID);
        if (!supervisor) throw new Error('The supervisor is unknown');
        return { supervisor, reply: await send() };
      });
      if (!isDone(reply)) {
        screen.toast(reply);
        return false;
      }
      if (done) screen.toast(done);
      this.notifier.notifyUsers(
        user,
        { UserID: supervisor.UserID, PlayerID: user.SupervisorPlayerId },
        `has applied ${request}`,
        `New ${request} Approval`,
      );
      return true;
    } catch {
      screen.toast(ERROR_MESSAGE);
      return false;
    }
  }
}
