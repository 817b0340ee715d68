/*
 * Sets up the shared counts for quality: it supplies the two requests and names NCRDetails as the
 * screen for a chosen count.
 */
import { Component, inject } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ERPDashBoardService, NCRState } from '../../../services/erp-dashboard-service';
import { OpenNCRCounts } from './open-ncr-counts';

/** Open non-conformities of quality. */
@Component({
  selector: 'page-OpenNCR',
  imports: [OpenNCRCounts],
  template: `
    <open-ncr-counts
      title="Open Quality NCR"
      opens="NCRDetails"
      [screen]="screen"
      [count]="count"
      [list]="list"
    />
  `,
})
export default class OpenQCNCR {
  private readonly dashboardService = inject(ERPDashBoardService);
  protected readonly screen = screenScope('OpenQCNCR');

  /**
   * Both requests are arrow functions because the shared component calls them later, detached from
   * this page. Company and user are read at each call.
   */
  protected readonly count = () => {
    const { CompanyID, UserID } = this.screen.user();
    return this.dashboardService.GetSiteObservationNCRCountQC(CompanyID, UserID);
  };
  protected readonly list = (projectCode: string, state: NCRState) =>
    this.dashboardService.GetQualityOpenNCRDetailsByPRojectCode(projectCode, state);
}
