// Kinds of pages that ask for the user's projects
export const ClosureType_Dashboard = 2;
export const CloserType_Transaction = 3;
export const CloserType_Report = 4;

// Keys of local storage
export const ProductsForSearch = 'ProductsForSearch';
export const ProductsForMRIS = 'ProductsForMRIS';
export const PARTIESFORMRIS = 'PARTIESFORMRIS';
export const QuoteOfTheDay = 'QuoteOfTheDay';

// The server's identifiers of the kinds of transactions in its approval workflow
export const MATERIAL_INDENT_ENTITY_ID = 10135;
export const DLS_ENTITY_ID = 10360;
export const Logbook_ENTITY_ID = '10437';
export const QC_ENTITY_ID = 10457;
export const MRIS_ENTITY_ID = 10490;
export const Conveyance_ENTITY_ID = 14652;

// States of a transaction in the approval workflow
export const DRAFT_STATUSID = 1;
export const AWAITINGAPPORVAL_STATUSID = 2;
export const APPORVAL_STATUSID = 3;
export const DISAPPORVAL_STATUSID = 4;

// Sections of the dashboard, as the user's permissions name them
export const SUMMARY_DASHBOARD_SECTION_NAME = 'Summary Dashboard(Mobile)';
export const DELAY_AHEAD_SECTION_NAME = 'Delay/Ahead Snapshot(Mobile)';
export const ACTIVITY_MILESTONE_SECTION_NAME = 'Activity Milestone(Mobile)';
export const QualityOpenNCR = 'Open NCR against Site Observation';
export const SafetyOpenNCR = 'Open NCR against Site Observation';
export const SALES_BILL_SECTION_NAME = 'Quarterly Sales Bill Amount';
export const LABOUR_BILL_SECTION_NAME = 'Quarterly Labour Bill Amount';
export const EXPENSE_BILL_SECTION_NAME = 'Quarterly Expense Bill Amount';
export const COMPOSITE_BILL_SECTION_NAME = 'Quarterly Composite Bill Amount';

// Pages with pending approvals, as the server's counts name them
export const PURCHASE_ORDER = 'Purchase Order';
export const WORK_ORDER = 'Work Order';
export const MATERIALINDENTPURCHASE = 'Indent';
export const RATE_CONTRACT = 'Rate Contract';
export const PURCHASE_BILL = 'Purchase Bill';
export const LABOUR_BILL = 'Bill Authorization';
export const DEPT_LABOUR_SLIP = 'Daily Departmental LabourSlip';
export const INDENT_RECONILATION = 'Indent Reconciliation';
export const MRIS = 'MRIS';
export const RFI = 'RFI Approvals';
export const DPR = 'Planning';
export const BudgetMaterialControl = 'Budget Material Control';
export const BudgetMaterialWastageControl = 'Budget Material Wastage Control';
export const Logbook = 'Operator Logbook';

// States of a row in the server's lists
export const APPROVED = 'Approved';
export const PENDING = 'Pending';
export const AwaitingApproval = 'Awaiting Approval';
export const DRAFT = 'Draft';

// Texts by which the server says something; never shown
export const APPROVER_NOT_FOUND = 'Approver Not Found';
export const NO_records_FOUND = 'No records found';
export const LWP_CONSTANT = 'Leave Without Pay';

/** Media types by file extension, for opening a downloaded file. */
export const MIMETypes = {
  txt: 'text/plain',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  doc: 'application/msword',
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  bmp: 'image/bmp',
  png: 'image/png',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  rtf: 'application/rtf',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
} as const;
