import { firstRow, table } from '../../core/reply';
import {
  LogBookBreakdownRow,
  LogBookHeader,
  LogBookReadingRow,
  LogBookWorkRow,
} from '../../services/log-book-records';

/** The server's page on which a user must hold a project to keep its log books. */
export const LOG_BOOK_PAGE = 'ManageOperatorLog.aspx';

/** The minutes that the times of a day and of its work rows offer. */
export const MINUTES = [0, 5, 10, 15, 20, 30, 40, 50, 59];

/** One machine's day, as the server has it. */
export interface LogBook {
  header: LogBookHeader;
  readings: LogBookReadingRow[];
  work: LogBookWorkRow[];
  breakdowns: LogBookBreakdownRow[];
}

/** A log book may lack a table of rows, but not its header. */
export function readLogBook(reply: unknown): LogBook | undefined {
  const header = firstRow<LogBookHeader>(table(reply));
  return (
    header && {
      header,
      readings: table(reply, 'Table1') ?? [],
      work: table(reply, 'Table2') ?? [],
      breakdowns: table(reply, 'Table3') ?? [],
    }
  );
}

/** A meter does not run backwards. A closing that was left empty counts as 0. */
export const closesBelowOpening = ({ Openning, Closing }: LogBookReadingRow) =>
  Number(Closing ?? 0) < Number(Openning);
