/*
 * Answers the requests about leave, from the choices and balances through the application to the
 * decision and the report. An application goes through apply, which puts names in place of
 * identifiers and passes it to ask, so that it becomes a 'Leave' transaction waiting for the
 * supervisor. Approval and rejection act on that transaction, and the lists read it back through
 * asked with its present status. The balances are fixed figures that no application lowers. The
 * mismatches with attendance are fixed too and take no account of the stored leaves.
 */
import type { Transaction } from '../../model/approvals';
import { calls } from '../../model/calls';
import { serverDay, serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, projectCodes, type Role } from '../../model/people';
import { withId } from '../../model/rows';
import { refuse, table } from '../../server/replies';
import { ask, asked, hasState, isWithin, team } from './staff-requests';

/**
 * Balances are in days and may hold halves. They are left out of the list of types and given only
 * by the two balance requests, of which the dashboard's adds a Compoff line that has no entry
 * here.
 */
const types = [
  { ID: 1, LeaveName: 'Casual Leave', LeaveCode: 'CL', balance: 4 },
  { ID: 2, LeaveName: 'Sick Leave', LeaveCode: 'SL', balance: 2 },
  { ID: 3, LeaveName: 'Earned Leave', LeaveCode: 'EL', balance: 7.5 },
  { ID: 5, LeaveName: 'Birthday Leave', LeaveCode: 'BL', balance: 0.5 },
  { ID: 6, LeaveName: 'Leave Without Pay', LeaveCode: 'LWP', balance: 0 },
];

/** The first two may last longer than twelve days with pay; the last asks for words of one's own. */
const reasons = [
  { ID: 1472, Name: 'Maternity' },
  { ID: 1473, Name: 'Long illness' },
  { ID: 1474, Name: 'Family function' },
  { ID: 1475, Name: 'Personal work' },
  { ID: 1476, Name: 'Not well' },
  { ID: 1481, Name: 'Other' },
];

/** An employee applies for leave, his supervisor decides, and both see what became of it. */
export const leave = calls(
  {
    'GET Leave/GetLeaveApplicationReason': () => table(reasons),
    'GET Leave/GetLeaveTypeByCompanyID/{companyId}': () =>
      table(types.map(({ ID, LeaveName, LeaveCode }) => ({ ID, LeaveName, LeaveCode }))),
    'GET Leave/GetLeaveBalanceByLeaveTypeID/{leaveTypeId}/{employeeId}/{fromDate}': ({ args }) => [
      types.filter(({ ID }) => ID === Number(args.leaveTypeId)).map(({ balance }) => ({ Balance: balance })),
    ],
    'GET Dashboard/GetLeaveBalanceByEmployeeID/{employeeId}': () => [
      ...types.map(({ LeaveName, balance }) => ({ LeaveName, Balance: balance })),
      { LeaveName: 'Compoff', Balance: 1 },
    ],
    'GET Leave/GetMyLeaves/{employeeId}': ({ company, args }) => [
      asked<LeaveFields>(company, 'Leave', args.employeeId).map((leave) => ({
        ...leave,
        FullName: leave.EmployeeName,
        LeaveDays: leave.TotalDays,
        LeaveApproverRemarks: leave.ApproverRemarks,
      })),
    ],
    'POST Leave/AddLeaveRequest': ({ company, body }) => {
      // The stored transaction is not sent back; the sender learns only that the application was
      // taken.
      apply(company, body.EmployeeID, body);
      return true;
    },

    'GET Leave/GetPendingLeaveApprovalsByUserID/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Leave'), 'No records for approvals'),
    'POST Leave/UpdateLeaveAsApprovedByLeaveID': ({ company, body }) => {
      // The 0 names nobody as the next approver, so the supervisor's word is the last. The result
      // is 1 on success and otherwise a message, which goes out with status 400.
      const done = company.approvals.approve(body.leaveID, body.ActionedUserID, body.ApprovalRemarks, 0);
      return done === 1 ? 'Approved Successfully' : refuse(400, done);
    },
    'POST Leave/UpdateLeaveAsRejectedByLeaveID': ({ company, body }) => {
      const done = company.approvals.disapprove(body.leaveID, body.ActionedUserID, body.ApprovalRemarks);
      return done === 1 ? 'Rejected Successfully' : refuse(400, done);
    },
    'GET Leave/GetLeaveAppAuditTrailByID/{leaveId}': ({ company, args }) =>
      table(company.approvals.find(args.leaveId)?.history ?? []),

    'GET Leave/GetEmployeesForLeave?CompanyID&UserID&ProjectID': ({ company, args }) =>
      table(team(company, args.UserID)),
    'GET Leave/GetLeaveApplicationSummaryReport?FromDate&Todate&CompanyID&EmployeeID&ActionedUserID&LeaveStatusID&IsModule':
      ({ company, args }) =>
        table(
          asked<LeaveFields>(company, 'Leave', args.EmployeeID)
            .filter(
              ({ FromDate, StatusName }) =>
                isWithin(FromDate, args.FromDate, args.Todate) && hasState(StatusName, args.LeaveStatusID),
            )
            .map((leave) => ({ ...leave, ApproverName1: leave.ApproverName })),
        ),
    'GET Dashboard/GeLeaveMissmatchByEmployeeID/{employeeId}/{projectId}': ({ company, args }) => {
      // Without any mismatch the answer is the bare number 0 and not an empty table, so a reader
      // has to tell the two apart.
      const days = leaveMismatches(company, args.employeeId);
      return days.length ? table(days) : 0;
    },
  },
  seedLeaves,
);

