/*
 * Holds two views behind one segment: a form that sends an on-duty request, and the cards of the
 * requests the user has made before. The form's values are read through `entered`, from which the
 * flags, the day count and the request itself are worked out. The day count is state of its own
 * beside the form: `countDays` has to run after a date changes, because `createApplication` sends
 * the count as it stands. Applying passes through the save flow and the supervisor step, and ends
 * by opening this page again on the list.
 */
import { formatDate } from '@angular/common';
import { Component, computed, inject, input, linkedSignal, OnInit, signal } from '@angular/core';
import { FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { AWAITINGAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { LARGER_FROM_DATE } from '../../../constants/texts/common';
import {
  LOADINGONDUTY,
  NO_ONDUTY_FOUND,
  ONDUTY_APPLIED,
  ONDUTY_LOADER,
  PREVIOUSONDUTY_LOADER,
} from '../../../constants/texts/leave';
import { daysFrom } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { Questions } from '../../../core/questions';
import { sameId, table, tableIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { dataSet, OnDutyApplication, OndutyService } from '../../../services/onduty-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText, phrase } from '../../../shared/cards/format';
import { Cells, statusCell } from '../../../shared/cards/info-cells';
import { textControl } from '../../../shared/fields/controls';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { APPLY_OR_VIEW, SegmentBar } from '../../../shared/frames/segment-bar';
import { staffApplication } from '../staff-application';

/** One of the user's own requests. */
interface OnDutyRow {
  UserID: number;
  FullName: string;
  StatusName: string;
  TotalDays: number;
  FromDate: string;
  ToDate: string;
  /**
   * Either time may be missing; the card then leaves out its cell.
   */
  StartTime?: string | null;
  EndTime?: string | null;
  Reason?: string | null;
  ApproverName?: string | null;
  WorkType: string;
}

/** The reason that asks for words of one's own. */
const OTHER_REASON = '146';

/** Where an employee asks to be on duty elsewhere or to work from home, and sees what became of it. */
@Component({
  selector: 'page-applyOnDuty',
  imports: [FORM_PARTS, CardList, IonRadio, IonRadioGroup, SegmentBar],
  templateUrl: './apply-on-duty.html',
})
export default class APPLYONDUTYPage implements OnInit {
  private readonly ondutyService = inject(OndutyService);
  private readonly screen = screenScope('APPLYONDUTYPage');
  protected readonly flow = saveFlow(this.screen);
  private readonly askSupervisor = staffApplication(this.screen, this.flow);

  /**
   * Undefined when the page is opened without a category, which shows the form.
   */
  readonly category = input<'apply' | 'view' | undefined>();

  protected readonly segments = APPLY_OR_VIEW;
  /**
   * Starts from the input and can be set by `show`; when the input changes, the linked signal
   * takes the input's value again.
   */
  protected readonly categories = linkedSignal(() => this.category() ?? 'apply');
  /**
   * IDs become strings because the chosen value is compared with the string '146' by strict
   * equality; a numeric 146 would not match, and no remark would be asked for.
   */
  protected readonly reasonType = loadable({
    fetch: () => this.ondutyService.getOnDutyReason().then(dataSet),
    read: (reply) =>
      tableIfAny<{ ID: number; Name: string }>(reply)?.map(({ ID, Name }) => ({
        label: Name,
        value: String(ID),
      })),
    overlay: LOADINGONDUTY,
  });
  protected readonly listOfMyLeaves = loadable({
    fetch: () =>
      this.ondutyService.GetOnduties(this.screen.user().UserID, this.screen.user().CompanyID).then(dataSet),
    // Keeps the rows that carry the user's own id. When the reply yields no table, the result
    // stays undefined instead of turning into an empty list.
    read: (reply) => table<OnDutyRow>(reply)?.filter((row) => sameId(row.UserID, this.screen.user().UserID)),
    overlay: PREVIOUSONDUTY_LOADER,
    nothing: NO_ONDUTY_FOUND,
  });
  /**
   * Set by `countDays` and put back to 0 when the dates are refused or the request has gone out.
   */
  protected readonly totalDays = signal(0);

  /**
   * The validator of `reasonRemark` looks up its sibling `reason` by name, so renaming that
   * control would silently switch the rule off. `requiredWhereAsked` is a const below the class;
   * it can be used here because this initializer runs when a page is created, after the module has
   * been evaluated.
   */
  protected readonly onDutyFormGroup = new FormGroup({
    workType: textControl(Validators.required),
    startDate: textControl(Validators.required),
    endDate: textControl(Validators.required),
    startTime: textControl(),
    endTime: textControl(),
    reason: textControl(Validators.required),
    reasonRemark: textControl(requiredWhereAsked),
  });
  protected readonly entered = entered(this.onDutyFormGroup);
  /** Only a request for a single day has times. */
  protected readonly hasTimes = computed(() => this.entered().startDate === this.entered().endDate);
  /**
   * The same condition as in `requiredWhereAsked`; if one changes without the other, a remark
   * could be required without being asked for.
   */
  protected readonly asksForRemark = computed(() => this.entered().reason === OTHER_REASON);

  ngOnInit() {
    void this.reasonType.load();
    // The list opens by itself only after an application.
    if (this.categories() === 'view') void this.listOfMyLeaves.loadQuietly();
  }

  /**
   * Each switch to the list loads it again, so it shows the present state; going back to the form
   * loads nothing.
   */
  protected show(category: 'apply' | 'view') {
    this.categories.set(category);
    if (category === 'view') void this.listOfMyLeaves.load();
  }

  protected countDays() {
    const { startDate, endDate } = this.entered();
    // While one date is still missing there is nothing to compare, and the count keeps its former
    // value.
    if (!startDate || !endDate) return;
    // The dates are texts of the form yyyy-MM-dd, whose alphabetical order is their order in time:
    // "2026-03-09" comes before "2026-03-10". Equal dates pass as a request for a single day.
    if (startDate <= endDate) {
      this.totalDays.set(daysFrom(startDate, endDate));
    } else {
      // Emptying both dates makes their required validators fail, so the refused range can't
      // linger in a valid form beside a count of 0.
      this.onDutyFormGroup.patchValue({ startDate: '', endDate: '' });
      this.totalDays.set(0);
      void this.screen.get(Questions).tell(LARGER_FROM_DATE);
    }
  }

  protected readonly applyOnDuty = this.flow.action(() =>
    this.askSupervisor({
      request: 'On Duty',
      sending: ONDUTY_LOADER,
      // The request is built when it is sent, after the supervisor has been found, and so from the
      // form as it stands at that moment.
      send: () => this.ondutyService.applyOnDuty(this.createApplication()),
      // The reply has to be the text 'true'; a boolean true would not count as done.
      isDone: (reply) => reply === 'true',
      done: ONDUTY_APPLIED,
      // Runs after the server has accepted the request and the supervisor's notice has been handed
      // over, so a failed attempt leaves what was entered in place.
      ending: () => {
        this.onDutyFormGroup.reset();
        this.totalDays.set(0);
        // With 'view' as the category, `ngOnInit` loads the list, where the new request can be
        // looked up.
        this.screen.open('APPLYONDUTYPage', { category: 'view' });
      },
    }),
  );

  protected readonly card = (row: OnDutyRow): Cells => {
    // Two names stand for one state: both get the look of 'Awaiting Approval' and an amount with
    // "days", while the text still shows the name the server sent.
    const isPending = row.StatusName === 'Pending' || row.StatusName === 'Awaiting Approval';
    const status = statusCell(isPending ? 'Awaiting Approval' : row.StatusName);
    return [
      { width: 12, icon: 'person', text: row.FullName, tone: 'strong' },
      status && {
        ...status,
        width: 12,
        text: phrase`${row.StatusName} - `,
        amount: isPending ? phrase`${row.TotalDays} days` : row.TotalDays,
      },
      { icon: 'calendar', text: dateText(row.FromDate) },
      { icon: 'calendar', text: dateText(row.ToDate) },
      row.StartTime && { icon: 'time', text: dateText(row.StartTime, 'hh:mm a') },
      row.EndTime && { icon: 'time', text: dateText(row.EndTime, 'hh:mm a') },
      row.Reason && { width: 12, icon: 'create', text: row.Reason },
      row.ApproverName && { width: 12, icon: 'people', text: row.ApproverName },
      { width: 12, icon: 'time', text: row.WorkType },
    ];
  };

  /**
   * Days and times are put together as text, without shifting the time zone: 2026-03-05 with 09:15
   * gives a FromDate of 2026-03-05T00:00:00.000Z and a startTime of 2026-03-05T09:15:00.000Z. An
   * empty remark is sent as null.
   */
  private createApplication(): OnDutyApplication {
    const { EmployeeID, SupervisorID, UserID } = this.screen.user();
    const form = this.entered();
    return {
      ID: 0,
      EmployeeID,
      LeaveApproverID: SupervisorID,
      FromDate: `${form.startDate}T00:00:00.000Z`,
      ToDate: `${form.endDate}T00:00:00.000Z`,
      TotalDays: this.totalDays(),
      StateID: 2,
      Remarks: form.reasonRemark || null,
      FromHalfDay: false,
      ToHalfDay: false,
      ApprovalStatusID: AWAITINGAPPORVAL_STATUSID,
      UserID,
      ReasonID: form.reason,
      startTime: clockText(form.startDate, form.startTime),
      EndTime: clockText(form.endDate, form.endTime),
      WorkType: form.workType,
    };
  }
}

/** A remark; to be worked out again when the reason has changed. */
const requiredWhereAsked: ValidatorFn = (remark) =>
  remark.parent?.get('reason')?.value === OTHER_REASON ? Validators.required(remark) : null;

/**
 * The phone's clock as the server takes it: the digits as they are, marked as UTC. A day without a time has
 * what the clock shows at midnight UTC, half past five in India.
 */
const clockText = (day: string, time: string) =>
  time
    ? `${day}T${time}:00.000Z`
    : formatDate(new Date(`${day}T00:00Z`), "yyyy-MM-dd'T'HH:mm':00.000Z'", 'en-US');
