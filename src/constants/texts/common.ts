// Overlays
export const APPROVING_DLS = 'Please Wait.. Approving Labour Slip';
/**
 * Names in this file must not recur in another file that index.ts re-exports: with two export *
 * lines giving the same name, TypeScript reports an error.
 */
export const DISAPPROVINGDPR = 'Disapproving Daily Progress Report.. Please Wait..';
export const GETTING_APPROVERS = 'Getting Approvers';
export const LoadingAnnoncmentNews = 'Loading Announcement/News...';
export const LOADINGAPPROVALS = 'Loading Approvals...';
export const LOADINGAUDITTRAIL = 'Loading Audit Trail Approvals...';
export const LoadingDLSApprovals = 'Loading Daily Labour Slip Approvals...';
export const LOADINGDLSTRANSACTIONFORM = 'Loading Departmental Labour Slip Form...';
export const LoadingMIApprovals = 'Loading Material Indent Approvals...';
export const LOADING_ATTENDANCE = 'Loading Attendance...';
export const LOADING_DATA = 'Please Wait... Loading Data..';
export const LOADING_PROJECTS = 'Loading Projects';
export const LOADING_SERVICE_REQUESTS = 'Please Wait.. Getting Service Requests..';
export const LOADING_SUGGESTIONS = 'Loading Suggestions...';
/**
 * Several general waiting texts stand side by side, such as LOADING_DATA, PLEASE_WAIT and LOADING.
 * They differ in wording, so swapping one for another changes what the user reads.
 */
export const LOADING_WAIT = 'Loading Please Wait..';
export const LOGGING_OUT = 'Please Wait Logging Out..';
export const PLEASE_WAIT = 'Please Wait..';
export const PRODUCT_DETAILS = 'Loading Product Details';
export const UPLOADING = 'Uploading... Please Wait..';
export const LOADING = 'Loading...';
export const LOADING_SEARCH_RESULT = 'Loading Search Result...';
export const FETCHING_PROJECTS = 'Getting Projects';
export const UPLOADING_DOCUMENT = 'Uploading Document... Please Wait..';

// Toasts
export const ADD_ATLEAST_ONE_ITEM = 'Please add at least One Item';
export const ALREADY_ADDED = 'Already Added';
export const DATA_NOT_FOUND = 'Data Not Found.';
export const END_TIME_LESS_THAN_START_TIME = 'End Time cannot be smaller than Start Time';
export const ERROR_MESSAGE = 'Something Went Wrong';
export const TRY_AGAIN = 'Tap to load again';
export const CHOOSE_SUGGESTION = 'Please choose one of the suggestions';
export const MAY_BE_OLD = 'This may be out of date';
export const FILL_ABOVE_FIRST = 'Please fill in the fields above first';
export const ERROR_WHILE_SAVING_FILE = 'Error while storing file.';
export const FILE_UPLOADED_SUCCESSFULLY = 'File Uploaded Successfully';
export const ITEM_ALREADY_ADDED = 'You have already added this Item';
export const LARGER_FROM_DATE = 'From Date cannot be greater than To Date';
/**
 * The second character of this name is the digit zero, not the letter O as in the names that
 * follow. Searching for NO_ won't find it.
 */
export const N0_WO_APPROVAL_FOUND = 'No Work Order Approval Found';
export const NO_DATA = 'No Data Found';
/**
 * The spelling APPORVAL is part of the name and recurs in others here, so imports must match it
 * letter for letter.
 */
export const NO_LEAVE_APPORVAL_MESSAGE = 'No Leave Approvals Found';
export const NO_MIAPPROVALS_FOUND = 'No Material Indent Approvals Found';
export const NO_MISSMATCH_MESSAGE = 'No Leave MissMatch Found';
export const NO_MISSPUNCH = 'No Miss Punch Found';
export const NO_MISSPUNCH_APPORVAL_MESSAGE = 'No Miss Punch Approvals Found';
export const NO_ONDUTY_APPORVAL_MESSAGE = 'No On Duty Approvals Found';
export const NO_PBAPPROVALS_FOUND = 'No Purchase Bill Approvals Found';
export const NO_POAPPROVALS_FOUND = 'No Purchase Order Approvals Found';
export const NO_RFI_FOUND = 'No Quality Check List Approval Found';
export const NO_SERVICE_REQUEST_FOUND = 'No Service Request Found';
export const PLEASE_UPLOAD_ALL_FILES = 'Please upload all the files first.';
export const PLEASE_UPLOAD_ALL_IMAGES = 'Please upload all the Images First!';
/**
 * Differs from ENTER_REMARKS below only in the capital R of the text; a change of wording has to
 * be made in both.
 */
export const REMARKS_TOASTER = 'Please enter remarks';
export const TAKEREFERENCE = 'Reference Applied Successfully';
export const CHANGED_MEANWHILE = 'This has been changed since you opened it. Please look at it again.';
export const NO_LONGER_LISTED = 'This is no longer in the list.';
export const CHECK_INTERNET = 'Please check your Internet Connection';
export const ENTER_REMARKS = 'Please enter Remarks';
/**
 * The three is only words here. Whatever code limits the number of images must agree with it.
 */
