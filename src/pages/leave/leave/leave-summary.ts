import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { FETCHING_LEAVES, NO_LEAVES } from '../../../constants/texts/leave';
import { latestFirst } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { LeaveService, LeaveSummaryCriteria } from '../../../services/leave-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText, phrase } from '../../../shared/cards/format';
import { Cell, Cells, statusCell } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { requiredControl } from '../../../shared/fields/controls';
import { EmployeeReport, reportCriteria, reportEmployees } from '../../../shared/forms/employee-report';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { APPROVAL_STATES } from '../approval-states';

interface LeaveReportRow {
  EmployeeName: string;
  EmpCode: string;
  LeaveName: string;
  TotalDays: number;
  FromDate: string;
  ToDate: string;
  Reason: string;
  StatusName: string;
  ApproverName1?: string | null;
}

/** The applications for leave of an employee. */
@Component({
  selector: 'page-leaveSummary',
  imports: [CardList, ChoiceField, EmployeeReport, ReactiveFormsModule, ScreenFrame],
  template: `
    <screen-frame title="Leave Report">
      <employee-report
        label="Employee"
        [criteria]="leaveReportFormGroup"
        [report]="leaveReport"
        [getEmployees]="getEmployees"
        (preview)="leaveReport.load(leaveReportFormGroup.getRawValue())"
      >
        <choice-field label="Leave Status" [formControl]="statusID" [choices]="leaveStatus" />
      </employee-report>
      @if (leaveReport.rows().length) {
        <p class="total">Total Leaves : {{ leaveReport.rows().length }}</p>
      }
      <card-list [rows]="leaveReport" [card]="card" />
    </screen-frame>
  `,
})
export default class LEAVESUMMARYPage {
  private readonly leaveService = inject(LeaveService);
  private readonly screen = screenScope('LEAVESUMMARYPage');
  private readonly summeryCriteria: LeaveSummaryCriteria = {
    companyId: this.screen.user().CompanyID,
    userId: this.screen.user().UserID,
    isModule: 1,
  };

  protected readonly statusID = requiredControl<number>();
  protected readonly leaveReportFormGroup = new FormGroup({
    ...reportCriteria(this.screen.user().EmployeeID).controls,
    statusID: this.statusID,
  });
  protected readonly leaveStatus = APPROVAL_STATES;
  protected readonly leaveReport = loadable({
    fetch: ({
      employee,
      fromDate,
      toDate,
      statusID,
    }: ReturnType<typeof this.leaveReportFormGroup.getRawValue>) =>
      this.leaveService.getLeaveSummaryReport(this.summeryCriteria, employee!, fromDate, toDate, statusID!),
    read: (reply) => latestFirst(table<LeaveReportRow>(reply) ?? [], 'FromDate'),
    overlay: FETCHING_LEAVES,
    nothing: NO_LEAVES,
  });

  /** A decision is shown with the one who took it. */
  protected readonly card = (leave: LeaveReportRow): Cells => {
    const isWaiting = leave.StatusName === 'Awaiting Approval';
    const status: Cell = { ...statusCell(leave.StatusName), italic: true };
    return [
      { width: 12, icon: 'person', text: phrase`${leave.EmployeeName} - ${leave.EmpCode}`, tone: 'strong' },
      { width: 12, text: phrase`${leave.LeaveName} - `, amount: leave.TotalDays, tone: 'soft' },
      { icon: 'calendar', text: dateText(leave.FromDate) },
      { icon: 'calendar', text: dateText(leave.ToDate) },
      { width: 12, icon: 'create', text: leave.Reason },
      isWaiting && { ...status, width: 12 },
      leave.ApproverName1 && { icon: 'person', text: leave.ApproverName1 },
      leave.ApproverName1 && !isWaiting && status,
    ];
  };

  protected readonly getEmployees = reportEmployees(this.screen, (...ids) =>
    this.leaveService.getEmployees(...ids),
  );
}
