/**
 * Holds the paths of the app's pictures: two single ones, then one table for each dashboard or
 * group of tiles. The paths are relative, without a leading slash, so in a page they resolve
 * against its base address. Nothing here loads or checks a file; a wrong path shows only when the
 * picture is asked for. Several entries, within a table and across tables, point to the same file,
 * so replacing a file can change more than one tile. The tables are declared as const, which makes
 * their entries read-only to the compiler and keeps each path as a literal type, but doesn't
 * freeze them at run time.
 */
export const OSKRA_LOGO = 'assets/img/Oskra_Logo.png';
/**
 * Lies in img1, a different folder from the img of the line above. The folders img, img1, image
 * and iconset are all in use below, so a path can't be worked out from a file name alone.
 */
export const NOT_FOUND_IMAGE = 'assets/img1/notfoundImage.png';

/**
 * Keys don't stand for distinct pictures: MATERIAL_INDENT and INDENT_RECONILATION share
 * maintenance.png, and COMBO_CHART and COMBO_CHART1 share combo-chart.png. A digit in the file
 * name does matter: PURCHASE_BILL takes checkout.png, CHECKOUT takes checkout1.png. The space in
 * the path of MULTI_SPARABLE belongs to the file name; in a CSS url() such a path needs quotes.
 */
export const APPROVALS_DASHBOARD_IMAGE = {
  MATERIAL_INDENT: 'assets/iconset/approvals/maintenance.png',
  PURCHASE_ORDER: 'assets/iconset/approvals/purchaseOrder.png',
  RATE_CONTRACT: 'assets/iconset/approvals/rateContract.png',
  PURCHASE_BILL: 'assets/iconset/approvals/checkout.png',
  WORK_ORDER: 'assets/iconset/approvals/construction.png',
  LABOUR_BILL: 'assets/iconset/approvals/invoice.png',
  LABOUR_SLIP: 'assets/iconset/approvals/invoice1.png',
  INDENT_RECONILATION: 'assets/iconset/approvals/maintenance.png',
  REQ_SLIP: 'assets/iconset/transactions/requisitionSlip1.png',
  CLOCK: 'assets/iconset/approvals/clock1.png',
  COMBO_CHART: 'assets/iconset/approvals/combo-chart.png',
  WEAR_SAFETY_HELMET: 'assets/iconset/approvals/wear-safety-helmet1.png',
  WORKERS: 'assets/iconset/approvals/workers.png',
  GOALS: 'assets/iconset/approvals/goals.png',
  CHECKOUT: 'assets/iconset/approvals/checkout1.png',
  WORK: 'assets/iconset/approvals/work.png',
  TICKET_PURCHASE: 'assets/iconset/approvals/ticket-purchase.png',
  BILL: 'assets/iconset/approvals/bill.png',
  PURCHASEAPPROVAL: 'assets/image/PurchashApproval.png',
  MULTI_SPARABLE: 'assets/image/Multiple Sparable.png',
  BUDGET: 'assets/image/budget.png',
  BUDGET_MATERIAL_WASTAGE_CONTROL: 'assets/image/budgetMaterialControl.png',
  NOTIFICATION: 'assets/image/notification.png',
  QUALITY_CHECKLIST: 'assets/iconset/transactions/qualityCheckList1.png',
  MISS_PUNCH: 'assets/img/MissPunchApp.png',
  MALE_USER: 'assets/img/user.png',
  HELP: 'assets/iconset/approvals/help.png',
  COMBO_CHART1: 'assets/iconset/approvals/combo-chart.png',
} as const;

/**
 * Some file names differ only in a separator or in case: LEAD_PROFILE takes lead_profile.png but
 * PROFILES takes lead-profile.png, and COMPANY_MASTER takes company_Master.png but WIZARD takes
 * company-master.png. Copy them exactly, as many servers and phones tell upper from lower case.
 * Keys shared with the approvals table may lead elsewhere: PURCHASE_ORDER is purchase-order.png
 * here and purchaseOrder.png there.
 */
