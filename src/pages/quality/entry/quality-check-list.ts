/*
 * Drives the form for one check list in two modes, told apart by whether a row to edit was passed
 * in. A new list starts from the project choice, which brings the places and clears whatever
 * depended on a former project. An existing list is filled in from its row, has its identifying
 * fields disabled and loads its points by identifier. The answers sit in one content object, which
 * is also handed to the screens for the points. Submitting sets the end date first, then saves a
 * draft, or picks an approver, saves and changes the approval.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { distinctUntilChanged } from 'rxjs';
import { APPORVAL_STATUSID, QC_ENTITY_ID } from '../../../constants/identifiers';
import { NEXT_APPROVER, SEND_AGAIN, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import {
  APPROVING_RFI,
  LOAD_PARAMETERS,
  LOADING_CHECKLIST,
  RFI_SUBMITTED_SUCCESSFULLY,
  SAVE_FOR_LATER,
  SEND_FOR_APPROVAL,
  SEND_RFI_FOR_APPROVAL,
  SUBMIT_QC,
  SUBMIT_QUALITY_CHECKLIST,
  SUBMIT_QUALITY_CHECKLIST_MSG,
} from '../../../constants/texts/quality';
import { sameDayInUtc } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { dataSet, isAboveZero } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CheckListRecord, CheckListRow } from '../../../services/check-list-records';
import { ISOService, ProjectLocationSet } from '../../../services/iso-service';
import { isEmptyTable, NextApprover } from '../../../shared/approvals/next-approver';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { placeChoices } from '../../../shared/projects/place-choices';
import { ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { hasNo } from '../answers';
import { SAVED_FOR_LATER, SENT } from '../posted-point';
import { CheckListContent } from './check-list-content';
import { latestOf } from './check-list-dates';
import { checkListForm, checkListRecord, enteredFrom } from './check-list-form';

/** Where an engineer fills in a check list, and saves it as a draft or sends it for approval. */
@Component({
  selector: 'page-QualityCheckList',
  imports: [FORM_PARTS, IonCheckbox, LoadNotice, ProjectSelect],
  templateUrl: './quality-check-list.html',
  styleUrl: './quality-check-list.css',
})
export default class QualityCheckList implements OnInit {
  private readonly service = inject(ISOService);
  private readonly screen = screenScope('QualityCheckList');
  protected readonly flow = saveFlow(this.screen);

  /** The check list to edit. */
  readonly EditTransaction = input<CheckListRow | undefined>();

  protected readonly qualityCheckListFormGroup = checkListForm();
  protected readonly fields = this.qualityCheckListFormGroup.controls;
  protected readonly project = new ProjectChoice({
    source: projectsOfPage('ManageQualityCheckList.aspx'),
    // Preselects a project only if exactly one is listed. With none, with two or more, or with no
    // list yet, the choice stays open.
    first: (_own, listed) => (listed?.length === 1 ? listed[0].ProjectID : undefined),
    control: this.fields.projects,
    overlay: { text: LOADING_CHECKLIST, ms: 2000 },
  });
  private readonly places = loadable({
    fetch: (projectId: number) => this.service.getLocationDetailsForProject(projectId),
    read: dataSet<ProjectLocationSet>,
  });
  protected readonly content = new CheckListContent();
  protected readonly hint = computed(() =>
    this.content.loads.state() === 'loading'
      ? LOAD_PARAMETERS
      : 'Please Select all Necessary Details to show Quality Checklist Parameters',
  );

  /**
   * An edited row whose SectionName is null or undefined offers its BlockName as the section: null
   * and "A" give "A". An empty SectionName is kept, because ?? does not replace it.
   */
  protected readonly choices = placeChoices(this.places, () => {
    const row = this.EditTransaction();
    return row && { ...row, SectionName: row.SectionName ?? row.BlockName };
  });

  ngOnInit() {
    const row = this.EditTransaction();
    // Leaving here keeps an edited list clear of the subscription below. Disabling the projects
    // control emits a value change, so startProject would reset the fields just filled in and
    // empty the content.
    if (row) return this.editTransactionDetails(row);
    this.project.fetches(this.places);
    // Setting the same project again passes without effect. Only a different one clears the
    // dependent fields.
    this.fields.projects.valueChanges.pipe(distinctUntilChanged()).subscribe(() => this.startProject());
  }

  /** The points depend on the project and the activity alone, but wait for a unit. */
  protected loadPoints() {
    const { projects, activity, unit } = this.qualityCheckListFormGroup.getRawValue();
    if (projects && unit) this.content.getParametersForQualityCheckList(projects, activity);
  }

  protected routeToParameterList() {
    // The next screen requires a StartDate. If the conversion gives null or undefined, it gets
    // 1970-01-01T00:00:00.000Z instead.
    this.screen.open('ParameterTypes', {
      content: this.content,
      StartDate: sameDayInUtc(this.fields.startDate.value) ?? new Date(0).toISOString(),
    });
  }

