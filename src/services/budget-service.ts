/*
 * Fetches pending budget transactions and their details for two kinds of control, each with its
 * own route prefix. Decisions and document downloads go through `CommonService` instead, because
 * they work on a transaction of either kind. The usual path is a list by user, then a detail by
 * transaction, then a decision.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { CommonService } from './common-service';

/** A budget transaction of either kind that waits for approval. */
export interface PendingBudget {
  ProgramRowID: number;
  ProjectID: number;
  ProjectName: string;
  EntityID: number;
  TransactionCode: string;
  TransactionDate: string;
  MonthYear: string | null;
  GroupName: string | null;
  Mandatory: string | null;
  /** Of material control only. */
  TaxableAmt?: number | null;
  CreatedBy: string;
  PendingApprovalFor: string | null;
}

/** Budget material control, and the control of wastage. */
@Injectable({ providedIn: 'root' })
export class BudgetService {
  private readonly server = inject(ServerClient);
  private readonly common = inject(CommonService);

  getBudgetControlpprovals(userId: Id) {
    return this.server.get('fails', path`BudgetControl/getBudgetMaterialApprovalByUserID/${userId}`);
  }

  getBudgetControlApprovalDetailByID(transactionId: Id) {
    return this.server.get('fails', path`BudgetControl/getBudgetControlDataBind/${transactionId}`);
  }

  /**
   * The argument list is taken from the shared method's type, so a changed signature there reaches
   * callers here at compile time.
   */
  downloadDocument(...args: Parameters<CommonService['downloadDocument']>) {
    return this.common.downloadDocument(...args);
  }

  /**
   * Expects transaction, project and entity in this order. They share one type, so the compiler
   * does not notice a swap.
   */
  ChangeApproval(...args: Parameters<CommonService['changeApprover']>) {
    return this.common.changeApprover(...args);
  }

  /**
   * Takes no project: the entity comes second here, but third in `ChangeApproval`.
   */
  disapprove(...args: Parameters<CommonService['disapproveTransaction']>) {
    return this.common.disapproveTransaction(...args);
  }

  getBudgetMaterialWastageApprovals(userId: Id) {
    return this.server.get(
      'fails',
      path`BudgetMaterialWastageControl/getBudgetMaterialWastageApprovalByUserID/${userId}`,
    );
  }

  /**
   * A second name for the method below; a change there affects callers of both.
   */
  getMaterialWastageControlApprovalDetailByID(transactionId: Id) {
    return this.getBudgetWastageControlApprovalDetailByID(transactionId);
  }

  getBudgetWastageControlApprovalDetailByID(transactionId: Id) {
    return this.server.get(
      'fails',
      path`BudgetMaterialWastageControl/getBudgetMaterialWastageControlDataBind/${transactionId}`,
    );
  }
}
