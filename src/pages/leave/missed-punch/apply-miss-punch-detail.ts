import { Component, computed, inject, input, OnInit } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { AWAITINGAPPORVAL_STATUSID } from '../../../constants/identifiers';
import { MISSPUNCH_APPLIED, MISSPUNCH_LOADER } from '../../../constants/texts/leave';
import { loadable } from '../../../core/loadable';
import { isOne, tableIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { MissPunchApplication, MissPunchService } from '../../../services/miss-punch-service';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { DateField } from '../../../shared/fields/date-field';
import { asOptions } from '../../../shared/fields/options';
import { TextField } from '../../../shared/fields/text-field';
import { saveFlow } from '../../../shared/forms/save-flow';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { AppIcon } from '../../../shared/icons/app-icon';
import { staffApplication } from '../staff-application';
import {
  attendanceDay,
  cameAt,
  dayOf,
  forgetCorrection,
  hoursBetween,
  keepCorrection,
  MissedPunch,
  punchOf,
} from './punch-correction';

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
    TextField,
  ],
  templateUrl: './apply-miss-punch-detail.html',
})
export default class ApplyMissPunchDetail implements OnInit {
  private readonly missPunchService = inject(MissPunchService);
  private readonly screen = screenScope('ApplyMissPunchDetail');
  private readonly flow = saveFlow(this.screen);
  private readonly askSupervisor = staffApplication(this.screen, this.flow);

  readonly missPunch = input.required<MissedPunch>();

  protected readonly ReasonType = loadable({
    fetch: () => this.missPunchService.getMissPunchReason(),
    read: asOptions(tableIfAny<{ ID: number; Name: string }>, 'Name'),
  });
  protected readonly mayApply = computed(() => {
    const { inTime, outTime } = this.missPunch().corrected();
    return !!inTime && !!outTime && !this.SubmitMissPunch.isLocked();
  });

  protected readonly employee = computed((): Cells => [
    detailLine('Employee', this.missPunch().recorded.EmployeeName),
  ]);
  protected readonly day = computed((): Cells => {
    const { recorded, corrected } = this.missPunch();
    return [
      detailLine('Attendance Date', dateText(recorded.AttDate, 'mediumDate')),
      detailLine('Total Hours', corrected().totalHours),
    ];
  });

  ngOnInit() {
    void this.ReasonType.load();
  }

  protected calculateTotalHours() {
    const { correction, corrected } = this.missPunch();
    const { inTime, outTime } = corrected();
    if (!inTime || !outTime) return;
    const totalHours = hoursBetween(inTime, outTime);
    correction.patchValue({ totalHours: totalHours ?? '00:00' });
    if (!totalHours) alert('Out Time cannot be less than In Time ');
  }

  protected readonly SubmitMissPunch = this.flow.action(async () => {
    const { recorded, corrected } = this.missPunch();
    const { inTime, outTime } = corrected();
    if (![inTime, outTime].includes(punchOf(recorded))) {
      return alert('You cannot change In Time and Out Time Both');
    }
    this.flow.check(attendanceDay(recorded));
    await this.askSupervisor({
      request: 'Miss Punch',
      sending: MISSPUNCH_LOADER,
      send: () => {
        keepCorrection(this.screen.user(), this.missPunch());
        return this.missPunchService.SubmitMissPunch(this.createApplication());
      },
      isDone: (reply) => reply === 'true' || isOne(reply),
      done: MISSPUNCH_APPLIED,
      ending: () => this.editMissPunch(),
    });
  });

  /** Goes back to the list, which shows again what the server has. */
  protected editMissPunch() {
    forgetCorrection(this.screen.user(), this.missPunch());
    this.screen.publish('MPApplyLoaded');
    this.flow.close();
  }

  private createApplication(): MissPunchApplication {
    const { EmployeeID, EmpCode, CompanyID, SupervisorID, UserID } = this.screen.user();
    const { recorded, corrected } = this.missPunch();
    const { inTime, outTime, reasonId, remark, totalHours } = corrected();
    const came = cameAt(recorded, inTime);
    const outDate = attendanceDay(recorded);
    return {
      ID: 0,
      EmployeeID,
      EmployeeCode: EmpCode,
      AttDate: recorded.AttDate,
      TotalWorkingHrs: totalHours,
      CompanyID,
      Remarks: remark || undefined,
      ReasonID: reasonId ?? undefined,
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
