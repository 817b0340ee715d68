import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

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
}
