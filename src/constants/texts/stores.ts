// Overlays
export const APPROVING_INDENT_RECONILATION_APPROVAL = 'Approving Indent Reconilation Approval...';
export const APPROVING_INDENT_WAIT = 'Please Wait..Approving Indent';
/**
 * Concerns a material indent; the refusal of an indent reconciliation has its own text in
 * DISAPPROVING_INDENT_RECONILATION_APPROVAL. The texts for approving are kept apart in the same
 * way.
 */
export const DISAPPROVINGINDENT = 'Disapproving Material Indent.. Please Wait..';
export const LOADINGD_INDENT_RECONILATION_APPROVAL_DETAIL = 'Loading Indent Reconilation Approval Detail...';
export const LOADING_AUDIT_TRAIL = 'Loading Audit Trail';
export const LOADING_IR_APPROVALS = 'Loading Indent Reconiliation Approvals...';
export const LOADING_MATERIAL_INDENTS = 'Please Wait Loading Material Indents..';
export const SAVING_MATERIAL_INDENT = 'Please Wait..Saving Indent';
export const DISAPPROVING_INDENT_RECONILATION_APPROVAL = 'Disapproving Indent Reconilation Approval...';

// Toasts
export const APPROVEDINDENT = 'Material Indent Approved Successfully';
export const APPROVED_INDENT_RECONCILATION = 'Indent Reconcialation Approved Successfully';
export const DISAPPROVEDINDENT = 'Material Indent Disapproved Successfully';
export const INDENT_SAVED_SUCCESSFULLY = 'Indent saved Successfully';
/**
 * Says that an indent was added, while INDENT_SAVED_SUCCESSFULLY says that one was saved, so the
 * choice between them changes what the user is told.
 */
export const MATERIAL_INDENT_SAVED_SUCCESSFULLY = 'Material Indent Added Successfully';
export const NO_INDENTS_FOUND = 'No Indents Found';
export const NO_IRAPPROVALS_FOUND = 'No Indent Reconiliation Approvals Found';
export const NO_PRODUCT_FOUND = 'No Product Found';
/**
 * One of three similar messages: this one is about approvals of material indents,
 * NO_IRAPPROVALS_FOUND about those of reconciliations, and NO_INDENTS_FOUND about the indents
 * themselves.
 */
export const N0_MI_APPROVAL_FOUND = 'No Material Indent Approval Found';

// Alerts
export const ALERT = 'Alert';
/**
 * The short title; the question is SUBMIT_MIP, the same name without _HEAD.
 */
export const SUBMIT_MIP_HEAD = 'Submit Material Purchase Indent';
export const UPDATE_MIP_HEAD = 'Update Material Purchase Indent';
/**
 * Has to be asked before the change is made, since it warns of a loss of the item details entered
 * so far. A refusal must leave both the old choice and the items as they were.
 */
export const CLEAR_ALL_ITEMS_PROMPT =
  'If You change this all item details will be cleared.Do you want to proceed?';
export const SUBMIT_MIP = 'Are you sure to submit Material Purchase Indent?';
export const UPDATE_MIP = 'Are you sure to submit Material Purchase Indent?';

// Buttons
export const DISMISS = 'Dismiss';
