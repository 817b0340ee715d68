import { Component, inject, OnInit } from '@angular/core';
import { NO_MISSMATCH_MESSAGE } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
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
      <card-list [rows]="leaveReport" [card]="card" />
    </screen-frame>
  `,
})
export default class leavemissedmatch implements OnInit {
  private readonly leaveService = inject(LeaveService);
  private readonly screen = screenScope('leavemissedmatch');

  private readonly reply = loadable({
    fetch: () =>
      this.leaveService.getLeaveMissedMatch(this.screen.user().EmployeeID, this.screen.user().ProjectID),
    read: (reply) => (isNothing(reply) ? 'nothing there' : reply),
    arrived: (reply) => reply === undefined && this.screen.closeSelf(),
    nothing: NO_MISSMATCH_MESSAGE,
    failureToast: false,
  });
  /** A table without rows leaves the screen open. */
  protected readonly leaveReport = this.reply.part(table<LeaveMismatchRow>);

  ngOnInit() {
    void this.reply.load();
  }

  protected readonly card = ({ EmpName, AttDate }: LeaveMismatchRow): Cells => [
    { width: 12, text: EmpName, tone: 'strong' },
    { width: 12, text: AttDate },
  ];
}
