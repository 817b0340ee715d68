import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** An employee whom the user may report on. */
export interface ReportEmployeeRow {
  ID: number;
  EmpName: string;
}

/** One claim of a month, worded by the server. */
export type ConveyanceReportRow = Record<
  | 'VisitDate'
  | 'EmployeeProject'
  | 'Month'
  | 'ConveyanceType'
  | 'FromProjectName'
  | 'ToProjectName'
  | 'MappedKM'
  | 'ExtraKM'
  | 'TotalKM'
  | 'TransportationMode'
  | 'Rate'
  | 'Amount'
  | 'Remark'
  | 'Purpose'
  | 'Status',
  string | number | null
>;

/** What employees claim for their trips. */
@Injectable({ providedIn: 'root' })
export class ConveyanceService {
  private readonly server = inject(ServerClient);

  getEmployees(userId: number) {
    return this.server.get('wholeError', path`EmployeeConveyance/GetEmployees/${userId}`);
  }

  GetConveyanceReportPreview(userId: number, employeeId: number | undefined, month: number, year: number) {
    return this.server.get(
      'fails',
      path`EmployeeConveyance/GetConveyanceReportPreview/${userId}/${employeeId}/${month}/${year}`,
    );
  }
}
