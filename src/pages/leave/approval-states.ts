import {
  APPORVAL_STATUSID,
  AWAITINGAPPORVAL_STATUSID,
  DISAPPORVAL_STATUSID,
} from '../../constants/identifiers';

/** What a report can be narrowed to. */
export const APPROVAL_STATES = [
  { value: 0, label: 'All' },
  { value: AWAITINGAPPORVAL_STATUSID, label: 'Awaiting Approval' },
  { value: APPORVAL_STATUSID, label: 'Approved' },
  { value: DISAPPORVAL_STATUSID, label: 'Disapproved' },
];
