/*
 * Gathers what the indent screens share: the settings of the pending list, the decisions on one
 * indent and the settings of its audit trail. Each screen calls indentApprovals while it is
 * constructed and takes the part it needs. The three parts use one injected service, and the
 * decisions reuse the list's refresh topic, so a renamed topic stays the same for both.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../../constants/identifiers';
import { LoadingMIApprovals, NO_MIAPPROVALS_FOUND } from '../../../../constants/texts/common';
import { APPROVEDINDENT, DISAPPROVEDINDENT, DISAPPROVINGINDENT } from '../../../../constants/texts/stores';
import { UserContext } from '../../../../core/records';
import { firstList, isNoRefusal, isOne } from '../../../../core/reply';
import { to } from '../../../../core/screens';
import { PendingIndent, StoredIndent } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { ApprovalSettings } from '../../../../shared/approvals/approval-steps';
import { AuditTrailSettings } from '../../../../shared/approvals/audit-trail-view';
import { approval, disapproval, reference } from '../../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../../shared/approvals/pending-rows';
import { actionFirst, trailHeader } from '../../../../shared/approvals/trail-cells';
import { dateText } from '../../../../shared/cards/format';
import { Cell } from '../../../../shared/cards/info-cells';
import { isCritical, namesNobody } from '../indent-rules';

/** How indents are listed for their approvers, and decided on. */
export function indentApprovals() {
  // Requires an injection context; the functions below may run at any later time.
  const service = inject(StoreService);

  const list: PendingListSettings<PendingIndent> = {
    title: 'Indent Approvalss',
    fetch: (user) => service.getMIApprovals(user.UserID),
    read: untilEmpty(firstList),
    refreshTopic: 'MIApprovalsLoaded',
    overlay: { text: LoadingMIApprovals, ms: 3000 },
    nothingLeft: NO_MIAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LoadingMIApprovals },
    // An indent whose UserName is the user's own goes to MaterialIndentPurchase as
    // EditTransaction. For user A, A's indent takes that way, and B's opens the approval detail.
    opens: (indent, user) =>
      indent.UserName === user.UserName
        ? to('MaterialIndentPurchase', { EditTransaction: indent })
        : to('MaterialIndentApprovalDetail', { approval: indent }),
    trail: (Indent) => to('MIAuditTrail', { Indent }),
    // Widths are meant to pair up to 12: code and date, critical mark and person, then the
    // category. criticalCell sets no width, so the 7 before the spread stays.
    card: (indent) => [
      { width: 7, icon: 'barcode', text: indent.IndentCode, tone: 'strong' },
      { width: 5, icon: 'calendar', text: dateText(indent.IndentDate) },
      { width: 7, ...criticalCell(indent) },
      { width: 5, icon: 'person', text: indent.UserName1 },
      { width: 7, icon: 'list', text: indent.ItemCategoryName },
    ],
  };

  // Compares the awaited approver's name with the user's exactly, so a difference in case already
  // prevents deciding. Identifiers are taken from the indent when the settings are made, and the
  // three decisions then act on that same indent.
  const decisions = (
    { ProgramRowID: id, ProjectID, ItemCategoryID, PendingApprovalFor }: StoredIndent,
    { UserID, UserName }: UserContext,
  ): ApprovalSettings => ({
    mayDecide: PendingApprovalFor === UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        approvers: () => service.getMIApprovers(ProjectID, UserID, id, ItemCategoryID),
        nobody: namesNobody,
        send: (remarks, next) => service.applyIndentApproval(id, APPORVAL_STATUSID, remarks, UserID, next),
        done: APPROVEDINDENT,
      }),
      disapproval({
        sending: DISAPPROVINGINDENT,
        // Success is judged by isNoRefusal here and by isOne for the reference below, so the two
        // tests are not interchangeable.
        send: (remarks) => service.disApproveIndent(id, remarks, UserID),
        isDone: isNoRefusal,
        done: DISAPPROVEDINDENT,
        canTryAgain: true,
      }),
      reference({
        candidates: () => service.takeIndentReference(ProjectID, id),
        // Sends the chosen person as referrer, in the place where an approval passes the next
        // approver, but with no remarks.
        send: (referrer) => service.applyIndentTakeReference(id, APPORVAL_STATUSID, UserID, referrer),
        isDone: isOne,
      }),
    ],
  });

  // Header and request both come from the pending row, so the trail needs no other lookup.
  const trail = (indent: PendingIndent): AuditTrailSettings => ({
    title: 'Material Indent Trail',
    header: trailHeader(indent.IndentCode, indent.IndentDate, indent.UserName),
    fetch: () => service.getMIAuditTrail(indent.ProgramRowID),
    entry: actionFirst,
  });

  return { list, decisions, trail };
}

/**
 * Used by the list's card and by the detail header. A null or undefined mark gives no text, while
 * 0 is not skipped and reads "0". The tone comes from isCritical, not from that text.
 */
export const criticalCell = ({ CriticalIndent }: StoredIndent): Cell => ({
  label: 'Critical Indent :',
  text: CriticalIndent?.toString(),
  tone: isCritical(CriticalIndent) ? 'bad' : undefined,
});
