/*
 * Turns the filled form, the signed-in user and the supervisor's row into the object that is
 * posted. It reads the form's signals once, when called, so the form must be complete by then.
 * Dates, total and half days appear twice, on the request itself and in its single Details row,
 * and both copies come from the same values.
 */
import { AWAITINGAPPORVAL_STATUSID } from '../../../../constants/identifiers';
import { UserContext } from '../../../../core/records';
import { LeaveRequest } from '../../../../services/leave-service';
import type { LeaveForm } from './leave-form';

/** The supervisor as the server's list of employees has him. */
export interface ManagerRow {
  /**
   * Becomes LeaveApproverID in the request, while EmailID becomes ManagerEmailID.
   */
  UserID: number;
  EmailID: string;
}

/** What is posted of an application for leave. */
export function createLeaveModel(leave: LeaveForm, user: UserContext, manager: ManagerRow): LeaveRequest {
  // These are raw values, so a half day whose control is disabled is still sent with what it
  // holds.
  const form = leave.entered();
  // Undefined when no document was uploaded, which leaves all three Document fields undefined.
  const document = leave.document();
  return {
    ID: 0,
    EmployeeID: user.EmployeeID,
    ApplicationDate: leave.applicationDate,
    LeaveApproverID: manager.UserID,
    FromDate: form.fromDate,
    ToDate: form.toDate,
    TotalDays: leave.totalDays(),
    LeaveType: 1,
    Remarks: form.leaveReasonRemark ?? '',
    FromHalfDay: form.fromHalf,
    ToHalfDay: form.toHalf,
    IsAllHalfDay: false,
    LeaveRequestTypeID: form.leaveNameId,
    DocumentName: document?.FileName,
    DocumentContentType: document?.FileContentType,
    DocumentContent: document?.FileContent,
    LocationID: user.LoginDepartmentID,
    DepartmentID: user.LoginEmpChannelID,
    DesignationID: user.DesignationID > 0 ? user.DesignationID : 0,
    LeaveCode: leave.chosenType()?.LeaveCode ?? '',
    ManagerEmailID: manager.EmailID,
    PhoneNum: user.Mobile,
    PhoneNumDuringLeave: form.phoneNumberDuringLeave,
    ReasonID: form.reason,
    OtherReason: form.otherReason,
    ApprovalStateID: AWAITINGAPPORVAL_STATUSID,
    ActionByUserID: user.UserID,
    Details: [
      {
        ID: '0',
        LeaveID: 0,
        HolidayID: form.reason,
        Balance: leave.leaveBalance.value(),
        LeaveApplicationID: 0,
        NoDays: leave.totalDays(),
        LeaveFromDate: form.fromDate,
        LeaveToDate: form.toDate,
        LeaveFromHalfDay: form.fromHalf,
        LeaveToHalfDay: form.toHalf,
        UserID: user.UserID,
      },
    ],
  };
}
