/*
 * Collects a new service request, posts it with its photos and tells those who may assign it. The
 * chosen type enables the fields it asks for; a change of project loads the items, and picking an
 * item loads its equipment. Disabled fields drop out of the form's `value`, and both the checks
 * and the posted model build on that.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import {
  PLEASE_UPLOAD_ALL_IMAGES,
  PLEASE_WAIT,
  SUBMIT_SERVICE_REQUEST,
  SUBMIT_SR,
} from '../../../constants/texts/common';
import {
  PLEASE_WAIT_LOADING_EQUIPMENTS,
  SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY,
  SUBMITING_SERVICE_REQUEST,
} from '../../../constants/texts/service-requests';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { isAboveZero, rowsIfAny, sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ServiceRequestModel, ServiceRequestService } from '../../../services/service-request-service';
import { decimalNumber, requiredControl, untypedControl } from '../../../shared/fields/controls';
import { asOptions } from '../../../shared/fields/options';
import { suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { PhotoRows } from '../../../shared/files/photo-rows';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import {
  onlyElseOwnIfListed,
  ProjectChoice,
  ProjectId,
  projectsOfPage,
} from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { RAISED } from '../assigning';
import { requestType, TYPE_FIELDS } from '../request-types';
import { createDocumentModel, requestPhotos, UploadType } from './request-photos';
import { atProject, subjectOf, telling } from './telling';

interface ItemRow {
  ID: Id;
  ProductName: string;
}

/** The kind of equipment categories that the server offers for requests. */
const CATEGORY_TYPE = 2;

/** A row of a look-up list; each list has its own field for the name. */
type Named = Record<string, Id> & { ID: Id };

/** Asks for a repair, for maintenance, for people or for machines, and tells those who may assign them. */
@Component({
  selector: 'page-ServiceRequest',
  imports: [FORM_PARTS, PhotoRows, ProjectSelect],
  templateUrl: './service-request.html',
})
export default class ServiceRequest {
  private readonly service = inject(ServiceRequestService);
  private readonly screen = screenScope('ServiceRequest');
  private readonly telling = telling(this.screen);
  protected readonly flow = saveFlow(this.screen);

  protected readonly images = requestPhotos();
  /**
   * Only `project` and `type` are required by the form itself. What else is needed depends on the
   * type and is checked in `submit`.
   */
  protected readonly serviceRequestGroup = new FormGroup({
    project: requiredControl<ProjectId>(),
    type: requiredControl<Id>(),
    item: suggestControl<ItemRow>(),
    equipment: new FormControl<Id | null>(null),
    requiredDate: untypedControl(),
    designation: new FormControl<Id | null>(null),
    category: new FormControl<Id | null>(null),
    number: untypedControl(decimalNumber),
    description: untypedControl(),
  });
  protected readonly fields = this.serviceRequestGroup.controls;

  /**
   * Shares the form's control, so a project chosen here also reaches the subscription in the
   * constructor.
   */
  protected readonly project = new ProjectChoice({
    source: projectsOfPage('ServiceRequest.aspx'),
    first: onlyElseOwnIfListed,
    control: this.fields.project,
  });
  /**
   * This reply is unpacked with `table` first; the other look-ups read their rows straight from
   * the reply.
   */
  protected readonly types = loadable({
    fetch: () => this.service.getServiceRequestTypes(),
    read: asOptions((reply: unknown) => rowsIfAny<Named>(table(reply)), 'TypeName'),
  });
  protected readonly designations = loadable({
    fetch: () => this.service.getDesignations(this.screen.user().CompanyID),
    read: asOptions(rowsIfAny<Named>, 'DesignationName'),
  });
  protected readonly categories = loadable({
    fetch: () => this.service.getEquipmentCategory(CATEGORY_TYPE),
    read: asOptions(rowsIfAny<Named>, 'CategoryName'),
  });
  /**
   * Not loaded with the look-ups, since it needs a project.
   */
  protected readonly items = loadable({
    fetch: (projectId: Id) => this.service.getProductsForServiceRequest(projectId),
    read: rowsIfAny<ItemRow>,
    overlay: PLEASE_WAIT_LOADING_EQUIPMENTS,
  });
  protected readonly equipment = loadable({
    fetch: (itemId: Id, projectId: Id) => this.service.getEquipmentByItemCategoryID(itemId, projectId),
    read: asOptions(rowsIfAny<Named>, 'EquipmentName'),
    overlay: PLEASE_WAIT_LOADING_EQUIPMENTS,
  });
  /** The item that was picked last. */
  private itemId?: Id;
  protected readonly suggestItems = suggestions(this.items, 'ProductName');

