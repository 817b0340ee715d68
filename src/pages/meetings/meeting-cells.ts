/*
 * Turns meeting, agenda and task rows into labelled cells for the cards of the meeting screens.
 * The functions hold no state: each takes one row and gives back fresh cells. The calendar gets
 * the short entries, the detail cards the longer lists. Both functions that show a task's status
 * take its tone from one table, so a status looks alike on the calendar and in the list of given
 * tasks.
 */
import { Id } from '../../core/records';
import { sameId } from '../../core/reply';
import {
  AgendaItemRow,
  CreatedTaskRow,
  MeetingRow,
  MeetingTaskRow,
  TaskStatus,
} from '../../services/admin-service';
import { dateText, phrase } from '../../shared/cards/format';
import { Cell, Cells, detailLine } from '../../shared/cards/info-cells';

const STATUSES = [
  { code: TaskStatus.pending, word: 'Pending', tone: 'waiting' },
  { code: TaskStatus.completed, word: 'Completed', tone: 'good' },
] as const;

/**
 * A status outside the table gives undefined, which is why the callers read word and tone with
 * optional chaining.
 */
const statusOf = (value: Id | null) => STATUSES.find(({ code }) => sameId(code, value));

export const meetingEntry = (row: MeetingRow): Cells => [
  detailLine('Meeting Name :', phrase`${row.MeetingType} - ${row.DepartmentProjectOther}`),
];

/**
 * The pill's text comes with the row, only its tone is looked up by StatusID. A status unknown to
 * the table therefore still shows its text, without a tone.
 */
export const taskEntry = (row: MeetingTaskRow): Cells => [
  detailLine('Task Description :', row.Description),
  { ...detailLine('Status :', row.Status), as: 'pill', tone: statusOf(row.StatusID)?.tone },
];

export const meetingLines = (row: MeetingRow): Cells => [
  detailLine('Meeting Type :', row.MeetingType),
  detailLine('Meeting Name :', row.DepartmentProjectOther),
  detailLine('Meeting Time :', row.StartTime),
  detailLine('Location :', row.Location),
  detailLine('Meeting Status :', row.MeetingStatus),
  detailLine('Meeting Subject :', row.Subject),
  detailLine('Meeting Responsible User :', row.ResponsibleUserName),
  detailLine('Meeting Creater :', row.Creater),
  detailLine('Meeting Participant Name :', row.ParticipantName),
];

export const agendaLine = (row: AgendaItemRow): Cell => detailLine('Meeting Agenda :', row.Description);

export const taskLines = (row: MeetingTaskRow): Cells => [
  detailLine('Meeting Type :', row.MeetingType),
  detailLine('Meeting Name :', row.DepartmentProjectOther),
  detailLine('Agenda :', row.Agenda),
  detailLine('Discussion :', row.Discussion),
  detailLine('Task :', row.Description),
];

/**
 * Here row.Status holds the code, not a text as in MeetingTaskRow, so the word is looked up too:
 * TaskStatus.completed becomes 'Completed' with the tone 'good'.
 */
export function createdTaskCard(row: CreatedTaskRow): Cells {
  const status = statusOf(row.Status);
  return [
    detailLine('Description :', row.Description),
    detailLine('Target Date :', dateText(row.TargetDate, 'dd/MM/y')),
    { ...detailLine('Task Status :', status?.word), as: 'pill', tone: status?.tone },
  ];
}
