/*
 * Puts the report entries on a hub frame as tiles, each of which opens one screen. The list passes
 * through listedTiles once, when the component is built, and the template calls the result to get
 * the tiles it shows. Four entries carry a page name; the salary slip carries none.
 */
import { Component } from '@angular/core';
import { HR_REPORTS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { HubFrame } from '../../../shared/homes/hub-frame';
import { listedTiles } from './listed-tiles';

/** The HRMS reports that the user may read. */
@Component({
  selector: 'page-HRMSTransactionDashboard',
  imports: [HubFrame],
  template: `<hub-frame title="Reports" [tiles]="tiles()" />`,
})
export default class HRMSReportsDashboard {
  /**
   * The names in page and in opens are separate sets and cannot stand for each other: 'ViewOnDuty'
   * goes with the screen 'ONDUTYREPORTPage'.
   */
  protected readonly tiles = listedTiles([
    {
      page: 'ViewDailyAttendance',
      caption: 'Daily\nAtttendance',
      icon: IMAGES.APPLY_LEAVE,
      opens: to('MYATTENDANCEPage'),
    },
    {
      page: 'ViewOnDuty',
      caption: 'On\nDuty\nReport',
      icon: IMAGES.APPLY_ON_DUTY,
      opens: to('ONDUTYREPORTPage'),
    },
    {
      page: 'RptMissedPunchReport',
      caption: 'Miss\nPunch\nReport',
      icon: IMAGES.APPLY_MISS_PUNCH,
      opens: to('MISSEDPUNCHREPORTPage'),
    },
    {
      page: 'ViewLeaveApplication',
      caption: 'Leave\nReport',
      icon: IMAGES.APPLY_MISS_PUNCH,
      opens: to('LEAVESUMMARYPage'),
    },
    {
      caption: 'Salary\nSlip',
      icon: IMAGES.SALARY_SLIP,
      opens: to('SalarySlip'),
    },
  ]);

  /**
   * The returned scope is not kept, because nothing else here needs it.
   */
  constructor() {
    screenScope('HRMSReportsDashboard');
  }
}
