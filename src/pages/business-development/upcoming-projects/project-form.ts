/*
 * Defines the fields of an upcoming project and the way between the stored row, the form and the
 * post. `valuesOf` fills the form, `postedFields` reads it back, and `complaintAbout` judges the
 * posted fields, not the controls. The city needs the most care: the record has CityID, CityName
 * and StateID, while the form has one control with a text and, for a known city, its row.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Id } from '../../../core/records';
import { City, UpcomingProjectModel, UpcomingProjectRow } from '../../../services/tender-service';
import { untypedControl, wholeNumber } from '../../../shared/fields/controls';
import { suggestControl } from '../../../shared/fields/suggestions';

const choice = () => new FormControl<Id | null>(null);
/**
 * null means not answered yet, which is something other than 0 for "no".
 */
const yesOrNo = () => new FormControl<number | null>(null);
const digits = () => new FormControl<string | number | null>(null, wholeNumber);

/** Its validators only mark a field; what a save demands is in `complaintAbout`. */
export const projectForm = () =>
  new FormGroup({
    ProjectName: untypedControl(Validators.required),
    ClientID: choice(),
    ProjectLocation: untypedControl(Validators.required),
    CityName: suggestControl<City>(Validators.required),
    StateName: untypedControl(),
    ContactPerson: untypedControl(),
    ContactNumber: digits(),
    ProjectTypeID: choice(),
    ProjectDescription: untypedControl(),
    TentativeStartDate: untypedControl(),
    ProjectSize: digits(),
    ProjectCost: digits(),
    TentativeBidDate: untypedControl(),
    ContractTypeID: choice(),
    WithMaterial: yesOrNo(),
    WithServices: yesOrNo(),
    ProjectRemarkID: choice(),
    ProjectStatusID: yesOrNo(),
    TenderReceived: yesOrNo(),
    SubmissionBidDate: untypedControl(),
  });

type ProjectForm = ReturnType<typeof projectForm>;
type ProjectFields = Omit<UpcomingProjectModel, 'ID' | 'UserID' | 'DocumentDetails'>;

/** What a stored project fills the form with. The state's name comes with the look-up lists. */
export const valuesOf = ({ CityID, CityName, StateID, ...row }: UpcomingProjectRow) => {
  // One that was only typed has neither.
  const city = CityID || StateID ? { ID: CityID ?? 0, CityName, StateID } : undefined;
  // City 4, "Surat", in state 2 gives the text with a row. "Sangamner" with both IDs 0 gives the
  // text without one, just as if it had been typed. With no IDs and no name the control is null,
  // so that it counts as empty.
  return {
    ...row,
    StateName: null,
    CityName: city || CityName ? { text: CityName ?? '', row: city } : null,
  };
};

/** A stored name goes back as it came; an erased one is the empty text, as in every other field. */
const cityNameOf = ({ value, dirty }: ProjectForm['controls']['CityName']) =>
  value?.row ? (value.row.CityName ?? null) : (value?.text ?? (dirty ? '' : null));

/**
 * Takes the group and not its values, because `cityNameOf` needs the dirty mark. An open choice
 * becomes 0, but WithMaterial and WithServices stay null, since `complaintAbout` has to tell
 * "without" from no answer. A city that was typed and not picked has no row, so its CityID and
 * StateID are 0.
 */
export function postedFields(group: ProjectForm): ProjectFields {
  const form = group.getRawValue();
  return {
    ProjectName: form.ProjectName,
    ClientID: form.ClientID ?? 0,
    ClientName: form.ClientID ?? 0,
    ProjectLocation: form.ProjectLocation,
    StateID: form.CityName?.row?.StateID ?? 0,
    StateName: form.StateName,
    CityID: form.CityName?.row?.ID ?? 0,
    CityName: cityNameOf(group.controls.CityName),
    ContactPerson: form.ContactPerson ?? '',
    ContactNumber: form.ContactNumber ?? '',
    ProjectTypeID: form.ProjectTypeID ?? 0,
    ProjectDescription: form.ProjectDescription ?? '',
    TentativeStartDate: form.TentativeStartDate,
    ProjectSize: form.ProjectSize ?? 0,
    ProjectCost: form.ProjectCost ?? 0,
    TentativeBidDate: form.TentativeBidDate,
    ContractTypeID: form.ContractTypeID ?? 0,
    WithMaterial: form.WithMaterial,
    WithServices: form.WithServices,
    ProjectRemarkID: form.ProjectRemarkID ?? 0,
    ProjectRemarks: form.ProjectRemarkID ?? 0,
    ProjectStatusID: form.ProjectStatusID ?? 0,
    TenderReceived: form.TenderReceived ?? 0,
    SubmissionBidDate: form.SubmissionBidDate,
  };
}

const FOR_A_TENDER = [
  'ContactPerson',
  'ContactNumber',
  'ProjectDescription',
  'TentativeStartDate',
  'ProjectSize',
  'ProjectCost',
  'TentativeBidDate',
  'ContractTypeID',
  'SubmissionBidDate',
] as const;
/**
 * CityID is what demands a listed city: one that was merely typed has a name but the ID 0.
 */
const WITHOUT_A_TENDER = ['ProjectName', 'CityID', 'CityName', 'StateName', 'ProjectTypeID'] as const;

/** Why a project can't be saved, if it can't. */
export function complaintAbout(project: ProjectFields): string | undefined {
  // null, the empty text and 0 all count as lacking, which fits the 0 that `postedFields` puts in
  // for an open choice.
  const lacks = (field: keyof ProjectFields) => !project[field];
  // 0 is an answer for these two: "without".
  const lacksTerms = project.WithMaterial === null || project.WithServices === null;
  // An unanswered TenderReceived has become 0 by now and is judged as a project without a tender.
  const isIncomplete =
    (project.TenderReceived === 1 && (lacksTerms || FOR_A_TENDER.some(lacks))) ||
    (project.TenderReceived === 0 && WITHOUT_A_TENDER.some(lacks));
  if (isIncomplete) return 'Please fill all the details properly';
  // Status 1 passes without a remark. Status 0, whether chosen or left open, needs one: status 0
  // with remark 2 passes, 0 with 0 does not.
  return lacks('ProjectStatusID') && lacks('ProjectRemarkID')
    ? 'Please select Project Remarks First'
    : undefined;
}
