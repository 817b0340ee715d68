/*
 * Converts labour slip rows between three shapes: the row as stored, the row as the form and its
 * editor hold it, and the record that is sent for saving. Stored rows are turned into form rows
 * when a slip is opened for change, and form rows are turned into records with the user's
 * identifier. The same form row also supplies the card in the list. An editor passes its row on by
 * a typed topic, declared here beside its name.
 */
import { SELECT_LOCATION } from '../../constants/texts/labour-slips';
import { Flag } from '../../core/records';
import { STORED_ROW } from '../../core/row-state';
import {
  Hours,
  LabourCategoryRow,
  LabourLocationRow,
  LabourSlipDetailRecord,
  StoredSlipDetailRow,
} from '../../services/labour-slip-records';
import { Cells } from '../../shared/cards/info-cells';
import { withPoint } from './man-hours';

/** By this topic a row editor hands its row to the form below it. */
declare module '../../core/topics' {
  // Merged into the interface of the topics module, so the compiler checks that this topic carries
  // exactly one row.
  interface Topics {
    addDLSDetail: [row: LabourSlipDetailRow];
  }
}

/**
 * Must be spelled as the key in the declaration above, or the topic loses its type.
 */
export const ROW_TOPIC = 'addDLSDetail';

/** One gang's work, as the form lists it and the editor changes it. */
export interface LabourSlipDetailRow {
  /** The identifiers of the saved row (`detailID`) and of its slip (`ID`); null for a new row. */
  detailID: number | null;
  ID: number | null;
  /** The position of the row that it replaces. */
  index: number | null;
  /**
   * Holds the chosen record and not just its identifier, because the card needs the name and the
   * saved record needs the ID.
   */
  labourType: LabourCategoryRow | undefined;
  numOfLabours: string | number | null;
  startTime: string | null;
  endTime: string | null;
  lunchTime: Hours | null;
  /**
   * Kept here as entered or stored; withPoint is applied on the way out, in
   * createSlipDetailsModel.
   */
  workingHours: Hours | null;
  location: LabourLocationRow | undefined;
  acitivityCategory: number | null;
  activityName?: string | null;
  acitivityCategoryRemarks: string | null;
  unit: number | null;
  /**
   * For display, like activityName: the saved record carries the identifier of the unit and not
   * this name.
   */
  unitName?: string | null;
  quantity: string | number | null;
  debitTo: string | null;
  debitToID: number | null;
  debitToRemarks: string | null;
  IsLumSumWork: Flag | null;
  /**
   * Copied unchanged into the saved record, so whoever edits a row must set it before the record
   * is made.
   */
  RowState: number;
}

/**
 * The labour type and the location are built as objects even when their identifiers are null, so
 * code that reads them must test the ID and not the object. The index is the row's position in the
 * list it came from, and the state marks it as already stored.
 */
export const fromStored = (row: StoredSlipDetailRow, index: number): LabourSlipDetailRow => ({
  detailID: row.DetailID,
  ID: row.id,
  index,
  labourType: { ID: row.LabourTypeID, LabourCategoryFullName: row.LabourCategoryFullName },
  numOfLabours: row.NumOfLabour,
  startTime: row.FromTime,
  endTime: row.TOTime,
  lunchTime: row.LunchHour,
  workingHours: row.WorkingHours,
  location: { ID: row.LocationID, LocationName: row.Locationname },
  acitivityCategory: row.ActivityCategoryID,
  activityName: row.itemcategoryname,
  acitivityCategoryRemarks: row.ActivityDetails,
  unit: row.UOMID,
  unitName: row.UOMShortName,
  quantity: row.Quantity,
  debitTo: row.DebitTo,
  debitToID: row.DebitPartyID,
  debitToRemarks: row.dtlremarks,
  IsLumSumWork: row.IsLumSumWork,
  RowState: STORED_ROW,
});

/**
 * The two identifiers change names: detailID becomes ID, and ID becomes DDLSlipID. A new row has
 * null in both and so sends 0 and 0, while a saved row with detailID 15 on slip 4 sends 15 and 4.
 * Missing numbers and times become 0, but the labour category, the remarks and the lump sum flag
 * may stay null. The index is not sent, as it matters only within the form.
 */
export const createSlipDetailsModel = (row: LabourSlipDetailRow, userId: number): LabourSlipDetailRecord => ({
  ID: row.detailID ?? 0,
  DDLSlipID: row.ID ?? 0,
  LabourCategoryTypeID: row.labourType?.ID ?? null,
  FromTime: row.startTime ?? 0,
  NumOfLabour: row.numOfLabours ?? 0,
  TOTime: row.endTime ?? 0,
  ActionedBy: userId,
  ActivityDetails: row.acitivityCategoryRemarks,
  LunchHour: row.lunchTime ?? 0,
  WorkingHours: withPoint(row.workingHours) ?? 0,
  WorkLocationID: row.location?.ID ?? 0,
  ActivityCategoryID: row.acitivityCategory ?? 0,
  UOMID: row.unit ?? 0,
  Quantity: row.quantity ?? 0,
  Remarks: row.debitToRemarks,
  DebitPartyID: row.debitToID ?? 0,
  TranType: 'string',
  IsLumSumWork: row.IsLumSumWork,
  RowState: row.RowState,
  UserId: userId,
});

/**
 * The labour type's name is looked for under two properties, since fromStored fills just the first
 * of them. The location is judged by its ID: a missing, null or 0 identifier shows the prompt to
 * select one, in the 'bad' tone. A row without a debit party leaves a falsy entry at the end.
 */
export const rowCard = (row: LabourSlipDetailRow): Cells => [
  {
    width: 9,
    icon: 'man',
    text: row.labourType?.LabourCategoryFullName ?? row.labourType?.CategoryFullName,
    tone: 'strong',
  },
  { width: 3, icon: 'people', text: row.numOfLabours, tone: 'strong' },
  { label: 'Start Time:', text: row.startTime },
  { label: 'End Time:', text: row.endTime },
  { label: 'Lunch Hours :', text: row.lunchTime },
  { label: 'Work Hours :', text: row.workingHours },
  row.location?.ID
    ? { width: 12, icon: 'location', text: row.location.LocationName }
    : { width: 12, icon: 'location', text: SELECT_LOCATION, tone: 'bad' },
  row.debitTo && { width: 12, icon: 'archive', text: row.debitTo },
];
