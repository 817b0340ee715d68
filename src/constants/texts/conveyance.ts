// Overlays
export const EMP_CONFIRMATION_APPROVAL = 'Loading Employee Confirmation Approvals...';
export const LOADING_CONVEYANCE_APPROVALS = 'Loading Conveyance Approvals..';
export const SAVING_CONVEYANCE = 'Please Wait.. Saving Conveyance';
export const UPDATING_CONVEYANCE = 'Please Wait.. Updating Conveyance';
export const APPLYING_COVEYANCE = 'Please Wait.. Applying Conveyance';
export const APPROVING_CONVEYANCE = 'Approving Conveyance.. Please Wait..';
export const PREVIOUSONCONVEYANCE_LOADER = 'Loading Previous Conveyance...';
/**
 * Same text as SAVING_CONVEYANCE above. Names are case-sensitive, so these are two exports, and
 * new wording must go into both.
 */
export const SAVING_Conveyance = 'Please Wait.. Saving Conveyance';

// Toasts
export const CONVEYANCE = 'Conveyance Approved Successfully';
/**
 * CONVEYANCE_DETAILS_NOT_UPDATED below repeats this text under a name that differs only in case.
 */
export const Conveyance_DETAILS_NOT_UPDATED = 'Conveyance Details Not Updated';
/**
 * Asks to select, for projects picked from a list; CONVEYANCE_TEXTBOX below asks to enter, for
 * projects typed in.
 */
export const CONVEYANCE_DROPDOWN = 'Please Select FromProject and ToProject';
export const CONVEYANCE_EXTRAKM = 'Please Enter Extra KM';
export const CONVEYANCE_SAME_PROJECTS = 'From Project and ToProject cannot be same !!';
export const CONVEYANCE_TEXTBOX = 'Please Enter FromProject and ToProject';
export const DISAPPROVEDACONVEYANCE = 'Disapproved Conveyance successfullly';
export const NO_CONVEYANCE_APPROVAL = 'No Conveyance Approval Found..!!';
export const NO_CONVEYANCE_FOUND = 'No Conveyance Records Found';
export const NO_EMP_CONFIRMATION_MESSAGE = 'No Employee Confirmation Approvals Found';
export const CONVEYANCE_APPLIED = 'Conveyance Applied Successfully';
export const CONVEYANCE_DETAILS_NOT_SAVED = 'Conveyance Details Not Saved';
export const CONVEYANCE_DETAILS_NOT_UPDATED = 'Conveyance Details Not Updated';
/**
 * Not the same wording as NO_CONVEYANCE_APPROVAL above, which has the singular and ends in '..!!'.
 */
export const NO_CONVEYANCE_APPORVAL_MESSAGE = 'No Conveyance Approvals Found';

// Alerts
export const SUBMIT_Conveyance_HEAD = 'Submit Conveyance';
/**
 * The _HEAD texts are titles; UPDATE_CONVEYANCE, in capitals throughout, is the question for this
 * one.
 */
export const UPDATE_Conveyance_HEAD = 'Update Conveyance';
export const SUBMIT_CONVEYANCE = 'Are you sure to submit Conveyance?';
export const UPDATE_CONVEYANCE = 'Are you sure to update Conveyance?';
export const DRAFT_Conveyance_HEAD = 'Draft Conveyance';
/**
 * Equal in text to SUBMIT_Conveyance_HEAD, so keep the two in step.
 */
export const SUBMIT_CONVEYANCE_HEAD = 'Submit Conveyance';
