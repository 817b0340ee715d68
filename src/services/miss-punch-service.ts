import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** What is absent stays out of the posted body. */
export interface MissPunchApplication {
  ID: number;
  EmployeeID?: number;
  EmployeeCode: string;
  AttDate: string | null;
  TotalWorkingHrs: string;
  CompanyID: number;
  Remarks?: string;
  ReasonID?: number | null;
  InDate: string;
  OutDate: string;
  InTime: string;
  OutTime: string;
  StateID: number;
  ReportingManagerID: number;
  ApprovalStateID: number;
  ActionByUserID: number;
}

interface MissPunchDecision {
  DailyAttendanceUniqueID: string;
  DailyAttendanceID: number;
  ApprovalRemarks: string;
  ActionedUserID: number;
  ApprovalStatusID: number;
}

/** Days with an incomplete punch, and their corrections. */
@Injectable({ providedIn: 'root' })
export class MissPunchService {
  private readonly server = inject(ServerClient);

  applyMissPunch(
    employeeId: number | undefined,
    fromDate: string,
    toDate: string,
    companyId: number,
    userId: number,
  ) {
    return this.server.get(
      'wholeError',
      path`MissPunch/GetMissedPunchesByEmployeeID/${employeeId}/${fromDate}/${toDate}/${userId}/${companyId}`,
    );
  }

  SubmitMissPunch(application: MissPunchApplication) {
    return this.server.post('fails', path`MissPunch/ApplyMissPunch`, application);
  }

  getMissPunchApprovals(userId: number) {
    return this.server.get('wholeError', path`MissPunch/GetMissPunchApprovalsByUserID/${userId}`);
  }

  updateMissPunch(decision: MissPunchDecision) {
    return this.server.post(
      'wholeError',
      path`MissPunch/UpdateMissedPunchApprovalStatusByDailyAttendanceID`,
      decision,
    );
  }

  getMissPunchReason() {
    return this.server.get('wholeError', path`MissPunch/GetMissedPunchReason`);
  }

  getEmployees(companyId: number, userId: number, projectId: number) {
    return this.server.get(
      'wholeError',
      path`MissPunch/GetEmployeesForAttendance?CompanyID=${companyId}&UserID=${userId}&ProjectID=${projectId}`,
    );
  }

  getMissPunchReport(fromDate: string, toDate: string, userId: number, employeeId: number) {
    return this.server.get(
      'wholeError',
      path`MissPunch/ReportMissPunchSummary/${fromDate}/${toDate}/${employeeId}/${userId}`,
    );
  }
}
