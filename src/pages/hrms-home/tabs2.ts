import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { LOADING_REMINDER_PAGE } from '../../constants/texts/hrms-home';
import { takeLatest } from '../../core/latest';
import { firstRow, isOne, isZero, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  DashBoardService,
  HrmsApprovalCounts,
  LastPunchRow,
  ReminderCountRow,
} from '../../services/dashboard-service';
import { EmployeeConfirmationService } from '../../services/employee-confirmation-service';
import { AppIcon } from '../../shared/icons/app-icon';
import { dateText } from '../../shared/cards/format';
import { HomeFrame } from '../../shared/homes/home-frame';
import { NoticePanel } from '../../shared/homes/notice-panel';
import { TileGrid } from '../../shared/homes/tile-grid';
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
  imports: [AppIcon, HomeFrame, NoticePanel, TileGrid],
  templateUrl: './tabs2.html',
  styleUrl: './tabs2.css',
})
export default class Tabs2Component implements OnInit {
  private readonly dashboardService = inject(DashBoardService);
  private readonly employeeConfirmationService = inject(EmployeeConfirmationService);
  protected readonly screen = screenScope('Tabs2Component');

  protected readonly dateText = dateText;
  protected readonly punchInTime = signal<LastPunchRow | undefined>(undefined);
  private readonly reminderCounts = signal<ReminderCountRow[]>([]);
  private readonly approvalCounts = signal<Partial<HrmsApprovalCounts>>({});
  protected readonly totalApprovals = signal(0);
  private readonly showEmpConfirmation = signal(false);

  protected readonly reminders = computed(() =>
    reminderTiles.map((tile) => {
      const counted = this.reminderCounts().findLast(({ ProgramName }) => ProgramName === tile.program);
      return { ...tile, count: counted?.Count ?? 0 };
    }),
  );
  protected readonly approvals = computed(() =>
    approvalTiles.map((tile) => ({ ...tile, count: this.approvalCounts()[tile.counter] ?? 0 })),
  );
  protected readonly transactions = computed(() =>
    this.showEmpConfirmation() ? [...transactionTiles, confirmationTile] : transactionTiles,
  );
  protected readonly reports = reportTiles;
  protected readonly policies = policyTiles;

  ngOnInit() {
    this.countApprovals();
    void this.getEmployeesByID();
    void this.getReminderCount();
    void this.getLastAttendanceUpdateByEmployeeID();
  }

  /** The counters and their total come from two answers: each stands when the other fails. */
  protected readonly countApprovals = () => {
    const { UserID } = this.screen.user();
    void this.showCounts(this.dashboardService.getApprovalCount(UserID));
    void this.showTotal(this.dashboardService.getApprovalCount(UserID));
  };

  private readonly showCounts = takeLatest((reply) => {
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (counts) this.approvalCounts.set(counts);
  });

  private readonly showTotal = takeLatest((reply) => {
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (counts) this.totalApprovals.set(approvalTiles.reduce((sum, { counter }) => sum + counts[counter], 0));
  });

  private async getEmployeesByID() {
    const due = await this.employeeConfirmationService.GetEmployeesByID(this.screen.user().EmployeeID);
    if (isOne(due) || isZero(due)) this.showEmpConfirmation.set(isOne(due));
  }

  private async getReminderCount() {
    const { EmployeeID, ProjectID, UserID } = this.screen.user();
    const reply = await this.screen.overlays.withOverlay(
      LOADING_REMINDER_PAGE,
      this.dashboardService.getReminderCount(EmployeeID, ProjectID, UserID),
    );
    this.reminderCounts.set(table(reply) ?? []);
  }

  private async getLastAttendanceUpdateByEmployeeID() {
    const { EmployeeID } = this.screen.user();
    if (!EmployeeID) return;
    const reply = await this.dashboardService.getLastAttendanceUpdateByEmployeeID(EmployeeID);
    this.punchInTime.set(firstRow(reply));
  }
}
