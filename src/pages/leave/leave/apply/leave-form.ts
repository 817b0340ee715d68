import { computed, effect, inject, signal } from '@angular/core';
import { AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { LWP_CONSTANT } from '../../../../constants/identifiers';
import { ERROR_MESSAGE, LARGER_FROM_DATE } from '../../../../constants/texts/common';
import {
  APPLYING_LEAVE,
  ENTER_FROM_DATE_FIRST,
  LEAVE_POLICY,
  LEAVE_POLICY_LWP,
  LESSLEAVEBALANCE,
} from '../../../../constants/texts/leave';
import { loadable } from '../../../../core/loadable';
import { path } from '../../../../core/path';
import { Id } from '../../../../core/records';
import { ErrorReply, firstList, firstRow, sameId, table } from '../../../../core/reply';
import { withId } from '../../../../core/rows';
import { ScreenScope } from '../../../../core/screen-scope';
import { DeviceFileChooser } from '../../../../device/file-chooser';
import { CommonService } from '../../../../services/common-service';
import { LeaveReasonRow, LeaveService, LeaveTypeRow } from '../../../../services/leave-service';
import { dateText } from '../../../../shared/cards/format';
import { textControl, untypedControl } from '../../../../shared/fields/controls';
import { UploadReply, Uploads } from '../../../../shared/files/uploads';
import { entered } from '../../../../shared/forms/entered';
import { FormAction } from '../../../../shared/forms/save-flow';
import { staffApplication } from '../../staff-application';
import { leaveDays } from './leave-days';
import { createLeaveModel, ManagerRow } from './leave-request';

/** Its one half day is given on the birthday itself. */
const BIRTHDAY_LEAVE = 5;
/** The reason that asks for words of one's own. */
const OTHER_REASON = 1481;
/** With these reasons a leave of any length may be paid. */
const REASONS_FOR_LONG_LEAVES = [1472, 1473];
const LONGEST_PAID_LEAVE = 12;

/** An application for leave: its days, a type whose balance holds them, the reason, a document if there is one. */
export class LeaveForm {
  private readonly chooser = inject(DeviceFileChooser);
  private readonly commonService = inject(CommonService);
  private readonly leaveService = inject(LeaveService);
  private readonly uploads = inject(Uploads);
  readonly applicationDate = new Date().toISOString();

  readonly applyLeaveGroup = new FormGroup({
    fromDate: textControl(Validators.required),
    toDate: textControl(Validators.required),
    fromHalf: new FormControl(false, { nonNullable: true }),
    toHalf: new FormControl(false, { nonNullable: true }),
    phoneNumberDuringLeave: textControl(Validators.required, Validators.pattern(/^\d{10}$/)),
    leaveNameId: new FormControl<Id>('', { nonNullable: true, validators: Validators.required }),
    reason: textControl(Validators.required),
    leaveReasonRemark: untypedControl(),
    otherReason: untypedControl(),
  });
  readonly entered = entered(this.applyLeaveGroup);
  readonly leaveBalance = signal<number | undefined>(undefined);
  readonly document = signal<UploadReply | undefined>(undefined);
  /** Set when the form was submitted without a remark. */
  readonly SHOW_ALERT = signal(false);
  private readonly balanceRequest = signal<Promise<unknown> | undefined>(undefined);
  private readonly leaveType = loadable({
    fetch: () => this.leaveService.getLeaveType(this.screen.user().CompanyID),
    read: table<LeaveTypeRow>,
  });
  private readonly leaveReasonType = loadable({
    fetch: () => this.leaveService.getLeaveReason(),
    read: table<LeaveReasonRow>,
  });
  private readonly submit: FormAction;
  private manager?: ManagerRow;

  readonly totalDays = computed(() => leaveDays(this.entered()));
  readonly types = computed(() =>
    this.leaveType.rows().map(({ ID, LeaveName }) => ({ label: LeaveName, value: String(ID) })),
  );
  readonly reasons = computed(() =>
    this.leaveReasonType.rows().map(({ ID, Name }) => ({ label: Name, value: String(ID) })),
  );
  readonly chosenType = computed(() => withId(this.leaveType.rows(), this.entered().leaveNameId));
  readonly isCheckingBalance = computed(() => !!this.balanceRequest());
  readonly asksForOtherReason = computed(() => sameId(this.entered().reason, OTHER_REASON));

  constructor(private readonly screen: ScreenScope) {
    this.submit = staffApplication(screen, {
      request: 'Leave',
      sending: APPLYING_LEAVE,
      send: () => this.send(),
      isDone: (reply) => reply === true,
      ending: () => screen.open('APPLYLEAVEPage', { value: 'view' }),
    });
    const { fromHalf, toHalf, leaveNameId } = this.applyLeaveGroup.controls;
    effect(() => {
      const hasDays = this.totalDays() > 0;
      const entered = this.entered();
      enable(leaveNameId, hasDays);
      enable(fromHalf, hasDays && !entered.toHalf);
      enable(toHalf, hasDays && !entered.fromHalf);
    });
    this.getChoices();
    void this.getManagerEmployee();
  }

  /** Comes whenever one of the two date pickers closes. */
  async calculateTotalDays() {
    this.getChoices();
    const { fromDate, toDate } = this.entered();
    if (!fromDate) {
      alert(ENTER_FROM_DATE_FIRST);
      this.applyLeaveGroup.patchValue({ toDate: '' });
    } else if (!toDate) {
      return;
    } else {
      if (toDate < fromDate) {
        this.screen.toast(LARGER_FROM_DATE);
        this.clearDates();
      }
      this.applyLeaveGroup.patchValue({ fromHalf: false, toHalf: false });
      this.clearType();
    }
    await this.checkForPolicyRules();
  }

  /** Half a day more may be more than the balance holds. */
  checkHalfDay() {
    if (this.exceedsBalance()) this.refuseType(LESSLEAVEBALANCE);
  }

  /** Comes with every choice of a leave type. */
  async getLeaveCode() {
    this.balanceRequest.set(undefined);
    const type = this.chosenType();
    if (sameId(type?.ID, BIRTHDAY_LEAVE)) this.takeBirthdayLeave();
    else if (type) await this.getLeaveCount(type);
  }

  async checkForPolicyRules() {
    const { reason } = this.entered();
    const mayBeLong = REASONS_FOR_LONG_LEAVES.some((id) => sameId(id, reason));
    if (this.totalDays() <= LONGEST_PAID_LEAVE || mayBeLong) return;

    if (!(await this.screen.overlays.confirm(LEAVE_POLICY, LEAVE_POLICY_LWP))) {
      return this.clearDates();
    }
    const unpaid = this.leaveType.rows().find(({ LeaveName }) => LeaveName === LWP_CONSTANT);
    if (!unpaid) return;
    this.applyLeaveGroup.patchValue({ leaveNameId: unpaid.ID });
    await this.getLeaveCode();
  }

  async upload() {
    const file = await this.chooser.choose();
    const stored = file && (await this.uploads.uploadFile(file, path`Leave/UploadLeaveDocument`));
    if (stored) this.document.set(stored);
  }

  /** A remark that was typed and erased again counts as one. */
  async applyLeave() {
    if (this.entered().leaveReasonRemark === null) return this.SHOW_ALERT.set(true);
    await this.submit();
  }

  /** Half a day, when the whole leave is on the birthday. */
  private takeBirthdayLeave() {
    const { fromDate, toDate } = this.entered();
    const birthday = dateText(this.screen.user().BirthDate, 'MM-dd');
    if (fromDate.slice(5) !== birthday || toDate.slice(5) !== birthday) {
      return this.refuseType('Dates are not matching with your birthdate');
    }
    this.leaveBalance.set(0.5);
    if (this.exceedsBalance()) this.refuseType(LESSLEAVEBALANCE);
  }

  /** Fetches the balance of a type. A reply that arrives after the user has chosen again is ignored. */
  private async getLeaveCount({ ID, LeaveName }: LeaveTypeRow) {
    const { EmployeeID } = this.screen.user();
    const request = this.leaveService.getLeaveBalance(ID, EmployeeID, this.entered().fromDate);
    this.balanceRequest.set(request);
    const reply = await request;
    if (this.balanceRequest() !== request) return;
    this.balanceRequest.set(undefined);

    const balance = reply === null ? 0 : firstRow<{ Balance: number }>(firstList(reply))?.Balance;
    this.leaveBalance.set(balance);
    if (reply instanceof ErrorReply) this.screen.toast(ERROR_MESSAGE);
    if (this.exceedsBalance() && LeaveName !== LWP_CONSTANT) this.refuseType(LESSLEAVEBALANCE);
  }

  private exceedsBalance() {
    const balance = this.leaveBalance();
    return balance !== undefined && balance < this.totalDays();
  }

  private refuseType(message: string) {
    this.screen.toast(message);
    this.clearType();
    this.leaveBalance.set(0);
  }

  private clearType() {
    this.applyLeaveGroup.patchValue({ leaveNameId: '' });
    this.balanceRequest.set(undefined);
  }

  private clearDates() {
    this.applyLeaveGroup.patchValue({ fromDate: '', toDate: '' });
  }

  /** Loads what is missing: on a weak signal the first attempt may have failed. */
  private getChoices() {
    for (const choices of [this.leaveReasonType, this.leaveType]) {
      if (!choices.hasArrived() && choices.state() !== 'loading') void choices.load();
    }
  }

  private async send() {
    const manager = await this.getManagerEmployee();
    if (!manager) throw new Error('The supervisor is unknown');
    return this.leaveService.applyForLeave(createLeaveModel(this, this.screen.user(), manager));
  }

  private async getManagerEmployee() {
    const { SupervisorID } = this.screen.user();
    this.manager ??= firstRow(await this.commonService.getEmployeeById(SupervisorID));
    return this.manager;
  }
}

function enable(control: AbstractControl, isEnabled: boolean) {
  if (isEnabled && control.disabled) control.enable();
  if (!isEnabled && control.enabled) control.disable();
}
