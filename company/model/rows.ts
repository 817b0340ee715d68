/** The row with this `ID`. One that was taken from an address is a text. */
export const withId = <Row extends { ID?: number }>(rows: Row[], id: unknown) =>
  id === null ? undefined : rows.find(({ ID }) => ID === Number(id));
