/*
 * Lets a user write or correct an indent, saves it and, unless it is a draft, passes it to an
 * approver. Items arrive through the `addIndentItem` topic and go into `listOfItems`, which
 * `IndentHead` shares. The three actions check the items before `save` builds and sends the model;
 * `submit` and `updateIndent` then continue with `changeIndentApproval`, while `saveDraft` closes
 * the page. Whether `EditTransaction` is set decides between adding and updating.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import {
  APPORVAL_STATUSID,
  AWAITINGAPPORVAL_STATUSID,
  DRAFT_STATUSID,
} from '../../../../constants/identifiers';
import {
  ADD_ATLEAST_ONE_ITEM,
  DELETE_ITEM,
  DELETE_ITEM_PROMPT,
  ITEM_ALREADY_ADDED,
  PLEASE_UPLOAD_ALL_IMAGES,
  PLEASE_WAIT,
  SEND_AGAIN,
  SEND_ADDITIONS_AGAIN,
} from '../../../../constants/texts/common';
import {
  APPROVING_INDENT_WAIT,
  INDENT_SAVED_SUCCESSFULLY,
  MATERIAL_INDENT_SAVED_SUCCESSFULLY,
  SAVING_MATERIAL_INDENT,
  SUBMIT_MIP,
  SUBMIT_MIP_HEAD,
} from '../../../../constants/texts/stores';
import { loadable } from '../../../../core/loadable';
import { path } from '../../../../core/path';
import { Questions } from '../../../../core/questions';
import { isAboveZero, sameId, table, UnusableReply } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import {
  IndentDetailRow,
  IndentItemRow,
  IndentListRow,
  StoredIndent,
} from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { fullDate, words } from '../../../../shared/cards/format';
import { Cells } from '../../../../shared/cards/info-cells';
import { LoadNotice } from '../../../../shared/cards/load-notice';
import { Attachment } from '../../../../shared/files/attachment';
import { FilePicture } from '../../../../shared/files/file-picture';
import { SingleAttachment } from '../../../../shared/files/single-attachment';
import { FORM_PARTS } from '../../../../shared/forms/form-parts';
import { rowList, takeRows } from '../../../../shared/forms/row-list';
import { saveFlow } from '../../../../shared/forms/save-flow';
import { ProjectSelect } from '../../../../shared/projects/project-select';
import { namesNobody } from '../indent-rules';
import { IndentHead } from './indent-head';
import { createIndentModel, FIRST_EDITION, nextEdition, storedItem } from './indent-model';

/**
 * Declaration merging adds the topic to `Topics`, so its payload is typed as a single item row
 * wherever topics are used.
 */
declare module '../../../../core/topics' {
  interface Topics {
    addIndentItem: [item: IndentItemRow];
  }
}

