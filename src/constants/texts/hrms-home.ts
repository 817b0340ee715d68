// Overlays
export const DOWNLOADING_SALARY_SLIP = 'Please Wait Downloading Salary Slip..';
export const FETCHING_ATTENDANCE = 'Getting Attendance Report';
/**
 * Names no module, whereas LoadingERPDashBoard in erp-home.ts does, so swapping the two changes
 * what the user reads.
 */
export const LoadingDashBoard = 'Loading Dashboard...';
export const LOADING_HOLIDAY_CALENDAR = 'Loading Holiday Calendar...';
export const LOADING_REMINDER_PAGE = 'Loading Reminders...';

// Toasts
export const NO_ATTENDANCE_FOUND = 'No Attendance Record Found';
export const NO_EMPCONF_APPORVAL_MESSAGE = 'No Employee Confirmation Approvals Found';
