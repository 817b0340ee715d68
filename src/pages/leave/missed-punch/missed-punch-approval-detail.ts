import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { missedPunchApprovals, PendingMissedPunch } from './missed-punch';

/** One correction of a missed punch, and the supervisor's decision on it. */
@Component({
  selector: 'velmora-MissedPunchApproval',
  imports: [DecisionFooter, InfoCells, ScreenFrame],
  template: `
    <screen-frame title="Miss Punch Approval">
      <info-cells class="card" [cells]="details()" />
      <decision-footer ngProjectAs="[footer]" [steps]="steps" />
    </screen-frame>
  `,
})
export default class MissedPunchApprovalDetail {
  private readonly screen = screenScope('MissedPunchApprovalDetail');
  private readonly decisions = missedPunchApprovals().decisions;

  readonly approval = input.required<PendingMissedPunch>();

  protected readonly steps = new ApprovalSteps(this.screen, this.approval, () =>
    this.decisions(this.approval(), this.screen.user()),
  );

  protected readonly details = computed((): Cells => {
    const punch = this.approval();
    return [
      detailLine('Employee', punch.EmployeeName),
      detailLine('In Time', punch.InTime),
      detailLine('Out Time', punch.OutTime),
      detailLine('Application Date', dateText(punch.Date, 'mediumDate')),
      detailLine('Total Hours', punch.TotalWorkingHrs),
    ];
  });
}
