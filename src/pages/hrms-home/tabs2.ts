/*
 * Gathers the figures for the HRMS home and joins them to the tile lists. On init it starts
 * separate loads for reminders, approvals, the confirmation check and the last punch; none waits
 * for another. The computed lists follow the loaded values, and recount asks for everything again,
 * the notices included.
 */
import { Component, computed, inject, OnInit, viewChild } from '@angular/core';
import { LOADING_REMINDER_PAGE } from '../../constants/texts/hrms-home';
import { allOf, loadable } from '../../core/loadable';
import { isOne, isZero } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { EmployeeConfirmationService } from '../../services/employee-confirmation-service';
import { LoadNotice } from '../../shared/cards/load-notice';
import { counted } from '../../shared/homes/counted';
import { AppIcon } from '../../shared/icons/app-icon';
import { dateText } from '../../shared/cards/format';
import { HomeFrame } from '../../shared/homes/home-frame';
import { NoticePanel } from '../../shared/homes/notice-panel';
import { TileGrid } from '../../shared/homes/tile-grid';
import { approvalCounts, lastPunch, reminderCounts } from './home-figures';
import {
  approvalTiles,
  confirmationTile,
  policyTiles,
  reminderTiles,
  reportTiles,
  transactionTiles,
} from './tiles';

/** The home of the HRMS wing: the last punch, news, reminders, and what waits for the user's approval. */
@Component({
  selector: 'tabs2',
  imports: [AppIcon, HomeFrame, LoadNotice, NoticePanel, TileGrid],
  templateUrl: './tabs2.html',
  styleUrl: './tabs2.css',
})
export default class Tabs2Component implements OnInit {
  private readonly employeeConfirmationService = inject(EmployeeConfirmationService);
  protected readonly screen = screenScope('Tabs2Component');

  protected readonly dateText = dateText;
  protected readonly punchInTime = lastPunch();
  protected readonly reminderCounts = reminderCounts(this.screen);
  /** The counters and their total come from two answers: each stands when the other fails. */
  private readonly counters = approvalCounts(this.screen);
  private readonly total = approvalCounts(this.screen);
  /**
   * Joins both loads into one for the template, while the tiles read only the counters and the sum
   * only the total.
   */
  protected readonly approvalCounts = allOf(this.counters, this.total);
  private readonly isConfirmationDue = loadable({
    fetch: () => this.employeeConfirmationService.GetEmployeesByID(this.screen.user().EmployeeID),
    // One means due and zero means not due. Another answer gives undefined, so it is not mistaken
    // for a "no".
    read: (due) => (isOne(due) || isZero(due) ? isOne(due) : undefined),
    failureToast: false,
  });
  private readonly notices = viewChild(NoticePanel);

  /**
   * The tile's program is the key into the counts, so its text must match the server's exactly.
   */
  protected readonly reminders = computed(() =>
    reminderTiles.map((tile) => counted(tile, this.reminderCounts, (counts) => counts[tile.program])),
  );
  protected readonly approvals = computed(() =>
    approvalTiles.map((tile) => counted(tile, this.counters, (counts) => counts[tile.counter])),
  );
  /**
   * Adds only counts that have a tile. A missing count, or a total not yet loaded, adds 0: 2
   * leaves and 3 missed punches with nothing else make 5.
   */
  protected readonly totalApprovals = computed(() =>
    approvalTiles.reduce((sum, { counter }) => sum + (this.total.value()?.[counter] ?? 0), 0),
  );
  /**
   * Builds a new array for the extra tile, so the shared transactionTiles stays as it is. Until
   * the check has answered, the plain list is shown.
   */
  protected readonly transactions = computed(() =>
    this.isConfirmationDue.value() ? [...transactionTiles, confirmationTile] : transactionTiles,
  );
  protected readonly reports = reportTiles;
  protected readonly policies = policyTiles;

  ngOnInit() {
    void this.reminderCounts.loadUnder({ text: LOADING_REMINDER_PAGE, ms: 3000 });
    this.countApprovals();
    void this.isConfirmationDue.load();
    const { EmployeeID } = this.screen.user();
    // Without an employee number the last punch is not asked for.
    if (EmployeeID) void this.punchInTime.load(EmployeeID);
  }

  /**
   * An arrow function, so it keeps its "this" when handed on as a value. The reminders are loaded
   * here without the overlay text used on init, and the panel may be absent, since viewChild gives
   * undefined until it finds one.
   */
  protected readonly recount = () => {
    void this.reminderCounts.load();
    this.countApprovals();
    void this.isConfirmationDue.refresh(0);
    void this.punchInTime.refresh(0);
    this.notices()?.refresh();
  };

  private countApprovals() {
    void this.counters.load();
    void this.total.load();
  }
}
