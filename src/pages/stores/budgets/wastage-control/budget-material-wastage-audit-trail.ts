/*
 * Shows the approval history of one pending budget. The input is turned into trail settings, and
 * the shared view gets those and the screen.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingBudget } from '../../../../services/budget-service';
import { AuditTrailView } from '../../../../shared/approvals/audit-trail-view';
import { workflowTrail } from '../../../../shared/approvals/workflow-trail';

/** The approval history of an excess wastage. */
@Component({
  selector: 'budget-material-wastage-audit-trail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class BudgetMaterialWastageAuditTrailComponent {
  protected readonly screen = screenScope('BudgetMaterialWastageAuditTrailComponent');
  /**
   * Created in a field initializer and reused whenever the input changes.
   */
  private readonly trailOf = workflowTrail();

  /**
   * The key used by wastageControl's trail destination, which must match this name.
   */
  readonly budgetmaterialwastage = input.required<PendingBudget>();

  protected readonly trail = computed(() => this.trailOf(this.budgetmaterialwastage()));
}
