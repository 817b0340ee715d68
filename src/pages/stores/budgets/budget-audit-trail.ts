/*
 * Shows the approval history of one budget by turning the budget passed in into settings for the
 * shared trail view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { PendingBudget } from '../../../services/budget-service';
import { budgetTrail } from './budget-kind';

/** The approval history of a material allowance. */
@Component({
  selector: 'budget-audit-trail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class BudgetAuditTrailComponent {
  protected readonly screen = screenScope('BudgetAuditTrailComponent');
  /**
   * Called during construction, hence within Angular's injection context; the function it returns
   * is applied later.
   */
  private readonly trailOf = budgetTrail();

  readonly budgetcontrol = input.required<PendingBudget>();

  /**
   * Computed, so another budget in the input yields new settings.
   */
  protected readonly trail = computed(() => this.trailOf(this.budgetcontrol()));
}
