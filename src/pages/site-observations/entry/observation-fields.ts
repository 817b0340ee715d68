/*
 * Holds the entry form of an observation and converts between it and the stored record. The
 * constructor sets the rules that depend on the side; choosing a type or a project then adjusts
 * them or empties fields. For an edit, setTransactionDetails has to run before createModel,
 * because the remembered row supplies the identifier and the responsible persons. Without it, the
 * record counts as new.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { NOBODY } from '../../../constants/texts/site-observations';
import { Option } from '../../../core/overlays';
import { UserContext } from '../../../core/records';
import { sameId } from '../../../core/reply';
import { EmployeeDirectoryRow } from '../../../services/service-request-service';
import {
  Cost,
  GOOD_PRACTICE,
  RAISES_NC,
  SiteObservationRecord,
  SiteObservationRow,
} from '../../../services/site-records';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { suggestControl, Suggested } from '../../../shared/fields/suggestions';
import { fillForm } from '../../../shared/forms/entered';
import { calculateReworkCost, costControl, storedReworkCost } from '../costs';
import { ObservationSide } from '../side';

/** What is entered for an observation: the fields, the rules between them, and the record that they make. */
export class ObservationFields {
  /**
   * The action hours start disabled, because no type is chosen yet and a disabled control does not
   * make the group invalid. Their pattern takes whole numbers from 1: '24' passes, '0' and '1.5'
   * do not.
   */
  readonly group = new FormGroup({
    date: untypedControl(Validators.required),
    projects: requiredControl<number>(),
    activity: requiredControl<number>(),
    section: requiredControl<number>(),
    floor: requiredControl<number>(),
    responsiblePerson1: suggestControl<EmployeeDirectoryRow>(Validators.required),
    responsiblePerson2: suggestControl<EmployeeDirectoryRow>(),
    observationType: requiredControl<number>(),
    violationType: new FormControl<number | null>(null),
    NCRType: new FormControl<number | null>(null),
    actionHours: new FormControl<string | number | null>({ value: null, disabled: true }, [
      Validators.required,
      Validators.pattern('[1-9][0-9]*'),
    ]),
    observation: untypedControl(Validators.required),
    actions: untypedControl(),
    MaterialCost: costControl(),
    LabourCost: costControl(),
    ReworkCost: new FormControl<Cost>(null),
  });
  readonly controls = this.group.controls;
  /** An edit offers no search: its second person stays or, on the quality side, is taken out. */
  secondPersons?: Option<Suggested<EmployeeDirectoryRow>>[];
  readonly hasCosts: boolean;
  private edited?: SiteObservationRow;

  constructor(private readonly side: ObservationSide) {
    this.hasCosts = side.records === 'costs';
    // On the side without costs both fields below keep no validator, so leaving them empty does
    // not block the form.
    if (!this.hasCosts) return;
    const { NCRType, ReworkCost } = this.controls;
    for (const control of [NCRType, ReworkCost]) {
      // Setting validators does not check the present value. Without the update that follows, an
      // empty field would still count as valid.
      control.setValidators(Validators.required);
      control.updateValueAndValidity();
    }
  }

  raisesNC = () => sameId(this.controls.observationType.value, RAISES_NC);
  isGoodPractice = () => sameId(this.controls.observationType.value, GOOD_PRACTICE);

  /** The user has typed one of its two parts. */
  calculateReworkCost() {
    const { MaterialCost, LabourCost, ReworkCost } = this.controls;
    // Replaces whatever stood in the rework cost, a stored value included: '100' and '50.5' give
    // '150.50', and an empty part counts as 0.
    ReworkCost.setValue(calculateReworkCost(MaterialCost.value, LabourCost.value));
  }

  /** The user has chosen another project. */
  forgetPlace() {
    // These three are chosen within a project. Resetting them to null makes their required rule
    // fail until the user has chosen again.
    const { activity, section, floor } = this.controls;
    for (const place of [activity, section, floor]) place.reset();
  }

  /** The user has chosen another type. */
  followType() {
    const { actionHours, ReworkCost } = this.controls;
    // Each change of type empties the hours, so none remain from the former type. They can be
    // entered, and are required, only while the type raises an NC.
    actionHours.reset({ value: null, disabled: !this.raisesNC() });
    // This replaces the rule set in the constructor. Good practice needs no rework cost; going
    // back to another type on the side with costs makes it required again.
    ReworkCost.setValidators(this.hasCosts && !this.isGoodPractice() ? Validators.required : null);
    ReworkCost.updateValueAndValidity();
  }

