/*
 * Hands one reconciliation, received as the required input, to the shared audit trail view,
 * together with the trail settings that reconciliations() supplies.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { PendingReconciliation } from '../../../services/store-records';
import { reconciliations } from './reconciliations';

/** The approval history of a reconciliation. */
@Component({
  selector: 'page-IndentReconcialiationAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class IndentReconcialiationAuditTrail {
  protected readonly screen = screenScope('IndentReconcialiationAuditTrail');
  /**
   * Has to run while the component is constructed, because reconciliations() calls inject(), which
   * works only in an injection context.
   */
  private readonly trailOf = reconciliations().trail;

  readonly approval = input.required<PendingReconciliation>();

  /**
   * Computed, so another approval in the input gives a new trail.
   */
  protected readonly trail = computed(() => this.trailOf(this.approval()));
}
