import { Option } from '../../core/overlays';
import { isOne } from '../../core/reply';
import { RoutineChecklistParameter, RoutineChecklistRecord } from '../../services/safety-service';
import { labelOf } from '../../shared/fields/options';
import { storedPath } from '../../shared/files/stored-file';

export const ROUTINE_PAGE = 'ManageRoutineCheckList.aspx';

const ANSWERS = ['IsYes', 'IsNo', 'IsNotApplicable'] as const;
export type Answer = (typeof ANSWERS)[number];

/** The server sends these flags as texts, too. */
export const isAnswer = (parameter: RoutineChecklistParameter, answer: Answer) =>
  isOne(parameter[answer]) || parameter[answer] === 'true';

export const isAnswered = (parameter: RoutineChecklistParameter) =>
  ANSWERS.some((answer) => isAnswer(parameter, answer));

/** The header's picture is stored with the server's own back slashes, unlike every other file. */
export function headerPath(fullPath: string): string {
  const start = fullPath.lastIndexOf('/UploadedFiles');
  return start < 0 ? storedPath(fullPath) : `~${fullPath.slice(start)}`;
}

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
