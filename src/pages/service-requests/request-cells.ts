/*
 * Turns rows from the server into the cells that the cards and headers of the service request
 * screens show. Each exported function serves one kind of view and puts its cells in display
 * order. A missing field either drops its cell, by a false entry in the array, or leaves the cell
 * in place, depending on the helper used. The functions keep no state, so the screens can call
 * them from computed values.
 */
import {
  AssignedRequestRow,
  RepairHistoryRow,
  ServiceRequestRow,
} from '../../services/service-request-service';
import { dateText, FieldValue, phrase } from '../../shared/cards/format';
import { Cell, Cells, detailLine, lineIfPresent } from '../../shared/cards/info-cells';
import { IconName } from '../../shared/icons/icon-name';
import { RequestType, requestType } from './request-types';

/**
 * Tests for null and undefined alone; a plain truth test would also drop 0 and the empty text.
 */
const isPresent = (value: unknown) => value !== null && value !== undefined;

/** A cell that is left out where its field is missing; 0 and the empty text are shown. */
const ifPresent = (icon: IconName, text: FieldValue, look?: Cell) =>
  isPresent(text) && { icon, text, ...look };

/**
 * Shared by the cards and headers so that remarks look alike; without remarks the cell is left
 * out.
 */
const remarks = (text: FieldValue) => ifPresent('clipboard', text, { width: 12 });

/** A mechanic's screens name the two kinds of repair only. */
function repairType({ ServiceTypeID }: ServiceRequestRow): Cell | false {
  // An unknown type has no entry and gives false, as a supply does: type 2 shows "Maintenance",
  // type 4 shows nothing.
  const type = requestType(ServiceTypeID);
  return type?.is === 'repair' && { icon: 'list', text: type.name };
}

/**
 * The equipment and the remarks are dropped when missing; the other four cells stay in place even
 * if their text is empty.
 */
export const requestCard = (row: ServiceRequestRow): Cells => [
  { icon: 'barcode', text: row.RequestCode, tone: 'strong' },
  ifPresent('calendar', row.EquipmentName),
  { icon: 'pricetag', text: row.ProductName },
  { icon: 'list', text: row.TypeName },
  { icon: 'calendar', text: dateText(row.RequestDate) },
  remarks(row.Remarks),
];

/**
 * Every cell but the date can drop out, so the first one shown differs from row to row.
 */
export const assignedCard = (row: AssignedRequestRow): Cells => [
  ifPresent('barcode', row.EquipmentName, { tone: 'strong' }),
  ifPresent('calendar', row.EquipmentCode),
  ifPresent('create', row.RequestCode),
  ifPresent('pricetag', row.ProductName),
  repairType(row),
  { icon: 'calendar', text: dateText(row.AssignedDate) },
  remarks(row.Remarks),
];

/**
 * Much the same fields as `assignedCard`, but headed by the project, whose cell stays even without
 * a name.
 */
export const reportHeader = (row: AssignedRequestRow): Cells => [
  { icon: 'home', text: row.ProjectName, tone: 'strong' },
  ifPresent('build', row.EquipmentName),
  ifPresent('build', row.EquipmentCode),
  ifPresent('build', row.RequestCode),
  repairType(row),
  { icon: 'calendar', text: dateText(row.AssignedDate) },
  remarks(row.Remarks),
];

/**
 * One `CreatedDate` feeds two cells, day and time. The raw field is tested, so both appear or
 * vanish together, whatever the formatter makes of a missing date.
 */
export const assignmentHeader = (row: ServiceRequestRow): Cells => [
  ifPresent('home', row.ProjectName, { width: 12, tone: 'strong' }),
  ifPresent('construct', row.RequestCode, { width: 12 }),
  ifPresent('construct', row.EquipmentName, { width: 12 }),
  ifPresent('construct', row.ProductName, { width: 12 }),
  ifPresent('list', row.TypeName, { width: 12 }),
  isPresent(row.CreatedDate) && { icon: 'calendar', text: dateText(row.CreatedDate) },
  isPresent(row.CreatedDate) && { icon: 'time', text: dateText(row.CreatedDate, 'hh:mm') },
  remarks(row.Remarks),
  { width: 12, icon: 'person', text: row.CreatedBy1 },
];

export const detailsHeader = (row: ServiceRequestRow): Cells => [
  detailLine('Project Name :', row.ProjectName),
  detailLine('Request Code :', row.RequestCode),
  lineIfPresent('Equipment Name :', row.EquipmentName),
  lineIfPresent('Product Name :', row.ProductName),
  detailLine('Type Name :', row.TypeName),
  detailLine('Created Date :', dateText(row.CreatedDate, 'dd/MM/yy \u00a0 hh:mm')),
  lineIfPresent('Remarks :', row.Remarks),
  detailLine('Created By :', row.CreatedBy1),
  lineIfPresent('Repair Status :', row.RepairStatusName),
  lineIfPresent('Repair Date :', row.RepairDate, dateText(row.RepairDate)),
  lineIfPresent('Repair Duration :', row.RepairDuration, phrase`${row.RepairDuration} hours`),
  lineIfPresent('Required Date :', row.RequiredDate, dateText(row.RequiredDate)),
  lineIfPresent('Designation :', row.DesignationName),
  lineIfPresent('Equipment Category :', row.CategoryName),
  lineIfPresent('Numbers :', row.Numbers),
];

/**
 * The status is passed in because its source differs: a repair gives the `RepairType` of the row,
 * a supply a text such as "Machinery Given" for type 4, an unknown type undefined.
 */
const reportCells = (row: RepairHistoryRow, status: FieldValue): Cell[] => [
  { width: 12, icon: 'person', text: row.OperatorName, tone: 'strong' },
  { width: 12, icon: 'list', text: status },
  { icon: 'calendar', text: dateText(row.CreatedDate) },
  { icon: 'hourglass', text: phrase`${row.RepairDuration} hours` },
];

/**
 * Used for repairs alone. Both cells stay even when a time is missing, so the two labels keep
 * their places.
 */
const timeCells = (row: RepairHistoryRow): Cell[] => [
  { label: 'S.T -', text: row.StartTimeForMobile },
  { label: 'E.T -', text: row.EndTimeForMobile },
];

/** An earlier report, as the mechanic reads it. */
export const ownHistoryCard = (row: RepairHistoryRow): Cells => [
  ...reportCells(row, row.RepairType),
  ...timeCells(row),
  { width: 12, icon: 'clipboard', text: row.Remarks },
];

/** A report in the details, where a supply has neither a status nor times. */
export const historyCard = (row: RepairHistoryRow, type: RequestType | undefined): Cells =>
  type?.is === 'repair'
    ? [...reportCells(row, row.RepairType), ...timeCells(row), remarks(row.Remarks)]
    : [...reportCells(row, type && `${type.name} Given`), remarks(row.Remarks)];
