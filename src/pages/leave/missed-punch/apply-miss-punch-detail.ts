import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { AWAITINGAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { MISSPUNCH_APPLIED, MISSPUNCH_LOADER } from '../../../constants/texts/leave';
import { loadable } from '../../../core/loadable';
import { isOne, tableIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { MissPunchApplication, MissPunchService } from '../../../services/miss-punch-service';
import { Tried } from '../../../shared/approvals/tried';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { textControl } from '../../../shared/fields/controls';
import { DateField } from '../../../shared/fields/date-field';
import { asOptions } from '../../../shared/fields/options';
import { TextField } from '../../../shared/fields/text-field';
import { entered, fillForm } from '../../../shared/forms/entered';
import { saveFlow } from '../../../shared/forms/save-flow';
import { StandingWords } from '../../../shared/forms/standing-words';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AppIcon } from '../../../shared/icons/app-icon';
import { staffApplication } from '../staff-application';
import {
  attendanceDay,
  cameAt,
  dayOf,
  hoursBetween,
  MissedPunchRow,
  punchOf,
  timeOf,
} from './punch-correction';

/** What the employee makes of a day; times as "09:15". */
interface Correction {
  inTime: string;
  outTime: string;
  reasonId: number | null;
  remark: string;
  totalHours: string;
}

/** What was entered stays with the day's form, also where that was left, until the server has taken it. */
const begunCorrections = new Tried<Correction>();

/** Where an employee corrects a day on which he punched only once. */
@Component({
  selector: 'page-applyMissPunchDetail',
  imports: [
    AppIcon,
    ChoiceField,
    DateField,
    InfoCells,
    IonButton,
    ReactiveFormsModule,
    ScreenFrame,
    StandingWords,
    TextField,
  ],
  templateUrl: './apply-miss-punch-detail.html',
})
export default class ApplyMissPunchDetail implements OnInit {
  private readonly missPunchService = inject(MissPunchService);
  private readonly screen = screenScope('ApplyMissPunchDetail');
  protected readonly flow = saveFlow(this.screen);
  private readonly askSupervisor = staffApplication(this.screen, this.flow);

  readonly missPunch = input.required<MissedPunchRow>();

  protected readonly correction = new FormGroup({
    inTime: textControl(),
    outTime: textControl(),
    reasonId: new FormControl<number | null>(null),
    remark: textControl(),
    totalHours: new FormControl('00:00', { nonNullable: true }),
  });
  private readonly corrected = entered(this.correction);
  protected readonly ReasonType = loadable({
    fetch: () => this.missPunchService.getMissPunchReason(),
    read: asOptions(tableIfAny<{ ID: number; Name: string }>, 'Name'),
  });
  protected readonly mayApply = computed(() => {
    const { inTime, outTime } = this.corrected();
    return !!inTime && !!outTime && !this.SubmitMissPunch.isLocked();
  });

  protected readonly employee = computed((): Cells => [
    detailLine('Employee', this.missPunch().EmployeeName),
  ]);
  protected readonly day = computed((): Cells => [
    detailLine('Attendance Date', dateText(this.missPunch().AttDate, 'mediumDate')),
    detailLine('Total Hours', this.corrected().totalHours),
  ]);

  ngOnInit() {
    const punch = this.missPunch();
    fillForm(this.correction, begunCorrections.get(this.screen, punch) ?? asRecorded(punch));
    this.correction.valueChanges.subscribe(() =>
      begunCorrections.keep(this.screen, punch, this.correction.getRawValue()),
    );
    void this.ReasonType.load();
  }

  protected calculateTotalHours() {
    const { inTime, outTime } = this.corrected();
    if (!inTime || !outTime) return;
    const totalHours = hoursBetween(inTime, outTime);
    this.correction.patchValue({ totalHours: totalHours ?? '00:00' });
    if (!totalHours) alert('Out Time cannot be less than In Time ');
  }

  protected readonly SubmitMissPunch = this.flow.action(async () => {
    const { inTime, outTime } = this.corrected();
    if (![inTime, outTime].includes(punchOf(this.missPunch()))) {
      return alert('You cannot change In Time and Out Time Both');
    }
    this.flow.check(attendanceDay(this.missPunch()));
    await this.askSupervisor({
      request: 'Miss Punch',
      sending: MISSPUNCH_LOADER,
      send: () => this.missPunchService.SubmitMissPunch(this.createApplication()),
      isDone: (reply) => reply === 'true' || isOne(reply),
      once: true,
      done: MISSPUNCH_APPLIED,
      ending: () => this.editMissPunch(),
    });
  });

  /** Goes back to the list, and begins anew next time. */
  protected editMissPunch() {
    begunCorrections.forget(this.screen, this.missPunch());
    this.screen.publish('MPApplyLoaded');
    this.flow.close();
  }

  private createApplication(): MissPunchApplication {
    const { EmployeeID, EmpCode, CompanyID, SupervisorID, UserID } = this.screen.user();
    const { inTime, outTime, reasonId, remark, totalHours } = this.corrected();
    const punch = this.missPunch();
    const came = cameAt(punch, inTime);
    const outDate = attendanceDay(punch);
    return {
      ID: 0,
      EmployeeID,
      EmployeeCode: EmpCode,
      AttDate: punch.AttDate,
      TotalWorkingHrs: totalHours,
      CompanyID,
      Remarks: remark || undefined,
      ReasonID: reasonId ?? punch.ReasonID,
      InDate: dayOf(came),
      OutDate: outDate,
      InTime: came,
      OutTime: `${outDate}T${outTime}:00.000Z`,
      StateID: 2,
      ReportingManagerID: SupervisorID,
      ApprovalStateID: AWAITINGAPPORVAL_STATUSID,
      ActionByUserID: UserID,
    };
  }
}

const asRecorded = ({ MarkinTime, MarkoutTime, ReasonID }: MissedPunchRow): Correction => ({
  inTime: timeOf(MarkinTime),
  outTime: timeOf(MarkoutTime),
  reasonId: ReasonID ?? null,
  remark: '',
  totalHours: '00:00',
});
