/*
 * Fills a company with log books in different stages of approval. Two builders make the posted
 * form of a day, and add sends it through the same insert as a call from the app, then passes it
 * along a row of roles. The approval type is defined before the first log book is added, and the
 * days of a machine are added oldest first so that their readings run on.
 */
import { chainOfProject } from '../../model/approvals';
import { serverDay } from '../../model/clock';
import type { Company } from '../../model/company';
import type { Role } from '../../model/people';
import { insert, type Posted } from './book';

/**
 * Spread into the work and breakdown rows to mark them as new; the reading rows are posted without
 * it.
 */
const ADDED = { RowState: 2 };

/** A day of Tower Crane 1, from 08:00 to 18:00 with an hour for lunch. */
const craneDay = (daysAgo: number, opening: number): Posted => ({
  LogBookDate: serverDay(-daysAgo),
  ProjectID: 101,
  EquipmentID: 411,
  OperatorID: 601,
  OperatorID2: 604,
  StartTime: '08:00',
  EndTime: '18:00',
  LunchHours: '1',
  IdleHours: '1.15',
  readingCapturingDetails: [{ ReadingID: 1, Openning: opening, Closing: opening + 7 }],
  workDescriptionDetails: [
    {
      ...ADDED,
      FromTime: '08:00',
      ToTime: '12:30',
      WorkDownHours: '4.30',
      WorkDescriptionID: 11,
      ProjectID: 101,
      MachineOutput: 38.5,
      ReadingID: 41,
      Remarks: 'Tower A, 14th floor',
    },
    {
      ...ADDED,
      FromTime: '15:00',
      ToTime: '17:30',
      WorkDownHours: '2.30',
      WorkDescriptionID: 12,
      ProjectID: 102,
    },
  ],
  breakDownDetails: [
    {
      ...ADDED,
      FromTime: '14:00',
      ToTime: '14:45',
      SpentHours: '0.45',
      TypeID: 2,
      ReasonID: 83,
      Reason: 'Greasing',
      RMTypeID: 51,
      ReadingID: 1,
      Reading: opening + 4,
      SubPartID: 92,
      SubPartName: 'Gear box',
    },
  ],
});

/**
 * Starts from a crane day and overrides what differs, so the spread has to come first. Opening and
 * closing are the same number, as the machine did not run, and there is neither a second operator
 * nor a breakdown.
 */
const idleDay = (daysAgo: number, ProjectID: number, EquipmentID: number, hours: number): Posted => ({
  ...craneDay(daysAgo, hours),
  ProjectID,
  EquipmentID,
  OperatorID: 602,
  OperatorID2: null,
  IdleHours: '9.00',
  IsNoWorkDone: true,
  Remarks: 'Heavy rain',
  readingCapturingDetails: [{ ReadingID: 1, Openning: hours, Closing: hours }],
  breakDownDetails: [],
});

/** A log book in every state, and one that waits for its own creator. */
export function seedLogBooks(company: Company) {
  const { approvals, people } = company;
  const id = (role: Role) => people[role].user.UserID;
  /** Its creator writes it, and it goes from hand to hand; with the last one it waits. */
  const add = (day: Posted, creator: Role, ...approvers: Role[]) => {
    const { ProgramRowID } = insert(company, day, id(creator)).transaction;
    // Putting the creator in front shifts the list by one, so hands[step] is the person who passes
    // the log book on to approvers[step].
    const hands = [creator, ...approvers];
    // With an engineer and three approvers this runs three times: engineer to approver, approver
    // to secondApprover, secondApprover to thirdApprover. The last one receives the log book but
    // does not act on it here.
    approvers.forEach((to, step) => approvals.approve(ProgramRowID, id(hands[step]), 'null', id(to)));
    return ProgramRowID;
  };
  // The name has to equal the one that the call for pending approvals in log-books.ts asks for.
  approvals.define('Operator Logbook', { chain: chainOfProject });

  const approved = add(craneDay(6, 5120), 'engineer', 'approver', 'secondApprover', 'thirdApprover');
  // The last approver closes the chain: 0 stands where the ID of the next person would be.
  approvals.approve(approved, id('thirdApprover'), 'In order', 0);
  add(craneDay(5, 5127), 'engineer', 'approver');
  // Without approvers the loop in add does not run, and the log book stays as it was inserted. Its
  // opening of 5134 is the closing of the day before, 5127 + 7.
  add(craneDay(4, 5134), 'engineer');
  // Once disapproved, this log book no longer takes its day, so another one for machine 412 can be
  // written on that date.
  const disapproved = add(idleDay(5, 101, 412, 2310), 'engineer', 'approver');
  approvals.disapprove(disapproved, id('approver'), 'The pump worked at Tower B that day');
  add(idleDay(4, 102, 421, 3380), 'engineer', 'approver');
  // Creator and approver are the same role here, so the log book is passed from that person to
  // himself.
  add(idleDay(3, 101, 412, 2310), 'approver', 'approver');
}
