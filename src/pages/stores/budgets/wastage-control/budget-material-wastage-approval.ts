/*
 * Shows the pending list with the settings that budgetList derives from the wastage control kind.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingList } from '../../../../shared/approvals/pending-list';
import { budgetList } from '../budget-kind';
import { wastageControl } from './wastage-control';

/** The excess wastage that waits for the user's approval. */
@Component({
  selector: 'page-BudgetMaterialWastageApproval',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class BudgetMaterialWastageApproval {
  protected readonly screen = screenScope('BudgetMaterialWastageApproval');
  /**
   * A single settings object for the component's lifetime; budgetList's fetch takes the user as
   * its argument.
   */
  protected readonly list = budgetList(wastageControl());
}
