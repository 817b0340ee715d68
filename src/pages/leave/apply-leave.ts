/*
 * Takes an application for leave, checks it while it is being filled in, and lists earlier ones in
 * a second segment. The order of entry matters: the dates and half days give totalDays, which
 * unlocks the leave type, and the type brings the balance that totalDays is measured against. A
 * choice that does not fit is toasted and cleared at once, so the required rules hold the form
 * back. Submitting needs the supervisor's record, which is fetched ahead and asked for again if it
 * is missing.
 */
import { Component, computed, effect, inject, input, linkedSignal, OnInit, signal } from '@angular/core';
import {
  AbstractControl,
  FormControl,
  FormGroup,
  ReactiveFormsModule,
  ValidatorFn,
  Validators,
} from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { AWAITINGAPPORVAL_STATUSID, LWP_CONSTANT } from '../../constants/identifiers';
import { CANCEL, ERROR_MESSAGE, LARGER_FROM_DATE, OK, PLEASE_WAIT } from '../../constants/texts/common';
import {
  APPLYING_LEAVE,
  ENTER_FROM_DATE_FIRST,
  LEAVE_POLICY,
  LEAVE_POLICY_LWP,
  LESSLEAVEBALANCE,
  NO_LEAVES,
} from '../../constants/texts/leave';
import { latestFirst } from '../../core/dates';
import { path } from '../../core/path';
import { firstList, firstRow, isNothing, sameId, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DeviceFileChooser } from '../../device/file-chooser';
import { CommonService } from '../../services/common-service';
import {
  LeaveReasonRow,
  LeaveRequest,
  LeaveService,
  LeaveTypeRow,
  MyLeaveRow,
} from '../../services/leave-service';
import { AppIcon } from '../../shared/app-icon';
import { CardList } from '../../shared/card-list';
import { ChoiceField } from '../../shared/choice-field';
import { DateField } from '../../shared/date-field';
import { entered } from '../../shared/entered';
import { dateText } from '../../shared/format';
import { Cells, statusCell } from '../../shared/info-cells';
import { ScreenFrame } from '../../shared/screen-frame';
import { StaffApplication } from '../../shared/staff-application';
import { UploadReply, Uploads } from '../../shared/uploads';
import { leaveDays } from './leave-days';

/** The supervisor as the server's list of employees has him. */
interface ManagerRow {
  /**
   * Goes into the request as LeaveApproverID, and EmailID as ManagerEmailID.
   */
  UserID: number;
  EmailID: string;
}

/** Its one half day is given on the birthday itself. */
const BIRTHDAY_LEAVE = 5;
/** The reason that asks for words of one's own. */
const OTHER_REASON = 1481;
/** With these reasons a leave of any length may be paid. */
const REASONS_FOR_LONG_LEAVES = [1472, 1473];
/**
 * In days, and inclusive: 12 days pass without a question, half a day more asks.
 */
const LONGEST_PAID_LEAVE = 12;

/** Where an employee applies for leave and sees what became of earlier applications. */
@Component({
  selector: 'page-applyLeave',
  imports: [
    AppIcon,
    CardList,
    ChoiceField,
    DateField,
    IonButton,
    IonCheckbox,
    IonInput,
    IonSegment,
    IonSegmentButton,
    ReactiveFormsModule,
    ScreenFrame,
  ],
  templateUrl: './apply-leave.html',
  styleUrl: './apply-leave.css',
})
export default class APPLYLEAVEPage implements OnInit {
  private readonly application = inject(StaffApplication);
  private readonly chooser = inject(DeviceFileChooser);
  private readonly commonService = inject(CommonService);
  private readonly leaveService = inject(LeaveService);
  private readonly uploads = inject(Uploads);
  private readonly screen = screenScope('APPLYLEAVEPage');
  /**
   * Taken once, when the page is created, and in UTC; the request carries this moment however long
   * the form stays open.
   */
  private readonly applicationDate = new Date().toISOString();

  /** The segment to begin with. */
  readonly value = input<'apply' | 'view' | undefined>();

  /**
   * Follows the input, yet can be set as well, so the user can switch segments.
   */
  protected readonly categories = linkedSignal(() => this.value() || 'apply');
  /**
   * Undefined means not loaded, which makes getLeaveType ask the server again; the reasons work
   * alike.
   */
  protected readonly leaveType = signal<LeaveTypeRow[] | undefined>(undefined);
  protected readonly leaveReasonType = signal<LeaveReasonRow[] | undefined>(undefined);
  /**
   * Undefined means unknown, and an unknown balance refuses nothing.
   */
  protected readonly leaveBalance = signal<number | undefined>(undefined);
  protected readonly isCheckingBalance = signal(false);
  protected readonly document = signal<UploadReply | undefined>(undefined);
  protected readonly listOfMyLeaves = signal<MyLeaveRow[] | undefined>(undefined);
  /** Set when the form was submitted without a remark. */
  protected readonly SHOW_ALERT = signal(false);
  private manager?: ManagerRow;
  /**
   * Numbers the choices of a leave type, so that getLeaveCount can tell an outdated reply from the
   * current one.
   */
  private latestChoice = 0;

