/*
 * Gathers what the shared approval components need to handle work orders: settings for the pending
 * list, a function that builds the decisions on one order, and one that builds its audit trail.
 * All three close over one injected service, so workOrders() must be called in an injection
 * context. A fetched row fills a card, then travels through opens or trail to the page for that
 * order, which passes it back to decisions or trail. The decisions share the refresh topic of the
 * list.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { GETTING_APPROVERS, N0_WO_APPROVAL_FOUND, PLEASE_WAIT } from '../../../constants/texts/common';
import {
  APPROVEDWORKORDER,
  APPROVING_WO,
  DISAPPROVEDWORKORDER,
  DISAPPROVINGWORKORDER,
  LOADINGWOAPPROVALS,
} from '../../../constants/texts/procurement-approvals';
import { UserContext } from '../../../core/records';
import { isZero } from '../../../core/reply';
import { to } from '../../../core/screens';
import { SubContractorService } from '../../../services/sub-contractor-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { AuditTrailEntry, AuditTrailSettings } from '../../../shared/approvals/audit-trail-view';
import { approval, disapproval, reference } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { rowsOfList } from '../../../shared/approvals/pending-rows';
import { currency, dateText, fullDate } from '../../../shared/cards/format';
import { Cells, statusCell } from '../../../shared/cards/info-cells';

/** A subcontractor's work order that waits for approval. */
export interface WorkOrder {
  /**
   * Identifies the order in the later calls: detail, taxes, documents, approvers, decisions and
   * trail.
   */
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  /**
   * Whoever is named here may not decide on the order; see mayDecide.
   */
  UserName: string;
  /**
   * Has to equal the UserName of the signed-in user exactly before that user may decide.
   */
  PendingApprovalFor: string;
  PartyName: string;
  WorkOrderNo: string;
  WorkOrderDate: string;
  CreatedOn?: string;
  Category: string;
  /** 0 for an order that fixes rates only. */
  Amount: number;
  /** Empty for a party that is not registered; null where nobody has asked. */
  GSTNo: string | null;
}

/** How work orders are listed, decided on and traced. */
export function workOrders() {
  const service = inject(SubContractorService);

  const list: PendingListSettings<WorkOrder> = {
    title: 'Work Order Approvals',
    fetch: (user) => service.getWOApprovals(user.UserID),
    read: rowsOfList,
    refreshTopic: 'WOApprovalsLoaded',
    overlay: { text: LOADINGWOAPPROVALS, ms: 3000 },
    nothingLeft: N0_WO_APPROVAL_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: PLEASE_WAIT },
    // The key is the input name of WorkOrderApprovalDetails, so the two must be renamed together.
    opens: (workOrder) => to('WorkOrderApprovalDetails', { workOrder }),
    trail: (row) => to('WorkOrderAuditTrail', { approval: row }),
    // The GST cell has three outcomes: null or undefined makes the condition false and drops the
    // cell, an empty string shows 'Not Registered', and other text is shown as it is.
    card: (order) => [
      { width: 12, icon: 'person', text: order.PartyName, tone: 'strong' },
      { width: 7, icon: 'home', text: order.ProjectName },
      { width: 5, icon: 'barcode', text: order.WorkOrderNo },
      { width: 5, icon: 'list', text: order.Category },
      { width: 7, icon: 'cash', text: amountText(order.Amount), as: 'main amount' },
      { width: 5, icon: 'calendar', text: dateText(order.WorkOrderDate, 'MMM/yy') },
      order.GSTNo != null && { width: 7, label: 'GST No :', text: order.GSTNo || 'Not Registered' },
      { width: 7, icon: 'calendar', text: fullDate(order.WorkOrderDate) },
    ],
  };

  // Both parts of mayDecide must hold: an order with UserName 'A' that is pending for 'B' can be
  // decided by B alone, and one with 'A' in both places by nobody. The category comes from the
  // loaded detail; while it is null or undefined the approval is not ready, but disapproval and
  // reference do not use it.
  const decisions = (
    { ProgramRowID: id, ProjectID, UserName, PendingApprovalFor, Amount, Category }: WorkOrder,
    user: UserContext,
    itemCategoryId?: number | null,
  ): ApprovalSettings => ({
    mayDecide: UserName !== user.UserName && PendingApprovalFor === user.UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        isReady: itemCategoryId != null,
        choosing: GETTING_APPROVERS,
        // The non-null assertion rests on isReady: it holds only if this runs once the category is
        // known.
        approvers: () =>
          service.getWOApprovers(ProjectID, user.UserID, id, itemCategoryId!, Amount, Category),
        // An exact, case-sensitive match on the server's sentence; any other wording would not
        // count as nobody.
        nobody: (reply) => reply === 'No records in Next Approvals',
        sending: APPROVING_WO,
        send: (remarks, next) =>
          service.changeWorkOrderApproval(id, APPORVAL_STATUSID, remarks, user.UserID, next),
        done: APPROVEDWORKORDER,
        push: {
          heading: 'New Work Order Approval',
          text: 'has approved Work Order.Work Order is waiting for your approval',
        },
      }),
      disapproval({
        sending: DISAPPROVINGWORKORDER,
        send: (remarks) => service.disapproveWorkOrder(id, remarks, user.UserID),
        done: DISAPPROVEDWORKORDER,
      }),
      reference({
        candidates: () => service.takeWorkOrderReference(id),
        // Sends the same status constant as the approval above, with the referrer in place of
        // remarks and a next approver.
        send: (referrer) => service.applyWorkOrderTakeReference(id, APPORVAL_STATUSID, user.UserID, referrer),
      }),
    ],
  });

  // CreatedOn is optional in a row, so fullDate may be handed undefined here.
  const trail = (order: WorkOrder): AuditTrailSettings => ({
    header: [
      { icon: 'medal', text: order.WorkOrderNo, tone: 'strong' },
      { icon: 'calendar', text: fullDate(order.CreatedOn) },
      { width: 12, icon: 'person', text: order.UserName },
    ],
    overlay: null,
    fetch: () => service.getAuditTrailForWO(order.ProgramRowID),
    isQuiet: true,
    entry: stepWithReference,
  });

  return { list, decisions, trail };
}

/**
 * Zero must be tested first, since it would fail amount > 0 and come out blank. So 0 gives 'Rate
 * Contract', 1500 gives the formatted currency and -5 an empty string.
 */
function amountText(amount: number) {
  if (isZero(amount)) return 'Rate Contract';
  return amount > 0 ? currency(amount) : '';
}

/**
 * A condition that fails leaves false in the array in place of a cell. IsReference serves as both
 * condition and text, so an empty one drops its cell. In the last cell the spread comes first, so
 * that italic wins over whatever statusCell sets. As a const this exists only after the module has
 * run, which is early enough because trail reads it when called.
 */
const stepWithReference = (step: AuditTrailEntry): Cells => [
  { width: 12, icon: 'person', text: step.ActionedBy, tone: 'strong' },
  { icon: 'calendar', text: fullDate(step.ReceivedOn) },
  step.ActionedOn != null && { icon: 'calendar', text: fullDate(step.ActionedOn) },
  step.Remarks !== '' && { width: 12, icon: 'create', text: step.Remarks },
  step.IsReference && { icon: 'people', text: step.IsReference },
  { ...statusCell(step.Action), italic: true },
];
