import { dateText, fullDate } from '../cards/format';
import { Cell, Cells, statusCell } from '../cards/info-cells';
import { AuditTrailEntry } from './audit-trail-view';

/** The number, the date and the creator of a transaction, above its history. */
export const trailHeader = (number: string, date: string, creator: string): Cells => [
  { icon: 'barcode', text: number, tone: 'strong' },
  { icon: 'calendar', text: dateText(date) },
  { width: 12, icon: 'person', text: creator },
];

/** Who had the transaction, and since when. */
export const receivedCells = (entry: AuditTrailEntry): Cell[] => [
  { icon: 'person', text: entry.ActionedBy, tone: 'strong' },
  { icon: 'calendar', text: dateText(entry.ReceivedOn) },
];

/** When he acted; nothing while the step is waiting. */
export const actionedOnCell = ({ ActionedOn }: AuditTrailEntry): Cell | undefined =>
  ActionedOn ? { icon: 'calendar', text: dateText(ActionedOn) } : undefined;

/** What was said with the decision. */
export const remarksCell = ({ Remarks }: AuditTrailEntry): Cell | undefined =>
  Remarks ? { width: 12, label: 'Remarks :', text: Remarks } : undefined;

/** A step that tells first when it ended, then how. */
export const dateFirst = (step: AuditTrailEntry): Cells => [
  ...receivedCells(step),
  actionedOnCell(step),
  statusCell(step.Action),
  remarksCell(step),
];

/** A step that tells first how it ended, then when. */
export const actionFirst = (step: AuditTrailEntry, status = statusCell(step.Action)): Cells => [
  ...receivedCells(step),
  status ?? {},
  actionedOnCell(step),
  remarksCell(step),
];

/** The same where a transaction can be revised. */
export const actionOrRevision = (step: AuditTrailEntry) =>
  actionFirst(
    step,
    step.Action === 'Revised' ? { as: 'pill', icon: 'repeat', text: step.Action } : undefined,
  );

/** A step with its dates in full, and how it ended behind them; nothing of one that nobody has had yet. */
export const stepCells = (step: AuditTrailEntry): Cells =>
  step.ActionedBy
    ? [
        { width: 7, icon: 'person', text: step.ActionedBy, tone: 'strong' },
        { width: 5, icon: 'calendar', text: fullDate(step.ReceivedOn) },
        step.ActionedOn && { width: 7, icon: 'calendar', text: fullDate(step.ActionedOn) },
        { width: 5, ...statusCell(step.Action) },
        step.Remarks && { width: 12, icon: 'create', text: step.Remarks },
      ]
    : [];
