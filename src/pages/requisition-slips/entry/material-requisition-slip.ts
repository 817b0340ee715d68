import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { APPORVAL_STATUSID, MRIS_ENTITY_ID } from '../../../constants/identifiers';
import { ALREADY_ADDED, DELETE_ITEM, DELETING_ITEM } from '../../../constants/texts/common';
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
import { momentOf, today } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { isAboveZero, list, sameId } from '../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import {
  MRISService,
  RequisitionItemRecord,
  RequisitionItemRow,
  RequisitionSlipRecord,
  StoredSlip,
} from '../../../services/mris-service';
import { namesNoPeople, NextApprover } from '../../../shared/approvals/next-approver';
import { words } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { requiredControl } from '../../../shared/fields/required-control';
import { fillUnlessChanged, suggestControl } from '../../../shared/fields/suggestions';
import { textControl, untypedControl } from '../../../shared/fields/text-control';
import { emptyUnlessOffered, entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { rowList, takeRows } from '../../../shared/forms/row-list';
import { saveFlow } from '../../../shared/forms/save-flow';
import { RequisitionItem, storedItem } from './requisition-item';
import { SlipLookUps } from './slip-look-ups';
import { afterAdding, afterRemoving, isHired, NO_CATEGORY } from './slip-rules';

const CONTRACTOR = 1;
const EMPLOYEE = 2;
const DRAFT = 1;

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
  protected readonly maxDate = today();
  private readonly openedAt = new Date();
  protected readonly requisitionFormGroup = new FormGroup({
    projectId: requiredControl<number>(this.screen.user().ProjectID),
    slipDate: textControl(Validators.required),
    section: requiredControl<number>(),
    floor: new FormControl<number | null>(null),
    activity: new FormControl<number | null>(null),
    issuedTo: new FormControl(CONTRACTOR),
    party: suggestControl<{ ID: number }>(),
    employee: suggestControl<{ ID: number }>(),
    equipment: suggestControl<{ ID: number }>(),
    remarks: untypedControl(),
  });
  protected readonly fields = this.requisitionFormGroup.controls;
  protected readonly lookUps = new SlipLookUps(entered(this.fields.projectId));
  protected readonly storedItems = loadable({
    fetch: (slipId: number) => this.service.getMRISDetailsByID(slipId),
    read: list<RequisitionItemRow>,
  });
  protected readonly itemsList = rowList<RequisitionItem>();
  private category = NO_CATEGORY;

  protected readonly saveButtonText = computed(() => (this.editTransaction() ? 'UPDATE' : 'SUBMIT'));

  ngOnInit() {
    takeRows(this.screen, 'addMRISItem', (item: RequisitionItem) => this.addItem(item));
    takeRows(this.screen, 'updateMRISItem', (item: RequisitionItem) => this.updateQuantity(item));
    const slip = this.editTransaction();
    if (slip) {
      const loads = Promise.all([this.editTransactionDetails(slip), this.editItemsList(slip)]);
      void this.screen.overlays.whileLoading({ text: LOADING_MRIS, ms: 3000 }, loads);
    } else {
      this.fields.slipDate.setValue(this.maxDate);
      void this.getProjects();
    }
  }

  /** The user has chosen another project. The items stay, with the stock that the former store had. */
  protected filterData() {
    const { section, floor, activity, employee, equipment } = this.fields;
    emptyUnlessOffered(section, this.lookUps.sections());
    emptyUnlessOffered(floor, this.lookUps.locations());
    emptyUnlessOffered(activity, this.lookUps.activities());
    if (employee.value?.row && !this.lookUps.has('Table6', employee.value.row)) employee.setValue(null);
    if (equipment.value?.row && !this.lookUps.has('Table5', equipment.value.row)) equipment.setValue(null);
  }

  protected routeToAddItem() {
    this.screen.open('MRISAddItem', { channelID: this.lookUps.channelID() });
  }

  protected routeToAddItemWithReading(item: RequisitionItem, index: number) {
    this.screen.open('MRISAddItem', {
      channelID: this.lookUps.channelID(),
      editItem: { ...item },
      index,
      UpdateItem: this.editTransaction() ? STORED_ROW : ADDED_ROW,
    });
  }

  protected async deleteItem(item: RequisitionItem) {
    if (!(await this.screen.overlays.confirm(DELETE_ITEM, DELETING_ITEM, 'OK'))) return;
    this.itemsList.remove(item);
    this.category = afterRemoving(this.category, item.ItemCategoryID, this.categories());
  }

  protected readonly saveAlert = this.flow.action(async () => {
    const slip = this.editTransaction();
    this.flow.check(!slip || (this.storedItems.hasArrived() && this.lookUps.data.hasArrived()));
    this.flow.check(this.itemsList().length, 'Please add atleast One Item');
    await this.flow.ask(
      'Submit MRIS',
      `Are you sure to ${this.saveButtonText()} Material Requisition & Issue Slip ?`,
    );
    this.flow.check(this.category.itemCategory, 'Item Category not Available');
    const record = this.mrisModel();
    const approver = await this.flow.chooseApprover({
      choosing: GETTING_NEXT_APPROVER,
      approvers: () =>
        this.service.getMRISApprovers(record.ProjectID, MRIS_ENTITY_ID, record.UserId, record.ItemCategoryID),
      nobody: namesNoPeople,
      onlyNobody: 'nobody comes next',
    });

    const slipId = await this.submitMRIS(record);
    if (sameId(slip?.StateID, DRAFT)) {
      this.screen.toast(MRIS_UPDATED_SUCCESSFULLY);
      return this.flow.close();
    }
    await this.flow.afterSave(() => this.changeMRISApproval(slipId, record, approver));
  });

  protected readonly card = (item: RequisitionItem): Cells => [
    { width: 12, icon: 'cube', text: item.ItemName, tone: 'strong' },
    detailLine('Available', words(item.AvailableQuantity, item.UOM)),
    detailLine('Required', words(item.RequiredQuantity, item.UOM)),
    item.Remarks != null && { width: 12, icon: 'create', text: item.Remarks },
  ];

  private async getProjects() {
    await this.lookUps.data.load(this.screen.user().UserID);
    const projects = this.lookUps.projects();
    if (projects.length === 1) this.fields.projectId.setValue(projects[0].value);
  }

  private async editTransactionDetails(slip: StoredSlip) {
    const { projectId, slipDate, section, floor, activity, party, employee, equipment } = this.fields;
    this.requisitionFormGroup.patchValue({
      projectId: slip.ProjectID,
      slipDate: slip.SlipDate ?? slip.CreatedDate ?? this.maxDate,
      section: slip.BlockID ?? null,
      floor: slip.FloorID ?? null,
      activity: slip.ActivityID ?? null,
      issuedTo: slip.EmployeeName == null ? CONTRACTOR : EMPLOYEE,
      remarks: slip.Remarks ?? null,
    });
    for (const field of [projectId, slipDate, section, floor, activity]) field.disable();
    this.category = { ...NO_CATEGORY, itemCategory: slip.ItemCategoryID };

    // Whom the look-up data no longer lists stays on the slip, under the name that the slip has for him.
    const fillNames = () => {
      const { lookUps } = this;
      fillUnlessChanged(
        party,
        slip.ContractorID,
        lookUps.partyName(slip.ContractorID) ?? slip.ContractorName,
      );
      fillUnlessChanged(
        employee,
        slip.EmployeeID,
        lookUps.employeeName(slip.EmployeeID) ?? slip.EmployeeName,
      );
      fillUnlessChanged(equipment, slip.EquipmentID, lookUps.equipmentName(slip.EquipmentID));
    };
    fillNames();
    await this.lookUps.data.load(this.screen.user().UserID);
    fillNames();
  }

  private async editItemsList(slip: StoredSlip) {
    await this.storedItems.load(slip.ID);
    this.itemsList.set(this.storedItems.rows().map(storedItem));
  }

  private addItem(item: RequisitionItem): boolean {
    if (this.positionOf(item) >= 0) {
      this.screen.toast(ALREADY_ADDED);
      return false;
    }
    this.itemsList.put(item);
    this.category = afterAdding(this.category, this.categories());
    return true;
  }

  /** Of a listed item only the quantity can change. */
  private updateQuantity(item: RequisitionItem): boolean {
    const position = this.positionOf(item);
    if (position < 0) return false;
    const RequiredQuantity = Number(item.RequiredQuantity);
    this.itemsList.put({ ...this.itemsList()[position], RequiredQuantity }, position);
    this.screen.toast(QUANTITY_UPDATED);
    return true;
  }

  private positionOf({ ItemID }: RequisitionItem) {
    return this.itemsList().findIndex((listed) => sameId(listed.ItemID, ItemID));
  }

  private categories() {
    return this.itemsList().map((item) => item.ItemCategoryID);
  }

  /** Gives the slip's identifier. */
  private async submitMRIS(record: RequisitionSlipRecord): Promise<number> {
    if (this.editTransaction()) {
      await this.flow.send(UPDATING_MRIS_SLIP, () => this.service.updateMaterialRequisition(record));
      return record.ID;
    }
    const add = () => this.service.addMaterialRequisition(record);
    return Number(await this.flow.send(SUBMITTING_MRIS_SLIP, add, { isDone: isAboveZero }));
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
    this.flow.notify(
      approver,
      'has filled Requisition Slip. Requisition Slip is waiting for your approval',
      'New Requisition Slip Approval',
    );
    this.screen.toast(MRIS_SUBMITTED_SUCCESSFULLY);
    this.screen.publish('MRISApprovalsLoaded');
    this.flow.close();
  }

  private mrisModel(): RequisitionSlipRecord {
    const slip = this.editTransaction();
    const { UserID } = this.screen.user();
    const form = this.requisitionFormGroup.getRawValue();
    const unpickedEmployee = this.fields.employee.dirty ? null : 0;
    return {
      ID: slip?.ID ?? 0,
      ProjectID: form.projectId!,
      SlipDate: slip ? form.slipDate : momentOf(form.slipDate, this.openedAt),
      SlipNumber: slip ? slip.SlipNumber : 0,
      BlockID: form.section,
      FloorID: form.floor,
      ActivityID: form.activity,
      ContractorID: form.issuedTo === CONTRACTOR ? (form.party?.row?.ID ?? 0) : 0,
      EmployeeID: form.issuedTo === EMPLOYEE ? (form.employee?.row?.ID ?? unpickedEmployee) : 0,
      EquipmentID: form.equipment?.row?.ID ?? 0,
      MRISStatusID: 2,
      EntityID: 0,
      ActionedBy: UserID,
      Remarks: form.remarks,
      ApprovalStates: 2,
      UserId: UserID,
      ItemCategoryID: this.category.itemCategory!,
      ItemDetails: this.itemsList().map((item) => this.mrisDetailsModel(item)),
      IsHiredEquipment: form.equipment?.row && isHired(form.equipment.text) ? 1 : 0,
    };
  }

  private mrisDetailsModel(item: RequisitionItem): RequisitionItemRecord {
    return {
      ID: item.ID ?? 0,
      SlipID: this.editTransaction()?.ID ?? 0,
      ProductID: item.ItemID,
      AvailableQuantity: item.AvailableQuantity,
      RequiredQuantity: item.RequiredQuantity,
      IssuedQuantity: 0,
      ItemCategoryID: item.ItemCategoryID,
      TypeID: item.IssueTypeID,
      UOMID: item.UOMID,
      Remarks: item.Remarks,
      EntityID: 0,
      RowState: item.RowState,
      UserId: this.screen.user().UserID,
    };
  }
}
