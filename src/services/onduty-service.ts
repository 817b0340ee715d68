import { inject, Injectable } from '@angular/core';
import { parseJson } from '../core/ordered-json';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

export interface OnDutyApplication {
  ID: number;
  EmployeeID?: number;
  LeaveApproverID: number;
  FromDate: string;
  ToDate: string;
  TotalDays: number;
  StateID: number;
  Remarks: string | null;
  FromHalfDay: boolean;
  ToHalfDay: boolean;
  ApprovalStatusID: number;
  UserID: number;
  ReasonID: string;
  startTime: string;
  EndTime: string;
  /** "1" on duty, "2" work from home. */
  WorkType: string;
}

interface OnDutyDecision {
  OndutyUniqueID: string;
  OndutyID: number;
  ApprovalRemarks: string;
  ActionedUserID: number;
  ApprovalStatusID: number;
}

/**
 * Requests to be on duty elsewhere or to work from home. This part of the server answers with texts as well as
 * with data sets, so every call hands over the reply as it came.
 */
@Injectable({ providedIn: 'root' })
export class OndutyService {
  private readonly server = inject(ServerClient);

  GetOnduties(userId: number, companyId: number) {
    return this.server.get('raw', path`OnDuty/GetOnDutyByUserID/${userId}/${companyId}`);
  }

  applyOnDuty(application: OnDutyApplication) {
    return this.server.post('raw', path`OnDuty/AddOnDuty`, application);
  }

  getOnDutyReason() {
    return this.server.get('raw', path`OnDuty/GetOndutyReason`);
  }

  getOnDutyApprovalsList(userId: number) {
    return this.server.get('raw', path`OnDuty/GetOnDutyApprovalsByUserID/${userId}`);
  }

  getOnDutyByID(onDutyId: number) {
    return this.server.get('raw', path`OnDuty/GetOnDutyById/${onDutyId}`);
  }

  updateOnDuty(decision: OnDutyDecision) {
    return this.server.post('raw', path`OnDuty/UpdateOnDutyApprovalStatusByOndutyID`, decision);
  }

  getEmployees(companyId: number, userId: number, projectId: number) {
    return this.server.get(
      'raw',
      path`OnDuty/GetEmployeesForOnduty?CompanyID=${companyId}&UserID=${userId}&ProjectID=${projectId}`,
    );
  }

  /** An approval state of 0 asks for all. The server expects company 1 here, whatever the user's company is. */
  getOnDutyReport(
    fromDate: string,
    toDate: string,
    userId: number,
    employeeId: number,
    approvalStateId: number,
  ) {
    return this.server.get(
      'raw',
      path`OnDuty/ReportOndutySummary?FromDate=${fromDate}&ToDate=${toDate}&EmployeeID=${employeeId}&CompanyID=1&UserID=${userId}&ApprovalStateID=${approvalStateId}`,
    );
  }

  applyOnDutyTakeReference(
    onDutyId: number,
    approvalStatusId: number,
    userId: number,
    referrerUserId: number,
  ) {
    return this.server.get(
      'raw',
      path`OnDuty/DoTakeRefrenseForOnDutyApproval/${onDutyId}/${approvalStatusId}/${userId}/${referrerUserId}`,
    );
  }
}

/** The data set of a reply; fails where it is no JSON. */
export const dataSet = (body: string): unknown => parseJson(body);
