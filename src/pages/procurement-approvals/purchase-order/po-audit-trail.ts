/*
 * Shows one purchase order's audit trail by turning the order it receives as input into trail
 * settings for the shared view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { PurchaseOrder, purchaseOrders } from './purchase-order';

/** The approval history of a purchase order. */
@Component({
  selector: 'page-purchaseOrderApprovals',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class POAuditTrail {
  protected readonly screen = screenScope('POAuditTrail');
  /**
   * Fetched once at construction, because purchaseOrders() injects its service and cannot be
   * called inside the computed below.
   */
  private readonly trailOf = purchaseOrders().trail;

  readonly PO = input.required<PurchaseOrder>();

  /**
   * A required input throws when read before it is set, so the read is deferred to the computed. A
   * different order gives new settings.
   */
  protected readonly trail = computed(() => this.trailOf(this.PO()));
}
