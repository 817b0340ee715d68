/*
 * Holds the two server answers about one employee, each with its own loading state, so that a
 * screen can show the details before the attendance is there.
 */
import { inject } from '@angular/core';
import { loadable } from '../../core/loadable';
import { table } from '../../core/reply';
import {
  AttendanceSummaryRow,
  ConfirmationEmployeeRow,
  EmployeeConfirmationService,
} from '../../services/employee-confirmation-service';

/** The employee whose probation ends, as the server knows him; `<employee-panel>` draws him. */
export class Probationer {
  /**
   * `inject` needs an injection context, so create a `Probationer` in a component's field
   * initialiser or constructor, not in a later handler.
   */
  private readonly service = inject(EmployeeConfirmationService);

  readonly EmpConfirmation = loadable({
    fetch: (employeeId?: number) => this.service.getEmployeeDetails(employeeId),
    read: table<ConfirmationEmployeeRow>,
    failureToast: false,
  });
  readonly EmpAttDetails = loadable({
    fetch: (employeeId?: number) => this.service.getEmployeeAttendanceDetails(employeeId),
    read: table<AttendanceSummaryRow>,
    failureToast: false,
  });

  load(employeeId: number | undefined) {
    // Both requests start at once and neither is awaited.
    void this.EmpConfirmation.load(employeeId);
    void this.EmpAttDetails.load(employeeId);
  }
}
