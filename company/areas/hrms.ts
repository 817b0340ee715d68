/*
 * Answers the HRMS home and an employee's records: reminders, notices, attendance, salary slips,
 * policies and holidays. Attendance and slips are not stored but worked out from the date, the
 * employee and the day of joining, so that the same question gets the same answer as long as the
 * missed punches stay the same. The date helpers work in UTC and hand days around as "2026-03-05"
 * texts, whose alphabetical order is also their order in time.
 */
import { calls } from '../model/calls';
import { serverDay } from '../model/clock';
import type { Company } from '../model/company';
import { fullName, type Person, projectCodes } from '../model/people';
import { list, table } from '../server/replies';
import { joinedOn } from './employee-confirmation';
import { leaveMismatches } from './leave/leave';
import { missedPunches } from './leave/missed-punch';
import { team } from './leave/staff-requests';

/**
 * UTC keeps the day from shifting with the machine's time zone. An invalid date throws here.
 */
const day = (date: Date) => date.toISOString().slice(0, 10);
const weekday = (date: Date) => date.toLocaleDateString('en-IN', { weekday: 'long', timeZone: 'UTC' });

const written = (date: Date) =>
  date.toLocaleDateString('en-GB', { day: '2-digit', month: 'short', year: 'numeric', timeZone: 'UTC' });

/** Every day from the first to the last. */
function days(from: string, to: string): Date[] {
  const found = [];
  // Compares texts, so the end must begin with year, month and day in that form. The last day is
  // included; a start after the end gives an empty list.
  for (const date = new Date(from); day(date) <= to; date.setUTCDate(date.getUTCDate() + 1)) {
    // A copy, because the loop keeps moving the one Date object; without it all entries would end
    // up as the same day.
    found.push(new Date(date));
  }
  return found;
}

const holidays = new Map([
  ['01-26', 'Republic Day'],
  ['05-01', 'Maharashtra Day'],
  ['08-15', 'Independence Day'],
  ['10-02', 'Gandhi Jayanti'],
  ['12-25', 'Christmas'],
]);
/**
 * Drops the year, "2026-08-15" to "08-15", so the holidays recur every year.
 */
const holidayOf = (date: Date) => holidays.get(day(date).slice(5));

/** How a day went; the days of the month differ, so that each kind appears within two weeks. */
function attendance(company: Company, { user }: Person, date: Date) {
  const row = { EmployeeName: fullName(user), Dates: written(date) };
  // The order of the checks decides: a missed punch counts even on a holiday or Sunday, and a
  // holiday on a Sunday is reported as a holiday.
  const missed = missedPunches(company, user.EmployeeID).find(({ AttDate }) => AttDate.startsWith(day(date)));
  // Cuts hours and minutes out of a text such as "2026-03-05T09:05:00". No time of leaving is
  // given.
  if (missed) return { ...row, Tune: 'Present', MarkinTime: missed.MarkinTime.slice(11, 16) };
  if (holidayOf(date)) return { ...row, Tune: 'Public Holidays' };
  if (date.getUTCDay() === 0) return { ...row, Tune: 'WeekOff ' };
  // Shifts the pattern from person to person: employee 7 on the 10th gives 17 % 12 = 5, Casual
  // Leave. The eight remainders without a case are ordinary days.
  switch ((date.getUTCDate() + user.EmployeeID) % 12) {
    case 2:
      return { ...row, Tune: 'Absent' };
    case 5:
      return { ...row, Tune: 'Casual Leave' };
    case 7:
      // The hours are written out, not calculated: 10:20 to 18:35 makes 08:15, so change the three
      // together.
      return {
        ...row,
        Tune: 'Present',
        MarkinTime: '10:20',
        MarkoutTime: '18:35',
        TotalWorkingHrs: '08:15',
        LateIn: 'Yes',
      };
    case 9:
      return { ...row, Tune: 'Present', MarkinTime: '09:05' };
    default:
      return {
        ...row,
        Tune: 'Present',
        MarkinTime: '09:05',
        MarkoutTime: '18:10',
        TotalWorkingHrs: '09:05',
        LateIn: 'No',
      };
  }
}

/** The slip of a month that is over, and that the employee has worked here from its first day on. */
function salarySlip(joined: string, month: number, year: number) {
  const firstDay = new Date(Date.UTC(year, month - 1, 1));
  // Day 0 of the following month is the last day of this one. As months count from 0 here, month 2
  // of 2026 gives 28 February.
  const lastDay = new Date(Date.UTC(year, month, 0));
  // Someone who joined on 2 March gets no slip for March, and the slip for March appears on 1
  // April, not on the 31st.
  if (day(firstDay) < joined || day(lastDay) >= serverDay()) return [];
  const MonthDays = lastDay.getUTCDate();
  const WeekOffDays = days(day(firstDay), day(lastDay)).filter((date) => date.getUTCDay() === 0).length;
  // March 2026 has 31 days and 5 Sundays; less the one day of leave, 25 are left as present. The
  // amounts are the same every month.
  return [
    {
      MonthDays,
      PresentDays: MonthDays - WeekOffDays - 1,
      WeekOffDays,
      Leave: 1,
      LWP: 0,
      Date: `${day(lastDay)}T00:00:00`,
      Basic: 18250,
      HRA: '7300',
      ProfAttire: 1500,
      Sodexo: 2200,
      Gift: 415.35,
      SpAllow: 5310.4,
      Bonus: null,
      Exgratia: null,
      Leave_Encashment: 0,
      Arreas: 663.53,
      Other_Incantive: 0,
      SpecialIncentive: 0,
      HardShipAllowance: 0,
      AreaAllowance: 0,
      SiteAllowance: 1200,
      AdditionalAllowance: 0,
      VariablePay: 0,
      PF: 2190,
      PT: 200,
      TDS: 1206.02,
      Loan: 0,
      Mobile: 149.5,
      Advance: 0,
      ESIC: 0,
      Other_DED: 0,
      Food: 660,
    },
  ];
}

