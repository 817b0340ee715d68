/*
 * Fetches the requests assigned to the signed-in employee and lists them as cards. A tap hands the
 * row to the report screen as its `Request`. When a report has been sent there, the published
 * event brings this list to fetch again, so both screens stay in step without knowing each other.
 */
import { Component, inject } from '@angular/core';
import {
  GET_ASSIGNED_SERVICE_REQUESTS,
  NO_SERVICE_REQUEST_ASSIGNED,
} from '../../../constants/texts/service-requests';
import { loadable } from '../../../core/loadable';
import { firstList } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { AssignedRequestRow, ServiceRequestService } from '../../../services/service-request-service';
import { CardList } from '../../../shared/cards/card-list';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AFTER_REPORT } from '../assigning';
import { assignedCard } from '../request-cells';

/** The requests that are assigned to the signed-in employee; each leads to its repair report. */
@Component({
  selector: 'page-ViewAssignedServiceRequest',
  imports: [CardList, ScreenFrame],
  template: `
    <screen-frame title="My Service Request">
      <card-list
        [rows]="assignedServiceRequest"
        [card]="card"
        [tappable]="true"
        (tapped)="screen.open('SubmitServiceRequest', { Request: $event })"
      />
    </screen-frame>
  `,
})
export default class ViewAssignedServiceRequest {
  private readonly service = inject(ServiceRequestService);
  protected readonly screen = screenScope('ViewAssignedServiceRequest');

  protected readonly card = assignedCard;
  protected readonly assignedServiceRequest = loadable({
    // Takes the ID of the employee, not that of the user; the constructor passes it in through
    // `load`.
    fetch: (employeeId: number) => this.service.getAssignedServiceRequest(employeeId),
    read: firstList<AssignedRequestRow>,
    overlay: { text: GET_ASSIGNED_SERVICE_REQUESTS, ms: 3000 },
    nothing: NO_SERVICE_REQUEST_ASSIGNED,
    failureToast: false,
  });

  constructor() {
    // The subscription is made before the first load and doesn't depend on it.
    this.screen.listen(AFTER_REPORT, () => void this.assignedServiceRequest.repeat());
    // Nothing can be assigned to a user who is no employee.
    const { EmployeeID } = this.screen.user();
    // An `EmployeeID` of 0, null or undefined skips the load, so no request goes out for such a
    // user.
    if (EmployeeID) void this.assignedServiceRequest.load(EmployeeID);
  }
}
