/*
 * Writes a new requisition slip or corrects a stored one, depending on whether editTransaction is
 * set. SlipHead holds the fields above the items, while itemsList holds the items, which the
 * MRISAddItem screen hands back over two topics. Saving checks the items, asks the user, lets him
 * choose the next approver, stores the slip and then passes it to that approver. The item category
 * follows the list and is part of what selects the approvers, so it must be updated with each item
 * added or removed.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { APPORVAL_STATUSID, MRIS_ENTITY_ID } from '../../../constants/identifiers';
import {
  ALREADY_ADDED,
  CANT_BE_SENT_LATER,
  DELETE_ITEM,
  DELETING_ITEM,
  SEND_AGAIN,
  SEND_ADDITIONS_AGAIN,
} from '../../../constants/texts/common';
import {
  APPROVING_MRIS,
  GETTING_NEXT_APPROVER,
  LOADING_MRIS,
  MRIS_SUBMITTED_SUCCESSFULLY,
  MRIS_UPDATED_SUCCESSFULLY,
  QUANTITY_UPDATED,
  SUBMITTING_MRIS_SLIP,
  UPDATING_MRIS_SLIP,
} from '../../../constants/texts/requisition-slips';
import { allOf, loadable } from '../../../core/loadable';
import { Questions } from '../../../core/questions';
import { isAboveZero, list, sameId } from '../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import {
  MRISService,
  RequisitionItemRow,
  RequisitionSlipRecord,
  StoredSlip,
} from '../../../services/mris-service';
import { namesNoPeople, NextApprover } from '../../../shared/approvals/next-approver';
import { words } from '../../../shared/cards/format';
import { Cells, detailLine, lineIfPresent } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { rowList, takeRows } from '../../../shared/forms/row-list';
import { saveFlow } from '../../../shared/forms/save-flow';
import { RequisitionItem, storedItem } from './requisition-item';
import { CONTRACTOR, EMPLOYEE, SlipHead } from './slip-head';
import { mrisModel } from './slip-record';
import { afterAdding, afterRemoving, NO_CATEGORY, quantityIn, shortage, StockRow } from './slip-rules';

/**
 * Compared with the StateID of a stored slip: a slip in this state is finished once its update is
 * stored, and is not passed on for approval.
 */
const DRAFT = 1;

declare module '../../../core/topics' {
  interface Topics {
    addMRISItem: [item: RequisitionItem];
    updateMRISItem: [item: RequisitionItem];
  }
}

/** Where site staff ask the store for material, and correct a slip of their own. */
@Component({
  selector: 'page-MaterialRequisitionSlip',
  imports: [FORM_PARTS, IonRadio, IonRadioGroup, LoadNotice],
  templateUrl: './material-requisition-slip.html',
})
export default class MaterialRequisitionSlip implements OnInit {
  private readonly service = inject(MRISService);
  private readonly screen = screenScope('MaterialRequisitionSlip');
  protected readonly flow = saveFlow(this.screen);

  readonly editTransaction = input<StoredSlip | undefined>();

  protected readonly issuedTo = { CONTRACTOR, EMPLOYEE };

  /**
   * Built in a field initializer because the look-ups inside it call inject. It has to come after
   * screen and editTransaction, which it takes as arguments.
   */
  protected readonly head = new SlipHead(this.screen.user(), this.editTransaction);
  protected readonly lookUps = this.head.lookUps;
  protected readonly storedItems = loadable({
    fetch: (slipId: number) => this.service.getMRISDetailsByID(slipId),
    read: list<RequisitionItemRow>,
    // Replaces the whole list, also with an empty one if no rows were read. storedItem turns
    // ProductID into ItemID, by which duplicates are found.
    arrived: (rows = []) => this.itemsList.set(rows.map(storedItem)),
    overlay: { text: LOADING_MRIS, ms: 3000 },
  });
  /** What a stored slip needs before an item is added or opened: its own ones, and the store that they come from. */
  protected readonly stored = allOf(this.lookUps.data, this.storedItems);
  /**
   * A new slip takes items at once. A stored one waits until its look-ups and its own items are
   * there: an item added earlier would be lost when the arriving rows replace the list.
   */
  protected readonly takesItems = computed(() => !this.editTransaction() || this.stored.hasArrived());
  protected readonly itemsList = rowList<RequisitionItem>(this.storedItems);
  /** What a store has of each of these items. */
  private readonly stock = loadable({
    // Sends one request per item, all in parallel. Promise.all keeps their order, so the stock at
    // position i belongs to the item at position i.
    fetch: (channelID: number, items: RequisitionItem[]) =>
      Promise.all(
        items.map(({ ItemID, UOMID }) => this.service.getAvailableQuantity(ItemID, UOMID!, channelID)),
      ),
    // One reply that gives no list spoils the whole result: of three replies read as rows,
    // undefined and rows, the outcome is undefined. A stock that is not known is thus not taken
    // for a quantity.
    read: (replies) => {
      const stocks = (replies as unknown[]).map((reply) => list<StockRow>(reply));
      return stocks.includes(undefined) ? undefined : stocks.map(quantityIn);
    },
  });
  private category = NO_CATEGORY;