export const TRANSACTION_DASHBOARD_IMAGE = {
  LPS: 'assets/iconset/transactions/planner.png',
  SAFETY_NC: 'assets/iconset/transactions/iconNCSafety.png',
  QUALITY_NC: 'assets/iconset/transactions/iconNCQuality.png',
  DEPT_LABOUR_SLIP: 'assets/iconset/transactions/labourers1.png',
  MATERIAL_INDENT: 'assets/iconset/transactions/materialindent1.png',
  CYCLE_TIME: 'assets/iconset/transactions/cycletime1.png',
  MRIS: 'assets/iconset/transactions/requisitionSlip1.png',
  LOG_BOOK: 'assets/iconset/transactions/logbook1.png',
  QUALITY_CHECKLIST: 'assets/iconset/transactions/qualityCheckList1.png',
  PM_SERVICE_REQUEST: 'assets/iconset/transactions/pm_ServiceRequest.png',
  SAFETY_SITE_OBSERVATION: 'assets/iconset/transactions/safetySiteObservation.png',
  QUALITY_SITE_OBSERVATION: 'assets/iconset/transactions/qualitySiteObservation.png',
  VENDOR_DIRECTORY: 'assets/iconset/transactions/Directory.png',
  SERVICE_REQUEST: 'assets/iconset/transactions/service_Request.png',
  SAFETY_ROUTINE_CHECKLIST: 'assets/iconset/transactions/routine_Checklist.png',
  LEAD_PROFILE: 'assets/iconset/transactions/lead_profile.png',
  ACTIVITY_TIME_SHEET: 'assets/iconset/transactions/activity_Timesheet.png',
  UPCOMING_PROJECT_INFO: 'assets/iconset/transactions/upcoming_Projects.png',
  COMPANY_MASTER: 'assets/iconset/transactions/company_Master.png',
  WORKERS: 'assets/iconset/transactions/workers1.png',
  TEST_PASSED: 'assets/iconset/transactions/test-passed.png',
  LOTERATURE: 'assets/iconset/transactions/literature.png',
  SUPPORT: 'assets/iconset/transactions/support.png',
  PURCHASE_ORDER: 'assets/iconset/transactions/purchase-order.png',
  TIME: 'assets/iconset/transactions/time.png',
  SAFETY_HAT: 'assets/iconset/transactions/safety-hat.png',
  QUALITY: 'assets/iconset/transactions/quality.png',
  ADDRESS_BOOK: 'assets/iconset/transactions/address-book.png',
  REQUEST_SERVICES: 'assets/iconset/transactions/request-service.png',
  ROUTING_CHECKLIST: 'assets/iconset/transactions/Routing-Checklist.png',
  PROFILES: 'assets/iconset/transactions/lead-profile.png',
  SOCCER_BALL: 'assets/iconset/transactions/soccer-ball.png',
  PROJECT: 'assets/iconset/transactions/project.png',
  WIZARD: 'assets/iconset/transactions/company-master.png',
  MEETING: 'assets/iconset/transactions/meeting.png',
  TASK: 'assets/iconset/transactions/task.png',
  BRICK_WALL: 'assets/iconset/transactions/brick-wall.png',
  LOGOUT: 'assets/iconset/transactions/logout.png',
} as const;

/**
 * A trailing 1 in a key says nothing certain about the picture. ON_DUTY and ON_DUTY1 have the same
 * path, as do APPLY_ON_DUTY and APPLY_ON_DUTY1, while LEAVE and LEAVE1, APPLY_LEAVE and
 * APPLY_LEAVE1, and SALARY_SLIP and SALARY_SLIP1 lead to different files. Compare the paths before
 * swapping one key for another.
 */
