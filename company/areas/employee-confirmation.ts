/*
 * Takes the end of an employee's probation through a two-level review. begin() creates a
 * transaction in the approvals and a confirmation under the same ID; review() moves the
 * transaction on and records the decision in the confirmation. The two must stay in step, because
 * the level shown is counted from the decisions while the approvals decide whose turn it is. The
 * probation list says who may begin, and an employee can have one confirmation.
 */
import type { Chain } from '../model/approvals';
import { books, calls } from '../model/calls';
import { dayFirst, serverDay, storedDay } from '../model/clock';
import type { Company } from '../model/company';
import { fullName, type Role } from '../model/people';
import { withId } from '../model/rows';
import { table } from '../server/replies';
import { department } from './profile';

const FAMILY = 'Employee Confirmation';
/**
 * Goes into the fields of each transaction, and is compared when the number of levels is asked
 * for: this program answers the length of the chain, another one 0.
 */
const PROGRAM_ID = 2263;
const EXISTS_ALREADY = 'Confirmation process for that employee is already exists';
/**
 * Two levels with one approver each, whatever the project.
 */
const chain: Chain = [['supervisor'], ['bothWings']];

/** Whose probation ends, and in how many days. */
const probations = [
  { role: 'employee', daysLeft: 10, Qualification: 'M.Com, Inter CA' },
  { role: 'withoutRights', daysLeft: 4, Qualification: 'B.E. (Civil)' },
  { role: 'newcomer', daysLeft: 1, Qualification: 'M.Tech (Construction Technology and Management)' },
] as const;

/**
 * The IDs run from 41 to 45, and findings refer to them.
 */
const trainings = [
  'Working at Height',
  'Tax Deducted at Source and GST for Works Contracts',
  'Advanced Spreadsheets',
  'Concrete Mix Design',
  'Business Communication',
].map((TrainingName, index) => ({ ID: 41 + index, TrainingName }));

/**
 * Ratings refer to ParameterID, 71 to 74, and not to ID, which is 1 to 4. Four parameters of at
 * most 10 make a total of 40.
 */
const parameters = [
  { ParameterTypeID: 1, Typename: 'Technical', Parameter: 'Knowledge of the job' },
  { ParameterTypeID: 1, Typename: 'Technical', Parameter: 'Quality and timeliness of work' },
  { ParameterTypeID: 2, Typename: 'Behavioural', Parameter: 'Communication' },
  { ParameterTypeID: 2, Typename: 'Behavioural', Parameter: 'Discipline and attendance' },
].map((row, index) => ({ ID: 1 + index, ParameterID: 71 + index, RatingEndRange: 10, ...row }));

/**
 * The posted decision ID counts from 1, so 2 means "Extended upto 3 Months".
 */
const decisions = ['Confirmed', 'Extended upto 3 Months', 'Extended upto 6 Months', 'Termination'];

interface Decision {
  ID: number;
  ActionedBy: number;
  ConfirmationDecisionID: number;
  StatusRemarks: string | null;
}

/**
 * The figures are kept as posted; the two totals are not worked out from the single ratings here.
 */
interface Findings {
  Strength: string | null;
  Weekness: string | null;
  TotalParameterRating: number;
  ReceivedParameterRating: number;
  TaskDetails: { ID: number; Rating: number }[];
  TrainingDetails: { ID: number }[];
  ParameterDetails: { ParameterID: number; Rating: number | null }[];
}

/**
 * Its ID is also the ProgramRowID of its transaction, which lets review() use one number for both.
 */
interface Confirmation {
  ID: number;
  EmployeeID: number;
  tasks: { ID: number; Task: string }[];
  /** What the first reviewer has posted. */
  findings?: Findings;
  /**
   * In the order of the levels; their number gives the current level.
   */
  decisions: Decision[];
}

/**
 * Starts empty, because begin() needs the approvals as well; the function at the end of the calls
 * fills it.
 */
const confirmations = books((): Confirmation[] => []);

