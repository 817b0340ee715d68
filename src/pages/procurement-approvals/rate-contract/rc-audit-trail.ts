/*
 * Shows the history of the contract passed in as RC: the trail function kept from rateContracts()
 * turns it into settings, and the shared audit-trail-view draws them.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { RateContract, rateContracts } from './rate-contract';

/** The approval history of a rate contract. */
@Component({
  selector: 'page-purchaseOrderApprovals',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class RCAuditTrail {
  protected readonly screen = screenScope('RCAuditTrail');
  private readonly trailOf = rateContracts().trail;

  readonly RC = input.required<RateContract>();

  /**
   * Computed, since a required input throws when read before Angular has bound it.
   */
  protected readonly trail = computed(() => this.trailOf(this.RC()));
}
