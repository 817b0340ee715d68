import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { HR_REMINDERS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LOADING_REMINDER_PAGE } from '../../../constants/texts/hrms-home';
import { takeLatest } from '../../../core/latest';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { DashBoardService, ReminderCountRow } from '../../../services/dashboard-service';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { reminderTiles } from '../tiles';

const tiles = hubTiles(reminderTiles, [
  ['ApplyMissPunch', 'Apply Missed\nPunch', IMAGES.MISS_PUNCH],
  ['leavemissedmatch', 'Leave\nMisMatch', IMAGES.LEAVE_MISMATCH],
]);

/** What the employee's attendance still needs. */
@Component({
  selector: 'page-HRMSReminderDashboard',
  imports: [HubFrame],
  template: `<hub-frame title="Reminders" [tiles]="tiles()" [refresh]="getReminderCount" />`,
})
export default class HRMSReminderDashboard implements OnInit {
  private readonly dashboardService = inject(DashBoardService);
  private readonly screen = screenScope('HRMSReminderDashboard');

  private readonly counts = signal<Record<string, number>>({});
  protected readonly tiles = computed(() =>
    tiles.map((tile) => ({ ...tile, count: this.counts()[tile.program] ?? 0 })),
  );

  constructor() {
    this.screen.listen('HRMSReminderDashboardLoaded', () => this.getReminderCount());
  }

  ngOnInit() {
    this.getReminderCount();
  }

  protected readonly getReminderCount = () => {
    const { EmployeeID, ProjectID, UserID } = this.screen.user();
    const request = this.dashboardService.getReminderCount(EmployeeID, ProjectID, UserID);
    void this.showCounts(this.screen.overlays.withOverlay(LOADING_REMINDER_PAGE, request));
  };

  /** A count that the reply lacks stays as it was. */
  private readonly showCounts = takeLatest((reply) => {
    for (const { ProgramName, Count } of table<ReminderCountRow>(reply) ?? []) {
      this.counts.update((counts) => ({ ...counts, [ProgramName]: Count }));
    }
  });
}
