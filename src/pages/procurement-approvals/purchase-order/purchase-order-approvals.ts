/*
 * Puts the pending purchase orders on screen by giving the shared list component a screen scope
 * and the list settings from purchaseOrders(), which decide what is fetched and shown.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { purchaseOrders } from './purchase-order';

/** The purchase orders that wait for the user's approval. */
@Component({
  selector: 'page-purchaseOrderApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class purchaseOrderApprovals {
  protected readonly screen = screenScope('purchaseOrderApprovals');
  /**
   * The initializer runs in an injection context, which purchaseOrders() needs for its service;
   * the other parts it returns are not used here.
   */
  protected readonly list = purchaseOrders().list;
}
