import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** The confirmation of employees at the end of their probation. */
@Injectable({ providedIn: 'root' })
export class EmployeeConfirmationService {
  private readonly server = inject(ServerClient);

  /** Answers 1 when the employee is due for confirmation, 0 when not. */
  GetEmployeesByID(employeeId: number | undefined) {
    return this.server.get('wholeError', path`EmployeeConfirmation/GetEmployeesByID/${employeeId}`);
  }
}
