/*
 * Fetches three separate lists or counts of service requests and offers them as signals. A call of
 * count() starts the loads for the signed-in user, each load turns its reply into rows or a
 * number, and the computed signals pass these on with 0 until a number is there. Failures raise no
 * toast.
 */
import { computed, inject, Injectable } from '@angular/core';
import { allOf, loadable } from '../../core/loadable';
import { firstList, numberOrZero, rowsIfAny, table } from '../../core/reply';
import { Session } from '../../core/session';
import { isNoRecords, ITServiceRequestService } from '../../services/it-service-request-service';
import { ServiceRequestRow, ServiceRequestService } from '../../services/service-request-service';

/** The service requests that wait for the signed-in user. Each home that shows them has counts of its own. */
@Injectable()
export class ServiceRequestCounts {
  private readonly itServiceRequestService = inject(ITServiceRequestService);
  private readonly serviceRequestService = inject(ServiceRequestService);
  private readonly session = inject(Session);

  private readonly unassigned = loadable({
    fetch: (userId: number) => this.serviceRequestService.getUnassignedServiceRequest(userId),
    read: rowsIfAny<ServiceRequestRow>,
    failureToast: false,
  });
  private readonly assigned = loadable({
    fetch: (employeeId: number) => this.serviceRequestService.getAssignedServiceRequest(employeeId),
    // An empty list counts as 0, because ?? gives way only to null or undefined. Without a list,
    // the count from before this reply is returned again.
    read: (reply): number => firstList(reply)?.length ?? this.assignedServiceRequestCount(),
    failureToast: false,
  });
  private readonly assignedIT = loadable({
    fetch: (userId: number) => this.itServiceRequestService.getITServiceRequestForDB(userId),
    read: (reply): number => assignedITIn(reply) ?? this.assignedITServiceRequestCount(),
    failureToast: false,
  });

  readonly all = allOf(this.unassigned, this.assigned, this.assignedIT);
  readonly unassignedServiceRequest = computed(() => this.unassigned.rows());
  readonly assignedServiceRequestCount = computed(() => this.assigned.value() ?? 0);
  readonly assignedITServiceRequestCount = computed(() => this.assignedIT.value() ?? 0);

  /** A reply that holds no count leaves the former one. */
  async count() {
    const user = this.session.user();
    if (!user) return;
    // The assigned requests go by employee, the other two by user. Without an EmployeeID that
    // entry is a plain falsy value, which Promise.all accepts, and the assigned count stays as it
    // was.
    await Promise.all([
      user.EmployeeID && this.assigned.load(user.EmployeeID),
      this.unassigned.load(user.UserID),
      this.assignedIT.load(user.UserID),
    ]);
  }
}

function assignedITIn(reply: unknown): number | undefined {
  // An explicit answer of no records is a real 0. A reply without a row in Table2 gives undefined
  // instead, and the caller then keeps its former count.
  if (isNoRecords(reply)) return 0;
  const row = table<{ AssignedServiceRequest: number }>(reply, 'Table2')?.[0];
  return row && numberOrZero(row.AssignedServiceRequest);
}
