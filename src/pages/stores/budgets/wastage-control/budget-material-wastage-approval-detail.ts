/*
 * Connects the wastage control kind with the shared budget detail view. The kind provides the
 * request, the texts and the layout, and the review adds the loaded details and the decisions on
 * them.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingBudget } from '../../../../services/budget-service';
import { BudgetDetail } from '../budget-detail';
import { BudgetReview, budgetReview } from '../budget-review';
import { BudgetWastageDetailRow, wastageControl } from './wastage-control';

/** A month's wastage of a material group against its budget, and the decision on it. */
@Component({
  selector: 'page-BudgetMaterialWastageApprovalDetail',
  imports: [BudgetDetail],
  template: `<budget-detail [review]="review" [kind]="kind" [approval]="approval()" />`,
})
export default class BudgetMaterialWastageApprovalDetail {
  private readonly screen = screenScope('BudgetMaterialWastageApprovalDetail');
  /**
   * Injects a service, so it has to be made during construction.
   */
  protected readonly kind = wastageControl();

  readonly approval = input.required<PendingBudget>();

  /**
   * Takes the input as a signal, not its value, which is not set yet at this point.
   */
  protected readonly review: BudgetReview<BudgetWastageDetailRow> = budgetReview(
    this.screen,
    this.kind,
    this.approval,
  );
}