  protected readonly submitRFI = this.flow.action(async () => {
    await this.flow.ask(SUBMIT_QUALITY_CHECKLIST_MSG, SUBMIT_QC, 'OK');
    // When hasNo holds for the points, no choice is offered and the list can only become a draft.
    const wish = hasNo(this.content.checkListPoints())
      ? SAVE_FOR_LATER
      : await this.flow.askWhich(NEXT_APPROVER, SEND_RFI_FOR_APPROVAL, SAVE_FOR_LATER, SEND_FOR_APPROVAL);
    // The end date has to be set before either way of saving, since createModel reads it from the
    // form. When editing, the row's former ToDate is weighed along with the work dates of the
    // points.
    const workDates = this.content.checkListPoints().map((point) => point.WorkDate);
    this.fields.endDate.setValue(latestOf([this.EditTransaction()?.ToDate, ...workDates]));
    await (wish === SAVE_FOR_LATER ? this.saveForLater() : this.sendForApproval());
  });

  private startProject() {
    // Only these four fields and the points go with the project. The start date and the other
    // fields keep what was entered.
    const { activity, section, floor, unit } = this.fields;
    for (const field of [activity, section, floor, unit]) field.reset();
    this.content.empty();
  }

  private editTransactionDetails(row: CheckListRow) {
    const { projects, activity, section, floor, unit, startDate, allowDuplicate } = this.fields;
    fillForm(this.qualityCheckListFormGroup, enteredFrom(row));
    // Disabled controls drop out of the group's value, which is why the form is read with
    // getRawValue elsewhere in this class.
    for (const field of [projects, activity, section, floor, unit, startDate, allowDuplicate])
      field.disable();
    // ngOnInit ties the places to the project choice for a new list only, so here they are loaded
    // by the row's own project. The points do not wait for them.
    void this.places.load(row.ProjectID);
    this.content.getCheckListDetailByID(row.ID);
  }

  private async saveForLater() {
    // If saving rejects, the form stays open with its entries.
    await this.save(this.createModel(SAVED_FOR_LATER));
    this.flow.close();
  }

  private async sendForApproval() {
    const { projects, activity } = this.qualityCheckListFormGroup.getRawValue();
    // The approver is settled before anything is saved, so a rejection here leaves nothing stored
    // by this attempt.
    const approver = await this.flow.chooseApprover({
      choosing: SUBMIT_QUALITY_CHECKLIST,
      approvers: () =>
        this.service.getNextApprover(projects!, QC_ENTITY_ID, this.screen.user().UserID, activity),
      nobody: isEmptyTable,
      onlyNobody: 'nobody comes next',
    });
    const record = this.createModel(SENT);
    // The identifier must come from save: createModel gives a new list the ID 0, so the record
    // cannot supply it.
    const checkListId = await this.save(record);
    await this.flow.afterSave(() => this.changeApproval(checkListId, record, approver));
  }

  private createModel(StateID: number): CheckListRecord {
    return checkListRecord(this.qualityCheckListFormGroup.getRawValue(), this.content, {
      ID: this.EditTransaction()?.ID ?? 0,
      StateID,
      UserID: this.screen.user().UserID,
    });
  }

  /** Gives the check list's identifier. */
  private async save(record: CheckListRecord): Promise<number> {
    const row = this.EditTransaction();
    if (!row) {
      // The reply to an addition is the new identifier, and counts as done only if it is above
      // zero. The text for an unanswered request is passed for a sent list, not for a draft.
      const add = () => this.service.addQualityCheckList(record);
      const unanswered = record.StateID === SENT ? SEND_AGAIN : undefined;
      return Number(await this.flow.send(SUBMIT_QUALITY_CHECKLIST, add, { isDone: isAboveZero, unanswered }));
    }
    // The reply to an update is not read, as the identifier is already known from the row.
    await this.flow.send(SUBMIT_QUALITY_CHECKLIST, () => this.service.updateQualityCheckList(record), {
      unanswered: SEND_ADDITIONS_AGAIN,
    });
    return row.ID;
  }

  private async changeApproval(checkListId: number, record: CheckListRecord, approver: NextApprover) {
    // The notification, the toast, the published event and the closing all wait for this request.
    // If it rejects, the approver is not told of a list whose approval did not change.
    await this.flow.send(APPROVING_RFI, () =>
      this.service.changeApprovalForQualityCheckList(
        checkListId,
        record.ProjectID,
        QC_ENTITY_ID,
        APPORVAL_STATUSID,
        null,
        record.UserID,
        approver.UserID,
        record.ActivityID,
        record,
      ),
    );
    this.flow.notify(
      approver,
      'has filled Quality CheckList.Quality CheckList is waiting for your approval',
      'New Quality CheckList Approval',
    );
    this.screen.toast(RFI_SUBMITTED_SUCCESSFULLY);
    this.screen.publish('RFIApprovalsLoaded');
    this.flow.close();
  }
}
