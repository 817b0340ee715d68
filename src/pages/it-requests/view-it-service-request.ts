/*
 * Lists the service requests of a chosen project and opens one when it is tapped. The project
 * choice loads the user's projects, and the list of requests is tied to that choice. A topic
 * published after an update makes the list load again, so a changed request does not stay with its
 * old values.
 */
import { Component, inject } from '@angular/core';
import { LOADING_PROJECTS, NO_SERVICE_REQUEST_FOUND } from '../../constants/texts/common';
import { list, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  isNoRecords,
  ITServiceRequestRow,
  ITServiceRequestService,
} from '../../services/it-service-request-service';
import { listByProject } from '../../shared/projects/list-by-project';
import { onlyElseOwn, ProjectChoice } from '../../shared/projects/project-choice';
import { ProjectList } from '../../shared/projects/project-list';
import { listCard } from './request-cells';

/** The IT service requests of one project. */
@Component({
  selector: 'page-ViewServiceRequest',
  imports: [ProjectList],
  template: `
    <project-list
      title="View Service Request"
      [project]="project"
      [rows]="serviceRequests"
      [card]="card"
      (tapped)="screen.open('ViewITServiceRequestDetails', { ITServiceRequest: $event })"
    />
  `,
})
export default class ViewITServiceRequest {
  private readonly service = inject(ITServiceRequestService);
  protected readonly screen = screenScope('ViewITServiceRequest');

  protected readonly card = listCard;
  /**
   * Declared before the list of requests, which receives this object while the fields are being
   * initialized.
   */
  protected readonly project = new ProjectChoice({
    source: async ({ UserID }) => table(await this.service.getProjectsForITServiceRequest(UserID)),
    first: onlyElseOwn,
    overlay: LOADING_PROJECTS,
  });
  protected readonly serviceRequests = listByProject(this.project, {
    // The user is read at the time of the fetch, not when the screen is built.
    fetch: (projectId) => this.service.getITServiceRequest(projectId, this.screen.user().UserID),
    // A reply that says there are no records becomes an empty list first, so it does not reach the
    // reader for real rows.
    read: (reply) => (isNoRecords(reply) ? [] : list<ITServiceRequestRow>(reply)),
    nothing: NO_SERVICE_REQUEST_FOUND,
  });

  constructor() {
    // The method is handed over without its object, so reload must keep working when it is called
    // detached.
    this.screen.listen('GetServiceRequestWithoutLoader', this.serviceRequests.reload);
  }
}
