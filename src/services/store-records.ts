/*
 * These are the shapes of what the stores screens fetch and post; the code here is types only, so
 * nothing is checked at run time. `StoredIndent` is the common base that a pending row and a
 * project's list row build on, and `IndentItem` does the same for fetched and posted items. On the
 * way out, item rows and a single document row are nested in `MaterialIndentModel`, which
 * `StoreService` posts whole, while a reconciliation travels in its own request type.
 */
import { Flag, Id } from '../core/records';

/** What the form and the detail read of an indent, from whichever list it comes. */
export interface StoredIndent {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string | null;
  IndentCode: string;
  IndentDate: string;
  ProductTypeID: number;
  ProductTypeName?: string | null;
  ItemCategoryID: number;
  ItemCategoryName: string | null;
  CriticalIndent: Flag | null;
  StateID?: number | null;
  PendingApprovalFor: string | null;
}

export interface PendingIndent extends StoredIndent {
  /** The creator's user name. */
  UserName: string;
  UserName1: string | null;
}

/** An indent in the list of its project. */
export interface IndentListRow extends Omit<StoredIndent, 'ProgramRowID'> {
  /**
   * Takes the place of the omitted `ProgramRowID`, so a list row is not assignable to
   * `StoredIndent` until that field is filled from here.
   */
  ID: number;
  /** The creator's `UserID`. */
  CreatedBy: Id;
  ApprovalStatus: string | null;
  IndentStatus: string | null;
  Version: Id | null;
}

/** What an item says, as it is fetched and as it is posted. */
interface IndentItem {
  ProductID: number;
  ProductName: string | null;
  Specification: string | null;
  UOMID: number;
  /**
   * May arrive as text: "2" + 1 gives "21", so convert it before adding.
   */
  RequiredQuantity: number | string | null;
  AvailableQuantity: number | string | null;
  RequiredOn: string | null;
  Remarks: string | null;
  EquipmentID?: number | null;
  EquipmentName: string | null;
}

export interface IndentDetailRow extends IndentItem {
  ProjectName: string | null;
  ProductType: string | null;
  Unit: string | null;
}

export interface IndentItemRow extends IndentItem {
  /** The position in the form's list; null for an item that is not listed yet. */
  index: number | null;
  ID: '';
  MaterialPurchaseIndentID: number;
  SecondaryCategoryID: number;
  MakeName: '';
  UnitName: string | null;
  ReceivedQuantity: 0;
  EntityID: number;
  RowState: number;
  UserId: number;
}

export interface MaterialIndentModel {
  ID: number;
  IndentCode: string;
  IndentDate: string | null;
  CompanyID: Id;
  DepartmentID: 0;
  LocationID: 0;
  FinancialYearID: 0;
  ProjectID: number;
  PurposeID: 0;
  ProductTypeID: number;
  ItemCategoryID: number;
  IndentStatusID: 1;
  EntityID: number;
  IndentVersionID: number;
  /**
   * Narrower than the fetched `CriticalIndent`, which may be null: map null to 0 or 1 before
   * posting.
   */
  CriticalIndent: 0 | 1;
  IsUpdate: false;
  Version: number;
  DisApprovalRemarks: '';
  ApprovalStatusID: number;
  UserId: number;
  ProductDetails: IndentItemRow[];
  /**
   * A tuple of exactly one row: neither an empty list nor two documents will compile.
   */
  DocumentDetails: [IndentDocumentRow];
}

interface IndentDocumentRow {
  ID: 'string';
  MaterialPurchaseIndentID: number;
  DocumentName: string | null;
  FileName: string | null;
  FileContentType: string | null;
  FilePath?: string;
  RowState: number;
  UserId: number;
}

/** An indent type or a product type. */
export interface TypeRow {
  ID: number;
  Name: string | null;
}

export interface ItemCategoryRow {
  ID: number;
  ItemCategoryName: string | null;
}

export interface ProductRow {
  ID: number;
  ProductName: string | null;
}

export interface PendingReconciliation {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  EntityID: number;
  TransactionCode: string;
  TransactionDate: string;
  CreatedBy: string;
  CategoryLevel1?: string | null;
  CategoryLevel1ID?: number | null;
  CategoryLevel2?: string | null;
  CategoryLevel2ID?: number | null;
  IndentCode?: string | null;
  Item?: string | null;
  ItemID?: number | null;
  Remarks?: string | null;
}

export interface IndentReconciliationRequest {
  ID: number;
  CompanyID: Id;
  ProjectID: number;
  LocationID: Id;
  FinancialYearID: number;
  DepartmentID: Id;
  RequestCode: string;
  RequestDate: string;
  /**
   * Ends in `Id` where `PendingReconciliation` has `ID`. Property names are case-sensitive, so
   * spreading a pending row leaves this one unset.
   */
  CategoryLevel1Id?: number | null;
  CategoryLevel2Id?: number | null;
  MaterialPurchaseIndentid?: string | null;
  ItemID?: number | null;
  Remarks?: string;
  StateID: number;
  EntityID: number;
  /**
   * Fixed at 0, because a refusal takes another route: `disapproveIndentReconcilation` sends
   * identifiers and remarks instead of this record.
   */
  IsDisapproved: 0;
  details: object[];
  OldEntity: object;
  ApprovalStates: number;
  UserID: number;
}
