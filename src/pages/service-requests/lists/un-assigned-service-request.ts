/*
 * Lists the requests without an assignment, starting with the rows handed over by the opening
 * screen and replacing them by a fresh fetch. An event from elsewhere in the app makes it fetch
 * again. A tap on a card opens the details; a card of an open request also offers the way to the
 * assignment.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { NO_records_FOUND } from '../../../constants/identifiers';
import { NO_SERVICE_REQUEST_FOUND, PLEASE_WAIT } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { list, rowsUnless } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ServiceRequestRow, ServiceRequestService } from '../../../services/service-request-service';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { isOpen } from '../assigning';
import { requestCard } from '../request-cells';

/** The requests that wait for an assignment: at once as the home has fetched them, then afresh. */
@Component({
  selector: 'page-UnAssignedServiceRequest',
  imports: [CardList, ScreenFrame],
  template: `
    <screen-frame title="Unassigned Service Request">
      <card-list
        [rows]="serviceRequests"
        [card]="card"
        [emptyText]="nothing"
        [tappable]="true"
        (tapped)="screen.open('ViewServiceRequestDetails', { ServiceRequest: $event })"
      />
    </screen-frame>
  `,
})
export default class UnAssignedServiceRequest implements OnInit {
  private readonly service = inject(ServiceRequestService);
  protected readonly screen = screenScope('UnAssignedServiceRequest');

  readonly ServiceRequests = input<ServiceRequestRow[]>();

  /**
   * The fetch takes the user's ID at each run, so a repeat asks for whoever is signed in then.
   */
  protected readonly serviceRequests = loadable({
    fetch: () => this.service.getUnassignedServiceRequest(this.screen.user().UserID),
    read: rowsUnless(NO_records_FOUND, list<ServiceRequestRow>),
  });
  protected readonly nothing = NO_SERVICE_REQUEST_FOUND;

  ngOnInit() {
    // The handed-over rows are set before the load starts, so they can't overwrite fresh ones.
    // Without the input the list starts empty.
    this.serviceRequests.set(this.ServiceRequests() ?? []);
    this.screen.listen('UnassignedServiceRequestWithoutLoader', () => void this.serviceRequests.repeat());
    void this.serviceRequests.loadUnder({ text: PLEASE_WAIT, ms: 3000 });
  }

  /**
   * For a request that is no longer open the last entry is false instead of a cell, the same way
   * in which `requestCard` leaves out missing fields.
   */
  protected readonly card = (row: ServiceRequestRow): Cells => {
    const tap = () => this.screen.open('AssignMechanic', { ServiceRequest: row });
    return [...requestCard(row), isOpen(row) && { text: 'Assign Mechanic', tap }];
  };
}
