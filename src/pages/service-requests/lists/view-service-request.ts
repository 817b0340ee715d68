/*
 * Lets the user choose a project, fetches its service requests and narrows them by creator on the
 * phone. Each fetch also loads the user's right to assign, which together with the state of a
 * request decides whether its card offers an assignment. Choosing another project sets the creator
 * filter back to the user himself. Rows are handed on whole to the details and to the assignment
 * screen.
 */
import { Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import {
  LOADING_PROJECTS,
  LOADING_SERVICE_REQUESTS,
  NO_SERVICE_REQUEST_FOUND,
} from '../../../constants/texts/common';
import { allOf } from '../../../core/loadable';
import { sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ServiceRequestRow, ServiceRequestService } from '../../../services/service-request-service';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { entered } from '../../../shared/forms/entered';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { listByProject } from '../../../shared/projects/list-by-project';
import { onlyElseOwn, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { ASSIGN_PAGE, assignRight, isOpen } from '../assigning';
import { requestCard } from '../request-cells';
import { requestType } from '../request-types';

/**
 * Stands in the creator filter for no restriction. It is compared with `===`, so the choice has to
 * hold this very number.
 */
const EVERYBODY = 0;

/** The requests of one project: at first those that the user has raised himself. */
@Component({
  selector: 'page-ViewServiceRequest',
  imports: [CardList, ChoiceField, ProjectSelect, ReactiveFormsModule, ScreenFrame],
  template: `
    <screen-frame title=" View Service Request ">
      <div fixed class="form-fields">
        <project-select [of]="project" [feeds]="loads" />
        @if (serviceRequests.rows().length) {
          <choice-field label="Select Creator" [formControl]="filterUser" [choices]="creators" />
        }
      </div>
      <card-list
        [rows]="filteredServiceRequest"
        [card]="card"
        [emptyText]="nothing"
        [tappable]="true"
        (tapped)="screen.open('ViewServiceRequestDetails', { ServiceRequest: $event })"
      />
    </screen-frame>
  `,
})
export default class ViewServiceRequest {
  private readonly service = inject(ServiceRequestService);
  protected readonly screen = screenScope('ViewServiceRequest');

  private readonly right = assignRight();
  protected readonly nothing = NO_SERVICE_REQUEST_FOUND;
  protected readonly project = new ProjectChoice({
    source: projectsOfPage(ASSIGN_PAGE),
    first: onlyElseOwn,
    overlay: LOADING_PROJECTS,
  });
  /**
   * The right is loaded beside the requests and not awaited, so the rows don't wait for it;
   * `loads` joins both for the project field.
   */
  protected readonly serviceRequests = listByProject(this.project, {
    fetch: (projectId) => {
      void this.right.load(this.screen.user());
      return this.service.getServiceRequestByProject(projectId);
    },
    read: table<ServiceRequestRow>,
    overlay: LOADING_SERVICE_REQUESTS,
    nothing: this.nothing,
  });
  protected readonly loads = allOf(this.serviceRequests, this.right.projects);

  /**
   * Being non-nullable, the control goes back to the user's own ID on `reset()`, not to null. The
   * subscription in the constructor relies on this.
   */
  protected readonly filterUser = new FormControl(this.screen.user().UserID, { nonNullable: true });
  protected readonly creators = [
    { label: 'Created by Me', value: this.screen.user().UserID },
    { label: 'Created by All', value: EVERYBODY },
  ];
  private readonly creator = entered(this.filterUser);
  /**
   * Filters the rows already fetched, so a change of creator needs no new request. With user 7 and
   * rows created by 7 and 9, the first choice keeps one row and `EVERYBODY` keeps both.
   */
  protected readonly filteredServiceRequest = this.serviceRequests.part((rows) =>
    rows.filter(({ CreatedBy }) => this.creator() === EVERYBODY || sameId(CreatedBy, this.creator())),
  );

  constructor() {
    // Each new project starts with the user's own requests again, even if all creators were chosen
    // for the last one.
    this.project.control.valueChanges.subscribe(() => this.filterUser.reset());
  }

  protected readonly card = (row: ServiceRequestRow): Cells => {
    // The right is asked for the project chosen in the field, not for one named in the row.
    const mayAssign = this.right.holdsOn(this.project.control.value) && isOpen(row);
    // Stays false without the right and undefined for an unknown type; either way the card gets no
    // action. An open request of type 3 gives "Assign Manpower", one of type 1 "Assign Mechanic".
    const kind = mayAssign && requestType(row.ServiceTypeID)?.assignee;
    const tap = () => this.screen.open('AssignMechanic', { ServiceRequest: row });
    return [...requestCard(row), kind && { text: `Assign ${kind.caption}`, tap }];
  };
}
