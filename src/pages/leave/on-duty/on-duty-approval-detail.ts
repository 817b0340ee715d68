import { Component, computed, inject, input } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { ERROR_MESSAGE, PLEASE_WAIT, TAKEREFERENCE } from '../../../constants/texts/common';
import { screenScope } from '../../../core/screen-scope';
import { ApplicantDecision } from '../applicant-decision';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { chooseReferrer } from '../../../shared/approvals/next-approver';
import { PeopleDirectory } from '../../../shared/people/people-directory';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { onDutyRequests, PendingOnDuty } from './on-duty';

/** One on-duty request, which the supervisor decides on or hands to somebody else. */
@Component({
  selector: 'velmora-onDutyApproval',
  imports: [DecisionFooter, InfoCells, ScreenFrame],
  template: `
    <screen-frame title="Approve On Duty">
      <info-cells class="card" [cells]="details()" />
      <decision-footer ngProjectAs="[footer]" [steps]="decision" [referenceSecond]="true" />
    </screen-frame>
  `,
})
export default class OnDutyApprovalDetail {
  private readonly directory = inject(PeopleDirectory);
  private readonly screen = screenScope('OnDutyApprovalDetail');
  private readonly family = onDutyRequests();

  readonly approval = input.required<PendingOnDuty>();

  protected readonly decision = new ApplicantDecision(
    this.screen,
    this.approval,
    () => this.family.decisions(this.approval(), this.screen.user()),
    () => this.takeReference(),
  );

  protected readonly details = computed((): Cells => {
    const request = this.approval();
    const startTime = timeOf(request.StartTime);
    const endTime = timeOf(request.EndTime);
    const hasTimes = startTime !== endTime;
    return [
      detailLine('Employee', request.EmployeeName),
      detailLine('From Date', dateText(request.FromDate, 'mediumDate')),
      detailLine('To Date', dateText(request.ToDate, 'mediumDate')),
      hasTimes && detailLine('Start Time', startTime),
      hasTimes && detailLine('End Time', endTime),
      request.Reason != null && detailLine('Reason', request.Reason),
      detailLine('Total Days', request.TotalDays),
      detailLine('Work Type', request.ODType),
    ];
  });

  private readonly takeReference = this.screen.oneAtATime(async () => {
    const people = await this.screen.overlays.withOverlay(PLEASE_WAIT, this.directory.everybody());
    const options = (people ?? []).map(({ EmployeeName, UserID }) => ({
      label: EmployeeName,
      value: UserID,
    }));
    const referrerId = await chooseReferrer(this.screen, options);
    if (referrerId !== undefined) await this.applyOnDutyTakeReference(referrerId);
  });

  private async applyOnDutyTakeReference(referrerId: number) {
    const { service, list } = this.family;
    const { UserID } = this.screen.user();
    try {
      await this.screen.overlays.withOverlay(
        PLEASE_WAIT,
        service.applyOnDutyTakeReference(this.approval().ProgramRowID, APPORVAL_STATUSID, UserID, referrerId),
      );
    } catch {
      return this.screen.toast(ERROR_MESSAGE);
    }
    this.screen.toast(TAKEREFERENCE);
    this.screen.publish(list.refreshTopic);
    this.screen.closeSelf();
  }
}

/** The time of a date-time as the server writes it. */
const timeOf = (moment: string | null | undefined) => moment?.split('T')[1];