/** An employee lists his tasks, the head of HR rates them, and a second reviewer ends the probation. */
export const employeeConfirmation = calls(
  {
    'GET EmployeeConfirmation/GetEmployeesByID/{employeeId}': ({ company, args }) =>
      probationOf(company, args.employeeId).length && !hasBegun(company, args.employeeId) ? 1 : 0,
    'GET EmployeeConfirmation/GetEmployeeDetailsByID/{employeeId}': ({ company, args }) =>
      table(
        probationOf(company, args.employeeId).map(({ user, daysLeft, Qualification }) => ({
          ID: user.EmployeeID,
          EmpCode: user.EmpCode,
          EmployeeName: fullName(user),
          DesignationID: user.DesignationID,
          DesignationName: user.DesignationName,
          GradeCodeID: 6,
          GradeName: 'E2',
          Qualification,
          JoinDate: storedDay(joinedOn(company, user.EmployeeID)),
          ConfirmationDate: storedDay(serverDay(daysLeft)),
          Remarks: 'Probation of six months',
        })),
      ),
    'GET EmployeeConfirmation/GetEmployeeAttendanceDetailByID/{employeeId}': ({ company, args }) =>
      table(
        probationOf(company, args.employeeId).map(({ user }) => ({
          DepartmentID: user.LoginEmpChannelID,
          Department: department(user.LoginEmpChannelID),
          ...company.projects[0],
          DeployedProject: `${company.projects[0].ProjectName}; ${company.projects[1].ProjectName}`,
          PresentDay: 141,
          LeaveDays: 4.5,
        })),
      ),
    'GET Common/GetDepartmentwiseWorkFlowByProjectProgramandDepartmentID/{first}/{programId}/{projectId}/{departmentId}':
      ({ args }) => (Number(args.programId) === PROGRAM_ID ? chain.length : 0),
    'GET EmployeeConfirmation/GetEmployeeConfirmationByEmpIDandConfirmationDate/{employeeId}/{date}/{id}': ({
      company,
      args,
    }) => (hasBegun(company, args.employeeId) ? EXISTS_ALREADY : 0),
    'POST EmployeeConfirmation/InsertEmployeeConfirmation': ({ company, body }) => {
      const [probation] = probationOf(company, body.EmployeeID);
      // begin() takes the first probation without looking, so an employee without one has to be
      // turned away here.
      if (!probation) return 'This employee is not on probation';
      // A second confirmation would get the same ID, as that is made from the EmployeeID.
      if (hasBegun(company, body.EmployeeID)) return 'This confirmation has been saved before';
      return begin(
        company,
        probation.role,
        body.TaskDetails.map(({ Task }: { Task: string }) => Task),
      ).ID;
    },

    'GET EmployeeConfirmation/GetEmployeeConfirmationApprovalsByUserID/{userId}': ({ company, args }) =>
      table(
        company.approvals.pending(args.userId, FAMILY).map((row) => ({
          ...row,
          ApprovalLevel: levelOf(withId(confirmations(company), row['ProgramRowID'])),
        })),
      ),
    'GET EmployeeConfirmation/GetEmployeeConfirmationDetailsByID/{id}': ({ company, args }) => {
      // A known ID gives a set of five tables, an unknown one a single empty table.
      const confirmation = withId(confirmations(company), args.id);
      return confirmation ? detailSet(company, confirmation) : table([]);
    },
    'GET EmployeeConfirmation/GetTrainingMaster/{companyId}': () => table(trainings),
    'POST EmployeeConfirmation/UpdateEmployeeConfirmation': ({ company, body }) =>
      review(company, body, body),
    'POST EmployeeConfirmation/UpdateEmployeeConfirmationForMobileApp': ({ company, body }) =>
      review(company, body),
  },
  (company) => {
    // The family is defined before begin() adds transactions to it.
    company.approvals.define(FAMILY, { chain: () => chain });
    // Stays at level 1, waiting for the supervisor.
    begin(company, 'withoutRights', [
      'Set out the columns of Tower B, floors 3 to 9',
      'Kept the pour cards and the cube register',
      'Measured block work for the running bills of two sub-contractors',
    ]);
    // The ID and the tasks are kept because the review below has to name them.
    const { ID, tasks } = begin(company, 'newcomer', [
      'Wrote the inspection and test plan for waterproofing',
      'Closed 34 site observations with the contractors',
    ]);
    // Moves the newcomer to level 2. The parameter ratings run 9, 8, 7, 6, which gives the 30 out
    // of 40, and the two tasks get 8 and 7.
    review(
      company,
      {
        ID,
        ActionedBy: company.people.supervisor.user.UserID,
        ConfirmationDecisionID: 2,
        StatusRemarks: 'Has yet to lead an audit on her own',
      },
      {
        Strength: 'Thorough, and firm with contractors',
        Weekness: 'Reports come late',
        TotalParameterRating: 40,
        ReceivedParameterRating: 30,
        TaskDetails: tasks.map(({ ID }, index) => ({ ID, Rating: 8 - index })),
        TrainingDetails: [trainings[3]],
        ParameterDetails: parameters.map(({ ParameterID }, index) => ({ ParameterID, Rating: 9 - index })),
      },
    );
  },
);

