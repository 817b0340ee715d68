/*
 * Lists the milestones of a project that are planned for a period, by start or by end, and filters
 * them by activity and block. The choice of a project drives the load, and the cards are derived
 * from its rows, the period, the kind of date and the applied choices. The fields of the filter
 * are kept apart from the applied choices, so that picking a value changes no card until
 * applyChoices copies it. The offered activities and blocks come from the same load.
 */
import { Component, inject, linkedSignal, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { ClosureType_Dashboard } from '../../../constants/identifiers';
import { ACTIVITY_PLANNING_MILESTONE } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { rowsIfAny, textOf } from '../../../core/reply';
import { firstOfEach } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { PlanningService } from '../../../services/planning-service';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { fullDate } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { ProgressBar } from '../../../shared/cards/progress-bar';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { choicesOf, withAll, withChosen } from '../../../shared/fields/options';
import { entered } from '../../../shared/forms/entered';
import { FilterButton } from '../../../shared/frames/filter-button';
import { FilterActions, FilterPanel } from '../../../shared/frames/filter-panel';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { ProjectChoice, ProjectId, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { blocksOf, MilestoneRow, Period, plannedFor, PlannedDate } from './milestones';

const NO_DATE = '--/--/--';
/**
 * Being falsy, it passes the filter as "no restriction", just like the null of an empty field.
 */
const ALL = 0;
type Choice = string | typeof ALL;

/** What a project plans to start or to finish in this week or month, and how far it has come. */
@Component({
  selector: 'page-ActivityPlanningMilestone',
  imports: [
    CardList,
    ChoiceField,
    FilterActions,
    FilterButton,
    FilterPanel,
    IonSegment,
    IonSegmentButton,
    ProgressBar,
    ProjectSelect,
    ReactiveFormsModule,
    RowOf,
    ScreenFrame,
  ],
  templateUrl: './activity-planning-milestone.html',
  styleUrl: './activity-planning-milestone.css',
})
export default class ActivityPlanningMilestone {
  private readonly planningService = inject(PlanningService);
  protected readonly screen = screenScope('ActivityPlanningMilestone');

  protected readonly periods: Period[] = ['Week', 'Month'];
  protected readonly dates: PlannedDate[] = ['Start', 'End'];

  protected readonly projects = new ProjectChoice({
    source: projectsOfPage('undefined', ClosureType_Dashboard),
  });
  private readonly project = this.projects.control;
  protected readonly period = signal<Period>('Week');
  protected readonly date = signal<PlannedDate>('Start');
  protected readonly showFilters = signal(false);
  protected readonly activity = new FormControl<Choice>(ALL);
  protected readonly block = new FormControl<Choice>(ALL);
  /** The choices that the cards follow: those of the fields, once they are applied. */
  private readonly applied = signal<{ activity: Choice | null; block: Choice | null }>({
    activity: ALL,
    block: ALL,
  });

  private readonly activityMilestoneData = loadable({
    fetch: (project: ProjectId) => this.planningService.getActivityPlanningMilestone(project),
    read: rowsIfAny<MilestoneRow>,
    // New milestones are met with whatever the fields hold at that time, and the user is told if
    // none of them match.
    arrived: () => this.applyChoices(),
    overlay: ACTIVITY_PLANNING_MILESTONE.LOADING_ACTIVITIES,
    failureToast: textOf,
  });
  /** The activity whose blocks are offered. Those of another project are offered all together again. */
  private readonly narrowing = linkedSignal({
    source: this.activityMilestoneData.value,
    // The result ignores the source on purpose: what counts is that a new value of the source
    // resets the signal, undoing what activityChosen has set.
    computation: (): Choice => ALL,
  });

  protected readonly noMatch = ACTIVITY_PLANNING_MILESTONE.TRY_REMOVE_FILTERS;
  /**
   * Period and kind of date are applied first, then both choices, which a row must meet together.
   * With activity 'Slab' and block 0, the rows named 'Slab' stay, whatever their block.
   */
  protected readonly filteredData = this.activityMilestoneData.part((milestones) => {
    const { activity, block } = this.applied();
    return plannedFor(this.period(), this.date(), milestones).filter(
      (row) => (!activity || row.ActivityName === activity) && (!block || row.SectionName === block),
    );
  });
  protected readonly activityChoices = withChosen<Choice>(
    choicesOf(
      this.activityMilestoneData.part((rows) => firstOfEach(rows, 'ActivityName')),
      'ActivityName',
      'ActivityName',
    ).offering((activities) => withAll('All - Activities', activities)),
    entered(this.activity),
  );
  /**
   * Follows narrowing and not the applied choice, so the blocks on offer change as soon as an
   * activity is picked in the panel.
   */
  protected readonly blockChoices = withChosen<Choice>(
    choicesOf(
      this.activityMilestoneData.part((rows) => blocksOf(rows, this.narrowing())),
      'SectionName',
      'SectionName',
    ).offering((blocks) => withAll('All - Blocks', blocks)),
    entered(this.block),
  );

  constructor() {
    this.projects.fetches(this.activityMilestoneData);
  }

  /**
   * Applying the choices again gives the toast a chance to appear for the new period. It also
   * takes over what was picked in the fields but not applied yet.
   */
  protected showPeriod(period: Period) {
    this.period.set(period);
    this.applyChoices();
  }

  protected showDate(date: PlannedDate) {
    this.date.set(date);
    this.applyChoices();
  }

  /** A block is chosen among those of the activity; "All - Activities" leaves blocks and choice as they are. */
  protected activityChosen(activity: Choice) {
    if (!activity) return;
    // The block chosen so far may not occur in the new activity, so the field goes back to all.
    // The cards keep the applied block until the next applyChoices.
    this.block.setValue(ALL);
    this.narrowing.set(activity);
  }

  protected apply() {
    this.showFilters.set(false);
    this.applyChoices();
  }

  protected clear() {
    this.showFilters.set(false);
    this.activity.setValue(ALL);
    this.block.setValue(ALL);
    // Set directly and not through applyChoices, so clearing the filter raises no toast, even if
    // the period itself holds nothing.
    this.applied.set({ activity: ALL, block: ALL });
  }

  /**
   * The mark on the planned start or end shows which of the two dates the list is currently
   * selected by. Actual dates that are null or undefined show as dashes.
   */
  protected readonly card = (row: MilestoneRow): Cells => [
    { width: 12, icon: 'barcode', text: row.ActivityName, tone: 'strong' },
    { icon: 'list', text: row.SectionName },
    { icon: 'list', text: row.FloorName },
    { icon: 'list', text: row.PartName },
    { icon: 'time', text: row.Duration },
    {
      label: 'PSD:-',
      text: fullDate(row.PlanStartDate),
      tone: this.date() === 'Start' ? 'marked' : undefined,
    },
    {
      label: 'PED:-',
      text: fullDate(row.PlanFinishDate),
      tone: this.date() === 'End' ? 'marked' : undefined,
    },
    { label: 'ASD:-', text: row.ActualStartDate ?? NO_DATE },
    { label: 'AED:-', text: row.ActualFinishDate ?? NO_DATE },
  ];

  /**
   * Exactly 50 gets neither mark: 51 is 'good', 49 is 'slow'.
   */
  protected readonly pace = ({ Progress }: MilestoneRow) =>
    Progress > 50 ? 'good' : Progress < 50 ? 'slow' : '';

  /**
   * The choices must be set before the state is read, because filteredData depends on them and
   * would otherwise answer for the previous ones.
   */
  private applyChoices() {
    this.applied.set({ activity: this.activity.value, block: this.block.value });
    if (this.filteredData.state() === 'nothing there') this.screen.toast(this.noMatch);
  }
}
