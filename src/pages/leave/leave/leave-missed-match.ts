import { Component, inject, OnInit, signal } from '@angular/core';
import { NO_MISSMATCH_MESSAGE } from '../../../constants/texts/common';
import { isNothing, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { LeaveService } from '../../../services/leave-service';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

interface LeaveMismatchRow {
  EmpName: string;
  AttDate: string;
}

/** The user's days on which attendance and leave do not agree. */
@Component({
  selector: 'velmora-leavemissedmatch',
  imports: [CardList, ScreenFrame],
  template: `
    <screen-frame title="Leave Missed Match">
      <card-list [rows]="leaveReport()" [card]="card" />
    </screen-frame>
  `,
})
export default class leavemissedmatch implements OnInit {
  private readonly leaveService = inject(LeaveService);
  private readonly screen = screenScope('leavemissedmatch');

  protected readonly leaveReport = signal<LeaveMismatchRow[] | undefined>(undefined);

  ngOnInit() {
    void this.showLeaveReport();
  }

  protected readonly card = ({ EmpName, AttDate }: LeaveMismatchRow): Cells => [
    { width: 12, text: EmpName, tone: 'strong' },
    { width: 12, text: AttDate },
  ];

  private async showLeaveReport() {
    const { EmployeeID, ProjectID } = this.screen.user();
    const reply = await this.leaveService.getLeaveMissedMatch(EmployeeID, ProjectID);
    this.leaveReport.set(table(reply) ?? []);
    if (!isNothing(reply) || !this.screen.isOpen()) return;
    this.screen.toast(NO_MISSMATCH_MESSAGE);
    this.screen.closeSelf();
  }
}
