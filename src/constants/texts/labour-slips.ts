// Overlays
export const APPROVINGDLS = 'Approving Dept. Labour Slip.. Please Wait..';
export const DRAFTING_DLS = 'Please Wait.. Saving Labour Slip';
export const LOADINGDLSAPPROVALDETAIL = 'Loading Departmental Labour Slip Details...';
export const LoadingDLSTransaction = 'Loading Departmental Labour Slip...';
/**
 * Reads the same as DRAFTING_DLS but is a literal of its own, so the user cannot tell the two
 * waits apart, and rewording one leaves the other unchanged.
 */
export const SAVING_DLS = 'Please Wait.. Saving Labour Slip';
export const UPDATING_DLS = 'Please Wait.. Updating Labour Slip';
export const DISAPPROVINGDLS = 'Disapproving Dept. Labour Slip.. Please Wait..';

// Toasts
export const ADD_ONE_DETAIL = 'Please add at least One Detail';
export const APPROVEDDLS = 'Dept. Labour Slip Approved Successfully';
export const DISAPPROVEDDLS = 'Disapproved Dept. Labour Slip successfullly';
export const DLS_ADDED = 'Dept. Labour Slip Added Successfully';
export const DLS_DRAFT = 'Dept. Labour Slip Drafted Successfully';
export const DLS_DRAFT_UPDATE = 'Dept. Labour Slip Draft Updated Successfully';
export const DUPLICATESLIPNUMBER = 'Duplicate Slip Number Found. Please enter correct Slip Number';
export const FILE_UPLOAD_PARTY = 'Please Upload a Document related to Party';
export const NO_DLSAPPROVALS_FOUND = 'No Labour Slip Approvals Found';
/**
 * As worded, zero itself is refused: a total of 0 hours falls under this message, a total of 0.5
 * does not.
 */
export const NO_HOURS = 'Total Hours should be greater than 0';
export const SELECT_LOCATION = 'Please select a Location';
export const SELECT_PARTY = 'Please select a Party';
/**
 * A missing reply does not tell whether the slip was stored, so the text claims neither. Sending
 * again settles it: if the number is now refused, the first attempt had gone through and the user
 * goes on from the stored slip. The quoted "View Labour Slips" has to match what the user sees on
 * the screen, or the instruction leads nowhere.
 */
export const SLIP_UNANSWERED =
  'No answer came. Please send it again. If its number is then refused, the slip is saved: submit it from "View Labour Slips".';
/**
 * A different refusal from DUPLICATESLIPNUMBER: there the number is already taken, here it lies
 * outside the range, whether taken or not.
 */
export const SLIP_NOT_IN_RANGE = 'Slip Number is not in Slip Range';
/**
 * Same text as DLS_ADDED under a second name; both literals need the same edit to stay alike.
 */
export const DLSADDED = 'Dept. Labour Slip Added Successfully';
export const DLS_UPDATED = 'Dept. Labour Slip Updated Successfully';

// Alerts
export const DRAFT_DLS_HEAD = 'Draft DLS';
export const SUBMIT_DLS_HEAD = 'Submit DLS';
export const UPDATE_DLS_HEAD = 'Update DLS';
/**
 * The name without a suffix holds the question, and DRAFT_DLS_HEAD holds the short title. The
 * submit and update texts are paired in the same way.
 */
export const DRAFT_DLS = 'Are you sure to Draft Save Departmental Labour Slip?';
export const SUBMIT_DLS = 'Are you sure to submit Departmental Labour Slip?';
export const UPDATE_DLS = 'Are you sure to update Departmental Labour Slip?';

// Labels
export const ISSUE_SLIP_RANGE = 'Select Issue Slip Range';
export const SLIP_NUMBER = 'Slip Number';
export const SLIP_DATE = 'Slip Date';
export const NEW_PARTY = 'New Party';
export const PARTY_NAME = 'Party Name';
