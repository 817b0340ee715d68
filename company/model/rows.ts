/** The row with this `ID`. One that was taken from an address is a text. */
export const withId = <Row extends { ID?: number }>(rows: Row[], id: unknown) =>
  id === null ? undefined : rows.find(({ ID }) => ID === Number(id));

/** What a posted row of a list says of itself. */
export const [UNCHANGED, ADDED, DELETED, CHANGED] = [1, 2, 3, 4];

/** The posted rows in one state, which some records spell `Rowstate`. */
export const inState = <Row extends object>(posted: Row[], state: number) =>
  posted.filter((row: { RowState?: number; Rowstate?: number }) => (row.RowState ?? row.Rowstate) === state);
