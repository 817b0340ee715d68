/*
 * Loads a project's plan for the period picked and shows it as coloured cards, with the
 * percentages of the weeks. A change of project, day or month runs load, as does a week once a
 * month is set; the reply passes through read and arrived to show, which keeps its period and
 * weeks and then calls filter. The cards don't follow the filter controls directly: filteredData
 * reads applied, a copy that filter takes and cancelFilters clears.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { ACTIVITY_PLANNING_MILESTONE, LOADING_PROJECTS } from '../../../constants/texts/common';
import { PLEASE_SELECT_MONTH, PLEASE_SELECT_PROJECT } from '../../../constants/texts/planning';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { LPSViewRow, LPSWeekPPCRow } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { FoldSection } from '../../../shared/cards/fold-section';
import { phrase } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { TextTable } from '../../../shared/cards/text-table';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { DateField } from '../../../shared/fields/date-field';
import { entered } from '../../../shared/forms/entered';
import { FilterButton } from '../../../shared/frames/filter-button';
import { FilterActions, FilterPanel } from '../../../shared/frames/filter-panel';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { ProjectChoice, ProjectId } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { WEEKS } from '../weeks';
import { checkCardStatus, checkStatus, Period, periodOf } from './periods';
import { dateCell, Level, narrowed, planCells, PlanChoices } from './plan-rows';
import { PpcMeter } from './ppc-meter';
import { ViewFilters } from './view-filters';

interface PlanView {
  rows: LPSViewRow[];
  /**
   * Missing when the reply has no such table, which show tells apart from an empty list.
   */
  weeks?: LPSWeekPPCRow[];
}

/** A project's look-ahead plan for a day, a week or a month, and how much of it is complete. */
@Component({
  selector: 'page-LPSView',
  imports: [
    CardList,
    ChoiceField,
    DateField,
    FilterActions,
    FilterButton,
    FilterPanel,
    FoldSection,
    IonCheckbox,
    LoadNotice,
    PpcMeter,
    ProjectSelect,
    ReactiveFormsModule,
    RowOf,
    ScreenFrame,
    TextTable,
  ],
  templateUrl: './lps-view.html',
  styleUrl: './lps-view.css',
})
export default class LPSView {
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('LPSView');

  protected readonly project = new ProjectChoice({
    source: ({ CompanyID, UserID }) => this.planningService.getProjectsForLPSMobile(CompanyID, UserID),
    overlay: LOADING_PROJECTS,
  });
  protected readonly LPSViewFormGroup = new FormGroup({
    dateWise: new FormControl(false),
    weekID: new FormControl<number | null>(null),
    monthID: new FormControl<string | null>(null),
    date: new FormControl<string | null>(null),
    excludeCompleted: new FormControl(false),
  });
  protected readonly showFilters = signal(false);

  protected readonly view = loadable({
    fetch: (projectId: ProjectId, { date, week, month, year }: Period) =>
      this.planningService.getLPSViewDetails(projectId, date, week, month, year),
    // Without rows there is no view, and arrived then does nothing. An empty list is truthy, so a
    // plan with no rows still gets through with its weeks.
    read: (reply: unknown) => {
      const rows = table<LPSViewRow>(reply);
      return rows && { rows, weeks: table<LPSWeekPPCRow>(reply, 'Table1') };
    },
    // The period comes from the arguments of this load, not from the controls, which may have
    // changed since.
    arrived: (view, _, period) => view && this.show(view, period),
    failureToast: false,
  });
  protected readonly filters = new ViewFilters(this.view.part(({ rows }) => rows));
  /** The period that the cards were loaded for. */
  private readonly period = signal(periodOf(null, null, null));
  /** Not every reply brings them: within a project, the former ones then stay. */
  private readonly DailyWeeklyPPC = signal<LPSWeekPPCRow[]>([]);
  /** What narrows the cards. The selects count only once they have been applied. */
  private readonly applied = signal<{ choices: PlanChoices; openOnly?: boolean | null }>({ choices: {} });

