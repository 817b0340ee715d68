// Overlays
export const LOADINGDPRAPPROVALDETAIL = 'Loading Daily Progress Report Approval Detail...';
/**
 * Speaks of the list of approvals, while LOADINGDPRAPPROVALDETAIL speaks of a single one.
 */
export const LoadingDPRApprovals = 'Loading Daily Progress Report Approvals...';
export const LOADING_ACTIVITY_DETAILS = 'Loading Activity Details...';
export const LOADING_CYCLES = 'Loading Cycles...';
/**
 * The day is fixed in the text, so it fits a load of the previous day's figures and no other.
 */
export const LOADING_MANPOWER_DETAILS = 'Loading Yesterday ManPower Details';
export const UPDATING_ACTIVITY_DETAILS = 'Updating Activity Details...';

// Toasts
export const ACTIVITY_DETAILS_NOT_UPDATED = 'Activity Details Not Updated';
export const ACTIVITY_DETAILS_UPDATED = 'Activity Details Updated Successfully';
export const APPROVEDDPR = 'Daily Progress Approved Successfully';
export const DISAPPROVEDDPR = 'Disapproved Daily Progress Report successfullly';
export const LPS_DELAY_REMARKS = 'Please Enter Delay Remarks';
export const NO_PLANNIGAPPROVALS_FOUND = 'No Planning Approvals Found';
/**
 * RFI_NOT_FOUND in quality.ts has the same text as a literal of its own.
 */
export const NO_RECORDS_FOUND = 'No Records Found';
export const PLEASE_SELECT_MONTH = 'Please Select Month and Year';
export const PLEASE_SELECT_PROJECT = 'Please Select Project';
/**
 * As worded, equal dates are allowed: from 5 March to 5 March is a period of one day, from 6 March
 * to 5 March is refused.
 */
export const START_AFTER_END = 'Start Date cannot be Greater than End Date';
