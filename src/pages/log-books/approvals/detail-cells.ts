/*
 * Turns the records of a log book into labelled cells for display: one function for its header and
 * one for each kind of row. They are pure functions without shared state, so they can be called
 * again whenever the data changes. The choice of helper decides what becomes of a missing value,
 * so swapping one for another can make a line appear or vanish.
 */
import { Flag } from '../../../core/records';
import { isOne, isZero } from '../../../core/reply';
import {
  LogBookBreakdownRow,
  LogBookHeader,
  LogBookReadingRow,
  LogBookWorkRow,
} from '../../../services/log-book-records';
import { fullDate } from '../../../shared/cards/format';
import { Cells, detailLine, lineIfPresent, lineUnlessEmpty } from '../../../shared/cards/info-cells';

/**
 * Without an argument the header is taken as empty, so the labels can stand before the log book
 * has loaded; the default covers undefined, not null. Each operator's line depends on the id, not
 * the name: an operator with an id but no name keeps the line, and even an id of 0 does.
 */
export const headerCells = (header: Partial<LogBookHeader> = {}): Cells => [
  detailLine('Project Name :', header.ProjectName),
  detailLine('LogBook Code :', header.LogBookCode),
  detailLine('LogBook Date :', fullDate(header.LogBookDate)),
  detailLine('Equipment Category :', header.CategoryName),
  detailLine('Equipment Name :', header.EquipmentName),
  { label: 'Start Time :', text: header.StartTimeForMobile },
  { label: 'End Time :', text: header.EndTimeForMobile },
  { label: 'Lunch Hours :', text: header.LunchHours },
  { label: 'Idle Hours :', text: header.IdleHours },
  header.OperatorID != null && detailLine('Operator Name(Day Shift) :', header.OperatorName),
  header.OperatorID2 != null && detailLine('Operator Name(Night Shift) :', header.OperatorName2),
  detailLine('No Work Done :', yesOrNo(header.IsNoWorkDone)),
];

/**
 * The tone is added after the spread so that it wins over one from `detailLine`; it makes the
 * first line the row's title.
 */
export const readingCells = (row: LogBookReadingRow): Cells => [
  { ...detailLine('Reading :', row.Name), tone: 'strong' },
  detailLine('Opening :', row.Openning),
  detailLine('Closing :', row.Closing),
  lineUnlessEmpty('Description :', row.Remarks),
];

export const workCells = (row: LogBookWorkRow): Cells => [
  { ...detailLine(' Work Description :', row.Description), tone: 'strong' },
  detailLine('From Time :', row.FromTimeForMobile),
  detailLine('To Time :', row.ToTimeForMobile),
  detailLine('Working Hours :', row.WorkDownHours),
  detailLine('Output :', row.MachineOutput),
  lineIfPresent('UOM :', row.UOMShortName),
  detailLine('Project Name :', row.ProjectName),
  lineUnlessEmpty('Description :', row.Remarks),
];

export const breakdownCells = (row: LogBookBreakdownRow): Cells => [
  { ...detailLine('Type :', row.TypeName), tone: 'strong' },
  detailLine('Reason :', row.Reason),
  { label: 'From Time:', text: row.FromTimeForMobile },
  { label: 'To Time:', text: row.ToTimeForMobile },
  detailLine('Hours Spent:', row.SpentHours),
  detailLine('ReadingType:', row.ReadingType),
  detailLine('Reading:', row.Reading),
  lineIfPresent('RMType:', row.RMTypeName),
  lineUnlessEmpty('Description:', row.Remarks),
  lineIfPresent('SubPartName:', row.SubPartName),
];

/**
 * Has three outcomes: a flag that is neither one nor zero gives an empty text, so an unknown value
 * is not passed off as 'No'.
 */
const yesOrNo = (flag: Flag | null | undefined) => (isOne(flag) ? 'Yes ' : isZero(flag) ? 'No ' : '');
