/*
 * Puts the pending purchase bills on screen by handing the shared list component a screen scope
 * and the list settings from purchaseBills(), which hold the bill-specific behaviour.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { purchaseBills } from './purchase-bill';

/** The purchase bills that wait for the user's approval. */
@Component({
  selector: 'page-purchaseBillApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class purchaseBillApprovals {
  protected readonly screen = screenScope('purchaseBillApprovals');
  /**
   * purchaseBills() calls inject(), so it has to run here in a field initializer; calling it
   * later, from an event handler, would throw.
   */
  protected readonly list = purchaseBills().list;
}
