import { list, table } from '../../core/reply';

/** What a reply means to a list of pending items: its rows, that nothing is left, or, undefined, a failure. */
export type PendingRows<Row> = Row[] | 'nothing left' | undefined;

type Reader = <Row>(reply: unknown) => Row[] | undefined;

/** For a server that says with a text that nothing is left. No rows leave the list open. */
export const untilText =
  (read: Reader, text: string) =>
  <Row>(reply: unknown): PendingRows<Row> =>
    reply === text ? 'nothing left' : read<Row>(reply);

/** For a server that answers no rows when nothing is left: `untilEmpty(table)`. */
export const untilEmpty =
  (read: Reader) =>
  <Row>(reply: unknown): PendingRows<Row> => {
    const rows = read<Row>(reply);
    return rows?.length === 0 ? 'nothing left' : rows;
  };

export const rowsOfList = untilText(list, 'No records for approvals');
export const rowsOfTable = untilText(table, 'No records for approvals');
