/*
 * Asks what the projects hold of one product in the chosen type of store, and shows all rows as a
 * single card with their total. The form feeds getProductDetails, which loads the report, and the
 * card list draws what is derived from that report. A change in the form clears the report, since
 * the card mixes the reported figures with the item's text from the form.
 */
import { Component, inject, OnInit, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { NO_PRODUCT_FOUND } from '../../../constants/texts/stores';
import { loadable } from '../../../core/loadable';
import { numberOrZero } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { StoreService } from '../../../services/store-service';
import { CardList } from '../../../shared/cards/card-list';
import { decimal, FieldValue, words } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { SuggestField } from '../../../shared/fields/suggest-field';
import { suggestControl } from '../../../shared/fields/suggestions';
import { clearOnChange } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import {
  asReport,
  FOCUS_AFTER,
  MAIN_STORE,
  ProductSearchRow,
  searchProduct,
  STORE_TYPES,
} from './stock-report';

type ProductStockRow = Record<'ProjectName' | 'ProductCode' | 'Quantity' | 'Unit', FieldValue>;

/** What each project holds of one product, and all of them together. */
@Component({
  selector: 'page-masterStockRegister',
  imports: [FORM_PARTS, CardList, ScreenFrame],
  template: `
    <screen-frame title="Master Stock Register">
      <div class="form-fields" [formGroup]="masterStockReportGroup">
        <suggest-field
          label="Item Name"
          formControlName="itemName"
          [nothing]="noProduct"
          [suggest]="searchProducts"
        />
        <choice-field label="Select Store Type" formControlName="type" [choices]="storeTypes" />
        <ion-button
          expand="block"
          [disabled]="masterStockReportGroup.invalid || !searchProducts.source.hasArrived()"
          (click)="getProductDetails()"
          >Preview</ion-button
        >
      </div>
      <card-list [rows]="ProductDetail" [card]="card" emptyText="Data Not Found." />
    </screen-frame>
  `,
})
export default class MasterStockRegister implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('MasterStockRegister');
  /**
   * Available only once the view exists, so it is used in the delayed focus and on a click, not in
   * the constructor.
   */
  private readonly itemField = viewChild.required(SuggestField);

  protected readonly noProduct = NO_PRODUCT_FOUND;
  protected readonly storeTypes = STORE_TYPES;
  protected readonly masterStockReportGroup = new FormGroup({
    itemName: suggestControl<ProductSearchRow>(Validators.required),
    type: new FormControl(MAIN_STORE, { nonNullable: true }),
  });
  /**
   * Without a type as second argument, products of all types are offered. The line must stay below
   * the form group, whose control it reads during construction.
   */
  protected readonly searchProducts = searchProduct(this.masterStockReportGroup.controls.itemName);

  private readonly report = loadable({
    ...asReport<ProductStockRow>(),
    // The spread supplies how the reply is read and announced. The parameters here are what load()
    // has to be given, in this order.
    fetch: (productId: number, storeType: number) =>
      this.service.getSearchProductDetail(this.screen.user().UserID, productId, storeType),
  });
  /** All rows make one card. */
  protected readonly ProductDetail = this.report.part(({ rows }) => (rows.length ? [rows] : []));

  constructor() {
    // Keeps the item's text and the figures on the card about the same product: without it, a
    // newly chosen item would head the former item's quantities.
    clearOnChange(this.masterStockReportGroup, this.report);
  }

  ngOnInit() {
    // The delay is 1000 ms. By then the user may already have entered something, and the focus
    // must not be pulled away; pristine is false from the first entry on.
    this.screen.after(FOCUS_AFTER, () => this.masterStockReportGroup.pristine && this.itemField().focus());
  }

  protected getProductDetails() {
    // Nothing is asked while settle() answers false. Past this line the item is taken to have a
    // row, which the two "!" below rely on.
    if (!this.itemField().settle()) return;
    const { itemName, type } = this.masterStockReportGroup.getRawValue();
    // Comes before load(), so the former figures do not stand while the new ones are on their way.
    this.report.reset();
    void this.report.load(itemName!.row!.ID, type);
  }

  protected readonly card = (rows: ProductStockRow[]): Cells => {
    // Needs at least one row; ProductDetail sees to that by making no group from an empty table.
    // Code and unit of the first row stand for all of them, as the request was for one product.
    const [{ ProductCode, Unit }] = rows;
    // A quantity that is no number counts as 0 instead of spoiling the sum. Quantities of 2.5 and
    // 4 add up to 6.5, which the format '1.2-2' writes with exactly two decimals, as 6.50.
    const totalQuantity = rows.reduce((sum, row) => sum + numberOrZero(row.Quantity), 0);
    return [
      { width: 12, icon: 'cube', text: ProductCode },
      { width: 12, icon: 'document', text: this.masterStockReportGroup.value.itemName?.text, tone: 'strong' },
      ...rows.map((row) => ({
        width: 12,
        label: words(row.ProjectName, ':'),
        text: words(row.Quantity, row.Unit),
        as: 'amount' as const,
      })),
      {
        width: 12,
        label: 'Total Quantity',
        text: words(decimal(totalQuantity, '1.2-2'), Unit),
        as: 'main amount',
      },
    ];
  };
}
