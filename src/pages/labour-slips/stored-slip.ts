import { dataSet, sameId, table } from '../../core/reply';
import { StoredSlip, StoredSlipDetailRow } from '../../services/labour-slip-records';
import { withMinutes, workedHours } from './man-hours';

export const DRAFT_STATE = 1;

export const isDraft = ({ StateID }: StoredSlip) => sameId(StateID, DRAFT_STATE);

/** A data set without its table is a slip without rows; anything else is no answer. */
export const storedRows = (reply: unknown) =>
  dataSet(reply) &&
  (table<StoredSlipDetailRow>(reply) ?? []).map((row) => ({
    ...row,
    LunchHour: withMinutes(row.LunchHour),
    WorkingHours: workedHours(row),
  }));
