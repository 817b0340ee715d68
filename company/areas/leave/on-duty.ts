/*
 * Takes requests to be on duty elsewhere or to work from home, and answers those who list, decide,
 * refer and report on them. A posted request has its moments trimmed and its reason and type put
 * into words, then askOnDuty stores it as an 'On Duty' transaction for the supervisor. The
 * employee's list and the report read it back through asked, which goes by employee number, so the
 * list that starts from a user has to find that number first. Decisions go through decide, while a
 * referral goes directly to the approvals.
 */
import { calls } from '../../model/calls';
import { serverDay } from '../../model/clock';
import type { Company } from '../../model/company';
import { withId } from '../../model/rows';
import { plain, refuse, table } from '../../server/replies';
import { ask, asked, decide, hasState, isWithin, team } from './staff-requests';

/**
 * Sent in this order, which keeps 'Other' at the end although its ID is lower than that of
 * 'Training'; sorting by ID would move it.
 */
const reasons = [
  { ID: 144, Name: 'Client Meeting' },
  { ID: 145, Name: 'Visit to Another Site' },
  { ID: 147, Name: 'Training' },
  { ID: 146, Name: 'Other' },
];

/**
 * Object keys are texts, so a WorkType of 1 and of '1' find the same name; any other number gives
 * undefined.
 */
const workTypes: Record<string, string> = { 1: 'On Duty', 2: 'Work From Home' };

interface OnDutyFields {
  FromDate: string;
  ToDate: string;
  /**
   * A full moment with its day, like EndTime, and not just a time of day. The report shows and
   * filters by these two instead of FromDate and ToDate.
   */
  StartTime: string;
  EndTime: string;
  TotalDays: number;
  /**
   * Null for a request without a reason. The posted ones get at least an empty text.
   */
  Reason: string | null;
  ODType: string;
}

const askOnDuty = (company: Company, employeeId: number, fields: OnDutyFields) =>
  ask(company, 'On Duty', employeeId, fields);

/** Requests to be on duty elsewhere or to work from home. */
export const onDuty = calls(
  {
    'GET OnDuty/GetOndutyReason': () => table(reasons),
    'POST OnDuty/AddOnDuty': ({ company, body }) => {
      const named = withId(reasons, body.ReasonID)?.Name;
      // Nineteen characters keep day and time to the second and cut off fractions and a zone mark
      // without converting: 2026-12-14T09:30:00.000Z becomes 2026-12-14T09:30:00. The reason joins
      // the chosen name and the remarks, as in 'Training: Crane safety'; empty parts are dropped
      // first, so that no colon is left hanging.
      askOnDuty(company, body.EmployeeID, {
        FromDate: body.FromDate.slice(0, 19),
        ToDate: body.ToDate.slice(0, 19),
        StartTime: body.startTime.slice(0, 19),
        EndTime: body.EndTime.slice(0, 19),
        TotalDays: body.TotalDays,
        Reason: [named, body.Remarks].filter(Boolean).join(': '),
        ODType: workTypes[body.WorkType],
      });
      return true;
    },
    'GET OnDuty/GetOnDutyByUserID/{userId}/{companyId}': ({ company, args }) => {
      const user = company.person(args.userId)?.user;
      // An unknown user is looked up as employee 0 instead of failing.
      const rows = asked<OnDutyFields>(company, 'On Duty', user?.EmployeeID ?? 0);
      // The names after the spread repeat stored values under the keys that this list uses:
      // FullName for EmployeeName and WorkType for ODType.
      return table(
        rows.map((row) => ({
          ...row,
          UserID: user?.UserID,
          FullName: row.EmployeeName,
          WorkType: row.ODType,
        })),
      );
    },

    'GET OnDuty/GetOnDutyApprovalsByUserID/{userId}': ({ company, args }) =>
      table(
        company.approvals
          .pending(args.userId, 'On Duty')
          .map((row) => ({ ...row, StatusName: 'Awaiting Approval' })),
      ),
    'POST OnDuty/UpdateOnDutyApprovalStatusByOndutyID': ({ company, body }) => {
      const { OndutyID, ActionedUserID, ApprovalRemarks, ApprovalStatusID } = body;
      // Both answers to a request take this way; the result is 1 or a message, and a message goes
      // out with status 400.
      const done = decide(company, OndutyID, ActionedUserID, ApprovalRemarks, ApprovalStatusID);
      return done === 1
        ? plain(`On Duty ${ApprovalStatusID === 3 ? 'Approved' : 'Disapproved'} Successfully`)
        : refuse(400, done);
    },
    'GET OnDuty/DoTakeRefrenseForOnDutyApproval/{id}/{statusId}/{userId}/{referrerId}': ({
      company,
      args,
    }) => {
      // A referral that succeeds is answered with the bare 1 and not with a sentence.
      const done = company.approvals.refer(args.id, args.userId, args.referrerId);
      return done === 1 ? done : refuse(400, done);
    },

    'GET OnDuty/GetEmployeesForOnduty?CompanyID&UserID&ProjectID': ({ company, args }) =>
      table(team(company, args.UserID)),
    'GET OnDuty/ReportOndutySummary?FromDate&ToDate&EmployeeID&CompanyID&UserID&ApprovalStateID': ({
      company,
      args,
    }) => {
      // FromDate is the start moment here, so the filter below judges a request by the day on
      // which it starts. One that began before the stretch is left out even if it reaches into it.
      const rows = asked<OnDutyFields>(company, 'On Duty', args.EmployeeID).map((row) => ({
        FullName: row.EmployeeName,
        StatusName: row.StatusName,
        FromDate: row.StartTime,
        ToDate: row.EndTime,
        Reason: row.Reason,
      }));
      return table(
        rows.filter(
          ({ FromDate, StatusName }) =>
            isWithin(FromDate, args.FromDate, args.ToDate) && hasState(StatusName, args.ApprovalStateID),
        ),
      );
    },
  },
  seedOnDuty,
);

/**
 * Neither request is decided here, so both wait for their supervisors from the start.
 */
function seedOnDuty(company: Company) {
  const { employee, bothWings } = company.people;
  askOnDuty(company, employee.user.EmployeeID, {
    FromDate: `${serverDay(-1)}T00:00:00`,
    ToDate: `${serverDay(-1)}T00:00:00`,
    StartTime: `${serverDay(-1)}T09:30:00`,
    EndTime: `${serverDay(-1)}T18:00:00`,
    TotalDays: 1,
    Reason: 'Visit to Another Site',
    ODType: 'On Duty',
  });
  // Covers two dates and has no reason, so readers meet a null there.
  askOnDuty(company, bothWings.user.EmployeeID, {
    FromDate: `${serverDay(-4)}T00:00:00`,
    ToDate: `${serverDay(-3)}T00:00:00`,
    StartTime: `${serverDay(-4)}T05:30:00`,
    EndTime: `${serverDay(-3)}T05:30:00`,
    TotalDays: 2,
    Reason: null,
    ODType: 'Work From Home',
  });
}
