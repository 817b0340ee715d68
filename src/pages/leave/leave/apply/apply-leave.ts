import { Component, inject, input, linkedSignal, OnInit } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { PLEASE_WAIT } from '../../../../constants/texts/common';
import { NO_LEAVES } from '../../../../constants/texts/leave';
import { latestFirst } from '../../../../core/dates';
import { loadable } from '../../../../core/loadable';
import { firstList, isNothing } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { LeaveService, MyLeaveRow } from '../../../../services/leave-service';
import { CardList } from '../../../../shared/cards/card-list';
import { dateText, phrase } from '../../../../shared/cards/format';
import { Cells, statusCell } from '../../../../shared/cards/info-cells';
import { ChoiceField } from '../../../../shared/fields/choice-field';
import { DateField } from '../../../../shared/fields/date-field';
import { TextField } from '../../../../shared/fields/text-field';
import { ScreenFrame } from '../../../../shared/frames/screen-frame';
import { APPLY_OR_VIEW, SegmentBar } from '../../../../shared/frames/segment-bar';
import { LeaveForm } from './leave-form';

/** Where an employee applies for leave and sees what became of earlier applications. */
@Component({
  selector: 'page-applyLeave',
  imports: [
    CardList,
    ChoiceField,
    DateField,
    IonButton,
    IonCheckbox,
    ReactiveFormsModule,
    ScreenFrame,
    SegmentBar,
    TextField,
  ],
  templateUrl: './apply-leave.html',
})
export default class APPLYLEAVEPage implements OnInit {
  private readonly leaveService = inject(LeaveService);
  private readonly screen = screenScope('APPLYLEAVEPage');

  /** The segment to begin with. */
  readonly value = input<'apply' | 'view' | undefined>();

  /** Keeps what was entered while the other segment is shown. */
  protected readonly form = new LeaveForm(this.screen);
  protected readonly segments = APPLY_OR_VIEW;
  protected readonly categories = linkedSignal(() => this.value() || 'apply');
  protected readonly listOfMyLeaves = loadable({
    fetch: () => this.leaveService.getMyLeaves(this.screen.user().EmployeeID),
    read: (reply) => {
      const rows = isNothing(reply) ? [] : firstList<MyLeaveRow>(reply);
      return rows && latestFirst(rows, 'FromDate');
    },
    overlay: PLEASE_WAIT,
    nothing: NO_LEAVES,
  });

  ngOnInit() {
    this.show(this.categories());
  }

  protected show(category: 'apply' | 'view') {
    this.categories.set(category);
    if (category === 'view') void this.intializeListOfLeaves();
  }

  /** Leaves that were shown stay when the server finds none. */
  private async intializeListOfLeaves() {
    const shown = this.listOfMyLeaves.rows();
    if ((await this.listOfMyLeaves.load()) === 'nothing there') this.listOfMyLeaves.set(shown);
  }

  protected readonly card = (leave: MyLeaveRow): Cells => [
    { width: 12, icon: 'person', text: leave.FullName, tone: 'strong' },
    { width: 12, text: phrase`${leave.LeaveName} - `, amount: leave.LeaveDays, tone: 'soft' },
    { icon: 'calendar', text: dateText(leave.FromDate) },
    { icon: 'calendar', text: dateText(leave.ToDate) },
    leave.LeaveApproverRemarks && { width: 12, icon: 'create', text: leave.LeaveApproverRemarks },
    leave.ApproverName && { icon: 'person', text: leave.ApproverName },
    statusCell(leave.StatusName),
  ];
}
