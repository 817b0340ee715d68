/*
 * Loads the employee's confirmation data and attendance summary, gathers a list of tasks, and
 * sends all of it as one model. Saving first needs both loads, then checks that each brought a row
 * and that every task has a text. Two warnings start beside the save; they can show a message but
 * do not hold it up. The screen closes once the save has gone through.
 */
import { afterNextRender, Component, inject, Injector, OnInit, viewChildren } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { storedDay, today } from '../../core/dates';
import { isAboveZero, textOf } from '../../core/reply';
import { ADDED_ROW } from '../../core/row-state';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import {
  AttendanceSummaryRow,
  ConfirmationEmployeeRow,
  EmployeeConfirmationModel,
  EmployeeConfirmationService,
} from '../../services/employee-confirmation-service';
import { textControl } from '../../shared/fields/controls';
import { TextField } from '../../shared/fields/text-field';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { rowList } from '../../shared/forms/row-list';
import { saveFlow } from '../../shared/forms/save-flow';
import { EmployeePanel } from './employee-panel';
import { Probationer } from './probationer';

/** The server's program of employee confirmation. */
const PROGRAM_ID = 2263;
const NO_WORKFLOW = 'Approval WorkFlow is not found for this activity, Please contact to HR Department.';
/**
 * Compared word for word with the server's reply in warnOfDuplicate; with any other wording here
 * the warning would no longer appear.
 */
const EXISTS_ALREADY = 'Confirmation process for that employee is already exists';

interface TaskRow {
  /** How many rows there were before this one: after a removal, two rows may have the same. */
  ID: number;
  TaskName: FormControl<string>;
}

/** An employee at the end of his probation lists the tasks that he has done, and so starts his confirmation. */
@Component({
  selector: 'employee-confirmation',
  imports: [FORM_PARTS, EmployeePanel],
  templateUrl: './employee-confirmation.html',
  styleUrl: './employee-confirmation.css',
})
export default class EmployeeConfirmationComponent implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly injector = inject(Injector);
  private readonly service = inject(EmployeeConfirmationService);
  private readonly screen = screenScope('EmployeeConfirmationComponent');

  protected readonly flow = saveFlow(this.screen);
  protected readonly today = today();
  protected readonly employee = new Probationer();
  protected readonly tasks = rowList<TaskRow>();
  private readonly taskFields = viewChildren(TextField);

  ngOnInit() {
    this.employee.load(this.screen.user().EmployeeID);
  }

  protected addTask() {
    this.tasks.put({ ID: this.tasks().length, TaskName: textControl(Validators.required) });
    // The field of the new row exists only after Angular has rendered it, so the focus has to
    // wait. The injector is passed because this method runs on an event, outside an injection
    // context.
    afterNextRender(() => this.taskFields().at(-1)?.focus(), { injector: this.injector });
  }

  protected readonly save = this.flow.action(async () => {
    const { EmpConfirmation, EmpAttDetails } = this.employee;
    await this.flow.need(EmpConfirmation, EmpAttDetails);
    const [employee] = EmpConfirmation.rows();
    const [attendance] = EmpAttDetails.rows();
    // A load can succeed without bringing a row, which leaves undefined here, and
    // createEmpConfModel reads from both.
    this.flow.check(employee && attendance);
    const model = this.createEmpConfModel(employee, attendance);
    // A field that was never entered counts as untouched and may not show its error yet; the check
    // below looks for the field at fault by [aria-invalid].
    for (const { TaskName } of this.tasks()) TaskName.markAsTouched();
    // Tests the trimmed texts of the model, so a task of nothing but spaces counts as empty. With
    // no task at all there is no field to point to, and the add button takes its place.
    this.flow.check(
      model.TaskDetails.length && model.TaskDetails.every(({ Task }) => Task),
      'Please enter Tasks.',
      model.TaskDetails.length ? '[aria-invalid]' : 'add-button',
    );

    // These two only warn: whether it takes the confirmation is for the server to say.
    void this.warnOfMissingWorkflow(attendance);
    // Not awaited, like the one before it. Both turn a failed request into undefined, so that it
    // neither stops the save nor ends as an unhandled rejection.
    void this.warnOfDuplicate(model);
    await this.flow.send(
      'Saving Employee Confirmation Details',
      () => this.service.insertEmployeeConfirmation(model),
      { isDone: isAboveZero, refused: this.screen.longToast },
    );
    this.screen.longToast('Saved succesfully !!');
    this.flow.close();
  });

  private async warnOfMissingWorkflow({ ProjectID, DepartmentID }: AttendanceSummaryRow) {
    const workflows = await this.commonService
      .GetDepartmentwiseWorkFlowByProjectProgramandDepartmentID(0, PROGRAM_ID, ProjectID, DepartmentID)
      .catch(() => undefined);
    // A text of '0' warns and '3' does not. One that is no number becomes NaN, for which the
    // comparison is false, so it stays silent.
    if (Number(textOf(workflows)) <= 0) this.screen.toast(NO_WORKFLOW);
  }

  private async warnOfDuplicate({ EmployeeID, ConfirmationDate, ID }: EmployeeConfirmationModel) {
    // Without a confirmation date the server is not asked, and no warning can follow.
    const day = storedDay(ConfirmationDate);
    if (!day) return;
    const reply = await this.service
      .GetEmployeeConfirmationByEmpIDandConfirmationDate(EmployeeID, day, ID)
      .catch(() => undefined);
    if (reply === EXISTS_ALREADY) this.screen.toast(EXISTS_ALREADY);
  }

  /**
   * Draws on three sources: the user for who acts, the attendance summary for the department, the
   * projects and the days, and the confirmation row for the rest. The tasks are trimmed here,
   * before save() checks them, so the texts that are tested are the texts that are sent.
   */
  private createEmpConfModel(employee: ConfirmationEmployeeRow, attendance: AttendanceSummaryRow) {
    const user = this.screen.user();
    return {
      ID: 0,
      TrancationDate: this.today,
      EmployeeID: user.EmployeeID,
      DepartmentID: attendance.DepartmentID,
      ProjectID: attendance.ProjectID,
      DesignationID: employee.DesignationID,
      GradeID: employee.GradeCodeID,
      Qualification: employee.Qualification,
      ConfirmationDate: employee.ConfirmationDate,
      DeployedProject: attendance.DeployedProject,
      TotalPresentDays: attendance.PresentDay,
      AvailLeaves: attendance.LeaveDays,
      Remarks: employee.Remarks,
      ActionedBy: user.UserID,
      TaskDetails: this.tasks().map(({ ID, TaskName }) => ({
        ID,
        EmployeeConfirmationID: employee.ID,
        Task: TaskName.value.trim(),
        Rating: '',
        ManagerRemarks: '',
        Rowstate: ADDED_ROW,
      })),
    } satisfies EmployeeConfirmationModel;
  }
}
