/*
 * Shows a tile with an amount for each kind of bill that the user's dashboard sections permit. Two
 * independent loads feed it: the sections decide which tiles appear, and a single row of totals
 * supplies their amounts. Each tile also carries the destination that opens the bills behind its
 * total.
 */
import { Component, inject, OnInit } from '@angular/core';
import {
  COMPOSITE_BILL_SECTION_NAME,
  EXPENSE_BILL_SECTION_NAME,
  LABOUR_BILL_SECTION_NAME,
  SALES_BILL_SECTION_NAME,
} from '../../../constants/identifiers';
import { LOADING_SUMMARY_DASHBOARD } from '../../../constants/texts/erp-home';
import { loadable } from '../../../core/loadable';
import { checkDashboardSection } from '../../../core/permissions';
import { firstRow } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { Destination, to } from '../../../core/screens';
import { DeviceStatusBar } from '../../../device/status-bar';
import {
  COMPOSITE_BILLS,
  ERPDashBoardService,
  EXPENSE_BILLS,
  LABOUR_BILLS,
  QuarterlyBillTotals,
} from '../../../services/erp-dashboard-service';
import { currency } from '../../../shared/cards/format';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { AppIcon } from '../../../shared/icons/app-icon';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { dashboardSections } from '../dashboard-sections';

/** One kind of bill, shown to users whose dashboard permissions name its section. */
interface BillTile {
  section: string;
  label: string;
  /**
   * The member of the totals row that holds this tile's amount. As a keyof type, a misspelt name
   * fails to compile.
   */
  total: keyof QuarterlyBillTotals;
  opens: Destination;
}

/**
 * Tiles appear in this order, as filtering keeps it. Sales opens a screen of its own; the other
 * three share one screen and differ only in the type they pass.
 */
const billTiles: BillTile[] = [
  {
    section: SALES_BILL_SECTION_NAME,
    label: 'Quaterly Sales',
    total: 'SalesBillAmount',
    opens: to('ShowQuaterlySalesBill'),
  },
  {
    section: LABOUR_BILL_SECTION_NAME,
    label: 'Quaterly Labour',
    total: 'LabourBillAmount',
    opens: to('ShowQuaterlyBills', { type: LABOUR_BILLS }),
  },
  {
    section: EXPENSE_BILL_SECTION_NAME,
    label: 'Expense',
    total: 'EXPENSEBillAmount',
    opens: to('ShowQuaterlyBills', { type: EXPENSE_BILLS }),
  },
  {
    section: COMPOSITE_BILL_SECTION_NAME,
    label: 'Quaterly Composite',
    total: 'COMPOSITEBillAmount',
    opens: to('ShowQuaterlyBills', { type: COMPOSITE_BILLS }),
  },
];

/** The quarter's bills by kind, in lakh of rupees. */
@Component({
  selector: 'page-SummaryDashboard',
  imports: [AppIcon, LoadNotice, ScreenFrame],
  templateUrl: './summary-dashboard.html',
  styleUrl: './summary-dashboard.css',
})
export default class SummaryDashBoard implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  protected readonly screen = screenScope('SummaryDashBoard');

  private readonly sections = dashboardSections(this.screen);
  protected readonly totals = loadable({
    fetch: () => {
      const { CompanyID, UserID } = this.screen.user();
      return this.dashboardService.getDashBoardStoreNotification(CompanyID, UserID);
    },
    // A reply without a first row yields this text in place of totals.
    read: (reply) => firstRow<QuarterlyBillTotals>(reply) ?? 'nothing there',
    overlay: LOADING_SUMMARY_DASHBOARD,
    failureToast: false,
  });

  /**
   * The shared tiles are copied, not changed, when the amount is added. While there are no totals,
   * the optional chaining hands undefined to currency, so a permitted tile does not depend on the
   * totals being there.
   */
  protected readonly bills = this.sections.part((sections) =>
    billTiles
      .filter(({ section }) => checkDashboardSection(sections, section))
      .map((tile) => ({ ...tile, amount: currency(this.totals.value()?.[tile.total]) })),
  );

  constructor() {
    void inject(DeviceStatusBar).setBackground('#1976D2');
  }

  ngOnInit() {
    // Neither load waits for the other, so the sections and the totals may arrive in either order.
    void this.sections.load();
    void this.totals.load();
  }
}
