import { FormControl, FormGroup, Validators } from '@angular/forms';
import { today } from '../../../core/dates';
import { UserContext } from '../../../core/records';
import { StoredSlip } from '../../../services/mris-service';
import { requiredControl, textControl, untypedControl } from '../../../shared/fields/controls';
import { fillUnlessChanged, suggestControl } from '../../../shared/fields/suggestions';
import { emptyUnlessOffered, entered } from '../../../shared/forms/entered';
import { SlipLookUps } from './slip-look-ups';

/** Whom the material is issued to. */
export const CONTRACTOR = 1;
export const EMPLOYEE = 2;

/** The fields above a slip's items, with their choices. */
export class SlipHead {
  readonly openedAt = new Date();
  readonly maxDate = today();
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
  readonly lookUps = new SlipLookUps(entered(this.fields.projectId));

  constructor(private readonly user: UserContext) {
    this.fields.projectId.setValue(user.ProjectID ?? null);
  }

  /** A new slip is of today, and of the only project where the user has just one. */
  async begin() {
    this.fields.slipDate.setValue(this.maxDate);
    await this.lookUps.data.load(this.user.UserID);
    const projects = this.lookUps.projects();
    if (projects.length === 1) this.fields.projectId.setValue(projects[0].value);
  }

  /** A stored slip keeps its project, day and place. */
  async editTransactionDetails(slip: StoredSlip) {
    const { projectId, slipDate, section, floor, activity, party, employee, equipment } = this.fields;
    this.requisitionFormGroup.patchValue({
      projectId: slip.ProjectID,
      slipDate: slip.SlipDate ?? slip.CreatedDate ?? this.maxDate,
      section: slip.BlockID ?? null,
      floor: slip.FloorID ?? null,
      activity: slip.ActivityID ?? null,
      issuedTo: slip.EmployeeName == null ? CONTRACTOR : EMPLOYEE,
      remarks: slip.Remarks ?? null,
    });
    for (const field of [projectId, slipDate, section, floor, activity]) field.disable();

    // Whom the look-up data no longer lists stays on the slip, under the name that the slip has for him.
    const fillNames = () => {
      const { lookUps } = this;
      fillUnlessChanged(
        party,
        slip.ContractorID,
        lookUps.partyName(slip.ContractorID) ?? slip.ContractorName,
      );
      fillUnlessChanged(
        employee,
        slip.EmployeeID,
        lookUps.employeeName(slip.EmployeeID) ?? slip.EmployeeName,
      );
      fillUnlessChanged(equipment, slip.EquipmentID, lookUps.equipmentName(slip.EquipmentID));
    };
    fillNames();
    await this.lookUps.data.load(this.user.UserID);
    fillNames();
  }

  /** The user has chosen another project. The items stay, with the stock that the former store had. */
  filterData() {
    const { section, floor, activity, employee, equipment } = this.fields;
    emptyUnlessOffered(section, this.lookUps.sections());
    emptyUnlessOffered(floor, this.lookUps.locations());
    emptyUnlessOffered(activity, this.lookUps.activities());
    if (employee.value?.row && !this.lookUps.has('Table6', employee.value.row)) employee.setValue(null);
    if (equipment.value?.row && !this.lookUps.has('Table5', equipment.value.row)) equipment.setValue(null);
  }
}