export const MAX_THREE_IMAGES = 'You can upload maximum three Images';
export const NO_APPROVAL_FOUND = 'No Approvals Found';
export const NO_RESULT_FOUND = 'No Result Found';
export const WORKFLOW_NOT_DEFINED = 'Approval Workflow is not defined';

// Alerts
export const DELETE_DOCUMENT = 'Delete Document';
export const DELETE_DOCUMENT_ALERT_MSG = 'Are you sure you want to delete this document?';
export const DELETE_IMAGE = 'Delete Image';
export const DELETE_ITEM = 'Delete Item';
export const NEXT_APPROVER = 'Next Approver';
export const SELECT_IMAGE_SOURCE = 'Select Image source';
export const SELECT_REFERRER = 'Select Referrer';
export const SUBMIT_SERVICE_REQUEST = 'Submit Service Request';
export const DELETE_IMAGE_ALERT_MSG = 'Are you sure delete this Image?';
/**
 * Close to DELETING_ITEM below, which asks the same in slightly different words; each is a
 * constant of its own.
 */
export const DELETE_ITEM_PROMPT = 'Are you sure delete this item?';
export const DELETING_ITEM = 'Are you sure to delete this Item?';
export const SELECT_NEXT_APPROVER = 'Select Next Approver';
export const SUBMIT_SR = 'Are you sure to submit Service Request?';

// Buttons
export const CANCEL = 'Cancel';
export const LOAD_FROM_LIBRARY = 'Load from Library';
export const OK = 'Ok';
export const SUBMIT = 'Submit';
export const USE_CAMERA = 'Use Camera';

// Labels
export const SELECT_PROJECT = 'Select Project';
export const REMARKS = 'Remarks';

/**
 * Kept as a group, so its keys live apart from the plain constants of this file.
 */
export const ACTIVITY_PLANNING_MILESTONE = {
  TRY_REMOVE_FILTERS: 'Try Removing All Filters',
  LOADING_ACTIVITIES: 'Loading Activities',
} as const;

// Nobody knows whether the server has done what was sent. Each says what is right in either case.
export const NO_ANSWER = 'No answer came. Please look whether it was saved before you send it again.';
/**
 * For sending that creates something new each time: a repeat after a lost answer can leave two of
 * it, so the user is warned and not simply told to try again.
 */
export const MAY_BE_TWICE =
  'No answer came. It may have been saved: if you send it again, it may be there twice.';
/**
 * For work in two steps, saving and then handing on. The first may have succeeded without the
 * second, so sending again is the right advice.
 */
export const SEND_AGAIN = 'No answer came. Please send it again: it may be saved, but not handed on yet.';
/** For a stored record, which is the same however often it is changed so. */
export const SEND_CHANGE_AGAIN = 'No answer came. Please send it again.';
/** The same where rows or files can be added to it: each time they are new ones. */
export const SEND_ADDITIONS_AGAIN =
  'No answer came. Please send it again: what you have added may then be there twice.';
/**
 * Carries no advice to resend: the record's own list tells whether the handing on took place.
 */
export const PERHAPS_HANDED_ON = 'It was perhaps handed on before: its list shows whom it waits for.';
/**
 * For a case where looking at the list settles the matter, so it asks for nothing to be sent.
 */
export const LIST_WILL_SHOW = 'No answer came. The list will show whether it was done.';

// A record that the server has, but that has not gone on to the next person.
export const NOT_SENT_YET = 'Not Sent Yet';
/**
 * Said when the state is known: saved, with the last step still open. MAYBE_WAITS_FOR_NOBODY is
 * its counterpart for when no answer came to that step.
 */
export const WAITS_FOR_NOBODY = 'It is saved, but waits for nobody until the last step is done.';
export const MAYBE_NOT_SENT = 'Perhaps Not Sent';
export const MAYBE_WAITS_FOR_NOBODY = 'It is saved. No answer told whether it was handed on, too.';
/**
 * Built when the module loads, so MAYBE_WAITS_FOR_NOBODY must stay above it; a const read before
 * its declaration throws. The result is 'It is saved. No answer told whether it was handed on,
 * too. Please send it again.', and a change to the first part carries over.
 */
export const HAND_ON_AGAIN = `${MAYBE_WAITS_FOR_NOBODY} Please send it again.`;
/**
 * A warning that LEAVE_ALL_THE_SAME can follow as its question, with LEAVE and STAY below as the
 * two answers.
 */
export const CANT_BE_SENT_LATER = 'Once you leave, it can no longer be sent.';
export const LEAVE_ALL_THE_SAME = 'Do you want to leave all the same?';
export const LAST_STEP_MISSING = 'Saved, but the last step is still to be done. Please try again.';
/**
 * The verb, for leaving a page, not the leave of an employee.
 */
export const LEAVE = 'Leave';
export const STAY = 'Stay';
