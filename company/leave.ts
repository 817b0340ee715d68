/*
 * Plays the leave module: the lists for the application form, the application itself, the
 * supervisor's decision and the reports on it. Leaves are not stored here but as transactions of
 * the family "Leave" in the company's approvals, so the status, remarks and approver in each
 * report are read from that history. New requests and the seeded examples go through the same
 * function, which keeps their rows alike.
 */
import type { Transaction } from './approvals';
import { calls, refuse, table } from './calls';
import { serverTime } from './clock';
import type { Company } from './company';
import { fullName, type Role } from './people';

/**
 * The balances are fixed: applying for leave or approving it does not reduce them.
 */
const types = [
  { ID: 1, LeaveName: 'Casual Leave', LeaveCode: 'CL', balance: 4 },
  { ID: 2, LeaveName: 'Sick Leave', LeaveCode: 'SL', balance: 2 },
  { ID: 3, LeaveName: 'Earned Leave', LeaveCode: 'EL', balance: 21.5 },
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

/**
 * The keys are the status identifiers that the summary report is asked for; the texts must equal
 * the actions in a transaction's history, as they are compared directly.
 */
const states = { 2: 'Awaiting Approval', 3: 'Approved', 4: 'DisApproved' };

/** An employee applies for leave, his supervisor decides, and both see what became of it. */
export const leave = calls(
  {
    'GET Leave/GetLeaveApplicationReason': () => table(reasons),
    'GET Leave/GetLeaveTypeByCompanyID/{companyId}': () =>
      table(types.map(({ ID, LeaveName, LeaveCode }) => ({ ID, LeaveName, LeaveCode }))),
    'GET Leave/GetLeaveBalanceByLeaveTypeID/{leaveTypeId}/{employeeId}/{fromDate}': ({ args }) => [
      types.filter(({ ID }) => ID === Number(args.leaveTypeId)).map(({ balance }) => ({ Balance: balance })),
    ],
    'GET Leave/GetMyLeaves/{employeeId}': ({ company, args }) => [
      leavesOf(company, args.employeeId).map((leave) => ({
        FullName: leave.fields.EmployeeName,
        LeaveName: leave.fields.LeaveName,
        LeaveDays: leave.fields.TotalDays,
        FromDate: leave.fields.FromDate,
        ToDate: leave.fields.ToDate,
        LeaveApproverRemarks: leave.history.at(-1)?.Remarks,
        ApproverName: leave.history.at(-1)?.ActionedBy,
        StatusName: company.approvals.status(leave),
      })),
    ],
    'POST Leave/AddLeaveRequest': ({ company, body }) => {
      // Both users must be known before anything is stored, because the chain and the creator are
      // recorded as roles, not as user identifiers.
      const approver = roleOf(company, body.LeaveApproverID);
      const applicant = roleOf(company, body.ActionByUserID);
      if (!approver || !applicant) return refuse(400, 'Approver Not Found');
      apply(company, applicant, approver, body);
      return true;
    },

    'GET Leave/GetPendingLeaveApprovalsByUserID/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Leave'), 'No records for approvals'),
    'POST Leave/UpdateLeaveAsApprovedByLeaveID': ({ company, body }) => {
      // The 0 names no next approver, so the approval ends the leave's journey. The reply is 1 on
      // success, otherwise a message, for instance when the leave waits for somebody else.
      const done = company.approvals.approve(body.leaveID, body.ActionedUserID, body.ApprovalRemarks, 0);
      return done === 1 ? 'Approved Successfully' : refuse(400, done);
    },
    'POST Leave/UpdateLeaveAsRejectedByLeaveID': ({ company, body }) => {
      const done = company.approvals.disapprove(body.leaveID, body.ActionedUserID, body.ApprovalRemarks);
      return done === 1 ? 'Rejected Successfully' : refuse(400, done);
    },
    'GET Leave/GetLeaveAppAuditTrailByID/{leaveId}': ({ company, args }) =>
      table(company.approvals.find(args.leaveId)?.history ?? []),

    'GET Leave/GetEmployeesForLeave?CompanyID&UserID&ProjectID': ({ company, args }) => {
      // The list holds the user and those whose supervisor is that user, matched by employee
      // identifier, which is not the user identifier in the query.
      const own = company.person(args.UserID)?.user;
      const team = Object.values(company.people).filter(
        ({ user }) => user === own || user.SupervisorID === own?.EmployeeID,
      );
      return table(team.map(({ user }) => ({ ID: user.EmployeeID, EmpName: fullName(user) })));
    },
    'GET Leave/GetLeaveApplicationSummaryReport?FromDate&Todate&CompanyID&EmployeeID&ActionedUserID&LeaveStatusID&IsModule':
      ({ company, args }) => {
        // An identifier outside the table, such as 0, gives undefined, and the report then takes
        // leaves of any status.
        const status = states[Number(args.LeaveStatusID) as keyof typeof states];
        const rows = leavesOf(company, args.EmployeeID).map((leave) => ({
          ...leave.fields,
          StatusName: company.approvals.status(leave),
          ApproverName1: leave.history.at(-1)?.ActionedBy,
        }));
        // Dates compare as text, which works because year, month and day come in that order. Both
        // ends count, and just the first day matters: a leave from 2026-12-30 to 2027-01-02
        // belongs to a report that ends on 2026-12-31.
        return table(
          (rows as Record<string, unknown>[]).filter(
            ({ FromDate, StatusName }) =>
              String(FromDate).slice(0, 10) >= args.FromDate &&
              String(FromDate).slice(0, 10) <= args.Todate &&
              (!status || StatusName === status),
          ),
        );
      },
    'GET Dashboard/GeLeaveMissmatchByEmployeeID/{employeeId}/{projectId}': ({ company, args }) => {
      const { user } = company.people.employee;
      return Number(args.employeeId) === user.EmployeeID
        ? table(['14 Dec 2026', '03 Dec 2026'].map((AttDate) => ({ EmpName: fullName(user), AttDate })))
        : 0;
    },
  },
  seedLeaves,
);

