import { Component, computed, input, OnInit, signal } from '@angular/core';
import { SELECT_PROJECT } from '../../constants/texts/common';
import { loadable, LoadSettings } from '../../core/loadable';
import { LoadOverlay, Option } from '../../core/overlays';
import { UserContext } from '../../core/records';
import { sameId } from '../../core/reply';
import { firstOfEach } from '../../core/rows';
import { ScreenScope } from '../../core/screen-scope';
import { Destination } from '../../core/screens';
import { CardList } from '../cards/card-list';
import { Cells } from '../cards/info-cells';
import { ChoiceField } from '../fields/choice-field';
import { LeadsTo } from '../frames/leads-to';
import { ScreenFrame } from '../frames/screen-frame';
import { PendingRows } from './pending-rows';

/** How one kind of pending items is listed. */
export interface PendingListSettings<Row> extends Pick<LoadSettings<Row[]>, 'onFailure' | 'failureToast'> {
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
  refreshTopic: string;
  /** Shown at every load. */
  overlay?: LoadOverlay;
  /** Shown at the first load only. */
  firstOverlay?: LoadOverlay;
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
  /** Each choice fetches anew, under this text. Without one it narrows what has been fetched. */
  overlay?: string;
  /** Where that fetch finds nothing left, the user and the home are told, and the list stays as it was. */
  tellsNothingLeft?: boolean;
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
    const { fetch, read, onFailure, failureToast } = this.settings();
    return { fetch: () => fetch(this.screen().user()), read, onFailure, failureToast };
  });
  /** The project that the rows are narrowed to, 0 for none. */
  private readonly projectId = signal(0);

  protected readonly rows = this.pending.part((pending) =>
    rowsIn(pending).filter(
      (row: ProjectOfRow) => !this.projectId() || sameId(row.ProjectID, this.projectId()),
    ),
  );
  protected readonly detail = computed(() => {
    const [row] = this.rows.rows();
    return row && this.settings().opens(row, this.screen().user())?.name;
  });
  /** Undefined until the first load has ended. */
  private readonly projects = signal<ProjectOfRow[] | undefined>(undefined);
  protected readonly projectChoices = computed((): Option<number>[] | undefined => {
    const { all, heading = '' } = this.settings().projects ?? {};
    const projects = this.projects()?.map((row) => ({
      label: row.ProjectName ?? '',
      value: row.ProjectID ?? 0,
    }));
    return projects && [{ label: all ?? heading, value: 0, disabled: !all }, ...projects];
  });
  protected readonly selectProject = SELECT_PROJECT;

  ngOnInit() {
    const { firstOverlay, overlay, refreshTopic } = this.settings();
    this.screen().listen(refreshTopic, () => void this.load(overlay));
    void this.load(firstOverlay ?? overlay);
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
  protected async filterApprovals(projectId: number, { overlay, tellsNothingLeft }: ProjectFilter) {
    if (!overlay) return this.projectId.set(projectId);
    const former = rowsIn(this.pending.value());
    if ((await this.pending.loadUnder(overlay)) === 'dropped' || !this.pending.hasArrived()) return;
    if (tellsNothingLeft && this.pending.value() === 'nothing left') {
      this.pending.set(former);
      this.tellNothingLeft();
    } else {
      this.projectId.set(projectId);
    }
  }

  /** Shows the rows of every project, whichever was chosen. */
  private async load(overlay: LoadOverlay | undefined) {
    const outcome = await this.pending.loadUnder(overlay);
    if (outcome === 'dropped') return;
    this.projects.set(firstOfEach(rowsIn(this.pending.value()), 'ProjectID' as keyof Row));
    if (outcome === 'failed') return;
    this.projectId.set(0);
    if (this.pending.value() !== 'nothing left') return;
    this.tellNothingLeft();
    this.screen().closeSelf();
  }

  private tellNothingLeft() {
    this.screen().toast(this.settings().nothingLeft);
    this.screen().publish(this.settings().homeTopic);
  }
}

const rowsIn = <Row>(pending: PendingRows<Row>): Row[] => (Array.isArray(pending) ? pending : []);
