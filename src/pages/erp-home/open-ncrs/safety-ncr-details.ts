/*
 * Passes the rows it was opened with to the shared list, which dates them by the field Date.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { OpenNCRRow } from '../../../services/erp-dashboard-service';
import { NCRList } from './ncr-list';

/** Non-conformities of safety of one project, in one state. */
@Component({
  selector: 'page-SafetyNCRDetails',
  imports: [NCRList],
  template: `<ncr-list title="Safety NCR for " date="Date" [rows]="OpenNCRData()" />`,
})
export default class SafetyNCRDetails {
  /**
   * Filled by OpenNCRCounts under this very name, so both must change together.
   */
  readonly OpenNCRData = input<OpenNCRRow[] | undefined>();

  constructor() {
    screenScope('SafetyNCRDetails');
  }
}
