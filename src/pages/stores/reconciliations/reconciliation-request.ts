/*
 * Turns a pending reconciliation and its lines into the one object that is posted with the
 * approver's ticks. Each line is rebuilt from a fixed list of fields, so anything else that came
 * with it is left behind. Flag, entity, row state and user are then set on top; the flag has to
 * follow the spread fields, because the later key wins. A line flagged 1 goes out with 1 and
 * STORED_ROW, any other with 0 and DELETED_ROW.
 */
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { UserContext } from '../../../core/records';
import { isOne } from '../../../core/reply';
import { DELETED_ROW, STORED_ROW } from '../../../core/row-state';
import { IndentReconciliationRequest, PendingReconciliation } from '../../../services/store-records';
import { FieldValue } from '../../../shared/cards/format';

/** What goes back of a line, in this order; but for the tick, just as it came. */
const LINE_FIELDS = [
  'ID',
  'IndentReconciliationRequestID',
  'ReconcileFlag',
  'MaterialPurchaseIndentID',
  'MaterialPurchaseIndentDetailID',
  'Remarks',
  'IndentCode',
  'IndentDate',
  'IndentCreatedDate',
  'ProductName',
  'Unit',
  'RequiredQuantity',
  'ReceivedQuantity',
  'RequiredOn',
  'PlanningQuantity',
  'PlanningCode',
  'BalanceQuantity',
  'PendingDays',
  'IndentPlannginDetailID',
  'MaterialTransferQuantity',
  'TransferedQty',
  'ReceivedPOQty',
  'POQuantity',
  'ReceivedRateContractQty',
  'RateContractQuantity',
  'IndentDetailStatusID',
] as const;

/**
 * Derived from LINE_FIELDS, so a field added there is known to the type and sent back at once;
 * this needs the "as const". Partial, so a line may lack some of them.
 */
export type IndentReconciliationLine = Partial<Record<(typeof LINE_FIELDS)[number], FieldValue>>;

const FINANCIAL_YEAR = 1021;

/** The request with every line, ticked or not. The server takes the location for the department, too. */
export const generateIRRModel = (
  request: PendingReconciliation,
  lines: IndentReconciliationLine[],
  remarks: string | undefined,
  { CompanyID, LocationID, UserID }: UserContext,
): IndentReconciliationRequest => ({
  ID: request.ProgramRowID,
  CompanyID,
  ProjectID: request.ProjectID,
  LocationID,
  FinancialYearID: FINANCIAL_YEAR,
  DepartmentID: LocationID,
  RequestCode: request.TransactionCode,
  RequestDate: request.TransactionDate,
  CategoryLevel1Id: request.CategoryLevel1ID,
  CategoryLevel2Id: request.CategoryLevel2ID,
  MaterialPurchaseIndentid: request.IndentCode,
  ItemID: request.ItemID,
  Remarks: remarks,
  StateID: APPORVAL_STATUSID,
  EntityID: request.EntityID,
  IsDisapproved: 0,
  details: lines.map((line) => ({
    ...Object.fromEntries(LINE_FIELDS.map((field) => [field, line[field]])),
    ReconcileFlag: isOne(line.ReconcileFlag) ? 1 : 0,
    EntityID: request.EntityID,
    RowState: isOne(line.ReconcileFlag) ? STORED_ROW : DELETED_ROW,
    UserID,
  })),
  OldEntity: {},
  ApprovalStates: APPORVAL_STATUSID,
  UserID,
});
