import { DATA_NOT_FOUND } from '../../constants/texts/common';
import { LoadSettings } from '../../core/loadable';
import { isNothing, table, textOf } from '../../core/reply';

/**
 * How the data set of a dashboard is loaded. The server may say that it has none with an error status, too; a
 * table without rows is data all the same.
 */
export const dashboardData = <Row, Query extends unknown[] = []>(
  overlay: string,
  request: (...query: Query) => Promise<unknown>,
): LoadSettings<{ rows: Row[] }, Query> => ({
  fetch: async (...query) => {
    const reply = await request(...query);
    return textOf(reply) === DATA_NOT_FOUND ? null : reply;
  },
  read: (reply) => {
    const rows = table<Row>(reply);
    return isNothing(reply) ? 'nothing there' : rows && { rows };
  },
  overlay,
  nothing: DATA_NOT_FOUND,
});
