/*
 * Answers the look-ups for filling in and judging a claim: projects, modes of transport with their
 * rates, mapped distances, employees, and attendance on the day of the visit. The modes are also
 * read when a claim is stored, to name its transport.
 */
import { calls } from '../../model/calls';
import { dayFirst } from '../../model/clock';
import { projectCodes } from '../../model/people';
import { table } from '../../server/replies';
import { team } from '../leave/staff-requests';

/** A bus ride costs what its ticket says. */
export const modes = [
  { ID: 1, Name: 'Two Wheeler', Rate: 4.5 },
  { ID: 2, Name: 'Car', Rate: 9 },
  { ID: 3, Name: 'Bus', Rate: 0 },
  { ID: 4, Name: 'Auto Rickshaw', Rate: 15 },
];

/** Nobody has mapped the way between Thane and Nashik. */
const distances: Record<string, number> = { '101-102': 148, '101-103': 212 };

/**
 * The two project IDs are sorted before they form the key, so 102 to 101 finds "101-102" and its
 * 148 km. A pair without an entry gives 0.
 */
export const conveyanceLookUps = calls({
  'GET EmployeeConveyance/GetProjectsForConveyance/': ({ company }) =>
    company.projects.map(({ ProjectID, ProjectName }) => ({ ID: ProjectID, ProjectName })),
  'GET EmployeeConveyance/GetTransportationModeForConveyance/': () => table(modes),
  'GET EmployeeConveyance/GetConveyanceDataForMobile/{fromProjectId}/{toProjectId}': ({ args }) =>
    table([{ KM: distances[[args.fromProjectId, args.toProjectId].sort().join('-')] ?? 0 }]),
  'GET EmployeeConveyance/GetEmployees/{userId}': ({ company, args }) => table(team(company, args.userId)),
  'GET EmployeeConveyance/GetAttendanceForConveyanceApproval/{employeeId}/{visitDate}': ({
    company,
    args,
  }) => {
    const projectId = company.employee(args.employeeId)?.user.ProjectID;
    // A bare date is read as midnight UTC, so asking for the UTC day gives its weekday in whatever
    // zone the server runs.
    const isSunday = new Date(args.visitDate).getUTCDay() === 0;
    // No attendance is answered as a text in place of the list.
    if (!projectId || isSunday) return 'No Record Found';
    return ['09:05', '18:10'].map((time) => ({
      ProjectCode: projectCodes[projectId],
      AttDate: `${dayFirst(args.visitDate)} ${time}`,
    }));
  },
});
