/*
 * Gives the shape of one leave application as the approval screens pass it between them: the
 * detail screen and the audit trail each take such a row as their required input, under the names
 * leaveRequest and Approval.
 */
import { inject } from '@angular/core';
import { ERROR_MESSAGE, LOADINGAUDITTRAIL, NO_LEAVE_APPORVAL_MESSAGE } from '../../constants/texts/common';
import {
  APPROVING_LEAVE,
  DISAPPROVED_LEAVE,
  DISAPPROVING_LEAVE,
  LOADING_LEAVE_APPROVALS,
} from '../../constants/texts/leave';
import { latestFirst } from '../../core/dates';
import { UserContext } from '../../core/records';
import { isZero, table } from '../../core/reply';
import { to } from '../../core/screens';
import { LeaveDecision, LeaveService } from '../../services/leave-service';
import { ApplicantDecisionSettings } from '../../shared/applicant-decision';
import { actionCell, actionedOnCell, AuditTrailSettings, receivedCells } from '../../shared/audit-trail-view';
import { dateText } from '../../shared/format';
import { PendingListSettings, PendingRows } from '../../shared/pending-list';

/** An application for leave that waits for the user's decision. */
export interface PendingLeave {
  ProgramRowID: number;
  ProgramRowUniqueID: string;
  EmployeeID: number;
  EmployeeName: string;
  LeaveName: string;
  TotalDays: number;
  /**
   * The dates are text, not Date objects. The detail screen runs them through dateText before
   * showing them, so a changed format on the server would surface there.
   */
  FromDate: string;
  ToDate: string;
  LeaveApplicationDate: string;
  ProjectCode: string;
  DesignationName: string;
  EmployeeRemarks: string;
  ApprovalLevel: number;
}
