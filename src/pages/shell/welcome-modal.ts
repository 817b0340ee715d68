/*
 * Shows a greeting and two approval totals, which are loaded independently and stand at 0 until
 * their replies come. The HRMS request also governs the closing: its reply starts the timer that
 * ends the screen. The ERP request has no part in that and its failure is not shown.
 */
import { Component, inject, OnInit, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { numberOrZero, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DashBoardService, HrmsApprovalCounts } from '../../services/dashboard-service';
import { approvalCountsIn, ERPDashBoardService } from '../../services/erp-dashboard-service';
import { greetingMessage } from './greeting';

/** Greets the user, tells how many approvals wait, and closes by itself. */
@Component({
  selector: 'page-WelcomeModal',
  imports: [IonButton, IonContent],
  templateUrl: './welcome-modal.html',
  styleUrl: './notice.css',
})
export default class WelcomeModalPage implements OnInit {
  private readonly dashboardService = inject(DashBoardService);
  private readonly erpDashboardService = inject(ERPDashBoardService);
  private readonly screen = screenScope('WelcomeModalPage');

  protected readonly user = this.screen.user();
  /**
   * Worked out once, when the screen is built; it does not change while the screen stays open.
   */
  protected readonly greeting = greetingMessage(new Date());
  protected readonly totalERPApprovalCounts = signal(0);
  protected readonly totalHRMSApprovalCounts = signal(0);

  ngOnInit() {
    void this.getApprovalCount();
    void this.getHRMSApprovalCount();
  }

  protected routeToApprovals() {
    this.screen.open('ApprovalsDashboard');
  }

  protected routeToHRMSApprovals() {
    this.screen.open('HRMSApprovalDashboard');
  }

  private async getApprovalCount() {
    // A failed request becomes an undefined reply instead of an unhandled rejection. Where no
    // counts are found, the sum runs over an empty list and gives 0; counts of 2 and 3 give 5.
    const reply = await this.erpDashboardService.getApprovalCounts(this.user.UserID).catch(() => undefined);
    const counts = approvalCountsIn(reply) ?? [];
    this.totalERPApprovalCounts.set(counts.reduce((total, { Count }) => total + Count, 0));
  }

  private async getHRMSApprovalCount() {
    const reply = await this.screen.overlays.withOverlay(
      null,
      this.dashboardService.getApprovalCount(this.user.UserID),
    );
    // The timer is set before the counts are read, so the screen also closes when the reply has no
    // usable row. The three seconds run from the reply, not from the opening: a slow server keeps
    // the greeting on screen longer.
    this.screen.after(3000, () => this.screen.closeSelf());
    const counts = table<HrmsApprovalCounts>(reply)?.[0];
    if (!counts) return;
    const { OnDutyCount, MissedPunchCount, leavecount } = counts;
    // A part without a number counts as 0, so 2, null and 1 give 3.
    this.totalHRMSApprovalCounts.set(
      numberOrZero(OnDutyCount) + numberOrZero(MissedPunchCount) + numberOrZero(leavecount),
    );
  }
}