  /**
   * Fills the form from a stored observation. Its responsible persons cannot be replaced; on the quality side the
   * second can be taken out.
   */
  setTransactionDetails(row: SiteObservationRow) {
    // Marks the form as an edit; createModel and responsiblePersons depend on it.
    this.edited = row;
    const { projects, responsiblePerson1, responsiblePerson2, actionHours } = this.controls;
    // The same object goes into the form and into the choice offered below, so the current value
    // is one of the options even when they are compared by identity.
    const second = { text: row.ResponsiblePerson2 ?? '' };
    fillForm(this.group, {
      date: row.AuditDate,
      projects: row.ProjectID,
      activity: row.ActivityID,
      section: row.ProjectSectionID,
      floor: row.FloorID,
      responsiblePerson1: { text: row.ResponsiblePerson1 ?? '' },
      responsiblePerson2: second,
      observationType: row.ObservationTypeID,
      violationType: row.SafetyType ?? null,
      NCRType: row.NCRType ?? null,
      actionHours: row.ActionDuration,
      observation: row.Observation,
      actions: row.ActionTaken,
      MaterialCost: row.MaterialCost ?? null,
      LabourCost: row.LabourCost ?? null,
      ReworkCost: storedReworkCost(row),
    });
    // Has to follow the filling, since raisesNC reads the type that has just been set. The hours
    // stay disabled for other types.
    if (this.raisesNC()) actionHours.enable();
    // A disabled control keeps its value, so the name is still shown.
    responsiblePerson1.disable();
    // A choice makes sense only where a second person is stored: he can stay or be replaced by
    // nobody. Without a stored name, or on the side without costs, the field is locked.
    if (this.hasCosts && second.text) {
      this.secondPersons = [
        { label: second.text, value: second },
        { label: NOBODY, value: { text: '' } },
      ];
    } else responsiblePerson2.disable();
    // Locking the project is no change of project.
    projects.disable({ emitEvent: false });
  }

  createModel(
    user: UserContext,
    DocumentDetails: SiteObservationRecord['DocumentDetails'],
  ): SiteObservationRecord {
    // The raw value includes disabled controls. With the plain value, the locked project of an
    // edit would be absent from the record.
    const entered = this.group.getRawValue();
    // Both identifiers may be undefined: the first then becomes null, the second the value that
    // the side uses for nobody. That value also replaces a second identifier of 0.
    const [first, second] = this.responsiblePersons();
    // A new observation has the identifier 0. Hours typed as '24' are sent as the number 24, and
    // as 0 where the type raises no NC. On the side with costs, an empty material or labour cost
    // becomes 0; on the other side only the rework cost is sent, as 0.
    return {
      ID: this.edited?.ID ?? 0,
      FunctionID: this.side.functionId,
      ProjectID: entered.projects,
      AuditDate: entered.date,
      ActivityID: entered.activity,
      ProjectSectionID: entered.section,
      FloorID: entered.floor,
      ObservationTypeID: entered.observationType,
      ResponsiblePersonID1: first ?? null,
      ResponsiblePersonID2: second || this.side.entry.nobody,
      Observation: entered.observation,
      DocumentName: null,
      DocumentContentType: null,
      DocumentPath: null,
      SafetyTypeID: this.hasCosts ? 0 : entered.violationType,
      NCRTypeID: entered.NCRType,
      ActionDuration: this.raisesNC() ? Number(entered.actionHours) : 0,
      ...(this.hasCosts && {
        MaterialCost: entered.MaterialCost || 0,
        LabourCost: entered.LabourCost || 0,
      }),
      ReworkCost: this.hasCosts ? entered.ReworkCost : 0,
      CompanyID: user.CompanyID,
      ClosedRemarks: null,
      ActionTaken: entered.actions,
      IsClosed: false,
      ApprovalState: 3,
      UserID: user.UserID,
      DocumentDetails,
    };
  }

  /** The employees whom the two names stand for: those picked, or those stored while the name is unchanged. */
  private responsiblePersons() {
    const { responsiblePerson1: first, responsiblePerson2: second } = this.group.getRawValue();
    // For a new observation, only a person picked from the suggestions has a row and thus an
    // identifier; a name that was merely typed gives undefined.
    if (!this.edited) return [first?.row?.ID, second?.row?.ID];
    // An edit knows the second person only by name. If the text still equals the stored name, the
    // stored identifier is kept; after choosing nobody the texts differ and the result is
    // undefined. A missing name and an empty one count as equal.
    const isUnchanged = (second?.text ?? '') === (this.edited.ResponsiblePerson2 ?? '');
    return [this.edited.ResponsiblePersonID1, isUnchanged ? this.edited.ResponsiblePersonID2 : undefined];
  }
}
