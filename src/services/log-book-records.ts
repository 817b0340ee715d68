import { Flag, Id } from '../core/records';

export interface EquipmentCategoryRow {
  ID: number;
  CategoryName: string;
}

export interface EquipmentRow {
  ID: number;
  EquipmentName: string | null;
}

export interface OperatorRow {
  ID: number;
  EmployeeName: string | null;
}

export interface ReadingTypeRow {
  ID: number;
  Name: string;
}

export interface UnitRow {
  ID: number;
  UOMName: string;
}

export interface WorkDescriptionRow {
  id: number;
  Description: string | null;
}

/** A kind of repair or maintenance. */
export interface RMTypeRow {
  ID: number;
  Name: string;
}

export interface BreakdownReasonRow {
  ID: number;
  Reason: string;
}

export interface EquipmentSubPartRow {
  ID: number;
  SubPartName: string;
}

/** A number as the server has it, or as it was typed. */
type Figure = number | string | null;

export interface LogBookListRow {
  ID: number;
  ProjectID: number;
  EntityID: Id;
  /** The creator's `UserID`. */
  CreatedBy: Id;
  StateID: number;
  LogBookCode: string | null;
  LogBookDate: string | null;
  EquipmentName: string | null;
  CategoryName: string | null;
}

/** How a list names the log book that it opens. */
export interface LogBookReference {
  ProgramRowID: number;
  ProjectID: number;
  EntityID: Id;
  LogBookCode?: string;
}

/** A log book that waits for a decision. People are named by their user names. */
export interface PendingLogBook extends LogBookReference {
  ProjectName: string;
  TransactionCode: string;
  TransactionDate: string;
  CreatedBy: string;
  PendingApprovalFor: string;
}

export interface LogBookHeader {
  ID: number;
  LogBookCode: string | null;
  LogBookDate: string | null;
  StateID: number;
  ProjectID: number;
  ProjectName: string | null;
  EquipmentCategoryID: number;
  CategoryName: string | null;
  EquipmentID: number;
  EquipmentName: string | null;
  /** The day shift. */
  OperatorID: number | null;
  OperatorName: string | null;
  /** The night shift. */
  OperatorID2: number | null;
  OperatorName2: string | null;
  StartTimeForMobile: string | null;
  EndTimeForMobile: string | null;
  LunchHours: Figure;
  IdleHours: Figure;
  IsNoWorkDone: Flag | null;
  Remarks: string | null;
}

interface LogBookRow {
  /** None, or 0, until the server has the row. */
  ID?: number;
  Remarks?: string | null;
  RowState?: number | null;
  /** Its position in the form's list, on its way back from an editor. */
  index?: number;
}

export interface LogBookReadingRow extends LogBookRow {
  /** The reading type. */
  ReadingID: number;
  Name: string | null;
  Openning: Figure;
  Closing?: Figure;
}

/** The app shows and reads the pair "ForMobile", as "08:30", and posts the other one. */
export interface TimedRow extends LogBookRow {
  FromTime?: string | null;
  ToTime?: string | null;
  FromTimeForMobile?: string | null;
  ToTimeForMobile?: string | null;
}

export interface LogBookWorkRow extends TimedRow {
  Description?: string | null;
  DescriptionID?: number | null;
  WorkDownHours?: Figure;
  WorkDownMinutes?: Figure;
  MachineOutput?: Figure;
  /** The unit of the output. */
  ReadingID?: number | null;
  UOMShortName?: string | null;
  ProjectID?: number | null;
  ProjectName?: string | null;
  IsChanged?: boolean;
}

export interface LogBookBreakdownRow extends TimedRow {
  /** 1 for a breakdown, 2 for maintenance. */
  TypeID?: Id | null;
  TypeName?: string | null;
  ReasonID?: number | null;
  Reason?: string | null;
  SpentHours?: Figure;
  workingMinutes?: Figure;
  RMTypeID?: number | null;
  RMTypeName?: string | null;
  ReadingID?: number | null;
  ReadingType?: string | null;
  Reading?: Figure;
  SubPartID?: number | null;
  SubPartName?: string | null;
}

/** A log book as it is posted, new or changed. What is undefined is left out of the body. */
export interface OperatorLogModel {
  ID: number;
  /** 0 for a new log book: the server numbers it. */
  LogBookCode?: Id;
  EquipmentCategoryID: number | null;
  LogBookDate: string | null;
  ProjectID: number;
  EquipmentID: number | null;
  StartTime: string | null;
  EndTime: string | null;
  Remarks: string | null;
  StateID: 2;
  EntityID: number;
  IdleHours: string | null;
  LunchHours: Figure;
  OperatorID: number | null;
  OperatorID2: number | null;
  IsNoWorkDone: boolean;
  /** 1 keeps it as a draft, 3 sends it for approval. */
  ApprovalStates: number;
  UserID: number;
  OldEntity: Record<string, never>;
  readingCapturingDetails: object[];
  workDescriptionDetails?: object[];
  inHouseDetails: [];
  breakDownDetails: object[];
}
