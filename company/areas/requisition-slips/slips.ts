/*
 * Takes requisition slips for material from posting to approval. A slip has no list of its own: it
 * lives as a transaction of the family 'MRIS' in the company's approvals, its header in the fields
 * and its items in the details. New, changed and seeded slips all go through store, which writes
 * both. The row functions read them back together with the approval status, while the item list
 * and the approving are left to handlers shared with other areas.
 */
import { type Chain, chainOfProject, type Transaction } from '../../model/approvals';
import { approve, itemList } from '../../model/approval-calls';
import { calls } from '../../model/calls';
import { serverDay, serverTime, storedDay } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, type Role } from '../../model/people';
import { withId } from '../../model/rows';
import { parties, products } from '../look-ups';
import { activities, employees, floors, sections, unitOf } from './look-ups';

/** What the company keeps of a posted slip. */
interface Slip {
  ProjectID: number;
  SlipDate: string;
  BlockID: number | null;
  FloorID?: number | null;
  ActivityID?: number | null;
  ContractorID?: number;
  EmployeeID?: number | null;
  EquipmentID?: number;
  Remarks?: string | null;
  ItemCategoryID: number;
  ItemDetails: Item[];
}

interface Item {
  /**
   * Missing or 0 for a new item; store then works one out.
   */
  ID?: number;
  ProductID: number;
  AvailableQuantity: number;
  /**
   * May be posted as text, and is kept as a number.
   */
  RequiredQuantity: number | string;
  TypeID: number;
  Remarks?: string | null;
}

const SAFETY_GEAR = 16;
/**
 * The keys are the statuses that the approvals report, and slipRow looks up the StateID by them; a
 * status without an entry would have no number.
 */
const states = { Draft: 1, 'Awaiting Approval': 2, Approved: 3, DisApproved: 4 };

/** Safety gear is issued without anybody's approval. */
const chainOf = (projectId: number, categoryId: number): Chain =>
  categoryId === SAFETY_GEAR ? [] : chainOfProject(projectId);

/** Requisition slips, from the site to their last approver. */
export const requisitionSlips = calls(
  {
    'POST MRIS/AddMaterialRequisition/': ({ company, body }) =>
      store(company.approvals.draft('MRIS', newSlip(company, body, body.UserId)), body).ProgramRowID,
    'POST MRIS/UpdateMaterialRequisition/': ({ company, body }) => {
      // The id may belong to a transaction of another family, so the family is checked before
      // anything is written. Such an id and an unknown one both answer 0.
      const transaction = company.approvals.find(body.ID);
      if (transaction?.family !== 'MRIS') return 0;
      // Only the fields and details change. The code, the date and the project of the transaction
      // stay as they were drafted.
      store(transaction, body);
      return 1;
    },
    'GET MRIS/GetMRIS/{projectId}': ({ company, args }) =>
      company.approvals
        .all('MRIS')
        .filter(({ ProjectID }) => ProjectID === Number(args.projectId))
        .map((transaction) => listRow(company, transaction))
        .reverse(),
    'GET MRIS/GetMRISApprovals/{userId}': ({ company, args }) =>
      company.approvals.waiting(args.userId, 'MRIS').map((transaction) => ({
        ...slipRow(company, transaction),
        EntityID: transaction.EntityID,
        CreatedBy: transaction.CreatedBy,
        PendingApprovalID: transaction.turn,
      })),
    'GET MRIS/GetMRISDetailsByID/{id}': itemList,
    'GET MRIS/GetNextMRISApprover/{projectId}/{entityId}/{userId}/{itemCategoryId}': ({ company, args }) => ({
      Table: company.approvals.nextIn(
        chainOf(Number(args.projectId), Number(args.itemCategoryId)),
        args.userId,
      ),
    }),
    'GET MRIS/ChangeApprovalStatus/{id}/{projectId}/{entityId}/{approvalStatusId}/{remarks}/{userId}/{nextApproverId}':
      approve,
  },
  seedSlips,
);

/**
 * The code counts the slips already there: the first is MRIS/2026/0410, the second MRIS/2026/0411.
 * It has to be worked out before the new transaction joins the approvals, and it is, being part of
 * the argument that creates it.
 */
const newSlip = (
  { approvals }: Company,
  { ProjectID }: Slip,
  by: Role | number,
  createdOn = serverTime(),
) => ({
  TransactionCode: `MRIS/2026/0${410 + approvals.all('MRIS').length}`,
  TransactionDate: createdOn,
  ProjectID,
  by,
});

