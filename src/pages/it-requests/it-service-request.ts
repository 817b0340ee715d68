/*
 * Lets the user fill in and submit an IT service request. One reply brings the projects and the
 * lists for departments, categories, subcategories and assignees; it is kept whole, and each list
 * is cut from it according to what is chosen so far. On submitting, the form becomes a model that
 * is sent to the service and then also used to notify the assignee.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import {
  PLEASE_UPLOAD_ALL_FILES,
  PLEASE_WAIT,
  SUBMIT_SERVICE_REQUEST,
  SUBMIT_SR,
} from '../../constants/texts/common';
import { SERVICE_REQUEST } from '../../constants/texts/it-requests';
import { Id } from '../../core/records';
import { isAboveZero, sameId, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  ITServiceRequestMasterData,
  ITServiceRequestModel,
  ITServiceRequestService,
  NO_CLOSURE,
  RequestState,
  RequestStatus,
} from '../../services/it-service-request-service';
import { requiredControl, untypedControl } from '../../shared/fields/controls';
import { labelOf, onceChosen, optionsOf } from '../../shared/fields/options';
import { emptyUnlessOffered, entered } from '../../shared/forms/entered';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { saveFlow } from '../../shared/forms/save-flow';
import { onlyElseOwnIfListed, ProjectChoice, ProjectId } from '../../shared/projects/project-choice';
import { ProjectSelect } from '../../shared/projects/project-select';
import { requestAttachment, RequestFile } from './request-file';

const { SUBMITING_SERVICE_REQUEST, SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY } = SERVICE_REQUEST;

/** Reports an incident or asks for something new, and tells the person to whom it is assigned. */
@Component({
  selector: 'page-ServiceRequest',
  imports: [FORM_PARTS, ProjectSelect, RequestFile],
  templateUrl: './it-service-request.html',
})
export default class ITServiceRequest {
  private readonly service = inject(ITServiceRequestService);
  private readonly screen = screenScope('ITServiceRequest');
  protected readonly flow = saveFlow(this.screen);

  protected readonly attachment = requestAttachment();
  /**
   * All fields but the description must be filled. The attachment is kept outside the form, so the
   * form's validity says nothing about it.
   */
  protected readonly form = new FormGroup({
    project: requiredControl<ProjectId>(),
    type: requiredControl<Id>(),
    department: requiredControl<Id>(),
    category: requiredControl<Id>(),
    subCategory: requiredControl<Id>(),
    subject: untypedControl(Validators.required),
    priority: requiredControl<Id>(),
    description: untypedControl(),
    assignee: requiredControl<Id>(),
  });
  /**
   * Department and category are read as functions by the filters below, and must be declared
   * before the lists that take them as arguments.
   */
  private readonly department = entered(this.form.controls.department);
  private readonly category = entered(this.form.controls.category);

  /** All lists come in the reply that holds the projects, and are fetched again with them. */
  private readonly masterData = signal<unknown>(undefined);
  /**
   * Must stand before the lists below, because offered reads this.project while the fields are
   * being set.
   */
  protected readonly project = new ProjectChoice({
    source: async ({ UserID }) => {
      // The whole reply is stored before its projects are returned, since the other lists are cut
      // from it once the projects are there.
      this.masterData.set(await this.service.getProjectsForITServiceRequest(UserID));
      return table(this.masterData());
    },
    first: onlyElseOwnIfListed,
    control: this.form.controls.project,
    overlay: { text: PLEASE_WAIT, ms: 3000 },
  });

  /**
   * The values go to the server as RequestType, so they cannot be renumbered here alone.
   */
  protected readonly types = [
    { label: 'Incident', value: 1 },
    { label: 'New Requirement', value: 2 },
  ];
  protected readonly priorities = [
    { label: 'High', value: 1 },
    { label: 'Medium', value: 2 },
    { label: 'Low', value: 3 },
  ];
  protected readonly departments = this.offered('Table1', 'DepartmentName', 'ID');
  /**
   * Rows are compared with the chosen department by sameId. The subcategories hang on the category
   * in the same way.
   */
  protected readonly categories = onceChosen(
    this.department,
    this.offered('Table2', 'PrimaryCategory', 'ID', (row) => sameId(row.DepartmentID, this.department())),
  );
  protected readonly subCategories = onceChosen(
    this.category,
    this.offered('Table3', 'SubCategory', 'ID', (row) => sameId(row.PrimaryCategoryID, this.category())),
  );
  /**
   * Assignees depend on the department alone, so another category leaves this list unchanged.
   */
  protected readonly assignees = onceChosen(
    this.department,
    this.offered('Table4', 'Username', 'UserID', (row) => sameId(row.DepartmentID, this.department())),
  );

