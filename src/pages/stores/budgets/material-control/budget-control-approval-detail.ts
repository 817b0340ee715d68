/*
 * Connects the material control kind with the shared budget detail view. The kind says what to
 * fetch and show, and the review made from it holds the details and the decisions.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingBudget } from '../../../../services/budget-service';
import { BudgetDetail } from '../budget-detail';
import { BudgetReview, budgetReview } from '../budget-review';
import { BudgetControlDetailRow, materialControl } from './material-control';

/** How much of a material group may be indented in a month, and the decision on it. */
@Component({
  selector: 'page-MaterialControlApprovalDetail',
  imports: [BudgetDetail],
  template: `<budget-detail [review]="review" [kind]="kind" [approval]="approval()" />`,
})
export default class BudgetControlApprovalDetail {
  private readonly screen = screenScope('BudgetControlApprovalDetail');
  /**
   * One instance serves both the template and the review.
   */
  protected readonly kind = materialControl();

  readonly approval = input.required<PendingBudget>();

  /**
   * Must stay below the three fields it uses, because field initializers run in order.
   */
  protected readonly review: BudgetReview<BudgetControlDetailRow> = budgetReview(
    this.screen,
    this.kind,
    this.approval,
  );
}
