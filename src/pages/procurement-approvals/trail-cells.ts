import { AuditTrailEntry } from '../../shared/audit-trail-view';
import { Cell } from '../../shared/info-cells';

/** What was said with a decision, on a line of its own. */
export const remarksCell = ({ Remarks }: AuditTrailEntry): Cell | undefined =>
  Remarks ? { width: 12, text: `Remarks :\u00a0${Remarks}` } : undefined;