  protected readonly isDateWise = entered(this.LPSViewFormGroup.controls.dateWise);
  /**
   * A row counts as open while it has no actual end date. With openOnly false, null or left out,
   * completed rows stay.
   */
  protected readonly filteredData = this.view.part(({ rows }) => {
    const { choices, openOnly } = this.applied();
    return narrowed(rows, choices).filter((row) => !openOnly || !row.ActualEndDate);
  });
  protected readonly ppcLines = computed(() =>
    this.DailyWeeklyPPC().map((week) => [
      week.Week,
      phrase`${week.AverageDailyPPC}%`,
      phrase`${week.AverageWeeklyPPC}%`,
    ]),
  );
  /**
   * Built from the same list in the same order as ppcLines, so line and colour match by position.
   */
  protected readonly ppcColors = computed(() => this.DailyWeeklyPPC().map(checkStatus));

  protected readonly card = (row: LPSViewRow): Cells => [
    ...planCells(row),
    dateCell('ASD:-', row.ActualStartDate),
    dateCell('AED:-', row.ActualEndDate),
  ];
  /**
   * Goes by the period of the loaded cards. With the server in March 2026 and 2026-04 loaded, no
   * card is red.
   */
  protected readonly color = (row: LPSViewRow) => checkCardStatus(row, this.period());
  protected readonly noMatch = ACTIVITY_PLANNING_MILESTONE.TRY_REMOVE_FILTERS;
  protected readonly weeks = WEEKS;
  /**
   * Same order as LEVELS, by which ViewFilters finds the select below a changed one.
   */
  protected readonly selects: { level: Level; label: string }[] = [
    { level: 'activity', label: 'Select Activity' },
    { level: 'section', label: 'Select Section' },
    { level: 'floor', label: 'Select Floor' },
    { level: 'part', label: 'Select Part' },
    { level: 'element', label: 'Select Element' },
    { level: 'identification', label: 'Select Identification' },
  ];

  /** Each control loads the plan at every change, also when ticking "Datewise:" empties it. */
  constructor() {
    const { dateWise, weekID, monthID, date, excludeCompleted } = this.LPSViewFormGroup.controls;
    this.project.control.valueChanges.subscribe(() => {
      // Emptied first: show keeps the former weeks when a reply brings none, and these would
      // belong to another project.
      this.DailyWeeklyPPC.set([]);
      this.load();
    });
    dateWise.valueChanges.subscribe((isTicked) => {
      // reset fires valueChanges, so the handlers below run too. With week 2 and month 2026-04 set
      // and no day, ticking first empties the week, which loads the month, and then the month,
      // which loads the whole plan.
      for (const hidden of isTicked ? [weekID, monthID] : [date]) hidden.reset();
    });
    // A week alone loads nothing. When the month follows, its own handler loads with the week
    // already chosen.
    weekID.valueChanges.subscribe(() => {
      if (monthID.value) this.load();
      else this.screen.toast(PLEASE_SELECT_MONTH);
    });
    monthID.valueChanges.subscribe(() => this.load());
    date.valueChanges.subscribe(() => this.load());
    // Narrows the rows at hand and sends no request.
    excludeCompleted.valueChanges.subscribe(() => this.filter());
  }

  protected applyFilters() {
    this.filter();
    this.showFilters.set(false);
  }

  /** Brings back every row, the completed ones too. */
  protected cancelFilters() {
    // The controls are non-nullable, so each goes back to 0, which narrows nothing.
    this.filters.form.reset();
    // Set here and not through filter, which would read excludeCompleted again and go on hiding
    // completed rows while it is ticked.
    this.applied.set({ choices: {} });
    this.showFilters.set(false);
  }

  private load() {
    const projectId = this.project.control.value;
    // Picking a month before a project ends here, with a message and no request.
    if (!projectId) return this.screen.toast(PLEASE_SELECT_PROJECT);
    const { date, weekID, monthID } = this.LPSViewFormGroup.getRawValue();
    // Week 2 of 2026-04 is asked for as date null, week 2, month "04" and year "2026".
    void this.view.load(projectId, periodOf(date, weekID, monthID));
  }

  private show({ weeks }: PlanView, period: Period) {
    this.period.set(period);
    // An empty list replaces the former weeks; only a missing one leaves them.
    if (weeks) this.DailyWeeklyPPC.set(weeks);
    this.filter();
  }

  private filter() {
    // Takes the selects and the tick together, so a change of excludeCompleted also applies
    // selects that were changed but not yet applied.
    this.applied.set({
      choices: this.filters.form.getRawValue(),
      openOnly: this.LPSViewFormGroup.controls.excludeCompleted.value,
    });
    // Asked after applied is set, so that the message answers to the new choices.
    if (this.filteredData.state() === 'nothing there') this.screen.toast(this.noMatch);
  }
}
