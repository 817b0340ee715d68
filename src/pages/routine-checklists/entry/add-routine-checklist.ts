import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { PLEASE_UPLOAD_ALL_IMAGES, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import {
  INSERTING_ROUTINE_CHECKLIST_SAFETY,
  LOADING_ROUTINE_CHECKLIST,
  SAFETY_ROUTINE_CHECKLIST_ADDED_SUCCESSFULLY,
  SAFETY_ROUTINE_CHECKLIST_UPDATED_SUCCESSFULLY,
  SUBMIT_ROUTINE_CHECKLIST_HEAD,
  UPDATING_ROUTINE_CHECKLIST_SAFETY,
} from '../../../constants/texts/non-conformity';
import { loadable, Loaded } from '../../../core/loadable';
import { path } from '../../../core/path';
import { dataSet, firstRow, isAboveZero, list, table } from '../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import {
  RoutineChecklistParameter,
  RoutineChecklistRecord,
  RoutineChecklistRow,
  RoutineDocumentDetail,
  SafetyService,
} from '../../../services/safety-service';
import { SAFETY } from '../../../services/site-records';
import { FoldSection } from '../../../shared/cards/fold-section';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { choicesOf, labelOf, optionsOf, withStored } from '../../../shared/fields/options';
import { Attachment } from '../../../shared/files/attachment';
import { FileLine } from '../../../shared/files/file-line';
import { fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { onlyElseOwnIfListed, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { createCheckListParameters, headerPath, isAnswered, ROUTINE_PAGE } from '../routine-rules';
import { ParameterCard } from './parameter-card';
import { ParameterPhotos } from './parameter-photos';
import { PhotoCard } from './photo-card';

/** Records a routine safety check list point by point, or changes a stored one. */
@Component({
  selector: 'page-AddRoutineChecklist',
  imports: [FORM_PARTS, FileLine, FoldSection, LoadNotice, ParameterCard, PhotoCard, ProjectSelect],
  templateUrl: './add-routine-checklist.html',
})
export default class AddRoutineChecklist implements OnInit {
  private readonly service = inject(SafetyService);
  private readonly screen = screenScope('AddRoutineChecklist');
  protected readonly flow = saveFlow(this.screen);

  /** The check list to edit: the list's own row. */
  readonly Checklist = input<RoutineChecklistRow>();

  protected readonly routineChecklistFormGroup = new FormGroup({
    date: untypedControl(Validators.required),
    projects: requiredControl<number>(),
    checklists: requiredControl<number>(),
    remarks: untypedControl(),
  });
  private readonly fields = this.routineChecklistFormGroup.controls;
  protected readonly project = new ProjectChoice({
    source: projectsOfPage(ROUTINE_PAGE),
    first: onlyElseOwnIfListed,
    control: this.fields.projects,
    overlay: { text: LOADING_ROUTINE_CHECKLIST, ms: 2000 },
  });
  private readonly checkListFor = loadable({
    fetch: (projectId: number) => this.service.getCheckListForRoutineCheckList(projectId),
    read: list<{ CheckListID: number; CheckListFor: string }>,
  });
  private readonly employees = loadable({
    fetch: (projectId: number) => this.service.getEmployeesForRoutineCheckList(projectId),
    read: list<{ ID: number; EmployeeName: string }>,
  });
  /** Those of the chosen check list, or of the stored one. */
  protected readonly checkListParameters = loadable({
    fetch: (checkListId: number, projectId: number) =>
      this.service.getParametersForRoutineCheckList(checkListId, projectId),
    read: list<RoutineChecklistParameter>,
  });
  private readonly stored = loadable({
    fetch: (id: number) => this.service.getRoutineCheckListByID(id),
    read: dataSet,
    arrived: (reply) => reply && this.setStored(reply),
    failureToast: false,
  });
  protected readonly parameterSource = computed((): Loaded<unknown> =>
    this.Checklist() ? this.stored : this.checkListParameters,
  );
  /** The parameters of each check list that was begun: who has picked a wrong one finds his answers again. */
  private readonly answered = new Map<string, RoutineChecklistParameter[]>();
  protected readonly picture = new Attachment({
    action: path`Safety/RoutineChecklist/UploadRoutineChecklistDocument`,
    pathOf: headerPath,
  });
  /** Where a stored picture is still on its way, another would take its place unseen. */
  protected readonly takesPicture = computed(() => !this.Checklist() || this.stored.hasArrived());
  protected readonly checkListDocuments = new ParameterPhotos();
  protected readonly showItems = signal(false);
  protected readonly showDocuments = signal(false);
  protected readonly isAnswered = isAnswered;

  protected readonly checkLists = withStored(
    choicesOf(this.checkListFor, 'CheckListFor', 'CheckListID'),
    this.Checklist,
    'CheckListFor',
    'CheckListID',
  );
  protected readonly people = choicesOf(this.employees, 'EmployeeName', 'ID');
  protected readonly points = computed(() =>
    this.parameterSource().part(() =>
      optionsOf(this.checkListParameters.rows(), 'ParameterName', 'ParameterID'),
    ),
  );
  /** The picture keeps the name that it had on the phone. */
  protected readonly fileName = computed(() => {
    const picture = this.picture.picture();
    return picture instanceof File ? picture.name : this.picture.name();
  });

  ngOnInit() {
    this.project.fetches(this.checkListFor, this.employees);
    const edited = this.Checklist();
    if (edited) this.editTransactionDetails(edited);
  }

  protected onProjectChanged() {
    this.fields.checklists.reset();
    this.checkListParameters.reset();
  }

  protected onChecklistChanged(checkListId: number) {
    // Those of the former check list could be answered under the name of the new one while that is on its way.
    this.checkListParameters.reset();
    const answered = this.answered.get(this.chosen());
    if (answered) this.checkListParameters.set(answered);
    else void this.checkListParameters.load(checkListId, this.fields.projects.value!);
  }

  protected changeParameter(position: number, change: Partial<RoutineChecklistParameter>) {
    const parameters = this.checkListParameters
      .rows()
      .map((row, i) => (i === position ? { ...row, ...change } : row));
    this.checkListParameters.set(parameters);
    this.answered.set(this.chosen(), parameters);
  }

  protected addDocumentItem() {
    this.showDocuments.set(true);
    this.checkListDocuments.add();
  }

  protected readonly save = this.flow.action(async () => {
    if (!this.checkListDocuments.allUploaded()) this.showDocuments.set(true);
    this.flow.check(
      this.picture.state() !== 'picked' && this.checkListDocuments.allUploaded(),
      PLEASE_UPLOAD_ALL_IMAGES,
    );
    await this.flow.need(this.parameterSource());
    await this.flow.ask(SUBMIT_ROUTINE_CHECKLIST_HEAD, SUBMIT_ROUTINE_CHECKLIST_HEAD);
    const isReviewed = this.checkListParameters.rows().every(isAnswered);
    if (!isReviewed) this.showItems.set(true);
    this.flow.check(isReviewed, 'Please Review All the Checklist Parameters First', '.unanswered');
    await (this.Checklist() ? this.update() : this.insert());
    this.flow.close();
  });

  private chosen() {
    const { projects, checklists } = this.fields;
    return `${projects.value} ${checklists.value}`;
  }

  private async insert() {
    const insert = () => this.service.insertRoutineChecklist(this.createRoutineModel());
    await this.flow.send(INSERTING_ROUTINE_CHECKLIST_SAFETY, insert, { isDone: isAboveZero });
    this.screen.toast(SAFETY_ROUTINE_CHECKLIST_ADDED_SUCCESSFULLY);
  }

  private async update() {
    const update = () => this.service.updateRoutineChecklist(this.createRoutineModel());
    await this.flow.send(UPDATING_ROUTINE_CHECKLIST_SAFETY, update, {
      isDone: isAboveZero,
      unanswered: SEND_ADDITIONS_AGAIN,
    });
    this.screen.toast(SAFETY_ROUTINE_CHECKLIST_UPDATED_SUCCESSFULLY);
  }

  private editTransactionDetails({ ID, AuditDate, ProjectID, CheckListID, Remarks }: RoutineChecklistRow) {
    const { date, projects, checklists } = this.fields;
    fillForm(this.routineChecklistFormGroup, {
      date: AuditDate,
      projects: ProjectID,
      checklists: CheckListID,
      remarks: Remarks,
    });
    for (const fixed of [date, projects, checklists]) fixed.disable({ emitEvent: false });
    void this.stored.load(ID);
  }

  private setStored(reply: object) {
    const header = firstRow<{ DocumentName: string | null; DocumentPath: string | null }>(table(reply));
    if (header?.DocumentPath)
      this.picture.set({ name: header.DocumentName ?? '', path: header.DocumentPath });
    this.checkListParameters.set(table<RoutineChecklistParameter>(reply, 'Table1') ?? []);
    this.checkListDocuments.setStored(table<RoutineDocumentDetail>(reply, 'Table2') ?? []);
  }

  private createRoutineModel(): RoutineChecklistRecord {
    const edited = this.Checklist();
    const { UserID } = this.screen.user();
    const { date, projects, checklists, remarks } = this.routineChecklistFormGroup.getRawValue();
    return {
      ID: edited?.ID ?? 0,
      RoutineCheckListCode: edited ? edited.RoutineCheckListCode : '',
      AuditDate: date,
      ProjectID: projects,
      LocationID: 0,
      FunctionID: SAFETY,
      CheckListID: checklists,
      CheckListFor: labelOf(this.checkLists.rows(), checklists),
      DocumentName: this.fileName(),
      DocumentContentType: this.picture.stored()?.type,
      DocumentPath: this.picture.stored()?.path,
      Remarks: remarks,
      CompanyID: 1,
      StateID: 0,
      UserID,
      CheckListDetails: createCheckListParameters(
        this.checkListParameters.rows(),
        this.people.rows(),
        edited ? STORED_ROW : ADDED_ROW,
        UserID,
      ),
      DocumentDetails: this.checkListDocuments.createCheckListDocumentsModel(UserID, this.points().rows()),
    };
  }
}