  /**
   * leaveReasonRemark must start as null and not as '', because applyLeave takes null for a remark
   * that was never entered. leaveNameId holds a string when picked from the list, but the type's
   * own ID when checkForPolicyRules sets it.
   */
  protected readonly applyLeaveGroup = new FormGroup({
    fromDate: text(Validators.required),
    toDate: text(Validators.required),
    fromHalf: new FormControl(false, { nonNullable: true }),
    toHalf: new FormControl(false, { nonNullable: true }),
    phoneNumberDuringLeave: text(Validators.required, Validators.pattern(/^\d{10}$/)),
    leaveNameId: new FormControl<number | string>('', { nonNullable: true, validators: Validators.required }),
    reason: text(Validators.required),
    leaveReasonRemark: new FormControl<string | null>(null),
    otherReason: new FormControl<string | null>(null),
  });
  protected readonly entered = entered(this.applyLeaveGroup);

  protected readonly totalDays = computed(() => leaveDays(this.entered()));
  /**
   * sameId is used because the control may hold the ID as a string or a number. Undefined while
   * nothing is chosen or the types have not arrived.
   */
  private readonly chosenType = computed(() =>
    this.leaveType()?.find(({ ID }) => sameId(ID, this.entered().leaveNameId)),
  );
  protected readonly types = computed(() =>
    this.leaveType()?.map(({ ID, LeaveName }) => ({ label: LeaveName, value: String(ID) })),
  );
  protected readonly reasons = computed(() =>
    this.leaveReasonType()?.map(({ ID, Name }) => ({ label: Name, value: String(ID) })),
  );
  protected readonly asksForOtherReason = computed(() => sameId(this.entered().reason, OTHER_REASON));

  constructor() {
    const { fromHalf, toHalf, leaveNameId } = this.applyLeaveGroup.controls;
    // Without days there is nothing to choose a type or a half for. The two half days exclude each
    // other: ticking one disables the other until it is unticked.
    effect(() => {
      const hasDays = this.totalDays() > 0;
      const entered = this.entered();
      enable(leaveNameId, hasDays);
      enable(fromHalf, hasDays && !entered.toHalf);
      enable(toHalf, hasDays && !entered.fromHalf);
    });
  }

  ngOnInit() {
    // The list is fetched here only when the page opens on it.
    if (this.categories() === 'view') void this.intializeListOfLeaves();
    void this.getChoices();
    // Fetched early to spare a wait on submitting; if it fails, applyLeave tries again.
    void this.getManagerEmployee();
  }

  /** Comes whenever one of the two date pickers closes. */
  protected async calculateTotalDays() {
    const { fromDate, toDate } = this.entered();
    void this.getChoices();
    if (!fromDate) {
      alert(ENTER_FROM_DATE_FIRST);
      // An end chosen before there is a start is dropped again.
      this.applyLeaveGroup.patchValue({ toDate: '' });
    } else if (!toDate) {
      return;
    } else {
      // The dates are texts with the year first, so comparing them as texts puts them in order of
      // time. Equal dates pass as a leave within one day.
      if (toDate < fromDate) {
        this.screen.toast(LARGER_FROM_DATE);
        this.clearDates();
      }
      // The balance was asked for the former start date and measured against the former length, so
      // the type has to be chosen anew.
      this.applyLeaveGroup.patchValue({ fromHalf: false, toHalf: false, leaveNameId: '' });
    }
    await this.checkForPolicyRules();
  }

  /** Half a day more may be more than the balance holds. */
  protected checkHalfDay() {
    if (this.exceedsBalance()) this.refuseType(LESSLEAVEBALANCE);
  }

  /** Comes with every choice of a leave type. */
  protected async getLeaveCode() {
    // Counts on even for a birthday leave or an emptied type, so that a balance still under way is
    // dropped. The dropped reply returns before it resets isCheckingBalance, hence the reset here.
    const choice = ++this.latestChoice;
    this.isCheckingBalance.set(false);
    const type = this.chosenType();
    if (type?.ID === BIRTHDAY_LEAVE) this.takeBirthdayLeave();
    else if (type) await this.getLeaveCount(type, choice);
  }

