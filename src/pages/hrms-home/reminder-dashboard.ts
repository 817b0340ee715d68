/*
 * Shows how many missed punches and leave mismatches wait for the employee, each on a tile that
 * opens the screen to settle them. The counts are fetched on init, on the event
 * 'HRMSReminderDashboardLoaded' and when the frame asks for a refresh. Each reply passes through
 * showCounts into two signals, from which the tiles are computed.
 */
import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { HR_REMINDERS_DASHBOARD_IMAGE as IMAGES } from '../../constants/images';
import { NO_MISSMATCH_MESSAGE, NO_MISSPUNCH } from '../../constants/texts/common';
import { LOADING_REMINDER_PAGE } from '../../constants/texts/hrms-home';
import { takeLatest } from '../../core/latest';
import { table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { DashBoardService, ReminderCountRow } from '../../services/dashboard-service';
import { HubFrame } from '../../shared/hub-frame';

/** What the employee's attendance still needs. */
@Component({
  selector: 'page-HRMSReminderDashboard',
  imports: [HubFrame],
  template: `<hub-frame title="Reminders" [tiles]="tiles()" [refresh]="getReminderCount" />`,
})
export default class HRMSReminderDashboard implements OnInit {
  private readonly dashboardService = inject(DashBoardService);
  private readonly screen = screenScope('HRMSReminderDashboard');

  /**
   * Both counts start at 0, so until a reply sets them the tiles are built with zero.
   */
  private readonly missPunch = signal(0);
  private readonly leaveMisMatch = signal(0);
  protected readonly tiles = computed(() => [
    {
      caption: 'Apply Missed\nPunch',
      icon: IMAGES.MISS_PUNCH,
      count: this.missPunch(),
      whenZero: NO_MISSPUNCH,
      opens: to('ApplyMissPunch'),
    },
    {
      caption: 'Leave\nMisMatch',
      icon: IMAGES.LEAVE_MISMATCH,
      count: this.leaveMisMatch(),
      whenZero: NO_MISSMATCH_MESSAGE,
      opens: to('leavemissedmatch'),
    },
  ]);

  /**
   * Field initialisers run before the constructor's body, so getReminderCount is already set here
   * although it stands further down.
   */
  constructor() {
    this.screen.listen('HRMSReminderDashboardLoaded', () => this.getReminderCount());
  }

  ngOnInit() {
    this.getReminderCount();
  }

  /**
   * An arrow function, because the template passes it to the frame as a value and it must keep its
   * "this".
   */
  protected readonly getReminderCount = () => {
    const { EmployeeID, ProjectID, UserID } = this.screen.user();
    const request = this.dashboardService.getReminderCount(EmployeeID, ProjectID, UserID);
    void this.showCounts(this.screen.overlays.withOverlay(LOADING_REMINDER_PAGE, request));
  };

  /** A count that the reply lacks stays as it was. */
  private readonly showCounts = takeLatest((reply) => {
    // Programs are matched by their exact text and other rows are ignored. Without a table the
    // loop does not run and both counts stay; if a program comes twice, the later row wins.
    for (const { ProgramName, Count } of table<ReminderCountRow>(reply) ?? []) {
      if (ProgramName === 'Missed Punch') this.missPunch.set(Count);
      if (ProgramName === 'Leave MisMatch') this.leaveMisMatch.set(Count);
    }
  });
}
