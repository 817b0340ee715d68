// Overlays
export const APPROVING_MRIS = 'Please Wait.. Approving MRIS';
export const DISAPPROVINGMRIS = 'Disapproving Material Requistion Slip .. Please Wait..';
export const GETTING_NEXT_APPROVER = 'Getting Next Approver';
export const LoadingMRISApprovals = 'Loading Material Requisition Slip Approvals...';
export const LOADING_MRIS = 'Loading Material Requisition Slip...';
/**
 * The plural is for the list of slips; LOADING_MRIS announces a single slip.
 */
export const LOADING_MRIS_SLIPS = 'Loading Material Requisition Slips';
export const LOADING_PRODUCTS = 'Loading Products...';
export const SUBMITTING_MRIS_SLIP = 'Submitting Material Requisition Slip';
export const UPDATING_MRIS_SLIP = 'Updating Material Requisition Slip ';
/**
 * Saving, submitting and updating a slip have a text each, so the caller has to pick by the action
 * that is running.
 */
export const SAVING_MRIS = 'Please Wait.. Saving Material Requisition Slip';

// Toasts
export const DISAPPROVEDMRIS = 'Disapproved Material Requisition Issue Slip successfullly';
export const MRIS_APPROVED_SUCCESSFULLY = 'Material Requisition & Issue Slip has been approved successfully';
export const MRIS_SUBMITTED_SUCCESSFULLY = 'Material Requisition & Issue Slip has submitted successfully';
export const MRIS_UPDATED_SUCCESSFULLY = 'Material Requisition & Issue Slip has updated successfully';
/**
 * NO_MRIS_FOUND in erp-home.ts is the singular form of this message, and NO_MRIS_SLIP_FOUND below
 * speaks of slips, not of approvals.
 */
export const NO_MRISAPPROVALS_FOUND = 'No Material Requisition Slip Approvals Found';
export const NO_MRIS_SLIP_FOUND = 'No Material Requisition Slips Found';
/**
 * Fits a yes to UPDATE_ITEM_ALERT, which asks about an item that is already added: the quantity of
 * that item changes, and no new item is announced.
 */
export const QUANTITY_UPDATED = 'Quantity Updated';
/**
 * The limit is strict as worded: with 10 available, a required quantity of 9 is less, a quantity
 * of 10 is not.
 */
export const REQUIRED_LESS_THAN_AVAILABLE = 'Required Quantity should be less than Available Quantity';

// Alerts
export const UPDATE_ITEM_ALERT = 'This Item is already added. Do you want to update Quantity';
/**
 * A full question for the user to answer, unlike SUBMITTING_MRIS_SLIP, which tells of a submission
 * under way.
 */
export const SUBMIT_MRIS = 'Are you sure to submit Material Requisition Slip?';
