/*
 * Shows a claim that arrives complete as an input, so only the attendance of the visit day is
 * fetched. The claim's lines and the attendance table are computed from those two sources and
 * follow them when they change. The decisions come from claimDecisions and are run by the approval
 * steps.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { storedDay } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  ConveyanceService,
  PendingConveyance,
  VisitAttendanceRow,
} from '../../../services/conveyance-service';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { DecisionFooter } from '../../../shared/approvals/decision-footer';
import { fullDate } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { TextTable } from '../../../shared/cards/text-table';
import { FilePicture } from '../../../shared/files/file-picture';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { claimDecisions } from './claim-decisions';

/** A claim with its document and with where the claimant was that day, and the approver's decision on it. */
@Component({
  selector: 'velmora-conveyanceApproval',
  imports: [DecisionFooter, FilePicture, InfoCells, LoadNotice, ScreenFrame, TextTable],
  templateUrl: './conveyance-approval-detail.html',
  styles: '.document { margin-top: 8px }',
})
export default class ConveyanceApprovalDetail implements OnInit {
  private readonly service = inject(ConveyanceService);
  private readonly screen = screenScope('ConveyanceApprovalDetail');

  readonly approval = input.required<PendingConveyance>();

  protected readonly Attendance = loadable({
    fetch: (employeeId: Id, day: string) => this.service.getAttendanceForConveyanceApproval(employeeId, day),
    // The comparison is exact, so a reply worded differently goes on to `list`. An empty array is
    // truthy, which is why `!rows` below does not catch it.
    read: (reply) => (reply === 'No Record Found' ? 'nothing there' : list<VisitAttendanceRow>(reply)),
    // The server's own word for "none" is toasted, an empty list is not.
    arrived: (rows) => !rows && this.screen.toast('No Attendance Record Found !!'),
    failureToast: false,
  });
  /**
   * The input is passed as a signal and the settings as a function, because a required input
   * cannot be read while the fields are initialised. The claim and the user are read when the
   * steps ask for the settings.
   */
  protected readonly steps = new ApprovalSteps(this.screen, this.approval, () =>
    claimDecisions(this.service, this.approval(), this.screen.user()),
  );

  /**
   * The figures are shown as they came; total and amount are not worked out again here. The amount
   * line is a copy of an ordinary line with its own style added. The document name is listed only
   * when there is a path, and otherwise the falsy path itself stays in the array in its place.
   */
  protected readonly lines = computed((): Cells => {
    const claim = this.approval();
    return [
      detailLine('Employee Code', claim.EmpCode),
      detailLine('Employee Name', claim.EmployeeName),
      detailLine('Visit Date', fullDate(claim.VisitDate)),
      detailLine('From Project', claim.FromProjectName),
      detailLine('To Project', claim.ToProjectName),
      detailLine('Mapped KM', claim.MappedKM),
      detailLine('Extra KM', claim.ExtraKM),
      detailLine('Total KM', claim.TotalKM),
      detailLine('Mode', claim.TransportMode),
      detailLine('Rate (Rs./Km)', claim.Rate),
      { ...detailLine('Amount', claim.Amount), as: 'main amount' },
      detailLine('Purpose', claim.Purpose),
      detailLine('Employee Remarks', claim.Remarks),
      claim.DocumentPath && detailLine('Document Name', claim.DocumentName),
    ];
  });
  /**
   * Each row becomes two columns, the project code and the attendance time, in that order and
   * without formatting.
   */
  protected readonly punches = computed(() =>
    this.Attendance.rows().map(({ ProjectCode, AttDate }) => [ProjectCode, AttDate]),
  );

  /**
   * Without an employee or a usable visit day no request is made, and then the toast for missing
   * attendance does not appear either, as it belongs to a reply that has arrived.
   */
  ngOnInit() {
    const { EmployeeID, VisitDate } = this.approval();
    const day = storedDay(VisitDate);
    if (EmployeeID && day) void this.Attendance.load(EmployeeID, day);
  }
}
