import { Component, input, OnInit, signal } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { ERROR_MESSAGE, SELECT_PROJECT } from '../../constants/texts/common';
import { UserContext } from '../../core/records';
import { list, sameId, table } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Destination } from '../../core/screens';
import { CardList } from '../cards/card-list';
import { Cells } from '../cards/info-cells';
import { firstOfEach } from '../cards/rows';
import { ScreenFrame } from '../frames/screen-frame';

/** What a reply means to a list: its rows, that nothing is left, or that the request failed. */
export type PendingRows<Row> = Row[] | 'nothing left' | 'failed';

/** How one kind of pending items is listed. */
export interface PendingListSettings<Row> {
  title: string;
  fetch: (user: UserContext) => Promise<unknown>;
  read: (reply: unknown) => PendingRows<Row>;
  card: (row: Row) => Cells;
  /** The colour of a row's card, where colours tell something. */
  color?: (row: Row) => string;
  opens: (row: Row, user: UserContext) => Destination;
  /** The history behind the link "Audit Trail" of a card. */
  trail?: (row: Row) => Destination;

  /** The topic by which a decision makes this list load again. */
  refreshTopic: string;
  /** Shown while loading: for `ms` at the first load only, or at every load until the reply. */
  overlay: { text: string; ms?: number };
  /** Toasted before the list closes and its home counts again. */
  nothingLeft: string;
  homeTopic: 'ApprovalsDashboardLoaded' | 'HRMSApprovalDashboardLoaded' | 'HRMSReminderDashboardLoaded';
  /** What a failed request does; as a rule it keeps the rows and toasts the general message. */
  onFailure?: { clears?: boolean; toast: 'general' | 'its text' | 'none' };
  /** Lets the user narrow the list to one project. */
  projects?: { all: 'All' | 'ALL'; overlay: string };
}

interface ProjectOfRow {
  ProjectID?: number;
  ProjectName?: string;
}

/** What waits for the user's decision. It closes by itself when nothing is left. */
@Component({
  selector: 'pending-list',
  imports: [CardList, IonSelect, IonSelectOption, ScreenFrame],
  templateUrl: './pending-list.html',
  styleUrl: './pending-list.css',
  host: { class: 'whole-screen' },
})
export class PendingList<Row extends object> implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly settings = input.required<PendingListSettings<Row>>();

  protected readonly rows = signal<Row[] | undefined>(undefined);
  /** Nothing is said of a project without items, but a list that did not arrive must not look like one. */
  protected readonly emptyText = signal<string | undefined>(undefined);
  protected readonly projects = signal<ProjectOfRow[]>([]);
  protected readonly selectProject = SELECT_PROJECT;
  private latestRequest = 0;

  ngOnInit() {
    const { overlay, refreshTopic } = this.settings();
    this.screen().listen(refreshTopic, () => void this.load());
    if (overlay.ms) this.screen().overlays.timedOverlay(overlay.text, overlay.ms);
    void this.load();
  }

  protected readonly card = (row: Row): Cells => {
    const { card, trail } = this.settings();
    const link = trail && { width: 5, text: 'Audit Trail', tap: () => this.screen().go(trail(row)) };
    return [...card(row), link];
  };

  protected open(row: Row) {
    this.screen().go(this.settings().opens(row, this.screen().user()));
  }

  /** Loads everything anew and shows the rows of one project, or of all for 0. */
  protected async filterApprovals(projectId: number) {
    const rows = await this.fetch(this.settings().projects?.overlay);
    if (!rows) return;
    const isChosen = (row: ProjectOfRow) => !projectId || sameId(row.ProjectID, projectId);
    this.rows.set(rows === 'nothing left' ? [] : rows.filter(isChosen));
  }

  private async load() {
    const { overlay, nothingLeft, homeTopic } = this.settings();
    const rows = await this.fetch(overlay.ms ? undefined : overlay.text);
    if (!rows) return;
    if (rows === 'nothing left') {
      this.rows.set([]);
      this.screen().toast(nothingLeft);
      this.screen().publish(homeTopic);
      this.screen().closeSelf();
    } else {
      this.rows.set(rows);
      this.projects.set(firstOfEach(rows, 'ProjectID' as keyof Row));
    }
  }

  /** Nothing when the request failed, when a later one has been sent, or when the screen has closed. */
  private async fetch(overlayText: string | undefined): Promise<Row[] | 'nothing left' | undefined> {
    const request = ++this.latestRequest;
    const { fetch, read } = this.settings();
    let failure: unknown;
    const rows = await this.screen()
      .overlays.withOverlay(overlayText, () => fetch(this.screen().user()))
      .then(read, (error: unknown) => {
        failure = error;
        return 'failed' as const;
      });
    if (request !== this.latestRequest || !this.screen().isOpen()) return undefined;
    this.emptyText.set(undefined);
    if (rows !== 'failed') return rows;
    this.fail(failure);
    return undefined;
  }

  private fail(failure: unknown) {
    const { clears, toast } = this.settings().onFailure ?? { toast: 'general' };
    this.rows.update((rows) => (clears ? [] : (rows ?? [])));
    if (toast === 'none') return;
    this.emptyText.set(ERROR_MESSAGE);
    this.screen().toast(toast === 'its text' ? failure : ERROR_MESSAGE);
  }
}

const NOTHING = 'No records for approvals';

/** Replies that are the list itself, or a text when nothing is left. */
export const rowsOfList = <Row>(reply: unknown): PendingRows<Row> =>
  reply === NOTHING ? 'nothing left' : (list<Row>(reply) ?? 'failed');

/** Replies that hold the list as their table, or a text when nothing is left. */
export const rowsOfTable = <Row>(reply: unknown): PendingRows<Row> =>
  reply === NOTHING ? 'nothing left' : (table<Row>(reply) ?? 'failed');
