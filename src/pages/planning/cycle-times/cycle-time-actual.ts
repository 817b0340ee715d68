/*
 * Lists the activities of a chosen project and opens the detail screen for the one tapped.
 * ProjectChoice holds the project, listByProject fetches the headers for it, and card turns a
 * header into cells. The tapped row goes along under the name header, which is the input that
 * CycleTimeActualDetail requires.
 */
import { Component, inject } from '@angular/core';
import { LOADING_PROJECTS } from '../../../constants/texts/common';
import { LOADING_CYCLES, NO_RECORDS_FOUND } from '../../../constants/texts/planning';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ActivityActualHeader } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { listByProject } from '../../../shared/projects/list-by-project';
import { ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectList } from '../../../shared/projects/project-list';

/** The activities of a project whose actual dates are recorded. */
@Component({
  selector: 'page-CycleTimeActual',
  imports: [ProjectList],
  template: `
    <project-list
      title="Cycle Time Actual"
      [project]="project"
      [rows]="activityHeaders"
      [card]="card"
      (tapped)="screen.open('CycleTimeActualDetail', { header: $event })"
    />
  `,
})
export default class CycleTimeActual {
  private readonly planningService = inject(PlanningService);
  protected readonly screen = screenScope('CycleTimeActual');

  /**
   * Must come before activityHeaders, whose initialiser takes this object.
   */
  protected readonly project = new ProjectChoice({
    source: projectsOfPage('ManageActivityActual.aspx'),
    overlay: LOADING_PROJECTS,
  });
  /**
   * The fetch passes the project's ID alone; nothing about the user goes with it.
   */
  protected readonly activityHeaders = listByProject(this.project, {
    fetch: (projectId) => this.planningService.getActualActivity(projectId),
    read: table<ActivityActualHeader>,
    overlay: LOADING_CYCLES,
    nothing: NO_RECORDS_FOUND,
  });

  /**
   * The template passes this function on as a value, and it reads nothing but the header it is
   * given.
   */
  protected readonly card = (header: ActivityActualHeader): Cells => [
    { icon: 'clipboard', text: header.PlanningCode },
    { text: header.ActivityName, tone: 'strong' },
    { icon: 'barcode', text: header.ActualCode },
    { label: 'Created Date :', text: dateText(header.CreatedDate) },
  ];
}
