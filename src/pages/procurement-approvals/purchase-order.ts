/*
 * Describes purchase orders to the shared approval screens through one settings object per
 * concern. purchaseOrders() injects the service and returns it together with the list settings, a
 * decisions function and a trail function, which all call that same instance. The decisions come
 * as one object with the keys approve, disapprove and reference, and they take their refresh topic
 * from the list, so the two cannot drift apart. An order's ProgramRowID ties the steps together:
 * approving, disapproving, taking a reference and reading the trail all send it.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID } from '../../constants/identifiers';
import { GETTING_APPROVERS, LOADINGAUDITTRAIL, NO_POAPPROVALS_FOUND } from '../../constants/texts/common';
import {
  ApprovingPO,
  DisApprovingPO,
  LoadingPOApprovals,
  PURCHASE_ORDER_APPROVED,
  PURCHASE_ORDER_DISAPPROVED,
  SUBMIT_TAKE_REFERENCE,
} from '../../constants/texts/procurement-approvals';
import { UserContext } from '../../core/records';
import { to } from '../../core/screens';
import { PurchaseService } from '../../services/purchase-service';
import { ApprovalSettings } from '../../shared/approval-steps';
import { actionCell, actionedOnCell, AuditTrailSettings, receivedCells } from '../../shared/audit-trail-view';
import { currency, dateText } from '../../shared/format';
import { PendingListSettings, rowsOfList } from '../../shared/pending-list';
import { OtherCharges } from './other-charges';
import { remarksCell } from './trail-cells';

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
   * Typed as unknown, like the next field, so the compiler forces a check before either value can
   * be used as a flag.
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
  // This needs an injection context, so call purchaseOrders() from a field initializer or
  // constructor and keep the result for later use.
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
    // The row is passed under the key approval, so the receiving screen starts with the full order
    // and not just its id.
    opens: (approval) => to('purchaseOrderApprovalDetail', { approval }),
    trail: (PO) => to('POAuditTrail', { PO }),
    card: (order) => [
      { width: 12, icon: 'person', text: order.PartyName, tone: 'strong' },
      { width: 7, icon: 'barcode', text: order.PoNumber },
      { width: 5, icon: 'cash', text: currency(order.NetPoAmt) },
      { width: 7, text: `₹ Terms : ${order.PaymentTerms} ${order.PaymentType}` },
      { width: 5, icon: 'calendar', text: dateText(order.PODate, 'dd/MM/yy') },
    ],
  };

  // The category matters to the reference step alone: until it is given, isReady is false there,
  // while approving does not depend on it. Building the settings again once the category is known
  // turns the reference step on.
  const decisions = (order: PurchaseOrder, user: UserContext, itemCategoryId?: number): ApprovalSettings => ({
    refreshTopic: list.refreshTopic,
    approve: {
      choosing: GETTING_APPROVERS,
      approvers: () => service.getPOApprovers(order.ProjectID, user.UserID, order.ProgramRowID),
      // Compares the entire reply with one fixed sentence; a list of approvers, or any other text,
      // does not count as nobody.
      nobody: (reply) => reply === 'No records in Details',
      sending: ApprovingPO,
      // The callback receives the chosen approver as a record and sends its UserID last, after the
      // acting user's own id. Both are user ids, so swapping them would still compile.
      send: (remarks, approver) =>
        service.changePurchaseOrderApproval(
          order.ProgramRowID,
          APPORVAL_STATUSID,
          remarks,
          user.UserID,
          approver.UserID,
        ),
      done: PURCHASE_ORDER_APPROVED,
      push: ' has approved Purchase Order. Purchase Order is waiting for your approval',
      heading: 'New Purchase Order Approval',
    },
    disapprove: {
      sending: DisApprovingPO,
      send: (remarks) => service.disApprovePO(order.ProgramRowID, remarks, user.UserID),
      done: PURCHASE_ORDER_DISAPPROVED,
    },
    reference: {
      isReady: itemCategoryId !== undefined,
      // The assertion on the category has no effect at run time and holds only when isReady was
      // true first.
      candidates: () => service.takePOReference(user.CompanyID, order.ProjectID, itemCategoryId!),
      sending: SUBMIT_TAKE_REFERENCE,
      // Unlike the approval callback, this one is given the id itself and passes it on unchanged.
      send: (referrerId) =>
        service.applyPOtakeReference(order.ProgramRowID, APPORVAL_STATUSID, user.UserID, referrerId),
    },
  });

  const trail = (order: PurchaseOrder): AuditTrailSettings => ({
    title: 'Audit Trail',
    header: [
      { icon: 'barcode', text: order.PoNumber },
      { icon: 'calendar', text: dateText(order.PODate, 'dd/MM/yy') },
      { width: 12, icon: 'person', text: order.UserName },
    ],
    overlay: LOADINGAUDITTRAIL,
    fetch: () => service.getPOAuditTrail(order.ProgramRowID),
    // The cells appear in array order: receipt first, then the action's date, the action and the
    // remarks. receivedCells gives several cells, hence the spread.
    entry: (step) => [
      ...receivedCells(step, 'dd/MM/yy'),
      actionedOnCell(step, 'dd/MM/yy'),
      actionCell(step),
      remarksCell(step),
    ],
  });

  return { service, list, decisions, trail };
}
