/*
 * Keeps departmental labour slips as transactions of the company's approvals and answers the
 * requests to post, change, list and download them. A new slip passes through draft, which gives
 * it a code and a project, and then through store, which writes its date, header fields and rows;
 * a change passes through store alone. Names are copied from the look-up lists at that moment, so
 * reading needs no further search for them. For the project list, ofProject picks the transactions
 * and listRow reconciles the state of the workflow with the one that was posted.
 */
import { itemTable } from '../../model/approval-calls';
import { chainOfProject, type Transaction } from '../../model/approvals';
import { calls } from '../../model/calls';
import { serverTime, storedDay } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, type Role } from '../../model/people';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { parties } from '../look-ups';
import { activityCategories, labourCategories, units, workLocations } from './look-ups';

/**
 * Slips are drafted, listed and found pending under this key. A search by identifier does not use
 * it, which is why the update compares the family itself.
 */
const FAMILY = 'Daily Departmental LabourSlip';

/** What the company keeps of a posted slip. */
interface Slip {
  ProjectID: number;
  SlipDate: string;
  /**
   * Stored as a number, so that 1001 and '1001' count as the same slip.
   */
  SlipNumber: number | string;
  /**
   * Null when NewParty names somebody who is not in the list of parties. It is stored as 0, and
   * listRow reads that 0 as the mark of a new party.
   */
  PartyID: number | null;
  NewParty?: string;
  Remarks?: string | null;
  DocumentName?: string | null;
  DocumentPath?: string | null;
  /**
   * The state that the sender claims. The workflow keeps its own status, and listRow consults this
   * one only while that status is Draft.
   */
  StateID?: number;
  /**
   * Minutes of all labourers over all rows together, as posted; store does not add them up from
   * the rows.
   */
  TotalMins: number;
  LabourSlipDetails: Row[];
}

interface Row {
  LabourCategoryTypeID: number;
  NumOfLabour: number | string;
  FromTime: string;
  TOTime: string;
  /**
   * Hours and minutes divided by a dot: in the seeded helpers '0.15' is a quarter of an hour.
   */
  LunchHour: number | string;
  /**
   * The hours of all labourers of the row together, written like LunchHour with minutes after the
   * dot.
   */
  WorkingHours: string;
  WorkLocationID: number;
  ActivityCategoryID: number;
  ActivityDetails: string;
  UOMID?: number;
  /**
   * May be a text with a decimal comma; store turns '36,5' into 36.5, and a missing quantity into
   * 0.
   */
  Quantity?: number | string;
  DebitPartyID?: number;
  Remarks?: string | null;
  IsLumSumWork?: boolean | null;
}

/**
 * The keys are the very texts that approvals.status gives, so a status can be used directly as the
 * index.
 */
const states = { Draft: 1, 'Awaiting Approval': 2, Approved: 3, DisApproved: 4 };

/** Labour slips, from the draft to their last approver. */
export const labourSlips = calls(
  {
    'POST DepartmentLabour/AddDepartmentalLabourSlip/': ({ company, body }) =>
      isUsed(company, body.ProjectID, body.SlipNumber)
        ? 'This slip number has already been used'
        : draft(company, body.UserId, body).ProgramRowID,
    'POST DepartmentLabour/UpdateDepartmentalLabourSlip/': ({ company, body }) => {
      // The identifier may be unknown or belong to a transaction of another family; both end in
      // the same message, and nothing is overwritten.
      const transaction = company.approvals.find(body.ID);
      return transaction?.family === FAMILY ? store(transaction, body).ProgramRowID : 'Labour slip not found';
    },
    'GET DepartmentLabour/CheckDuplicateSlipNumByProjectID/{projectId}/{slipNumber}/{slipId}/{companyId}': ({
      company,
      args,
    }) => Number(isUsed(company, args.projectId, args.slipNumber)),
    'GET DepartmentLabour/GetDailyDepartmentalLabourSlips/{projectId}/{userId}': ({ company, args }) =>
      table(
        ofProject(company, args.projectId)
          .map((slip) => listRow(company, slip))
          .reverse(),
      ),
    'GET DepartmentLabour/GetDepartmentLabourSlipApprovals/{userId}': ({ company, args }) => [
      company.approvals
        .pending(args.userId, FAMILY)
        .map((row) => ({ ...row, StateID: states['Awaiting Approval'] })),
    ],
    'GET DepartmentLabour/GetDepartmentLabourSlipApprovalDetails/{id}': itemTable,
    'GET Common/DownloadDocument/6/{id}': ({ company, args }) => {
      // The empty object lets an unknown identifier take the same way as a slip without a
      // document: the path is missing and the answer is the text.
      const { DocumentName, DocumentPath } = company.approvals.find(args.id)?.fields ?? {};
      return DocumentPath ? [{ FileName: DocumentName, FilePath: DocumentPath }] : 'File Not Found.';
    },
  },
  seedSlips,
);

