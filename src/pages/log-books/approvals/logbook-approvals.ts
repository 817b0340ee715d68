/*
 * Puts the shared pending list on a page: its settings come from logBookFamily(), its screen scope
 * from this class, which adds no logic of its own.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { logBookFamily } from './log-book-family';

/** The log books that wait for the user's approval. */
@Component({
  selector: 'page-LogbookApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class LogbookApprovals {
  protected readonly screen = screenScope('LogbookApprovals');
  protected readonly list = logBookFamily().list;
}
