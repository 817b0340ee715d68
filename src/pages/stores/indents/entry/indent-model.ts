/*
 * Shapes the records that the indent page lists and posts. `storedItem` turns a detail row of the
 * server into an item row of the form, and `FIRST_EDITION` or `nextEdition` supplies id, code and
 * version. `createIndentModel` joins these with the entered values into one model that serves both
 * adding and updating. Nothing is loaded or sent here, so the order of calls rests with the
 * caller.
 */
import { MATERIAL_INDENT_ENTITY_ID } from '../../../../constants/identifiers';
import { sameDayInUtc } from '../../../../core/dates';
import { UserContext } from '../../../../core/records';
import { ADDED_ROW, STORED_ROW } from '../../../../core/row-state';
import { withId } from '../../../../core/rows';
import {
  IndentDetailRow,
  IndentItemRow,
  IndentListRow,
  MaterialIndentModel,
} from '../../../../services/store-records';
import { StoredFile } from '../../../../shared/files/attachment';

/** What an indent is for; it decides which items it can have. */
export interface IndentHeader {
  projectId: number | null;
  indentDate: string | null;
  indentType: number | null;
  indentCatagory: number | null;
}

interface Edition {
  ID: number;
  IndentCode: string;
  Version: number;
}

/**
 * The id 0 marks a new indent: `createIndentModel` finds it falsy and gives the document row
 * `ADDED_ROW` instead of `STORED_ROW`.
 */
export const FIRST_EDITION: Edition = { ID: 0, IndentCode: '', Version: 1 };

/** Only the list of its project tells an indent's version. */
export function nextEdition(ID: number, listed: IndentListRow[], knownCode = ''): Edition {
  const row = withId(listed, ID);
  // The version may come as text or number: '3' gives 4. A missing row or version counts as 1 and
  // gives 2, while text that is no number becomes NaN, then 0, and gives 1.
  return { ID, IndentCode: row?.IndentCode ?? knownCode, Version: (Number(row?.Version ?? 1) || 0) + 1 };
}

/**
 * `index` is the row's place in the list, by which the page later recognises an edited item as the
 * same row. The available quantity is left as an empty string, for which the page's card shows no
 * such cell.
 */
export const storedItem = (
  detail: IndentDetailRow,
  index: number,
  indentId: number,
  UserId: number,
): IndentItemRow => ({
  index,
  ID: '',
  MaterialPurchaseIndentID: indentId,
  ProductID: detail.ProductID,
  ProductName: detail.ProductName,
  SecondaryCategoryID: 0,
  Specification: detail.Specification,
  MakeName: '',
  UOMID: detail.UOMID,
  UnitName: detail.Unit,
  AvailableQuantity: '',
  RequiredQuantity: detail.RequiredQuantity,
  ReceivedQuantity: 0,
  RequiredOn: sameDayInUtc(detail.RequiredOn),
  Remarks: detail.Remarks,
  EquipmentID: detail.EquipmentID,
  EquipmentName: detail.EquipmentName,
  EntityID: MATERIAL_INDENT_ENTITY_ID,
  RowState: STORED_ROW,
  UserId,
});

interface Entered extends IndentHeader {
  criticalIndent: boolean;
  items: IndentItemRow[];
  file: StoredFile | undefined;
}

/** The server expects the one document row also where nothing is attached. */
export const createIndentModel = (
  status: number,
  { ID, IndentCode, Version }: Edition,
  { file, ...form }: Entered,
  { CompanyID, UserID }: UserContext,
): MaterialIndentModel => ({
  ID,
  IndentCode,
  IndentDate: form.indentDate,
  CompanyID,
  DepartmentID: 0,
  LocationID: 0,
  FinancialYearID: 0,
  ProjectID: form.projectId!,
  PurposeID: 0,
  ProductTypeID: form.indentType!,
  ItemCategoryID: form.indentCatagory!,
  IndentStatusID: 1,
  EntityID: MATERIAL_INDENT_ENTITY_ID,
  IndentVersionID: Version,
  CriticalIndent: form.criticalIndent ? 1 : 0,
  IsUpdate: false,
  Version,
  DisApprovalRemarks: '',
  ApprovalStatusID: status,
  UserId: UserID,
  ProductDetails: form.items,
  DocumentDetails: [
    {
      ID: 'string',
      MaterialPurchaseIndentID: ID,
      DocumentName: file?.name ?? null,
      FileName: file?.name ?? null,
      FileContentType: file?.type ?? null,
      FilePath: file?.path,
      RowState: ID ? STORED_ROW : ADDED_ROW,
      UserId: UserID,
    },
  ],
});
