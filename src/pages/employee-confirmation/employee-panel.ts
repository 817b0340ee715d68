/*
 * Draws one `Probationer` as a flat list of cells in a collapsing header. The cells come from two
 * separate loads, the employee's details and his attendance, with the day of an entry put first
 * where the parent gives one. Until there are cells, a blank card holds the place while the
 * details are loading, and one notice below speaks for both loads. The panel starts no load
 * itself: the owner of the `Probationer` has to call `load`.
 */
import { Component, computed, input } from '@angular/core';
import { allOf } from '../../core/loadable';
import { AttendanceSummaryRow, ConfirmationEmployeeRow } from '../../services/employee-confirmation-service';
import { CollapsingHeader } from '../../shared/cards/collapsing-header';
import { dateText } from '../../shared/cards/format';
import { Cells, detailLine } from '../../shared/cards/info-cells';
import { LoadNotice } from '../../shared/cards/load-notice';
import { Probationer } from './probationer';

/** Who is to be confirmed, and his attendance during probation: the head of the entry and of the reviews. */
@Component({
  selector: 'employee-panel',
  imports: [CollapsingHeader, LoadNotice],
  template: `
    @if (cells().length) {
      <collapsing-header [cells]="cells()" />
    } @else if (employee().EmpConfirmation.state() === 'loading') {
      <div class="card place" aria-hidden="true"></div>
    }
    <load-notice [of]="loads()" section="" />
  `,
  styles: `
    :host {
      display: contents;
    }
    /* Stands against the bar and the screen's edges, not among the fields. */
    collapsing-header {
      margin: -14px -14px 0;
    }
  `,
})
export class EmployeePanel {
  readonly employee = input.required<Probationer>();
  /** The day of an entry that is being made. */
  readonly transactionDate = input<string>();

  protected readonly loads = computed(() =>
    allOf(this.employee().EmpConfirmation, this.employee().EmpAttDetails),
  );
  /**
   * The employee's row carries the list: without one there are no cells, even if attendance has
   * arrived. Attendance may be missing or come later, and then simply adds nothing. One row of
   * each gives 1 + 7 + 5 = 13 entries; without a date the first of them is `false`, not left out.
   */
  protected readonly cells = computed((): Cells => {
    const { EmpConfirmation, EmpAttDetails } = this.employee();
    const date = this.transactionDate();
    return EmpConfirmation.rows().flatMap((row) => [
      !!date && dayLine('Transection Date :', date),
      ...employeeLines(row),
      ...EmpAttDetails.rows().flatMap(attendanceLines),
    ]);
  });
}

/**
 * These helpers may stand below the class because `cells` first runs when a panel is drawn, after
 * the whole module has been evaluated.
 */
const dayLine = (label: string, date: string | null) => detailLine(label, dateText(date, 'dd-MMM-yyyy'));

const employeeLines = (row: ConfirmationEmployeeRow) => [
  detailLine('Employee Code :', row.EmpCode),
  detailLine('Employee Name :', row.EmployeeName),
  detailLine('Designation :', row.DesignationName),
  detailLine('Grade :', row.GradeName),
  detailLine('Qualification :', row.Qualification),
  dayLine('Date Of Joining :', row.JoinDate),
  dayLine('Confirmation Due Date :', row.ConfirmationDate),
];

const attendanceLines = (row: AttendanceSummaryRow) => [
  detailLine('Department :', row.Department),
  detailLine('Project :', row.ProjectName),
  detailLine('Deployed Project List :', row.DeployedProject),
  detailLine('Total Present Days During Probation :', row.PresentDay),
  detailLine('Availed Leaves During Probation :', row.LeaveDays),
];
