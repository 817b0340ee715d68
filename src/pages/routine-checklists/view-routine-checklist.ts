/*
 * Lists the routine check lists of the chosen project as cards and opens the tapped one in the
 * entry screen. `project` holds the choice, `checkLists` fetches the rows for it, and
 * `ProjectList` draws them with `card`.
 */
import { Component, inject } from '@angular/core';
import { LOADING_ROUTINE_CHECKLIST } from '../../constants/texts/non-conformity';
import { list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { RoutineChecklistRow, SafetyService } from '../../services/safety-service';
import { dateText } from '../../shared/cards/format';
import { Cells } from '../../shared/cards/info-cells';
import { listByProject } from '../../shared/projects/list-by-project';
import { onlyElseOwn, ProjectChoice, projectsOfPage } from '../../shared/projects/project-choice';
import { ProjectList } from '../../shared/projects/project-list';
import { ROUTINE_PAGE } from './routine-rules';

/** The routine check lists of a project; a tap opens one for editing. */
@Component({
  selector: 'page-ViewRoutineChecklist',
  imports: [ProjectList],
  template: `
    <project-list
      title="View Routine Checklist"
      [project]="project"
      [rows]="checkLists"
      [card]="card"
      (tapped)="routeToEditDetails($event)"
    />
  `,
})
export default class ViewRoutineChecklist {
  private readonly service = inject(SafetyService);
  private readonly screen = screenScope('ViewRoutineChecklist');

  protected readonly project = new ProjectChoice({
    source: projectsOfPage(ROUTINE_PAGE),
    first: onlyElseOwn,
  });
  /**
   * Reads `this.project` while the class is being built, so it has to stay below that field:
   * initialisers run from top to bottom.
   */
  protected readonly checkLists = listByProject(this.project, {
    fetch: (projectId) => this.service.getRoutineCheckList(projectId),
    read: list<RoutineChecklistRow>,
    overlay: { text: LOADING_ROUTINE_CHECKLIST, ms: 3000 },
    nothing: 'No Routine Checklist Found',
    failureToast: false,
  });

  /**
   * Depends on its row alone, so it can be handed to the list as a plain value.
   */
  protected readonly card = (row: RoutineChecklistRow): Cells => [
    { icon: 'barcode', text: row.RoutineCheckListCode, tone: 'strong' },
    { icon: 'calendar', text: dateText(row.AuditDate) },
    { width: 12, icon: 'list', text: row.CheckListFor },
    { label: 'Raised NC :', text: row.RaisedNCRCount },
    { label: 'Closed NC :', text: row.CloseNCRCount },
  ];

  /**
   * The whole row is passed on, under a key taken from the argument's name. Renaming the argument
   * would therefore change what the opened screen receives.
   */
  protected routeToEditDetails(Checklist: RoutineChecklistRow) {
    this.screen.open('AddRoutineChecklist', { Checklist });
  }
}
