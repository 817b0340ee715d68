import { Signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { today } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { StoredSlip } from '../../../services/mris-service';
import { requiredControl, textControl, untypedControl } from '../../../shared/fields/controls';
import { withStored } from '../../../shared/fields/options';
import { fillUnlessChanged, suggestControl } from '../../../shared/fields/suggestions';
import { emptyUnlessOffered, entered, fillForm } from '../../../shared/forms/entered';
import { placeChoices } from '../../../shared/projects/place-choices';
import { onlyElseOwnIfListed } from '../../../shared/projects/project-choice';
import { SlipLookUps } from './slip-look-ups';

/** Whom the material is issued to. */
export const CONTRACTOR = 1;
export const EMPLOYEE = 2;

/** The fields above a slip's items, with their choices. */
export class SlipHead {
  readonly openedAt = new Date();
  readonly requisitionFormGroup = new FormGroup({
    projectId: requiredControl<number>(),
    slipDate: textControl(Validators.required),
    section: requiredControl<number>(),
    floor: new FormControl<number | null>(null),
    activity: new FormControl<number | null>(null),
    issuedTo: new FormControl(CONTRACTOR),
    party: suggestControl<{ ID: number }>(),
    employee: suggestControl<{ ID: number }>(),
    equipment: suggestControl<{ ID: number }>(),
    remarks: untypedControl(),
  });
  readonly fields = this.requisitionFormGroup.controls;
  readonly lookUps = new SlipLookUps(entered(this.fields.projectId), () =>
    this.slip() ? this.fillNames(this.slip()!) : this.chooseProject(),
  );
  /** A stored slip shows its project and place also where the user's lists no longer hold them. */
  readonly choices = {
    projects: withStored(this.lookUps.projects, () => this.slip(), 'ProjectName', 'ProjectID'),
    ...placeChoices(this.lookUps.places, () => this.slip()),
  };

  constructor(
    private readonly user: UserContext,
    /** Nothing for a new slip, which is of today. */
    private readonly slip: Signal<StoredSlip | undefined>,
  ) {}

  open() {
    const slip = this.slip();
    if (slip) this.fill(slip);
    else this.fields.slipDate.setValue(today());
    void this.lookUps.data.load(this.user.UserID);
  }

  /** The user has chosen another project. */
  filterData() {
    const { section, floor, activity, employee, equipment } = this.fields;
    emptyUnlessOffered(section, this.choices.sections.rows());
    emptyUnlessOffered(floor, this.choices.floors.rows());
    emptyUnlessOffered(activity, this.choices.activities.rows());
    if (employee.value?.row && !this.lookUps.has('Table6', employee.value.row)) employee.setValue(null);
    if (equipment.value?.row && !this.lookUps.has('Table5', equipment.value.row)) equipment.setValue(null);
  }

  private chooseProject() {
    const { projectId } = this.fields;
    const project = onlyElseOwnIfListed(this.user.ProjectID ?? undefined, this.lookUps.data.value()?.Table);
    if (project && projectId.pristine) projectId.setValue(project);
  }

  /** A stored slip keeps its project, day and place. */
  private fill(slip: StoredSlip) {
    const { projectId, slipDate, section, floor, activity } = this.fields;
    fillForm(this.requisitionFormGroup, {
      projectId: slip.ProjectID,
      slipDate: slip.SlipDate ?? slip.CreatedDate ?? today(),
      section: slip.BlockID ?? null,
      floor: slip.FloorID ?? null,
      activity: slip.ActivityID ?? null,
      issuedTo: slip.EmployeeName == null ? CONTRACTOR : EMPLOYEE,
      party: null, // fillNames fills these three
      employee: null,
      equipment: null,
      remarks: slip.Remarks ?? null,
    });
    for (const field of [projectId, slipDate, section, floor, activity]) field.disable();
    this.fillNames(slip);
  }

  /** Whom the look-up data does not list stays on the slip, under the name that the slip has for him. */
  private fillNames(slip: StoredSlip) {
    const { lookUps, fields } = this;
    const party = lookUps.partyName(slip.ContractorID) ?? slip.ContractorName;
    const employee = lookUps.employeeName(slip.EmployeeID) ?? slip.EmployeeName;
    fillUnlessChanged(fields.party, slip.ContractorID, party);
    fillUnlessChanged(fields.employee, slip.EmployeeID, employee);
    fillUnlessChanged(fields.equipment, slip.EquipmentID, lookUps.equipmentName(slip.EquipmentID));
    // Only the look-up data names it. Before, another could take its place unseen.
    fields.equipment[lookUps.data.hasArrived() ? 'enable' : 'disable']();
  }
}
