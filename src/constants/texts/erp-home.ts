// Overlays
export const LOADINGERPHOMEPAGE = 'Loading ERP Home Page...';
export const LOADING_SUMMARY_DASHBOARD = 'Loading Summary Dashboard...';
export const LoadingERPDashBoard = 'Loading ERP Dashboard...';

// Toasts
export const N0_DLS_APPROVAL_FOUND = 'No Departmental Labour Slip Approval Found';
/**
 * Each message here is fixed text with no gap for a name or a number, so a caller shows it as it
 * stands.
 */
export const NO_DPR_APPROVALS_FOUND = 'No Daily Progress Approvals Found';
export const NO_INDENT_REC_FOUND = 'No Indent Reconciliation Approval Found';
export const NO_LB_APPROVAL_FOUND = 'No Labour Bill Approval Found';
export const NO_MRIS_FOUND = 'No Material Requisition Slip Approval Found';
/**
 * Unlike its neighbours this one names no kind of document, so it also suits an empty result over
 * several kinds.
 */
export const NO_PENDING_APPROVALS_FOUND = 'No Pending Approvals Found';
export const NO_RCAPPROVALS_FOUND = 'No Rate Contract Approvals Found';

/**
 * The assertion makes both properties readonly with their literal texts as types, so assigning to
 * one fails to compile. It does not freeze the object at run time.
 */
export const ACTIVITY_DELAY_SNAPSHOTS = {
  LOADING_DELAYED_SNAPSHOTS: 'Loading Delayed Snapshots',
  LOADING_BLOCK_DETAILS: 'Loading Block Details',
} as const;
