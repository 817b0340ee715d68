import { STORED_ROW } from '../../../core/row-state';
import { RequisitionItemRow } from '../../../services/mris-service';

/** An item of the slip that is being written. */
export interface RequisitionItem {
  /** Only an item that the server already has. */
  ID?: number;
  index?: number | null;
  /** The product: a slip lists each one once. */
  ItemID: number;
  ItemName: string | null;
  ItemCategoryID?: number | null;
  UOM: string | null;
  UOMID: number | null;
  AvailableQuantity: number | null;
  RequiredQuantity: number | string | null;
  IssueType?: string;
  IssueTypeID: number | null;
  Remarks: string | null;
  RowState: number;
}

export const storedItem = (row: RequisitionItemRow): RequisitionItem => ({
  ...row,
  ItemID: row.ProductID,
  ItemName: row.ProductName,
  UOM: row.UOMShortName,
  IssueTypeID: row.TypeID,
  RowState: STORED_ROW,
});
