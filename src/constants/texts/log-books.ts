// Overlays
export const LOADING_OPERATOR_LOG_BOOK = 'Please Wait.. Loading Operator Log Books';
export const LOADING_TRANSACTION = 'Please Wait.. Loading Transaction';
export const SAVING_OPERATOR_LOG_BOOK = 'Please Wait..Saving Operator Log Book';
export const UPDATING_OPERATOR_LOG_BOOK = 'Please Wait..Updating Operator Log Book';

// Toasts
export const CLOSING_LESS_THAN_OPENING = 'Closing Reading must be greater than Opening Reading';
export const FILL_ALL_FIELDS = 'Please fill all the necessary fields';
/**
 * Zero is not negative, so a log book without idle time lies outside this message; a result such
 * as -1 falls under it.
 */
export const NEGATIVE_IDLE_HOURS = 'Idle Hours cannot be negative.Enter Correct Details';
export const NO_OPERATOR_LOG_BOOK_FOUND = 'No Operator Log Books Found';
export const OPERATOR_LOG_UPDATED_SUCCESSFULLY = 'Operator Log Book Updated Successfully';
export const SELECT_EQUIPMENT_FIRST = 'Please select Equipment first.';
export const TIME_LESS_THAN_OVERALL_TIME = 'Time should be more than Work Description Time';
/**
 * Without a reply it is unknown whether the log book was stored. Sending the same one again shows
 * it: a date that is now refused means that the first attempt was saved, and the user submits that
 * one from the list. SLIP_UNANSWERED in labour-slips.ts follows the same plan, but there the
 * slip's number is what gets refused.
 */
export const LOG_BOOK_UNANSWERED =
  'No answer came. Please send it again. If its date is then refused, the log book is saved: submit it from "View Log Book".';
export const OPERATOR_LOG_SAVED_SUCCESSFULLY = 'Operator Log Book Saved Successfully';
/**
 * Concerns a clash with a different log book, whereas the two overlap messages below concern
 * descriptions of work and breakdown.
 */
export const READING_DATA_WITHIN_RANGE = 'Reading is within the range of another Log Book';
export const TIME_OVERLAPS_WITH_BD = 'Time overlaps with BreakDown Description Time';
/**
 * Differs from TIME_OVERLAPS_WITH_BD in the kind of entry it blames, so the right one of the two
 * tells the user which time to correct.
 */
export const TIME_OVERLAPS_WITH_WM = 'Time overlaps with Work Description Time';

// Alerts
export const DELETING_BD_DESCRIPTION = 'Are you sure to delete this BreakDown Description?';
export const DELETING_WORK_DESCRIPTION = 'Are you sure to delete this Work Description?';
export const SUBMIT_LOG_BOOK = 'Are you sure to submit Operator Log Book?';
export const OPERATOR_LOGBOOK = 'Operator Log Book';
