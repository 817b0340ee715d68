/*
 * Turns the form of a log book into the body that is posted, for a new one as well as for an
 * update. The day's fields are read once, the three kinds of rows are mapped one by one, and all
 * share the header's identifier and the same state and user. The function changes nothing in the
 * form.
 */
import { Logbook_ENTITY_ID } from '../../../constants/identifiers';
import { isAboveZero } from '../../../core/reply';
import { ADDED_ROW } from '../../../core/row-state';
import { LogBookReference, OperatorLogModel } from '../../../services/log-book-records';
import { LogBookForm } from './log-book-form';

interface Saving {
  ApprovalStates: number;
  UserID: number;
  /** Nothing for a new log book. */
  edited?: LogBookReference;
  /**
   * Known only once a stored log book has arrived; without it the rows are posted with 0.
   */
  headerId?: number;
}

/** What is posted of a log book. A field that a row lacks is undefined, and so left out of the body. */
export function operatorLogModel(
  form: LogBookForm,
  { ApprovalStates, UserID, edited, headerId }: Saving,
): OperatorLogModel {
  // Disabled fields must be posted too, and only the raw value includes them.
  const day = form.logBookGroup.getRawValue();
  const LogBookHeaderID = headerId ?? 0;
  const ofEveryRow = { ApprovalStates: 2, UserID };

  // A closing counts only if work was done and it is above zero. With an opening of 120, a closing
  // of 135 is posted as 135, but an empty one, or any closing on a day without work, as 120. A
  // reading without a row state is posted as an added row.
  const readings = form.readingData.posted().map((row) => ({
    ID: row.ID,
    LogBookHeaderID,
    EquipmentID: day.equipmentName,
    EquipmentCategoryID: day.equipmentCategory,
    ReadingID: row.ReadingID,
    Openning: row.Openning,
    Closing: !day.workDone && isAboveZero(row.Closing) ? row.Closing : row.Openning,
    Remarks: row.Remarks,
    RowState: row.RowState ?? ADDED_ROW,
    ...ofEveryRow,
  }));

  const work = form.wmData.posted().map((row) => ({
    ID: row.ID ?? 0,
    LogBookHeaderID,
    FromTime: row.FromTime,
    ToTime: row.ToTime,
    WorkDownHours: row.WorkDownHours,
    WorkDescriptionID: row.DescriptionID,
    ReadingID: row.ReadingID ?? 0,
    ProjectID: row.ProjectID,
    MachineOutput: row.MachineOutput,
    Remarks: row.Remarks,
    // The server wants the identifier here as well, not the text.
    Description: row.DescriptionID,
    IsChanged: row.IsChanged,
    RowState: row.RowState,
    ...ofEveryRow,
  }));

  // Unlike the work rows, breakdowns are posted even when no work was done.
  const breakdowns = form.breakDownData.posted().map((row) => ({
    ID: row.ID ?? 0,
    LogBookHeaderID,
    FromTime: row.FromTime,
    ToTime: row.ToTime,
    SpentHours: row.SpentHours,
    RMTypeID: row.RMTypeID,
    ReadingID: row.ReadingID,
    Reading: row.Reading,
    ReasonID: row.ReasonID,
    Reason: row.Reason,
    TypeID: row.TypeID,
    Remarks: row.Remarks,
    RowState: row.RowState,
    ...ofEveryRow,
    SubPartID: row.SubPartID,
    SubPartName: row.SubPartName,
  }));

  // Whether this is a draft or a submission shows only in ApprovalStates; StateID is the same for
  // both.
  return {
    ID: edited?.ProgramRowID ?? 0,
    LogBookCode: edited ? edited.LogBookCode : 0,
    EquipmentCategoryID: day.equipmentCategory,
    LogBookDate: day.date,
    ProjectID: day.project!,
    EquipmentID: day.equipmentName,
    StartTime: day.startTime,
    EndTime: day.endTime,
    Remarks: day.remarks,
    StateID: 2,
    EntityID: Number(Logbook_ENTITY_ID),
    IdleHours: form.idleHours(),
    LunchHours: day.lunchHours?.Value ?? null,
    OperatorID: day.operator?.row?.ID ?? null,
    OperatorID2: day.secondOperator?.row?.ID ?? null,
    IsNoWorkDone: day.workDone,
    ApprovalStates,
    UserID,
    OldEntity: {},
    readingCapturingDetails: readings,
    workDescriptionDetails: day.workDone ? undefined : work,
    inHouseDetails: [],
    breakDownDetails: breakdowns,
  };
}
