import { Flag } from '../core/records';

// What the safety side and the quality side have in common: `SafetyService` and `ISOService` carry the same records.

/** The side that a request or a record belongs to. */
export type FunctionID = typeof SAFETY | typeof QUALITY;
export const SAFETY = 3;
export const QUALITY = 2;

export interface ObservationTypeRow {
  ID: number;
  Name: string;
}

/** The observation type that finds no fault. */
export const GOOD_PRACTICE = 1;
/** The observation type of which the server makes a non-conformity. */
export const RAISES_NC = 2;

/** How far the non-conformity of an observation has come. */
export type ObservationNCRStatus = 'Open' | 'InProcess' | 'Close';

/** An amount as the server sends it, or as it was typed. */
export type Cost = number | string | null;

/** An observation in the list of its project. */
export interface SiteObservationRow {
  ID: number;
  SiteObservationCode: string | null;
  AuditDate: string | null;
  ProjectID: number;
  ActivityID: number | null;
  ActivityName: string | null;
  ProjectSectionID: number | null;
  SectionName: string | null;
  FloorID: number | null;
  FloorName: string | null;
  /** An employee, not a user. */
  ResponsiblePersonID1: number | null;
  ResponsiblePerson1: string | null;
  ResponsiblePersonID2?: number | null;
  ResponsiblePerson2?: string | null;
  ObservationTypeID: number | null;
  ObservationType: string | null;
  Observation: string | null;
  /** The violation: 1 an unsafe act, 2 an unsafe condition. */
  SafetyType?: number | null;
  /** 1 internal, 2 raised by the client. */
  NCRType?: number | null;
  NCRTypeName?: string | null;
  /** Hours. */
  ActionDuration: number | null;
  ActionTaken: string | null;
  NCCode?: string | null;
  NCRStatus: ObservationNCRStatus | null;
  ClosingDate?: string | null;
  ClosedRemarks?: string | null;
  IsClosed?: Flag | null;
  Creator: string | null;
  CompanyID: number;
  DocumentName?: string | null;
  DocumentContentType?: string | null;
  DocumentPath?: string | null;
  MaterialCost?: Cost;
  LabourCost?: Cost;
  ReworkCost?: Cost;
}

/** A stored photo of an observation or a non-conformity. */
export interface StoredDocumentRow {
  ID?: number | null;
  DocumentName: string | null;
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
}

/** A photo as it is posted; each record adds the name of its owner. */
export interface DocumentDetail extends Omit<StoredDocumentRow, 'ID'> {
  ID: number | 'string' | null;
  /** 2 added, 3 deleted, 4 unchanged. */
  RowState: number;
  UserID: number;
}

/** An observation as it is added, corrected or closed. The server changes nothing where a key is left out. */
export interface SiteObservationRecord {
  ID: number;
  FunctionID: FunctionID;
  ProjectID: number | null;
  AuditDate: string | null;
  ActivityID: number | null;
  ProjectSectionID: number | null;
  FloorID: number | null;
  ObservationTypeID: number | null;
  ResponsiblePersonID1: number | null;
  ResponsiblePersonID2?: number | null;
  Observation: string | null;
  DocumentName?: string | null;
  DocumentContentType?: string | null;
  DocumentPath?: string | null;
  SafetyTypeID?: number | null;
  NCRTypeID?: number | null;
  ActionDuration: number | null;
  MaterialCost?: Cost;
  LabourCost?: Cost;
  ReworkCost?: Cost;
  CompanyID: number;
  ClosedRemarks?: string | null;
  ActionTaken: string | null;
  IsClosed?: boolean;
  ApprovalState: 3;
  UserID: number;
  DocumentDetails: (DocumentDetail & { SiteObservationHeaderID: number })[];
}