  protected readonly saveButtonText = computed(() => (this.editTransaction() ? 'UPDATE' : 'SUBMIT'));

  ngOnInit() {
    // MRISAddItem offers an item on addMRISItem first and turns to updateMRISItem if it was
    // refused there. The boolean results of addItem and updateQuantity say whether the list took
    // the item.
    takeRows(this.screen, 'addMRISItem', (item: RequisitionItem) => this.addItem(item));
    takeRows(this.screen, 'updateMRISItem', (item: RequisitionItem) => this.updateQuantity(item));
    this.head.open();
    const slip = this.editTransaction();
    if (!slip) return;
    // The stored slip brings its own category, so one is known before its items have arrived.
    this.category = { ...NO_CATEGORY, itemCategory: slip.ItemCategoryID };
    void this.storedItems.load(slip.ID);
  }

  /** The items stay. What the other store has of them is read when the slip is sent. */
  protected changeProject() {
    this.head.filterData();
    // The known quantities belong to the former project's store. They are cleared here and read
    // again by checkStock before the slip is sent.
    this.itemsList.update((items) => items.map((item) => ({ ...item, AvailableQuantity: null })));
  }

  protected routeToAddItem() {
    this.screen.open('MRISAddItem', { channelID: this.lookUps.channelID() });
  }

  protected routeToAddItemWithReading(item: RequisitionItem, index: number) {
    // The item goes out as a copy, so that the other screen cannot change the listed row; a change
    // comes back over updateMRISItem.
    this.screen.open('MRISAddItem', {
      channelID: this.lookUps.channelID(),
      editItem: { ...item },
      index,
      UpdateItem: this.editTransaction() ? STORED_ROW : ADDED_ROW,
    });
  }

  protected async deleteItem(item: RequisitionItem) {
    if (!(await this.screen.get(Questions).confirm(DELETE_ITEM, DELETING_ITEM, 'OK'))) return;
    this.itemsList.remove(item);
    // Must follow the removal, as categories() reads the list that is left.
    this.category = afterRemoving(this.category, item.ItemCategoryID, this.categories());
  }

  /**
   * The order matters: every check, the question and the choice of an approver come before the
   * first write, so a save that ends in one of them leaves nothing stored on the server.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    const slip = this.editTransaction();
    if (slip) await this.flow.need(this.stored);
    this.flow.check(this.itemsList().length, 'Please add atleast One Item');
    // A project set by code, as SlipHead does with a preset or stored one, leaves the control
    // pristine; a choice by the user makes it dirty. Only then may items have been picked for
    // another store, since MRISAddItem has checked each against the store of its time.
    if (this.head.fields.projectId.dirty) await this.checkStock();
    await this.flow.ask(
      'Submit MRIS',
      `Are you sure to ${this.saveButtonText()} Material Requisition & Issue Slip ?`,
    );
    this.flow.check(this.category.itemCategory, 'Item Category not Available');
    // Built before the approver is chosen, because the request for approvers takes its project,
    // user and category from this record.
    const record = mrisModel(this.head, this.itemsList.posted(), {
      slip,
      ItemCategoryID: this.category.itemCategory!,
      UserID: this.screen.user().UserID,
    });
    const approver = await this.flow.chooseApprover({
      choosing: GETTING_NEXT_APPROVER,
      approvers: () =>
        this.service.getMRISApprovers(record.ProjectID, MRIS_ENTITY_ID, record.UserId, record.ItemCategoryID),
      nobody: namesNoPeople,
      onlyNobody: 'nobody comes next',
    });

    const slipId = await this.submitMRIS(record);
    // The slip's state as it was opened decides here, not a state that the server may have set
    // since.
    if (sameId(slip?.StateID, DRAFT)) {
      this.screen.toast(MRIS_UPDATED_SUCCESSFULLY);
      return this.flow.close();
    }
    // A slip that is closed opens again only to be read, unless it came back to be corrected.
    await this.flow.afterSave(
      () => this.changeMRISApproval(slipId, record, approver),
      slip ? undefined : CANT_BE_SENT_LATER,
    );
  });

  protected readonly card = (item: RequisitionItem): Cells => [
    { width: 12, icon: 'cube', text: item.ItemName, tone: 'strong' },
    lineIfPresent('Available', item.AvailableQuantity, words(item.AvailableQuantity, item.UOM)),
    detailLine('Required', words(item.RequiredQuantity, item.UOM)),
    item.Remarks != null && { width: 12, icon: 'create', text: item.Remarks },
  ];

  private addItem(item: RequisitionItem): boolean {
    if (this.positionOf(item) >= 0) {
      this.screen.toast(ALREADY_ADDED);
      return false;
    }
    // The item goes in before the category is worked out, so categories() already includes it.
    this.itemsList.put(item);
    this.category = afterAdding(this.category, this.categories());
    return true;
  }

  /** Of a listed item only the quantity can change. */
  private updateQuantity(item: RequisitionItem): boolean {
    // Takes the listed row and replaces its quantity alone, so its ID, RowState and remarks stay
    // whatever the form sent. The form gives text, which becomes a number here: "2.50" turns into
    // 2.5.
    const position = this.positionOf(item);
    if (position < 0) return false;
    const RequiredQuantity = Number(item.RequiredQuantity);
    this.itemsList.put({ ...this.itemsList()[position], RequiredQuantity }, position);
    this.screen.toast(QUANTITY_UPDATED);
    return true;
  }

