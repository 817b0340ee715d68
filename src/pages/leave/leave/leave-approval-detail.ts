/*
 * Shows one pending application as lines of text above a footer for the decision. The request
 * comes in as an input; the lines are computed from it, and the steps behind the footer combine it
 * with the current user.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { leaves, PendingLeave } from './leave';

/** One application for leave, and the supervisor's decision on it. */
@Component({
  selector: 'velmora-leaveApprovalDetail',
  imports: [DecisionFooter, InfoCells, ScreenFrame],
  template: `
    <screen-frame title="Leave Approval Details">
      <info-cells class="card" [cells]="details()" />
      <decision-footer ngProjectAs="[footer]" [steps]="steps" />
    </screen-frame>
  `,
})
export default class LeaveApprovalDetail {
  private readonly screen = screenScope('LeaveApprovalDetail');
  /**
   * Keeps the function itself; it is called later, with a request and a user.
   */
  private readonly decisions = leaves().decisions;

  readonly leaveRequest = input.required<PendingLeave>();

  /**
   * The input is handed over as a signal and read inside a callback, because a required input
   * throws when it is read while the component is being constructed.
   */
  protected readonly steps = new ApprovalSteps(this.screen, this.leaveRequest, () =>
    this.decisions(this.leaveRequest(), this.screen.user()),
  );

  /**
   * Computed, so another request in the input renews the lines.
   */
  protected readonly details = computed((): Cells => {
    const leave = this.leaveRequest();
    return [
      detailLine('Employee Name', leave.EmployeeName),
      detailLine('Application Date', dateText(leave.LeaveApplicationDate, 'dd-MMM-yyyy')),
      detailLine('Leave Name', leave.LeaveName),
      detailLine('From Date', dateText(leave.FromDate, 'dd-MMM-yyyy')),
      detailLine('To Date', dateText(leave.ToDate, 'dd-MMM-yyyy')),
      detailLine('Total Days', leave.TotalDays),
    ];
  });
}
