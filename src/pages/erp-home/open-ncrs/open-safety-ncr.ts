/*
 * Sets up the shared counts for safety: it supplies the two requests and names SafetyNCRDetails as
 * the screen for a chosen count.
 */
import { Component, inject } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ERPDashBoardService, NCRState } from '../../../services/erp-dashboard-service';
import { OpenNCRCounts } from './open-ncr-counts';

/** Open non-conformities of safety. */
@Component({
  selector: 'page-OpenSafetyNCR',
  imports: [OpenNCRCounts],
  template: `
    <open-ncr-counts
      title="Open Safety NCR"
      opens="SafetyNCRDetails"
      [screen]="screen"
      [count]="count"
      [list]="list"
    />
  `,
})
export default class OpenSafetyNCR {
  private readonly dashboardService = inject(ERPDashBoardService);
  protected readonly screen = screenScope('OpenSafetyNCR');

  /**
   * An arrow function keeps this bound when the shared component calls it as a plain value.
   * Company and user are read at each call.
   */
  protected readonly count = () => {
    const { CompanyID, UserID } = this.screen.user();
    return this.dashboardService.GetSiteObservationNCRCountSafety(CompanyID, UserID);
  };
  protected readonly list = (projectCode: string, state: NCRState) =>
    this.dashboardService.GetSafetyOpenNCRDetailsByPRojectCode(projectCode, state);
}
