/*
 * Lets the user pick a product, shows what the store has of it and hands a finished item back to
 * the slip. A picked product starts a chain: its units are fetched, and the first unit starts the
 * fetch of its stock. Saving waits for both steps, compares the required quantity with the stock
 * and then offers the item to the slip. For an item that is being edited, the form is filled from
 * it and the product is locked.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { IonProgressBar } from '@ionic/angular/ion-progress-bar';
import { ALREADY_ADDED } from '../../../constants/texts/common';
import { LOADING_PRODUCTS, UPDATE_ITEM_ALERT } from '../../../constants/texts/requisition-slips';
import { loadable } from '../../../core/loadable';
import { LocalStore } from '../../../core/local-store';
import { list, table } from '../../../core/reply';
import { ADDED_ROW } from '../../../core/row-state';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { MRISService } from '../../../services/mris-service';
import { StoreService } from '../../../services/store-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import {
  requiredControl,
  textControl,
  untypedControl,
  upToTwoDecimals,
} from '../../../shared/fields/controls';
import { suggestFrom, suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { entered, fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { RequisitionItem } from './requisition-item';
import { quantityIn, shortage, StockRow } from './slip-rules';

interface Product {
  ID: number;
  ProductName: string | null;
  ProductCategoryID?: number | null;
}

const issueTypes = [
  { ID: 1, TypeName: 'Chargeable Basis' },
  { ID: 2, TypeName: 'Free Issue' },
  { ID: 3, TypeName: 'Returnable Issue' },
];

/** Builds one item of a requisition slip, within what the store holds, and hands it to the slip. */
@Component({
  selector: 'page-MRISAddItem',
  imports: [FORM_PARTS, IonProgressBar, LoadNotice],
  templateUrl: './mris-add-item.html',
})
export default class MRISAddItem implements OnInit {
  private readonly service = inject(MRISService);
  private readonly storeService = inject(StoreService);
  private readonly store = inject(LocalStore);
  private readonly screen = screenScope('MRISAddItem');
  protected readonly flow = saveFlow(this.screen);

  /** The store of the slip's project. */
  readonly channelID = input.required<number>();
  readonly editItem = input<RequisitionItem | undefined>();
  readonly index = input<number | undefined>();
  readonly UpdateItem = input<number | undefined>();

  protected readonly issueTypes = issueTypes.map((type) => ({ label: type.TypeName, value: type }));
  protected readonly addItemFormGroup = new FormGroup({
    item: suggestControl<Product>(),
    requiredQuantity: textControl(Validators.required, upToTwoDecimals),
    issueType: requiredControl<(typeof issueTypes)[number]>(),
    remarks: untypedControl(),
  });
  private readonly values = entered(this.addItemFormGroup);
  /** The phone keeps them; where the start of the app has not brought them, they are fetched now. */
  protected readonly products = loadable({
    // A kept list is used as it is, even an empty one; only null or undefined leads to the
    // request, whose reply must first go through table.
    fetch: async () =>
      this.store.get('ProductsForMRIS') ??
      table(await this.storeService.getProductsForMRIS(this.screen.user().UserID)),
    read: list<Product>,
    overlay: { text: LOADING_PRODUCTS, ms: 2000 },
  });
  /** The stock is asked for in the product's unit, so one follows the other. */
  protected readonly units = loadable({
    fetch: (productId: number) => this.service.getUOMByPro(productId),
    read: list<{ UOMID: number; UOMShortName: string | null }>,
    // Only the first unit counts. Without one no stock is asked for, unit() stays undefined and
    // the available quantity is 0.
    arrived: (units, productId) => {
      const unit = units?.at(0);
      if (unit) void this.stock.load(productId, unit.UOMID);
    },
  });
  protected readonly stock = loadable({
    // Takes the store from channelID, which the slip passed in when it opened this screen.
    fetch: (productId: number, uomId: number) =>
      this.service.getAvailableQuantity(productId, uomId, this.channelID()),
    read: list<StockRow>,
  });

