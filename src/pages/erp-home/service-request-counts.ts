import { inject, Injectable, signal } from '@angular/core';
import { takeLatest } from '../../core/latest';
import { firstList, list, table } from '../../core/reply';
import { Session } from '../../core/session';
import { ITServiceRequestService } from '../../services/it-service-request-service';
import { ServiceRequestService } from '../../services/service-request-service';

/** The service requests that wait for the signed-in user. Each home that shows them has counts of its own. */
@Injectable()
export class ServiceRequestCounts {
  private readonly itServiceRequestService = inject(ITServiceRequestService);
  private readonly serviceRequestService = inject(ServiceRequestService);
  private readonly session = inject(Session);

  readonly unassignedServiceRequest = signal<unknown[]>([]);
  readonly assignedServiceRequestCount = signal(0);
  readonly assignedITServiceRequestCount = signal(0);

  count() {
    const user = this.session.user();
    if (!user) return;
    if (user.EmployeeID) {
      void this.showAssigned(this.serviceRequestService.getAssignedServiceRequest(user.EmployeeID));
    }
    void this.showUnassigned(this.serviceRequestService.getUnassignedServiceRequest(user.UserID));
    void this.showAssignedIT(this.itServiceRequestService.getITServiceRequestForDB(user.UserID));
  }

  private readonly showAssigned = takeLatest((reply) => {
    const requests = firstList(reply);
    if (requests) this.assignedServiceRequestCount.set(requests.length);
  });

  private readonly showUnassigned = takeLatest((reply) =>
    this.unassignedServiceRequest.set(list(reply) ?? []),
  );

  private readonly showAssignedIT = takeLatest((reply) => {
    const nothing = typeof reply === 'string' && reply.toLowerCase() === 'no records found';
    const count = nothing
      ? 0
      : table<{ AssignedServiceRequest: number }>(reply, 'Table2')?.[0]?.AssignedServiceRequest;
    if (count !== undefined) this.assignedITServiceRequestCount.set(count);
  });
}
