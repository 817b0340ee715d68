import { Component, computed, inject, OnInit, signal } from '@angular/core';
import {
  COMPOSITE_BILL_SECTION_NAME,
  EXPENSE_BILL_SECTION_NAME,
  LABOUR_BILL_SECTION_NAME,
  SALES_BILL_SECTION_NAME,
} from '../../../constants/identifiers';
import { LOADING_SUMMARY_DASHBOARD } from '../../../constants/texts/erp-home';
import { checkDashboardSection } from '../../../core/permissions';
import { DashboardPermissionRow } from '../../../core/records';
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
import { LoginService } from '../../../services/login-service';
import { currency } from '../../../shared/cards/format';
import { AppIcon } from '../../../shared/icons/app-icon';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** One kind of bill, shown to users whose dashboard permissions name its section. */
interface BillTile {
  section: string;
  label: string;
  total: keyof QuarterlyBillTotals;
  opens: Destination;
}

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
  imports: [AppIcon, ScreenFrame],
  templateUrl: './summary-dashboard.html',
  styleUrl: './summary-dashboard.css',
})
export default class SummaryDashBoard implements OnInit {
  private readonly dashboardService = inject(ERPDashBoardService);
  private readonly loginService = inject(LoginService);
  protected readonly screen = screenScope('SummaryDashBoard');

  private readonly sections = signal<DashboardPermissionRow[]>([]);
  private readonly totals = signal<QuarterlyBillTotals>({});

  protected readonly bills = computed(() =>
    billTiles
      .filter(({ section }) => checkDashboardSection(this.sections(), section))
      .map((tile) => ({ ...tile, amount: currency(this.totals()[tile.total]) })),
  );

  constructor() {
    void inject(DeviceStatusBar).setBackground('#1976D2');
  }

  ngOnInit() {
    void this.getDashboardPermission();
    void this.getStorenotification();
  }

  private async getDashboardPermission() {
    const sections = await this.loginService.refreshDashboardPermission(this.screen.user().UserID);
    if (sections) this.sections.set(sections);
  }

  private async getStorenotification() {
    const { CompanyID, UserID } = this.screen.user();
    const reply = await this.screen.overlays.withOverlay(
      LOADING_SUMMARY_DASHBOARD,
      this.dashboardService.getDashBoardStoreNotification(CompanyID, UserID),
    );
    this.totals.set(firstRow<QuarterlyBillTotals>(reply) ?? {});
  }
}
