/*
 * Hands the labour bill settings to the shared pending list, which does the rest; how bills are
 * fetched, shown and opened is set in labourBills, not here.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { labourBills } from './labour-bill';

/** The labour bills that wait for the user's approval. */
@Component({
  selector: 'page-labourBillApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class LabourBillApprovals {
  protected readonly screen = screenScope('LabourBillApprovals');
  protected readonly list = labourBills().list;
}
