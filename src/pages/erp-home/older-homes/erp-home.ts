import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { LOADINGERPHOMEPAGE, NO_PENDING_APPROVALS_FOUND } from '../../../constants/texts/erp-home';
import { takeLatest } from '../../../core/latest';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { DeviceStatusBar } from '../../../device/status-bar';
import { ApprovalCount, ERPDashBoardService } from '../../../services/erp-dashboard-service';
import { LoginService } from '../../../services/login-service';
import { AppIcon } from '../../../shared/icons/app-icon';
import { HomeCard, OlderHome } from '../../../shared/homes/older-home';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { ServiceRequestCounts } from '../service-request-counts';

/** The older home of the ERP wing, which leads to its hubs. */
@Component({
  selector: 'page-ERPHomePage',
  imports: [AppIcon, OlderHome, SwipeHint],
  providers: [ServiceRequestCounts],
  template: `
    <older-home title="ERP HOME PAGE" [cards]="cards()" [refresh]="refresh">
      <h1 top class="section-heading"><app-icon name="cog" /> ERP</h1>
      <swipe-hint />
    </older-home>
  `,
})
export default class ERPHomePage implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly loginService = inject(LoginService);
  private readonly requests = inject(ServiceRequestCounts);
  private readonly screen = screenScope('ERPHomePage');

  private readonly totalApprovalCounts = signal(0);
  private readonly serviceRequestCards = computed(() => {
    const cards: HomeCard[] = [
      {
        caption: 'Assigned P&M Service Request',
        text: 'View Service Request assigned to you',
        icon: 'build',
        count: this.requests.assignedServiceRequestCount(),
        opens: to('ViewAssignedServiceRequest'),
      },
      {
        caption: 'Assigned Service Request',
        text: 'View Service Request assigned to you',
        icon: 'build',
        count: this.requests.assignedITServiceRequestCount(),
        opens: to('SRDashboard'),
      },
      {
        caption: 'Pending P&M Service Request',
        text: 'Unassigned Service Request where Mechanic needs to be assigned',
        icon: 'construct',
        count: this.requests.unassignedServiceRequest().length,
        opens: to('UnAssignedServiceRequest', { ServiceRequests: this.requests.unassignedServiceRequest() }),
      },
    ];
    return cards.filter(({ count }) => count);
  });
  protected readonly cards = computed<HomeCard[]>(() => [
    {
      caption: 'Dashboard',
      text: 'Check statistics related to Sales and Expenditure',
      icon: 'cog',
      opens: to('DashboardHomePage'),
    },
    {
      caption: 'Approvals',
      text: 'Check your Pending approvals in the ERP',
      icon: 'checkmark-circle',
      count: this.totalApprovalCounts(),
      whenZero: NO_PENDING_APPROVALS_FOUND,
      opens: to('ApprovalsDashboard'),
    },
    ...this.serviceRequestCards(),
    {
      caption: 'Transaction',
      text: 'Perform Transaction like Indent Purchase, Labour Slip',
      icon: 'cash',
      opens: to('TransactionDashBoard'),
    },
    {
      caption: 'Reports',
      text: 'Look after different reports of the ERP',
      icon: 'copy',
      opens: to('ReportsDashBoard'),
    },
  ]);

  constructor() {
    void inject(DeviceStatusBar).setBackground('#3FCDC8');
  }

  ngOnInit() {
    this.screen.overlays.timedOverlay(LOADINGERPHOMEPAGE, 3000);
    this.refresh();
    void this.loginService.refreshDashboardPermission(this.screen.user().UserID);
  }

  protected readonly refresh = () => {
    this.getApprovalCount();
    this.requests.count();
  };

  private getApprovalCount() {
    this.totalApprovalCounts.set(0);
    const request = this.dashboardService.getApprovalCounts(this.screen.user().UserID);
    void this.showTotal(request.catch(() => undefined));
  }

  private readonly showTotal = takeLatest((reply) =>
    this.totalApprovalCounts.set(
      (table<ApprovalCount>(reply) ?? []).reduce((total, { Count }) => total + Count, 0),
    ),
  );
}
