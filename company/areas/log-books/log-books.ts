/*
 * Answers the calls that write, change, list and check operators' log books and that prepare the
 * readings of the next one. The handlers choose log books from logBooksOf and leave the storing
 * and the row shapes to ./book; path arguments are text, so they are turned into numbers first.
 * The insert, the duplicate check and the two look-ups of a previous log book go through
 * ofMachine, so they agree on which log books count. In the filtered list the project must match,
 * while 0 as creator or category lets every one through.
 */
import { calls } from '../../model/calls';
import type { Company } from '../../model/company';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { breakdownRows, dayOf, headerRow, insert, logBooksOf, readingRows, update, workRows } from './book';
import { machines, metersOf } from './look-ups';
import { seedLogBooks } from './seed';

const DUPLICATE = 'Log Book already exists for this Equipment on this Date';

/** Operators' log books, from the draft to their last approver. */
export const logBooks = calls(
  {
    'POST PlantMachinery/InsertOperatorLogBook/': ({ company, body }) =>
      isTaken(company, body.EquipmentID, body.LogBookDate)
        ? DUPLICATE
        : insert(company, body, body.UserID).transaction.ProgramRowID,
    'POST PlantMachinery/UpdateOperatorLogBook/': ({ company, body }) => {
      const logBook = find(company, body.ID);
      return logBook ? update(company, logBook, body).transaction.ProgramRowID : 'Log Book not found';
    },
    'GET PlantMachinery/GetFilteredOperatorLogBook/{projectId}/{creatorId}/{categoryId}': ({
      company,
      args,
    }) =>
      logBooksOf(company)
        .map((logBook) => headerRow(company, logBook))
        .filter(({ ProjectID }) => ProjectID === +args.projectId)
        .filter(({ CreatedBy }) => [0, CreatedBy].includes(+args.creatorId))
        .filter(({ EquipmentCategoryID }) => [0, EquipmentCategoryID].includes(+args.categoryId))
        .reverse(),
    'GET PlantMachinery/GetOperatorLogBookByID/{id}': ({ company, args }) => {
      const logBook = find(company, +args.id);
      if (!logBook) return table([]);
      // The header goes in Table, the readings in Table1, the work in Table2 and the breakdowns in
      // Table3; the caller tells the rows apart by these names alone.
      return {
        Table: [headerRow(company, logBook)],
        Table1: readingRows(logBook),
        Table2: workRows(company, logBook),
        Table3: breakdownRows(logBook),
      };
    },
    'GET PlantMachinery/CheckDuplicateLogBook/{equipmentId}/{date}': ({ company, args }) =>
      isTaken(company, +args.equipmentId, args.date) ? DUPLICATE : '',
    'GET PlantMachinery/GetPreviousOperatorLogBook/{equipmentId}/{projectId}': ({ company, args }) => {
      // ofMachine sorts by day, so the last element is the latest log book. For a machine without
      // any, at(-1) gives undefined and both tables go out empty.
      const previous = ofMachine(company, +args.equipmentId).at(-1);
      return {
        Table: previous ? [headerRow(company, previous)] : [],
        Table1: previous ? readingRows(previous) : [],
      };
    },
    'GET PlantMachinery/GetReadingByEquipmentIDforLogBook/{equipmentId}/{date}': ({ company, args }) => {
      const previous = ofMachine(company, +args.equipmentId).at(-1);
      const closings = previous ? readingRows(previous) : [];
      const machine = withId(machines, args.equipmentId);
      // One blank row for each meter of the machine, opened with the closing of its latest log
      // book. Machine 411 is seeded up to a closing of 5134 + 7 = 5141, so its next log book opens
      // at 5141. The ?? falls back to the machine's first reading when no closing is found, yet
      // keeps a closing of 0. An unknown machine has no meters and gets an empty list.
      return metersOf(+args.equipmentId).map(({ ID, Name }) => ({
        ID: 0,
        ReadingID: ID,
        Name,
        Openning: closings.find(({ ReadingID }) => ReadingID === ID)?.Closing ?? machine?.meters[ID],
        Closing: 0,
        Remarks: '',
      }));
    },
    'GET PlantMachinery/GetOperatorLogbookDataForApproval/{userId}': ({ company, args }) =>
      table(company.approvals.pending(args.userId, 'Operator Logbook')),
  },
  seedLogBooks,
);

/**
 * Compares strictly, so the ID must already be a number; an ID that matches nothing gives
 * undefined, which the callers check.
 */
const find = (company: Company, id: number) =>
  logBooksOf(company).find(({ transaction }) => transaction.ProgramRowID === id);

/** The log books of a machine that count, the latest day last: a disapproved day is written anew. */
const ofMachine = (company: Company, equipmentId: number) =>
  logBooksOf(company)
    .filter(({ day }) => day.EquipmentID === equipmentId)
    .filter(({ transaction }) => company.approvals.status(transaction) !== 'DisApproved')
    .sort((a, b) => dayOf(a).localeCompare(dayOf(b)));

/**
 * The date is compared as text and must have the very form that dayOf gives. A disapproved log
 * book does not take its day.
 */
const isTaken = (company: Company, equipmentId: number, date: string) =>
  ofMachine(company, equipmentId).some((logBook) => dayOf(logBook) === date);
