import { inject } from '@angular/core';
import { Id } from '../../../core/records';
import { list } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { ServiceRequestService } from '../../../services/service-request-service';
import { Notifier, Recipient } from '../../../shared/people/notify-users';
import { requestType } from '../request-types';

/** What a push says that a request is for: its item, or, without one, its type. */
export const subjectOf = (item: string | null | undefined, serviceTypeId: Id | null) =>
  item || (requestType(serviceTypeId)?.name ?? '');

export const atProject = (name: string | null | undefined) => (name ? ` at ${name}` : '');

/** How the three forms end: the next people are told. */
export function telling(screen: ScreenScope) {
  const notifier = inject(Notifier);
  const service = inject(ServiceRequestService);
  return {
    /** Those who may assign on a project; nobody when they can't be fetched. */
    assigners: async (projectId: Id) =>
      list<Recipient>(await service.getAssignMechanicPermissionUsers(projectId)) ?? [],

    /** Nobody waits for this: the pushes also go out after the screen has closed. */
    tell(people: Recipient[] | Promise<Recipient[]>, news: { deed: string; heading: string }) {
      const user = screen.user();
      void Promise.resolve(people).then((recipients) => {
        for (const recipient of recipients) notifier.notifyUsers(user, recipient, news.deed, news.heading);
      });
    },
  };
}
