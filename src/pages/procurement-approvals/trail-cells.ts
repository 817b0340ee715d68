import {
  actionCell,
  actionedOnCell,
  AuditTrailEntry,
  receivedCells,
  remarksCell,
} from '../../shared/audit-trail-view';
import { dateText } from '../../shared/format';
import { Cells } from '../../shared/info-cells';

/** The number, the date and the creator of the transaction, above its history. */
export const trailHeader = (number: string, date: string, creator: string): Cells => [
  { icon: 'barcode', text: number },
  { icon: 'calendar', text: dateText(date) },
  { width: 12, icon: 'person', text: creator },
];

/** A step that tells first when it ended, then how. */
export const dateFirst = (step: AuditTrailEntry): Cells => [
  ...receivedCells(step),
  actionedOnCell(step),
  actionCell(step),
  remarksCell(step),
];
