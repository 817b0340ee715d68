/*
 * Tells the shared approval screens how to deal with rate contracts. A call to rateContracts()
 * injects the service and returns the list settings, a function that builds the decisions for a
 * contract and user, and a function that builds the audit trail settings. The contract row fetched
 * for the list goes on to the detail screen, where the same record supplies the names that settle
 * who may decide and the ids sent with the decision. After that, the list's refresh topic links
 * decisions back to the list.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { NO_RCAPPROVALS_FOUND } from '../../../constants/texts/erp-home';
import {
  APPROVINGRC,
  DISAPPROVEDRC,
  DISAPPROVINGRC,
  GETTING_RC_APPROVERS,
  GETTING_RC_REFERRERS,
  LOADINGRCAPPROVALS,
  RC_APPROVED_SUCCESSFULLY,
  SUBMIT_TAKE_REFERENCE,
} from '../../../constants/texts/procurement-approvals';
import { UserContext } from '../../../core/records';
import { isNoRefusal } from '../../../core/reply';
import { to } from '../../../core/screens';
import { PurchaseService } from '../../../services/purchase-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { AuditTrailSettings } from '../../../shared/approvals/audit-trail-view';
import { approval, disapproval, reference } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { rowsOfTable } from '../../../shared/approvals/pending-rows';
import { actionFirst, trailHeader } from '../../../shared/approvals/trail-cells';
import { dateText, words } from '../../../shared/cards/format';

/** A rate contract that waits for approval. */
export interface RateContract {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  UserName: string;
  /**
   * Compared with the user's UserName to settle whether that user may decide, so it has to hold a
   * single name in the same form.
   */
  PendingApprovalFor: string;
  PartyName: string;
  RateContractCode: string;
  RateContractDate: string;
  FromDate: string;
  ToDate: string;
  /**
   * May be null when no terms are given; 0 is a real value, and the detail screen keeps the two
   * apart.
   */
  PaymentTermsDays: number | null;
  PaymentType: string;
  DeliverySchedule: string;
  LoadingUnloading: string;
  Transportation: string;
  TestCertificate: string;
  InvoiceType: string;
  ApplicabilityOfAuxiliaryPO: string;
  Remarks1: string | null;
}

/** How rate contracts are listed, decided on and traced. */
export function rateContracts() {
  // Runs once per call to rateContracts(), and only within an injection context; the callbacks
  // below reuse the instance.
  const service = inject(PurchaseService);

  const list: PendingListSettings<RateContract> = {
    title: 'Rate Contract Approvals',
    fetch: (user) => service.getRCApprovals(user.UserID),
    read: rowsOfTable,
    refreshTopic: 'RCApprovalsLoaded',
    overlay: { text: LOADINGRCAPPROVALS, ms: 3000 },
    nothingLeft: NO_RCAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: LOADINGRCAPPROVALS },
    // The key approval matches the required input of the detail component, which therefore has the
    // contract's dates and terms without another request.
    opens: (row) => to('RateContractApprovalDetail', { approval: row }),
    trail: (RC) => to('RCAuditTrail', { RC }),
    card: (contract) => [
      { width: 12, icon: 'person', text: contract.PartyName, tone: 'strong' },
      { width: 7, icon: 'barcode', text: contract.RateContractCode },
      { width: 5, icon: 'calendar', text: dateText(contract.RateContractDate) },
      { width: 7, label: 'From :', text: dateText(contract.FromDate) },
      { width: 5, label: 'To :', text: dateText(contract.ToDate) },
      { width: 7, label: 'Terms :', text: words(contract.PaymentTermsDays, contract.PaymentType) },
      { width: 5, label: 'Aux PO :', text: contract.ApplicabilityOfAuxiliaryPO },
    ],
  };

  // Two conditions must hold to decide: the contract's UserName differs from the user's, and
  // PendingApprovalFor equals it. For a contract with UserName A that is pending for B, user B may
  // decide, while A and a third user C may not. No item category is involved, so none of the
  // decisions sets isReady.
  const decisions = (
    { ProgramRowID: id, ProjectID, UserName, PendingApprovalFor }: RateContract,
    user: UserContext,
  ): ApprovalSettings => ({
    mayDecide: UserName !== user.UserName && PendingApprovalFor === user.UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        choosing: GETTING_RC_APPROVERS,
        approvers: () => service.getRCApprovers(ProjectID, user.UserID, id),
        // Two different sentences both mean that there are no approvers, and either must match
        // exactly.
        nobody: (reply) => reply === 'No records in Details' || reply === 'No records in Approvals',
        sending: APPROVINGRC,
        // The acting user's id precedes next in the call; both identify people, so keep the order
        // when changing this.
        send: (remarks, next) =>
          service.changeRateContractApproval(id, APPORVAL_STATUSID, remarks, user.UserID, next),
        done: RC_APPROVED_SUCCESSFULLY,
        push: {
          heading: 'New Rate Contract Approval',
          text: 'has approved Rate Contract. Rate Contract is waiting for your approval',
        },
      }),
      disapproval({
        sending: DISAPPROVINGRC,
        // The outcome is tested with isNoRefusal, given below, before the reply counts as done.
        send: (remarks) => service.disapproveRC(id, remarks, user.UserID),
        isDone: isNoRefusal,
        done: DISAPPROVEDRC,
      }),
      reference({
        choosing: GETTING_RC_REFERRERS,
        // The contract's id is enough for this lookup, so it can run without waiting for the
        // items.
        candidates: () => service.takeRCReference(id),
        title: 'Select Referrer',
        sending: SUBMIT_TAKE_REFERENCE,
        send: (referrer) => service.applyRCtakeReference(id, APPORVAL_STATUSID, user.UserID, referrer),
      }),
    ],
  });

  // The header is built at once from the row, whereas the history is requested only when fetch is
  // called.
  const trail = (contract: RateContract): AuditTrailSettings => ({
    header: trailHeader(contract.RateContractCode, contract.RateContractDate, contract.UserName),
    fetch: () => service.getRCAuditTrail(contract.ProgramRowID),
    entry: actionFirst,
  });

  return { list, decisions, trail };
}
