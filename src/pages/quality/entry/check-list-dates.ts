import { momentOf } from '../../../core/dates';
import { dateText } from '../../../shared/cards/format';

/** A picked day or a stored date as the UTC text that the server takes, on the same calendar day. */
export function utcText(date: string | null | undefined): string | null {
  const day = dateText(date, 'yyyy-MM-dd');
  return day ? momentOf(day, new Date(date!)) : null;
}

/** The end of a check list follows the work on it, and never moves back. */
export const latestOf = (dates: (string | null | undefined)[]): string | null =>
  dates.map(utcText).reduce((latest, date) => (date && date > (latest ?? '') ? date : latest), null);
