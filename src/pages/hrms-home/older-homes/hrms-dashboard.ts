/*
 * Gathers what the older HRMS home shows: today's birthdays, the last punch, and the sums of
 * approvals and reminders on the cards that lead to the hubs. Four loadables fetch independently,
 * and the two sums are computed from theirs, so a card changes as soon as its own reply is in.
 * ngOnInit starts the loads together under one notice. On a return to the page, recount loads
 * approvals and reminders again, but only calls tryAgain on the other two.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { search } from 'ionicons/icons';
import { LoadingDashBoard } from '../../../constants/texts/hrms-home';
import { loadable } from '../../../core/loadable';
import { numberOrZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { DeviceStatusBar } from '../../../device/status-bar';
import { CommonService } from '../../../services/common-service';
import { DashBoardService, ReminderCountRow } from '../../../services/dashboard-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { AppIcon } from '../../../shared/icons/app-icon';
import { dateText } from '../../../shared/cards/format';
import { HomeCard, OlderHome } from '../../../shared/homes/older-home';
import { approvalCounts, lastPunch } from '../home-figures';

interface BirthdayRow {
  EmployeeName: string;
  DesignationName: string;
  emailID: string;
  PermanentMobileNo: string;
}

/** The older home of the HRMS wing, which leads to its hubs. */
@Component({
  selector: 'page-hrmsDashboard',
  imports: [AppIcon, IonButton, IonIcon, LoadNotice, OlderHome],
  templateUrl: './hrms-dashboard.html',
  styleUrl: './hrms-dashboard.css',
})
export default class hrmsDashboardPage implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly dashboardService = inject(DashBoardService);
  protected readonly screen = screenScope('hrmsDashboardPage');

  /**
   * Held as a field because a template can reach members of the class, not the imports of the
   * module.
   */
  protected readonly search = search;
  protected readonly dateText = dateText;
  protected readonly birthdays = loadable({
    fetch: () => this.commonService.getTodaysBirthday(),
    read: table<BirthdayRow>,
    failureToast: false,
  });
  protected readonly punchInTime = lastPunch();
  protected readonly approvals = approvalCounts(this.screen);
  protected readonly reminders = loadable({
    fetch: () => {
      const { EmployeeID, ProjectID, UserID } = this.screen.user();
      return this.dashboardService.getReminderCount(EmployeeID, ProjectID, UserID);
    },
    read: (reply): number | undefined => {
      const rows = table<ReminderCountRow>(reply);
      // Adds the first two rows by position, without looking at their program names; further rows
      // would not count. Counts of 2 and 3 give 5, and an empty table gives 0. A reply without a
      // table stays undefined.
      return rows && numberOrZero(rows[0]?.Count) + numberOrZero(rows[1]?.Count);
    },
    failureToast: false,
  });
  /**
   * Zero until the first reply, so the card has a number from the start.
   */
  private readonly totalReminder = computed(() => this.reminders.value() ?? 0);
  private readonly totalApprovals = computed(() => {
    // The defaults cover the time before the first reply. approvalCounts has already made numbers
    // of the figures, so 1, 0 and 2 add up to 3 and are not joined as texts.
    const { OnDutyCount = 0, MissedPunchCount = 0, leavecount = 0 } = this.approvals.value() ?? {};
    return OnDutyCount + MissedPunchCount + leavecount;
  });
  /**
   * Only the first two cards carry a count; the others have nothing to sum up.
   */
  protected readonly cards = computed<HomeCard[]>(() => [
    {
      caption: 'Reminders',
      text: 'Check Reminders like Miss Punch, Leave Mismatch',
      icon: 'alarm',
      count: this.totalReminder(),
      opens: to('HRMSReminderDashboard'),
    },
    {
      caption: 'Approvals',
      text: 'Check your Pending approvals in the HRMS',
      icon: 'checkmark-circle',
      count: this.totalApprovals(),
      opens: to('HRMSApprovalDashboard'),
    },
    {
      caption: 'Transaction',
      text: 'Perform Transaction like Leave Application , On Duty Application',
      icon: 'cash',
      opens: to('HRMSTransactionDashboard'),
    },
    {
      caption: 'Reports',
      text: 'Look after different reports of the HRMS',
      icon: 'albums',
      opens: to('HRMSReportsDashboard'),
    },
    {
      caption: 'HR Policies',
      text: 'Check HR Policies of Velmora',
      icon: 'document',
      opens: to('HRMSPolicyDashboard'),
    },
  ]);

  constructor() {
    void inject(DeviceStatusBar).setBackground('#8686a9');
    this.screen.onReturn(() => void this.recount());
  }

  ngOnInit() {
    const { EmployeeID } = this.screen.user();
    // The calls start one after the other without waiting, and the combined promise settles the
    // notice. Without an EmployeeID the last entry is just a falsy value, which Promise.all
    // accepts, and no punch is fetched.
    const loading = Promise.all([
      this.birthdays.load(),
      this.recount(),
      EmployeeID && this.punchInTime.load(EmployeeID),
    ]);
    void this.screen.overlays.whileLoading({ text: LoadingDashBoard, ms: 4000 }, loading);
  }

  /**
   * Returns the promise of both loads so that ngOnInit can include it in its own; the return
   * handler discards it.
   */
  protected readonly recount = () => {
    this.birthdays.tryAgain();
    this.punchInTime.tryAgain();
    return Promise.all([this.approvals.load(), this.reminders.load()]);
  };
}