  /** Only a picked product has one, and stock. */
  protected readonly unit = computed(() => (this.values().item?.row ? this.units.rows().at(0) : undefined));
  protected readonly availableQuantity = computed(() => (this.unit() ? quantityIn(this.stock.rows()) : 0));
  /**
   * Covers both steps of the chain, since the stock request starts only after the units have
   * arrived.
   */
  protected readonly searchLoaderVisible = computed(
    () => this.units.state() === 'loading' || this.stock.state() === 'loading',
  );

  private readonly allItems = suggestions(this.products, 'ProductName');
  private readonly usualItems = suggestions(
    () => list<Product>(this.store.get('localItems')),
    'ProductName',
    { from: 0, limit: Infinity },
  );
  /**
   * With fewer than two letters the usual items are searched, from two on all products: "c" looks
   * in the short list, "ce" in the full one.
   */
  protected readonly getItemName = suggestFrom(this.allItems, (text) =>
    text.length < 2 ? this.usualItems(text) : this.allItems(text),
  );

  ngOnInit() {
    void this.products.load();
    const item = this.editItem();
    if (item) this.fill(item);
  }

  protected getUOMByPro({ ID }: Product) {
    // The old stock goes first. Otherwise the former product's quantity would stand beside the new
    // product while its unit is loading.
    this.stock.reset();
    void this.units.load(ID);
  }

  /** The slip refuses a product that it already lists, an edited one too: then only its quantity can change. */
  protected readonly saveItem = this.flow.action(async () => {
    // Read with getRawValue because the product control is disabled for an edited item, and a
    // group's value leaves disabled controls out.
    if (this.addItemFormGroup.getRawValue().item?.row) await this.flow.need(this.units);
    // Must follow the wait for the units: before that, unit() is undefined and the stock has not
    // even been asked for.
    if (this.unit()) await this.flow.need(this.stock);
    const complaint = shortage(this.availableQuantity(), this.addItemFormGroup.value.requiredQuantity);
    this.flow.check(!complaint, complaint);
    const item = this.item();
    // If the slip takes the item as new, the work is done. If it refuses, because the product is
    // already listed, the user is asked before the quantity of that row is replaced.
    if (this.flow.handBack('addMRISItem', item)) return;
    await this.flow.ask(ALREADY_ADDED, UPDATE_ITEM_ALERT, 'YES', 'NO');
    this.flow.handBack('updateMRISItem', item);
  });

  private fill(item: RequisitionItem) {
    // The product is rebuilt from the item itself, so the form can be filled before the product
    // list has arrived.
    const product = { ID: item.ItemID, ProductName: item.ItemName, ProductCategoryID: item.ItemCategoryID };
    fillForm(this.addItemFormGroup, {
      item: { text: item.ItemName ?? '', row: product },
      requiredQuantity: String(item.RequiredQuantity ?? ''),
      issueType: withId(issueTypes, item.IssueTypeID) ?? null,
      remarks: item.Remarks ?? null,
    });
    // The slip finds the row to change by its ItemID, so another product here would miss it.
    // Disabling the control does not remove its value.
    this.addItemFormGroup.controls.item.disable();
    // Nothing is picked from the suggestions here, so the fetch of unit and stock is started
    // directly.
    this.getUOMByPro(product);
  }

  /** Only a picked product has stock, and only a valid form an enabled button. */
  private item(): RequisitionItem {
    const { item, requiredQuantity, issueType, remarks } = this.addItemFormGroup.getRawValue();
    const product = item!.row!;
    // The edited item is spread first, so fields that the form does not have, such as its ID,
    // survive while the rest is overwritten. The quantity stays text here.
    return {
      ...this.editItem(),
      index: this.index() ?? null,
      ItemName: product.ProductName,
      ItemID: product.ID,
      ItemCategoryID: product.ProductCategoryID,
      UOM: this.unit()!.UOMShortName,
      UOMID: this.unit()!.UOMID,
      AvailableQuantity: this.availableQuantity(),
      RequiredQuantity: requiredQuantity,
      IssueType: issueType!.TypeName,
      IssueTypeID: issueType!.ID,
      Remarks: remarks,
      RowState: this.UpdateItem() ?? ADDED_ROW,
    };
  }
}
