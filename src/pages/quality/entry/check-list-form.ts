/*
 * Translates a check list between the row that the server returns, the values of the form and the
 * record that is posted. enteredFrom fills the form from a stored row, and checkListRecord joins
 * the form's values with the points and photos of a CheckListContent. A field of the head has its
 * place in all three and may change its name on the way: the unit comes in as PartID and goes out
 * as PourID.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { sameDayInUtc } from '../../../core/dates';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { CheckListRecord, CheckListRow, DocumentDetail } from '../../../services/check-list-records';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { postedPoint } from '../posted-point';
import { CheckListContent } from './check-list-content';

/** The head of a check list, as it is entered. */
export const checkListForm = () =>
  new FormGroup({
    projects: requiredControl<number>(),
    activity: requiredControl<number>(),
    section: requiredControl<number>(),
    floor: requiredControl<number>(),
    unit: requiredControl<number>(),
    startDate: untypedControl(Validators.required),
    endDate: new FormControl<string | null>({ value: null, disabled: true }),
    element: untypedControl(),
    drawingNumber: untypedControl(),
    coverage: untypedControl(),
    remarks: untypedControl(),
    allowDuplicate: new FormControl<boolean | null>(null),
  });

/**
 * The raw value includes disabled controls; the plain value would leave out endDate.
 */
type Entered = ReturnType<ReturnType<typeof checkListForm>['getRawValue']>;

/**
 * Where a field has two possible names, the first that is neither null nor undefined wins, so an
 * empty Remarks isn't replaced by remarks.
 */
export const enteredFrom = (row: CheckListRow): Entered => ({
  projects: row.ProjectID,
  activity: row.ActivityID,
  section: row.BlockID,
  floor: row.FloorID,
  unit: row.PartID,
  startDate: row.FromDate,
  endDate: sameDayInUtc(row.ToDate),
  element: row.Element ?? null,
  drawingNumber: row.DrawingNumber ?? row.DrawingNo ?? null,
  coverage: row.Coverage ?? null,
  remarks: row.Remarks ?? row.remarks ?? null,
  allowDuplicate: row.IsDuplicateAllow ?? null,
});

/** The posted check list. A new one has the `ID` 0. */
export function checkListRecord(
  form: Entered,
  { checkListPoints, documents }: CheckListContent,
  { ID, StateID, UserID }: Pick<CheckListRecord, 'ID' | 'StateID' | 'UserID'>,
): CheckListRecord {
  // One state for all points, decided by the ID of the check list: 0 makes them added rows. Photos
  // keep their own RowState.
  const RowState = ID ? STORED_ROW : ADDED_ROW;
  // The assertions on the five choices check nothing at run time, so the form has to be valid
  // before this is called. Without an end date, the start date stands in for it.
  return {
    ID,
    ProjectID: form.projects!,
    ActivityID: form.activity!,
    BlockID: form.section!,
    FloorID: form.floor!,
    PourID: form.unit!,
    FromDate: sameDayInUtc(form.startDate),
    ToDate: form.endDate ?? form.startDate,
    Element: form.element,
    DrawingNo: form.drawingNumber,
    Coverage: form.coverage,
    Remarks: form.remarks,
    IsDuplicateAllow: form.allowDuplicate,
    StateID,
    UserID,
    CheckListDetails: checkListPoints().map((point) =>
      postedPoint(point, { Date: point.WorkDate || null, RowState, UserID }),
    ),
    DocumentDetails: documents().map((document) => createDocumentModel(document, UserID)),
  };
}

/**
 * Copies field by field, so anything else that a row carries is not posted.
 */
const createDocumentModel = (document: DocumentDetail, UserID: number): DocumentDetail => ({
  ID: document.ID,
  QualityCheckListHeaderID: document.QualityCheckListHeaderID,
  ParameterID: document.ParameterID,
  ParameterName: document.ParameterName,
  DocumentName: document.DocumentName,
  FileName: document.FileName,
  FileContentType: document.FileContentType,
  FilePath: document.FilePath,
  RowState: document.RowState,
  UserID,
});
