/*
 * Finds the days on which an employee punched only once and takes his requests to correct them,
 * which the supervisor then decides. The open days come from missedPunches, which counts a fixed
 * list back from today and leaves out the days that already have a correction, unless it was
 * disapproved. Applying is checked against the same list, so a day cannot have two corrections
 * that wait or are approved. The corrections are 'Missed Punch' transactions, stored through ask
 * and read back through asked.
 */
import { calls } from '../../model/calls';
import { serverDay, serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName } from '../../model/people';
import { withId } from '../../model/rows';
import { refuse, table } from '../../server/replies';
import { ask, asked, decide, isWithin } from './staff-requests';

const reasons = [
  { ID: 201, Name: 'Forgot to Punch' },
  { ID: 202, Name: 'Machine Out of Order' },
  { ID: 203, Name: 'Left for Another Site' },
];

/** The days on which everybody with the HRMS wing punched only once, and when. */
const punchedOnce = [
  { daysAgo: 2, time: '09:12', Remark: 'Single punch' },
  { daysAgo: 4, time: '18:34', Remark: 'Single punch' },
];

/**
 * Turns 2026-12-03 into 03 Dec 2026. A text with only a date is read as midnight in UTC, so it
 * must be written in UTC too; in a zone west of it the day would otherwise slip back by one.
 */
const written = (day: string) =>
  new Date(day).toLocaleDateString('en-GB', {
    day: '2-digit',
    month: 'short',
    year: 'numeric',
    timeZone: 'UTC',
  });

interface Correction {
  /**
   * Midnight of the day, as in 2026-12-03T00:00:00. It is compared as text with the rows of
   * missedPunches, so it has to keep exactly this form.
   */
  AttDate: string;
  /**
   * The moment at which the correction was asked for, not the day that it corrects.
   */
  Date: string;
  TotalWorkingHrs: string;
  /**
   * Hours and minutes only, as in 09:10; OutTime is the same.
   */
  InTime: string;
  OutTime: string;
  Remarks: string | null;
  Reason: string;
}

const askForCorrection = (company: Company, employeeId: number, correction: Correction) =>
  ask(company, 'Missed Punch', employeeId, correction);

/** The days that an employee has still to correct, as rows of the server, oldest first. */
export function missedPunches(company: Company, employeeId: number | string) {
  const user = company.employee(employeeId)?.user;
  // An unknown employee and one without the HRMS wing both have no days to correct.
  if (!user?.HRMSUser) return [];
  // A disapproved correction does not count, so its day comes back and can be asked for again.
  const corrected = asked<Correction>(company, 'Missed Punch', employeeId)
    .filter(({ StatusName }) => StatusName !== 'DisApproved')
    .map(({ AttDate }) => AttDate);
  // The list runs from the newest day to the oldest, and the final reverse relies on this to put
  // the oldest first. It turns the new array that filter made and leaves the constant as it is.
  return punchedOnce
    .map(({ daysAgo, time, Remark }) => {
      const day = serverDay(-daysAgo);
      // The single punch stands as both mark-in and mark-out, but in two forms: for 09:12 the
      // first is a full moment with its day, the second just 09:12:00.
      return {
        EmployeeName: fullName(user),
        AttDate: `${day}T00:00:00`,
        AttDate1: written(day),
        MarkinTime: `${day}T${time}:00`,
        MarkoutTime: `${time}:00`,
        Remark,
        ReasonID: null,
        FromDate: `${day}T00:00:00`,
      };
    })
    .filter(({ AttDate }) => !corrected.includes(AttDate))
    .reverse();
}

/** Days on which an employee punched only once: their corrections wait for the supervisor. */
export const missedPunch = calls(
  {
    'GET MissPunch/GetMissedPunchesByEmployeeID/{employeeId}/{fromDate}/{toDate}/{userId}/{companyId}': ({
      company,
      args,
    }) => [
      missedPunches(company, args.employeeId).filter(({ AttDate }) =>
        isWithin(AttDate, args.fromDate, args.toDate),
      ),
    ],
    'GET MissPunch/GetMissedPunchReason': () => table(reasons),
    'POST MissPunch/ApplyMissPunch': ({ company, body }) => {
      const isMissed = missedPunches(company, body.EmployeeID).some(
        ({ AttDate }) => AttDate === body.AttDate,
      );
      // The same text answers a day that already has a correction and a day that was not missed at
      // all.
      if (!isMissed) return 'Miss Punch Already Applied';
      // The posted times are full moments, and the characters from 11 up to 16 are their clock
      // time: 2026-12-03T09:10:00 gives 09:10.
      askForCorrection(company, body.EmployeeID, {
        AttDate: body.AttDate,
        Date: serverTime(),
        TotalWorkingHrs: body.TotalWorkingHrs,
        InTime: body.InTime.slice(11, 16),
        OutTime: body.OutTime.slice(11, 16),
        Remarks: body.Remarks ?? null,
        Reason: withId(reasons, body.ReasonID)?.Name ?? '',
      });
      // The answer is the text 'true', not the boolean.
      return 'true';
    },

    'GET MissPunch/GetMissPunchApprovalsByUserID/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Missed Punch')),
    'POST MissPunch/UpdateMissedPunchApprovalStatusByDailyAttendanceID': ({ company, body }) => {
      const { DailyAttendanceID, ActionedUserID, ApprovalRemarks, ApprovalStatusID } = body;
      // DailyAttendanceID carries the identifier of the transaction, as it is handed on to the
      // approvals unchanged.
      const done = decide(company, DailyAttendanceID, ActionedUserID, ApprovalRemarks, ApprovalStatusID);
      return done === 1
        ? `Miss Punch ${ApprovalStatusID === 3 ? 'Approved' : 'Disapproved'} Successfully`
        : refuse(400, done);
    },

    'GET MissPunch/ReportMissPunchSummary/{fromDate}/{toDate}/{employeeId}/{userId}': ({ company, args }) =>
      table(
        asked<Correction>(company, 'Missed Punch', args.employeeId)
          .filter(({ AttDate }) => isWithin(AttDate, args.fromDate, args.toDate))
          .map((row) => ({
            EmpNM: row.EmployeeName,
            AttDate: written(row.AttDate.slice(0, 10)),
            TotalWorkingHrs: row.TotalWorkingHrs,
            InTime: row.InTime,
            OutTime: row.OutTime,
            ApproverName1: row.ApproverName,
            Reason: row.Reason,
          })),
      ),
  },
  seedMissedPunches,
);

/** One correction waits for the supervisor from the start. */
function seedMissedPunches(company: Company) {
  const { bothWings } = company.people;
  // The first row is the oldest day, four days ago, whose one punch at 18:34 is the OutTime below.
  // This person needs the HRMS wing: with an empty list the destructuring would throw.
  const [{ AttDate }] = missedPunches(company, bothWings.user.EmployeeID);
  // From 09:10 to 18:34 are the 9 hours 24 minutes of the total.
  askForCorrection(company, bothWings.user.EmployeeID, {
    AttDate,
    Date: serverTime(-1),
    TotalWorkingHrs: '09:24',
    InTime: '09:10',
    OutTime: '18:34',
    Remarks: 'The machine at gate 2 was out of order in the morning',
    Reason: 'Machine Out of Order',
  });
}