  /**
   * A leave of 13 days with an ordinary reason is allowed only as unpaid: the user either accepts
   * the unpaid type or loses the dates. With a reason from REASONS_FOR_LONG_LEAVES nothing is
   * asked.
   */
  protected async checkForPolicyRules() {
    const { reason } = this.entered();
    const mayBeLong = REASONS_FOR_LONG_LEAVES.some((id) => sameId(id, reason));
    if (this.totalDays() <= LONGEST_PAID_LEAVE || mayBeLong) return;

    const buttons = { no: CANCEL, yes: OK };
    if (!(await this.screen.overlays.confirm(LEAVE_POLICY, LEAVE_POLICY_LWP, buttons))) {
      return this.clearDates();
    }
    // Found by its name; where the types are not loaded or none has this name, the choice is left
    // to the user.
    const unpaid = this.leaveType()?.find(({ LeaveName }) => LeaveName === LWP_CONSTANT);
    if (!unpaid) return;
    this.applyLeaveGroup.patchValue({ leaveNameId: unpaid.ID });
    // Fetches the balance for the type set here. getLeaveCount does not refuse this type for a low
    // balance, so the choice stands.
    await this.getLeaveCode();
  }

  protected async upload() {
    const file = await this.chooser.choose();
    const stored = file && (await this.uploads.uploadFile(file, path`Leave/UploadLeaveDocument`));
    // Where no file was chosen or stored, an earlier document stays attached.
    if (stored) this.document.set(stored);
  }

  /** A remark that was typed and erased again counts as one. */
  protected async applyLeave() {
    if (this.entered().leaveReasonRemark === null) return this.SHOW_ALERT.set(true);
    const isStored = await this.application.submit(this.screen, {
      request: 'Leave',
      sending: APPLYING_LEAVE,
      // Throwing keeps a request without an approver from reaching the server.
      send: async () => {
        const manager = await this.getManagerEmployee();
        if (!manager) throw new Error('The supervisor is unknown');
        return this.leaveService.applyForLeave(this.createLeaveModel(manager));
      },
      // Nothing but a literal true counts as stored; a text or an object does not.
      isDone: (reply) => reply === true,
    });
    // Opens the page anew on its list, which ngOnInit then fetches with the new application in it.
    if (isStored) this.screen.open('APPLYLEAVEPage', { value: 'view' });
  }

  protected async intializeListOfLeaves() {
    const reply = await this.screen.overlays.withOverlay(
      PLEASE_WAIT,
      this.leaveService.getMyLeaves(this.screen.user().EmployeeID),
    );
    // Three outcomes follow: rows are shown with the latest first, an empty reply keeps what is on
    // the screen, and a reply that is no list clears it with an error.
    const rows = firstList<MyLeaveRow>(reply);
    if (rows?.length) this.listOfMyLeaves.set(latestFirst(rows, 'FromDate'));
    else if (rows || isNothing(reply)) {
      this.listOfMyLeaves.update((shown) => shown ?? []);
      this.screen.toast(NO_LEAVES);
    } else {
      this.listOfMyLeaves.set([]);
      this.screen.toast(ERROR_MESSAGE);
    }
  }

  protected readonly card = (leave: MyLeaveRow): Cells => [
    { width: 12, icon: 'person', text: leave.FullName, tone: 'strong' },
    { width: 12, text: `${leave.LeaveName} - `, amount: leave.LeaveDays, tone: 'soft' },
    { icon: 'calendar', text: dateText(leave.FromDate, 'dd/MM/yy') },
    { icon: 'calendar', text: dateText(leave.ToDate, 'dd/MM/yy') },
    leave.LeaveApproverRemarks && { width: 12, icon: 'create', text: leave.LeaveApproverRemarks },
    leave.ApproverName && { icon: 'person', text: leave.ApproverName },
    statusCell(leave.StatusName),
  ];

  /** Half a day, when the whole leave is on the birthday. */
  private takeBirthdayLeave() {
    const { fromDate, toDate } = this.entered();
    const birthday = dateText(this.screen.user().BirthDate, 'MM-dd');
    // Cutting off the first five characters removes the year and leaves MM-dd. Both ends must
    // match the birthday.
    if (fromDate.slice(5) !== birthday || toDate.slice(5) !== birthday) {
      return this.refuseType('Dates are not matching with your birthdate');
    }
    // Fixed here without asking the server. A whole day exceeds it and is refused, so one of the
    // half days has to be ticked before this type is chosen.
    this.leaveBalance.set(0.5);
    if (this.exceedsBalance()) this.refuseType(LESSLEAVEBALANCE);
  }

  /** A balance that arrives after another choice says nothing about it. */
  private async getLeaveCount({ ID, LeaveName }: LeaveTypeRow, choice: number) {
    this.isCheckingBalance.set(true);
    const { EmployeeID } = this.screen.user();
    // The start date goes along, which is why new dates call for a new choice of type.
    const reply = await this.leaveService.getLeaveBalance(ID, EmployeeID, this.entered().fromDate);
    if (choice !== this.latestChoice) return;
    this.isCheckingBalance.set(false);
    // New dates may have emptied the type in the meantime without a new choice being counted.
    if (!this.chosenType()) return;

    // A reply of null counts as a balance of 0 and so refuses any paid type; a reply without a row
    // says nothing, and leaveBalance stays as it was.
    const balance = reply === null ? 0 : firstRow<{ Balance: number }>(firstList(reply))?.Balance;
    if (balance === undefined) return;
    this.leaveBalance.set(balance);
    // Unpaid leave may exceed the balance.
    if (this.exceedsBalance() && LeaveName !== LWP_CONSTANT) this.refuseType(LESSLEAVEBALANCE);
  }