  /**
   * Goes from category to subcategory, because the subcategories offered depend on the category.
   * Each control is held against the rows its list offers now.
   */
  protected emptyWhatIsNotOffered() {
    const { category, subCategory, assignee } = this.form.controls;
    emptyUnlessOffered(category, this.categories.rows());
    emptyUnlessOffered(subCategory, this.subCategories.rows());
    emptyUnlessOffered(assignee, this.assignees.rows());
  }

  protected readonly submitServiceRequest = this.flow.action(async () => {
    // A file in the state 'picked' holds up the request; having no file at all is allowed.
    this.flow.check(this.attachment.state() !== 'picked', PLEASE_UPLOAD_ALL_FILES);
    await this.flow.ask(SUBMIT_SERVICE_REQUEST, SUBMIT_SR);
    // Built after the user has been asked, and kept, so the notice below speaks of the same
    // request that was sent.
    const request = this.createModel();
    await this.flow.send(SUBMITING_SERVICE_REQUEST, () => this.service.insertITServiceRequest(request), {
      isDone: isAboveZero,
    });
    this.notifyUsers(request);
    this.screen.toast(SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY);
    this.flow.close();
  });

  /**
   * Looks in the rows of the reply, not in the options, because notify takes the person's whole
   * row. If the assignee is not among them, no notice goes out.
   */
  private notifyUsers({ AssignedPersonID, DepartmentID }: ITServiceRequestModel) {
    const person = this.rows('Table4').find(({ UserID }) => sameId(UserID, AssignedPersonID));
    const department = labelOf(this.departments.rows(), DepartmentID);
    // Joins only the names that are known: "Accounts at Head Office", or just "Accounts" without a
    // project name.
    const subject = [department, this.project.name()].filter(Boolean).join(' at ');
    if (person)
      this.flow.notify(person, `has filled an IT Service Request for ${subject}`, 'Support Required');
  }

  /**
   * getRawValue also includes disabled controls. A new request goes out with ID 0, as assigned and
   * unresolved, and with null for both attachment fields when no file is stored.
   */
  private createModel(): ITServiceRequestModel {
    const form = this.form.getRawValue();
    const file = this.attachment.stored();
    return {
      ID: 0,
      ProjectID: form.project,
      RequestCode: '',
      RequestDate: '',
      RequestType: form.type,
      DepartmentID: form.department,
      PrimaryCategoryID: form.category,
      SubCategoryID: form.subCategory,
      Subject: form.subject,
      PriorityID: form.priority,
      Description: form.description,
      AssignedPersonID: form.assignee,
      Attachment: file?.name ?? null,
      AttachmentFileType: file?.type ?? null,
      ClosureRemarks: NO_CLOSURE,
      ClosureAttachment: NO_CLOSURE,
      ClosureAttachmentFileType: NO_CLOSURE,
      RepairStatusID: RequestStatus.assigned,
      StateID: RequestState.unresolved,
      UserID: this.screen.user().UserID,
    };
  }

  /**
   * Makes a list of options from one table of the reply. The type parameters tie the column names
   * to the chosen table, so a column it lacks does not compile. Without belongs, every row is
   * offered.
   */
  private offered<
    Name extends keyof ITServiceRequestMasterData,
    Row extends ITServiceRequestMasterData[Name][number],
    Key extends keyof Row,
  >(name: Name, label: keyof Row, value: Key, belongs: (row: Row) => boolean = () => true) {
    // The cast is needed because Row may be narrower than the type that rows returns.
    return this.project.projects.part(() =>
      optionsOf((this.rows(name) as Row[]).filter(belongs), label, value),
    );
  }

  /**
   * Gives an empty list where the table is not found, so callers can filter and search without
   * checking first.
   */
  private rows<Name extends keyof ITServiceRequestMasterData>(name: Name) {
    return table<ITServiceRequestMasterData[Name][number]>(this.masterData(), name) ?? [];
  }
}
