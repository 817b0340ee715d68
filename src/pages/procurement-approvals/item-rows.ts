import { ERROR_MESSAGE } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { list, table } from '../../core/reply';

/** The items of a transaction, loaded under a text. Without any, something has gone wrong. */
export const itemRows = <Row>(overlay: string, fetch: () => Promise<unknown>, read: typeof list = table) =>
  loadable({ fetch, read: read<Row>, overlay, nothing: ERROR_MESSAGE });
