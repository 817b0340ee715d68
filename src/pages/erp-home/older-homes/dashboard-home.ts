/*
 * Offers the dashboards whose section passes the user's permission check. Opening the page loads
 * the sections, and the tiles are derived from that load, so one object gives the frame its rows
 * and the notice its state.
 */
import { Component, OnInit } from '@angular/core';
import { ERP_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { checkDashboardSection } from '../../../core/permissions';
import { screenScope } from '../../../core/screen-scope';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { dashboardSections } from '../dashboard-sections';
import { dashboardTiles } from '../tiles/dashboard-tiles';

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
  imports: [HubFrame, LoadNotice],
  template: `<hub-frame title="Dashboard" [tiles]="tiles.rows()"><load-notice [of]="tiles" /></hub-frame>`,
})
export default class DashboardHomePage implements OnInit {
  private readonly screen = screenScope('DashboardHomePage');

  private readonly sections = dashboardSections(this.screen, 'Loading Dashboard');
  /**
   * Inside the callback, tiles is the constant of the module with all the candidates, not this
   * field. The section that hubTiles leaves on each candidate decides whether it stays.
   */
  protected readonly tiles = this.sections.part((sections) =>
    tiles.filter(({ section }) => checkDashboardSection(sections, section)),
  );

  ngOnInit() {
    void this.sections.load();
  }
}
