/*
 * Counts the user's check lists of the chosen project by status, one tile for each. The project
 * choice drives the load, the applied filter narrows its rows, and the tiles count what is left. A
 * tile opens the cards with that same filtered load, so both screens work on the same rows. Coming
 * back to the screen refreshes the load, and the counts follow through the signals.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { NO_records_FOUND } from '../../../constants/identifiers';
import { LOADING_PROJECTS } from '../../../constants/texts/common';
import { LOADING_QUALITY_CHECKLIST, RFI_NOT_FOUND } from '../../../constants/texts/quality';
import { rowsUnless, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CheckListRow } from '../../../services/check-list-records';
import { ISOService } from '../../../services/iso-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { DateField } from '../../../shared/fields/date-field';
import { entered } from '../../../shared/forms/entered';
import { FilterButton } from '../../../shared/frames/filter-button';
import { FilterPanel } from '../../../shared/frames/filter-panel';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AppIcon } from '../../../shared/icons/app-icon';
import { listByProject } from '../../../shared/projects/list-by-project';
import { onlyElseOwnIfAny, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { CheckListFilter } from './check-list-filter';
import { STATUSES, statusOf } from './statuses';

/** The register: how many of the user's check lists of a project are completed, pending and drafts. */
@Component({
  selector: 'page-ViewCheckList',
  imports: [
    AppIcon,
    ChoiceField,
    DateField,
    FilterButton,
    FilterPanel,
    IonButton,
    LoadNotice,
    ProjectSelect,
    ScreenFrame,
  ],
  templateUrl: './view-check-list.html',
  styleUrl: './view-check-list.css',
})
export default class ViewCheckList {
  private readonly service = inject(ISOService);
  private readonly screen = screenScope('ViewCheckList');

  protected readonly project = new ProjectChoice({
    source: projectsOfPage('ManageQualityCheckList.aspx'),
    first: onlyElseOwnIfAny,
    overlay: LOADING_PROJECTS,
  });
  protected readonly RFIs = listByProject(this.project, {
    fetch: (projectId) => this.service.getCheckLists(projectId, this.screen.user().UserID),
    read: rowsUnless(NO_records_FOUND, table<CheckListRow>),
    overlay: LOADING_QUALITY_CHECKLIST,
    nothing: RFI_NOT_FOUND,
  });
  private readonly chosenProject = entered(this.project.control);
  /** Ends with the project. */
  protected readonly filter = computed(() => {
    // Read only so that this computed depends on the project: another project gets a new filter,
    // with nothing chosen and every row let through. The rows are read later, inside the function
    // passed on, so a refresh does not throw away the user's choices.
    this.chosenProject();
    return new CheckListFilter(() => this.RFIs.rows());
  });
  /**
   * Depends on what was last applied. Choices still being made in the panel leave the tiles alone.
   */
  private readonly filteredRFIS = this.RFIs.part((rows) => rows.filter(this.filter().applied()));
  protected readonly showFilters = signal(false);

  /**
   * A row whose status is unknown counts in no tile, so the counts can add up to less than the
   * number of rows.
   */
  protected readonly tiles = computed(() =>
    STATUSES.map((status) => ({
      ...status,
      count: this.filteredRFIS.rows().filter((row) => statusOf(row) === status).length,
    })),
  );

  constructor() {
    this.screen.onReturn(() => void this.RFIs.refresh());
  }

  protected applyFilters() {
    this.filter().applyFilters();
    this.showFilters.set(false);
  }

  protected routeToCheckListCards(type: number) {
    // Passes the load, not its present rows, so the cards can follow a refresh. The type is the
    // number of an entry in STATUSES.
    this.screen.open('ViewChecklistCard', { RFIS: this.filteredRFIS, type });
  }
}
