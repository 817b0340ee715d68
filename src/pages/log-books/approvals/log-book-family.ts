/*
 * Describes log books awaiting approval once for the list and the detail screen: how they are
 * fetched and shown, where a row leads, and what approving or disapproving sends. Who may decide
 * depends on names: the user has to be the approver the log book waits for and must not have
 * created it. The row's ids travel with it from the list into the calls that carry out the
 * decision.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { UserContext } from '../../../core/records';
import { table } from '../../../core/reply';
import { to } from '../../../core/screens';
import { CommonService } from '../../../services/common-service';
import { LogBookReference, PendingLogBook } from '../../../services/log-book-records';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { workflowTrail } from '../../../shared/approvals/workflow-trail';
import { fullDate } from '../../../shared/cards/format';
import { detailLine } from '../../../shared/cards/info-cells';

const LOADING = 'Loading Logbook Approvals...';

/** A log book from the list of a project names nobody, and is only read. */
export type OpenedLogBook = LogBookReference & Partial<PendingLogBook>;

/** How log books are listed for their approvers, and decided on. Nobody is told by push. */
export function logBookFamily() {
  // Needs an injection context, so `logBookFamily` belongs in an initializer.
  const service = inject(PlantMachineryService);
  const common = inject(CommonService);

  const list: PendingListSettings<PendingLogBook> = {
    title: ' Logbook Approvals ',
    fetch: (user) => service.getOperatorLogbookDataForApproval(user.UserID),
    read: untilEmpty(table),
    refreshTopic: 'loadDLSApprovals',
    overlay: { text: LOADING, ms: 3000 },
    nothingLeft: 'No Logbook Approvals Found',
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: LOADING },
    // The creator is taken to the log book's own screen, everybody else to the approval details.
    // The two screens take the row under different names, `LogBook` and `approval`.
    opens: (row, user) =>
      row.CreatedBy === user.UserName
        ? to('OperatorLogBook', { LogBook: row })
        : to('LogbookApprovalDetails', { approval: row }),
    trail: (row) => to('LogbookAuditTrail', { approval: row }),
    card: (row) => [
      { ...detailLine('Logbook Code :', row.TransactionCode), tone: 'strong' },
      detailLine('Logbook Date :', fullDate(row.TransactionDate)),
      detailLine('CreatedBy :', row.CreatedBy),
      detailLine('Awaiting Approval :', row.PendingApprovalFor),
    ],
  };

  // A log book opened from a project's list has no PendingApprovalFor. Undefined never equals the
  // user's name, so `mayDecide` is false and the log book can just be read. With
  // PendingApprovalFor 'A' and CreatedBy 'B', user 'A' may decide; if 'A' had created it too,
  // nobody may.
  const decisions = (
    { ProgramRowID: id, ProjectID, EntityID, PendingApprovalFor, CreatedBy }: OpenedLogBook,
    { UserID, UserName }: UserContext,
  ): ApprovalSettings => ({
    mayDecide: PendingApprovalFor === UserName && CreatedBy !== UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        canTryAgain: true,
        // Asks for the next approvers with the same ids that `send` uses afterwards, so the choice
        // belongs to this very log book.
        approvers: () => common.getNextApprovers(id, ProjectID, EntityID, UserID),
        sending: 'Approving Logbook.. Please Wait..',
        // `next` is the approver chosen for the following step, sent along with the approval.
        send: (remarks, next) =>
          common.changeApprover(id, ProjectID, EntityID, APPORVAL_STATUSID, remarks, UserID, next),
        done: 'Logbook Approved Successfully',
      }),
      disapproval({
        canTryAgain: true,
        takesEmptied: true,
        sending: 'Disapproving Logbook.. Please Wait..',
        // Refusing needs no next approver, and the project is not sent.
        send: (remarks) => common.disapproveTransaction(id, EntityID, remarks, UserID),
        done: 'Disapproved Logbook successfullly',
      }),
    ],
  });

  return { list, decisions, trail: workflowTrail() };
}
