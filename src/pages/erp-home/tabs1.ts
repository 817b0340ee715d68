import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { APP_VERSION } from '../../constants/settings';
import { takeLatest } from '../../core/latest';
import { LocalStore } from '../../core/local-store';
import { checkDashboardSection, Permissions } from '../../core/permissions';
import { DashboardPermissionRow } from '../../core/records';
import { table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DeviceInfo } from '../../device/device-info';
import { ApprovalCount, ERPDashBoardService } from '../../services/erp-dashboard-service';
import { LoginService } from '../../services/login-service';
import { HomeFrame } from '../../shared/homes/home-frame';
import { TileGrid } from '../../shared/homes/tile-grid';
import { ServiceRequestCounts } from './service-request-counts';
import {
  approvalTiles,
  countsOf,
  dashboardTiles,
  permitted,
  reportTiles,
  serviceRequestTiles,
  transactionTiles,
  waiting,
} from './tiles';

/** The home of the ERP wing: what the user may see, and what waits for his decision. */
@Component({
  selector: 'tabs1',
  imports: [HomeFrame, TileGrid],
  providers: [ServiceRequestCounts],
  templateUrl: './tabs1.html',
})
export default class Tabs1Component implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly loginService = inject(LoginService);
  private readonly device = inject(DeviceInfo);
  private readonly permissions = inject(Permissions);
  private readonly store = inject(LocalStore);
  protected readonly screen = screenScope('Tabs1Component');

  private readonly sections = signal<DashboardPermissionRow[]>([]);
  private readonly approvalCounts = signal(countsOf([]));
  protected readonly totalApprovalCounts1 = computed(() => this.approvalCounts().total);
  protected readonly requests = inject(ServiceRequestCounts);

  protected readonly dashboards = computed(() =>
    dashboardTiles.filter((tile) => checkDashboardSection(this.sections(), tile.section)),
  );
  protected readonly approvals = computed(() => waiting(approvalTiles, this.approvalCounts().counts));
  protected readonly serviceRequests = computed(() =>
    serviceRequestTiles(this.requests).filter(({ count }) => count > 0),
  );
  protected readonly transactions = computed(() => permitted(transactionTiles, this.permissions));
  protected readonly reports = computed(() => {
    const tiles = reportTiles.filter(({ pageFile }) => !pageFile || this.permissions.mayView(pageFile));
    return tiles.some(({ pageFile }) => pageFile) ? tiles : [];
  });

  ngOnInit() {
    this.countEverything();
  }

  protected readonly countEverything = () => {
    void this.updateAppUserLog();
    this.getApprovalCount();
    this.getDashboardPermission();
    this.requests.count();
  };

  protected readonly refreshApprovalCount = () => {
    this.getApprovalCount();
    this.requests.count();
    this.screen.publish('ApprovalsDashboardLoaded');
  };

  private async updateAppUserLog() {
    const { UserID } = this.screen.user();
    const device = await this.device.describe();
    await this.loginService.updateAppUserLog({
      UserID,
      PlayerId: this.store.get('userOneSignalData')?.userId ?? 'string',
      AppVersion: APP_VERSION,
      ...device,
      CreatedDate: new Date(),
    });
  }

  private getApprovalCount() {
    this.approvalCounts.set(countsOf([]));
    const request = this.dashboardService.getApprovalCounts(this.screen.user().UserID);
    void this.showApprovalCounts(request.catch(() => undefined));
  }

  private readonly showApprovalCounts = takeLatest((reply) =>
    this.approvalCounts.set(countsOf(table<ApprovalCount>(reply) ?? [])),
  );

  private getDashboardPermission() {
    const request = this.loginService.refreshDashboardPermission(this.screen.user().UserID);
    void this.showSections(this.screen.overlays.withOverlay('Loading Dashboard', request));
  }

  private readonly showSections = takeLatest((sections?: DashboardPermissionRow[]) => {
    if (sections) this.sections.set(sections);
  });
}
