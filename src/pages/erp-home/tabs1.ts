/*
 * Puts together the tiles of the home from several sources: dashboard sections, approval counts,
 * service request counts and permissions. The loads fill signals, and computed lists filter the
 * fixed tile tables by them, so a tile comes or goes as soon as its source changes. Opening the
 * home logs the user's device and starts all loads; recount can be called again later to bring the
 * numbers up to date.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { APP_VERSION } from '../../constants/settings';
import { loadable } from '../../core/loadable';
import { LocalStore } from '../../core/local-store';
import { checkDashboardSection, Permissions } from '../../core/permissions';
import { screenScope } from '../../core/screen-scope';
import { DeviceInfo } from '../../device/device-info';
import { approvalCountsIn, ERPDashBoardService } from '../../services/erp-dashboard-service';
import { LoginService } from '../../services/login-service';
import { LoadNotice } from '../../shared/cards/load-notice';
import { HomeFrame } from '../../shared/homes/home-frame';
import { TileGrid } from '../../shared/homes/tile-grid';
import { dashboardSections } from './dashboard-sections';
import { ServiceRequestCounts } from './service-request-counts';
import { approvalTiles, countsOf, waiting } from './tiles/approval-tiles';
import { dashboardTiles } from './tiles/dashboard-tiles';
import { reportTiles } from './tiles/report-tiles';
import { serviceRequestTiles } from './tiles/service-request-tiles';
import { permitted, transactionTiles } from './tiles/transaction-tiles';

/** The home of the ERP wing: what the user may see, and what waits for his decision. */
@Component({
  selector: 'tabs1',
  imports: [HomeFrame, LoadNotice, TileGrid],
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

  protected readonly sections = dashboardSections(this.screen, { text: 'Loading Dashboard', ms: 3000 });
  protected readonly pending = loadable({
    fetch: () => this.dashboardService.getApprovalCounts(this.screen.user().UserID),
    read: approvalCountsIn,
    failureToast: false,
  });
  /**
   * Counted once for both uses: the total below and the approval tiles take their numbers from
   * this one result.
   */
  private readonly approvalCounts = computed(() => countsOf(this.pending.rows()));
  protected readonly totalApprovalCounts1 = computed(() => this.approvalCounts().total);
  protected readonly requests = inject(ServiceRequestCounts);
  protected readonly rights = this.loginService.rights;

  protected readonly dashboards = computed(() =>
    dashboardTiles.filter((tile) => checkDashboardSection(this.sections.rows(), tile.section)),
  );
  protected readonly approvals = computed(() => waiting(approvalTiles, this.approvalCounts().counts));
  /**
   * All three tiles are built with their counts first, then those with nothing waiting are
   * dropped.
   */
  protected readonly serviceRequests = computed(() =>
    serviceRequestTiles(this.requests).filter(({ count }) => count > 0),
  );
  protected readonly transactions = computed(() => permitted(transactionTiles, this.permissions));
  /**
   * Tiles without a pageFile pass the filter for everybody but cannot carry the section alone. A
   * user who may view neither report page keeps two such tiles after the filter, some() finds no
   * pageFile, and the list is empty. With one page permitted, three tiles show.
   */
  protected readonly reports = computed(() => {
    const tiles = reportTiles.filter(({ pageFile }) => !pageFile || this.permissions.mayView(pageFile));
    return tiles.some(({ pageFile }) => pageFile) ? tiles : [];
  });

  ngOnInit() {
    // The log is written once on opening and again whenever this event is heard.
    this.screen.listen('ApprovalsDashboardLoaded', () => void this.updateAppUserLog());
    void this.updateAppUserLog();
    void this.sections.load();
    this.recount();
  }

  /**
   * An arrow function, so it keeps this when handed on as a callback. Rights are loaded only if
   * none are stored and no load of them is running; the sections, approvals and service requests
   * are asked for on each call.
   */
  protected readonly recount = () => {
    // The sign-in and the start ask for them, too.
    if (!this.store.get('userPermission') && this.rights.state() !== 'loading')
      void this.rights.load(this.screen.user().UserID);
    void this.sections.refresh(0);
    void this.pending.load();
    void this.requests.count();
  };

  private async updateAppUserLog() {
    // The user is read before the wait for the device details, so the entry belongs to whoever was
    // signed in when the call began.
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
}
