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
export const fingerprint = (row: object): string =>
  JSON.stringify(row, (_, value: unknown) => (isPlain(value) ? value : undefined));

/** By what a list knows a row, also when it comes back changed: its identifiers or, without any, all that it holds. */
export function identityOf(row: object): string {
  const { ProgramRowID, ID } = row as Partial<Record<'ProgramRowID' | 'ID', unknown>>;
  return ProgramRowID || ID ? JSON.stringify([ProgramRowID, ID]) : fingerprint(row);
}

const isPlain = (value: unknown) =>
  typeof value !== 'object' ||
  value === null ||
  Array.isArray(value) ||
  Object.getPrototypeOf(value) === Object.prototype;
