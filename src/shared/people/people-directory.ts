import { inject, Injectable } from '@angular/core';
import { Id } from '../../core/records';
import { list } from '../../core/reply';
import { withId } from '../../core/rows';
import { EmployeeDirectoryRow, ServiceRequestService } from '../../services/service-request-service';

/** Who works for the company. It is read anew each time, since phones change. */
@Injectable({ providedIn: 'root' })
export class PeopleDirectory {
  private readonly service = inject(ServiceRequestService);

  /** Nothing when the directory cannot be read. */
  async everybody(): Promise<EmployeeDirectoryRow[] | undefined> {
    return list(await this.service.getEmployeesForServiceRequest());
  }

  /** The employee of this identifier; nothing when he is not found or the directory cannot be read. */
  async find(employeeId: Id | undefined): Promise<EmployeeDirectoryRow | undefined> {
    return withId((await this.everybody()) ?? [], employeeId);
  }
}
