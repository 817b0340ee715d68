/*
 * Hands the generic pending list its screen and the list settings of progressReports; what is
 * fetched and what a row opens follow from those settings.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { progressReports } from './progress-reports';

/** The daily progress reports that wait for the user's approval. */
@Component({
  selector: 'page-DPRApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class DPRApprovals {
  protected readonly screen = screenScope('DPRApprovals');
  protected readonly list = progressReports().list;
}
