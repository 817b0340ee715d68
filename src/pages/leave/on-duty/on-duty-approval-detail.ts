/*
 * Lays out one pending request as labelled lines above the footer in which it is decided on. The
 * request arrives as an input; `details` turns it into lines, and `steps` combines it with the
 * signed-in user to get the possible decisions from `onDutyRequests`.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells, lineIfPresent } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { onDutyRequests, PendingOnDuty } from './on-duty';

/** One on-duty request, which the supervisor decides on or hands to somebody else. */
@Component({
  selector: 'velmora-onDutyApproval',
  imports: [DecisionFooter, InfoCells, ScreenFrame],
  template: `
    <screen-frame title="Approve On Duty">
      <info-cells class="card" [cells]="details()" />
      <decision-footer ngProjectAs="[footer]" [steps]="steps" />
    </screen-frame>
  `,
})
export default class OnDutyApprovalDetail {
  private readonly screen = screenScope('OnDutyApprovalDetail');
  /**
   * Has to be called in an initializer, since `onDutyRequests` injects its services.
   */
  private readonly decisions = onDutyRequests().decisions;

  readonly approval = input.required<PendingOnDuty>();

  /**
   * The decisions are passed as a function because a required input can't be read yet while the
   * class is being constructed; Angular would throw.
   */
  protected readonly steps = new ApprovalSteps(this.screen, this.approval, () =>
    this.decisions(this.approval(), this.screen.user()),
  );

  protected readonly details = computed((): Cells => {
    const request = this.approval();
    const startTime = timeOf(request.StartTime);
    const endTime = timeOf(request.EndTime);
    // Equal times mean that none were given: two values ending in T00:00:00 drop both lines, and
    // so do two missing ones. 09:00:00 and 18:00:00 show both.
    const hasTimes = startTime !== endTime;
    return [
      detailLine('Employee', request.EmployeeName),
      detailLine('From Date', dateText(request.FromDate, 'mediumDate')),
      detailLine('To Date', dateText(request.ToDate, 'mediumDate')),
      hasTimes && detailLine('Start Time', startTime),
      hasTimes && detailLine('End Time', endTime),
      lineIfPresent('Reason', request.Reason),
      detailLine('Total Days', request.TotalDays),
      detailLine('Work Type', request.ODType),
    ];
  });
}

/** The time of a date-time as the server writes it. */
const timeOf = (moment: string | null | undefined) => moment?.split('T')[1];
