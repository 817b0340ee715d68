/*
 * Shows what a project's store received and issued of one product between two days, with opening
 * stock and closing balance. The chosen product type decides which items the search offers, so
 * another type also drops an item that does not fit it. The two days are checked against each
 * other. On request the item is settled, the days are rewritten for the server and the report is
 * loaded; a change in the form clears it again.
 */
import { Component, inject, OnInit, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { CloserType_Report } from '../../../constants/identifiers';
import { LARGER_FROM_DATE } from '../../../constants/texts/common';
import { NO_PRODUCT_FOUND } from '../../../constants/texts/stores';
import { today } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { TypeRow } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText, FieldValue, words } from '../../../shared/cards/format';
import { Cell, Cells } from '../../../shared/cards/info-cells';
import { requiredControl, textControl } from '../../../shared/fields/controls';
import { choicesOf } from '../../../shared/fields/options';
import { SuggestField } from '../../../shared/fields/suggest-field';
import { suggestControl } from '../../../shared/fields/suggestions';
import { clearOnChange, entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { ownProject, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import {
  asReport,
  FOCUS_AFTER,
  MAIN_STORE,
  ProductSearchRow,
  searchProduct,
  STORE_TYPES,
} from './stock-report';

type StockRegisterRow = Record<
  | 'ProductCode'
  | 'ProductName'
  | 'OpeningQty'
  | 'ReceivedQty'
  | 'DispatchedQty'
  | 'TotalQty'
  | 'TotalReceivedQty'
  | 'TotalDispatchedQty'
  | 'UOMName',
  FieldValue
>;

/** What came into a project's store of one product, and what went out, between two days. */
@Component({
  selector: 'page-stockregisterReport',
  imports: [FORM_PARTS, CardList, ProjectSelect, ScreenFrame],
  templateUrl: './stockregister-report.html',
})
export default class StockregisterReport implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('StockregisterReport');
  private readonly itemField = viewChild.required(SuggestField);

  protected readonly minDate = '2016-06-12';
  protected readonly noProduct = NO_PRODUCT_FOUND;
  protected readonly storeTypes = STORE_TYPES;
  protected readonly stockReportGroup = new FormGroup({
    project: new FormControl<number | null>(null),
    productType: requiredControl<number>(),
    itemName: suggestControl<ProductSearchRow>(Validators.required),
    fromDate: textControl(Validators.required),
    toDate: textControl(Validators.required),
    type: new FormControl(MAIN_STORE, { nonNullable: true }),
  });
  private readonly fields = this.stockReportGroup.controls;
  /**
   * Works on the form's own control, so the project chosen there is the one that showStockReport
   * reads.
   */
  protected readonly project = new ProjectChoice({
    source: projectsOfPage('ReportMaterialStock.aspx', CloserType_Report),
    control: this.fields.project,
    first: ownProject,
  });
  private readonly types = loadable({ fetch: () => this.service.getProductType(), read: table<TypeRow> });
  protected readonly productTypies = choicesOf(this.types, 'Name', 'ID');
  /**
   * The type as a signal: the search filters its products by it and has to notice when it changes.
   * The plain value of the control would not tell.
   */
  private readonly productType = entered(this.fields.productType);
  /**
   * Given a type, the search offers only products whose ProductTypeID matches it. Both the form
   * group and the signal above must exist before this line runs.
   */
  protected readonly searchProducts = searchProduct(this.fields.itemName, this.productType);

  private readonly report = loadable({
    ...asReport<StockRegisterRow>(),
    // Takes its parameters from the service method, so a change of that method's signature shows
    // up as a type error where the report is loaded.
    fetch: (...asked: Parameters<StoreService['getStockRegisterreport']>) =>
      this.service.getStockRegisterreport(...asked),
  });
  protected readonly productStockDetails = this.report.part(({ rows }) => rows);

  constructor() {
    // Without this, figures would stay on the screen under a project, item or period they were not
    // asked for.
    clearOnChange(this.stockReportGroup, this.report);
  }

  ngOnInit() {
    // Setting values from code leaves the form pristine, so these defaults do not prevent the
    // focus further down.
    this.stockReportGroup.patchValue({ fromDate: today(), toDate: today() });
    void this.types.load();
    // The item field is focused only if the user has entered nothing by then.
    this.screen.after(FOCUS_AFTER, () => this.stockReportGroup.pristine && this.itemField().focus());
  }

  protected dropOtherType() {
    const product = this.fields.itemName.value?.row;
    // With an item of type 2 chosen and the type changed to 3, the item is emptied; an item of the
    // chosen type stays. Without a chosen row there is nothing to drop.
    if (product && !sameId(product.ProductTypeID, this.productType())) this.fields.itemName.reset();
    // Done whether or not the item stays, because what was suggested before belongs to the former
    // type.
    this.searchProducts.forget();
  }

  protected checkDateValidation() {
    const { fromDate, toDate } = this.fields;
    // The days are compared as text, which orders them rightly only while both are written year
    // first with two-digit months and days: '09' sorts before '10', but '9' would not. The same
    // day twice is accepted, and without an end day there is nothing to compare.
    if (!toDate.value || toDate.value >= fromDate.value) return;
    this.screen.toast(LARGER_FROM_DATE);
    // Both days are emptied, not just the one entered last, as either may be the wrong one.
    fromDate.reset();
    toDate.reset();
  }

  protected showStockReport() {
    // Stops where settle() answers false; the item's row is taken for granted further down.
    if (!this.itemField().settle()) return;
    const { project, productType, itemName, fromDate, toDate, type } = this.stockReportGroup.getRawValue();
    // The pattern writes month and day without a leading zero, so '05' goes out as '5'. The form
    // keeps its own spelling.
    const [from, to] = [fromDate, toDate].map((day) => dateText(day, 'yyyy-M-d'));
    // The former rows go before the new request starts, so they cannot be taken for its result.
    this.report.reset();
    const { UserID } = this.screen.user();
    // The arguments follow the order of the service method. The "!" on type and item rest on their
    // required validators and on settle() above.
    void this.report.load(project, productType!, from, to, itemName!.row!.ID, type, UserID);
  }

  protected readonly card = (row: StockRegisterRow): Cells => {
    // All figures of a row share its one unit, so the helper adds it to each of them.
    const quantity = (label: string, figure: FieldValue): Cell => ({
      width: 12,
      as: 'amount',
      label,
      text: words(figure, row.UOMName),
    });
    return [
      { width: 12, icon: 'cube', text: row.ProductCode },
      { width: 12, icon: 'document', text: row.ProductName, tone: 'strong' },
      quantity('Opening Stock :', row.OpeningQty),
      quantity('Recived Qty :', row.ReceivedQty),
      quantity('Issued Qty :', row.DispatchedQty),
      quantity('Closing Balance :', row.TotalQty),
      quantity('Cumulatively Received :', row.TotalReceivedQty),
      quantity('Cumulatively Issued :', row.TotalDispatchedQty),
    ];
  };
}