/** Where an indent is written, or corrected by its creator, and sent on its way to the approvers. */
@Component({
  selector: 'page-materialIndentPurchase',
  imports: [FORM_PARTS, FilePicture, IonCheckbox, LoadNotice, ProjectSelect, SingleAttachment],
  templateUrl: './material-indent-purchase.html',
})
export default class MaterialIndentPurchase implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('MaterialIndentPurchase');
  protected readonly flow = saveFlow(this.screen);

  readonly EditTransaction = input<StoredIndent | undefined>();

  protected readonly document = new Attachment({
    action: path`Store/UploadIndentDocument`,
    pathOf: (fullPath) => fullPath,
  });
  protected readonly storedItems = loadable({
    fetch: (indentId: number) => this.service.getMIApprovalDetail(indentId),
    read: table<IndentDetailRow>,
    // The arrived rows replace the list, and no rows count as an empty one. Each row's position
    // becomes its `index`.
    arrived: (rows = [], indentId) =>
      this.listOfItems.set(rows.map((row, i) => storedItem(row, i, indentId, this.screen.user().UserID))),
  });
  /**
   * The order of these fields matters: the list is built on `storedItems`, and `head` in turn
   * receives the list.
   */
  protected readonly listOfItems = rowList<IndentItemRow>(this.storedItems);
  protected readonly head = new IndentHead(this.screen, this.listOfItems);
  /** Items join those that a stored indent has. */
  protected readonly takesItems = computed(() => !this.EditTransaction() || this.storedItems.hasArrived());

  /**
   * A new indent, or one without a `StateID`, counts as a draft.
   */
  protected readonly isDraft = computed(() =>
    sameId(this.EditTransaction()?.StateID ?? DRAFT_STATUSID, DRAFT_STATUSID),
  );

  /**
   * Inputs are not yet set while the class is constructed, so the indent is first read here.
   */
  ngOnInit() {
    takeRows(this.screen, 'addIndentItem', (item: IndentItemRow) => this.takeItem(item));
    const indent = this.EditTransaction();
    this.head.open(indent);
    if (indent) void this.storedItems.load(indent.ProgramRowID);
  }

  protected routeToAddItem() {
    // `getRawValue` includes disabled controls. The plain `value` would leave out the category
    // once items are listed, and also the project and type of a stored indent.
    this.screen.open('AddIndentItem', { IndentData: this.head.indentApplyGroup.getRawValue() });
  }

  protected editItem(Item: IndentItemRow, dataIndex: number) {
    this.screen.open('AddIndentItem', {
      IndentData: this.head.indentApplyGroup.getRawValue(),
      Item,
      dataIndex,
    });
  }

  protected async deleteItem(item: IndentItemRow) {
    if (await this.screen.get(Questions).confirm(DELETE_ITEM, DELETE_ITEM_PROMPT))
      this.listOfItems.remove(item);
  }

  /**
   * The steps are awaited one after another, so a rejected one keeps the rest from running: the
   * success toast and the closing come only after `save` has resolved.
   */
  protected readonly saveDraft = this.flow.action(async () => {
    await this.checkItems();
    await this.flow.ask(SUBMIT_MIP_HEAD, SUBMIT_MIP);
    await this.save(DRAFT_STATUSID);
    this.screen.toast(INDENT_SAVED_SUCCESSFULLY);
    this.flow.close();
  });

  protected readonly submit = this.flow.action(async () => {
    await this.checkItems();
    await this.flow.ask(SUBMIT_MIP_HEAD, SUBMIT_MIP);
    // A new indent has no id before it is saved, so the approval step works with the one that
    // `save` returns.
    const indentId = await this.save(AWAITINGAPPORVAL_STATUSID);
    await this.flow.afterSave(() => this.changeIndentApproval(indentId));
  });

  protected readonly updateIndent = this.flow.action(async () => {
    await this.checkItems();
    await this.save(AWAITINGAPPORVAL_STATUSID);
    // The indent already has its id here, so the answer of `save` is awaited but not used.
    await this.flow.afterSave(() => this.changeIndentApproval(this.EditTransaction()!.ProgramRowID));
  });

  /**
   * A condition that fails leaves a falsy entry in place of a cell. The available quantity is
   * compared with the empty string, so a quantity of 0 still gets its cell; the loose `!= null`
   * covers both null and undefined.
   */
  protected readonly card = (item: IndentItemRow): Cells => [
    { width: 12, icon: 'cube', text: item.ProductName, tone: 'strong' },
    { label: 'Req. Qty:', text: words(item.RequiredQuantity, item.UnitName) },
    item.AvailableQuantity !== '' && {
      label: 'Avb. Qty:',
      text: words(item.AvailableQuantity, item.UnitName),
    },
    { width: 12, icon: 'copy', text: item.Specification },
    { width: 12, icon: 'calendar', text: fullDate(item.RequiredOn) },
    item.Remarks && { width: 12, icon: 'create', text: item.Remarks },
    item.EquipmentID != null && { width: 12, icon: 'construct', text: item.EquipmentName },
  ];

  /** The item form closes either way. */
  private takeItem(item: IndentItemRow) {
    // Items are compared by product name, and the row at the item's own index is passed over so
    // that an edited item does not clash with itself. An item with index 2 clashes with a row 0 of
    // the same name, but not with row 2.
    const isListed = this.listOfItems().some(
      (row, i) => i !== item.index && row.ProductName === item.ProductName,
    );
    if (isListed) void this.screen.get(Questions).tell(ITEM_ALREADY_ADDED);
    else this.listOfItems.put(item, item.index);
  }

  private async checkItems() {
    // The stored rows are waited for before the count, because the list of a stored indent is
    // empty until they arrive.
    if (this.EditTransaction()) await this.flow.need(this.storedItems);
    this.flow.check(this.listOfItems().length, ADD_ATLEAST_ONE_ITEM);
  }

  /** Gives the server's answer, which a draft or a new indent goes by from then on. */
  private async save(status: number) {
    this.flow.check(this.document.state() !== 'picked', PLEASE_UPLOAD_ALL_IMAGES);
    const form = {
      ...this.head.indentApplyGroup.getRawValue(),
      items: this.listOfItems.posted(),
      file: this.document.stored(),
    };
    // The version is looked up at the moment of saving, so it follows the project's list as it
    // stands then and not as it was when the page opened.
    const edition = await this.screen.overlays.whileNeeded(SAVING_MATERIAL_INDENT, this.edition());
    const model = createIndentModel(status, edition, form, this.screen.user());
    const post = () =>
      this.EditTransaction()
        ? this.service.updateMaterialindentPurchase(model)
        : this.service.addMaterialindentPurchase(model);
    // A new draft passes no text for an unanswered request, and a new indent for approval passes
    // `SEND_AGAIN`. A stored indent passes `SEND_ADDITIONS_AGAIN` whatever its status.
    const unansweredNew = status === DRAFT_STATUSID ? undefined : SEND_AGAIN;
    const saving = this.flow.send(SAVING_MATERIAL_INDENT, post, {
      isDone: isAboveZero,
      unanswered: this.EditTransaction() ? SEND_ADDITIONS_AGAIN : unansweredNew,
    });
    // The answer may be text, so '12' becomes the number 12 before it serves as an id.
    return Number(await saving);
  }

  private async edition() {
    const indent = this.EditTransaction();
    if (!indent) return FIRST_EDITION;
    const reply = await this.service.getMaterialPurchaseindents(indent.ProjectID);
    const listed = table<IndentListRow>(reply);
    // An unusable reply must not pass for an empty list, which would quietly give version 2
    // whatever version the indent has. A list that is really empty is truthy and goes on to
    // `nextEdition`.
    if (!listed) throw new UnusableReply(reply);
    return nextEdition(indent.ProgramRowID, listed, indent.IndentCode);
  }

  /** The creator's own step, which hands the saved indent to its next approver. */
  private async changeIndentApproval(indentId: number) {
    const { UserID } = this.screen.user();
    // The request reads the first item's `SecondaryCategoryID`, so the list must not be empty; the
    // actions call `checkItems` before they get here. Items that came through `storedItem` carry 0
    // in that field.
    const approver = await this.flow.chooseApprover({
      choosing: PLEASE_WAIT,
      approvers: () =>
        this.service.getNextApproverForIndent(
          this.head.indentApplyGroup.getRawValue().projectId!,
          UserID,
          indentId,
          this.listOfItems()[0].SecondaryCategoryID,
        ),
      nobody: namesNobody,
      onlyNobody: 'nobody comes next',
      alert: { title: 'Approver', agree: 'OK', decline: 'cancel' },
    });
    // Toast, notification and closing wait for this call, so none of them happens if it rejects.
    await this.flow.send(APPROVING_INDENT_WAIT, () =>
      this.service.changeIndentApproval(indentId, APPORVAL_STATUSID, null, UserID, approver.UserID),
    );
    this.screen.toast(MATERIAL_INDENT_SAVED_SUCCESSFULLY);
    this.flow.notify(
      approver,
      'has filled Material Indent. Material Indent is waiting for your approval',
      'New Material Indent Approval',
    );
    this.screen.publish('ApprovalsDashboardLoaded');
    this.flow.close();
  }
}
