/*
 * Offers the applications an employee can make as tiles on a hub frame. The entries go through
 * listedTiles, and the template calls its result to get the tiles it shows.
 */
import { Component } from '@angular/core';
import { HR_TRANSACTION_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { HubFrame } from '../../../shared/homes/hub-frame';
import { listedTiles } from './listed-tiles';

/** What the employee may apply for. */
@Component({
  selector: 'page-HRMSTransactionDashboard',
  imports: [HubFrame],
  template: `<hub-frame title="Transaction" [tiles]="tiles()" />`,
})
export default class HRMSTransactionDashboard {
  /**
   * Only leave and on duty carry a page name; the missed punch entry has none. The page name
   * differs from the screen name, so a change to one does not carry over to the other.
   */
  protected readonly tiles = listedTiles([
    {
      page: 'ManageLeaveApplication',
      caption: 'Apply\nLeave',
      icon: IMAGES.APPLY_LEAVE,
      opens: to('APPLYLEAVEPage'),
    },
    {
      caption: 'Apply\nMiss\nPunch',
      icon: IMAGES.APPLY_MISS_PUNCH,
      opens: to('ApplyMissPunch'),
    },
    {
      page: 'OnDutyTransaction',
      caption: 'Apply\nOn\nDuty',
      icon: IMAGES.APPLY_ON_DUTY,
      opens: to('APPLYONDUTYPage'),
    },
  ]);

  /**
   * Called for its effect alone; no field holds the scope.
   */
  constructor() {
    screenScope('HRMSTransactionDashboard');
  }
}
