import { sameId } from './reply';

// The `RowState` of a posted row tells the server what to do with it.
export const ADDED_ROW = 2;
export const DELETED_ROW = 3;
/** The server has the row, and takes what is posted in its place. */
export const STORED_ROW = 4;

export const isDeleted = (row: { RowState?: unknown }) => sameId(row.RowState, DELETED_ROW);
