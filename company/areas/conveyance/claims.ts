/*
 * Takes travel claims from draft to approval: they are inserted, changed while that is allowed,
 * passed from approver to approver, and reported by month. A claim lives in the fields of a
 * transaction of the Conveyance family, so its status and turn come from the approvals and are not
 * kept here. Both insert() and update() build these fields with stored(), and the lists and the
 * report rely on that shape. The ProgramRowID of the transaction is the claim's ID in the calls.
 */
import { approve, refer } from '../../model/approval-calls';
import type { Chain, Transaction } from '../../model/approvals';
import { calls } from '../../model/calls';
import { dayFirst, serverDay, serverTime, storedDay } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, type Role } from '../../model/people';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { modes } from './look-ups';

/** A claim as it is posted; typed figures come as texts. */
interface Posted {
  UserID: number;
  VisitDate: string;
  TypeID: number;
  /**
   * Claims of type 1 name their two ends by project ID, others by the free texts FromProject and
   * ToProject.
   */
  FromProjectID?: number | null;
  ToProjectID?: number | null;
  FromProject?: string | null;
  ToProject?: string | null;
  ModeID: number;
  Purpose: string;
  MappedKM: number;
  ExtraKM: number | string;
  /**
   * Mapped and extra kilometres together; at 212 and 14 it is 226.
   */
  TotalKM: number;
  Rate: number;
  /**
   * Posted, not worked out here: with a rate it is TotalKM times Rate, as 226 at 9 makes 2034, and
   * for a bus ride it is the fare.
   */
  Amount: number | string;
  Remarks?: string | null;
  DocumentName?: string | null;
  DocumentContentType?: string | null;
  DocumentPath?: string | null;
}

/** All have the HRMS wing: in Pune one approver after the other, in Thane a choice of two, in Nashik nobody. */
const chains: Record<number, Chain> = {
  101: [['supervisor'], ['bothWings']],
  102: [['supervisor', 'employee']],
};

/** What the server keeps of a claim, and sends with each of its rows. */
function stored(company: Company, claim: Posted) {
  // The claimant must be a person of this company, as there is no fallback. The employee's project
  // is copied at this moment, so a saved claim keeps it. A project name wins over a typed place,
  // and typed figures become numbers.
  const { user } = company.person(claim.UserID)!;
  return {
    ...claim,
    EmployeeID: user.EmployeeID,
    EmployeeProjectID: user.ProjectID,
    EmpCode: user.EmpCode,
    EmployeeName: fullName(user),
    VisitDate: storedDay(claim.VisitDate),
    FromProjectName: company.projectName(claim.FromProjectID) ?? claim.FromProject,
    ToProjectName: company.projectName(claim.ToProjectID) ?? claim.ToProject,
    TransportMode: withId(modes, claim.ModeID)?.Name,
    ExtraKM: Number(claim.ExtraKM),
    Amount: Number(claim.Amount),
  };
}

/**
 * The cast holds as long as the fields of this family are written with stored(), as insert() and
 * update() do.
 */
const claimIn = ({ fields }: Transaction) => fields as ReturnType<typeof stored>;

/**
 * The code counts the claims there already, so after three comes CONV/4. The date can be given so
 * that seeded claims lie in the past.
 */
function insert(company: Company, claim: Posted, TransactionDate = serverTime()): number {
  const fields = stored(company, claim);
  return company.approvals.draft('Conveyance', {
    TransactionCode: `CONV/${company.approvals.all('Conveyance').length + 1}`,
    TransactionDate,
    ProjectID: fields.EmployeeProjectID,
    by: claim.UserID,
    fields,
  }).ProgramRowID;
}

/** A claim can be changed until it is sent, and again when it has come back. */
function update(company: Company, claim: Posted & { ID: number }): number {
  // The search goes by ID alone, so the family is checked before the fields are replaced.
  const transaction = company.approvals.find(claim.ID);
  if (transaction?.family !== 'Conveyance') return 0;
  // Beyond the draft, a claim is open to its claimant just while the turn is back with him. A
  // refusal answers 0, which is no claim's ID.
  if (company.approvals.status(transaction) !== 'Draft' && transaction.turn !== claim.UserID) return 0;
  transaction.fields = stored(company, claim);
  return transaction.ProgramRowID;
}

/**
 * The ID comes from the path as text and is compared as a number. It is the EmployeeID, not the
 * UserID that approvals go by.
 */
const claimsOf = ({ approvals }: Company, employeeId: string) =>
  approvals.all('Conveyance').filter((transaction) => claimIn(transaction).EmployeeID === Number(employeeId));

/**
 * The month is read from the stored date, not from the day-first text that replaces it in the row.
 */
function reportRow(company: Company, transaction: Transaction) {
  const claim = claimIn(transaction);
  return {
    ...claim,
    VisitDate: dayFirst(claim.VisitDate),
    EmployeeProject: company.projectName(claim.EmployeeProjectID),
    Month: new Date(claim.VisitDate).toLocaleDateString('en', { month: 'long' }),
    ConveyanceType: claim.TypeID === 1 ? 'Project To Project' : 'Other',
    TransportationMode: claim.TransportMode,
    Remark: claim.Remarks,
    Status: company.approvals.status(transaction),
  };
}

