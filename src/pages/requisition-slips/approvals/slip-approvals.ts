/*
 * Builds, from one call, the settings of the pending list and a function that gives the decisions
 * on one slip for one user. The list is fetched through StoreService, while approvers and
 * decisions go through MRISService. Both halves use one refresh topic, which the entry screen also
 * publishes after it has passed a slip on. The call needs an injection context, so the pages make
 * it in a field initializer.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { GETTING_APPROVERS } from '../../../constants/texts/common';
import {
  APPROVING_MRIS,
  DISAPPROVEDMRIS,
  DISAPPROVINGMRIS,
  LoadingMRISApprovals,
  MRIS_APPROVED_SUCCESSFULLY,
  NO_MRISAPPROVALS_FOUND,
} from '../../../constants/texts/requisition-slips';
import { UserContext } from '../../../core/records';
import { list as bareList, sameId } from '../../../core/reply';
import { to } from '../../../core/screens';
import { MRISService, PendingSlip } from '../../../services/mris-service';
import { StoreService } from '../../../services/store-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { namesNoPeople } from '../../../shared/approvals/next-approver';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { dateText, words } from '../../../shared/cards/format';

/** How requisition slips are listed for their approvers, and decided on. */
export function slipApprovals() {
  const service = inject(MRISService);
  const storeService = inject(StoreService);

  const list: PendingListSettings<PendingSlip> = {
    title: 'MRIS Approvals',
    fetch: (user) => storeService.getMRISApprovals(user.UserID),
    read: untilEmpty(bareList),
    refreshTopic: 'MRISApprovalsLoaded',
    overlay: { text: LoadingMRISApprovals, ms: 3000 },
    pullToRefresh: true,
    nothingLeft: NO_MRISAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LoadingMRISApprovals },
    // The user's own slip opens in the entry form, where it can be corrected; anyone else's opens
    // for a decision. The match is on the exact user name, not on an ID, so a difference in case
    // already counts as another person.
    opens: (slip, user) =>
      slip.CreatedBy === user.UserName
        ? to('MaterialRequisitionSlip', { editTransaction: slip })
        : to('MaterialRequisitionApprovalDetails', { approval: slip }),
    // The slip's own fields fill in for workflow names that are null or undefined: a slip with ID
    // 57 and no ProgramRowID goes out with ProgramRowID 57. A 0 or an empty string is kept as it
    // is.
    trail: (slip) => to('AuditTrail', { approval: asTransaction(slip) }),
    card: (slip) => [
      { width: 12, icon: 'home', text: slip.ProjectName, tone: 'strong' },
      { width: 7, icon: 'barcode', text: slip.SlipNumber },
      { width: 5, icon: 'calendar', text: dateText(slip.SlipDate) },
      (slip.ContractorName ?? slip.EmployeeName) != null && {
        width: 12,
        icon: 'person',
        text: words(slip.ContractorName, slip.EmployeeName),
      },
      { width: 7, icon: 'list', text: slip.SectionName },
      slip.FloorName && { width: 5, icon: 'list', text: slip.FloorName },
    ],
  };

  // Takes the slip and user on each call and keeps nothing between calls. The user may decide if
  // the slip's PendingApprovalID is his own UserID.
  const decisions = (
    { ID, ProjectID, EntityID, ItemCategoryID, PendingApprovalID }: PendingSlip,
    { UserID }: UserContext,
  ): ApprovalSettings => ({
    mayDecide: sameId(PendingApprovalID, UserID),
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        choosing: GETTING_APPROVERS,
        approvers: () => service.getMRISApprovers(ProjectID, EntityID, UserID, ItemCategoryID),
        nobody: namesNoPeople,
        onlyNobody: 'nobody comes next',
        sending: APPROVING_MRIS,
        // The entry screen makes the same service call to pass a slip on, with null for the
        // remarks; here the approver's remarks go along. The next approver is the last argument.
        send: (remarks, next) =>
          service.updateMRISApprover(ID, ProjectID, EntityID, APPORVAL_STATUSID, remarks, UserID, next),
        done: MRIS_APPROVED_SUCCESSFULLY,
        push: {
          heading: 'New Requisition Slip Approval',
          text: 'has approved Requisition Slip. Requisition Slip is waiting for your approval',
        },
      }),
      disapproval({
        takesEmptied: true,
        sending: DISAPPROVINGMRIS,
        // A disapproval names no next approver, so it needs neither the project nor a choice of
        // approvers.
        send: (remarks) => service.disapproveMRIS(ID, EntityID, remarks, UserID),
        done: DISAPPROVEDMRIS,
      }),
    ],
  });

  return { list, decisions };
}

/** The history reads a transaction by the workflow's names, which the row of a slip may lack. */
const asTransaction = (slip: PendingSlip) => ({
  ...slip,
  ProgramRowID: slip.ProgramRowID ?? slip.ID,
  TransactionCode: slip.TransactionCode ?? slip.SlipNumber,
  TransactionDate: slip.TransactionDate ?? slip.SlipDate,
});
