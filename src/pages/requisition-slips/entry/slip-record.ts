import { momentOf } from '../../../core/dates';
import { RequisitionItemRecord, RequisitionSlipRecord, StoredSlip } from '../../../services/mris-service';
import { RequisitionItem } from './requisition-item';
import { CONTRACTOR, EMPLOYEE, SlipHead } from './slip-head';
import { isHired } from './slip-rules';

interface Saving {
  /** Nothing for a new slip. */
  slip: StoredSlip | undefined;
  ItemCategoryID: number;
  UserID: number;
}

/** What is posted of a slip. */
export function mrisModel(head: SlipHead, items: RequisitionItem[], saving: Saving): RequisitionSlipRecord {
  const { slip, ItemCategoryID, UserID } = saving;
  const form = head.requisitionFormGroup.getRawValue();
  const unpickedEmployee = head.fields.employee.dirty ? null : 0;
  return {
    ID: slip?.ID ?? 0,
    ProjectID: form.projectId!,
    SlipDate: slip ? form.slipDate : momentOf(form.slipDate, head.openedAt),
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
    ItemCategoryID,
    ItemDetails: items.map((item) => mrisDetailsModel(item, saving)),
    IsHiredEquipment: form.equipment?.row && isHired(form.equipment.text) ? 1 : 0,
  };
}

const mrisDetailsModel = (item: RequisitionItem, { slip, UserID }: Saving): RequisitionItemRecord => ({
  ID: item.ID ?? 0,
  SlipID: slip?.ID ?? 0,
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
  UserId: UserID,
});
