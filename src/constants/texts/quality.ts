// Overlays
export const APPROVING_RFI = 'Please Wait.. Approving Quality Check List';
export const LoadingQCApprovals = 'Loading Quality Checklist Approvals...';
export const LOADING_CHECKLIST = 'Loading Quality Check List';
export const LOADING_QUALITY_CHECKLIST = 'Loading Quality Checklist. Please Waiting..';
export const LOAD_PARAMETERS = 'Loading Parameters for Checklist. Please Wait..';
export const SAVING_QC = 'Please Wait.. Saving Quality Checklist';
/**
 * Three similar names play different parts: this one tells of a submission in progress,
 * SUBMIT_QUALITY_CHECKLIST_MSG is a short title, and SUBMIT_QC asks the user to confirm.
 */
export const SUBMIT_QUALITY_CHECKLIST = 'Submitting Quality Check List';
export const DISAPPROVINGQC = 'Disapproving Quality Checklist.. Please Wait..';

// Toasts
export const DISAPPROVEDQC = 'Quality Checklist disapproved successfullly';
/**
 * Both "YES" and "NA" settle a point, so a point that does not apply need not hold the checklist
 * up. The quoted words have to match the choices on the screen.
 */
export const MARK_ALL_POINTS_YES = 'Please mark all the points as "YES" or "NA" first';
export const NO_CHECKPOINTS_FOUND = 'No Check Points found for this Activity';
export const RFI_APPROVED_SUCCESSFULLY = 'Quality Check List Slip has been approved successfully';
export const RFI_NOT_FOUND = 'No Records Found';
export const RFI_SUBMITTED_SUCCESSFULLY = 'Quality Check List Slip has been approved successfully';

// Alerts
export const SUBMIT_QUALITY_CHECKLIST_MSG = 'Submit Quality CheckList';
/**
 * Its first half states that every point is checked, so it is true only once MARK_ALL_POINTS_YES
 * no longer applies.
 */
export const SEND_RFI_FOR_APPROVAL =
  'Great!! You have checked all points, Do you want to send this Quality Checklist for further approval ?';
export const SUBMIT_QC = 'Are you sure to submit Quality Checklist?';

// Buttons
export const SAVE_FOR_LATER = 'Save for Later';
/**
 * The counterpart of SAVE_FOR_LATER: this one hands the checklist on, the other keeps it for
 * further work.
 */
export const SEND_FOR_APPROVAL = 'Send for Approval';
