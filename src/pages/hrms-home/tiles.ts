/*
 * Holds the tile lists of the HRMS home as plain data, which Tabs2Component reads. Reminder and
 * approval tiles carry a key besides their target, and the home uses it to look up the count for
 * each. The two keys differ in strength: a counter is checked by the compiler against
 * HrmsApprovalCounts, while a program is free text, where 'Leave MisMatch' must keep its odd
 * capitals although the caption reads 'Leave Mismatch'. An added approval tile also adds its count
 * to the home's total.
 */
import {
  HR_REPORTS_DASHBOARD_IMAGE as REPORTS,
  HR_TRANSACTION_DASHBOARD_IMAGE as TRANSACTIONS,
} from '../../constants/images';
import {
  NO_LEAVE_APPORVAL_MESSAGE,
  NO_MISSMATCH_MESSAGE,
  NO_MISSPUNCH,
  NO_MISSPUNCH_APPORVAL_MESSAGE,
  NO_ONDUTY_APPORVAL_MESSAGE,
} from '../../constants/texts/common';
import { NO_EMPCONF_APPORVAL_MESSAGE } from '../../constants/texts/hrms-home';
import { to } from '../../core/screens';
import { HrmsApprovalCounts } from '../../services/dashboard-service';
import { HomeTile } from '../../shared/homes/tile-grid';

/** Each counts the reminders of one program of the server. */
export const reminderTiles: (HomeTile & { program: string })[] = [
  {
    program: 'Missed Punch',
    caption: 'Apply Missed Punch',
    icon: REPORTS.MISS_PUNCH,
    opens: to('ApplyMissPunch'),
    whenZero: NO_MISSPUNCH,
  },
  {
    program: 'Leave MisMatch',
    caption: 'Leave Mismatch',
    icon: REPORTS.LEAVE,
    opens: to('leavemissedmatch'),
    whenZero: NO_MISSMATCH_MESSAGE,
  },
];

/** Each shows one of the counts of what waits for the user. */
export const approvalTiles: (HomeTile & { counter: keyof HrmsApprovalCounts })[] = [
  {
    counter: 'leavecount',
    caption: 'Leave',
    icon: REPORTS.APPROVE_LEAVE,
    opens: to('LeaveApproval'),
    whenZero: NO_LEAVE_APPORVAL_MESSAGE,
  },
  {
    counter: 'MissedPunchCount',
    caption: 'Miss Punch',
    icon: REPORTS.MISSPUNCH_APPROVAL,
    opens: to('MissedPunchApproval'),
    whenZero: NO_MISSPUNCH_APPORVAL_MESSAGE,
  },
  {
    counter: 'OnDutyCount',
    caption: 'On Duty',
    icon: REPORTS.ON_DUTY_APPROVAL,
    opens: to('OnDutyApproval'),
    whenZero: NO_ONDUTY_APPORVAL_MESSAGE,
  },
  {
    counter: 'ConveyanceCount',
    caption: 'Conveyance',
    icon: REPORTS.CONVEYANCE_APPROVAL,
    opens: to('ConveyanceApproval'),
  },
  {
    counter: 'EmployeeConfirmationCount',
    caption: 'Employee Confirmation Approval',
    icon: REPORTS.EMPLOYEECONFIRMATION_APPROVAL,
    opens: to('EmployeeConfirmationApprovalComponent'),
    whenZero: NO_EMPCONF_APPORVAL_MESSAGE,
  },
];

/**
 * The home shows these in this order and puts confirmationTile after them when a confirmation is
 * due. It does so in a copy, because this array is shared by whoever imports it and a push would
 * last beyond one visit. The entries draw on both image sets.
 */
export const transactionTiles: HomeTile[] = [
  { caption: 'Apply Leave', icon: REPORTS.APPLY_LEAVE1, opens: to('APPLYLEAVEPage') },
  { caption: 'Apply Miss Punch', icon: REPORTS.LEAVE1, opens: to('ApplyMissPunch') },
  { caption: 'Apply On Duty', icon: REPORTS.ON_DUTY, opens: to('APPLYONDUTYPage') },
  { caption: 'Conveyance', icon: TRANSACTIONS.CONVEYANCE, opens: to('Conveyance') },
];

/** For an employee at the end of his probation. */
export const confirmationTile: HomeTile = {
  caption: 'Employee Confirmation',
  icon: TRANSACTIONS.EMPLOYEECONFIRMATION_TANSATION,
  opens: to('EmployeeConfirmationComponent'),
};

/**
 * These tiles carry no key for a count, and the home passes them to its template unchanged. The
 * first five open the same screens, in the same order, as the tiles of HRMSReportsDashboard.
 */
export const reportTiles: HomeTile[] = [
  { caption: 'Daily Attendance', icon: REPORTS.ATTENDANCE, opens: to('MYATTENDANCEPage') },
  { caption: 'On Duty Report', icon: REPORTS.ONDUTY_REPORT, opens: to('ONDUTYREPORTPage') },
  { caption: 'Miss Punch Report', icon: REPORTS.DOORBELL, opens: to('MISSEDPUNCHREPORTPage') },
  { caption: 'Leave Report', icon: REPORTS.LEAVEREPORT, opens: to('LEAVESUMMARYPage') },
  { caption: 'Salary Slip', icon: REPORTS.SALARY_SLIP1, opens: to('SalarySlip') },
  { caption: 'Conveyance Report', icon: REPORTS.CONVEYANCE_REPORT, opens: to('ConveyancereportComponent') },
];

/**
 * Both targets are keys of hrmsHomeScreens, so renaming one of those screens means changing its
 * entry here too.
 */
export const policyTiles: HomeTile[] = [
  { caption: 'HR Policy', icon: REPORTS.HR, opens: to('HRPolicy') },
  { caption: 'Holiday Calendar', icon: REPORTS.HOLIDAY_CALENDAR, opens: to('HolidayCalendar') },
];
