/*
 * Reports the on-duty requests of one employee within a range of dates, narrowed by status if
 * wanted. The form group gathers the criteria, its raw value is what `onDutyReports` takes to
 * fetch with, and `card` lays out each row that comes back. The employees to choose from are
 * loaded separately through `getEmployees`.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { LOADING_ATTENDANCE } from '../../../constants/texts/common';
import { NO_ONDUTY, ONDUTYReport_LOADER } from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { dataSet, OndutyService } from '../../../services/onduty-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells, statusCell } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { EmployeeReport, reportCriteria, reportEmployees } from '../../../shared/forms/employee-report';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { APPROVAL_STATES } from '../approval-states';

interface OnDutyReportRow {
  FullName: string;
  StatusName: string;
  /**
   * Carries the time as well as the day: the card formats this one value twice, and `ToDate`
   * likewise.
   */
  FromDate: string;
  ToDate: string;
  Reason: string;
}

/** The on-duty requests of an employee. */
@Component({
  selector: 'page-onDutyReport',
  imports: [CardList, ChoiceField, EmployeeReport, ReactiveFormsModule, ScreenFrame],
  templateUrl: './on-duty-report.html',
})
export default class ONDUTYREPORTPage {
  private readonly ondutyService = inject(OndutyService);
  private readonly screen = screenScope('ONDUTYREPORTPage');

  /**
   * Null stands for no chosen status and is sent as 0. The control also sits in the group below,
   * so setting it here changes the group's value too.
   */
  protected readonly chosenStatus = new FormControl<number | null>(null);
  /**
   * Takes over the controls of the common criteria and adds the status. Validators set on the
   * criteria group itself would not come along. `screen` must be declared above, because the
   * user's own EmployeeID is read here.
   */
  protected readonly onDutyreportFormGroup = new FormGroup({
    ...reportCriteria(this.screen.user().EmployeeID).controls,
    status: this.chosenStatus,
  });
  protected readonly status = APPROVAL_STATES;
  protected readonly onDutyReports = loadable({
    // The parameter is typed from the form's raw value, so a new control shows up here by itself.
    // The `!` after `employee` checks nothing at run time: an employee must be chosen before this
    // is called.
    fetch: ({
      fromDate,
      toDate,
      employee,
      status,
    }: ReturnType<typeof this.onDutyreportFormGroup.getRawValue>) =>
      this.ondutyService
        .getOnDutyReport(fromDate, toDate, this.screen.user().UserID, employee!, status ?? 0)
        .then(dataSet),
    // A reply without a table counts as an empty list, so sorting has an array to work on.
    read: (reply) => latestFirst(table<OnDutyReportRow>(reply) ?? [], 'FromDate'),
    overlay: ONDUTYReport_LOADER,
    nothing: NO_ONDUTY,
  });

  /**
   * A status for which `statusCell` has no cell is still shown, as a pill with the server's own
   * name.
   */
  protected readonly card = (row: OnDutyReportRow): Cells => [
    { width: 12, icon: 'person', text: row.FullName, tone: 'strong' },
    { width: 12, ...(statusCell(row.StatusName) ?? { as: 'pill', text: row.StatusName }) },
    { icon: 'calendar', text: dateText(row.FromDate, 'MMM d, y') },
    { icon: 'calendar', text: dateText(row.ToDate, 'MMM d, y') },
    { icon: 'time', text: dateText(row.FromDate, 'h:mm a') },
    { icon: 'time', text: dateText(row.ToDate, 'h:mm a') },
    { width: 12, icon: 'create', text: row.Reason },
  ];

  protected readonly getEmployees = reportEmployees(
    this.screen,
    (...ids) => this.ondutyService.getEmployees(...ids).then(dataSet),
    LOADING_ATTENDANCE,
  );
}
