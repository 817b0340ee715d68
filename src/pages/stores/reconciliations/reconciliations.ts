import { inject } from '@angular/core';
import { LOADING_IR_APPROVALS, NO_IRAPPROVALS_FOUND } from '../../../constants/texts/stores';
import { firstList } from '../../../core/reply';
import { to } from '../../../core/screens';
import { CommonService } from '../../../services/common-service';
import { PendingReconciliation } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { AuditTrailSettings, trailHeader } from '../../../shared/approvals/audit-trail-view';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { dateText } from '../../../shared/cards/format';
import { indentStep } from '../trail-cells';

export const RECONCILIATIONS_CHANGED = 'IRApprovalsLoaded';

/** How reconciliations are listed for their approvers, and their history. */
export function reconciliations() {
  const service = inject(StoreService);
  const commonService = inject(CommonService);

  const list: PendingListSettings<PendingReconciliation> = {
    title: 'Indent Reconilation',
    fetch: (user) => service.getIRApprovals(user.UserID),
    read: untilEmpty(firstList),
    onFailure: 'empties',
    refreshTopic: RECONCILIATIONS_CHANGED,
    firstOverlay: { text: LOADING_IR_APPROVALS, ms: 3000 },
    nothingLeft: NO_IRAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LOADING_IR_APPROVALS },
    opens: (approval) => to('IndentReconilationApprovalDetail', { approval }),
    trail: (approval) => to('IndentReconcialiationAuditTrail', { approval }),
    card: (request) => [
      { width: 8, icon: 'home', text: request.ProjectName, tone: 'strong' },
      { width: 4, icon: 'calendar', text: dateText(request.TransactionDate) },
      { width: 12, icon: 'barcode', text: request.TransactionCode },
      { width: 7, icon: 'person', text: request.CreatedBy },
    ],
  };

  const trail = (request: PendingReconciliation): AuditTrailSettings => ({
    header: trailHeader(request.TransactionCode, request.TransactionDate, request.CreatedBy),
    fetch: () => commonService.getAuditTrial(request.ProgramRowID, request.EntityID),
    entry: indentStep,
  });

  return { list, trail };
}