export const HR_REPORTS_DASHBOARD_IMAGE = {
  ASSIGNED_REQUEST_SERVICE: 'assets/image/assigned-request-service.png',
  MY_REQUEST_SERVICE: 'assets/image/my-request-service.png',
  UNASSIGNED_REQUEST_SERVICE: 'assets/image/unassigned-service-request.png',
  APPLY_LEAVE: 'assets/img/LeaveApp.png',
  APPLY_MISS_PUNCH: 'assets/img/MissPunchApp.png',
  APPLY_ON_DUTY: 'assets/img/OndutyApp.png',
  SALARY_SLIP: 'assets/img1/icons8-cash-64.png',
  CONVEYANCE_REPORT: 'assets/img1/conveyancereport.png',
  LEAVE: 'assets/image/leave-mismatch-reminder.png',
  MISS_PUNCH: 'assets/image/misspunch-reminder1.png',
  DOORBELL: 'assets/image/doorbell.png',
  ON_DUTY: 'assets/image/on-duty.png',
  LEAVEREPORT: 'assets/image/leavereport.png',
  ATTENDANCE: 'assets/image/employee-timing.png',
  SALARY_SLIP1: 'assets/image/salry-slip icon.png',
  HR: 'assets/image/hr.png',
  HOLIDAY_CALENDAR: 'assets/image/holiday-calendar.png',
  APPLY_LEAVE1: 'assets/image/apply-leave.png',
  ONDUTY_REPORT: 'assets/image/onduty-report.png',
  APPROVE_LEAVE: 'assets/image/approve-leave.png',
  ON_DUTY_APPROVAL: 'assets/image/on-duty approval.png',
  MISSPUNCH_APPROVAL: 'assets/image/misspunch-approval.png',
  LEAVE1: 'assets/image/leave.png',
  CONVEYANCE_APPROVAL: 'assets/image/journey.png',
  EMPLOYEECONFIRMATION_APPROVAL: 'assets/image/employeeconfirmation.png',
  LEAVE_MISMATCH: 'assets/img1/LeaveMissMatchReminder.png',
  ON_DUTY1: 'assets/image/on-duty.png',
  APPLY_ON_DUTY1: 'assets/img/OndutyApp.png',
} as const;

/**
 * The last three entries borrow from the transactions folder; the others have their own in
 * reports. ATTENDANCE is also a key of the HR reports table, but with another file.
 */
export const REPORTS_DASHBOARD_IMAGE = {
  ATTENDANCE: 'assets/iconset/reports/attendance.png',
  CHECK: 'assets/iconset/reports/check.png',
  FAMILY_MAN: 'assets/iconset/reports/man-power.png',
  SITEOBSERVATIONQUALITY: 'assets/iconset/reports/siteobservationquality.png',
  STOCK_REGISTER: 'assets/iconset/transactions/stockregister1.png',
  MASTER_STOCK: 'assets/iconset/transactions/masterStock3.png',
  MANPOWER_DETAILS: 'assets/iconset/transactions/manpower2.png',
} as const;

/**
 * Has no folder of its own: SUMMARY_DASHBOARD and DAILY_PROGRESS show the same picture from
 * approvals, and PROGRESS_STATUS the one that CYCLE_TIME has among the transactions.
 */
export const ERP_DASHBOARD_IMAGE = {
  PROGRESS_STATUS: 'assets/iconset/transactions/cycletime1.png',
  SUMMARY_DASHBOARD: 'assets/iconset/approvals/dailyProgress.png',
  DAILY_PROGRESS: 'assets/iconset/approvals/dailyProgress.png',
} as const;

/**
 * The three APPLY_ paths are the same as in the HR reports and HR approvals tables. Each table
 * spells them out, so a moved file must be changed in all three.
 */
export const HR_TRANSACTION_DASHBOARD_IMAGE = {
  APPLY_LEAVE: 'assets/img/LeaveApp.png',
  APPLY_MISS_PUNCH: 'assets/img/MissPunchApp.png',
  APPLY_ON_DUTY: 'assets/img/OndutyApp.png',
  CONVEYANCE: 'assets/image/conveyance.png',
  EMPLOYEECONFIRMATION_TANSATION: 'assets/image/employeeconfirmationts.png',
} as const;

/**
 * MISS_PUNCH is a key of three tables with three different files, so the table chosen decides the
 * picture. LEAVE_MISMATCH has the same path here as in the HR reports.
 */
export const HR_REMINDERS_DASHBOARD_IMAGE = {
  MISS_PUNCH: 'assets/img1/MissedPunchReminder.png',
  LEAVE_MISMATCH: 'assets/img1/LeaveMissMatchReminder.png',
} as const;

/**
 * Approvals reuse the pictures of the applications they decide on, hence the APPLY_ keys.
 */
export const HR_APPROVALS_DASHBOARD_IMAGE = {
  APPLY_LEAVE: 'assets/img/LeaveApp.png',
  APPLY_MISS_PUNCH: 'assets/img/MissPunchApp.png',
  APPLY_ON_DUTY: 'assets/img/OndutyApp.png',
} as const;

/**
 * HOLIDAY_CALENDAR is planner2.png here, but holiday-calendar.png in the HR reports table.
 */
export const HR_POLICY_IMAGE = {
  HR_POLICY: 'assets/iconset/policies/document.png',
  HOLIDAY_CALENDAR: 'assets/iconset/policies/planner2.png',
} as const;
