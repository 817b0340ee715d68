import { Flag, Id } from '../core/records';

/** Hours and minutes joined by a point or a colon: "1.15" is 75 minutes. As a number, 1.3 is 90. */
export type Hours = string | number;

/** A slip as it is posted. */
export interface LabourSlipRecord {
  ID: number;
  CompanyID: number;
  ProjectID: number;
  LocationID: 1;
  FinancialYearID: 22;
  DDLSlipCode: null;
  Remarks: string | null;
  SlipDate: string | null;
  SlipNumber: Id | null;
  PartyID: number | null;
  IsNewParty: Flag;
  StateID: number;
  EntityID: number;
  /** The issued range that the number belongs to; 0 in an update. */
  DPRSlipIssueID: number;
  NewParty?: string;
  DocumentName: string | null;
  DocumentContentType: string | null;
  DocumentPath?: string | null;
  DocumentContent: 0;
  ApprovalStatusID: number;
  UserId: number;
  IsDisapproved: 0;
  TotalMins: number;
  LabourSlipDetails: LabourSlipDetailRecord[];
}

export interface LabourSlipDetailRecord {
  ID: number;
  DDLSlipID: number;
  LabourCategoryTypeID: number | null;
  FromTime: string | 0;
  NumOfLabour: string | number;
  TOTime: string | 0;
  ActionedBy: number;
  ActivityDetails: string | null;
  LunchHour: Hours;
  WorkingHours: Hours;
  WorkLocationID: number;
  ActivityCategoryID: number;
  UOMID: number;
  Quantity: string | number;
  Remarks: string | null;
  DebitPartyID: number;
  TranType: 'string';
  IsLumSumWork: Flag | null;
  RowState: number;
  UserId: number;
}

/** A saved row. It comes back under other names than it was posted with. */
export interface StoredSlipDetailRow {
  /** The slip's. */
  id: number;
  DetailID: number;
  LabourTypeID: number | null;
  LabourCategoryFullName: string | null;
  NumOfLabour: string | number | null;
  FromTime: string | null;
  TOTime: string | null;
  LunchHour: Hours | null;
  WorkingHours: Hours | null;
  LocationID: number | null;
  Locationname: string | null;
  ActivityCategoryID: number | null;
  itemcategoryname: string | null;
  ActivityDetails: string | null;
  UOMID: number | null;
  UOMShortName: string | null;
  Quantity: string | number | null;
  DebitTo: string | null;
  DebitPartyID: number | null;
  dtlremarks: string | null;
  IsLumSumWork: Flag | null;
  /** These two are the slip's own, and are read from its first row. */
  IsNewParty: Flag | null;
  Remarks: string | null;
}

/** What both lists know of a slip. */
interface SlipHead {
  ProjectID: number;
  ProjectName: string | null;
  EntityID?: number | null;
  TransactionCode: string | null;
  TransactionDate: string | null;
  SlipNo: Id | null;
  /** 0 for a new party. */
  PartyID: number | null;
  PartyName: string | null;
  StateID: Id | null;
  /** A user name. */
  PendingApprovalFor: string | null;
  DocumentPath: string | null;
  DocumentName: string | null;
}

/** A slip in the list of its project. */
export interface LabourSlipRow extends SlipHead {
  ID: number;
  IsNewparty: Flag | null;
  StatusName: string | null;
  OwnerName: string | null;
  /** A `UserID`. */
  CreatedBy: number | null;
}

/** A slip that waits for the user. */
export interface PendingApproval extends SlipHead {
  ProgramRowID: number;
  TotalWorkingHours: Hours | null;
  /** A user name. */
  CreatedBy: string | null;
}

/** A slip as either list hands it to the form or to the detail. */
export type StoredSlip = PendingApproval | (LabourSlipRow & { ProgramRowID: number });

/** Paper slips that were issued to a project: "100-200", both ends included. */
export interface SlipRangeRow {
  ID?: number;
  Range: string | null;
}

/** A party's manpower in the daily progress report of one day. */
export interface DPRManpowerRow {
  TotalManpower: number | null;
  Skilled: number | null;
  UnSkilled: number | null;
  Mat: number | null;
}

export interface LabourCategoryRow {
  ID: number | null;
  CategoryFullName?: string | null;
  /** How a saved row names it. */
  LabourCategoryFullName?: string | null;
}

export interface LabourLocationRow {
  ID: number | null;
  LocationName: string | null;
}

export interface ItemCategoryRow {
  ID: number;
  ItemCategoryName: string | null;
}

export interface LabourUnitRow {
  ID: number;
  UOMShortName: string | null;
}
