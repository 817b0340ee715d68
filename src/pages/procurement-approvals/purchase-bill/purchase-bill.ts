/*
 * Builds the settings that make the shared approval screens work for purchase bills. One call to
 * purchaseBills() injects the service once and returns three parts that close over it: the list
 * settings, a function from a bill and user to the possible decisions, and a function from a bill
 * to its audit trail. A row fetched for the list is handed on whole to the detail and trail
 * screens, so its ids and names feed the later service calls. List and decisions share one refresh
 * topic.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_PBAPPROVALS_FOUND, PLEASE_WAIT } from '../../../constants/texts/common';
import {
  APPROVINGPB,
  DISAPPROVEDPB,
  DISAPPROVINGPB,
  LoadingPBApprovals,
  LOADINGPBAPPROVALS,
} from '../../../constants/texts/procurement-approvals';
import { UserContext } from '../../../core/records';
import { to } from '../../../core/screens';
import { PurchaseService } from '../../../services/purchase-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { AuditTrailSettings } from '../../../shared/approvals/audit-trail-view';
import { approval, disapproval, reference } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { rowsOfTable } from '../../../shared/approvals/pending-rows';
import { actionFirst, trailHeader } from '../../../shared/approvals/trail-cells';
import { currency, dateText } from '../../../shared/cards/format';
import { OtherCharges } from '../other-charges';

/** A purchase bill that waits for approval. */
export interface PurchaseBill extends OtherCharges {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  UserName: string;
  PartyInitialName: string;
  BillNo: string;
  BillDate: string;
  PartyInvNo: string;
  NetBillAmt: number;
  StateName: string;
}

/** How purchase bills are listed, decided on and traced. */
export function purchaseBills() {
  // inject() works only in an injection context, so purchaseBills() must be called while a
  // component or service is being constructed, for example in a field initializer.
  const service = inject(PurchaseService);

  const list: PendingListSettings<PurchaseBill> = {
    title: 'Purchase Bill Approvals',
    fetch: (user) => service.getPBApprovals(user.UserID),
    read: rowsOfTable,
    refreshTopic: 'PBApprovalsLoaded',
    overlay: { text: LOADINGPBAPPROVALS, ms: 3000 },
    nothingLeft: NO_PBAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: LoadingPBApprovals },
    // The whole row travels with the navigation, so the detail screen can use the bill's fields
    // without fetching the bill again.
    opens: (row) => to('purchaseBillApprovalDetail', { approval: row }),
    trail: (PB) => to('PBAuditTrail', { PB }),
    card: (bill) => [
      { width: 12, icon: 'person', text: bill.PartyInitialName, tone: 'strong' },
      { icon: 'barcode', text: bill.BillNo },
      { icon: 'copy', text: bill.PartyInvNo },
      { icon: 'calendar', text: dateText(bill.BillDate) },
      { icon: 'cash', text: currency(bill.NetBillAmt), as: 'main amount' },
      { width: 7, icon: 'home', text: bill.ProjectName },
    ],
  };

  // Takes the bill apart once so that the callbacks below share its values. A user whose UserName
  // equals the bill's gets mayDecide false; the comparison is exact, so a difference in case
  // counts as another user. The category is optional because it may not be known yet: undefined
  // and null both leave approval not ready, while a category of 0 counts as ready.
  const decisions = (
    { ProgramRowID: id, ProjectID, UserName, NetBillAmt }: PurchaseBill,
    user: UserContext,
    itemCategoryId?: number | null,
  ): ApprovalSettings => ({
    mayDecide: UserName !== user.UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        isReady: itemCategoryId != null,
        choosing: APPROVINGPB,
        // The category and the net amount go into the approver lookup, which is why approval waits
        // for the category. The exclamation mark checks nothing at run time; it relies on isReady
        // being true before this runs.
        approvers: () => service.getPBApprovers(ProjectID, user.UserID, id, itemCategoryId!, NetBillAmt),
        // The match is on the exact reply text, so a change of wording or case on the server would
        // stop it from being recognised.
        nobody: (reply) => reply === 'No records in Approvals',
        sending: APPROVINGPB,
        send: (remarks, next) =>
          service.changePurchaseBillApproval(id, APPORVAL_STATUSID, remarks, user.UserID, next),
        done: 'Purchase Bill approved Successfully',
        push: {
          heading: 'New Purchase Bill Approval',
          text: 'has approved Purchase Bill. Purchase Bill is waiting for your approval',
        },
      }),
      disapproval({
        sending: DISAPPROVINGPB,
        send: (remarks) => service.disApprovePB(id, remarks, user.UserID),
        done: DISAPPROVEDPB,
      }),
      reference({
        choosing: PLEASE_WAIT,
        candidates: () => service.takePBReference(id),
        sending: PLEASE_WAIT,
        send: (referrer) => service.applyPBtakeReference(id, APPORVAL_STATUSID, user.UserID, referrer),
        stays: true,
      }),
    ],
  });

  const trail = ({ ProgramRowID, BillNo, BillDate, UserName }: PurchaseBill): AuditTrailSettings => ({
    header: trailHeader(BillNo, BillDate, UserName),
    fetch: () => service.getPBAuditTrail(ProgramRowID),
    entry: actionFirst,
  });

  return { list, decisions, trail };
}
