import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** One employee's day, as the attendance report lists it. */
export interface DailyAttendanceRow {
  EmployeeName: string;
  Dates: string;
  /** The day's status: "Present", "Absent", "WeekOff " (with a blank), "Public Holidays", a leave or another text. */
  Tune?: string;
  MarkinTime?: string;
  MarkoutTime?: string;
  TotalWorkingHrs?: string;
  LateIn?: string;
  EarlyOut?: string;
}

/** The daily attendance report. */
@Injectable({ providedIn: 'root' })
export class AttendanceService {
  private readonly server = inject(ServerClient);

  getAttendance(fromDate: string, toDate: string, userId: number, employeeId: number, companyId: number) {
    return this.server.get(
      'wholeError',
      path`Attendance/ReportDailyAttendance?FromDate=${fromDate}&Todate=${toDate}&UserID=${userId}&EmployeeID=${employeeId}&CompanyID=${companyId}`,
    );
  }

  getEmployees(companyId: number, userId: number, projectId: number) {
    return this.server.get(
      'wholeError',
      path`MissPunch/GetEmployeesForAttendance?CompanyID=${companyId}&UserID=${userId}&ProjectID=${projectId}`,
    );
  }
}
