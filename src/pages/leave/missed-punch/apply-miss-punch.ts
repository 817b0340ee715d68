import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { missedPunches } from './punch-correction';

/** The days on which the user punched only once, to be corrected. */
@Component({
  selector: 'page-applyMissPunch',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class ApplyMissPunch {
  protected readonly screen = screenScope('ApplyMissPunch');
  protected readonly list = missedPunches();
}
