import { sameDayInUtc } from '../../../core/dates';

/** The end of a check list follows the work on it, and never moves back. */
export const latestOf = (dates: (string | null | undefined)[]): string | null =>
  dates.map(sameDayInUtc).reduce((latest, date) => (date && date > (latest ?? '') ? date : latest), null);