const leavesOf = ({ approvals }: Company, employeeId: string): Transaction[] =>
  approvals.table.filter(
    ({ family, fields }) => family === 'Leave' && fields.EmployeeID === Number(employeeId),
  );

const roleOf = ({ people }: Company, userId: unknown) =>
  (Object.keys(people) as Role[]).find((role) => people[role].user.UserID === Number(userId));

/**
 * Dates come as plain days, without a time, because midnight is appended when the leave is stored.
 */
interface Application {
  FromDate: string;
  ToDate: string;
  /**
   * May be a fraction, such as 1.5 for a day and a half.
   */
  TotalDays: number;
  LeaveRequestTypeID: number | string;
  ReasonID: number | string;
  /**
   * Takes precedence over the name of the chosen reason unless it is empty or absent.
   */
  OtherReason?: string | null;
  Remarks: string;
}

/**
 * Stores the request with a chain of one level, the chosen approver, and the leave waits for that
 * person at once. Returns the stored transaction itself, so a caller can still change its fields.
 */
function apply(company: Company, by: Role, approver: Role, application: Application): Transaction {
  const { user } = company.people[by];
  // Numbers go on from the count of leaves: with none stored the first is LV/2026/0015, the next
  // LV/2026/0016. Removing a leave from the table would make a number come twice.
  const number = company.approvals.table.filter(({ family }) => family === 'Leave').length + 15;
  const named = reasons.find(({ ID }) => ID === Number(application.ReasonID));
  return company.approvals.add('Leave', {
    TransactionCode: `LV/2026/${String(number).padStart(4, '0')}`,
    TransactionDate: serverTime(),
    by,
    chain: [[approver]],
    fields: {
      ProgramRowUniqueID: `leave-${number}`,
      EmployeeID: user.EmployeeID,
      EmployeeName: fullName(user),
      EmpCode: user.EmpCode,
      LeaveName: types.find(({ ID }) => ID === Number(application.LeaveRequestTypeID))?.LeaveName,
      TotalDays: application.TotalDays,
      FromDate: `${application.FromDate}T00:00:00`,
      ToDate: `${application.ToDate}T00:00:00`,
      LeaveApplicationDate: serverTime(),
      ProjectCode: 'LVT-PUNE',
      DesignationName: user.DesignationName,
      EmployeeRemarks: application.Remarks,
      Reason: application.OtherReason || named?.Name,
      ApprovalLevel: 1,
    },
  });
}

/** Leaves that are over, and two that wait for the supervisor. */
function seedLeaves(company: Company) {
  const { approvals, people } = company;
  const supervisor = people.supervisor.user.UserID;
  // Days are counted from today, so the examples stay in the past or the future whenever the
  // company is made.
  const day = (fromNow: number) => serverTime(fromNow).slice(0, 10);
  // The last day counts as a whole one: 1.5 days from day 6 end on day 6 + 2 - 1 = 7.
  const ask = (by: Role, from: number, TotalDays: number, type: number, reason: number, Remarks: string) =>
    apply(company, by, 'supervisor', {
      FromDate: day(from),
      ToDate: day(from + Math.ceil(TotalDays) - 1),
      TotalDays,
      LeaveRequestTypeID: type,
      ReasonID: reason,
      Remarks,
    });

  const wedding = ask('employee', -40, 3, 1, 1474, "Sister's wedding in Nagpur");
  // The decision has to come from the supervisor, for whom the leave waits since it was asked for;
  // another user would get a message and change nothing.
  approvals.approve(wedding.ProgramRowID, supervisor, 'Enjoy the wedding', 0);
  const trip = ask('employee', -12, 2, 3, 1475, 'Trip with friends');
  approvals.disapprove(trip.ProgramRowID, supervisor, 'The accounts of the month are due');
  ask('employee', 6, 1.5, 1, 1475, 'Bank and school admission');
  // Overwrites the level 1 that each application starts with, so that one pending row shows
  // another level.
  ask('engineer', 9, 5, 3, 1474, 'Going home for the harvest festival').fields.ApprovalLevel = 4;
}
