import { UserContext } from '../../core/records';
import { dataSet, sameId, table } from '../../core/reply';
import { StoredSlip, StoredSlipDetailRow } from '../../services/labour-slip-records';

export const DRAFT_STATE = 1;

export const isDraft = ({ StateID }: StoredSlip) => sameId(StateID, DRAFT_STATE);

/** The list of a project names the creator by identifier, with the name beside it; the approver's by user name. */
export const isCreator = (user: UserContext, slip: StoredSlip) =>
  'OwnerName' in slip || typeof slip.CreatedBy === 'number'
    ? sameId(slip.CreatedBy, user.UserID)
    : slip.CreatedBy === user.UserName;

/** A data set without its table is a slip without rows; anything else is no answer. */
export const storedRows = (reply: unknown) => dataSet(reply) && (table<StoredSlipDetailRow>(reply) ?? []);
