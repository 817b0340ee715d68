import { Component, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingBudget } from '../../../../services/budget-service';
import { ApprovalSteps } from '../../../../shared/approvals/approval-steps';
import { BudgetDetail } from '../budget-detail';
import { budgetSteps } from '../budget-steps';
import { materialControl } from './material-control';

/** How much of a material group may be indented in a month, and the decision on it. */
@Component({
  selector: 'page-MaterialControlApprovalDetail',
  imports: [BudgetDetail],
  template: `<budget-detail [steps]="steps" [kind]="kind" [approval]="approval()" />`,
})
export default class BudgetControlApprovalDetail {
  private readonly screen = screenScope('BudgetControlApprovalDetail');
  protected readonly kind = materialControl();

  readonly approval = input.required<PendingBudget>();

  protected readonly steps: ApprovalSteps = budgetSteps(this.screen, this.kind, this.approval);
}
