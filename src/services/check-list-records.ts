import { Flag, Id } from '../core/records';

/** At most one is set. The server sends booleans, and takes the texts "true" and "false" as well. */
export interface AnswerFlags {
  IsYes?: Flag | null;
  IsNo?: Flag | null;
  IsNotApplicable?: Flag | null;
}

/** A check point of an activity, or of a stored check list. */
export interface CheckPointRow extends AnswerFlags {
  /** An empty text for a point that was never saved. */
  ID: Id;
  QualityCheckListID?: number | null;
  ParameterID: number;
  ParameterName: string | null;
  ParameterTypeID?: Id | null;
  ParameterType: string | null;
  Remarks: string | null;
  /** When it was inspected. */
  Date?: string | null;
  CreatedDate?: string | null;
}

/** One photo of one check point, as it is stored and as it is posted. */
export interface DocumentDetail {
  ID: number;
  QualityCheckListHeaderID: number;
  ParameterID: number;
  ParameterName: string | null;
  DocumentName: string | null;
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
  RowState: number;
  UserID: number;
}

export interface CheckPointRecord extends AnswerFlags {
  ID: Id;
  QualityCheckListID?: number | null;
  CheckListPointID: number;
  CheckListPointTypeID?: Id | null;
  Date: string | null;
  PointName: string | null;
  PointTypeName: string | null;
  Remarks: string | null;
  StateID: number;
  RowState: number;
  UserID: number;
}

export interface CheckListRecord {
  ID: number;
  ProjectID: number;
  ActivityID: number;
  BlockID: number;
  FloorID: number;
  PourID: number;
  FromDate: string | null;
  ToDate: string | null;
  Element: string | null;
  DrawingNo: string | null;
  Coverage: string | null;
  Remarks: string | null;
  IsDuplicateAllow?: boolean | null;
  StateID: number;
  UserID: number;
  CheckListDetails: CheckPointRecord[];
  DocumentDetails: DocumentDetail[];
}

/** A stored check list as a list names it. The register and the approvals spell three of its fields differently. */
export interface CheckListRow {
  ID: number;
  QualityCheckListCode: string | null;
  CreatedDate: string | null;
  ProjectID: number;
  ProjectName: string | null;
  ActivityID: number;
  ActivityName: string | null;
  BlockID: number;
  BlockName?: string | null;
  SectionName?: string | null;
  FloorID: number;
  FloorName: string | null;
  /** What was posted as `PourID`. */
  PartID: number;
  PartName: string | null;
  FromDate: string | null;
  ToDate: string | null;
  Element: string | null;
  DrawingNo?: string | null;
  DrawingNumber?: string | null;
  Coverage: string | null;
  Remarks?: string | null;
  remarks?: string | null;
  IsDuplicateAllow?: boolean | null;
  /** The register's only, like the two below. */
  ApprovalStatus?: string | null;
  AwaitingApproval?: string | null;
  UserName?: string | null;
}

/** Loading and approving go by its `ID`, the disapproval and the history by its `ProgramRowID`. */
export interface PendingCheckList extends CheckListRow {
  ProgramRowID: number;
  EntityID: number;
  TransactionCode?: string | null;
  TransactionDate?: string | null;
  /** User names. */
  CreatedBy: string | null;
  PendingApprovalFor: string | null;
  /** On a step that is "NonMandatory", anybody may decide. */
  Mandatory: string | null;
}

/** What an approver has said of a point that he refused, with the addresses of his photos. */
export interface DisapprovalRemark {
  UserName: string | null;
  ApproverRemarks: string | null;
  DocumentPath1: string | null;
  DocumentPath2: string | null;
}
