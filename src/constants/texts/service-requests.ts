// Overlays
export const ASSIGNING_OPERATORS = 'Assigning Mechanics.. Please Wait';
export const GET_ASSIGNED_OPERATORS = 'Getting Assigned Operators.. Please Wait';
export const GET_ASSIGNED_SERVICE_REQUESTS = 'Getting Assigned Service Requests.. Please Wait';
/**
 * Despite the ending of its name this is a waiting text, not a question; the question is
 * SUBMIT_SERVICE_REQUEST_ALERT.
 */
export const LOADING_SUBMIT_SERVICE_REQUEST_ALERT = 'Please wait...Submitting Service Request...';
export const NOTIFYING_USERS = 'Notifying Users.. Please Wait..';
export const PLEASE_WAIT_LOADING_EQUIPMENTS = 'Please Wait.. Loading Equipments..';
/**
 * The SERVICE_REQUEST object in it-requests.ts has a property of this name with the same text, so
 * two literals have to be kept alike.
 */
export const SUBMITING_SERVICE_REQUEST = 'Submitting Service Request';
/**
 * The opposite of GET_ASSIGNED_SERVICE_REQUESTS; the two read almost alike, so a mix-up is easily
 * overlooked.
 */
export const LOADING_UNASSIGNED_SERVICE_REQUESTS = 'Getting Unassigned Service Requests.. Please Wait';

// Toasts
export const MECHANICS_ASSIGNED_SUCCESSFULLY = 'Mechanic has been assigned successfully';
/**
 * A name that is typed but not added is not yet among the chosen ones, so the text offers both
 * ways out: add it or clear it. The quoted "Add" has to match the label of the button.
 */
export const ADD_NAME_FIRST = 'Please tap "Add" for this name first, or clear it';
export const MECHANIC_ALREADY_ADDED = 'Mechanic is already Added.';
/**
 * Speaks to the user as "you", so it fits a list of that user's own requests and not an empty list
 * for everybody.
 */
export const NO_SERVICE_REQUEST_ASSIGNED = 'No Service Request has been assigned to you.';
export const SERVICE_REQUEST_REPORT_SUBMITTED = 'Service Request Report has submitted successfully';
export const SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY = 'Service Request Submitted Successfully';
export const MECHANICS_UPDATED_SUCCESSFULLY = 'Mechanics have been updated successfully';

// Alerts
export const ASSIGN_MECHANICS = 'Assign Mechanics';
export const REMOVE_MECHANIC = 'Remove Mechanic';
export const ASSIGN_MECHANICS_ALERT = 'Are you sure to assign these Mechanics?';
export const SUBMIT_SERVICE_REQUEST_REPORT_ALERT = 'Are you sure you want to Submit Service Request Report?';
export const SUBMIT_MECHANICS = 'Are you sure to submit Mechanics?';
/**
 * Asks about the request itself, while SUBMIT_SERVICE_REQUEST_REPORT_ALERT asks about the report
 * on one.
 */
export const SUBMIT_SERVICE_REQUEST_ALERT = 'Are you sure you want to Submit Service Request?';
