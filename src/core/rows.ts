import { sameId } from './reply';

/** The first row of each value of a member, in the order of the rows. */
export function firstOfEach<Row>(rows: Row[], member: keyof Row): Row[] {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const value = String(row[member]);
    return !seen.has(value) && seen.add(value);
  });
}

/** The row with this `ID`, be it a number or its text. */
export const withId = <Row extends { ID: unknown }>(rows: readonly Row[], id: unknown) =>
  rows.find(({ ID }) => sameId(ID, id));

/** The same for a row that was loaded twice. What a form has added to it, such as controls, doesn't count. */
export const fingerprint = (row: object, leftOut: string[] = []): string =>
  JSON.stringify(row, (name, value: unknown) =>
    isPlain(value) && !leftOut.includes(name) ? value : undefined,
  );

/** The server reckons these anew, at each call or each day, also where nobody has changed the record that they come with. */
const RECKONED = ['AvailableQuantity', 'PendingDays'];

/** Whether a decision on the one is a decision on the other. */
export const isUnchanged = (row: object, now: object) =>
  fingerprint(row, RECKONED) === fingerprint(now, RECKONED);

/** By what a list knows a row, also when it comes back changed: its identifiers or, without any, all that it holds. */
export function identityOf(row: object): string {
  const { ProgramRowID, ID, DetailID } = row as Partial<Record<'ProgramRowID' | 'ID' | 'DetailID', unknown>>;
  if (ProgramRowID || ID) return JSON.stringify([ProgramRowID, ID]);
  return DetailID ? JSON.stringify([DetailID]) : fingerprint(row);
}

const isPlain = (value: unknown) =>
  typeof value !== 'object' ||
  value === null ||
  Array.isArray(value) ||
  Object.getPrototypeOf(value) === Object.prototype;
