import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { ERP_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { checkDashboardSection } from '../../../core/permissions';
import { DashboardPermissionRow } from '../../../core/records';
import { screenScope } from '../../../core/screen-scope';
import { LoginService } from '../../../services/login-service';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { dashboardTiles } from '../tiles';

const tiles = hubTiles(dashboardTiles, [
  ['ActivityDelaySnapshot', 'Progress\nStatus', IMAGES.PROGRESS_STATUS],
  ['SummaryDashBoard', 'Summary\nDashboard', IMAGES.SUMMARY_DASHBOARD],
  ['OpenQCNCR', 'Open\nNCR Quality', IMAGES.DAILY_PROGRESS],
  ['OpenSafetyNCR', 'Open\nNCR Safety', IMAGES.DAILY_PROGRESS],
  ['ActivityPlanningMilestone', 'Activity\nMilestone', IMAGES.DAILY_PROGRESS],
]);

/** The dashboards that the user may see. */
@Component({
  selector: 'page-DashboardHomePage',
  imports: [HubFrame],
  template: `<hub-frame title="Dashboard" [tiles]="tiles()" />`,
})
export default class DashboardHomePage implements OnInit {
  private readonly loginService = inject(LoginService);
  private readonly screen = screenScope('DashboardHomePage');

  private readonly sections = signal<DashboardPermissionRow[]>([]);
  protected readonly tiles = computed(() =>
    tiles.filter(({ section }) => checkDashboardSection(this.sections(), section)),
  );

  async ngOnInit() {
    const sections = await this.screen.overlays.withOverlay(
      'Loading Dashboard',
      this.loginService.refreshDashboardPermission(this.screen.user().UserID),
    );
    if (sections) this.sections.set(sections);
  }
}
