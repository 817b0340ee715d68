// Overlays
export const APPROVINGLB = 'Approving Labour Bill.. Please Wait..';
export const APPROVINGPB = 'Approving Purchase Bill.. Please Wait..';
export const ApprovingPO = 'Approving Purchase Order.. Please Wait..';
export const APPROVINGRC = 'Approving Rate Contract.. Please Wait..';
export const APPROVING_WO = 'Approving Work Order.. Please Wait..';
export const DISAPPROVINGLABOURBILL = 'Disapproving Labour Bill.. Please Wait..';
export const DISAPPROVINGPB = 'Disapproving Purchase Bill.. Please Wait..';
export const DisApprovingPO = 'Disapproving Purchase Order.. Please Wait..';
export const DISAPPROVINGRC = 'Disapproving Rate Contract.. Please Wait..';
export const DISAPPROVINGWORKORDER = 'Disapproving Work Order.. Please Wait..';
export const GETTING_RC_APPROVERS = 'Please Wait..Getting Rate Contract Approvers';
/**
 * Approvers and referrers are two different groups of people with a text each;
 * GETTING_RC_APPROVERS is the one for the approvers.
 */
export const GETTING_RC_REFERRERS = 'Getting Rate Contract Referrers.. Please Wait..';
export const LoadingLBApprovalDetail = 'Loading Labour Bill Approval Details...';
export const LOADINGLBAPPROVALS = 'Loading Labour Bill Approvals...';
export const LoadingPBApprovals = 'Loading Purchase Bills Approvals...';
/**
 * Differs from LoadingPBApprovals in the case of its letters alone and has the same text. Names
 * are case-sensitive, so these are two constants, and an edit to one does not change the other.
 */
export const LOADINGPBAPPROVALS = 'Loading Purchase Bills Approvals...';
export const LoadingPOApprovals = 'Loading Purchase Order Approvals...';
export const LoadingRCApprovalDetail = 'Loading Rate Contract Approval Details...';
export const LOADINGRCAPPROVALS = 'Loading Rate Contract Approvals...';
/**
 * One final S separates this name from the next: this one announces the details of a work order,
 * LOADINGWOAPPROVALS the list. Both are strings, so the compiler does not notice a mix-up.
 */
export const LOADINGWOAPPROVAL = 'Loading Work Order Approval Details...';
export const LOADINGWOAPPROVALS = 'Loading Work Order Approvals...';
export const SUBMIT_TAKE_REFERENCE = 'Submitting Take Reference.. Please Wait..';
/**
 * Same text as LOADINGRCAPPROVALS above. An import has to match the letter case exactly to get the
 * constant that is meant.
 */
export const LoadingRCApprovals = 'Loading Rate Contract Approvals...';

// Toasts
export const APPROVEDPB = 'Labour Bill Approved Successfully';
export const APPROVEDWORKORDER = 'Work Order Approved Successfully';
export const DISAPPROVEDLABOURBILL = 'Labour Bill Disapproved Successfully';
export const DISAPPROVEDPB = 'Purchase Bill Disapproved Successfully';
export const DISAPPROVEDRC = 'Rate Contract Disapproved Successfully';
export const DISAPPROVEDWORKORDER = 'Work Order Disapproved Successfully';
/**
 * NO_LB_APPROVAL_FOUND in erp-home.ts says nearly the same in the singular, so the two are not
 * interchangeable where the exact text matters.
 */
export const NO_LBAPPROVALS_FOUND = 'No Labour Bill Approvals Found';
export const PURCHASE_ORDER_APPROVED = 'Purchase Order Approved Successfully';
export const PURCHASE_ORDER_DISAPPROVED = 'Purchase Order Disapproved Successfully';
export const RC_APPROVED_SUCCESSFULLY = 'Rate Contract Approved Successfully';
/**
 * Repeats the text of RC_APPROVED_SUCCESSFULLY in a second literal; for one wording everywhere,
 * both have to be edited.
 */
export const APPROVEDRC = 'Rate Contract Approved Successfully';
