import { computed, inject, Signal, signal } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { loadable } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { dataSet, rowsIfAny } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import {
  ConfirmationDetailSet,
  ConfirmationParameterRow,
  ConfirmationTaskRow,
  EmployeeConfirmationModel,
  EmployeeConfirmationService,
  PendingConfirmation,
  Rating,
} from '../../../services/employee-confirmation-service';
import { mustStillWait } from '../../../shared/approvals/still-waits';
import { Tried } from '../../../shared/approvals/tried';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { entered } from '../../../shared/forms/entered';
import { SaveFlow } from '../../../shared/forms/save-flow';
import { Probationer } from '../probationer';

/** The topic by which a saved review makes the list load again. */
export const REVIEWED = 'EmpCOnfApprovalsLoaded';

const CONFIRMED = 1;
export const DECISIONS: Option<number>[] = [
  { value: CONFIRMED, label: 'Confirmed' },
  { value: 2, label: 'Extended upto 3 Months' },
  { value: 3, label: 'Extended upto 6 Months' },
  { value: 4, label: 'Termination' },
];

interface Entries {
  fields: unknown[];
  /** By task, and by parameter. */
  ratings: Map<unknown, Rating>;
  points: Map<unknown, Rating>;
}

const tried = new Tried<Entries>();

/** What the reviews of all levels have in common: what they read of a confirmation, the decision, and its saving. */
export class Review {
  private readonly service = inject(EmployeeConfirmationService);

  readonly employee = new Probationer();
  readonly details = loadable({
    fetch: (id: number) => this.service.GetEmployeeConfirmationDetailsByID(id),
    read: dataSet<ConfirmationDetailSet>,
    failureToast: false,
  });
  /** The tasks and the parameters, each with its rating as it stands on the screen. */
  readonly EmpConfApproval = computed(() =>
    rowsIfAny<ConfirmationTaskRow>(this.details.value()?.Table1).map((row) => ({
      ...row,
      Rating: signal(this.triedBefore?.ratings.get(row.ID ?? row.Task) ?? row.Rating),
    })),
  );
  readonly EmpOverAllPerf = computed(() =>
    rowsIfAny<ConfirmationParameterRow>(this.details.value()?.Table2).map((row) => ({
      ...row,
      PointRating: signal(this.triedBefore?.points.get(row.ParameterID) ?? row.PointRating),
    })),
  );

  readonly ConfirmationID = requiredControl<number>();
  /** Keeps its text while it is hidden, and is posted with any decision. */
  readonly StatusRemarks = untypedControl();
  private readonly decision = entered(this.ConfirmationID);
  readonly needsRemarks = computed(() => (this.decision() ?? CONFIRMED) !== CONFIRMED);

  /** As it was when the review was opened. */
  private triedBefore?: Entries;

  /** The confirmation's identifier, 0 where the list has given none. */
  readonly id = computed(() => this.approval().ProgramRowID || 0);

  constructor(
    private readonly screen: ScreenScope,
    private readonly flow: SaveFlow,
    private readonly approval: Signal<PendingConfirmation>,
    /** The fields that only this level has. */
    private readonly own: AbstractControl,
  ) {}

  getEmployeesDetails() {
    this.triedBefore = tried.get(this.screen, this.approval());
    this.triedBefore?.fields.forEach((value, i) => this.fields()[i].setValue(value));
    this.employee.load(this.approval().EmployeeID);
    void this.details.load(this.id());
  }

  /** The last steps of a review's Save: checks the decision, posts, and goes back to the list. */
  async decide(
    model: EmployeeConfirmationModel,
    update: 'updateEmployeeConfirmation' | 'UpdateEmployeeConfirmationForMobileApp',
  ) {
    this.ConfirmationID.markAsTouched();
    this.flow.check(
      model.ConfirmationDecisionID,
      'Please select confirmation decision from list.',
      'decision-fields choice-field',
    );
    this.flow.check(
      model.StatusRemarks || !this.needsRemarks(),
      'Please enter confirmation remarks.',
      'decision-fields text-field',
    );
    if (!model.ID) return;
    tried.keep(this.screen, this.approval(), {
      fields: this.fields().map(({ value }) => value as unknown),
      ratings: new Map(this.EmpConfApproval().map(({ ID, Task, Rating }) => [ID ?? Task, Rating()])),
      points: new Map(this.EmpOverAllPerf().map((row) => [row.ParameterID, row.PointRating()])),
    });
    await mustStillWait(this.screen, this.details);
    await this.flow.send('Updating Employee Confirmation Details.', () => this.service[update](model), {
      refused: this.screen.longToast,
      once: true,
    });
    tried.forget(this.screen, this.approval());
    this.screen.longToast('Updated successfully !!');
    this.screen.publish(REVIEWED);
    this.flow.close();
  }

  private fields(): AbstractControl[] {
    return [this.own, this.ConfirmationID, this.StatusRemarks];
  }
}