  /** Where an item asks for more than the slip's store has now, the slip is not sent. */
  private async checkStock() {
    const items = this.itemsList();
    // The load is not awaited itself; need on the next line waits for its outcome, and the lines
    // after it rely on the rows being there.
    void this.stock.load(this.lookUps.channelID(), items);
    await this.flow.need(this.stock);
    // Written before the checks, so that the cards show the new stock of every item even if one of
    // them stops the save.
    this.itemsList.set(items.map((item, i) => ({ ...item, AvailableQuantity: this.stock.rows()[i] })));
    // The first item that is short ends the save and is pointed out by its card. CSS counts from
    // 1, so the item at index 2 is row-card:nth-of-type(3).
    items.forEach(({ RequiredQuantity }, i) => {
      const complaint = shortage(this.stock.rows()[i], RequiredQuantity);
      this.flow.check(!complaint, complaint, `row-card:nth-of-type(${i + 1})`);
    });
  }

  private positionOf({ ItemID }: RequisitionItem) {
    return this.itemsList().findIndex((listed) => sameId(listed.ItemID, ItemID));
  }

  private categories() {
    return this.itemsList().map((item) => item.ItemCategoryID);
  }

  /** Gives the slip's identifier. */
  private async submitMRIS(record: RequisitionSlipRecord): Promise<number> {
    // An update keeps the identifier that the record already has. For a new slip the reply is the
    // identifier, so it counts as done only if it is above zero.
    if (this.editTransaction()) {
      await this.flow.send(UPDATING_MRIS_SLIP, () => this.service.updateMaterialRequisition(record), {
        unanswered: SEND_ADDITIONS_AGAIN,
      });
      return record.ID;
    }
    const add = () => this.service.addMaterialRequisition(record);
    return Number(
      await this.flow.send(SUBMITTING_MRIS_SLIP, add, { isDone: isAboveZero, unanswered: SEND_AGAIN }),
    );
  }

  private async changeMRISApproval(slipId: number, record: RequisitionSlipRecord, approver: NextApprover) {
    await this.flow.send(APPROVING_MRIS, () =>
      this.service.updateMRISApprover(
        slipId,
        record.ProjectID,
        MRIS_ENTITY_ID,
        APPORVAL_STATUSID,
        null,
        record.UserId,
        approver.UserID,
      ),
    );
    // Comes after the awaited send, so the approver is not told of a slip that failed to reach
    // him.
    this.flow.notify(
      approver,
      'has filled Requisition Slip. Requisition Slip is waiting for your approval',
      'New Requisition Slip Approval',
    );
    this.screen.toast(MRIS_SUBMITTED_SUCCESSFULLY);
    // The pending list has this topic as its refreshTopic, so the slip's new state shows there.
    this.screen.publish('MRISApprovalsLoaded');
    this.flow.close();
  }
}