/** The employee's probation as a list of one, or of none. */
function probationOf(company: Company, employeeId: string | number) {
  // Joins each probation with the user who holds its role, then compares by number, since the ID
  // may come from a path as text.
  return probations
    .map((probation) => ({ ...probation, user: company.people[probation.role].user }))
    .filter(({ user }) => user.EmployeeID === Number(employeeId));
}

/** Who is on probation has come half a year before its end; all others came together. */
export function joinedOn(company: Company, employeeId: string | number): string {
  // The end lies daysLeft ahead and the start 182 days before that: with 10 days left the employee
  // joined 172 days ago.
  const [probation] = probationOf(company, employeeId);
  return probation ? serverDay(probation.daysLeft - 182) : '2019-06-03';
}

const hasBegun = (company: Company, employeeId: string) =>
  confirmations(company).some(({ EmployeeID }) => EmployeeID === Number(employeeId));

/**
 * One more than the decisions taken: 1 at the start, 2 after the first review, 3 when both are
 * done. A missing confirmation counts as level 1.
 */
const levelOf = (confirmation: Confirmation | undefined) => 1 + (confirmation?.decisions.length ?? 0);

/**
 * The role must be one on probation. Transaction and confirmation are made together, so that
 * neither exists without the other.
 */
function begin(company: Company, role: Role, tasks: string[]): Confirmation {
  const [{ user, daysLeft }] = probationOf(company, company.people[role].user.EmployeeID);
  const { ProgramRowID: ID } = company.approvals.add(FAMILY, {
    ProgramRowID: 14_000 + user.EmployeeID,
    TransactionCode: `EC/${user.EmpCode}`,
    by: role,
    fields: {
      ProgramID: PROGRAM_ID,
      EmployeeID: user.EmployeeID,
      EmployeeName: fullName(user),
      ConfirmationDate: dayFirst(serverDay(daysLeft)),
    },
  });
  // The identifiers that the phone posts with the tasks may repeat.
  const confirmation = {
    ID,
    EmployeeID: user.EmployeeID,
    tasks: tasks.map((Task, index) => ({ ID: ID * 100 + index, Task })),
    decisions: [],
  };
  confirmations(company).push(confirmation);
  return confirmation;
}

/** Whatever was decided, the confirmation goes on to the next level, and ends after the last. */
function review(company: Company, decision: Decision, findings?: Findings) {
  const { ID, ActionedBy, StatusRemarks } = decision;
  const confirmation = withId(confirmations(company), ID);
  if (!confirmation) return 'There is no such confirmation';
  // Has to be asked before approving, because approve() is told who comes next. After the last
  // level there is nobody, and 0 ends the way.
  const [next] = company.approvals.next(ID, ActionedBy);
  const reply = company.approvals.approve(ID, ActionedBy, StatusRemarks ?? '', next?.UserID ?? 0);
  // Any reply but 1 is passed on before something is recorded, so a refused approval does not
  // raise the level.
  if (reply !== 1) return reply;
  // Fills the findings once; a later reviewer's post cannot replace them.
  confirmation.findings ??= findings;
  confirmation.decisions.push(decision);
  return 1;
}

/**
 * Works at each stage of the review: what is not yet rated is sent as null.
 */
function detailSet(company: Company, confirmation: Confirmation) {
  const { findings } = confirmation;
  // Each training gives a row that repeats the strengths, totals and level. Without trainings a
  // single row with a null name is made, or these values would be lost with the empty table.
  const required = findings?.TrainingDetails.map(({ ID }) => withId(trainings, ID)?.TrainingName) ?? [];
  return {
    Table: (required.length ? required : [null]).map((TrainingName) => ({
      TrainingName,
      Strength: findings?.Strength ?? null,
      Weekness: findings?.Weekness ?? null,
      TotalParameterRating: findings?.TotalParameterRating ?? null,
      ReceivedParameterRating: findings?.ReceivedParameterRating ?? null,
      ApprovalLevel: levelOf(confirmation),
    })),
    Table1: confirmation.tasks.map((task) => ({
      ...task,
      Rating: withId(findings?.TaskDetails ?? [], task.ID)?.Rating ?? null,
      ManagerRemarks: null,
    })),
    Table2: parameters.map((row) => ({
      ...row,
      PointRating:
        findings?.ParameterDetails.find(({ ParameterID }) => ParameterID === row.ParameterID)?.Rating ?? null,
    })),
    Table3: [],
    Table4: confirmation.decisions.map(({ ActionedBy, ConfirmationDecisionID, StatusRemarks }) => ({
      UserName: company.nameOf(ActionedBy),
      DecisionStatus: decisions[ConfirmationDecisionID - 1],
      StatusRemarks,
    })),
  };
}
