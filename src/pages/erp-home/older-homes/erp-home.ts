/*
 * Builds the cards of the ERP home from two independent sources, the pending approvals and the
 * counts of service requests. The cards are computed from both, so each part changes as its own
 * load comes in, and each source has its own notice above the cards. Opening the page and
 * returning to it both start a recount, as does the frame's refresh. The dashboard permissions are
 * refreshed once, on opening.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { LOADINGERPHOMEPAGE, NO_PENDING_APPROVALS_FOUND } from '../../../constants/texts/erp-home';
import { loadable } from '../../../core/loadable';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { DeviceStatusBar } from '../../../device/status-bar';
import {
  ApprovalCount,
  approvalCountsIn,
  ERPDashBoardService,
} from '../../../services/erp-dashboard-service';
import { LoginService } from '../../../services/login-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { counted } from '../../../shared/homes/counted';
import { AppIcon } from '../../../shared/icons/app-icon';
import { HomeCard, OlderHome } from '../../../shared/homes/older-home';
import { SwipeHint } from '../../../shared/frames/swipe-hint';
import { ServiceRequestCounts } from '../service-request-counts';

/** The older home of the ERP wing, which leads to its hubs. */
@Component({
  selector: 'page-ERPHomePage',
  imports: [AppIcon, LoadNotice, OlderHome, SwipeHint],
  providers: [ServiceRequestCounts],
  template: `
    <older-home title="ERP HOME PAGE" [cards]="cards()" [refresh]="recount">
      <h1 top class="section-heading"><app-icon name="cog" /> ERP</h1>
      <load-notice top section="Approvals" [of]="pending" />
      <load-notice top section="Service Request" [of]="requests.all" />
      <swipe-hint />
    </older-home>
  `,
})
export default class ERPHomePage implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly loginService = inject(LoginService);
  /**
   * Provided by this component, so the page has an instance of its own that goes when the page is
   * destroyed.
   */
  protected readonly requests = inject(ServiceRequestCounts);
  private readonly screen = screenScope('ERPHomePage');

  /**
   * A failure raises no toast here; the template hands this load to the notice for approvals.
   */
  protected readonly pending = loadable({
    fetch: () => this.dashboardService.getApprovalCounts(this.screen.user().UserID),
    read: approvalCountsIn,
    failureToast: false,
  });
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
    // A card with a count of 0 is dropped. Counts of 3, 0 and 2 leave the first and the third
    // card.
    return cards.filter(({ count }) => count);
  });
  /**
   * The order here is the order of the cards, with the service requests between approvals and
   * transactions. The approvals card adds up Count over the rows: 2 and 3 give 5, and no rows give
   * 0, because the sum starts at 0.
   */
  protected readonly cards = computed<HomeCard[]>(() => [
    {
      caption: 'Dashboard',
      text: 'Check statistics related to Sales and Expenditure',
      icon: 'cog',
      opens: to('DashboardHomePage'),
    },
    counted<HomeCard, ApprovalCount[]>(
      {
        caption: 'Approvals',
        text: 'Check your Pending approvals in the ERP',
        icon: 'checkmark-circle',
        whenZero: NO_PENDING_APPROVALS_FOUND,
        opens: to('ApprovalsDashboard'),
      },
      this.pending,
      (rows) => rows.reduce((total, { Count }) => total + Count, 0),
    ),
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
    this.screen.onReturn(() => void this.recount());
  }

  ngOnInit() {
    void this.screen.overlays.whileLoading({ text: LOADINGERPHOMEPAGE, ms: 3000 }, this.recount());
    // Runs beside the recount and is not part of the promise given to the overlay, so the overlay
    // does not wait for the permissions.
    void this.loginService.refreshDashboardPermission(this.screen.user().UserID);
  }

  /**
   * Bound as an arrow function, since the template passes it on as a value. It resolves when
   * approvals and service requests have both been counted.
   */
  protected readonly recount = () => Promise.all([this.pending.load(), this.requests.count()]);
}
