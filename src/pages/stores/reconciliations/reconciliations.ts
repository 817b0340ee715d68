/*
 * Builds the settings by which the shared pending list and audit trail work for reconciliations:
 * how rows are fetched and read, what a card shows and which screens open from it. The store
 * service is injected on each call, so reconciliations() must be called in an injection context,
 * as the list and trail screens do in their field initializers.
 */
import { inject } from '@angular/core';
import { LOADING_IR_APPROVALS, NO_IRAPPROVALS_FOUND } from '../../../constants/texts/stores';
import { firstList } from '../../../core/reply';
import { to } from '../../../core/screens';
import { PendingReconciliation } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { workflowTrail } from '../../../shared/approvals/workflow-trail';
import { dateText } from '../../../shared/cards/format';
import { actionFirst } from '../../../shared/approvals/trail-cells';

/**
 * Joins two screens: the list names it as its refresh topic, and so do the decisions on the detail
 * screen. Both must use the same value.
 */
export const RECONCILIATIONS_CHANGED = 'IRApprovalsLoaded';

/** How reconciliations are listed for their approvers, and their history. */
export function reconciliations() {
  const service = inject(StoreService);

  const list: PendingListSettings<PendingReconciliation> = {
    title: 'Indent Reconilation',
    fetch: (user) => service.getIRApprovals(user.UserID),
    read: untilEmpty(firstList),
    refreshTopic: RECONCILIATIONS_CHANGED,
    overlay: { text: LOADING_IR_APPROVALS, ms: 3000 },
    nothingLeft: NO_IRAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LOADING_IR_APPROVALS },
    // The key has to stay "approval", the name of the required input on the screen that opens; the
    // same goes for the trail.
    opens: (approval) => to('IndentReconilationApprovalDetail', { approval }),
    trail: (approval) => to('IndentReconcialiationAuditTrail', { approval }),
    card: (request) => [
      { width: 8, icon: 'home', text: request.ProjectName, tone: 'strong' },
      { width: 4, icon: 'calendar', text: dateText(request.TransactionDate) },
      { width: 12, icon: 'barcode', text: request.TransactionCode },
      { width: 7, icon: 'person', text: request.CreatedBy },
    ],
  };

  return { list, trail: workflowTrail(actionFirst) };
}
