import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { search } from 'ionicons/icons';
import { LoadingDashBoard } from '../../../constants/texts/hrms-home';
import { takeLatest } from '../../../core/latest';
import { firstRow, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { DeviceStatusBar } from '../../../device/status-bar';
import { CommonService } from '../../../services/common-service';
import {
  DashBoardService,
  HrmsApprovalCounts,
  LastPunchRow,
  ReminderCountRow,
} from '../../../services/dashboard-service';
import { AppIcon } from '../../../shared/icons/app-icon';
import { dateText } from '../../../shared/cards/format';
import { HomeCard, OlderHome } from '../../../shared/homes/older-home';

interface BirthdayRow {
  EmployeeName: string;
  DesignationName: string;
  emailID: string;
  PermanentMobileNo: string;
}

/** The older home of the HRMS wing, which leads to its hubs. */
@Component({
  selector: 'page-hrmsDashboard',
  imports: [AppIcon, IonButton, IonIcon, OlderHome],
  templateUrl: './hrms-dashboard.html',
  styleUrl: './hrms-dashboard.css',
})
export default class hrmsDashboardPage implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly dashboardService = inject(DashBoardService);
  protected readonly screen = screenScope('hrmsDashboardPage');

  protected readonly search = search;
  protected readonly dateText = dateText;
  protected readonly birthdays = signal<BirthdayRow[]>([]);
  protected readonly punchInTime = signal<LastPunchRow | undefined>(undefined);
  private readonly totalApprovals = signal(0);
  private readonly totalReminder = signal(0);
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
  }

  ngOnInit() {
    this.screen.overlays.timedOverlay(LoadingDashBoard, 4000);
    void this.getBirthdays();
    this.refreshApprovalCount();
    void this.getLastAttendanceUpdateByEmployeeID();
  }

  protected readonly refreshApprovalCount = () => {
    const { EmployeeID, ProjectID, UserID } = this.screen.user();
    void this.showApprovals(this.dashboardService.getApprovalCount(UserID));
    void this.showReminders(this.dashboardService.getReminderCount(EmployeeID, ProjectID, UserID));
  };

  private async getBirthdays() {
    this.birthdays.set(table<BirthdayRow>(await this.commonService.getTodaysBirthday()) ?? []);
  }

  private async getLastAttendanceUpdateByEmployeeID() {
    const { EmployeeID } = this.screen.user();
    if (!EmployeeID) return;
    const reply = await this.dashboardService.getLastAttendanceUpdateByEmployeeID(EmployeeID);
    this.punchInTime.set(firstRow<LastPunchRow>(reply));
  }

  private readonly showApprovals = takeLatest((reply) => {
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (counts) this.totalApprovals.set(counts.OnDutyCount + counts.MissedPunchCount + counts.leavecount);
  });

  private readonly showReminders = takeLatest((reply) => {
    const [first, second] = table<ReminderCountRow>(reply) ?? [];
    if (first && second) this.totalReminder.set(first.Count + second.Count);
  });
}
