import { Component, computed, inject } from '@angular/core';
import { REPORTS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LocalStore } from '../../../core/local-store';
import { checkDashboardSection, Permissions } from '../../../core/permissions';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { HubFrame } from '../../../shared/homes/hub-frame';

/** The ERP reports that the user may read. */
@Component({
  selector: 'page-reportsDashBoard',
  imports: [HubFrame],
  template: `<hub-frame title="Report Dashboard" [tiles]="tiles()" />`,
})
export default class ReportsDashBoard {
  private readonly permissions = inject(Permissions);
  private readonly store = inject(LocalStore);

  protected readonly tiles = computed(() =>
    [
      {
        shown: this.permissions.mayView('ReportMaterialStock.aspx'),
        caption: 'Stock\nRegister\nReport',
        icon: IMAGES.STOCK_REGISTER,
        opens: to('StockregisterReport'),
      },
      {
        shown: this.permissions.mayView('ReportMasterStockStatement.aspx'),
        caption: 'Master\nStock\nRegister',
        icon: IMAGES.MASTER_STOCK,
        opens: to('MasterStockRegister'),
      },
      {
        shown: checkDashboardSection(this.store.get('dashBoardPermissions'), 'Man Power Planning'),
        caption: 'Man\nPower\nDetails',
        icon: IMAGES.MANPOWER_DETAILS,
        opens: to('ManpowerDetails'),
      },
    ].filter(({ shown }) => shown),
  );

  constructor() {
    screenScope('ReportsDashBoard');
  }
}
