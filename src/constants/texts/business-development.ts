// Overlays
export const FETCHING_LEAD_PROFILE = 'Please Wait.. Getting Lead Profiles';
/**
 * The INSERTING texts go with a new record and the UPDATING ones with a stored one. Lead planning
 * has only the updating kind, here and among the toasts.
 */
export const INSERTING_COMPANY_MASTER = 'Please Wait.. Inserting Company Master';
export const INSERTING_LEAD_PROFILE = 'Please Wait.. Inserting Lead Profile';
export const INSERTING_UPCOMING_PROJECT = 'Please Wait.. Inserting Upcoming Project';
export const LOADING_COMPANIES = 'Loading Companies...';
export const UPDATING_COMPANY_MASTER = 'Please Wait.. Updating Company Master';
export const UPDATING_LEAD_PLANNING = 'Please Wait.. Updating Lead Planning';
export const UPDATING_LEAD_PROFILE = 'Please Wait.. Updating Lead Profile';
export const UPDATING_UPCOMING_PROJECT = 'Please Wait.. Updating Upcoming Project';

// Toasts
export const COMPANY_MASTER_ADDED_SUCCESSFULLY = 'Company Master Added Successfully';
/**
 * Each success text pairs with an overlay above by its subject: UPDATING_COMPANY_MASTER while
 * waiting, this one afterwards.
 */
export const COMPANY_MASTER_UPDATED_SUCCESSFULLY = 'Company Master Updated Successfully';
export const LEAD_PLANNING_UPDATED_SUCCESSFULLY = 'Lead Planning Updated Successfully';
export const LEAD_PROFILE_ADDED_SUCCESSFULLY = 'Lead Profile Added Successfully';
export const LEAD_PROFILE_UPDATED_SUCCESSFULLY = 'Lead Profile Updated Successfully';
export const UPCOMING_PROJECT_ADDED_SUCCESSFULLY = 'Upcoming Project Added Successfully';
export const UPCOMING_PROJECT_UPDATED_SUCCESSFULLY = 'Upcoming Project Updated Successfully';

// Alerts
export const SUBMIT_COMPANY_HEAD = 'Submit Company Project';
/**
 * Names ending in _HEAD are short titles; the same name without the ending is the question that
 * belongs to it. So SUBMIT_LEAD_PROFILE_HEAD reads 'Submit Lead Profile' and SUBMIT_LEAD_PROFILE
 * asks 'Are you sure to submit Lead Profile?'.
 */
export const SUBMIT_LEAD_PROFILE_HEAD = 'Submit Lead Profile';
export const SUBMIT_UPCOMING_PROJECT_HEAD = 'Submit Upcoming Project';
export const SUBMIT_COMPANY = 'Are you sure to submit Company?';
export const SUBMIT_LEAD_PROFILE = 'Are you sure to submit Lead Profile?';
export const SUBMIT_UPCOMING_PROJECT = 'Are you sure to submit Upcoming Project?';

/** What the fields of the forms are called. */
export const LABELS = {
  ACTUAL_DATE: 'Actual Date',
  ACTUAL_START_TIME: 'Actual Start Time',
  ACTUAL_END_TIME: 'Actual End Time',
  ACTIVITY_TYPE: 'Activity Type',
  INFORMATION_SHARED: 'Information Shared',
  INFORMATION_COLLECTED: 'Information Collected',
  LEAD_STATUS: 'Lead Status',
  DUE_DATE: 'Due Date',
  COMPANY_NAME: 'Company Name',
  COMPANY_TYPE: 'Company Type',
  LEAD_COST: 'Lead Cost',
  LEAD_NAME: 'Lead Name',
  DESIGNATION: 'Designation',
  CONTACT_NO: 'Contact No',
  EMAIL: 'Email',
  SELECT_SECTOR: 'Select Sector',
  SELECT_LEAD_TYPE: 'Select Lead Type',
  SELECT_CLIENT_COMPANY: 'Select Client Company',
  COMPANY_ADDRESS: 'Company Address',
  REFERRED_BY: 'Referred By',
  SELECT_SOURCE: 'Select Source',
  COMPANY_HEAD: 'Company Head',
};

/**
 * Grouped in one object, so its keys needn't be unique among the constants that index.ts
 * re-exports from every text file; only VENDOR_DIRECTORY itself must be. Here the plain key is the
 * title and the ending _Q marks the question: SUBMIT_VENDOR_DETAILS against
 * SUBMIT_VENDOR_DETAILS_Q, the reverse of the _HEAD habit above.
 */
export const VENDOR_DIRECTORY = {
  LOADING_CATEGORIES: 'Loading Categories',
  LOADING_STATES: 'Loading States',
  LOADING_VENDORS: 'Loading Vendors',
  LOADING_VENDOR_DETAILS: 'Loading Vendor Details',
  SUBMITTING_VENDOR_DETAILS: 'Submitting Vendor Details',
  UPDATING_VENDOR_DETAILS: 'Updating Vendor Details',
  VENDOR_DETAILS_ADDED_SUCCESSFULLY: 'Vendor Details Added Successfully',
  VENDOR_DETAILS_UPDATED_SUCCESSFULLY: 'Vendor Details Updated Successfully',
  SUBMIT_VENDOR_DETAILS: 'Submit Vendor Details',
  SUBMIT_VENDOR_DETAILS_Q: 'Are you sure you want to submit Vendor Details ?',
} as const;