/** The days of an employee whose leave and attendance disagree, as rows of the server. */
export function leaveMismatches({ people }: Company, employeeId: number | string) {
  // Only the person in the employee role has such days; anybody else gets an empty list. The dates
  // are fixed texts and do not move with the clock.
  const { user } = people.employee;
  const days = user.EmployeeID === Number(employeeId) ? ['14 Dec 2026', '03 Dec 2026'] : [];
  return days.map((AttDate) => ({ EmpName: fullName(user), AttDate }));
}

/**
 * The part of the stored fields that the lists here rely on. What apply stores beyond it still
 * reaches the rows, since asked spreads all fields.
 */
interface LeaveFields {
  LeaveName: string;
  TotalDays: number;
  FromDate: string;
  ToDate: string;
}

interface Application {
  /**
   * A day without a time, as in 2026-12-14, because apply appends midnight to it; ToDate follows
   * the same rule.
   */
  FromDate: string;
  ToDate: string;
  /**
   * Taken as posted, not counted from the two dates, so that half days are possible.
   */
  TotalDays: number;
  LeaveRequestTypeID: number | string;
  ReasonID: number | string;
  /**
   * Words of one's own, which win over the name of the chosen reason unless they are empty.
   */
  OtherReason?: string | null;
  Remarks: string;
}

function apply(company: Company, employeeId: number, application: Application): Transaction {
  // The employee must exist. For an unknown number this line throws, and nothing has been stored
  // by then.
  const { user } = company.employee(employeeId)!;
  const named = withId(reasons, application.ReasonID);
  // Names are stored in place of identifiers, so the lists need no further look-up. An unknown
  // type leaves LeaveName undefined. For the reason the || matters: an empty OtherReason falls
  // through to the name from the list, which ?? would not allow.
  return ask(company, 'Leave', employeeId, {
    EmpCode: user.EmpCode,
    LeaveName: withId(types, application.LeaveRequestTypeID)?.LeaveName,
    TotalDays: application.TotalDays,
    FromDate: `${application.FromDate}T00:00:00`,
    ToDate: `${application.ToDate}T00:00:00`,
    LeaveApplicationDate: serverTime(),
    ProjectCode: projectCodes[user.ProjectID],
    DesignationName: user.DesignationName,
    EmployeeRemarks: application.Remarks,
    Reason: application.OtherReason || named?.Name,
    ApprovalLevel: 1,
  });
}

/** Leaves that are over, and two that wait for the supervisor. */
function seedLeaves(company: Company) {
  const { approvals, people } = company;
  const supervisor = people.supervisor.user.UserID;
  // Days are counted from today, with negative ones in the past. A started day takes up a whole
  // date: 1.5 days from day 6 round up to 2 and end on day 7, while 3 days from day -40 end on day
  // -38.
  const applied = (
    by: Role,
    from: number,
    TotalDays: number,
    type: number,
    reason: number,
    Remarks: string,
  ) =>
    apply(company, people[by].user.EmployeeID, {
      FromDate: serverDay(from),
      ToDate: serverDay(from + Math.ceil(TotalDays) - 1),
      TotalDays,
      LeaveRequestTypeID: type,
      ReasonID: reason,
      Remarks,
    });

  // Applying comes first, since the decision needs the identifier of the transaction that it made.
  const wedding = applied('employee', -40, 3, 1, 1474, "Sister's wedding in Nagpur");
  approvals.approve(wedding.ProgramRowID, supervisor, 'Enjoy the wedding', 0);
  const trip = applied('employee', -12, 2, 3, 1475, 'Trip with friends');
  approvals.disapprove(trip.ProgramRowID, supervisor, 'The accounts of the month are due');
  applied('employee', 6, 1.5, 1, 1475, 'Bank and school admission');
  // Since apply writes ApprovalLevel as 1, another value has to be set on the transaction that it
  // returns.
  applied('engineer', 9, 5, 3, 1474, 'Going home for the harvest festival').fields.ApprovalLevel = 4;
}
