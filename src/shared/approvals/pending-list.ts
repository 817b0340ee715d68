import { Component, computed, input, OnInit, signal } from '@angular/core';
import { SELECT_PROJECT } from '../../constants/texts/common';
import { loadable, LoadSettings } from '../../core/loadable';
import { LoadOverlay, Option } from '../../core/overlays';
import { UserContext } from '../../core/records';
import { sameId } from '../../core/reply';
import { firstOfEach } from '../../core/rows';
import { ScreenScope } from '../../core/screen-scope';
import { Destination } from '../../core/screens';
import { BareTopic } from '../../core/topics';
import { CardList } from '../cards/card-list';
import { Cells } from '../cards/info-cells';
import { ChoiceField } from '../fields/choice-field';
import { withChosen } from '../fields/options';
import { LeadsTo } from '../frames/leads-to';
import { ScreenFrame } from '../frames/screen-frame';
import { PendingRows } from './pending-rows';
import { Tried } from './tried';

/** How one kind of pending items is listed. */
export interface PendingListSettings<Row> extends Pick<LoadSettings<Row[]>, 'failureToast'> {
  title: string;
  fetch: (user: UserContext) => Promise<unknown>;
  read: (reply: unknown) => PendingRows<Row>;
  card: (row: Row) => Cells;
  /** The colour of a row's card, where colours tell something. */
  color?: (row: Row) => string;
  /** Nothing for a row that can't be opened. */
  opens: (row: Row, user: UserContext) => Destination | undefined;
  /** The history behind the link "Audit Trail" of a card. */
  trail?: (row: Row) => Destination;

  /** The topic by which a decision makes this list load again. */
  refreshTopic: BareTopic;
  /** Covers the first load. */
  overlay?: LoadOverlay;
  /** Pulling the list down publishes its topic. */
  pullToRefresh?: boolean;
  /** Toasted before the list closes and its home counts again. */
  nothingLeft: string;
  homeTopic: 'ApprovalsDashboardLoaded' | 'HRMSApprovalDashboardLoaded' | 'HRMSReminderDashboardLoaded';
  /** Lets the user narrow the list to one project. */
  projects?: ProjectFilter;
}

interface ProjectFilter {
  /** The entry that brings back every project. */
  all?: string;
  /** An entry above the projects that can't be chosen. */
  heading?: string;
  /** Each choice fetches the list anew, under this text. */
  overlay?: string;
}

interface ProjectOfRow {
  ProjectID?: number;
  ProjectName?: string;
}

/** What waits for the user's decision. It closes by itself when nothing is left. */
@Component({
  selector: 'pending-list',
  imports: [CardList, ChoiceField, LeadsTo, ScreenFrame],
  templateUrl: './pending-list.html',
  host: { class: 'whole-screen' },
})
export class PendingList<Row extends object> implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly settings = input.required<PendingListSettings<Row>>();

  private readonly pending = loadable(() => {
    const { fetch, read, failureToast } = this.settings();
    return {
      fetch: () => fetch(this.screen().user()),
      read,
      failureToast,
      arrived: (pending) => {
        const user = this.screen().user();
        const rows = rowsIn(pending);
        rows.forEach((row) => this.details.add(this.settings().opens(row, user)?.name));
        this.details.forEach((detail) => Tried.forgetAllBut(user, detail, rows));
        if (pending === 'nothing left') this.closeEmpty();
      },
    };
  });
  /** The project that the rows are narrowed to, 0 for none: after a decision the list shows them all. */
  protected readonly projectId = signal(0);
  /** The screens that the rows have been opened with. */
  private readonly details = new Set<string | undefined>();

  protected readonly rows = this.pending.part((pending) =>
    rowsIn(pending).filter(
      (row: ProjectOfRow) => !this.projectId() || sameId(row.ProjectID, this.projectId()),
    ),
  );
  protected readonly detail = computed(() => {
    const [row] = this.rows.rows();
    return row && this.settings().opens(row, this.screen().user())?.name;
  });
  protected readonly projects = withChosen(
    this.pending.part((pending): Option<number>[] => {
      const { all, heading = '' } = this.settings().projects ?? {};
      const projects = firstOfEach<ProjectOfRow>(rowsIn(pending), 'ProjectID').filter(
        (row) => row.ProjectName,
      );
      return [
        { label: all ?? heading, value: 0, disabled: !all },
        ...projects.map((row) => ({ label: row.ProjectName!, value: row.ProjectID ?? 0 })),
      ];
    }),
    this.projectId,
  );
  protected readonly selectProject = SELECT_PROJECT;

  ngOnInit() {
    this.screen().listen(this.settings().refreshTopic, () => {
      this.projectId.set(0);
      void this.pending.load();
    });
    void this.pending.loadUnder(this.settings().overlay);
  }

  protected readonly refresh = () => this.screen().publish(this.settings().refreshTopic);

  protected readonly card = (row: Row): Cells => {
    const { card, trail } = this.settings();
    const link = trail && { width: 5, text: 'Audit Trail', tap: () => this.screen().go(trail(row)) };
    return [...card(row), link];
  };

  protected open(row: Row) {
    const destination = this.settings().opens(row, this.screen().user());
    if (destination) this.screen().go(destination);
  }

  /** Shows the rows of one project, or of all for 0. */
  protected filterApprovals(projectId: number, { overlay }: ProjectFilter) {
    this.projectId.set(projectId);
    if (overlay) void this.pending.loadUnder(overlay);
  }

  private closeEmpty() {
    this.screen().toast(this.settings().nothingLeft);
    this.screen().publish(this.settings().homeTopic);
    this.screen().closeSelf();
  }
}

const rowsIn = <Row>(pending?: PendingRows<Row>): Row[] => (Array.isArray(pending) ? pending : []);
