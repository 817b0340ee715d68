/*
 * Lists the attendance of a chosen period and marks the days that stand out. The form supplies the
 * dates and the employee, getAttendance hands them to the loadable, and the rows come back sorted
 * by Dates. For a row, card builds the cells and checkStatus gives the colour; both look at LateIn
 * and EarlyOut, so pill and colour agree.
 */
import { Component, inject } from '@angular/core';
import { LOADING_ATTENDANCE } from '../../../constants/texts/common';
import { FETCHING_ATTENDANCE, NO_ATTENDANCE_FOUND } from '../../../constants/texts/hrms-home';
import { oldestFirst } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { AttendanceService, DailyAttendanceRow } from '../../../services/attendance-service';
import { CardList } from '../../../shared/cards/card-list';
import { phrase } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { EmployeeReport, reportCriteria, reportEmployees } from '../../../shared/forms/employee-report';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** The days of an employee, or of all: when he came and went, and how the day counts. */
@Component({
  selector: 'page-myAttendance',
  imports: [CardList, EmployeeReport, ScreenFrame],
  templateUrl: './my-attendance.html',
})
export default class MYATTENDANCEPage {
  private readonly attendanceService = inject(AttendanceService);
  private readonly screen = screenScope('MYATTENDANCEPage');

  protected readonly attendanceFormGroup = reportCriteria(this.screen.user().EmployeeID);
  protected readonly attendanceData = loadable({
    fetch: (fromDate: string, toDate: string, employee: number) => {
      // UserID is the person who asks, employee the one whose days are wanted; the two can differ.
      const { UserID, CompanyID } = this.screen.user();
      return this.attendanceService.getAttendance(fromDate, toDate, UserID, employee, CompanyID);
    },
    read: (reply) => {
      const rows = table<DailyAttendanceRow>(reply);
      // A reply without a table passes through as undefined and is not sorted, which keeps it
      // distinct from an empty table.
      return rows && oldestFirst(rows, 'Dates');
    },
    overlay: FETCHING_ATTENDANCE,
    nothing: NO_ATTENDANCE_FOUND,
  });

  /**
   * Cells whose value is missing turn falsy and so carry nothing to show. Hours of "08:30" appear
   * as "08.30"; only the first colon is replaced.
   */
  protected readonly card = (row: DailyAttendanceRow): Cells => [
    { width: 12, icon: 'person', text: row.EmployeeName, tone: 'strong' },
    { width: 12, text: phrase`${row.Dates} - ${row.Tune}` },
    row.MarkinTime && { icon: 'time', label: 'In', text: row.MarkinTime },
    row.MarkoutTime && { icon: 'time', label: 'Out', text: row.MarkoutTime },
    row.TotalWorkingHrs && { icon: 'time', label: 'Hours', text: row.TotalWorkingHrs.replace(':', '.') },
    this.checkLate(row) && { as: 'pill', text: this.checkLate(row), tone: 'bad' },
  ];

  /** The day's colour; an ordinary day has none. */
  protected readonly checkStatus = ({ LateIn, EarlyOut, Tune }: DailyAttendanceRow): string => {
    // Comes first, so lateness outweighs the kind of day: a row with LateIn "Yes" is pink whatever
    // its Tune.
    if (LateIn === 'Yes' || EarlyOut === 'Yes') return 'pink';
    if (Tune === 'Absent') return '#838EDE';
    // The comparison is exact, down to the space at the end of the first text.
    if (Tune === 'WeekOff ' || Tune === 'Public Holidays') return '#CAE1FF';
    return Tune?.includes('Leave') ? 'Tan' : '';
  };

  protected getAttendance() {
    // getRawValue also includes disabled controls, which value would leave out.
    const { fromDate, toDate, employee } = this.attendanceFormGroup.getRawValue();
    void this.attendanceData.load(fromDate, toDate, employee!);
  }

  private checkLate({ LateIn, EarlyOut }: DailyAttendanceRow): string {
    // A day that is both late and cut short is labelled "Late In" only.
    if (LateIn === 'Yes') return 'Late In';
    return EarlyOut === 'Yes' ? 'Early Out' : '';
  }

  protected readonly getEmployees = reportEmployees(
    this.screen,
    (...ids) => this.attendanceService.getEmployees(...ids),
    LOADING_ATTENDANCE,
  );
}