/**
 * Takes the project as a number from a body or as text from an address.
 */
const ofProject = ({ approvals }: Company, projectId: number | string) =>
  approvals.all(FAMILY).filter(({ ProjectID }) => ProjectID === Number(projectId));

/**
 * A slip number is unique within its project, not within the company. Slips in every state count,
 * drafts and disapproved ones included.
 */
const isUsed = (company: Company, projectId: number | string, slipNumber: number | string) =>
  ofProject(company, projectId).some(({ fields }) => fields['SlipNo'] === Number(slipNumber));

function draft({ approvals }: Company, by: Role | number, slip: Slip): Transaction {
  // The number is 73 plus the slips already kept, so the first becomes DLS/2026/0073 and the
  // second DLS/2026/0074. It has to be worked out before the new draft joins the count.
  const TransactionCode = `DLS/2026/${String(73 + approvals.all(FAMILY).length).padStart(4, '0')}`;
  return store(approvals.draft(FAMILY, { TransactionCode, ProjectID: slip.ProjectID, by }), slip);
}

/** Keeps the slip with the names of what it identifies; its rows replace the stored ones. */
function store(transaction: Transaction, slip: Slip): Transaction {
  const IsNewParty = slip.NewParty !== undefined;
  transaction.TransactionDate = storedDay(slip.SlipDate);
  // The fields are replaced as a whole, so a document that a later post leaves out is gone from
  // the slip. The total is written as hours and minutes, not as a decimal fraction: 3570 minutes
  // give 59 hours and 30 minutes, hence '59.30', and the padding turns 5 minutes into '05'.
  transaction.fields = {
    SlipNo: Number(slip.SlipNumber),
    PartyID: slip.PartyID ?? 0,
    PartyName: slip.NewParty ?? withId(parties, slip.PartyID)?.PartyName,
    TotalWorkingHours: `${Math.floor(slip.TotalMins / 60)}.${String(slip.TotalMins % 60).padStart(2, '0')}`,
    DocumentName: slip.DocumentName ?? null,
    DocumentPath: slip.DocumentPath ?? null,
    StateID: slip.StateID,
  };
  // Row identifiers follow the position: transaction 12 has rows 1201, 1202 and so on, which
  // leaves room for a hundred rows before they run into those of transaction 13. Since they are
  // given anew on each store, removing a row shifts the later ones. The remarks of the slip itself
  // travel on the first row only, while the remarks of each row go to dtlremarks.
  transaction.details = slip.LabourSlipDetails.map((row, position) => ({
    id: transaction.ProgramRowID,
    DetailID: transaction.ProgramRowID * 100 + position + 1,
    LabourTypeID: row.LabourCategoryTypeID,
    LabourCategoryFullName: withId(labourCategories, row.LabourCategoryTypeID)?.CategoryFullName ?? null,
    NumOfLabour: Number(row.NumOfLabour),
    FromTime: row.FromTime,
    TOTime: row.TOTime,
    LunchHour: String(row.LunchHour),
    WorkingHours: row.WorkingHours,
    LocationID: row.WorkLocationID,
    Locationname: withId(workLocations, row.WorkLocationID)?.LocationName ?? null,
    ActivityCategoryID: row.ActivityCategoryID,
    itemcategoryname: withId(activityCategories, row.ActivityCategoryID)?.ItemCategoryName ?? null,
    ActivityDetails: row.ActivityDetails,
    UOMID: row.UOMID ?? 0,
    UOMShortName: withId(units, row.UOMID)?.UOMShortName ?? null,
    Quantity: Number(String(row.Quantity ?? 0).replace(',', '.')),
    DebitPartyID: row.DebitPartyID ?? 0,
    DebitTo: withId(parties, row.DebitPartyID)?.PartyName ?? null,
    dtlremarks: row.Remarks ?? null,
    IsLumSumWork: row.IsLumSumWork ?? false,
    IsNewParty,
    Remarks: position ? null : (slip.Remarks ?? null),
  }));
  return transaction;
}

/** This list names neither the entity nor the workflow's identifier, and the creator by number. */
function listRow({ approvals }: Company, transaction: Transaction) {
  // The assertion rests on draft, which passes a creator for each slip.
  const creator = approvals.creator(transaction)!.user;
  // One that was submitted, but not handed on, awaits approval by nobody.
  const isSubmitted = transaction.fields['StateID'] === states['Awaiting Approval'];
  // Once the workflow has left Draft, its own status wins over the posted StateID, so an approved
  // slip that was posted with 2 still shows as Approved.
  const status = approvals.status(transaction);
  const StatusName = status === 'Draft' && isSubmitted ? 'Awaiting Approval' : status;
  // The overriding properties must follow the spread. Those set to undefined vanish when the row
  // is written as JSON, and ID takes the place of ProgramRowID.
  return {
    ...approvals.row(transaction),
    ProgramRowID: undefined,
    EntityID: undefined,
    ID: transaction.ProgramRowID,
    IsNewparty: Number(transaction.fields['PartyID'] === 0),
    StatusName,
    StateID: states[StatusName],
    OwnerName: fullName(creator),
    CreatedBy: creator.UserID,
  };
}