export interface SiteObservationQCReportRow {
  ID: number;
  ProjectName: string | null;
  AuditDate: string | null;
  LastModifiedDate: string | null;
  ActivityName: string | null;
  SectionName: string | null;
  FloorName: string | null;
  ObservationType: string | null;
  Observation: string | null;
  ResponsiblePerson: string | null;
  Status: string | null;
  CreatedBy: string | null;
}

export interface ReportPhotoRow {
  SiteObservationID: number;
  FileName: string | null;
  FilePath: string | null;
}

/** A non-conformity in the list of its project, as the user who asks stands to it. */
export interface NonConformityRow {
  ID: number;
  ObservationNCRCode: string | null;
  AuditDate: string | null;
  AuditType: string | null;
  ActivityName: string | null;
  SectionName: string | null;
  FloorName: string | null;
  CheckListParameterName: string | null;
  Status: string | null;
  NcrStatus: ObservationNCRStatus | null;
  ActionDuration: number | null;
  IsCreator: Flag | null;
  IsResponsible: Flag | null;
  /** A single blank where there is none. */
  ClosingDate?: string | null;
}

/** What a non-conformity keeps under the same names on its way back. */
interface NonConformity {
  ID: number;
  ObservationNCRCode: string | null;
  AuditTypeID: number | null;
  ProjectID: number;
  DepartmentID: number | null;
  MonthID: number | null;
  Year: number | null;
  AuditDate: string | null;
  CheckListParameterName: string | null;
  ObservationTypeID: number | null;
  DescriptionOfNonConfirmity: string | null;
  RootCauseOfNonConfirmity: string | null;
  /** The root cause; 0 or null while there is none. */
  RCNID: number | null;
  CorrectiveActions: string | null;
  CorrectiveActionsTaken: string | null;
  MRRemarks: string | null;
  IsClosed: Flag | null;
}

/** A non-conformity as it is read. Its people are users, not employees. */
export interface NonConformityDetail extends NonConformity {
  AuditType: string | null;
  ProjectName: string | null;
  CheckListID: number | null;
  CheckListFor: string | null;
  ParameterID: number | null;
  ActivityName: string | null;
  SectionName: string | null;
  FloorName: string | null;
  ObservationTypeName: string | null;
  RootCause: string | null;
  NCCreatorID: number;
  NCCreator: string | null;
  Responsible1: number;
  Responsible2: number;
  ResponsiblePerson1: string | null;
  ResponsiblePerson2: string | null;
  /** On the safety side. */
  NCCreatorPlayerID?: string | null;
  /** These three on the quality side. */
  CreatorPlayerID?: string | null;
  Responsible1PlayerID?: string | null;
  Responsible2PlayerID?: string | null;
}

type NonConformityDocument = DocumentDetail & { ObservationNCRID: number };

/** A non-conformity as it is posted. */
export interface NonConformityRecord extends NonConformity {
  FunctionID: FunctionID;
  AuditCheckListID: number | null;
  CheckListParameterID: number | null;
  CompanyID: number;
  ApprovalState: 3;
  UserID: number;
  /** The issue as it was found. */
  DocumentDetails: NonConformityDocument[];
  /** The issue put right. */
  DocumentDetailsForAuditee: NonConformityDocument[];
  /** On the quality side. */
  NCRStatusDetails?: NCStatusRecord[];
}

/** 1 open, 2 opened again, 3 resolved, 4 closed. */
export type NCStatus = 1 | 2 | 3 | 4;

interface TrailEntry {
  ID: number;
  ObservationNCRID: number;
  UserID: number;
  ResponseDate: string | null;
  NCRStatusID?: NCStatus | null;
  ResponseDescription?: string | null;
}

/** One step in the history of a quality non-conformity. */
export interface NCStatusTrailEntry extends TrailEntry {
  UserName: string | null;
  Status: string | null;
}

export interface NCStatusRecord extends TrailEntry {
  ResponsibleUserID: number;
  /** 2 for the new entry, 3 for those that the server already has. */
  RowState: 2 | 3;
}

export interface RootCauseRow {
  ID: number;
  Description: string;
}
