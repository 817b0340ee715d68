import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { ServerClient } from '../core/server-client';

/** Purchase orders, purchase bills and rate contracts. */
@Injectable({ providedIn: 'root' })
export class PurchaseService {
  private readonly server = inject(ServerClient);

  getPOApprovals(userId: number) {
    return this.server.get('fails', path`Purchase/GetPurchaseOrderApprovalsByUserID/${userId}`);
  }

  getPOApprovalDetail(id: number) {
    return this.server.get('fails', path`Purchase/GetPurchaseOrderApprovalDetails/${id}`);
  }

  getPOApprovers(projectId: number, userId: number, id: number) {
    return this.server.get(
      'fails',
      path`Purchase/GetNextApproverForPurchaseOrder/${projectId}/${userId}/${id}`,
    );
  }

  changePurchaseOrderApproval(
    id: number,
    approvalStatusId: number,
    remarks: string,
    userId: number,
    nextApproverId: number,
  ) {
    return this.server.get(
      'fails',
      path`Purchase/ChangePurchaseOrderApproval/${id}/${approvalStatusId}/${remarksInPath(remarks)}/${userId}/${nextApproverId}`,
    );
  }

  disApprovePO(id: number, remarks: string, userId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DisApprovePurchaseOrder/?poID=${id}&remarks=${remarks}&actionedBy=${userId}`,
    );
  }

  takePOReference(companyId: number, projectId: number, itemCategoryId: number) {
    return this.server.get(
      'fails',
      path`Purchase/GetTakeRefrenceForPOApproval/${companyId}/${projectId}/${itemCategoryId}`,
    );
  }

  applyPOtakeReference(id: number, approvalStatusId: number, userId: number, referrerId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DoTakeRefrenceApproval/${id}/${approvalStatusId}/${userId}/${referrerId}`,
    );
  }

  getPOAuditTrail(id: number) {
    return this.server.get('fails', path`Purchase/GetAuditTrailForPurchaseOrder/${id}`);
  }

  getPBApprovals(userId: number) {
    return this.server.get('fails', path`Purchase/GetPurchaseBillApprovalsByUserID/${userId}`);
  }

  getPBApprovalDetail(id: number) {
    return this.server.get('fails', path`Purchase/GetPurchaseBillApprovalDetails/${id}`);
  }

  getPBApprovers(
    projectId: number,
    userId: number,
    id: number,
    itemCategoryId: number,
    netBillAmount: number,
  ) {
    return this.server.get(
      'fails',
      path`Purchase/GetNextApproverForPurchaseBill/${projectId}/${userId}/${id}/${itemCategoryId}/${netBillAmount}`,
    );
  }

  changePurchaseBillApproval(
    id: number,
    approvalStatusId: number,
    remarks: string,
    userId: number,
    nextApproverId: number,
  ) {
    return this.server.get(
      'fails',
      path`Purchase/ChangePurchaseBillApproval/${id}/${approvalStatusId}/${remarksInPath(remarks)}/${userId}/${nextApproverId}`,
    );
  }

  disApprovePB(id: number, remarks: string, userId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DisApprovePurchaseBill?purchaseBillID=${id}&remarks=${remarks}&actionedBy=${userId}`,
    );
  }

  takePBReference(id: number) {
    return this.server.get('fails', path`Purchase/GetTakeRefrenceForPurchaseBillApproval/${id}`);
  }

  applyPBtakeReference(id: number, approvalStatusId: number, userId: number, referrerId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DoTakeRefrenseForPurchaseBillApproval/${id}/${approvalStatusId}/${userId}/${referrerId}`,
    );
  }

  getPBAuditTrail(id: number) {
    return this.server.get('fails', path`Purchase/GetAuditTrailForPurchaseBill/${id}`);
  }

  getRCApprovals(userId: number) {
    return this.server.get('fails', path`Purchase/GetRateContractApprovals/${userId}`);
  }

  getRCApprovalDetail(id: number) {
    return this.server.get('fails', path`Purchase/GetRateContractDetailForMobileApplication/${id}`);
  }

  getRCApprovers(projectId: number, userId: number, id: number) {
    return this.server.get(
      'fails',
      path`Purchase/GetNextApproverForRateContract/${projectId}/${userId}/${id}`,
    );
  }

  changeRateContractApproval(
    id: number,
    approvalStatusId: number,
    remarks: string,
    userId: number,
    nextApproverId: number,
  ) {
    return this.server.get(
      'fails',
      path`Purchase/ChangeRateContractApproval/${id}/${approvalStatusId}/${remarksInPath(remarks)}/${userId}/${nextApproverId}`,
    );
  }

  disapproveRC(id: number, remarks: string, userId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DisApproveRateContract?rateContractID=${id}&remarks=${remarks}&actionedBy=${userId}`,
    );
  }

  takeRCReference(id: number) {
    return this.server.get('fails', path`Purchase/GetUsersForRateContractApproval/${id}`);
  }

  applyRCtakeReference(id: number, approvalStatusId: number, userId: number, referrerId: number) {
    return this.server.get(
      'fails',
      path`Purchase/DoTakeRefrenseForRateContractApproval/${id}/${approvalStatusId}/${userId}/${referrerId}`,
    );
  }

  getRCAuditTrail(id: number) {
    return this.server.get('fails', path`Purchase/GetAuditTrailForRateContract/${id}`);
  }
}
