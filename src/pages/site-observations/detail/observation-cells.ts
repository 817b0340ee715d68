/*
 * Turns a stored observation into the lines that its detail screen shows, without keeping any
 * state. The header is the same for both sides, while the particulars depend on the kind of
 * records that the side keeps.
 */
import { SiteObservationRow } from '../../../services/site-records';
import { dateText, yesOrNo } from '../../../shared/cards/format';
import { Cells, detailLine, lineIfPresent } from '../../../shared/cards/info-cells';
import { labelOf } from '../../../shared/fields/options';
import { VIOLATION_TYPES } from '../choices';
import { ObservationSide } from '../side';

export const headerCells = (row: SiteObservationRow): Cells => [
  { icon: 'barcode', text: row.SiteObservationCode, tone: 'strong' },
  { icon: 'calendar', text: dateText(row.AuditDate) },
  { icon: 'list', text: row.ActivityName },
  { icon: 'list', text: row.ObservationType },
  { icon: 'person', text: row.Creator },
  { label: 'Is NCR Closed? :', text: yesOrNo(row.IsClosed) },
];

/**
 * A condition that fails leaves a false or empty entry in the list, which stands for no line, so
 * new conditional lines can be written the same way. Violations get their type, costs get the
 * three amounts. A duration of 0, null or undefined gives no line, since none of them is above 0
 * as a number; 24 gives '24 hrs'. The action to be taken has its line on the violations side even
 * when it is null, on the other side only when it is not.
 */
export const particulars = (row: SiteObservationRow, { records }: ObservationSide): Cells => [
  detailLine('Area', row.SectionName),
  detailLine('Floor', row.FloorName),
  detailLine('Responsible Person1', row.ResponsiblePerson1),
  lineIfPresent('Responsible Person2', row.ResponsiblePerson2),
  detailLine('Observation', row.Observation),
  lineIfPresent('NCR Type', row.NCRTypeName),
  records === 'violations' &&
    row.SafetyType != null &&
    detailLine('Violation Type', labelOf(VIOLATION_TYPES, row.SafetyType)),
  Number(row.ActionDuration) > 0 &&
    detailLine('Action To Be Taken Within (In Hrs) :', `${row.ActionDuration} hrs`),
  ...(records === 'costs'
    ? [
        detailLine('Material Cost', row.MaterialCost),
        detailLine('Labour Cost', row.LabourCost),
        detailLine('Rework Cost', row.ReworkCost),
      ]
    : []),
  (records === 'violations' || row.ActionTaken != null) && detailLine('Action To be Taken', row.ActionTaken),
  row.ClosedRemarks && detailLine('Closed Remarks', row.ClosedRemarks),
];