/**
 * The paths end in ".pdf" under UploadedFiles, where the file routes draw a page if nothing was
 * uploaded.
 */
const policies = ['Leave Policy', 'Travel & Conveyance Policy', 'Safety at Site', 'Code of Conduct'].map(
  (DocumentName) => ({
    DocumentName,
    DocumentPath: `~/UploadedFiles/HRPolicies/${DocumentName}.pdf`,
    FileName: `${DocumentName}.pdf`,
  }),
);

const notice = (ID: number, kind: number, ShortTitle: string, DetailedDescription: string) => ({
  ID,
  kind,
  ShortTitle,
  DetailedDescription,
});

/**
 * IDs must stay unique, since a single notice is found by its ID; the kind selects the list in
 * which it appears. Descriptions are HTML.
 */
const notices = [
  notice(
    81,
    1,
    'Safety week at all sites',
    `<p>From Monday on, every shift begins with a <b>ten-minute safety talk</b>.</p>
     <ul><li>Helmet and shoes from the gate on</li><li>Harness above two metres</li></ul>`,
  ),
  notice(
    82,
    1,
    'New timings of the site bus from Pune station to Lakeview Towers',
    '<p>The first bus now leaves at <b>7:40 am</b>. The timetable stands on <a href="https://bus.example.com/lakeview">the bus company\'s page</a>.</p>',
  ),
  notice(83, 1, 'Medical check-up', '<p>The doctor visits the head office on the first Friday.</p>'),
  notice(84, 1, 'Holiday list', '<p>The holiday list of the year is under <i>Holiday Calendar</i>.</p>'),
  notice(
    91,
    2,
    'Metro Line 4 reaches Thane',
    '<p>The last girder was set on Tuesday night, two weeks early.</p>',
  ),
  notice(
    92,
    2,
    'City Hospital wins a green building award',
    '<p>The jury praised its daylight and its water.</p>',
  ),
];

/** The HRMS home and the records of an employee. */
export const hrms = calls({
  'GET Dashboard/GetReminderCountByEmployeeID/{employeeId}/{projectId}/{userId}': ({ company, args }) => ({
    Table: [
      { ProgramName: 'Missed Punch', Count: missedPunches(company, args.employeeId).length },
      { ProgramName: 'Leave MisMatch', Count: leaveMismatches(company, args.employeeId).length },
    ],
  }),
  'GET User/GetLastAttendanceUpdateByEmployeeID/{employeeId}': ({ company, args }) => [
    {
      AttDate: serverDay(),
      AttTime: '09:05',
      ProjectCode: projectCodes[company.employee(args.employeeId)?.user.ProjectID ?? 0],
    },
  ],
  'GET Dashboard/GetAnnouncementORNewsByEmployeeID/{kind}/{employeeId}': ({ args }) =>
    table(notices.filter(({ kind }) => kind === Number(args.kind))),
  'GET Dashboard/GetAnnouncementById/{id}': ({ args }) => [
    notices.filter(({ ID }) => ID === Number(args.id)),
  ],

  'GET MissPunch/GetEmployeesForAttendance?CompanyID&UserID&ProjectID': ({ company, args }) =>
    table(team(company, args.UserID)),
  'GET Attendance/ReportDailyAttendance?FromDate&Todate&UserID&EmployeeID&CompanyID': ({ company, args }) => {
    const people = Object.values(company.people);
    // An EmployeeID of 0, or none, asks for everybody. An unknown number matches nobody and leaves
    // the report without rows.
    const asked = Number(args.EmployeeID)
      ? people.filter(({ user }) => user.EmployeeID === Number(args.EmployeeID))
      : people;
    // Rows are grouped by day, latest first, and within a day follow the order of the people. Days
    // before someone joined are left out.
    const newestFirst = days(args.FromDate, args.Todate).reverse();
    return table(
      newestFirst.flatMap((date) =>
        asked
          .filter(({ user }) => joinedOn(company, user.EmployeeID) <= day(date))
          .map((person) => attendance(company, person, date)),
      ),
    );
  },

  'GET User/GetSalarySlip/{employeeId}/{month}/{year}/{projectId}/{userId}': ({ company, args }) =>
    salarySlip(joinedOn(company, args.employeeId), Number(args.month), Number(args.year)),
  'GET User/GetHRPolicies/{employeeId}': () => policies,
  'GET Common/GetHolidayList/{fromDate}/{toDate}/{companyId}/{employeeId}/{userId}': ({ args }) => {
    // A holiday's name goes before WeekOff: 15 August 2027, a Sunday, is listed once, as
    // Independence Day. Ordinary days get an empty name, which the filter below removes.
    const named = days(args.fromDate, args.toDate).map((date) => ({
      HolidayName: holidayOf(date) ?? (date.getUTCDay() === 0 ? 'WeekOff' : ''),
      Day: weekday(date),
      HODate: `${day(date)}T00:00:00`,
    }));
    return list(
      named.filter(({ HolidayName }) => HolidayName),
      'No Holidays Found',
    );
  },
});
