/*
 * Supplies everything about purchase orders that the shared approval screens need to know.
 * purchaseOrders() injects the service once and returns list settings, a decisions function and a
 * trail function that close over it. The list screen uses the first, the detail screen calls the
 * second with an order, a user and the item category, and the audit trail screen calls the third
 * with an order. Orders pass between these screens as whole rows, and decisions refer to the
 * list's own refresh topic.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { GETTING_APPROVERS, NO_POAPPROVALS_FOUND } from '../../../constants/texts/common';
import {
  ApprovingPO,
  DisApprovingPO,
  LoadingPOApprovals,
  PURCHASE_ORDER_APPROVED,
  PURCHASE_ORDER_DISAPPROVED,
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
import { rowsOfList } from '../../../shared/approvals/pending-rows';
import { dateFirst, trailHeader } from '../../../shared/approvals/trail-cells';
import { currency, dateText, words } from '../../../shared/cards/format';
import { OtherCharges } from '../other-charges';

/** A purchase order that waits for approval. */
export interface PurchaseOrder extends OtherCharges {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  UserName: string;
  PartyName: string;
  PoNumber: string;
  PODate: string;
  NetPoAmt: number;
  PaymentTerms: string;
  PaymentType: string;
  /**
   * Left as unknown, together with the next flag, so that the value has to be tested before use;
   * the detail screen does this with isOne.
   */
  IsclientRoutedItem: unknown;
  IsClientPayment: unknown;
  PurchaseOrderType: string;
  InvoiceType: string;
  DeliveryLocation: string;
  DeliverySchedule: string;
  Transportation: string;
  TransitInsurance: string;
  GuaranteeWarrantyCertificate: string;
  LoadingUnloading: string;
  MTC: string;
  ManagementRemarks: string | null;
  IsAuxiliaryPOApplicable: string;
}

/** How purchase orders are listed, decided on and traced. */
export function purchaseOrders() {
  // Callers must invoke purchaseOrders() during construction, since inject() throws outside an
  // injection context. The returned functions can be called at any later time.
  const service = inject(PurchaseService);

  const list: PendingListSettings<PurchaseOrder> = {
    title: 'Purchase Order Approvals',
    fetch: (user) => service.getPOApprovals(user.UserID),
    read: rowsOfList,
    refreshTopic: 'POApprovalsLoaded',
    overlay: { text: LoadingPOApprovals, ms: 3000 },
    nothingLeft: NO_POAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LoadingPOApprovals },
    // The key has the same name as the detail component's required input, approval. Rename both
    // together.
    opens: (row) => to('purchaseOrderApprovalDetail', { approval: row }),
    // PO is likewise the name of the audit trail component's required input.
    trail: (PO) => to('POAuditTrail', { PO }),
    card: (order) => [
      { width: 12, icon: 'person', text: order.PartyName, tone: 'strong' },
      { width: 7, icon: 'barcode', text: order.PoNumber },
      { width: 5, icon: 'cash', text: currency(order.NetPoAmt), as: 'main amount' },
      { width: 7, label: '₹ Terms :', text: words(order.PaymentTerms, order.PaymentType) },
      { width: 5, icon: 'calendar', text: dateText(order.PODate) },
    ],
  };

  // Called again with a category once the items are loaded. Someone whose UserName is also the
  // order's gets mayDecide false. Approval needs no category, so it carries no isReady condition;
  // the reference decision does. Because the test is != null, both undefined and null hold it
  // back, but 0 does not.
  const decisions = (
    { ProgramRowID: id, ProjectID, UserName }: PurchaseOrder,
    user: UserContext,
    itemCategoryId?: number | null,
  ): ApprovalSettings => ({
    mayDecide: UserName !== user.UserName,
    refreshTopic: list.refreshTopic,
    decisions: [
      approval({
        choosing: GETTING_APPROVERS,
        approvers: () => service.getPOApprovers(ProjectID, user.UserID, id),
        // This exact sentence is how the service says that there are no approvers; every other
        // reply counts as something else.
        nobody: (reply) => reply === 'No records in Details',
        sending: ApprovingPO,
        // The order of the arguments matters: the acting user's id comes before next, and mixing
        // them up would send the decision in the wrong name.
        send: (remarks, next) =>
          service.changePurchaseOrderApproval(id, APPORVAL_STATUSID, remarks, user.UserID, next),
        done: PURCHASE_ORDER_APPROVED,
        push: {
          heading: 'New Purchase Order Approval',
          text: 'has approved Purchase Order. Purchase Order is waiting for your approval',
        },
      }),
      disapproval({
        sending: DisApprovingPO,
        // Success of this call is judged by isNoRefusal, set just below, which the approval and
        // reference decisions here do not set.
        send: (remarks) => service.disApprovePO(id, remarks, user.UserID),
        isDone: isNoRefusal,
        done: PURCHASE_ORDER_DISAPPROVED,
      }),
      reference({
        isReady: itemCategoryId != null,
        // Looks up people by company, project and category, not by the order's id. The assertion
        // only quiets the compiler, so this must not run before isReady is true.
        candidates: () => service.takePOReference(user.CompanyID, ProjectID, itemCategoryId!),
        sending: SUBMIT_TAKE_REFERENCE,
        send: (referrer) => service.applyPOtakeReference(id, APPORVAL_STATUSID, user.UserID, referrer),
      }),
    ],
  });

  // Picks out the four fields it needs: three make up the header and the row id is kept for the
  // fetch, which runs when the view asks for it.
  const trail = ({ ProgramRowID, PoNumber, PODate, UserName }: PurchaseOrder): AuditTrailSettings => ({
    header: trailHeader(PoNumber, PODate, UserName),
    fetch: () => service.getPOAuditTrail(ProgramRowID),
    entry: dateFirst,
  });

  return { list, decisions, trail };
}
