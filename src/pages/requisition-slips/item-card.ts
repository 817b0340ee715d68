import { RequisitionItemRow } from '../../services/mris-service';
import { FieldValue, phrase } from '../../shared/cards/format';
import { Cells } from '../../shared/cards/info-cells';

/** Chargeable, free and returnable. */
const ISSUE_TYPES: Record<string, string | undefined> = { 1: 'CH', 2: 'FR', 3: 'RT' };

/** A stored item of a slip. The two details differ in which remarks they find worth a line. */
export const itemCard =
  (showsRemarks: (remarks: string | null) => boolean) =>
  (item: RequisitionItemRow): Cells => {
    const issueType = ISSUE_TYPES[String(item.TypeID)];
    const inUnit = (quantity: FieldValue) => phrase`${quantity}\u00a0${item.UOMShortName}`;
    return [
      { width: 12, icon: 'cube', text: item.ProductName, tone: 'strong' },
      { label: 'Avb. Qty :', text: inUnit(item.AvailableQuantity) },
      { label: 'Req. Qty :', text: inUnit(item.RequiredQuantity) },
      issueType && { label: 'Issue Type :', text: issueType },
      showsRemarks(item.Remarks) && { width: 12, label: 'Remarks :', text: item.Remarks },
    ];
  };
