/*
 * Runs the first level of a confirmation review, from loading to posting. The shared `Review`
 * supplies the employee, the tasks, the parameters and the decision, while this component adds the
 * trainings, the free remarks and the rating totals. The ratings are signals inside the rows of
 * `Review`, so totals and posted model read what stands on the screen. Save waits for the loads,
 * builds the model, checks trainings and task ratings, and leaves the decision and the posting to
 * `Review.decide`.
 */
import { Component, computed, inject, input, OnInit, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { loadable } from '../../../core/loadable';
import { numberOrZero, table } from '../../../core/reply';
import { STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import {
  ConfirmationEmployeeRow,
  EmployeeConfirmationModel,
  EmployeeConfirmationService,
  PendingConfirmation,
  Rating,
  TrainingRow,
} from '../../../services/employee-confirmation-service';
import { untypedControl } from '../../../shared/fields/controls';
import { MultiChoiceField } from '../../../shared/fields/multi-choice-field';
import { choicesOf } from '../../../shared/fields/options';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { EmployeePanel } from '../employee-panel';
import { DecisionFields } from './decision-fields';
import { RatingSections } from './rating-sections';
import { Review } from './review';

/**
 * Three trainings pass and a fourth stops the save.
 */
const MOST_TRAININGS = 3;

/** The first reviewer rates the employee's tasks and performance, requires trainings, and decides. */
@Component({
  selector: 'employee-confirmation-approval-details',
  imports: [FORM_PARTS, DecisionFields, EmployeePanel, MultiChoiceField, RatingSections],
  templateUrl: './level-one-review.html',
  styles: ':host { --short-height: 158px; }',
})
export default class EmployeeConfirmationApprovalDetailsComponent implements OnInit {
  readonly approval = input.required<PendingConfirmation>();

  private readonly service = inject(EmployeeConfirmationService);
  private readonly screen = screenScope('EmployeeConfirmationApprovalDetailsComponent');
  protected readonly flow = saveFlow(this.screen);
  /**
   * A required query throws if read before the view holds a `rating-sections`, so read it in
   * handlers such as `save`, not during construction.
   */
  private readonly ratings = viewChild.required(RatingSections);

  protected readonly EmpConfGroup = new FormGroup({
    trainingID: new FormControl<number[]>([], { nonNullable: true }),
    OtherTraining: untypedControl(),
    Strength: untypedControl(),
    Weekness: untypedControl(),
    AddComments: untypedControl(),
  });
  /**
   * Must stay below the fields it is given, since initialisers run in order. `approval` is handed
   * over as a signal and not read here, because a required input has no value yet during
   * construction. The whole group counts as one control, which `Review` uses to bring back the
   * entries of an earlier attempt.
   */
  protected readonly review = new Review(this.screen, this.flow, this.approval, this.EmpConfGroup);
  private readonly EmpTrainingDetails = loadable({
    fetch: () => this.service.GetTrainingMaster(this.screen.user().CompanyID),
    read: table<TrainingRow>,
  });

  protected readonly trainings = choicesOf(this.EmpTrainingDetails, 'TrainingName', 'ID');
  protected readonly EmpConfTotalRatings = computed(() =>
    sum(this.review.EmpOverAllPerf().map((row) => row.RatingEndRange)),
  );
  /**
   * Reads every `PointRating` signal, so a single step on a parameter renews the total.
   */
  protected readonly totalRatingGained = computed(() =>
    sum(this.review.EmpOverAllPerf().map((row) => row.PointRating())),
  );

  /**
   * The earliest place for these loads: `getEmployeesDetails` reads the `approval` input, which
   * Angular has set by now.
   */
  ngOnInit() {
    this.review.getEmployeesDetails();
    void this.EmpTrainingDetails.load();
  }

  protected readonly save = this.flow.action(async () => {
    // The model needs the confirmation date from the employee's row and the tasks from the
    // details, so both loads must be there before it is built.
    await this.flow.need(this.review.employee.EmpConfirmation, this.review.details);
    const [employee] = this.review.employee.EmpConfirmation.rows();
    this.flow.check(employee);
    const model = this.createEmpConfModel(employee);
    if (model.TrainingDetails.length > MOST_TRAININGS) {
      this.screen.longToast('Select Max 3 Trainings from the list !!');
      return;
    }
    // The model's ratings are already numbers, so a task left at 0 counts as unrated. A
    // confirmation without tasks passes, as `every` is true for an empty list.
    const areRated = model.TaskDetails.every((task) => task.Rating);
    // Has to come before the check, which ends the save on a missing rating; afterwards the tasks
    // would stay folded and unmarked.
    if (!areRated) this.ratings().showUnrated();
    this.flow.check(areRated, 'Please Enter Task Rating.', '.missed');
    await this.review.decide(model, 'updateEmployeeConfirmation');
  });

  /**
   * `satisfies` checks the shape but keeps the inferred type, so `save` can use `TrainingDetails`
   * and `TaskDetails` without testing whether they are set.
   */
  private createEmpConfModel(employee: ConfirmationEmployeeRow) {
    const { trainingID, Strength, Weekness, OtherTraining, AddComments } = this.EmpConfGroup.getRawValue();
    return {
      ID: this.review.id(),
      ReceivedParameterRating: this.totalRatingGained(),
      TotalParameterRating: this.EmpConfTotalRatings(),
      Strength,
      Weekness,
      OtherTraining,
      AddComments,
      ConfirmationDecisionID: this.review.ConfirmationID.value,
      StatusRemarks: this.review.StatusRemarks.value ?? '',
      ConfirmationDate: employee.ConfirmationDate,
      ApprovalLeave: this.approval().ApprovalLeave,
      ProgramID: this.approval().ProgramID,
      ActionedBy: this.screen.user().UserID,
      TaskDetails: this.TaskDetails(),
      TrainingDetails: trainingID.map((ID) => ({ ID })),
      ParameterDetails: this.ParameterDetails(),
    } satisfies EmployeeConfirmationModel;
  }

  /**
   * Unwraps each task's rating signal: one stepped to 7 is posted as 7.
   */
  private TaskDetails() {
    return this.review.EmpConfApproval().map((task) => ({
      ID: task.ID || 0,
      EmployeeConfirmationID: this.review.id(),
      Task: task.Task,
      Rating: numberOrZero(task.Rating()),
      ManagerRemarks: task.ManagerRemarks ?? '',
      Rowstate: STORED_ROW,
    }));
  }

  private ParameterDetails() {
    return this.review.EmpOverAllPerf().map(({ ParameterTypeID, ParameterID, Parameter, PointRating }) => ({
      EmployeeConfirmationID: this.review.id(),
      ParameterTypeID,
      ParameterID,
      Parameter,
      Rating: PointRating(),
    }));
  }
}

/**
 * Starting from 0 lets an empty list give 0, where `reduce` would otherwise throw. Ratings of 4
 * and 7 give 11.
 */
const sum = (ratings: Rating[]) => ratings.map(numberOrZero).reduce((total, rating) => total + rating, 0);