/** Two claims wait for the head of HR; an older one is approved. */
function seed(company: Company) {
  const { approvals, people } = company;
  // Comes before the claims, whose approvals follow this chain. A project that is not listed gets
  // an empty chain.
  approvals.define('Conveyance', { chain: (projectId) => chains[projectId] ?? [], returnsToCreator: true });
  /** Each of the people hands the claim to the next; `undefined` ends its way. */
  const travel = (
    way: [Role, ...(Role | undefined)[]],
    daysAgo: number,
    trip: Omit<Posted, 'UserID' | 'VisitDate'>,
  ) => {
    // User 0 stands for nobody, and handing over to 0 ends the way.
    const users = way.map((role) => (role ? people[role].user.UserID : 0));
    const id = insert(
      company,
      { ...trip, UserID: users[0], VisitDate: serverDay(-daysAgo) },
      serverTime(-daysAgo),
    );
    // The list is shifted by one, so users[step] is the person who hands over to next. For
    // employee, supervisor, undefined that gives two approvals: employee to supervisor, then
    // supervisor to nobody.
    users.slice(1).forEach((next, step) => approvals.approve(id, users[step], '', next));
    // Spreads the steps over the days. For a claim of 9 days ago the first step is received 9 and
    // actioned 8 days ago, the second received 8 days ago. A step that is still waiting has no
    // ActionedOn, and &&= leaves it so.
    approvals.find(id)!.history.forEach((step, days) => {
      step.ReceivedOn = serverTime(days - daysAgo);
      step.ActionedOn &&= serverTime(days + 1 - daysAgo);
    });
  };

  travel(['employee', 'supervisor', 'bothWings', undefined], 9, {
    TypeID: 2,
    FromProject: 'Lakeview Towers site office',
    ToProject: 'GST Bhavan, Airport Road, Yerawada',
    ModeID: 1,
    Purpose: 'Hearing on the quarterly return',
    MappedKM: 0,
    ExtraKM: 26,
    TotalKM: 26,
    Rate: 4.5,
    Amount: 117,
    Remarks: 'There and back',
  });
  travel(['employee', 'supervisor'], 3, {
    TypeID: 1,
    FromProjectID: 101,
    ToProjectID: 103,
    ModeID: 2,
    Purpose: 'Audit of the site cash book',
    MappedKM: 212,
    ExtraKM: 14,
    TotalKM: 226,
    Rate: 9,
    Amount: 2034,
    Remarks: 'Diversion at Sinnar',
    DocumentName: 'toll receipt.png',
    DocumentContentType: 'image/png',
    DocumentPath: '~/UploadedFiles/Conveyance/toll receipt.png',
  });
  // Bus has rate 0, so the amount is the fare and not 148 times a rate.
  travel(['bothWings', 'supervisor'], 2, {
    TypeID: 1,
    FromProjectID: 102,
    ToProjectID: 101,
    ModeID: 3,
    Purpose: 'Monthly planning review',
    MappedKM: 148,
    ExtraKM: 0,
    TotalKM: 148,
    Rate: 0,
    Amount: 560,
  });
}

/**
 * The claims of an employee come newest first. The next approver is found from the transaction
 * when there is one; an ID of 0 means a claim not yet saved, for which entity and project decide.
 * The report pads the month, so 3 matches dates with "-03".
 */
export const conveyanceClaims = calls(
  {
    'POST EmployeeConveyance/InsertEmployeeConveyance': ({ company, body }) => insert(company, body),
    'POST EmployeeConveyance/UpdateEmployeeConveyance': ({ company, body }) => update(company, body),
    'GET EmployeeConveyance/GetEmployeeConveyance/{employeeId}': ({ company, args }) =>
      claimsOf(company, args.employeeId)
        .map(({ fields, ProgramRowID, TransactionDate }) => ({
          ...fields,
          ID: ProgramRowID,
          CreatedDate: TransactionDate,
        }))
        .reverse(),
    'GET EmployeeConveyance/GetConveyanceApprovals/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Conveyance')),
    'GET EmployeeConveyance/GetNextApproverForConveyance/{id}/{projectId}/{entityId}/{userId}': ({
      company: { approvals },
      args,
    }) =>
      table(
        Number(args.id)
          ? approvals.next(args.id, args.userId)
          : approvals.nextForNew(args.entityId, args.projectId, args.userId),
      ),
    'GET EmployeeConveyance/ChangeApprovalForConveyance/{id}/{projectId}/{entityId}/{approvalStatusId}/{remarks}/{userId}/{nextApproverId}':
      approve,
    'GET User/DoTakeReferenseForConveyanceAuthorizationApproval/{id}/{approvalStatusId}/{userId}/{referrerId}':
      refer,
    'GET EmployeeConveyance/GetConveyanceReportPreview/{userId}/{employeeId}/{month}/{year}': ({
      company,
      args,
    }) =>
      table(
        claimsOf(company, args.employeeId)
          .filter((transaction) =>
            claimIn(transaction).VisitDate.startsWith(`${args.year}-${args.month.padStart(2, '0')}`),
          )
          .map((transaction) => reportRow(company, transaction)),
      ),
  },
  seed,
);
