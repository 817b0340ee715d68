/*
 * Shows the approval history of one pending budget by turning the required input into settings for
 * the shared trail view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { PendingBudget } from '../../../services/budget-service';
import { budgetTrail } from './budget-kind';

/** The approval history of an excess wastage. */
@Component({
  selector: 'budget-material-wastage-audit-trail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class BudgetMaterialWastageAuditTrailComponent {
  protected readonly screen = screenScope('BudgetMaterialWastageAuditTrailComponent');
  /**
   * Made once, while the component is constructed; the computed below applies it to whichever
   * budget the input holds.
   */
  private readonly trailOf = budgetTrail();

  /**
   * Named after the key in wastageControl's trail destination.
   */
  readonly budgetmaterialwastage = input.required<PendingBudget>();

  protected readonly trail = computed(() => this.trailOf(this.budgetmaterialwastage()));
}
