import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { APP_VERSION } from '../../constants/settings';
import { LocalStore } from '../../core/local-store';
import { checkDashboardSection, Permissions } from '../../core/permissions';
import { DashboardPermissionRow } from '../../core/records';
import { firstList, isOne, list, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DeviceInfo } from '../../device/device-info';
import { ApprovalCount, ERPDashBoardService } from '../../services/erp-dashboard-service';
import { ITServiceRequestService } from '../../services/it-service-request-service';
import { LoginService } from '../../services/login-service';
import { ServiceRequestService } from '../../services/service-request-service';
import { HomeFrame } from '../../shared/home-frame';
import { TileGrid } from '../../shared/tile-grid';
import {
  ApprovalCounter,
  approvalTiles,
  dashboardTiles,
  reportTiles,
  serviceRequestTiles,
  transactionTiles,
} from './tiles';

type Counts = Partial<Record<ApprovalCounter, number>>;

/** The home of the ERP wing: what the user may see, and what waits for his decision. */
@Component({
  selector: 'tabs1',
  imports: [HomeFrame, TileGrid],
  templateUrl: './tabs1.html',
})
export default class Tabs1Component implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly itServiceRequestService = inject(ITServiceRequestService);
  private readonly loginService = inject(LoginService);
  private readonly serviceRequestService = inject(ServiceRequestService);
  private readonly device = inject(DeviceInfo);
  private readonly permissions = inject(Permissions);
  private readonly store = inject(LocalStore);
  protected readonly screen = screenScope('Tabs1Component');

  private readonly sections = signal<DashboardPermissionRow[]>([]);
  private readonly approvalCounts = signal<Counts>({});
  protected readonly totalApprovalCounts1 = signal(0);
  protected readonly unassignedServiceRequest = signal<unknown[]>([]);
  private readonly assignedServiceRequestCount = signal(0);
  private readonly assignedITServiceRequestCount = signal(0);
  private latestCount = 0;

  protected readonly dashboards = computed(() =>
    dashboardTiles.filter((tile) => checkDashboardSection(this.sections(), tile.section)),
  );
  protected readonly approvals = computed(() =>
    approvalTiles
      .map((tile) => ({ ...tile, count: this.approvalCounts()[tile.counter] ?? 0 }))
      .filter((tile) => tile.count > 0),
  );
  protected readonly serviceRequests = computed(() =>
    serviceRequestTiles(
      this.unassignedServiceRequest(),
      this.assignedServiceRequestCount(),
      this.assignedITServiceRequestCount(),
    ).filter((tile) => tile.count > 0),
  );
  protected readonly transactions = computed(() =>
    transactionTiles.filter(
      ({ page, module }) =>
        !page ||
        !module ||
        this.permissions.isAdministrator() ||
        this.permissions.checkModulePage(page, module),
    ),
  );
  protected readonly reports = computed(() => {
    const mayView = (pageFile: string) => isOne(this.permissions.findPagePermission(pageFile)?.CanView);
    const tiles = reportTiles.filter(({ pageFile }) => !pageFile || mayView(pageFile));
    return tiles.some(({ pageFile }) => pageFile) ? tiles : [];
  });

  ngOnInit() {
    this.countEverything();
  }

  protected readonly countEverything = () => {
    void this.updateAppUserLog();
    void this.getApprovalCount();
    void this.getDashboardPermission();
    this.countServiceRequests();
  };

  protected readonly refreshApprovalCount = () => {
    void this.getApprovalCount();
    this.countServiceRequests();
  };

  private countServiceRequests() {
    void this.getAssignedServiceRequest();
    void this.getAssignedITServiceRequest();
    void this.getUnassignedServiceRequest();
  }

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

  /** Counts from 0; of overlapping counts only the latest one's reply is shown. */
  private async getApprovalCount() {
    const count = ++this.latestCount;
    this.showCounts([]);
    const reply = await this.dashboardService
      .getApprovalCounts(this.screen.user().UserID)
      .catch(() => undefined);
    if (count === this.latestCount) this.showCounts(table<ApprovalCount>(reply) ?? []);
  }

  private showCounts(rows: ApprovalCount[]) {
    const counts: Counts = {};
    let total = 0;
    for (const { PageName, Count } of rows) {
      const tile = approvalTiles.find(({ pages }) => pages.includes(PageName));
      if (!tile) continue;
      const sofar = tile.pages.length > 1 ? (counts[tile.counter] ?? 0) : 0;
      counts[tile.counter] = sofar + Count;
      total += Count;
    }
    this.approvalCounts.set(counts);
    this.totalApprovalCounts1.set(total);
  }

  private async getDashboardPermission() {
    const sections = await this.screen.overlays.withOverlay(
      'Loading Dashboard',
      this.loginService.refreshDashboardPermission(this.screen.user().UserID),
    );
    if (sections) this.sections.set(sections);
  }

  private async getAssignedServiceRequest() {
    const { EmployeeID } = this.screen.user();
    if (!EmployeeID) return;
    const requests = firstList(await this.serviceRequestService.getAssignedServiceRequest(EmployeeID));
    if (requests) this.assignedServiceRequestCount.set(requests.length);
  }

  private async getUnassignedServiceRequest() {
    const reply = await this.serviceRequestService.getUnassignedServiceRequest(this.screen.user().UserID);
    this.unassignedServiceRequest.set(list(reply) ?? []);
  }

  private async getAssignedITServiceRequest() {
    const reply = await this.itServiceRequestService.getITServiceRequestForDB(this.screen.user().UserID);
    const nothing = typeof reply === 'string' && reply.toLowerCase() === 'no records found';
    const count = nothing
      ? 0
      : table<{ AssignedServiceRequest: number }>(reply, 'Table2')?.[0]?.AssignedServiceRequest;
    if (count !== undefined) this.assignedITServiceRequestCount.set(count);
  }
}
