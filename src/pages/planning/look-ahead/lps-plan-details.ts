/*
 * Shows the rows of one project's plan for the chosen activity and ends them one at a time. A
 * chosen project loads plan; its rows feed both the choices on offer and viewData, which narrows
 * them by the filters. saveActualEndDate sends a row through end, which renews the list whatever
 * the answer, and the arriving list then tidies the filters and the delay text. DelayRemarks and
 * triedRow belong together: enterDelay changes both, and end alone marks the row about to be sent.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { LOADING_PROJECTS, NO_ANSWER } from '../../../constants/texts/common';
import {
  ACTIVITY_DETAILS_NOT_UPDATED,
  ACTIVITY_DETAILS_UPDATED,
  LPS_DELAY_REMARKS,
  NO_RECORDS_FOUND,
  UPDATING_ACTIVITY_DETAILS,
} from '../../../constants/texts/planning';
import { list, sameId } from '../../../core/reply';
import { firstOfEach } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { LPSPlanRow } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { requiredControl } from '../../../shared/fields/controls';
import { choicesOf } from '../../../shared/fields/options';
import { TextField } from '../../../shared/fields/text-field';
import { emptyUnlessOffered, entered } from '../../../shared/forms/entered';
import { saveFlow } from '../../../shared/forms/save-flow';
import { FilterButton } from '../../../shared/frames/filter-button';
import { FilterPanel } from '../../../shared/frames/filter-panel';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { listByProject } from '../../../shared/projects/list-by-project';
import { ProjectChoice, ProjectId } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { byLevel, isLate, levelChoices, LEVELS, levels, narrowed, planCells } from './plan-rows';

/** The open rows of a project's look-ahead plan, activity by activity, each with the button that ends it. */
@Component({
  selector: 'page-LPSPlanDetails',
  imports: [
    CardList,
    ChoiceField,
    FilterButton,
    FilterPanel,
    IonButton,
    ProjectSelect,
    ReactiveFormsModule,
    RowOf,
    ScreenFrame,
    TextField,
  ],
  templateUrl: './lps-plan-details.html',
  styles: `
    .form-fields {
      border-bottom: 1px solid var(--line);
      background: var(--paper);
    }
    .ending {
      display: grid;
      gap: 10px;
      margin-top: 12px;
    }
  `,
})
export default class LPSPlanDetails {
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('LPSPlanDetails');
  protected readonly flow = saveFlow(this.screen);

  protected readonly project = new ProjectChoice({
    source: ({ CompanyID, UserID }) => this.planningService.getProjectsForLPSMobile(CompanyID, UserID),
    control: requiredControl<ProjectId>(),
    overlay: LOADING_PROJECTS,
  });
  /**
   * Initialisers run from top to bottom: plan needs project, and the fields below need plan. The
   * arrived callback can use offered, declared further down, because it runs only once a list has
   * come.
   */
  protected readonly plan = listByProject(this.project, {
    fetch: (projectId) => this.planningService.getLPSPlanDetailsforMobileApp(projectId),
    read: list<LPSPlanRow>,
    // A reply without a list counts as an empty one. If the tried row is gone, its delay text goes
    // too; if it is still there, the text stays for another try.
    arrived: (rows = []) => {
      this.dropForeignChoices();
      const isTried = ({ DetailID }: LPSPlanRow) => sameId(DetailID, this.triedRow);
      if (this.triedRow && !rows.some(isTried)) this.enterDelay(null);
    },
    failureToast: false,
  });
  /**
   * null means that nothing has been chosen yet, 0 stands for "All". narrowed treats the two
   * alike, lacksActivity does not.
   */
  protected readonly filters = new FormGroup(byLevel(() => new FormControl<number | null>(null)));
  protected readonly showFilters = signal(false);
  /** One text for all late rows. It goes with the row that it was sent for, even where no answer told of its end. */
  protected readonly DelayRemarks = signal<string | null>(null);
  private triedRow?: number;

  private readonly chosen = entered(this.filters);
  /** Each select offers all that the project has; only the identifications follow the activity. */
  protected readonly offered = {
    ...byLevel((level) => levelChoices(level, this.firstOfEach(LEVELS[level].id))),
    activity: choicesOf(this.firstOfEach('SubActivityID'), 'SubActivityName', 'SubActivityID'),
    identification: levelChoices(
      'identification',
      this.plan.part((rows) => narrowed(rows, { activity: this.chosen().activity })),
    ),
  };
  /**
   * Only null counts as lacking. A test for any falsy value would also catch 0, and choosing all
   * activities would then leave the list empty.
   */
  private readonly lacksActivity = computed(() => this.chosen().activity === null);
  protected readonly viewData = this.plan.part((rows) =>
    this.lacksActivity() ? [] : narrowed(rows, this.chosen()),
  );
  /**
   * Asks for an activity only if the project has rows; an empty plan gets the text for no records
   * even before a choice.
   */
  protected readonly emptyText = computed(() =>
    this.lacksActivity() && this.plan.rows().length ? 'Select Activity' : NO_RECORDS_FOUND,
  );
  protected readonly card = planCells;
  protected readonly isLate = isLate;

  /** A choice that is no longer offered would hide every row, and nothing would show why. */
  protected dropForeignChoices() {
    // levels starts with the activity, so that one is dealt with before the identifications, whose
    // offer depends on it.
    for (const level of levels) emptyUnlessOffered(this.filters.controls[level], this.offered[level].rows());
  }

  /** What is typed from now on belongs to another row than the one that was tried last. */
  protected enterDelay(remarks: string | null) {
    this.DelayRemarks.set(remarks);
    // With no tried row, the next list to arrive leaves the new text alone.
    this.triedRow = undefined;
  }

  protected saveActualEndDate(row: LPSPlanRow) {
    void this.flow.action(() => this.end(row))();
  }

  private firstOfEach(id: keyof LPSPlanRow) {
    return this.plan.part((rows) => firstOfEach(rows, id));
  }

  private async end(row: LPSPlanRow) {
    // A row on time is sent with null, even if a text has been typed. With the server at 14 March
    // and a planned start of 10 March, the row is late and takes the text. A missing date parses
    // to NaN, and the row then counts as on time.
    const DelayEndRemarks = isLate(row) ? this.DelayRemarks() : null;
    this.flow.check(DelayEndRemarks || !isLate(row), LPS_DELAY_REMARKS);
    // Noted before sending, so that arrived can look for this row even when the send ends in an
    // error.
    this.triedRow = row.DetailID;
    const request = { DetailID: row.DetailID, DelayEndRemarks, UserID: this.screen.user().UserID };
    try {
      await this.flow.send(
        UPDATING_ACTIVITY_DETAILS,
        () => this.planningService.updateLPSPlanDetails(request),
        { refused: () => this.screen.toast(ACTIVITY_DETAILS_NOT_UPDATED), unanswered: NO_ANSWER },
      );
    } finally {
      // Whatever came of it: until the list has arrived anew, the row can't be ended again.
      this.plan.renew(row);
    }
    this.screen.toast(ACTIVITY_DETAILS_UPDATED);
    // Counts the narrowed rows: the screen closes after the last one in view, although other
    // activities may still have open rows.
    if (this.viewData.rows().length === 1) return this.flow.close();
    this.enterDelay(null);
  }
}
