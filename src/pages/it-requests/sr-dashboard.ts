/*
 * Loads a user's service requests in one call and splits them into two groups, each with a section
 * per status. The reply is read into two lists, and every section is a filtered part of that one
 * load, so a single repeat renews them all. Tapping a request opens its details, and a topic
 * published after a change there triggers the repeat.
 */
import { Component, inject } from '@angular/core';
import { LOADING_SERVICE_REQUESTS, NO_SERVICE_REQUEST_FOUND } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  isNoRecords,
  ITServiceRequestRow,
  ITServiceRequestService,
} from '../../services/it-service-request-service';
import { CardList } from '../../shared/cards/card-list';
import { FoldSection } from '../../shared/cards/fold-section';
import { LoadNotice } from '../../shared/cards/load-notice';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { dashboardCard } from './request-cells';

/**
 * The status words are compared exactly with those of the rows, capitals included. The order here
 * is the order of the sections in both groups.
 */
const SECTIONS = [
  { status: 'OPEN', heading: 'Open Service Request' },
  { status: 'PENDING', heading: 'Pending Service Request' },
  { status: 'COMPLETED', heading: 'Completed Service Request' },
];

/**
 * Both tables must be readable: if one is missing, the falsy value is returned and not half a
 * result. An empty table is still a truthy array, so a user with nothing assigned sees what he
 * created.
 */
function requestsOf(reply: unknown) {
  if (isNoRecords(reply)) return 'nothing there';
  const created = table<ITServiceRequestRow>(reply);
  const assigned = table<ITServiceRequestRow>(reply, 'Table1');
  return created && assigned && { created, assigned };
}

/** The requests that the user has raised and those that are assigned to him, by status. */
@Component({
  selector: 'page-ServiceRequestDashboard',
  imports: [CardList, FoldSection, LoadNotice, ScreenFrame],
  templateUrl: './sr-dashboard.html',
  // What holds for all sections stands above them, once.
  styles: 'fold-section ::ng-deep load-notice { display: none }',
})
export default class SRDashboard {
  private readonly service = inject(ITServiceRequestService);
  private readonly screen = screenScope('SRDashboard');

  protected readonly card = dashboardCard;
  protected readonly requests = loadable({
    fetch: (userId: number) => this.service.getITServiceRequestForDB(userId),
    read: requestsOf,
    overlay: LOADING_SERVICE_REQUESTS,
    nothing: NO_SERVICE_REQUEST_FOUND,
  });
  /**
   * This must stay below the loadable, because sectionsOf uses it while the fields are being
   * initialized.
   */
  protected readonly groups = [
    { heading: 'Created By Me', sections: this.sectionsOf('created') },
    { heading: 'Assigned To Me', sections: this.sectionsOf('assigned') },
  ];

  /**
   * Without a user identifier nothing is fetched. The listener is registered in either case.
   */
  constructor() {
    const { UserID } = this.screen.user();
    if (UserID != null) void this.requests.load(UserID);
    this.screen.listen('GetServiceRequestDBWithoutLoader', () => void this.requests.repeat());
  }

  protected showSRDetails(ITServiceRequest: ITServiceRequestRow) {
    // The key must match the name of the input on the details screen.
    this.screen.open('ViewITServiceRequestDetails', { ITServiceRequest });
  }

  /** A request with any other status word is in no section. */
  private sectionsOf(group: 'created' | 'assigned') {
    // A 'PENDING' row of the created list, for example, passes the filter of the second section
    // under 'Created By Me' and of no other there.
    return SECTIONS.map(({ status, heading }) => ({
      heading,
      requests: this.requests.part((all) => all[group].filter((row) => row.Status === status)),
    }));
  }
}
