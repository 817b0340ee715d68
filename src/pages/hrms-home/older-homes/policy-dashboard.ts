/*
 * Offers the way to the HR policy and the holiday calendar from a fixed pair of tiles.
 */
import { Component } from '@angular/core';
import { HR_POLICY_IMAGE as IMAGES } from '../../../constants/images';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { HubFrame } from '../../../shared/homes/hub-frame';

/** What employees look up. */
@Component({
  selector: 'page-HRMSPolicyDashboard',
  imports: [HubFrame],
  template: `<hub-frame title="HR Policies" [tiles]="tiles" />`,
})
export default class HRMSPolicyDashboard {
  /**
   * A plain array, not a signal, since these tiles have no figures that could change.
   */
  protected readonly tiles = [
    { caption: 'HR\nPolicy', icon: IMAGES.HR_POLICY, opens: to('HRPolicy') },
    { caption: 'Holiday\nCalendar', icon: IMAGES.HOLIDAY_CALENDAR, opens: to('HolidayCalendar') },
  ];

  constructor() {
    // The scope is not kept, as nothing here reloads.
    screenScope('HRMSPolicyDashboard');
  }
}
