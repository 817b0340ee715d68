/*
 * Shows manpower in two stages. The weeks and an overall total are loaded when the page opens; the
 * projects of a week follow when showWeek is called with its ID. From the loaded weeks come both
 * the choices and the lines of the table. A chosen project narrows the cards of the week without a
 * new request, and showWeek resets that choice.
 */
import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { ERROR_MESSAGE, LOADING_PROJECTS } from '../../../constants/texts/common';
import { NO_RECORDS_FOUND } from '../../../constants/texts/planning';
import { yesterday } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ProjectWeekManpowerRow, WeeklyManpowerRow, Workers } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { CardList } from '../../../shared/cards/card-list';
import { fullDate } from '../../../shared/cards/format';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { TextTable } from '../../../shared/cards/text-table';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { choicesOf, withAll } from '../../../shared/fields/options';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { projectCells, shortfallColor, shortfallTone } from './manpower-cards';

/** Required against available manpower week by week, and project by project for one week. */
@Component({
  selector: 'page-ManpowerDashBoard',
  imports: [CardList, ChoiceField, LoadNotice, ScreenFrame, TextTable],
  templateUrl: './manpower-dash-board.html',
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 0 6px;
      margin: 0;
      font-size: 14px;
    }
    .pill {
      --tone: var(--money);
      margin-left: auto;
      font-size: 16px;
    }
  `,
})
export default class ManpowerDashBoard implements OnInit {
  private readonly planningService = inject(PlanningService);
  protected readonly screen = screenScope('ManpowerDashBoard');

  protected readonly weekly = loadable({
    fetch: () => this.planningService.getWeeklyManPowerTotalProjectWise(this.screen.user().UserID),
    // One reply holds two tables: Table1 has the weeks, and the first row of the default table has
    // the total. Without the weeks the whole result is empty, even if a total came.
    read: (reply: unknown) => {
      const weeks = table<WeeklyManpowerRow>(reply, 'Table1');
      return weeks && { weeks, total: table<{ TotalManpower: Workers }>(reply)?.[0] };
    },
    // The optional chaining covers both cases, a reply without weeks and one with weeks but no
    // total row.
    arrived: (weekly) => !weekly?.total && this.screen.toast(ERROR_MESSAGE),
    overlay: LOADING_PROJECTS,
  });
  /**
   * Takes the week as an argument of load, so it does not depend on the weekID signal.
   */
  protected readonly weeklyManpowerDetails = loadable({
    fetch: (weekId: number) =>
      this.planningService.getWeeklyManPowerTotalWeekWise(weekId, this.screen.user().UserID),
    read: table<ProjectWeekManpowerRow>,
    overlay: LOADING_PROJECTS,
  });
  protected readonly weekID = signal<number | null | undefined>(null);
  /** The project that the cards are narrowed to. Another week shows all again. */
  protected readonly projectID = signal<number | null | undefined>(0);

  /**
   * Takes the weeks out of the combined result, so that the choices and the table lines can treat
   * them as plain rows.
   */
  private readonly weeklyManpower = this.weekly.part(({ weeks }) => weeks);
  protected readonly weeks = choicesOf(this.weeklyManpower, 'Week', 'ID');
  protected readonly weekLines = computed(() => this.weeklyManpower.rows().map(weekLine));
  protected readonly projects = choicesOf(this.weeklyManpowerDetails, 'Project', 'ProjectID').offering(
    (projects) => withAll('All - Projects', projects),
  );
  /**
   * With 0, null or undefined as the project every row passes; otherwise the rows with the same
   * ProjectID stay.
   */
  protected readonly filterDataProjectWise = this.weeklyManpowerDetails.part((rows) =>
    rows.filter((row) => !this.projectID() || sameId(row.ProjectID, this.projectID())),
  );

  protected readonly card = projectCells;
  protected readonly checkStatus = (row: ProjectWeekManpowerRow) => shortfallColor(row.AvgShortfallExcess);
  protected readonly nothing = NO_RECORDS_FOUND;
  protected readonly yesterday = fullDate(yesterday());

  ngOnInit() {
    // The projects are not loaded here, as no week has been chosen yet.
    void this.weekly.load();
  }

  protected showWeek(weekId: number) {
    // Reset before loading, because a project chosen in the earlier week may be absent from the
    // new one and would then hide every card.
    this.projectID.set(0);
    void this.weeklyManpowerDetails.load(weekId);
  }
}

/**
 * The entries stand in the order of the table's columns. If Excess holds no number there is no
 * tone, and the last entry is undefined instead of a pill.
 */
function weekLine(week: WeeklyManpowerRow) {
  const tone = shortfallTone(week.Excess);
  return [
    week.Week,
    { pill: week.Required },
    { pill: week.Available },
    { pill: week.Shortfall, tone: 'waiting' as const },
    tone && { pill: week.Excess, tone },
  ];
}