  /**
   * A balance of 2 covers 2 days but not 2.5.
   */
  private exceedsBalance() {
    const balance = this.leaveBalance();
    return balance !== undefined && balance < this.totalDays();
  }

  /**
   * Emptying the type leaves the required rule unmet, so another one has to be chosen before the
   * form is valid.
   */
  private refuseType(message: string) {
    this.screen.toast(message);
    this.applyLeaveGroup.patchValue({ leaveNameId: '' });
    this.leaveBalance.set(0);
  }

  private clearDates() {
    this.applyLeaveGroup.patchValue({ fromDate: '', toDate: '' });
  }

  /** Loads what is missing: on a weak signal the first attempt may have failed. */
  private async getChoices() {
    await Promise.all([this.getLeaveReason(), this.getLeaveType()]);
  }

  private async getLeaveReason() {
    if (this.leaveReasonType()) return;
    // If the reply holds no table the signal stays undefined, and the next call of getChoices
    // tries again.
    this.leaveReasonType.set(table(await this.leaveService.getLeaveReason()));
  }

  private async getLeaveType() {
    if (this.leaveType()) return;
    this.leaveType.set(table(await this.leaveService.getLeaveType(this.screen.user().CompanyID)));
  }

  private async getManagerEmployee() {
    const { SupervisorID } = this.screen.user();
    // The right side runs only while no supervisor is known: a found record is kept for the life
    // of the page, a missing one is asked for at the next call.
    this.manager ??= firstRow(await this.commonService.getEmployeeById(SupervisorID));
    return this.manager;
  }

  /**
   * The chosen type travels as LeaveRequestTypeID with its LeaveCode, not as LeaveType, which is
   * fixed. The one entry in Details repeats the dates, half days and length of the request and
   * adds the balance; the reason goes out both as ReasonID and as its HolidayID. Without an upload
   * the document fields are undefined.
   */
  private createLeaveModel(manager: ManagerRow): LeaveRequest {
    const user = this.screen.user();
    const form = this.entered();
    const document = this.document();
    return {
      ID: 0,
      EmployeeID: user.EmployeeID,
      ApplicationDate: this.applicationDate,
      LeaveApproverID: manager.UserID,
      FromDate: form.fromDate,
      ToDate: form.toDate,
      TotalDays: this.totalDays(),
      LeaveType: 1,
      Remarks: form.leaveReasonRemark ?? '',
      FromHalfDay: form.fromHalf,
      ToHalfDay: form.toHalf,
      IsAllHalfDay: false,
      LeaveRequestTypeID: form.leaveNameId,
      DocumentName: document?.FileName,
      DocumentContentType: document?.FileContentType,
      DocumentContent: document?.FileContent,
      LocationID: user.LoginDepartmentID,
      DepartmentID: user.LoginEmpChannelID,
      DesignationID: user.DesignationID > 0 ? user.DesignationID : 0,
      LeaveCode: this.chosenType()?.LeaveCode ?? '',
      ManagerEmailID: manager.EmailID,
      PhoneNum: user.Mobile,
      PhoneNumDuringLeave: form.phoneNumberDuringLeave,
      ReasonID: form.reason,
      OtherReason: form.otherReason,
      ApprovalStateID: AWAITINGAPPORVAL_STATUSID,
      ActionByUserID: user.UserID,
      Details: [
        {
          ID: '0',
          LeaveID: 0,
          HolidayID: form.reason,
          Balance: this.leaveBalance(),
          LeaveApplicationID: 0,
          NoDays: this.totalDays(),
          LeaveFromDate: form.fromDate,
          LeaveToDate: form.toDate,
          LeaveFromHalfDay: form.fromHalf,
          LeaveToHalfDay: form.toHalf,
          UserID: user.UserID,
        },
      ],
    };
  }
}

/**
 * Stands below the class, yet is ready in time: the form fields call it only when a page is
 * created, after the module has run.
 */
const text = (...validators: ValidatorFn[]) => new FormControl('', { nonNullable: true, validators });

/**
 * Acts only where the state differs. enable() and disable() make the form report a change, which
 * could set off the calling effect again and again.
 */
function enable(control: AbstractControl, isEnabled: boolean) {
  if (isEnabled && control.disabled) control.enable();
  if (!isEnabled && control.enabled) control.disable();
}
