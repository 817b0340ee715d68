/*
 * Keeps the log books of a company's machines and shapes them into the rows that are read. A new
 * book is drafted as a transaction and put on the shelf empty, then update fills it, so the first
 * posting and later changes share one path. The posted day is kept as it came, but work and
 * breakdown rows are held apart, because they are merged by row state and get their own
 * identifiers. The functions that make rows change nothing: they look names up at the time of
 * reading and take the state from the approvals.
 */
import type { Transaction } from '../../model/approvals';
import { books } from '../../model/calls';
import { storedDay } from '../../model/clock';
import type { Company } from '../../model/company';
import { ADDED, CHANGED, DELETED, inState, UNCHANGED, withId } from '../../model/rows';
import { categories } from '../service-requests/look-ups';
import { descriptions, machines, operators, readingTypes, rmTypes, units } from './look-ups';

/**
 * Numbers may be posted as text, so most readers below convert them with Number.
 */
type Figure = number | string;

interface Row {
  /**
   * Missing on a new row; merge gives it one and overrides any that was posted.
   */
  ID?: number;
  /**
   * Tells merge what to do with a posted row. A row without one of the three states for adding,
   * changing and deleting has no effect.
   */
  RowState?: number;
  Remarks?: string | null;
  /**
   * Points to a reading type in readings and breakdowns, but to a unit in work rows.
   */
  ReadingID?: number | null;
}

interface Period extends Row {
  /**
   * Hours and minutes without seconds, which periodRow appends.
   */
  FromTime: string;
  ToTime: string;
}

interface Work extends Period {
  WorkDescriptionID?: number | null;
  WorkDownHours: string;
  ProjectID: number;
  MachineOutput?: Figure | null;
}

interface Breakdown extends Period {
  /**
   * 1 is a breakdown, and any other value is shown as maintenance.
   */
  TypeID: Figure;
  ReasonID: number;
  Reason: string;
  SpentHours: string;
  RMTypeID?: number | null;
  Reading?: Figure | null;
  SubPartID?: number | null;
  SubPartName?: string | null;
}

/** What the company reads of a posted log book. */
export interface Posted {
  LogBookDate: string;
  ProjectID: number;
  EquipmentID: number;
  OperatorID: number;
  OperatorID2?: number | null;
  StartTime: string;
  EndTime: string;
  LunchHours: Figure;
  IdleHours: string | null;
  /**
   * When true, update drops all work rows, the stored ones included; breakdowns are still merged.
   */
  IsNoWorkDone?: boolean;
  Remarks?: string | null;
  /**
   * These rows are replaced together with the day, so a posting has to bring all of them.
   */
  readingCapturingDetails: (Row & { Openning: Figure; Closing: Figure })[];
  workDescriptionDetails?: Work[];
  breakDownDetails: Breakdown[];
}

/**
 * The full rows are in work and breakdowns. The lists inside day hold just what the last posting
 * sent, which may be a few changed rows, so readers should not take them from there.
 */
export interface LogBook {
  transaction: Transaction;
  day: Posted;
  work: Work[];
  breakdowns: Breakdown[];
}

const states = { Draft: 1, 'Awaiting Approval': 2, Approved: 3, DisApproved: 4 };

/**
 * One counter serves work and breakdown rows alike, so an ID is not shared between the two. The
 * first row gets 701.
 */
const shelf = books(() => ({ logBooks: [] as LogBook[], lastRowId: 700 }));
export const logBooksOf = (company: Company) => shelf(company).logBooks;
export const dayOf = ({ day }: LogBook) => day.LogBookDate.slice(0, 10);

/** Keeps a new log book as a draft: its way to the approvers begins with the change of its status. */
export function insert(company: Company, day: Posted, userId: number): LogBook {
  // The code counts the books already on the shelf, so the first is LOG/2026/0301 and the next
  // LOG/2026/0302; this has to happen before the push below.
  const transaction = company.approvals.draft('Operator Logbook', {
    TransactionCode: `LOG/2026/0${301 + logBooksOf(company).length}`,
    TransactionDate: storedDay(day.LogBookDate),
    ProjectID: day.ProjectID,
    by: userId,
  });
  // Starts without rows, so that merge has nothing to change or delete and only the rows marked as
  // added come in.
  const logBook = { transaction, day, work: [], breakdowns: [] };
  logBooksOf(company).push(logBook);
  return update(company, logBook, day);
}

/** Work and breakdown rows go by their `RowState`; the readings replace the stored ones. */
export function update(company: Company, logBook: LogBook, day: Posted): LogBook {
  // Stored rows marked as deleted go, changed ones are replaced whole by the posted row, and the
  // rest stay in their order; added ones follow with new IDs. With 701 and 702 stored, a posting
  // that deletes 701, changes 702 and adds one row leaves the new 702 and 703. A changed row whose
  // ID is not stored is passed over.
  const merge = <R extends Row>(stored: R[], posted: R[]): R[] => {
    return [
      ...stored
        .filter((row) => !withId(inState(posted, DELETED), row.ID))
        .map((row) => withId(inState(posted, CHANGED), row.ID) ?? row),
      ...inState(posted, ADDED).map((row) => ({ ...row, ID: ++shelf(company).lastRowId })),
    ];
  };
  logBook.day = day;
  logBook.work = day.IsNoWorkDone ? [] : merge(logBook.work, day.workDescriptionDetails ?? []);
  logBook.breakdowns = merge(logBook.breakdowns, day.breakDownDetails);
  return logBook;
}

