import { CheckPointRecord, CheckPointRow } from '../../services/check-list-records';

/** The `StateID` of a check list. */
export const SAVED_FOR_LATER = 1;
export const SENT = 2;

/** A point as the form and the approver post it. Its own `StateID` is always "sent", in a draft too. */
export const postedPoint = (
  point: CheckPointRow,
  { Date, RowState, UserID }: Pick<CheckPointRecord, 'Date' | 'RowState' | 'UserID'>,
): CheckPointRecord => ({
  ID: point.ID || 0,
  QualityCheckListID: point.QualityCheckListID,
  CheckListPointID: point.ParameterID,
  CheckListPointTypeID: point.ParameterTypeID,
  Date,
  IsYes: point.IsYes,
  IsNo: point.IsNo,
  IsNotApplicable: point.IsNotApplicable,
  PointName: point.ParameterName,
  PointTypeName: point.ParameterType,
  Remarks: point.Remarks,
  StateID: SENT,
  RowState,
  UserID,
});
