/*
 * Shows the approval history of one pending budget: the input becomes trail settings, which the
 * shared view receives together with the screen.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingBudget } from '../../../../services/budget-service';
import { AuditTrailView } from '../../../../shared/approvals/audit-trail-view';
import { workflowTrail } from '../../../../shared/approvals/workflow-trail';

/** The approval history of a material allowance. */
@Component({
  selector: 'budget-audit-trail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class BudgetAuditTrailComponent {
  protected readonly screen = screenScope('BudgetAuditTrailComponent');
  private readonly trailOf = workflowTrail();

  /**
   * materialControl's trail destination passes the budget under this very name, so rename both
   * together.
   */
  readonly budgetcontrol = input.required<PendingBudget>();

  /**
   * Recomputed when another budget is passed in.
   */
  protected readonly trail = computed(() => this.trailOf(this.budgetcontrol()));
}