export function headerRow({ approvals }: Company, { transaction, day }: LogBook) {
  // An unknown machine leaves its name and category undefined instead of failing. LunchHours goes
  // out as text with two decimals, so 1 becomes '1.00'.
  const machine = withId(machines, day.EquipmentID);
  return {
    ID: transaction.ProgramRowID,
    EntityID: transaction.EntityID,
    LogBookCode: transaction.TransactionCode,
    LogBookDate: transaction.TransactionDate,
    StateID: states[approvals.status(transaction)],
    CreatedBy: approvals.creator(transaction)?.user.UserID,
    ProjectID: day.ProjectID,
    ProjectName: approvals.row(transaction).ProjectName,
    EquipmentCategoryID: machine?.category,
    CategoryName: withId(categories, machine?.category)?.CategoryName,
    EquipmentID: day.EquipmentID,
    EquipmentName: machine?.EquipmentName,
    OperatorID: day.OperatorID,
    OperatorName: withId(operators, day.OperatorID)?.EmployeeName ?? null,
    OperatorID2: day.OperatorID2 ?? null,
    OperatorName2: withId(operators, day.OperatorID2)?.EmployeeName ?? null,
    StartTimeForMobile: day.StartTime,
    EndTimeForMobile: day.EndTime,
    LunchHours: Number(day.LunchHours).toFixed(2),
    IdleHours: day.IdleHours,
    IsNoWorkDone: day.IsNoWorkDone ?? false,
    Remarks: day.Remarks ?? null,
  };
}

/**
 * Readings have no stored ID; it is made from the position, so transaction 12 gives 120, 121 and
 * so on. Ten readings fit before the IDs meet those of transaction 13.
 */
export const readingRows = ({ transaction, day }: LogBook) =>
  day.readingCapturingDetails.map((row, position) => ({
    ID: transaction.ProgramRowID * 10 + position,
    ReadingID: row.ReadingID,
    Name: withId(readingTypes, row.ReadingID)?.Name,
    Openning: Number(row.Openning),
    Closing: Number(row.Closing),
    Remarks: row.Remarks ?? '',
  }));

/**
 * An output of 0 or an empty text counts as none and becomes null. The descriptions spell their
 * key as a small id, hence the plain find in place of withId.
 */
export const workRows = (company: Company, { work }: LogBook) =>
  work.map((row) => ({
    ...periodRow(row),
    DescriptionID: row.WorkDescriptionID ?? null,
    Description: descriptions.find(({ id }) => id === row.WorkDescriptionID)?.Description ?? null,
    WorkDownHours: row.WorkDownHours,
    WorkDownMinutes: minutesOf(row),
    MachineOutput: row.MachineOutput ? Number(row.MachineOutput) : null,
    UOMShortName: withId(units, row.ReadingID)?.UOMShortName ?? null,
    ProjectID: row.ProjectID,
    ProjectName: company.projectName(row.ProjectID),
  }));

/**
 * Unlike the figures of the other rows, Reading goes out as it was posted, be it a number or a
 * text.
 */
export const breakdownRows = ({ breakdowns }: LogBook) =>
  breakdowns.map((row) => ({
    ...periodRow(row),
    TypeID: Number(row.TypeID),
    TypeName: Number(row.TypeID) === 1 ? 'BreakDown' : 'Maintenance',
    ReasonID: row.ReasonID,
    Reason: row.Reason,
    SpentHours: row.SpentHours,
    workingMinutes: minutesOf(row),
    RMTypeID: row.RMTypeID ?? null,
    RMTypeName: withId(rmTypes, row.RMTypeID)?.Name ?? null,
    ReadingType: withId(readingTypes, row.ReadingID)?.Name ?? null,
    Reading: row.Reading ?? null,
    SubPartID: row.SubPartID ?? null,
    SubPartName: row.SubPartName ?? null,
  }));

/**
 * Shared by work and breakdown rows. They leave as unchanged, so a row that is posted back
 * untouched has no effect in merge. A ReadingID of 0 turns into null.
 */
const periodRow = ({ ID, FromTime, ToTime, ReadingID, Remarks }: Period) => ({
  ID,
  FromTime: `${FromTime}:00`,
  ToTime: `${ToTime}:00`,
  FromTimeForMobile: FromTime,
  ToTimeForMobile: ToTime,
  ReadingID: ReadingID || null,
  Remarks: Remarks ?? '',
  RowState: UNCHANGED,
});

/**
 * Both times are set on the same day in UTC, so no change of the clocks can distort the
 * difference: 08:05 to 12:10 gives 245. The period has to end on the day on which it starts, as an
 * earlier ToTime gives a negative number.
 */
const minutesOf = ({ FromTime, ToTime }: Period) =>
  (Date.parse(`2000-01-01T${ToTime}Z`) - Date.parse(`2000-01-01T${FromTime}Z`)) / 60_000;
