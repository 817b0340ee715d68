/*
 * Serves three kinds of bills with one screen. The type input picks the title and goes to the
 * server with the user's company and id; the table component it wraps calls the request and shows
 * the rows.
 */
import { Component, computed, inject, input } from '@angular/core';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import { screenScope } from '../../../core/screen-scope';
import {
  COMPOSITE_BILLS,
  ERPDashBoardService,
  EXPENSE_BILLS,
  LABOUR_BILLS,
} from '../../../services/erp-dashboard-service';
import { QuarterlyBillTable } from './quarterly-bill-table';

const titles: Record<number, string> = {
  [LABOUR_BILLS]: 'Quaterly Labour Bill',
  [EXPENSE_BILLS]: 'Quaterly Expense Bill',
  [COMPOSITE_BILLS]: 'Quaterly Composite Bill',
};

/** The quarter's labour, expense or composite bills. */
@Component({
  selector: 'page-showQuaterlyBills',
  imports: [QuarterlyBillTable],
  template: `
    <quarterly-bill-table
      [screen]="screen"
      [title]="title()"
      [waitingText]="waitingText"
      [request]="request"
    />
  `,
})
export default class ShowQuaterlyBills {
  private readonly dashboardService = inject(ERPDashBoardService);
  protected readonly screen = screenScope('ShowQuaterlyBills');

  readonly type = input.required<number>();

  /**
   * A type outside the three known ones gives an empty title, but the request is still sent with
   * it.
   */
  protected readonly title = computed(() => titles[this.type()] ?? '');
  protected readonly waitingText = PLEASE_WAIT;

  /**
   * Being an arrow function, it keeps this when the table calls it. The type and user are read at
   * that moment, not when the screen is built.
   */
  protected readonly request = () => {
    const { CompanyID, UserID } = this.screen.user();
    return this.dashboardService.getDashBoardProjectWiseCountForStoreNotification(
      this.type(),
      CompanyID,
      UserID,
    );
  };
}
