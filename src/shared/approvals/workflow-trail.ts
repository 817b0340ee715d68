import { inject } from '@angular/core';
import { Id } from '../../core/records';
import { CommonService } from '../../services/common-service';
import { AuditTrailSettings } from './audit-trail-view';
import { actionOrRevision, trailHeader } from './trail-cells';

/** A transaction of the server's general workflow, as its list holds it. */
interface Transaction {
  ProgramRowID: number;
  EntityID: Id;
  TransactionCode: string;
  TransactionDate: string;
  CreatedBy: string;
}

/** The history of a family that has no call of its own for it. `entry` is the card of a step. */
export function workflowTrail(entry = actionOrRevision) {
  const commonService = inject(CommonService);
  return (row: Transaction): AuditTrailSettings => ({
    header: trailHeader(row.TransactionCode, row.TransactionDate, row.CreatedBy),
    fetch: () => commonService.getAuditTrial(row.ProgramRowID, row.EntityID),
    entry,
  });
}
