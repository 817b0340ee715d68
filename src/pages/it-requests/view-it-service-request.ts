import { Component, inject } from '@angular/core';
import { LOADING_PROJECTS, NO_SERVICE_REQUEST_FOUND } from '../../constants/texts/common';
import { list, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  isNoRecords,
  ITServiceRequestRow,
  ITServiceRequestService,
} from '../../services/it-service-request-service';
import { CardList } from '../../shared/cards/card-list';
import { listByProject } from '../../shared/fields/list-by-project';
import { onlyElseOwn, ProjectChoice } from '../../shared/fields/project-choice';
import { ProjectSelect } from '../../shared/fields/project-select';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { listCard } from './request-cells';

/** The IT service requests of one project. */
@Component({
  selector: 'page-ViewServiceRequest',
  imports: [CardList, ProjectSelect, ScreenFrame],
  template: `
    <screen-frame title="View Service Request">
      <div fixed class="form-fields"><project-select [of]="project" /></div>
      <card-list
        [rows]="serviceRequests"
        [card]="card"
        [tappable]="true"
        (tapped)="screen.open('ViewITServiceRequestDetails', { ITServiceRequest: $event })"
      />
    </screen-frame>
  `,
})
export default class ViewITServiceRequest {
  private readonly service = inject(ITServiceRequestService);
  protected readonly screen = screenScope('ViewITServiceRequest');

  protected readonly card = listCard;
  protected readonly project = new ProjectChoice({
    source: async ({ UserID }) => table(await this.service.getProjectsForITServiceRequest(UserID)),
    first: onlyElseOwn,
    overlay: LOADING_PROJECTS,
  });
  protected readonly serviceRequests = listByProject(this.project, {
    fetch: (projectId) => this.service.getITServiceRequest(projectId, this.screen.user().UserID),
    read: (reply) => (isNoRecords(reply) ? [] : list<ITServiceRequestRow>(reply)),
    nothing: NO_SERVICE_REQUEST_FOUND,
  });

  constructor() {
    this.screen.listen('GetServiceRequestWithoutLoader', this.serviceRequests.reload);
  }
}
