import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** One employee of the company, and how to reach him. */
export interface EmployeeDirectoryRow {
  ID: number;
  UserID: number;
  /** The push service's name for his phone. */
  PlayerID: string | null;
  EmployeeName: string;
}

/** Service requests for plant and machinery. */
@Injectable({ providedIn: 'root' })
export class ServiceRequestService {
  private readonly server = inject(ServerClient);

  getAssignedServiceRequest(employeeId: number) {
    return this.server.get('wholeError', path`ServiceRequest/GetAssignedServiceRequest/${employeeId}`);
  }

  getUnassignedServiceRequest(userId: number) {
    return this.server.get('wholeError', path`Dashboard/GetUnassignedServiceRequest/${userId}`);
  }

  getEmployeesForServiceRequest() {
    return this.server.get('wholeError', path`ServiceRequest/GetEmployeesForServiceRequest/`);
  }
}
