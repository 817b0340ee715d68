/*
 * Shows the pending list with the settings that budgetList derives from the material control kind.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { PendingList } from '../../../../shared/approvals/pending-list';
import { budgetList } from '../budget-kind';
import { materialControl } from './material-control';

/** The material allowances that wait for the user's approval. */
@Component({
  selector: 'page-MaterialControlApproval',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class BudgetMaterialControlApproval {
  protected readonly screen = screenScope('BudgetMaterialControlApproval');
  /**
   * Built during construction, as materialControl injects its service; the user's id is supplied
   * later, on fetching.
   */
  protected readonly list = budgetList(materialControl());
}
