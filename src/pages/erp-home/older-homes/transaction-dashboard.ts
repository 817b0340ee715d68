/*
 * Offers the transactions that the user may enter. The candidates are put together once, when the
 * module loads, and permitted then narrows them by the user's permissions. The page loads no data
 * of its own, so its frame gets neither a refresh nor a notice.
 */
import { Component, computed, inject } from '@angular/core';
import { TRANSACTION_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { Permissions } from '../../../core/permissions';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { permitted, transactionTiles } from '../tiles/transaction-tiles';

/**
 * The first tile is split off so that another can be put behind it. The split goes by position,
 * not by name: whatever heads this list lands in labourSlips, so a new entry belongs further down.
 */
const [labourSlips, ...others] = hubTiles(transactionTiles, [
  ['DLSMenu', 'Dept.\nLabour\nSlip', IMAGES.DEPT_LABOUR_SLIP],
  ['CycleTimeActual', 'Actual\nCycle\nTime', IMAGES.CYCLE_TIME],
  ['LPSMenu', 'LPS\nPlan\nDetails', IMAGES.LPS],
  ['MaterialRequisitionSlipDashBoard', 'Material\nRequisition\nSlip', IMAGES.MRIS],
  ['OperatorLogBookDashboard', 'Operator\nLog\nBook', IMAGES.LOG_BOOK],
  ['QualityCheckListDashboard', 'Quality\nCheck\nList', IMAGES.QUALITY_CHECKLIST],
  ['ServiceRequestDashboard', 'P&M Service\nRequest', IMAGES.PM_SERVICE_REQUEST],
  ['SiteObservationDashboard', 'Site\nObservation\n(Safety)', IMAGES.SAFETY_SITE_OBSERVATION],
  ['SiteObservationQualityDashboard', 'Site\nObservation\n(Quality)', IMAGES.QUALITY_SITE_OBSERVATION],
  ['ViewSafetyNonConformity', 'Non\nConformity\n(Safety)', IMAGES.SAFETY_NC],
  ['ViewNonConformityQuality', 'Non\nConformity\n(Quality)', IMAGES.QUALITY_NC],
  ['ViewVendors', 'Vendor\nDirectory', IMAGES.VENDOR_DIRECTORY],
  ['ITServiceRequestDashboard', 'Service\nRequest', IMAGES.SERVICE_REQUEST],
  ['RoutineChecklist', 'Safety\nRoutine\nChecklist', IMAGES.SAFETY_ROUTINE_CHECKLIST],
  ['LeadProfileDashboard', 'Lead\nProfile', IMAGES.LEAD_PROFILE],
  ['ActivityTimesheet', 'Activity\nTime Sheet', IMAGES.ACTIVITY_TIME_SHEET],
  ['UpcomingProjectsDashboard', 'Upcoming\nProject Info', IMAGES.UPCOMING_PROJECT_INFO],
  ['CompanyMasterDashboard', 'Company\nMaster', IMAGES.COMPANY_MASTER],
]);

/**
 * Gives the final order: labour slips, material indent, then the others as listed above. The
 * indent tile is written out in full, with the page and module that it brings to the permission
 * check and the screen that it opens.
 */
const tiles = [
  labourSlips,
  {
    page: 'MaterialPurchaseIndent',
    module: 'Store',
    caption: 'Material\nIndent',
    icon: IMAGES.MATERIAL_INDENT,
    opens: to('MaterialIndentDashboard'),
  },
  ...others,
];

/** The transactions that the user may enter in the ERP wing. */
@Component({
  selector: 'page-TransactionDashBoard',
  imports: [HubFrame],
  template: `<hub-frame title="Transaction" [tiles]="tiles()" [backArrow]="true" />`,
})
export default class TransactionDashBoard {
  private readonly permissions = inject(Permissions);

  protected readonly tiles = computed(() => permitted(tiles, this.permissions));

  /**
   * The call is made for its own effect; this page uses nothing of the scope that it returns.
   */
  constructor() {
    screenScope('TransactionDashBoard');
  }
}
