/*
 * Gathers what the labour bill pages share, so that the list, the detail page and the audit trail
 * work from the same settings. The list fetches the bills that wait for a user and hands a chosen
 * row on, whole, to the detail page or the trail. From that row decisions builds the approval, the
 * reference and the disapproval, and trail builds the history. One service, obtained when
 * labourBills is called, serves them all.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import {
  APPROVEDPB,
  APPROVINGLB,
  DISAPPROVEDLABOURBILL,
  DISAPPROVINGLABOURBILL,
  LOADINGLBAPPROVALS,
  NO_LBAPPROVALS_FOUND,
} from '../../../constants/texts/procurement-approvals';
import { UserContext } from '../../../core/records';
import { to } from '../../../core/screens';
import { SubContractorService } from '../../../services/sub-contractor-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { AuditTrailEntry, AuditTrailSettings } from '../../../shared/approvals/audit-trail-view';
import { approval, disapproval, reference } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { rowsOfTable } from '../../../shared/approvals/pending-rows';
import {
  actionedOnCell,
  receivedCells,
  remarksCell,
  trailHeader,
} from '../../../shared/approvals/trail-cells';
import { currency, dateText } from '../../../shared/cards/format';
import { Cells, statusCell } from '../../../shared/cards/info-cells';

/** A subcontractor's bill for labour that waits for approval; the server calls it a bill authorization. */
export interface LabourBill {
  /**
   * Identifies the bill in the calls for its details, decisions and history.
   */
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  VoucherID: number;
  /**
   * Compared with the user's name to tell whether the user may decide.
   */
  CreatedBy: string;
  PartyName: string;
  PartyInvNo: string;
  BillAuthorizationCode: string;
  BillAuthorizationDate: string;
  FromDate: string;
  ToDate: string;
  Category: string;
  /**
   * Shown on the card and also sent along when the next approvers are asked for.
   */
  Amount: number;
}

/** How labour bills are listed, decided on and traced. */
export function labourBills() {
  // This ties labourBills to an injection context, such as the field initialisers of a component.
  // The functions it returns hold the service and can be called later, outside of one.
  const service = inject(SubContractorService);

  const list: PendingListSettings<LabourBill> = {
    title: 'Labour Bill Approvals',
    fetch: (user) => service.getBillAuthorizationApprovals(user.UserID),
    read: rowsOfTable,
    refreshTopic: 'LBApprovedLoaded',
    overlay: { text: LOADINGLBAPPROVALS, ms: 3000 },
    nothingLeft: NO_LBAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: PLEASE_WAIT },
    // The key must match the name of the input on the page that opens: approval here, and LB for
    // the trail below. The row itself is passed, so the page has the bill's values without asking
    // for them again.
    opens: (row) => to('LabourBillApprovalDetail', { approval: row }),
    trail: (LB) => to('LBAuditTrail', { LB }),
    card: (bill) => [
      { width: 12, icon: 'person', text: bill.PartyName, tone: 'strong' },
      { width: 12, icon: 'barcode', text: bill.BillAuthorizationCode },
      { width: 5, icon: 'list', text: bill.Category },
      { width: 7, icon: 'cash', text: currency(bill.Amount), as: 'main amount' },
      { width: 4, icon: 'calendar', text: dateText(bill.FromDate, 'MMM/yy') },
      { width: 4, icon: 'copy', text: bill.PartyInvNo },
      { width: 4, icon: 'calendar', text: dateText(bill.BillAuthorizationDate) },
      { width: 7, icon: 'home', text: bill.ProjectName },
    ],
  };

  // The category is not part of the bill's row and has to be supplied by the detail page from the
  // loaded items. Whoever created the bill may not decide on it. The list's refreshTopic is
  // reused, so that both sides name the same topic.
  const decisions = (
    { ProgramRowID: id, ProjectID, CreatedBy, Amount }: LabourBill,
    user: UserContext,
    itemCategoryId?: number | null,
  ): ApprovalSettings => ({
    mayDecide: CreatedBy !== user.UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        isReady: itemCategoryId != null,
        choosing: APPROVINGLB,
        // The exclamation mark rests on isReady above, which is false while the category is null
        // or undefined. A category of 0 counts as ready.
        approvers: () => service.getLBApprovers(ProjectID, user.UserID, id, itemCategoryId!, Amount),
        // A text in place of rows is taken to mean that there is no one to choose.
        nobody: (reply) => typeof reply === 'string',
        sending: APPROVINGLB,
        // Sends the remarks together with the next approver, whereas a disapproval sends the
        // remarks alone.
        send: (remarks, next) =>
          service.changeLabourBillApproval(id, APPORVAL_STATUSID, remarks, user.UserID, next),
        done: APPROVEDPB,
        push: {
          heading: 'New Labour Bill Approval',
          text: 'has approved Bill Authorization. Bill Authorization is waiting for your approval',
        },
      }),
      reference({
        choosing: PLEASE_WAIT,
        candidates: () => service.takeLabourBillReference(user.CompanyID, ProjectID, id),
        sending: PLEASE_WAIT,
        // Sends the same status as an approval, but through a call of its own that takes the
        // referrer and no remarks.
        send: (referrer) =>
          service.applyLabourBillTakeReference(id, APPORVAL_STATUSID, user.UserID, referrer),
      }),
      disapproval({
        sending: DISAPPROVINGLABOURBILL,
        send: (remarks) => service.disapproveLabourBill(id, remarks, user.UserID),
        done: DISAPPROVEDLABOURBILL,
      }),
    ],
  });

  // Needs just the bill's row; the history is requested when fetch is called.
  const trail = (bill: LabourBill): AuditTrailSettings => ({
    title: 'Labour Bill Audit Trail',
    header: trailHeader(bill.BillAuthorizationCode, bill.BillAuthorizationDate, bill.CreatedBy),
    fetch: () => service.getLBAuditTrail(bill.ProgramRowID),
    entry: stepInWords,
  });

  return { list, decisions, trail };
}

/** Every action is told, also one that the other histories don't know. */
const stepInWords = (step: AuditTrailEntry): Cells => [
  ...receivedCells(step),
  actionedOnCell(step),
  step.Action && { as: 'pill', text: step.Action, tone: statusCell(step.Action)?.tone },
  remarksCell(step),
];
