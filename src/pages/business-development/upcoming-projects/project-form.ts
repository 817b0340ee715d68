import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Id } from '../../../core/records';
import { City, UpcomingProjectModel, UpcomingProjectRow } from '../../../services/tender-service';
import { untypedControl, wholeNumber } from '../../../shared/fields/controls';
import { suggestControl } from '../../../shared/fields/suggestions';

const choice = () => new FormControl<Id | null>(null);
const yesOrNo = () => new FormControl<number | null>(null);
const digits = () => new FormControl<string | number | null>(null, wholeNumber);

/** Its validators only mark a field; what a save demands is in `complaintAbout`. */
export const projectForm = () =>
  new FormGroup({
    projectName: untypedControl(Validators.required),
    clientName: choice(),
    projectLocation: untypedControl(Validators.required),
    cityName: suggestControl<City>(Validators.required),
    stateName: untypedControl(),
    contactPerson: untypedControl(),
    contactNumber: digits(),
    projectType: choice(),
    projectDescription: untypedControl(),
    tentativeStartDate: untypedControl(),
    projectSize: digits(),
    projectCost: digits(),
    tentativeBidDate: untypedControl(),
    contractType: choice(),
    withMaterial: yesOrNo(),
    withServices: yesOrNo(),
    remarks: choice(),
    projectStatus: yesOrNo(),
    tenderReceived: yesOrNo(),
    tenderSubmissionDate: untypedControl(),
  });

type ProjectForm = ReturnType<typeof projectForm>;
type ProjectValues = ReturnType<ProjectForm['getRawValue']>;
type ProjectFields = Omit<UpcomingProjectModel, 'ID' | 'UserID' | 'DocumentDetails'>;

/** The state's name comes with the look-up lists. */
export const valuesOf = (row: UpcomingProjectRow): ProjectValues => ({
  projectName: row.ProjectName,
  clientName: row.ClientID,
  projectLocation: row.ProjectLocation,
  cityName: {
    text: row.CityName ?? '',
    row: { ID: row.CityID ?? 0, CityName: row.CityName, StateID: row.StateID },
  },
  stateName: null,
  contactPerson: row.ContactPerson,
  contactNumber: row.ContactNumber,
  projectType: row.ProjectTypeID,
  projectDescription: row.ProjectDescription,
  tentativeStartDate: row.TentativeStartDate,
  projectSize: row.ProjectSize,
  projectCost: row.ProjectCost,
  tentativeBidDate: row.TentativeBidDate,
  contractType: row.ContractTypeID,
  withMaterial: row.WithMaterial,
  withServices: row.WithServices,
  remarks: row.ProjectRemarkID,
  projectStatus: row.ProjectStatusID,
  tenderReceived: row.TenderReceived,
  tenderSubmissionDate: row.SubmissionBidDate,
});

/** A stored name goes back as it came; an erased one is the empty text, as in every other field. */
const cityNameOf = ({ value, dirty }: ProjectForm['controls']['cityName']) =>
  value?.row ? (value.row.CityName ?? null) : (value?.text ?? (dirty ? '' : null));

export function postedFields(group: ProjectForm): ProjectFields {
  const form = group.getRawValue();
  return {
    ProjectName: form.projectName,
    ClientID: form.clientName ?? 0,
    ClientName: form.clientName ?? 0,
    ProjectLocation: form.projectLocation,
    StateID: form.cityName?.row?.StateID ?? 0,
    StateName: form.stateName,
    CityID: form.cityName?.row?.ID ?? 0,
    CityName: cityNameOf(group.controls.cityName),
    ContactPerson: form.contactPerson ?? '',
    ContactNumber: form.contactNumber ?? '',
    ProjectTypeID: form.projectType ?? 0,
    ProjectDescription: form.projectDescription ?? '',
    TentativeStartDate: form.tentativeStartDate,
    ProjectSize: form.projectSize ?? 0,
    ProjectCost: form.projectCost ?? 0,
    TentativeBidDate: form.tentativeBidDate,
    ContractTypeID: form.contractType ?? 0,
    WithMaterial: form.withMaterial,
    WithServices: form.withServices,
    ProjectRemarkID: form.remarks ?? 0,
    ProjectRemarks: form.remarks ?? 0,
    ProjectStatusID: form.projectStatus ?? 0,
    TenderReceived: form.tenderReceived ?? 0,
    SubmissionBidDate: form.tenderSubmissionDate,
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
const WITHOUT_A_TENDER = ['ProjectName', 'CityID', 'CityName', 'StateName', 'ProjectTypeID'] as const;

/** Why a project can't be saved, if it can't. */
export function complaintAbout(project: ProjectFields): string | undefined {
  const lacks = (field: keyof ProjectFields) => !project[field];
  // 0 is an answer for these two: "without".
  const lacksTerms = project.WithMaterial === null || project.WithServices === null;
  const isIncomplete =
    (project.TenderReceived === 1 && (lacksTerms || FOR_A_TENDER.some(lacks))) ||
    (project.TenderReceived === 0 && WITHOUT_A_TENDER.some(lacks));
  if (isIncomplete) return 'Please fill all the details properly';
  return lacks('ProjectStatusID') && lacks('ProjectRemarkID')
    ? 'Please select Project Remarks First'
    : undefined;
}
