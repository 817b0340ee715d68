import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { Flag, Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { CommonService, ProjectRow } from './common-service';

/** A slip as it is posted, new or corrected. */
export interface RequisitionSlipRecord {
  ID: number;
  ProjectID: number;
  SlipDate: string;
  /** 0 for a new slip: the server numbers it. */
  SlipNumber: Id | null;
  /** The section. */
  BlockID: number | null;
  /** What the user knows as the location. */
  FloorID: number | null;
  ActivityID: number | null;
  ContractorID: number;
  EmployeeID: number | null;
  EquipmentID: number;
  MRISStatusID: 2;
  EntityID: 0;
  ActionedBy: number;
  Remarks: string | null;
  ApprovalStates: 2;
  UserId: number;
  ItemCategoryID: number;
  ItemDetails: RequisitionItemRecord[];
  IsHiredEquipment: number;
}

export interface RequisitionItemRecord {
  ID: number;
  SlipID: number;
  ProductID: number;
  AvailableQuantity: number | null;
  RequiredQuantity: number | string | null;
  IssuedQuantity: 0;
  ItemCategoryID?: number | null;
  /** The issue type: 1 chargeable, 2 free, 3 returnable. */
  TypeID: number | null;
  UOMID: number | null;
  Remarks: string | null;
  EntityID: 0;
  /** 2 for an item added on the phone, 4 for a stored one. */
  RowState: number;
  UserId: number;
}

interface OfProject {
  ID: number;
  ProjectID: number;
}

interface SectionRow extends OfProject {
  SectionName: string;
}

interface FloorRow extends OfProject {
  FloorName: string;
}

interface ActivityRow extends OfProject {
  ActivityName: string;
}

export interface EquipmentRow extends OfProject {
  EquipmentName: string;
}

interface RequisitionEmployeeRow extends OfProject {
  EmployeeName: string;
}

interface StoreChannelRow {
  ProjectID: number;
  ChannelID: number;
}

export interface PartyRow {
  ID: number;
  PartyName: string;
}

/** What a slip can name, for every project of the user at once. */
export interface RequisitionMasterData {
  Table: ProjectRow[];
  Table1: SectionRow[];
  Table2: FloorRow[];
  Table3: ActivityRow[];
  Table4: StoreChannelRow[];
  Table5: EquipmentRow[];
  Table6: RequisitionEmployeeRow[];
  Table7: PartyRow[];
}

/** What both lists tell of a stored slip: all that is needed to correct it. */
export interface StoredSlip {
  ID: number;
  SlipNumber: Id | null;
  SlipDate: string | null;
  CreatedDate: string | null;
  ProjectID: number;
  ProjectName: string | null;
  BlockID: number | null;
  SectionName: string | null;
  FloorID: number | null;
  FloorName: string | null;
  ActivityID: number | null;
  ActivityName: string | null;
  ContractorID: number | null;
  ContractorName: string | null;
  EmployeeID: number | null;
  EmployeeName: string | null;
  EquipmentID?: number | null;
  Remarks: string | null;
  ItemCategoryID: number | null;
  StateID: number | null;
}

/** A slip in the list of its project. */
export interface RequisitionSlipRow extends StoredSlip {
  AwaitingApproval: string | null;
  Creator: string | null;
  /** The creator's `UserID`. */
  CreatedBy: number | null;
  IsDisapproved: Flag | null;
}

/** A slip that waits for approval. */
export interface PendingSlip extends StoredSlip {
  EntityID: number;
  /** The creator's user name. */
  CreatedBy: string | null;
  /** The `UserID` of the approver whose turn it is. */
  PendingApprovalID: number | null;
  ProgramRowID?: number | null;
  TransactionCode?: string | null;
  TransactionDate?: string | null;
}

/** A stored item of a slip. */
export interface RequisitionItemRow {
  ID: number;
  ProductID: number;
  ProductName: string | null;
  ItemCategoryID: number | null;
  UOMID: number | null;
  UOMShortName: string | null;
  AvailableQuantity: number | null;
  RequiredQuantity: number | null;
  TypeID: number | null;
  Remarks: string | null;
}

/** Material requisition and issue slips. */
@Injectable({ providedIn: 'root' })
export class MRISService {
  private readonly common = inject(CommonService);
  private readonly server = inject(ServerClient);

  readonly disapproveMRIS = this.common.disapproveTransaction.bind(this.common);

  getLocationDetailsForProject(projectId: Id) {
    return this.server.get('fails', path`MRIS/GetLocationDetailsForProject/${projectId}`);
  }

  getEquipments(projectId: Id) {
    return this.server.get('fails', path`MRIS/GetEquipments/${projectId}`);
  }

  getEmployeesForMaterialSlip(projectId: Id) {
    return this.server.get('fails', path`MRIS/GetEmployeesForMaterialSlip/${projectId}`);
  }

  getChannelForMRIS(projectId: Id) {
    return this.server.get('fails', path`MRIS/GetChannelForMRIS/${projectId}`);
  }

  getUOMByPro(productId: Id) {
    return this.server.get('fails', path`MRIS/GetUOMByPro/${productId}`);
  }

  getAvailableQuantity(productId: Id, uomId: Id, channelId: Id) {
    return this.server.get('fails', path`MRIS/GetAvailableQuantity/${productId}/${uomId}/${channelId}`);
  }

  /** Answers the new slip's identifier. */
  addMaterialRequisition(record: RequisitionSlipRecord) {
    return this.server.post('fails', path`MRIS/AddMaterialRequisition/`, record);
  }

  updateMaterialRequisition(record: RequisitionSlipRecord) {
    return this.server.post('fails', path`MRIS/UpdateMaterialRequisition/`, record);
  }

  getMRISByProjectID(projectId: Id) {
    return this.server.get('wholeError', path`MRIS/GetMRIS/${projectId}`);
  }

  getMRISDetailsByID(slipId: Id) {
    return this.server.get('fails', path`MRIS/GetMRISDetailsByID/${slipId}`);
  }

  getMRISApprovers(projectId: Id, entityId: Id, userId: Id, itemCategoryId: Id | null) {
    return this.server.get(
      'fails',
      path`MRIS/GetNextMRISApprover/${projectId}/${entityId}/${userId}/${itemCategoryId}`,
    );
  }

  updateMRISApprover(
    transactionId: Id,
    projectId: Id,
    entityId: Id,
    approvalStatusId: number,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
  ) {
    return this.server.get(
      'fails',
      path`MRIS/ChangeApprovalStatus/${transactionId}/${projectId}/${entityId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}`,
    );
  }

  getMRISProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/MaterialRequisitionIssueSlip.aspx`,
    );
  }

  getPartyForMRIS() {
    return this.server.get('fails', path`MRIS/GetPartyForMRIS/`);
  }

  getMRISProjectData(userId: Id) {
    return this.server.get('fails', path`MRIS/GetMRISProjects/${userId}`);
  }
}
