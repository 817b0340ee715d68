/*
 * Shows the history of the purchase bill handed in, by turning it into settings for the shared
 * audit trail view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { PurchaseBill, purchaseBills } from './purchase-bill';

/** The approval history of a purchase bill. */
@Component({
  selector: 'page-purchaseOrderApprovals',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class PBAuditTrail {
  protected readonly screen = screenScope('PBAuditTrail');
  private readonly trailOf = purchaseBills().trail;

  readonly PB = input.required<PurchaseBill>();

  /**
   * Worked out on first reading, when the required input is set, and again if another bill is
   * handed in.
   */
  protected readonly trail = computed(() => this.trailOf(this.PB()));
}
