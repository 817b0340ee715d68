/*
 * Turns an IT service request row into the lists of cells that the request screens show. One
 * builder makes the full set of named cells from a row, and the exported functions take what they
 * need from it, in their own order. Icons, widths and tones are therefore changed in one place,
 * while a screen that wants something different spreads the cell into a copy. Entries that depend
 * on a value leave a falsy item in the list instead of a cell.
 */
import { ITServiceRequestRow } from '../../services/it-service-request-service';
import { dateText } from '../../shared/cards/format';
import { Cell, Cells, detailLine, lineIfPresent } from '../../shared/cards/info-cells';

/**
 * A status without an entry, such as 'OPEN' or null, yields undefined, so its pill carries no
 * tone.
 */
const TONES = new Map<string | null, Cell['tone']>([
  ['PENDING', 'waiting'],
  ['COMPLETED', 'good'],
]);

/** Each screen picks from these in its own order. */
const cellsOf = (row: ITServiceRequestRow) =>
  ({
    project: { width: 12, icon: 'home', text: row.ProjectName, tone: 'strong' },
    code: { icon: 'barcode', text: row.RequestCode, tone: 'strong' },
    date: { icon: 'calendar', text: dateText(row.RequestDate) },
    type: { icon: 'list', text: row.RequestTypeName },
    group: { icon: 'build', text: row.ServiceGroupName },
    category: { icon: 'file-tray', text: row.PrimaryCategoryName },
    subCategory: { icon: 'file-tray', text: row.SubCategoryName },
    subject: { width: 12, icon: 'create', text: row.Subject },
    description: { width: 12, icon: 'clipboard', text: row.Description },
    status: { as: 'pill', text: row.Status, tone: TONES.get(row.Status) },
    creator: detailLine('Created By :', row.Creator),
    assignee: detailLine('Assigned To :', row.AssignedTo),
  }) satisfies Record<string, Cell>;

/**
 * The subject is narrowed from 12 to 6 in a copy, for this list alone; the other cards keep the
 * full width.
 */
export function listCard(row: ITServiceRequestRow): Cells {
  const { code, date, type, group, category, subCategory, subject, status, creator, assignee } = cellsOf(row);
  return [
    code,
    date,
    type,
    group,
    category,
    subCategory,
    { ...subject, width: 6 },
    status,
    creator,
    assignee,
  ];
}

/** Its section tells the status. */
export function dashboardCard(row: ITServiceRequestRow): Cells {
  const { code, date, type, group, category, subCategory, subject, creator, assignee } = cellsOf(row);
  return [code, date, type, group, category, subCategory, subject, creator, assignee];
}

/**
 * Without a second argument, a null or missing description puts false in the place of its cell.
 * Passing true keeps the cell even when there is no text.
 */
export function requestDetails(row: ITServiceRequestRow, hasDescription = !!row.Description): Cells {
  const { project, date, code, type, group, category, subCategory, subject, description, creator, assignee } =
    cellsOf(row);
  return [
    project,
    date,
    code,
    type,
    group,
    category,
    subCategory,
    subject,
    hasDescription && description,
    creator,
    assignee,
  ];
}

/**
 * The status cell is the one cell that requestDetails leaves out, so it is added at the end, as a
 * wide line with a label.
 */
export const requestWithStatus = (row: ITServiceRequestRow): Cells => [
  ...requestDetails(row, true),
  { ...cellsOf(row).status, width: 12, label: 'Status :' },
];

/**
 * The date is tested before formatting, so a request that is not closed yields false here and not
 * a label beside an empty date.
 */
export const closureLines = ({ ClosureRemarks, ClosureDate }: ITServiceRequestRow): Cells => [
  lineIfPresent('Closure Remarks :', ClosureRemarks),
  ClosureDate != null && detailLine('Closure Date :', dateText(ClosureDate)),
];
