import { inject } from '@angular/core';
import { Loadable, loadable } from '../../core/loadable';
import { firstRow, numberOrZero, table } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import {
  DashBoardService,
  HrmsApprovalCounts,
  LastPunchRow,
  ReminderCountRow,
} from '../../services/dashboard-service';

// What the homes and hubs of the HRMS wing load. None toasts a failure, and each keeps its former figures then.

export function approvalCounts(screen: ScreenScope) {
  const service = inject(DashBoardService);
  const counts: Loadable<Partial<HrmsApprovalCounts>> = loadable({
    fetch: () => service.getApprovalCount(screen.user().UserID),
    read: (reply): Partial<HrmsApprovalCounts> | undefined => {
      const rows = table<HrmsApprovalCounts>(reply);
      return rows && (rows[0] ? asNumbers(rows[0]) : (counts.value() ?? {}));
    },
    failureToast: false,
  });
  return counts;
}

/** Some counts come as texts, and would be glued where they are added. */
const asNumbers = <Counts extends object>(counts: Counts) =>
  Object.fromEntries(Object.entries(counts).map(([name, count]) => [name, numberOrZero(count)])) as Record<
    keyof Counts,
    number
  >;

/** A program of which there is nothing to remind has no row. */
export function reminderCounts(screen: ScreenScope) {
  const service = inject(DashBoardService);
  return loadable({
    fetch: () => {
      const { EmployeeID, ProjectID, UserID } = screen.user();
      return service.getReminderCount(EmployeeID, ProjectID, UserID);
    },
    read: (reply): Record<string, number> | undefined => {
      const rows = table<ReminderCountRow>(reply);
      return rows && Object.fromEntries(rows.map((row) => [row.ProgramName, numberOrZero(row.Count)]));
    },
    failureToast: false,
  });
}

export function lastPunch() {
  const service = inject(DashBoardService);
  return loadable({
    fetch: (employeeId: number) => service.getLastAttendanceUpdateByEmployeeID(employeeId),
    read: (reply) => firstRow<LastPunchRow>(reply) ?? 'nothing there',
    failureToast: false,
  });
}
