/*
 * Holds what an applicant enters for leave and keeps dates, type and balance in agreement. Values
 * flow from applyLeaveGroup into the entered signal, and totalDays and chosenType are computed
 * from there. A closed date picker clears the type and checks the length of the leave; a chosen
 * type loads its balance, whose arrival may refuse the type again. A refused type is emptied, and
 * as that control is required, the form stays invalid until another is chosen.
 */
import { computed, effect, inject, signal } from '@angular/core';
import { AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { LWP_CONSTANT } from '../../../../constants/identifiers';
import { LARGER_FROM_DATE } from '../../../../constants/texts/common';
import {
  ENTER_FROM_DATE_FIRST,
  LEAVE_POLICY,
  LEAVE_POLICY_LWP,
  LESSLEAVEBALANCE,
} from '../../../../constants/texts/leave';
import { loadable } from '../../../../core/loadable';
import { path } from '../../../../core/path';
import { Questions } from '../../../../core/questions';
import { Id } from '../../../../core/records';
import { firstList, numberOrZero, sameId, table } from '../../../../core/reply';
import { withId } from '../../../../core/rows';
import { ScreenScope } from '../../../../core/screen-scope';
import { DeviceFileChooser } from '../../../../device/file-chooser';
import { LeaveReasonRow, LeaveService, LeaveTypeRow } from '../../../../services/leave-service';
import { dateText } from '../../../../shared/cards/format';
import { tenDigits, textControl, untypedControl } from '../../../../shared/fields/controls';
import { UploadReply, Uploads } from '../../../../shared/files/uploads';
import { entered } from '../../../../shared/forms/entered';
import { leaveDays } from './leave-days';

/** Its one half day is given on the birthday itself. */
const BIRTHDAY_LEAVE = 5;
/** The reason that asks for words of one's own. */
const OTHER_REASON = 1481;
/** With these reasons a leave of any length may be paid. */
const REASONS_FOR_LONG_LEAVES = [1472, 1473];
/**
 * The limit itself still passes: a total of 12 raises no question, 13 does, unless the reason is
 * one of REASONS_FOR_LONG_LEAVES.
 */
const LONGEST_PAID_LEAVE = 12;

/** An application for leave: its days, a type whose balance holds them, the reason, a document if there is one. */
export class LeaveForm {
  private readonly chooser = inject(DeviceFileChooser);
  private readonly leaveService = inject(LeaveService);
  private readonly uploads = inject(Uploads);
  readonly applicationDate = new Date().toISOString();

  readonly applyLeaveGroup = new FormGroup({
    fromDate: textControl(Validators.required),
    toDate: textControl(Validators.required),
    fromHalf: new FormControl(false, { nonNullable: true }),
    toHalf: new FormControl(false, { nonNullable: true }),
    phoneNumberDuringLeave: textControl(Validators.required, tenDigits),
    leaveNameId: new FormControl<Id>('', { nonNullable: true, validators: Validators.required }),
    reason: textControl(Validators.required),
    leaveReasonRemark: untypedControl(),
    otherReason: untypedControl(),
  });
  /**
   * Built from getRawValue, so it also holds the values of disabled controls. The effect in the
   * constructor disables the type and the half days at times, and form.value would drop them then.
   */
  readonly entered = entered(this.applyLeaveGroup);
  readonly document = signal<UploadReply | undefined>(undefined);
  /** Set when the form was submitted without a remark. */
  readonly SHOW_ALERT = signal(false);
  readonly leaveType = loadable({
    fetch: () => this.leaveService.getLeaveType(this.screen.user().CompanyID),
    read: table<LeaveTypeRow>,
  });
  readonly leaveReasonType = loadable({
    fetch: () => this.leaveService.getLeaveReason(),
    read: table<LeaveReasonRow>,
  });
  /** What the chosen type still holds. */
  readonly leaveBalance = loadable({
    // The balance depends on the first day as well as on the type, so one that was loaded for
    // other dates no longer holds.
    fetch: ({ ID }: LeaveTypeRow, fromDate: string) =>
      this.leaveService.getLeaveBalance(ID, this.screen.user().EmployeeID, fromDate),
    read: balanceIn,
    // The second argument is the type that load was called with. The type named LWP_CONSTANT is
    // not measured against its balance on arrival, so a long leave can be moved to it.
    arrived: (_, { LeaveName }) => {
      if (LeaveName !== LWP_CONSTANT) this.checkBalance();
    },
  });

  readonly totalDays = computed(() => leaveDays(this.entered()));
  readonly types = this.leaveType.part((rows) =>
    rows.map(({ ID, LeaveName }) => ({ label: LeaveName, value: String(ID) })),
  );
  readonly reasons = this.leaveReasonType.part((rows) =>
    rows.map(({ ID, Name }) => ({ label: Name, value: String(ID) })),
  );
  readonly chosenType = computed(() => withId(this.leaveType.rows(), this.entered().leaveNameId));
  readonly asksForOtherReason = computed(() => sameId(this.entered().reason, OTHER_REASON));

  constructor(private readonly screen: ScreenScope) {
    const { fromHalf, toHalf, leaveNameId } = this.applyLeaveGroup.controls;
    // No type can be chosen before the dates give a total above 0. Ticking one half day disables
    // the other, and unticking it enables both again.
    effect(() => {
      const hasDays = this.totalDays() > 0;
      const entered = this.entered();
      enable(leaveNameId, hasDays);
      enable(fromHalf, hasDays && !entered.toHalf);
      enable(toHalf, hasDays && !entered.fromHalf);
    });
    void this.leaveReasonType.load();
    void this.leaveType.load();
  }

  /** Comes whenever one of the two date pickers closes. */
  async calculateTotalDays() {
    const { fromDate, toDate } = this.entered();
    // Without a first day the last one is dropped too. The total is then 0, so the policy check
    // below returns at once.
    if (!fromDate) {
      alert(ENTER_FROM_DATE_FIRST);
      this.applyLeaveGroup.patchValue({ toDate: '' });
    } else if (!toDate) {
      return;
    } else {
      // Days written as "2026-03-05" sort as text in calendar order, so a plain comparison is
      // enough. From 2026-03-05 to 2026-03-02 is refused: both dates are emptied and the total
      // falls to 0.
      if (toDate < fromDate) {
        this.screen.toast(LARGER_FROM_DATE);
        this.clearDates();
      }
      // New dates start as whole days without a type, because the former balance was asked for
      // with the former first day.
      this.applyLeaveGroup.patchValue({ fromHalf: false, toHalf: false });
      this.clearType();
    }
    // Has to come after clearType, since it may itself choose the unpaid type, which clearing
    // would take away again.
    await this.checkForPolicyRules();
  }

  /** Also when half a day more may be more than the balance holds. While that is on its way, it refuses nothing. */
  checkBalance() {
    const balance = this.leaveBalance.value();
    // An equal balance is enough: 2.5 days pass with 2.5 left and are refused with 2. Undefined
    // means that no balance is known yet.
    if (balance !== undefined && balance < this.totalDays()) this.refuseType(LESSLEAVEBALANCE);
  }

  /** Comes with every choice of a leave type. */
  getLeaveCode() {
    // Forgets the former type's balance first, so that it is not compared with the days of the new
    // type while the new balance is loading.
    this.leaveBalance.reset();
    const type = this.chosenType();
    if (sameId(type?.ID, BIRTHDAY_LEAVE)) this.takeBirthdayLeave();
    else if (type) void this.leaveBalance.load(type, this.entered().fromDate);
  }

  async checkForPolicyRules() {
    const { reason } = this.entered();
    // Reasons are chosen as text, String(ID), while these constants are numbers, hence sameId
    // rather than ===.
    const mayBeLong = REASONS_FOR_LONG_LEAVES.some((id) => sameId(id, reason));
    if (this.totalDays() <= LONGEST_PAID_LEAVE || mayBeLong) return;

    if (!(await this.screen.get(Questions).confirm(LEAVE_POLICY, LEAVE_POLICY_LWP))) {
      return this.clearDates();
    }
    const unpaid = this.leaveType.rows().find(({ LeaveName }) => LeaveName === LWP_CONSTANT);
    if (!unpaid) return;
    this.applyLeaveGroup.patchValue({ leaveNameId: unpaid.ID });
    // patchValue updates entered synchronously, so chosenType already gives the unpaid type here.
    // The call loads its balance just as a choice by hand would.
    this.getLeaveCode();
  }

  async upload() {
    const file = await this.chooser.choose();
    // Without a chosen file nothing is uploaded, and without a stored reply the earlier document
    // stays in place.
    const stored = file && (await this.uploads.uploadFile(file, path`Leave/UploadLeaveDocument`));
    if (stored) this.document.set(stored);
  }

  /** What was sent is over. */
  empty() {
    this.applyLeaveGroup.reset();
    this.leaveBalance.reset();
    this.document.set(undefined);
    this.SHOW_ALERT.set(false);
  }

  /** Half a day, when the whole leave is on the birthday. */
  private takeBirthdayLeave() {
    const { fromDate, toDate } = this.entered();
    const birthday = dateText(this.screen.user().BirthDate, 'MM-dd');
    // slice(5) turns "2026-03-05" into "03-05", so the year plays no part. First and last day must
    // both match the birthday.
    if (fromDate.slice(5) !== birthday || toDate.slice(5) !== birthday) {
      return this.refuseType('Dates are not matching with your birthdate');
    }
    // This balance is set here instead of being loaded. A total of 1 is therefore refused by
    // checkBalance, while 0.5 passes.
    this.leaveBalance.set(0.5);
    this.checkBalance();
  }

  private refuseType(message: string) {
    this.screen.toast(message);
    this.clearType();
    // Set last, because clearType may reset the balance.
    this.leaveBalance.set(0);
  }

  /** The balance goes on showing, unless it has yet to arrive. */
  private clearType() {
    this.applyLeaveGroup.patchValue({ leaveNameId: '' });
    if (!this.leaveBalance.hasArrived()) this.leaveBalance.reset();
  }

  private clearDates() {
    this.applyLeaveGroup.patchValue({ fromDate: '', toDate: '' });
  }
}

/** A balance of null holds no day. */
const balanceIn = (reply: unknown) => {
  // Null gives 0, and a first row gives its Balance as a number. An empty list gives the text
  // 'nothing there' instead of 0, which keeps it apart from a used-up balance.
  if (reply === null) return 0;
  const rows = firstList<{ Balance: unknown }>(reply);
  return rows && (rows.length ? numberOrZero(rows[0].Balance) : 'nothing there');
};

/**
 * Acts only on a real change. Enabling or disabling emits valueChanges, which renews entered and
 * runs the form's effect again; without these checks that would never settle.
 */
function enable(control: AbstractControl, isEnabled: boolean) {
  if (isEnabled && control.disabled) control.enable();
  if (!isEnabled && control.enabled) control.disable();
}
