import { AuditTrailEntry } from '../../shared/approvals/audit-trail-view';
import { actionFirst } from '../../shared/approvals/trail-cells';

/** Indents and their reconciliations have no mark for a revision. */
export const unlessRevised = (status: string | null) => (status === 'Revised' ? null : status);

export const indentStep = (step: AuditTrailEntry) =>
  actionFirst({ ...step, Action: unlessRevised(step.Action) });
