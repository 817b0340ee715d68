import { UserContext } from '../../core/records';
import { dataSet, sameId, table } from '../../core/reply';
import { StoredSlip, StoredSlipDetailRow } from '../../services/labour-slip-records';

export const DRAFT_STATE = 1;

export const isDraft = ({ StateID }: StoredSlip) => sameId(StateID, DRAFT_STATE);

/**
 * `CreatedBy` is an identifier in the list of a project, whose rows also have `OwnerName`, but a user name in the
 * approver's list.
 */
export const isCreator = (user: UserContext, slip: StoredSlip) =>
  'OwnerName' in slip || typeof slip.CreatedBy === 'number'
    ? sameId(slip.CreatedBy, user.UserID)
    : slip.CreatedBy === user.UserName;

/** A data set without its table is a slip without rows; anything else is no answer. */
export const storedRows = (reply: unknown) => dataSet(reply) && (table<StoredSlipDetailRow>(reply) ?? []);
