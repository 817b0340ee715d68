import { Component, inject } from '@angular/core';
import { Validators } from '@angular/forms';
import { NO_MISSPUNCH } from '../../../constants/texts/common';
import { FETCHING_MISS_PUNCH, LOADING_MISS_PUNCH_REPORT } from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { MissPunchService } from '../../../services/miss-punch-service';
import { CardList } from '../../../shared/cards/card-list';
import { phrase } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { EmployeeReport, reportCriteria, reportEmployees } from '../../../shared/forms/employee-report';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

interface MissPunchReportRow {
  EmpNM: string;
  AttDate: string;
  TotalWorkingHrs: string;
  InTime: string;
  OutTime: string;
  ApproverName1?: string | null;
  Reason: string;
}

/** The corrected punches of an employee. */
@Component({
  selector: 'page-missedPunchReport',
  imports: [CardList, EmployeeReport, ScreenFrame],
  templateUrl: './missed-punch-report.html',
})
export default class MISSEDPUNCHREPORTPage {
  private readonly missPunchService = inject(MissPunchService);
  private readonly screen = screenScope('MISSEDPUNCHREPORTPage');

  protected readonly missPunchreportFormGroup = reportCriteria(this.screen.user().EmployeeID);
  protected readonly missPunches = loadable({
    fetch: ({ fromDate, toDate, employee }: ReturnType<typeof this.missPunchreportFormGroup.getRawValue>) =>
      this.missPunchService.getMissPunchReport(fromDate, toDate, this.screen.user().UserID, employee!),
    read: (reply) => latestFirst(table<MissPunchReportRow>(reply) ?? [], 'AttDate'),
    overlay: FETCHING_MISS_PUNCH,
    nothing: NO_MISSPUNCH,
  });

  constructor() {
    this.missPunchreportFormGroup.controls.employee.addValidators(Validators.required);
  }

  protected readonly card = (row: MissPunchReportRow): Cells => [
    { width: 12, icon: 'person', text: row.EmpNM, tone: 'strong' },
    { width: 12, icon: 'calendar', text: phrase`${row.AttDate}- ${row.TotalWorkingHrs}` },
    { icon: 'time', text: row.InTime },
    { icon: 'time', text: row.OutTime },
    row.ApproverName1 && { width: 12, icon: 'people', text: row.ApproverName1 },
    { width: 12, icon: 'create', text: row.Reason },
  ];

  protected readonly getEmployees = reportEmployees(
    this.screen,
    (...ids) => this.missPunchService.getEmployees(...ids),
    LOADING_MISS_PUNCH_REPORT,
  );
}
