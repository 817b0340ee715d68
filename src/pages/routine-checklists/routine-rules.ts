/*
 * Holds the rules of the routine check lists: when a point counts as answered, how the path of the
 * header's picture is shortened, and how the points become the records that are posted.
 */
import { Option } from '../../core/overlays';
import { RoutineChecklistParameter, RoutineChecklistRecord } from '../../services/safety-service';
import { answerOf } from '../../shared/check-lists/answer-flags';
import { labelOf } from '../../shared/fields/options';
import { storedPath } from '../../shared/files/stored-file';

export const ROUTINE_PAGE = 'ManageRoutineCheckList.aspx';

export const isAnswered = (parameter: RoutineChecklistParameter) => !!answerOf(parameter);

/** The header's picture is stored with the server's own back slashes, unlike every other file. */
export function headerPath(fullPath: string): string {
  // Cuts at the last match, so 'C:/site/UploadedFiles\a.jpg' becomes '~/UploadedFiles\a.jpg'. A
  // match at position 0 counts too, hence the test for below zero.
  const start = fullPath.lastIndexOf('/UploadedFiles');
  return start < 0 ? storedPath(fullPath) : `~${fullPath.slice(start)}`;
}

/**
 * Copies field by field, so nothing else on a row is posted. The person's name is looked up by ID
 * first, because picking another person on the card changes only `ConcernPersonID` and leaves the
 * former `EmployeeName`.
 */
export const createCheckListParameters = (
  parameters: RoutineChecklistParameter[],
  employees: Option<number>[],
  RowState: number,
  UserID: number,
): RoutineChecklistRecord['CheckListDetails'] =>
  parameters.map((parameter) => ({
    ID: parameter.ID,
    RoutineCheckListHeaderID: parameter.RoutineCheckListHeaderID,
    ParameterID: parameter.ParameterID,
    ObservationTypeID: parameter.ObservationTypeID,
    IsYes: parameter.IsYes,
    IsNo: parameter.IsNo,
    IsNotApplicable: parameter.IsNotApplicable,
    Remarks: parameter.Remarks,
    ParameterName: parameter.ParameterName,
    ConcernPersonID: parameter.ConcernPersonID,
    NCDuration: parameter.NCDuration,
    ConcernPerson: labelOf(employees, parameter.ConcernPersonID) ?? parameter.EmployeeName,
    IsAdditional: null,
    CompanyID: 1,
    StateID: 0,
    RowState,
    UserID,
  }));
