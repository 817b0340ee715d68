/*
 * Offers two parallel sets of requests, one for work orders and one for labour bills, each
 * covering the pending list, details, taxes, next approvers, the decision and the audit trail. The
 * methods share no state: identifiers from a list or detail are passed back in by the caller. An
 * approver has to be chosen before a change call, since that call needs the next approver's
 * identifier. Refusing and asking for an opinion are requests of their own.
 */
import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { ServerClient } from '../core/server-client';

/** Work orders and labour bills, which the server calls bill authorizations. */
@Injectable({ providedIn: 'root' })
export class SubContractorService {
  private readonly server = inject(ServerClient);

  /**
   * The list, the detail and the audit trail of work orders use `wholeError`, while their labour
   * bill counterparts use `fails`. Code shared between the two must allow for both.
   */
  getWOApprovals(userId: number) {
    return this.server.get('wholeError', path`SubContractor/GetWorkOrderApprovals/${userId}`);
  }

  getWorkOrderApprovalDetail(id: number) {
    return this.server.get('wholeError', path`SubContractor/GetWorkOrderApprovalDetails/${id}`);
  }

  getTaxDetailsForWorkOrder(id: number) {
    return this.server.get('fails', path`SubContractor/GetTaxDetailsForWorkOrder/${id}`);
  }

  /**
   * Besides the amount this takes a category, which `getLBApprovers` does not have. The first five
   * values are all numbers, so the compiler will not notice a swap.
   */
  getWOApprovers(
    projectId: number,
    userId: number,
    id: number,
    itemCategoryId: number,
    amount: number,
    category: string,
  ) {
    return this.server.get(
      'fails',
      path`SubContractor/GetNextApproverForWorkOrder/${projectId}/${userId}/${id}/${itemCategoryId}/${amount}/${category}`,
    );
  }

  /**
   * The remarks are a segment between two numbers, so they pass through `remarksInPath`; an empty
   * segment there would make the route ambiguous.
   */
  changeWorkOrderApproval(
    id: number,
    approvalStatusId: number,
    remarks: string,
    userId: number,
    nextApproverId: number,
  ) {
    return this.server.get(
      'fails',
      path`SubContractor/ChangeWorkOrderApproval/${id}/${approvalStatusId}/${remarksInPath(remarks)}/${userId}/${nextApproverId}`,
    );
  }

  disapproveWorkOrder(id: number, remarks: string, userId: number) {
    return this.server.get(
      'fails',
      path`SubContractor/DisApproveWorkOrderMaster?WorkOrderID=${id}&disApprovalRemarks=${remarks}&actionedBy=${userId}`,
    );
  }

  takeWorkOrderReference(id: number) {
    return this.server.get('fails', path`SubContractor/GetUserNamesForWorkOrderApproval/${id}`);
  }

  /**
   * Carries no remarks, so anything typed on the screen is not part of this request. The asking
   * user precedes the one asked: order 52, status 3, user 8 and referrer 15 give 52/3/8/15.
   */
  applyWorkOrderTakeReference(id: number, approvalStatusId: number, userId: number, referrerId: number) {
    return this.server.get(
      'fails',
      path`SubContractor/DoTakeRefrenseForWorkOrderApproval/${id}/${approvalStatusId}/${userId}/${referrerId}`,
    );
  }

  getAuditTrailForWO(id: number) {
    return this.server.get('wholeError', path`SubContractor/GetAuditTrailForWorkOrder/${id}`);
  }

  getBillAuthorizationApprovals(userId: number) {
    return this.server.get('fails', path`SubContractor/GetBillAuthorizationApprovals/${userId}`);
  }

  getLBApprovalDetail(id: number) {
    return this.server.get('fails', path`SubContractor/GetLabourBillApprovalDetails/${id}`);
  }

  getAccountingVoucherDetails(voucherId: number) {
    return this.server.get('fails', path`SubContractor/GetAccountingVoucherDetails/${voucherId}`);
  }

  getCategoryWiseWorkDone(id: number) {
    return this.server.get('fails', path`SubContractor/GetItemCategoriesWise/${id}`);
  }

  getTaxDetailsForBillAuthorization(id: number) {
    return this.server.get('fails', path`SubContractor/GetTaxDetailsForBillAuthorization/${id}`);
  }

  getLBApprovers(projectId: number, userId: number, id: number, itemCategoryId: number, amount: number) {
    return this.server.get(
      'fails',
      path`SubContractor/GetNextApproverForBillAuthorization/${projectId}/${userId}/${id}/${itemCategoryId}/${amount}`,
    );
  }

  changeLabourBillApproval(
    id: number,
    approvalStatusId: number,
    remarks: string,
    userId: number,
    nextApproverId: number,
  ) {
    return this.server.get(
      'fails',
      path`SubContractor/ChangeBillAuthorizationApproval/${id}/${approvalStatusId}/${remarksInPath(remarks)}/${userId}/${nextApproverId}`,
    );
  }

  /**
   * The bill's identifier must go under the name `BillAuthorizationID`; `disapproveWorkOrder` has
   * a different key for its own.
   */
  disapproveLabourBill(id: number, remarks: string, userId: number) {
    return this.server.get(
      'fails',
      path`SubContractor/DisApproveBillAuthorizationMaster?BillAuthorizationID=${id}&disApprovalRemarks=${remarks}&actionedBy=${userId}`,
    );
  }

  /**
   * Needs the company and the project as well as the bill, whereas `takeWorkOrderReference` makes
   * do with the order alone.
   */
  takeLabourBillReference(companyId: number, projectId: number, id: number) {
    return this.server.get(
      'fails',
      path`SubContractor/GetUsersForBillAuthorizationApproval/${companyId}/${projectId}/${id}`,
    );
  }

  applyLabourBillTakeReference(id: number, approvalStatusId: number, userId: number, referrerId: number) {
    return this.server.get(
      'fails',
      path`SubContractor/DoTakeRefrenseForBillAuthorizationApproval/${id}/${approvalStatusId}/${userId}/${referrerId}`,
    );
  }

  getLBAuditTrail(id: number) {
    return this.server.get('fails', path`SubContractor/GetAuditTrailForBillAuthorization/${id}`);
  }
}
