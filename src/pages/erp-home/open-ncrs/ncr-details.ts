/*
 * Passes the rows it was opened with to the shared list, which dates them by AuditDate.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { OpenNCRRow } from '../../../services/erp-dashboard-service';
import { NCRList } from './ncr-list';

/** Non-conformities of quality of one project, in one state. */
@Component({
  selector: 'page-NCRDetails',
  imports: [NCRList],
  template: `<ncr-list title="Quality NCR for " date="AuditDate" [rows]="OpenNCRData()" />`,
})
export default class NCRDetails {
  /**
   * OpenNCRCounts hands the rows over under this very name, so both must change together.
   */
  readonly OpenNCRData = input<OpenNCRRow[] | undefined>();

  constructor() {
    screenScope('NCRDetails');
  }
}
