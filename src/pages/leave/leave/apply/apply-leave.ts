/*
 * Runs a page with two segments, one that sends an application for leave and one that lists the
 * employee's own leaves. On opening it loads the supervisor's row, which the request needs for its
 * approver. Submitting checks for a remark, waits for the supervisor and the balance, checks the
 * form, builds the request and hands it to askSupervisor. When that ends well, the form is emptied
 * and the page is opened on the list.
 */
import { Component, inject, input, linkedSignal, OnInit } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { PLEASE_WAIT } from '../../../../constants/texts/common';
import { APPLYING_LEAVE, NO_LEAVES, NOTIFICATIONFORAPPLYLEAVE } from '../../../../constants/texts/leave';
import { latestFirst } from '../../../../core/dates';
import { loadable } from '../../../../core/loadable';
import { firstList, firstRow, isNothing } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { CommonService } from '../../../../services/common-service';
import { LeaveService, MyLeaveRow } from '../../../../services/leave-service';
import { CardList } from '../../../../shared/cards/card-list';
import { dateText, phrase } from '../../../../shared/cards/format';
import { Cells, statusCell } from '../../../../shared/cards/info-cells';
import { FORM_PARTS } from '../../../../shared/forms/form-parts';
import { saveFlow } from '../../../../shared/forms/save-flow';
import { APPLY_OR_VIEW, SegmentBar } from '../../../../shared/frames/segment-bar';
import { staffApplication } from '../../staff-application';
import { LeaveForm } from './leave-form';
import { createLeaveModel, ManagerRow } from './leave-request';

/** Where an employee applies for leave and sees what became of earlier applications. */
@Component({
  selector: 'page-applyLeave',
  imports: [FORM_PARTS, CardList, IonCheckbox, SegmentBar],
  templateUrl: './apply-leave.html',
})
export default class APPLYLEAVEPage implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly leaveService = inject(LeaveService);
  /**
   * Has to stay above flow, askSupervisor and form, because their initializers read this.screen
   * and fields are set in the order they are written.
   */
  private readonly screen = screenScope('APPLYLEAVEPage');
  protected readonly flow = saveFlow(this.screen);
  private readonly askSupervisor = staffApplication(this.screen, this.flow);

  /** The segment to begin with. */
  readonly value = input<'apply' | 'view' | undefined>();

  /** Keeps what was entered while the other segment is shown. */
  protected readonly form = new LeaveForm(this.screen);
  private readonly manager = loadable({
    fetch: () => this.commonService.getEmployeeById(this.screen.user().SupervisorID),
    read: firstRow<ManagerRow>,
    failureToast: false,
  });
  protected readonly segments = APPLY_OR_VIEW;
  /**
   * Follows the value input and falls back to 'apply' when there is none. show() can override it,
   * until the input changes and sets it anew.
   */
  protected readonly categories = linkedSignal(() => this.value() || 'apply');
  protected readonly listOfMyLeaves = loadable({
    fetch: () => this.leaveService.getMyLeaves(this.screen.user().EmployeeID),
    read: (reply) => {
      // A reply with nothing in it becomes an empty list. If firstList finds no list, its falsy
      // result is passed on unsorted, so latestFirst gets real rows.
      const rows = isNothing(reply) ? [] : firstList<MyLeaveRow>(reply);
      return rows && latestFirst(rows, 'FromDate');
    },
    overlay: PLEASE_WAIT,
    nothing: NO_LEAVES,
  });

  ngOnInit() {
    void this.manager.load();
    // The list opens by itself only after an application.
    if (this.categories() === 'view') void this.listOfMyLeaves.loadQuietly();
  }

  protected show(category: 'apply' | 'view') {
    this.categories.set(category);
    // Each switch to 'view' asks for the list again, while going back to 'apply' loads nothing.
    if (category === 'view') void this.listOfMyLeaves.load();
  }

  /** A remark that was typed and erased again counts as one. */
  protected readonly applyLeave = this.flow.action(async () => {
    const { applyLeaveGroup, entered, leaveBalance, SHOW_ALERT } = this.form;
    // A missing remark ends the attempt here, before a request is built or sent.
    if (entered().leaveReasonRemark === null) {
      SHOW_ALERT.set(true);
      return this.screen.bringIntoSight('[formControlName=leaveReasonRemark]');
    }
    // createLeaveModel reads the supervisor's UserID and EmailID as well as the balance, so both
    // are awaited before it runs.
    await this.flow.need(this.manager, leaveBalance);
    // A balance that came only now may have refused the type.
    if (applyLeaveGroup.invalid) return;
    // The request is a plain object filled at this moment. What is entered while askSupervisor is
    // running does not change what send posts.
    const request = createLeaveModel(this.form, this.screen.user(), this.manager.value()!);
    await this.askSupervisor({
      request: 'Leave',
      sending: APPLYING_LEAVE,
      send: () => this.leaveService.applyForLeave(request),
      // Success is a reply of exactly true; a truthy 1 or the text "true" does not count.
      isDone: (reply) => reply === true,
      done: NOTIFICATIONFORAPPLYLEAVE,
      // Emptying comes first, so the sent application is not left in the form when the page shows
      // 'view'. A page that begins with that value loads its list in ngOnInit.
      ending: () => {
        this.form.empty();
        this.screen.open('APPLYLEAVEPage', { value: 'view' });
      },
    });
  });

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
