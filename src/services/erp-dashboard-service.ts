import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { numberOrZero, table } from '../core/reply';
import { ServerClient } from '../core/server-client';

/** One approval family's number of items that wait for the user. */
export interface ApprovalCount {
  PageName: string;
  Count: number;
}

/** The counts in a reply. Some come as texts, and would be glued where they are added. */
export const approvalCountsIn = (reply: unknown): ApprovalCount[] | undefined =>
  table<ApprovalCount>(reply)?.map((row) => ({ ...row, Count: numberOrZero(row.Count) }));

/** The quarter's bills, in lakh of rupees. */
export interface QuarterlyBillTotals {
  SalesBillAmount?: number | null;
  LabourBillAmount?: number | null;
  EXPENSEBillAmount?: number | null;
  COMPOSITEBillAmount?: number | null;
}

/** One project's bills of a quarter; the months are members under names of their own. */
export interface QuarterlyBillRow {
  projectName: string;
  [month: string]: unknown;
}

export const LABOUR_BILLS = 15;
export const EXPENSE_BILLS = 16;
export const COMPOSITE_BILLS = 17;

/** One project's non-conformities by their state. */
export interface OpenNCRCountRow {
  ProjectCode: string;
  Open: number;
  InProcess: number;
  OverDue: number;
}

export type NCRState = 'Open' | 'InProcess' | 'OverDue';

/** One non-conformity; a quality one carries its date as `AuditDate`, a safety one as `Date`. */
export interface OpenNCRRow {
  ProjectCode: string;
  AuditDate?: string;
  Date?: string;
  ActivityName: string;
  DescriptionOfNonConfirmity: string;
  NCRResponsible: string;
}

/** The figures of the ERP home and its dashboards. */
@Injectable({ providedIn: 'root' })
export class ERPDashBoardService {
  private readonly server = inject(ServerClient);

  getApprovalCounts(userId: Id) {
    return this.server.get('fails', path`Dashboard/GetApprovalCountsForERP/${userId}`);
  }

  getDashBoardStoreNotification(companyId: Id, userId: Id) {
    return this.server.get('wholeError', path`Common/GetDashBoardStoreNotification/${companyId}/${userId}`);
  }

  getQuaterlyProjectWiseSalesBillAmount(billType: number, companyId: Id, userId: Id) {
    return this.server.get(
      'wholeError',
      path`Common/GetQuaterlyProjectWiseSalesBillAmountByUserID/${billType}/${companyId}/${userId}`,
    );
  }

  getDashBoardProjectWiseCountForStoreNotification(billType: number, companyId: Id, userId: Id) {
    return this.server.get(
      'wholeError',
      path`Common/GetDashBoardProjectWiseCountForStoreNotification/${billType}/${companyId}/${userId}`,
    );
  }

  GetSiteObservationNCRCountQC(companyId: Id, userId: Id) {
    return this.server.get('wholeError', path`Dashboard/GetSiteObservationNCRCountQC/${companyId}/${userId}`);
  }

  GetSiteObservationNCRCountSafety(companyId: Id, userId: Id) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GetSiteObservationNCRCountSafety/${companyId}/${userId}`,
    );
  }

  GetQualityOpenNCRDetailsByPRojectCode(projectCode: string, state: NCRState) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GetQualityOpenNCRDetailsByPRojectCode/${projectCode}/${state}/0`,
    );
  }

  GetSafetyOpenNCRDetailsByPRojectCode(projectCode: string, state: NCRState) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GetSafetyOpenNCRDetailsByPRojectCode/${projectCode}/${state}/0`,
    );
  }
}
