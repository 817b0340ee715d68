/*
 * Lets the user fill in one item of an indent and hands the finished row back to the calling form;
 * nothing is saved here. Picking an item loads its units, and their arrival fills in the usual
 * unit and asks for the stock. An opened row goes through the same path, but its own unit and
 * stock take precedence as long as its item is kept. Adding waits for details and stock where the
 * row does not already know them, then builds the row from the form and these results.
 */
import { Component, computed, effect, inject, input, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { LOADING_WAIT } from '../../../../constants/texts/common';
import { loadable } from '../../../../core/loadable';
import { isOne, list, sameId, table, tableIfAny } from '../../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../../core/row-state';
import { screenScope } from '../../../../core/screen-scope';
import { IndentItemRow, ProductRow } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { dateText } from '../../../../shared/cards/format';
import { LoadNotice } from '../../../../shared/cards/load-notice';
import { requiredControl, textControl, untypedControl } from '../../../../shared/fields/controls';
import { optionsOf, withStored } from '../../../../shared/fields/options';
import { suggestControl, suggestions } from '../../../../shared/fields/suggestions';
import { entered, fillForm } from '../../../../shared/forms/entered';
import { FORM_PARTS } from '../../../../shared/forms/form-parts';
import { saveFlow } from '../../../../shared/forms/save-flow';
import { itemSearch } from '../../item-search';
import { IndentHeader } from './indent-model';

interface Equipment {
  ID: number;
  EquipmentName: string | null;
}

/**
 * IsDefault is typed unknown because its form is left to isOne, which tests it.
 */
interface Unit {
  UOMID: number;
  UOMShortName: string | null;
  IsDefault: unknown;
}

/** Builds or changes one item of an indent, and hands it to the indent's form. */
@Component({
  selector: 'page-AddIndentItem',
  imports: [FORM_PARTS, LoadNotice],
  templateUrl: './add-indent-item.html',
})
export default class AddIndentItem implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('AddIndentItem');
  protected readonly flow = saveFlow(this.screen);

  readonly IndentData = input.required<IndentHeader>();
  /**
   * Its presence separates changing from adding: it decides the row state and the fallback values
   * in row().
   */
  readonly Item = input<IndentItemRow | undefined>();
  /**
   * Goes back unchanged as the row's index, or as null when none was given.
   */
  readonly dataIndex = input<number | undefined>();

  /**
   * The quantity must be one to eight digits: 12345678 passes, while 1.5 and 123456789 fail. Zero
   * passes this pattern and is reported separately by asksForNothing.
   */
  protected readonly addItemgroup = new FormGroup({
    itemName: suggestControl<ProductRow>(Validators.required),
    specification: textControl(Validators.required),
    unit: requiredControl<number>(),
    requiredQty: textControl(Validators.required, Validators.pattern(/^\d{1,8}$/)),
    requiredOn: textControl(Validators.required),
    addItemRemark: untypedControl(),
    equipment: suggestControl<Equipment>(),
  });
  private readonly fields = this.addItemgroup.controls;
  private readonly form = entered(this.addItemgroup);
  private readonly hasName = computed(() => !!this.form().itemName);
  /** The item that was picked last. While its name is being changed, what was fetched for it is kept. */
  private readonly itemId = signal<number | undefined>(undefined);
  /** The opened row, as long as no other item is picked. */
  private readonly opened = computed(() =>
    sameId(this.Item()?.ProductID, this.itemId()) ? this.Item() : undefined,
  );
  /** What the opened row says of its item's stock, which holds for its unit. */
  private readonly ownStock = computed(() =>
    sameId(this.opened()?.UOMID, this.form().unit) ? this.opened()?.AvailableQuantity : undefined,
  );
  private readonly projectId = computed(() => this.IndentData().projectId ?? 0);

  protected readonly items = loadable({
    fetch: () =>
      this.service.getIndentItem(this.IndentData().indentType ?? 1, this.IndentData().indentCatagory ?? 0),
    read: table<ProductRow>,
  });
  protected readonly equipments = loadable({
    fetch: () => this.service.getEquipmentsForMaterialIndent(this.projectId()),
    read: list<Equipment>,
  });
  /**
   * One reply carries two tables: the units, and in Table1 the secondary category, of which the
   * first row counts.
   */
  protected readonly itemDetails = loadable({
    fetch: (itemId: number) => this.service.getUOMofItem(itemId),
    read: (reply: unknown) => ({
      units: table<Unit>(reply) ?? [],
      secondary: table<{ SecondaryCategoryID: number | null }>(reply, 'Table1')?.at(0),
    }),
    overlay: LOADING_WAIT,
    // With several default units the last one wins: of units 3 and 7, both marked, 7 is set. A
    // unit that is already there stays, which protects that of an opened row. The stock is asked
    // for last, since it needs the unit.
    arrived: (details) => {
      const usual = details?.units.filter(({ IsDefault }) => isOne(IsDefault)).at(-1);
      if (usual && !this.fields.unit.value) this.fields.unit.setValue(usual.UOMID);
      this.getAvailabelQuantity();
    },
  });
  protected readonly stock = loadable({
    fetch: (itemId: number, unitId: number) => {
      // Cuts off the time before formatting, so no time zone can shift the day. Month 03 and day
      // 05 are sent as 3 and 5, and a header without a date sends the word null.
      const day = dateText(this.IndentData().indentDate?.slice(0, 10), 'yyyy-M-d');
      return this.service.getAvailabelQuantityForIndent(itemId, unitId, this.projectId(), day || 'null');
    },
    read: (reply) => tableIfAny<{ AvailableQuantity: number | null }>(reply) ?? [],
  });

  protected readonly getItem = itemSearch(this.fields.itemName, { rows: this.items, from: 2 });
  /**
   * Equipment may be typed without picking one; row() then keeps the text and has no ID from it.
   */
  protected readonly getEquipment = suggestions(this.equipments, 'EquipmentName', {
    from: 1,
    unpicked: 'stands',
  });
  /**
   * Combines the fetched units with the opened row's own, so that row's unit can be found even if
   * the details did not load.
   */
  protected readonly units = withStored(
    this.itemDetails.part(({ units }) => optionsOf(units, 'UOMShortName', 'UOMID')),
    this.opened,
    'UnitName',
    'UOMID',
  );
  /** Only a picked item has one. */
  protected readonly unit = computed(() =>
    this.units.rows().find(({ value }) => sameId(value, this.form().unit)),
  );
  /**
   * Without a picked item this is 0. Otherwise the fetched figure comes first, then the opened
   * row's, then 0. A fetched null with 40 on the row gives 40, but a fetched 0 stays 0.
   */
  protected readonly availableQuantity = computed(() =>
    this.form().itemName?.row ? (this.stock.rows().at(0)?.AvailableQuantity ?? this.ownStock() ?? 0) : 0,
  );
  /**
   * True for 0 or 000, false for 10.
   */
  protected readonly asksForNothing = computed(() => /^0{1,8}$/.test(this.form().requiredQty));

  constructor() {
    // Angular leaves a disabled control out of validation, so the unit is not demanded until there
    // is a name.
    effect(() => this.fields.unit[this.hasName() ? 'enable' : 'disable']());
  }

  ngOnInit() {
    const item = this.Item();
    // Fills the form first, so that the opened row's unit is in place before its details arrive.
    if (item) this.editDetails(item);
    void this.items.load();
    void this.equipments.load();
  }

  /** The same item, picked again, keeps its unit. */
  protected getItemName({ ID }: Pick<ProductRow, 'ID'>) {
    // Returning early keeps the unit and stock already there and avoids a second request.
    if (sameId(ID, this.itemId())) return;
    // Must come before opened() is read below, because that compares the opened row with this id.
    // Another item makes opened() undefined, which empties the unit and lets arrived choose the
    // usual one.
    this.itemId.set(ID);
    // An opened row keeps its unit, whichever is the item's usual one.
    this.fields.unit.setValue(this.opened()?.UOMID ?? null);
    // Drops the previous item's stock, so it cannot be shown or handed back for the new item.
    this.stock.reset();
    void this.itemDetails.load(ID);
  }

  protected getAvailabelQuantity() {
    const [itemId, unit] = [this.itemId(), this.unit()];
    // Does nothing until both item and unit are known, so it may be called at any stage.
    if (itemId && unit) void this.stock.load(itemId, unit.value);
  }

  /** Without a connection an opened row can still be changed: it keeps what it knows of its item. */
  protected readonly addItem = this.flow.action(async () => {
    // ownStock is undefined for a new item, another item or another unit. An opened row in unit 4
    // needs no request, but changed to unit 9 it does. A stored 0 counts as known.
    if (this.ownStock() === undefined) await this.flow.need(this.itemDetails);
    // An item that was typed in full may have no usual unit.
    if (!this.unit()) return this.flow.showGap();
    // Asked again after the details, because their arrival may have set the unit on which ownStock
    // depends.
    if (this.ownStock() === undefined) await this.flow.need(this.stock);
    this.flow.handBack('addIndentItem', this.row());
  });

  private editDetails(item: IndentItemRow) {
    const { ProductID, ProductName, EquipmentID, EquipmentName } = item;
    // An ID of 0 still counts as equipment; just null and undefined mean none. A name without an
    // ID is kept below as text without a row.
    const equipment = EquipmentID == null ? undefined : { ID: EquipmentID, EquipmentName };
    fillForm(this.addItemgroup, {
      itemName: { text: ProductName ?? '', row: { ID: ProductID, ProductName } },
      specification: item.Specification ?? '',
      unit: item.UOMID,
      requiredQty: String(item.RequiredQuantity ?? ''),
      requiredOn: item.RequiredOn ?? '',
      addItemRemark: item.Remarks,
      equipment: equipment || EquipmentName ? { text: EquipmentName ?? '', row: equipment } : null,
    });
    // Comes after the form is filled, since it sets the unit again from the opened row and starts
    // loading the details.
    this.getItemName({ ID: ProductID });
  }

  /**
   * Expects a picked item and a found unit; the non-null assertions rely on it, and addItem checks
   * the unit beforehand. An untouched quantity is returned as stored, so a number 5 does not
   * become the text "5". The secondary category falls back from the fetched details to the opened
   * row, then to 0. Without equipment, a new item gets an undefined EquipmentID, whereas an opened
   * one gets null.
   */
  private row(): IndentItemRow {
    const { itemName, specification, requiredQty, requiredOn, addItemRemark, equipment } = this.form();
    const item = this.Item();
    return {
      index: this.dataIndex() ?? null,
      ID: '',
      MaterialPurchaseIndentID: 0,
      ProductID: itemName!.row!.ID,
      ProductName: itemName!.text,
      SecondaryCategoryID:
        this.itemDetails.value()?.secondary?.SecondaryCategoryID ?? this.opened()?.SecondaryCategoryID ?? 0,
      Specification: specification,
      MakeName: '',
      UOMID: this.unit()!.value,
      UnitName: this.unit()!.label,
      AvailableQuantity: this.availableQuantity(),
      RequiredQuantity: item && this.fields.requiredQty.pristine ? item.RequiredQuantity : requiredQty,
      ReceivedQuantity: 0,
      RequiredOn: requiredOn,
      Remarks: addItemRemark,
      EquipmentName: equipment?.text ?? null,
      // A stored item that needs none has null.
      EquipmentID: equipment?.row?.ID ?? (item && null),
      EntityID: 0,
      RowState: item ? STORED_ROW : ADDED_ROW,
      UserId: this.screen.user().UserID,
    };
  }
}