/**
 * Six masons from 09:00 to 18:00, less one hour for lunch, work 6 times 8 hours, which is 48.00 or
 * 2880 minutes.
 */
const masons: Row = {
  LabourCategoryTypeID: 1,
  NumOfLabour: 6,
  FromTime: '09:00',
  TOTime: '18:00',
  LunchHour: '1',
  WorkingHours: '48.00',
  WorkLocationID: 611,
  ActivityCategoryID: 41,
  ActivityDetails: 'Closing the service shafts after the plumbing test',
  UOMID: 51,
  Quantity: 36.5,
  DebitPartyID: 804,
  Remarks: 'Chased through finished walls',
};

/**
 * From 08:05 to 12:10 less 15 minutes is 3 hours 50; three helpers make 11 hours 30, or 690
 * minutes. Without a unit and a quantity the row shows how the defaults of store come out.
 */
const helpers: Row = {
  LabourCategoryTypeID: 4,
  NumOfLabour: 3,
  FromTime: '08:05',
  TOTime: '12:10',
  LunchHour: '0.15',
  WorkingHours: '11.30',
  WorkLocationID: 612,
  ActivityCategoryID: 44,
  ActivityDetails: 'Pumping out rain water',
  IsLumSumWork: true,
};

function seedSlips(company: Company) {
  const { approvals, people } = company;
  approvals.define(FAMILY, { chain: chainOfProject });
  // No role gives 0, which tells the approval that nobody comes next.
  const userId = (role?: Role) => (role ? people[role].user.UserID : 0);

  /** The first of its way is its creator, and each hands it to the next; nobody ends the workflow. */
  const add = (way: [Role, ...(Role | undefined)[]], daysAgo: number, slip: Omit<Slip, 'SlipDate'>) => {
    const { ProgramRowID } = draft(company, way[0], { ...slip, SlipDate: serverTime(-daysAgo) });
    // After the slice, step counts from 0 while next starts at the second role, so way[step] is
    // the one who hands on and next the one who receives. For engineer, approver the engineer
    // approves once and passes the slip to the approver. A way of one role runs no step and leaves
    // a draft.
    way
      .slice(1)
      .forEach((next, step) => approvals.approve(ProgramRowID, userId(way[step]), 'null', userId(next)));
    return ProgramRowID;
  };
  // 3570 minutes are the 2880 of the masons and the 690 of the helpers; a change to either row has
  // to be carried over here.
  const both = { ProjectID: 101, TotalMins: 3570, LabourSlipDetails: [masons, helpers] };
  const small = { ProjectID: 101, TotalMins: 690, LabourSlipDetails: [helpers] };

  add(['engineer', 'approver', 'secondApprover', 'thirdApprover', undefined], 9, {
    ...both,
    SlipNumber: 1001,
    PartyID: 801,
  });
  const refused = add(['engineer', 'approver'], 6, { ...small, SlipNumber: 1002, PartyID: 803 });
  // The slip was handed to the approver just before, so it is his turn to refuse it.
  approvals.disapprove(refused, userId('approver'), 'Already billed under the work order');
  add(['engineer'], 2, {
    ...both,
    SlipNumber: 1003,
    PartyID: 802,
    Remarks: 'Hours to be confirmed with the foreman',
    DocumentName: 'Muster roll.pdf',
    DocumentPath: '~/DPRSlip/Muster roll.pdf',
  });
  add(['referrer', 'referrer'], 2, { ...small, SlipNumber: 1401, PartyID: 801 });
  add(['engineer', 'approver'], 1, { ...both, SlipNumber: 1004, PartyID: 801 });
  // A party outside the list: PartyID is stored as 0 and the name comes from NewParty. The helpers
  // are moved to location 622, because their own 612 belongs to project 101 and this slip to 102.
  add(['bothWings', 'approver'], 1, {
    ProjectID: 102,
    SlipNumber: 2001,
    PartyID: null,
    NewParty: 'Jai Malhar Earthmovers and Labour Suppliers',
    DocumentName: 'PAN card.png',
    DocumentPath: '~/DPRSlip/PAN card.png',
    TotalMins: 690,
    LabourSlipDetails: [{ ...helpers, WorkLocationID: 622 }],
  });
}
