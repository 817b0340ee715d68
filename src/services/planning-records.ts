/** A number of workers. The server sends it as a number or as its text, and at times not at all. */
export type Workers = number | string | null | undefined;

/** A daily progress report that waits for the user. Its history goes by `ProgramRowID`, all else by `ID`. */
export interface PendingReport {
  ID: number;
  ProgramRowID: number;
  EntityID: number;
  ProjectID: number;
  ProjectName: string | null;
  TransactionCode: string | null;
  TransactionDate: string | null;
  CreatedBy: string | null;
}

export interface DailyProgressDetail {
  Table: ConstraintsAndReasonsRow[];
  Table1: CriticalIndentRow[];
  Table2: DailyManpowerRow[];
}

interface ConstraintsAndReasonsRow {
  ConstraintsAndReasons: string | null;
  ProposedActionPlan: string | null;
}

export interface CriticalIndentRow {
  ItemName: string | null;
  Quantity: number | null;
  UOMShortName: string | null;
  IndentCode: string | null;
  RequiredOn: string | null;
  Remarks: string | null;
}

export interface DailyManpowerRow {
  ContractorName: string | null;
  ItemCategoryName: string | null;
  Skilled: Workers;
  UnSkilled: Workers;
  Remarks: string | null;
}

export interface BOQDetailRow {
  BOQName: string | null;
  BOQQuantity: number | null;
  TodayAchivedQuantity: number | null;
}

/** One element that the look-ahead plan (LPS) wants built. */
export interface LPSPlanRow {
  DetailID: number;
  SubActivityID: number;
  SubActivityName: string | null;
  BlockID: number;
  SectionName: string | null;
  FloorID: number;
  FloorName: string | null;
  PartID: number;
  PartName: string | null;
  ElementID: number;
  ElementName: string | null;
  ElementIdentification: string | null;
  PlanStartDate: string | null;
  PlanEndDate: string | null;
  /** The server's clock, on every row. */
  ServerDate: string | null;
}

export interface LPSViewRow extends LPSPlanRow {
  ActualStartDate?: string | null;
  /** A row that has one is completed. */
  ActualEndDate?: string | null;
  /** PPC: percent of the plan complete. */
  DailyPPC: number | null;
  Progress: number | null;
}

export interface LPSWeekPPCRow {
  Week: string | null;
  AverageDailyPPC: number | null;
  AverageWeeklyPPC: number | null;
  FromDate: string | null;
  ToDate: string | null;
  ServerDate: string | null;
}

export interface LPSEndRequest {
  DetailID: number;
  DelayEndRemarks: string | null;
  UserID: number;
}

/** An activity whose actual dates are recorded. */
export interface ActivityActualHeader {
  ID: number;
  PlanningCode: string | null;
  ActivityName: string | null;
  ActualCode: string | null;
  CreatedDate: string | null;
}

/** What is read and posted of an activity's part under the same names. */
interface ActivityPart {
  ID: number;
  Version: number | null;
  /** The `SrNo` of the part that comes before; 0 or less for none. */
  Predicisor: number | null;
  BlockID: number;
  FloorID: number;
  PartID: number;
  ActivityID: number;
  UOMID: number;
  Qty: number | null;
  Duration: number | null;
  ActualDays: number | null;
  PlannedCycleTime: number | null;
  ActualCycleTime: number | null;
  Remarks: string | null;
}

export interface ActivityActualDetail extends ActivityPart {
  SrNo: number;
  BlockName: string | null;
  FloorName: string | null;
  PartName: string | null;
  PlanStartDateForMobile: string | null;
  PlanEndDateForMobile: string | null;
  ActualStartDateForMobile: string | null;
  ActualEndDateForMobile: string | null;
  /** The actual end once more, but day first: "08/06/2026". */
  ActualEndDate: string | null;
}

export interface ActivityActualUpdate extends ActivityPart {
  ActivityActualHeaderID: number;
  PlanStartDate: string | null;
  PlanFinishDate: string | null;
  ActualStartDate: string | null;
  ActualFinishDate: string | null;
  RowState: 1;
  UserID: number;
}

export interface WeeklyManpowerRow {
  ID: number;
  Week: string | null;
  Required: Workers;
  Available: Workers;
  Shortfall: Workers;
  Excess: Workers;
}

export interface ProjectWeekManpowerRow {
  ProjectID: number | null;
  Project: string | null;
  /** 1 to 4, not the `ID` of the week. */
  Week: number | null;
  Required: Workers;
  AvgAvailable: Workers;
  AvgShortfallExcess: Workers;
}

/** The day of the week that is a Sunday comes as `Day3SUN` in place of `Day3`. */
export interface CategoryManpowerRow {
  Category: string | null;
  Type: string | null;
  ContractorID?: number | null;
  ContractorName?: string | null;
  PhoneNo?: string | null;
  Required?: Workers;
  AVGAvailable?: Workers;
  AVGShortfallExcess?: Workers;
  [day: `Day${string}`]: Workers;
}

export interface ProductivityRow {
  ProductivityID: number;
  ProductivityName: string | null;
}

/** Yesterday's manpower: `Yds` were there, `ShortYDS` were missing. */
interface DailyManpower {
  Required: Workers;
  Yds: Workers;
  ShortYDS: Workers;
  AVG: Workers;
}

export interface DailyProjectManpowerRow extends DailyManpower {
  ProjectID: number;
  ProjectCode: string | null;
}

export interface DailyCategoryManpowerRow extends DailyManpower {
  ProjectName: string | null;
  CategoryName: string | null;
  ShortAVG: Workers;
}
