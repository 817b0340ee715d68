/*
 * Carries applications for leave from the form to the server and the decisions on them back. An
 * applicant's side reads reasons, types and balance, then posts one LeaveRequest; an approver's
 * side reads the pending leaves and posts a LeaveDecision. Reports and the audit trail only read.
 * Day counts and balances are not worked out here: the caller fills them in, and the client's
 * result is returned untouched.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** One of the company's types of leave. */
export interface LeaveTypeRow {
  ID: number;
  LeaveName: string;
  LeaveCode: string;
}

export interface LeaveReasonRow {
  ID: number;
  Name: string;
}

/** One of the user's own applications. */
export interface MyLeaveRow {
  FullName: string;
  LeaveName: string;
  LeaveDays: number;
  FromDate: string;
  ToDate: string;
  LeaveApproverRemarks: string | null;
  ApproverName: string | null;
  StatusName: string;
}

/** An approver's word on a leave that waits for him. */
interface LeaveDecision {
  /**
   * A decision carries two identifiers of the leave, this text and the numeric leaveID, and both
   * are required.
   */
  LeaveUniqueID: string;
  leaveID: number;
  ApprovalRemarks: string;
  ActionedUserID: number;
}

/** An application, as the server stores it. */
export interface LeaveRequest {
  /**
   * The type admits only 0, so this shape cannot carry the identifier of a stored application.
   */
  ID: 0;
  EmployeeID?: number;
  ApplicationDate: string;
  LeaveApproverID: number;
  FromDate: string;
  ToDate: string;
  TotalDays: number;
  /**
   * Fixed at 1 for every request, so it does not tell kinds of leave apart; LeaveRequestTypeID is
   * the field that varies.
   */
  LeaveType: 1;
  Remarks: string;
  FromHalfDay: boolean;
  ToHalfDay: boolean;
  IsAllHalfDay: false;
  LeaveRequestTypeID: Id;
  /**
   * The attachment travels inside the application, and its three fields may be left out.
   */
  DocumentName?: string;
  DocumentContentType?: string;
  DocumentContent?: unknown;
  LocationID: number;
  DepartmentID: number;
  DesignationID: number;
  LeaveCode: string;
  ManagerEmailID: string;
  PhoneNum: string;
  PhoneNumDuringLeave: string;
  ReasonID: Id;
  OtherReason: string | null;
  ApprovalStateID: number;
  ActionByUserID: number;
  /**
   * A tuple of exactly one entry: an empty list or a second period does not compile. The entry has
   * its own dates, half-day flags and day count, which the caller has to keep in step with those
   * above.
   */
  Details: [LeaveRequestDetail];
}

interface LeaveRequestDetail {
  /**
   * Text here, whereas the two identifiers of the leave below are the number 0.
   */
  ID: '0';
  LeaveID: 0;
  /** The reason's identifier, not a holiday's. */
  HolidayID: Id;
  Balance?: number;
  LeaveApplicationID: 0;
  NoDays: number;
  LeaveFromDate: string;
  LeaveToDate: string;
  LeaveFromHalfDay: boolean;
  LeaveToHalfDay: boolean;
  UserID: number;
}

/** Who asks for a leave report. */
export interface LeaveSummaryCriteria {
  companyId: number;
  userId: number;
  isModule: 1;
}

/** Applications for leave and the decisions on them. */
@Injectable({ providedIn: 'root' })
export class LeaveService {
  private readonly server = inject(ServerClient);

  getLeaveReason() {
    return this.server.get('wholeError', path`Leave/GetLeaveApplicationReason`);
  }

  getLeaveType(companyId: Id) {
    return this.server.get('wholeError', path`Leave/GetLeaveTypeByCompanyID/${companyId}`);
  }

  getLeaveBalance(leaveTypeId: Id, employeeId: Id | undefined, fromDate: string) {
    return this.server.get(
      'wholeError',
      path`Leave/GetLeaveBalanceByLeaveTypeID/${leaveTypeId}/${employeeId}/${fromDate}`,
    );
  }

  getMyLeaves(employeeId: Id | undefined) {
    return this.server.get('wholeError', path`Leave/GetMyLeaves/${employeeId}`);
  }

  applyForLeave(request: LeaveRequest) {
    // The one call of this service that passes 'errorBody'; the others pass 'wholeError'.
    return this.server.post('errorBody', path`Leave/AddLeaveRequest`, request);
  }

  getApprovalLeaves(userId: Id) {
    return this.server.get('wholeError', path`Leave/GetPendingLeaveApprovalsByUserID/${userId}`);
  }

  updateLeaveAsApprovedByLeaveID(decision: LeaveDecision) {
    return this.server.post('wholeError', path`Leave/UpdateLeaveAsApprovedByLeaveID`, decision);
  }

  /**
   * Takes the same decision shape as the approval. No field says which was meant, so the choice of
   * method alone settles the outcome.
   */
  updateLeaveAsRejectedByLeaveID(decision: LeaveDecision) {
    return this.server.post('wholeError', path`Leave/UpdateLeaveAsRejectedByLeaveID`, decision);
  }

  getLeaveAppAuditTrailByID(leaveId: Id) {
    return this.server.get('wholeError', path`Leave/GetLeaveAppAuditTrailByID/${leaveId}`);
  }

  getEmployees(companyId: Id, userId: Id, projectId: Id) {
    return this.server.get(
      'wholeError',
      path`Leave/GetEmployeesForLeave?CompanyID=${companyId}&UserID=${userId}&ProjectID=${projectId}`,
    );
  }

  /**
   * The criteria's userId is sent as ActionedUserID, the one who asks, while employeeId is sent
   * separately as EmployeeID.
   */
  getLeaveSummaryReport(
    { companyId, userId, isModule }: LeaveSummaryCriteria,
    employeeId: Id | undefined,
    fromDate: string,
    toDate: string,
    leaveStatusId: number,
  ) {
    return this.server.get(
      'wholeError',
      path`Leave/GetLeaveApplicationSummaryReport?FromDate=${fromDate}&Todate=${toDate}&CompanyID=${companyId}&EmployeeID=${employeeId}&ActionedUserID=${userId}&LeaveStatusID=${leaveStatusId}&IsModule=${isModule}`,
    );
  }

  getLeaveMissedMatch(employeeId: Id | undefined, projectId: Id) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GeLeaveMissmatchByEmployeeID/${employeeId}/${projectId}`,
    );
  }
}
