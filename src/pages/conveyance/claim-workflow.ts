/** Makes the list of pending claims load again. */
export const RELOAD_APPROVALS = 'loadConveyanceApprovals';

/** Of the push that tells an approver that a claim waits. */
export const PUSH_HEADING = 'New Conveyance Approval';
