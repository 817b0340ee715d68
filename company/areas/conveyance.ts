/*
 * Answers a conveyance report with two fixed trips, there and back, for the current month, and an
 * empty table for other months. The employee in the path makes no difference to the trips.
 */
import { calls } from '../model/calls';
import { dayFirst, serverDay } from '../model/clock';
import { projects } from '../model/people';
import { table } from '../server/replies';
import { team } from './leave/staff-requests';

/** Everybody went to the neighbouring site and back on the first of this month. */
function trips() {
  // Keeps the year and month and sets the first day. Such a bare date is read as midnight UTC, so
  // the month name is formatted in UTC too; a zone west of it would name the month before.
  const day = `${serverDay().slice(0, 8)}01`;
  const [home, other] = projects.map(({ ProjectName }) => ProjectName);
  return [
    [home, other],
    [other, home],
  ].map(([FromProjectName, ToProjectName]) => ({
    VisitDate: dayFirst(day),
    EmployeeProject: home,
    Month: new Date(day).toLocaleDateString('en', { month: 'long', timeZone: 'UTC' }),
    ConveyanceType: 'Project To Project',
    FromProjectName,
    ToProjectName,
    MappedKM: 140,
    ExtraKM: 4,
    TotalKM: 144,
    TransportationMode: 'Car',
    Rate: 9,
    Amount: 1296,
    Remark: 'Toll road',
    Purpose: 'Formwork review',
    Status: 'Approved',
  }));
}

export const conveyance = calls({
  'GET EmployeeConveyance/GetEmployees/{userId}': ({ company, args }) => table(team(company, args.userId)),
  'GET EmployeeConveyance/GetConveyanceReportPreview/{userId}/{employeeId}/{month}/{year}': ({ args }) =>
    table(serverDay().startsWith(`${args.year}-${args.month.padStart(2, '0')}`) ? trips() : []),
});