  constructor() {
    // Called before a type is chosen, so that the fields of all types start out disabled.
    this.showFieldsOfType();
    // The first project keeps an item text typed before it. Going from one project to another, or
    // to none, clears the text; after none, the next project counts as a first one again.
    let former: ProjectId | null = null;
    this.fields.project.valueChanges.subscribe((projectId) => {
      // What was typed before the first project was there belongs to no other.
      if (former) this.fields.item.reset();
      former = projectId;
      // Without this, picking an item with the same ID under the new project would look like a
      // repeat in `loadEquipment`, and its machines would not be loaded.
      this.itemId = undefined;
      this.fields.equipment.reset();
      this.equipment.reset();
      if (projectId) void this.items.load(projectId);
    });
    // The three look-ups run side by side under one overlay.
    const lookUps = Promise.all([this.types.load(), this.designations.load(), this.categories.load()]);
    void this.screen.overlays.whileLoading({ text: PLEASE_WAIT, ms: 3000 }, lookUps);
  }

  /** A field of another type keeps what it holds, but is disabled: neither shown, nor checked, nor posted. */
  protected showFieldsOfType() {
    // With no known type nothing is asked for, so each of `TYPE_FIELDS` is disabled.
    const asked = requestType(this.fields.type.value)?.asks ?? [];
    for (const name of TYPE_FIELDS) {
      if (asked.includes(name)) this.fields[name].enable();
      else this.fields[name].disable();
    }
  }

  /** The same item, picked again, keeps its machine. */
  protected loadEquipment({ ID }: ItemRow) {
    if (sameId(ID, this.itemId)) return;
    this.itemId = ID;
    // The machine belonged to the former item and must not be posted with the new one.
    this.fields.equipment.reset();
    void this.equipment.load(ID, this.fields.project.value!);
  }

  /**
   * The model is built once, ahead of the checks, so what is checked is exactly what is sent. A
   * disabled field passes its check: a type that does not ask for a designation is not held up by
   * the missing `DesignationID`. The description, the number and the machine may stay empty.
   */
  protected readonly submit = this.flow.action(async () => {
    await this.flow.ask(SUBMIT_SERVICE_REQUEST, SUBMIT_SR);
    const { item, requiredDate, designation, category } = this.fields;
    const model = this.createModel();
    this.flow.check(this.images.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    // A text that was typed but not picked from the offers has no row and so no ID, and is refused
    // here.
    this.flow.check(item.disabled || model.ProductID, 'Please Select Item Name');
    this.flow.check(requiredDate.disabled || model.RequiredDate, 'Please Select Required Date');
    this.flow.check(designation.disabled || model.DesignationID, 'Please Select Designation');
    this.flow.check(category.disabled || model.EquipmentCategoryID, 'Please Select Equipment Category');
    await this.flow.send(SUBMITING_SERVICE_REQUEST, () => this.service.insertServiceRequest(model), {
      isDone: isAboveZero,
    });

    // The form's `value` has no item when the type does not ask for one, hence the `?.`.
    const subject = subjectOf(this.serviceRequestGroup.value.item?.text, model.ServiceTypeID);
    // Comes after `send`, so that nobody is told of a request that was not stored. It is not
    // awaited, so the toast and the closing do not wait for it.
    this.telling.tell(this.telling.assigners(model.ProjectID!), {
      heading: 'Support Required',
      deed: `has filled a  Service Request for ${subject}${atProject(this.project.name())}`,
    });
    this.screen.toast(SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY);
    this.flow.close();
  });

  /**
   * Turns the form into the record to insert. The photos travel inside it, with `requestId` 0
   * because the request has no ID yet. An empty number becomes null, while the text '0' becomes 0.
   */
  private createModel(): ServiceRequestModel {
    // `value` and not `getRawValue()`: a field that was filled and then disabled by a change of
    // type still holds its content, which the raw value would post. Here it is absent and ends up
    // as null.
    const shown = this.serviceRequestGroup.value;
    const { UserID } = this.screen.user();
    return {
      ID: 0,
      ProjectID: shown.project ?? null,
      RequestCode: null,
      RequestDate: new Date().toISOString(),
      EquipmentID: shown.equipment ?? null,
      ProductID: shown.item?.row?.ID ?? null,
      Identifier: UserID,
      ServiceTypeID: shown.type ?? null,
      Remarks: shown.description || null,
      RepairStatus: 0,
      RequiredDate: shown.requiredDate ?? null,
      DesignationID: shown.designation ?? null,
      Numbers: shown.number ? Number(shown.number) : null,
      EquipmentCategoryID: shown.category ?? null,
      RepairTime: 'NULL',
      RepairDuration: 0,
      StateID: RAISED,
      UserID,
      operatorDetails: [],
      documentDetails: createDocumentModel(this.images, {
        requestId: 0,
        uploadType: UploadType.request,
        userId: UserID,
      }),
    };
  }
}