/** Keeps the slip with the names of what it identifies; its items replace the stored ones. */
function store(transaction: Transaction, slip: Slip): Transaction {
  // These defaults step in only for a field that is left out, not for a posted null: an EmployeeID
  // of null stays null, while a missing one becomes 0.
  const { SlipDate, BlockID, FloorID = null, ActivityID = null, ContractorID = 0, EmployeeID = 0 } = slip;
  // The names are looked up now and kept beside their ids, so reading a slip needs no look-up. The
  // old fields are dropped as a whole, and an id without a match keeps null for its name.
  transaction.fields = {
    SlipDate,
    BlockID,
    SectionName: withId(sections, BlockID)?.SectionName ?? null,
    FloorID,
    FloorName: withId(floors, FloorID)?.FloorName ?? null,
    ActivityID,
    ActivityName: withId(activities, ActivityID)?.ActivityName ?? null,
    ContractorID,
    ContractorName: withId(parties, ContractorID)?.PartyName ?? null,
    EmployeeID,
    EmployeeName: withId(employees, EmployeeID)?.EmployeeName ?? null,
    EquipmentID: slip.EquipmentID ?? 0,
    Remarks: slip.Remarks ?? null,
    ItemCategoryID: slip.ItemCategoryID,
  };
  // An item without an ID gets the row number times 1000 plus its product: row 5 with product 301
  // gives 5301. The same product twice on one slip would therefore need posted IDs to be told
  // apart. A product without a unit simply gets no unit fields.
  transaction.details = slip.ItemDetails.map((item) => ({
    ID: item.ID || transaction.ProgramRowID * 1000 + item.ProductID,
    ProductID: item.ProductID,
    ProductName: withId(products, item.ProductID)?.ProductName,
    ItemCategoryID: withId(products, item.ProductID)?.ProductCategoryID,
    ...unitOf(item.ProductID)[0],
    AvailableQuantity: item.AvailableQuantity,
    RequiredQuantity: Number(item.RequiredQuantity),
    TypeID: item.TypeID,
    Remarks: item.Remarks ?? null,
  }));
  return transaction;
}

/**
 * The project comes from the approvals' row, because store does not put it among the fields. These
 * are spread last and would win over an entry of the same name.
 */
function slipRow({ approvals }: Company, transaction: Transaction) {
  const { ProjectID, ProjectName } = approvals.row(transaction);
  return {
    ID: transaction.ProgramRowID,
    SlipNumber: transaction.TransactionCode,
    CreatedDate: transaction.TransactionDate,
    ProjectID,
    ProjectName,
    StateID: states[approvals.status(transaction)],
    ...transaction.fields,
  };
}

function listRow(company: Company, transaction: Transaction) {
  // A slip must have a creator who can be found; without one this fails instead of giving a row.
  const creator = company.approvals.creator(transaction)!.user;
  // There may be nobody whose turn it is, and AwaitingApproval is then null.
  const approver = company.person(transaction.turn)?.user;
  return {
    ...slipRow(company, transaction),
    AwaitingApproval: approver ? fullName(approver) : null,
    Creator: fullName(creator),
    CreatedBy: creator.UserID,
    IsDisapproved: Number(company.approvals.status(transaction) === 'DisApproved'),
  };
}

/**
 * Adds four slips in different stages, so their order here decides their codes, from 0410 on if
 * the company has none yet.
 */
function seedSlips(company: Company) {
  const { approvals, people } = company;
  // Counts from the server's today: -1 is yesterday, in the form in which days are stored.
  const day = (daysFromNow: number) => storedDay(serverDay(daysFromNow));
  // Unlike a posted slip, which starts as a draft, a seeded one is added with the person it waits
  // for. The slip serves twice, for the project of the transaction and for what store writes into
  // it.
  const add = (by: Role, waitsFor: Role, slip: Slip) =>
    store(approvals.add('MRIS', { ...newSlip(company, slip, by, serverTime(-1)), waitsFor }), slip);

  // AvailableQuantity is kept as given and not checked against the stock, so 420 and 88 repeat
  // what the store of project 101 holds.
  add('engineer', 'approver', {
    ProjectID: 101,
    SlipDate: day(-1),
    BlockID: 11,
    FloorID: 112,
    ActivityID: 211,
    ContractorID: 801,
    EquipmentID: 412,
    Remarks: 'For the pour on Monday',
    ItemCategoryID: 11,
    ItemDetails: [
      {
        ProductID: 301,
        AvailableQuantity: 420,
        RequiredQuantity: 180,
        TypeID: 2,
        Remarks: 'Oldest lot first',
      },
      { ProductID: 305, AvailableQuantity: 88, RequiredQuantity: 22.5, TypeID: 1, Remarks: '' },
    ],
  });
  // Leaves out contractor, equipment and remarks, which store fills with 0, 0 and null.
  add('referrer', 'approver', {
    ProjectID: 102,
    SlipDate: day(-1),
    BlockID: 21,
    FloorID: 121,
    ActivityID: 221,
    EmployeeID: 508,
    ItemCategoryID: 12,
    ItemDetails: [{ ProductID: 303, AvailableQuantity: 96.4, RequiredQuantity: 14.75, TypeID: 2 }],
  });

  const disapproved = add('engineer', 'approver', {
    ProjectID: 101,
    SlipDate: day(-4),
    BlockID: 12,
    FloorID: 111,
    ActivityID: 212,
    ContractorID: 802,
    EquipmentID: 411,
    Remarks: 'Partition walls of the pump room',
    ItemCategoryID: 14,
    ItemDetails: [
      { ProductID: 306, AvailableQuantity: 24000, RequiredQuantity: 9000, TypeID: 1 },
      { ProductID: 304, AvailableQuantity: 64, RequiredQuantity: 6, TypeID: 2, Remarks: 'Sieved' },
    ],
  });
  // Disapproved by the very person it was waiting for, through the approvals themselves, so that
  // status and remark come about as they would for a posted slip.
  approvals.disapprove(
    disapproved.ProgramRowID,
    people.approver.user.UserID,
    'The drawing needs 6,000 bricks',
  );

  // The referrer is both the creator and the one it waits for. Floor and activity are left out and
  // become null, with null for their names.
  add('referrer', 'referrer', {
    ProjectID: 101,
    SlipDate: day(-2),
    BlockID: 13,
    EmployeeID: 507,
    ItemCategoryID: 17,
    ItemDetails: [{ ProductID: 310, AvailableQuantity: 6, RequiredQuantity: 2, TypeID: 3 }],
  });
}
