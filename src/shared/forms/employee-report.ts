import { Component, inject, input, OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { LARGER_FROM_DATE } from '../../constants/texts/common';
import { loadable, LoadSettings } from '../../core/loadable';
import { Questions } from '../../core/questions';
import { ReportEmployeeRow } from '../../core/records';
import { tableIfAny } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { ChoiceField } from '../fields/choice-field';
import { textControl } from '../fields/controls';
import { DateField } from '../fields/date-field';
import { choicesOf, withAll } from '../fields/options';

/** What a report is asked for: the user's own days until another employee is chosen. */
export const reportCriteria = (employeeId: number | undefined) =>
  new FormGroup({
    employee: new FormControl(employeeId ?? null),
    fromDate: textControl(Validators.required),
    toDate: textControl(Validators.required),
  });

/** The load of those whom the user may ask about. Each report has its own call for them; project 0 stands for all. */
export const reportEmployees = (
  screen: ScreenScope,
  ask: (companyId: number, userId: number, projectId: number) => Promise<unknown>,
  overlay?: string,
): LoadSettings<ReportEmployeeRow[]> => ({
  fetch: () => ask(screen.user().CompanyID, screen.user().UserID, 0),
  read: tableIfAny<ReportEmployeeRow>,
  overlay,
});

/** A report may ask for more than these. */
type Criteria = FormGroup & Pick<ReturnType<typeof reportCriteria>, 'controls'>;

/**
 * The criteria of a report on employees: whom, from when, to when, and the button that asks for it.
 * What else a report asks for stands between the tags, with a control of its own in the same group:
 *
 *   reportFormGroup = new FormGroup({ ...reportCriteria(id).controls, status: this.status });
 *
 *   <employee-report [criteria]="reportFormGroup" [getEmployees]="getEmployees" (preview)="showLeaveReport()">
 *     <choice-field label="Leave Status" [formControl]="status" [choices]="leaveStatus" />
 *   </employee-report>
 */
@Component({
  selector: 'employee-report',
  imports: [ChoiceField, DateField, IonButton, ReactiveFormsModule],
  templateUrl: './employee-report.html',
})
export class EmployeeReport implements OnInit {
  private readonly questions = inject(Questions);

  readonly criteria = input.required<Criteria>();
  readonly getEmployees = input.required<LoadSettings<ReportEmployeeRow[]>>();
  readonly label = input('Select Employee');
  /** Offers all employees together, under this name, as employee 0. */
  readonly everybody = input<string>();
  readonly button = input('Preview');
  readonly preview = output();

  private readonly employees = loadable(() => this.getEmployees());
  protected readonly choices = choicesOf(this.employees, 'EmpName', 'ID').offering((employees) =>
    this.everybody() ? withAll(this.everybody()!, employees) : employees,
  );

  ngOnInit() {
    void this.employees.load();
  }

  protected checkOrder() {
    const { fromDate, toDate } = this.criteria().controls;
    if (!toDate.value || fromDate.value <= toDate.value) return;
    fromDate.reset();
    toDate.reset();
    void this.questions.tell(LARGER_FROM_DATE);
  }
}
