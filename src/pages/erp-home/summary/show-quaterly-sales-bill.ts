import { Component, inject } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ERPDashBoardService, LABOUR_BILLS } from '../../../services/erp-dashboard-service';
import { QuarterlyBillTable } from './quarterly-bill-table';

/** The quarter's sales bills. */
@Component({
  selector: 'page-showQuaterlySalesBill',
  imports: [QuarterlyBillTable],
  template: `
    <quarterly-bill-table
      title="Quaterly Sales Bill"
      waitingText="Loading"
      [screen]="screen"
      [request]="request"
    />
  `,
})
export default class ShowQuaterlySalesBill {
  private readonly dashboardService = inject(ERPDashBoardService);
  protected readonly screen = screenScope('ShowQuaterlySalesBill');

  /** This call is sent with the type of labour bills; its action alone says that sales are meant. */
  protected readonly request = () => {
    const { CompanyID, UserID } = this.screen.user();
    return this.dashboardService.getQuaterlyProjectWiseSalesBillAmount(LABOUR_BILLS, CompanyID, UserID);
  };
}
