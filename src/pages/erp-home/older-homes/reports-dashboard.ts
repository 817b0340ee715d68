/*
 * Offers the reports that the user may open, judged by two kinds of permission: the stock reports
 * by their page, the manpower report by a dashboard section. The sections are taken from the local
 * store, and a load is started on opening if the store has none.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { REPORTS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LocalStore } from '../../../core/local-store';
import { checkDashboardSection, Permissions } from '../../../core/permissions';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { HubFrame } from '../../../shared/homes/hub-frame';
import { dashboardSections } from '../dashboard-sections';

/** The ERP reports that the user may read. */
@Component({
  selector: 'page-reportsDashBoard',
  imports: [HubFrame, LoadNotice],
  template: `
    <hub-frame title="Report Dashboard" [tiles]="tiles()">
      @if (!knownSections()) {
        <load-notice section="Man Power Details" [of]="sections" />
      }
    </hub-frame>
  `,
})
export default class ReportsDashBoard implements OnInit {
  private readonly permissions = inject(Permissions);
  private readonly store = inject(LocalStore);
  private readonly screen = screenScope('ReportsDashBoard');

  /**
   * The tiles judge by this stored value, not by the result of the load below. That load gives the
   * notice its state, and the notice is shown while nothing is stored.
   */
  protected readonly knownSections = computed(() => this.store.get('dashBoardPermissions'));
  protected readonly sections = dashboardSections(this.screen);
  /**
   * The filter keeps the order: if the second report is not permitted, the first and the third
   * move together.
   */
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
        shown: checkDashboardSection(this.knownSections(), 'Man Power Planning'),
        caption: 'Man\nPower\nDetails',
        icon: IMAGES.MANPOWER_DETAILS,
        opens: to('ManpowerDetails'),
      },
    ].filter(({ shown }) => shown),
  );

  ngOnInit() {
    // As a rule the home has fetched them. Without them the hub can't tell whether a tile is missing.
    if (!this.knownSections()) void this.sections.load();
  }
}
