/*
 * Builds the lines of the profile page from the employee record and the leave rows. The functions
 * hold no state, so the page can call them anew whenever its loaders change.
 */
import { fullDate } from '../../shared/cards/format';
import { Cells, detailLine, lineUnlessEmpty } from '../../shared/cards/info-cells';

/**
 * Partial lets the page pass an empty object while no record is there.
 */
export type EmployeeRecord = Partial<
  Record<
    | 'JoinDate'
    | 'BirthDate'
    | 'PresentAddress1'
    | 'MobileNo1'
    | 'PermanentMobileNo'
    | 'MobileNo2'
    | 'PFNum'
    | 'UANNo'
    | 'ESINo'
    | 'BankAccountNo'
    | 'PANNo',
    string | null
  >
>;

export interface LeaveBalanceRow {
  LeaveName: string;
  Balance: number | null;
}

export const employeeDetails = (record: EmployeeRecord): Cells => [
  detailLine('Joining Date :', fullDate(record.JoinDate)),
  detailLine('Birth Date :', fullDate(record.BirthDate)),
  lineUnlessEmpty('Address :', record.PresentAddress1),
  record.MobileNo1 !== '' && detailLine('Permanent Mobile Number', record.PermanentMobileNo),
  lineUnlessEmpty('Alternate Mobile Number', record.MobileNo2),
];

export const accountDetails = (record: EmployeeRecord): Cells => [
  lineUnlessEmpty('PF Number', record.PFNum),
  lineUnlessEmpty('UAN No', record.UANNo),
  lineUnlessEmpty('ESIC Number', record.ESINo),
  lineUnlessEmpty('Bank Account Number', record.BankAccountNo),
  lineUnlessEmpty('PAN Number', record.PANNo),
];

/**
 * The name must equal LeaveName exactly to find its balance; the label is only shown. The order
 * here is the order on the page, and a leave under any other name is left out.
 */
const LEAVES = [
  { name: 'Casual Leave', label: 'Casual Leave :' },
  { name: 'Compoff', label: 'Comp- Off :' },
  { name: 'Carry Forward Leave', label: 'Carry Forward Leave :' },
  { name: 'Sick Leave', label: 'Sick Leave' },
  { name: 'Earned Leave', label: 'Earned Leave' },
];

/** A leave without a row stands at 0. Unknown balances are blank: zeros would read as "no leave left". */
export function leaveBalance(rows: LeaveBalanceRow[] | 'unknown'): Cells {
  if (rows === 'unknown') return LEAVES.map(({ label }) => detailLine(label, ''));
  // If a LeaveName occurs twice, the later row wins.
  const balances = new Map(rows.map((row) => [row.LeaveName, row.Balance]));
  // Asking has() keeps a row with a null balance apart from a missing row, which ?? 0 would merge.
  // Rows of Sick Leave 4 and Compoff null give 4 and null, and 0 for the other three.
  return LEAVES.map(({ name, label }) => detailLine(label, balances.has(name) ? balances.get(name) : 0));
}
