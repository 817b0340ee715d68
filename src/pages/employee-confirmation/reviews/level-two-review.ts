/*
 * Runs the review of the second and later levels, which adds a comment and a decision to what is
 * already recorded. One load of details feeds the header with the earlier findings, the audit
 * trail and the rows that `Review` derives. Save needs the employee's row and the header row,
 * builds a short model from them and passes it to `Review.decide`, which checks the decision,
 * posts it and closes the screen.
 */
import { Component, computed, input, OnInit } from '@angular/core';
import { rowsIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  ConfirmationAuditRow,
  ConfirmationEmployeeRow,
  ConfirmationHeaderRow,
  EmployeeConfirmationModel,
  PendingConfirmation,
} from '../../../services/employee-confirmation-service';
import { FoldSection } from '../../../shared/cards/fold-section';
import { TextTable } from '../../../shared/cards/text-table';
import { untypedControl } from '../../../shared/fields/controls';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { EmployeePanel } from '../employee-panel';
import { DecisionFields } from './decision-fields';
import { RatingSections } from './rating-sections';
import { Review } from './review';

/** A reviewer of level two or later reads what the first has found and what has been decided, and decides himself. */
@Component({
  selector: 'employee-confirmation-approval-level-two-details',
  imports: [FORM_PARTS, DecisionFields, EmployeePanel, FoldSection, RatingSections, TextTable],
  templateUrl: './level-two-review.html',
  styleUrl: './level-two-review.css',
})
export default class EmployeeConfirmationApprovalLevelTwoDetailsComponent implements OnInit {
  readonly approval = input.required<PendingConfirmation>();

  private readonly screen = screenScope('EmployeeConfirmationApprovalLevelTwoDetailsComponent');
  protected readonly flow = saveFlow(this.screen);
  protected readonly Comments = untypedControl();
  /**
   * Here a single control is this level's own part, where the first level hands over a group;
   * `Review` only reads its value and sets it again. It must be declared before this line.
   */
  protected readonly review = new Review(this.screen, this.flow, this.approval, this.Comments);

  protected readonly EmpConfHeaderDetails = computed(() =>
    rowsIfAny<ConfirmationHeaderRow>(this.review.details.value()?.Table),
  );
  /**
   * Undefined until the details have arrived, and also when they bring no header row.
   */
  protected readonly header = computed(() => this.EmpConfHeaderDetails().at(0));
  /**
   * `as const` keeps each `field` a literal type, so that it can serve as a key of the header row.
   */
  protected readonly findings = [
    { heading: 'Required Trainig Details', field: 'TrainingName' },
    { heading: 'Strengths :', field: 'Strength' },
    { heading: 'Weekness :', field: 'Weekness' },
  ] as const;
  /**
   * Cells go by position, so any column headings have to keep this order: user, decision, remarks.
   */
  protected readonly EmpConfAuditTrial = computed(() =>
    rowsIfAny<ConfirmationAuditRow>(this.review.details.value()?.Table4).map((row) => [
      row.UserName,
      row.DecisionStatus,
      row.StatusRemarks,
    ]),
  );

  ngOnInit() {
    this.review.getEmployeesDetails();
  }

  protected readonly save = this.flow.action(async () => {
    await this.flow.need(this.review.employee.EmpConfirmation, this.review.details);
    const [employee] = this.review.employee.EmpConfirmation.rows();
    const [header] = this.EmpConfHeaderDetails();
    // Loaded is not enough, since either answer may be without rows. The model takes its date from
    // one row and the approval level from the other.
    this.flow.check(employee && header);
    await this.review.decide(
      this.createEmpConfModel(employee, header),
      'UpdateEmployeeConfirmationForMobileApp',
    );
  });

  /**
   * Carries no tasks, parameters or trainings: this level posts only its comment, the decision and
   * its remarks, with the data that identifies the confirmation.
   */
  private createEmpConfModel(
    employee: ConfirmationEmployeeRow,
    header: ConfirmationHeaderRow,
  ): EmployeeConfirmationModel {
    return {
      ID: this.review.id(),
      Comments: this.Comments.value,
      ConfirmationDecisionID: this.review.ConfirmationID.value,
      StatusRemarks: this.review.StatusRemarks.value,
      ConfirmationDate: employee.ConfirmationDate,
      ApprovalLeave: header.ApprovalLevel,
      ProgramID: this.approval().ProgramID,
      ActionedBy: this.screen.user().UserID,
    };
  }
}
