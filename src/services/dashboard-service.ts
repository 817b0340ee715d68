/*
 * Reads the counts, leave balance and last punch that a home or profile view shows, with one
 * independent GET for each figure. Nothing is cached, so a view that wants fresh numbers calls
 * again.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** What waits for the user's approval, by kind. */
export interface HrmsApprovalCounts {
  /**
   * Written in small letters, unlike its neighbours; reading `LeaveCount` would give undefined.
   */
  leavecount: number;
  MissedPunchCount: number;
  OnDutyCount: number;
  ConveyanceCount: number;
  EmployeeConfirmationCount: number;
}

export interface ReminderCountRow {
  ProgramName: string;
  Count: number;
}

export interface LastPunchRow {
  AttDate: string;
  /**
   * Kept apart from `AttDate`, so both are needed to tell when the punch happened.
   */
  AttTime: string;
  ProjectCode: string;
}

/** The figures of the HRMS home and the profile. */
@Injectable({ providedIn: 'root' })
export class DashBoardService {
  private readonly server = inject(ServerClient);

  getLeaveCount(employeeId: number | undefined) {
    return this.server.get('wholeError', path`Dashboard/GetLeaveBalanceByEmployeeID/${employeeId}`);
  }

  /**
   * Goes by the user, while the leave balance above goes by the employee; the two numbers are not
   * interchangeable.
   */
  getApprovalCount(userId: number) {
    return this.server.get('wholeError', path`Dashboard/GetApprovalCountByUserID/${userId}`);
  }

  getReminderCount(employeeId: number | undefined, projectId: number, userId: number) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GetReminderCountByEmployeeID/${employeeId}/${projectId}/${userId}`,
    );
  }

  /**
   * Accepts no undefined, unlike `getLeaveCount`, so the employee must be known first.
   */
  getLastAttendanceUpdateByEmployeeID(employeeId: number) {
    return this.server.get('wholeError', path`User/GetLastAttendanceUpdateByEmployeeID/${employeeId}`);
  }
}
