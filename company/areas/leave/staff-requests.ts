import type { Family, Transaction } from '../../model/approvals';
import { serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, type Role } from '../../model/people';

/** Identifiers come as numbers from a body and as texts from an address. */
type Id = number | string;

const roleOf = ({ people }: Company, employeeId: Id) =>
  (Object.keys(people) as Role[]).find((role) => people[role].user.EmployeeID === Number(employeeId));

/** Sends what an employee asks for to the supervisor, who alone decides on it. */
export function ask(company: Company, family: Family, employeeId: Id, fields: object): Transaction {
  const applicant = roleOf(company, employeeId);
  if (!applicant) throw new Error(`Nobody is employee ${employeeId}`);
  const { user } = company.people[applicant];
  const supervisor = roleOf(company, user.SupervisorID)!;
  const number = company.approvals.table.length + 1;
  return company.approvals.add(family, {
    TransactionCode: `HR/${String(number).padStart(4, '0')}`,
    TransactionDate: serverTime(),
    by: applicant,
    chain: [[supervisor]],
    fields: {
      ProgramRowUniqueID: `00000000-0000-4000-9000-${String(number).padStart(12, '0')}`,
      EmployeeID: user.EmployeeID,
      EmployeeName: fullName(user),
      ...fields,
    },
  });
}

/** The supervisor's answer: 3 approves, 4 disapproves. Gives 1 or a message. */
export const decide = ({ approvals }: Company, id: Id, userId: Id, remarks: string, statusId: Id) =>
  Number(statusId) === 3
    ? approvals.approve(id, userId, remarks, 0)
    : approvals.disapprove(id, userId, remarks);

/** What an employee has asked for, newest first, as rows of the server with the state of each. */
export const asked = <Fields>({ approvals }: Company, family: Family, employeeId: Id) =>
  approvals.table
    .filter(
      (transaction) =>
        transaction.family === family && transaction.fields['EmployeeID'] === Number(employeeId),
    )
    .reverse()
    .map((transaction) => ({
      ...approvals.row(transaction),
      ...(transaction.fields as Fields & { EmployeeName: string }),
      StatusName: approvals.status(transaction),
      ApproverName: transaction.history.findLast(({ ActionedOn }) => ActionedOn)?.ActionedBy ?? null,
      ApproverRemarks: transaction.history.at(-1)?.Remarks ?? null,
    }));

/** Whether a day lies in the stretch that a report is asked for. */
export const isWithin = (moment: string, from: string, to: string) =>
  moment.slice(0, 10) >= from && moment.slice(0, 10) <= to;

/** Whether a request has the state that a report is asked for; 0 asks for all. */
export const hasState = (StatusName: string, statusId: Id) =>
  Number(statusId) === 0 ||
  StatusName === { 2: 'Awaiting Approval', 3: 'Approved', 4: 'DisApproved' }[Number(statusId)];

/** Whom a user may report on: himself and those whom he supervises, as rows of the server. */
export function team(company: Company, userId: Id) {
  const own = company.person(userId);
  return Object.values(company.people)
    .filter((person) => person === own || person.user.SupervisorID === own?.user.EmployeeID)
    .map(({ user }) => ({ ID: user.EmployeeID, EmpName: fullName(user) }));
}
