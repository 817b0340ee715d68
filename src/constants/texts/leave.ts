// Overlays
export const APPLYING_LEAVE = 'Please Wait..Applying Leave..';
export const APPROVING_LEAVE = 'Approving Leave...';
export const APPROVING_MISS_PUNCH = 'Approving Miss Punch...';
export const APPROVING_ONDUTY = 'Approving On Duty...';
export const DISAPPROVING_LEAVE = 'Disapproving Leave...';
export const FETCHING_LEAVES = 'Getting Leaves Report';
export const FETCHING_MISS_PUNCH = 'Getting Miss Punch Report';
export const LOADINGONDUTY = 'Loading On Duty...';
export const LOADING_LEAVE_APPROVALS = 'Loading Leave Approvals...';
export const LOADING_MISSPUNCHES = 'Loading Miss Punches...';
export const LOADING_MISS_PUNCH_APPROVALS = 'Loading Miss Punch Approvals...';
export const LOADING_MISS_PUNCH_REPORT = 'Loading Miss Punch Report...';
export const LOADING_ON_DUTY_APPROVALS = 'Loading On Duty Approvals...';
export const MISSPUNCH_LOADER = 'Applying Miss Punch...';
export const ONDUTYReport_LOADER = 'Checking On Duty...';
export const ONDUTY_LOADER = 'Loading Applying On Duty...';
export const PREVIOUSONDUTY_LOADER = 'Loading Previous Applying On Duty...';
export const GetMissPunch_LOADER = 'Getting Miss Punch...';
/**
 * Same text as LOADING_MISS_PUNCH_APPROVALS, kept as a separate literal, so a change of wording
 * has to be made in both.
 */
export const MissPunchApproval_LOADER = 'Loading Miss Punch Approvals...';
export const LOADING_ON_DUTY_REPORT = 'Loading On Duty Report...';

// Toasts
export const DISAPPROVED_LEAVE = 'Leave Disapproved';
/**
 * As worded, a balance that equals the total is enough: 3 days left for a leave of 3 days is not
 * less, 3 left for 4 days is. The way out it offers is another leave type, not a shorter leave.
 */
export const LESSLEAVEBALANCE =
  'Your leave type balance is less than total days.Please choose another Leave Type.';
export const MISSPUNCH_APPLIED = 'Miss Punch Applied Successfully';
export const NO_LEAVES = 'No Leaves Found';
export const NO_ONDUTY = 'No OnDuty Found';
/**
 * Differs from NO_ONDUTY in its wording, so replacing one by the other is visible to the user.
 */
export const NO_ONDUTY_FOUND = 'No On Duty Records Found';
export const ONDUTY_APPLIED = 'On Duty Applied Successfully';
/**
 * The two ends of the period have an order of entry: this text sends the user back to the first
 * one.
 */
export const ENTER_FROM_DATE_FIRST = 'Please Enter From Date First..';
export const GREATER_THAN_15_DAYS = 'You can select a span of more than 15 days';
export const NOTIFICATIONFORAPPLYLEAVE = 'Leave Applied Successfully';

// Alerts
export const LEAVE_POLICY = 'Leave Policy';
/**
 * Ends in a question, so the alert that shows it needs one answer for changing the leave to LWP
 * and one for keeping it. The limit is worded as more than 12 days: 12 days stay below it, 13
 * exceed it. The number is part of the text and does not follow a limit that is changed elsewhere.
 */
export const LEAVE_POLICY_LWP =
  'As per Leave Policy, Leaves more than 12 days would be consider as LWP. Do you want to change Leave as LWP?';
export const MISSPUNCH = 'Miss Punch';
