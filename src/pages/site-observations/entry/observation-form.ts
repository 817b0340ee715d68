/*
 * Drives the entry form through which a safety or quality observation is added or corrected. The
 * injected side supplies the service, the texts and the photo rules, while the SiteObservation
 * input sets the mode: without a row the form adds, with one it updates that row. Opening the form
 * loads the types plus either the stored photos or the employees, and the places hang on the
 * chosen project. Saving goes in a fixed order: stored photos, question, model, checks, send,
 * close. The class is abstract, so a component must extend it and provide SIDE.
 */
import { Directive, inject, input, OnInit } from '@angular/core';
import { PLEASE_UPLOAD_ALL_IMAGES, PLEASE_WAIT, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import { LABELS, SITE_OBSERVATION_ALERT } from '../../../constants/texts/site-observations';
import { loadable } from '../../../core/loadable';
import { dataSet, isAboveZero, list, sameId } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ProjectLocationSet } from '../../../services/iso-service';
import { EmployeeDirectoryRow } from '../../../services/service-request-service';
import {
  ObservationTypeRow,
  SiteObservationRecord,
  SiteObservationRow,
} from '../../../services/site-records';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { choicesOf, labelOf, withStored } from '../../../shared/fields/options';
import { suggestions } from '../../../shared/fields/suggestions';
import { DocumentList, DocumentRows } from '../../../shared/files/document-list';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { PeopleDirectory } from '../../../shared/people/people-directory';
import { placeChoices } from '../../../shared/projects/place-choices';
import { onlyElseOwnIfListed, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { NCR_TYPES, VIOLATION_TYPES } from '../choices';
import { OBSERVATION_PAGE, SIDE, StoredPhotos } from '../side';
import { ObservationFields } from './observation-fields';

export const ENTRY_PARTS = [FORM_PARTS, DocumentRows, LoadNotice, ProjectSelect] as const;

/** Records an observation, or corrects one that has raised no non-conformity. */
@Directive()
export abstract class ObservationForm implements OnInit {
  /**
   * Field initialisers run from top to bottom and many below read this.side, so it has to stay
   * first.
   */
  private readonly side = inject(SIDE);
  private readonly service = inject(this.side.service);
  private readonly directory = inject(PeopleDirectory);
  private readonly screen = screenScope(this.side.entry.screen);
  protected readonly flow = saveFlow(this.screen);

  /** The observation to edit. */
  readonly SiteObservation = input<SiteObservationRow>();

  /**
   * Must come before project, which takes its control from these fields.
   */
  protected readonly fields = new ObservationFields(this.side);
  protected readonly project = new ProjectChoice({
    source: projectsOfPage(OBSERVATION_PAGE),
    first: onlyElseOwnIfListed,
    control: this.fields.controls.projects,
  });
  protected readonly documentList = new DocumentList({ action: this.side.upload });
  protected readonly stored = loadable({
    fetch: (id: number) => this.service.getSiteObservationByID(id),
    read: dataSet<StoredPhotos>,
    // Only Table1, the photos recorded with the observation, goes into the editable list. Table2
    // holds those of the resolved non-conformity and is not offered for change here.
    arrived: (photos) => this.documentList.setStored(photos?.Table1),
  });
  private readonly places = loadable({
    fetch: (projectId: number) => this.service.getDataForSiteObservation(projectId, this.side.functionId),
    read: dataSet<ProjectLocationSet>,
    overlay: PLEASE_WAIT,
  });
  private readonly types = loadable({
    fetch: () => this.service.getObservationTypes(),
    read: list<ObservationTypeRow>,
  });
  protected readonly employees = loadable({
    fetch: () => this.directory.everybody(),
    read: list<EmployeeDirectoryRow>,
  });

  protected readonly labels = LABELS;
  protected readonly violationTypes = VIOLATION_TYPES;
  protected readonly ncrTypes = NCR_TYPES;
  protected readonly people = suggestions(this.employees, 'EmployeeName');
  protected readonly choices = {
    ...placeChoices(this.places, () => {
      const row = this.SiteObservation();
      // The row carries its section as ProjectSectionID, so the copy repeats that value as BlockID
      // for the place choices. A new observation has no row and yields undefined.
      return row && { ...row, BlockID: row.ProjectSectionID };
    }),
    types: withStored(
      choicesOf(this.types, 'Name', 'ID'),
      this.SiteObservation,
      'ObservationType',
      'ObservationTypeID',
    ),
  };

  ngOnInit() {
    const edited = this.SiteObservation();
    // The places are missing from the loads below because they depend on a project number, so
    // their loading is tied to the project choice instead.
    this.project.fetches(this.places);
    if (edited) this.fields.setTransactionDetails(edited);
    // An edit searches nobody, so it needs no directory.
    const loads = [this.types.load(), edited ? this.stored.load(edited.ID) : this.employees.load()];
    // One overlay spans both loads, as Promise.all settles only when the two have succeeded or one
    // has failed. Nothing waits for it, so ngOnInit returns at once.
    void this.screen.overlays.whileLoading({ text: this.side.entry.loading, ms: 2000 }, Promise.all(loads));
  }

  protected readonly save = this.flow.action(async () => {
    const edited = this.SiteObservation();
    // The document list is filled from the stored photos, and the model below is built from that
    // list, so an edit asks for them before anything else.
    if (edited) await this.flow.need(this.stored);
    await this.flow.ask(...this.side.entry.question);
    // Built after the question is answered, so the record takes the field values of that moment
    // and not those from when saving began.
    const record = this.fields.createModel(this.screen.user(), this.createDocumentModel());
    // The two responsible persons must differ.
    this.flow.check(
      String(record.ResponsiblePersonID1) !== String(record.ResponsiblePersonID2),
      SITE_OBSERVATION_ALERT,
    );
    this.flow.check(this.documentList.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    // Awaited, so a rejected send leaves the form open with its entries.
    await (edited ? this.update(record) : this.add(record));
    this.flow.close();
  });

  private async add(record: SiteObservationRecord) {
    const { submitting, added } = this.side.entry;
    await this.flow.send(submitting, () => this.service.addSiteObservation(record), { isDone: isAboveZero });
    // Comes after the awaited send, so nobody is told of an observation whose sending was
    // rejected.
    if (this.fields.raisesNC()) this.tellResponsiblePersons();
    this.screen.toast(added);
  }

  private async update(record: SiteObservationRecord) {
    const { submitting, updated } = this.side.entry;
    await this.flow.send(submitting, () => this.service.updateSiteObservation(record), {
      // The reply to an update has to be the record's own ID: for observation 42 that is 42. An
      // addition has no number yet and is judged by a reply above zero.
      isDone: (reply) => sameId(reply, record.ID),
      unanswered: SEND_ADDITIONS_AGAIN,
    });
    this.screen.toast(updated);
    // The observation list listens for this topic and fetches its rows again, so the correction
    // shows there.
    this.screen.publish(this.side.reloadTopic);
  }

  private tellResponsiblePersons() {
    const { activity, responsiblePerson1, responsiblePerson2 } = this.fields.group.getRawValue();
    // The form holds the activity's value, so its label is looked up for the message. Safety's
    // wording uses both names, quality's only the project.
    const deed = this.side.entry.deed({
      activity: labelOf(this.choices.activities.rows(), activity),
      project: this.project.name(),
    });
    for (const person of [responsiblePerson1?.row, responsiblePerson2?.row]) {
      // Passes over an empty second person as well as one without a PlayerID.
      if (person?.PlayerID) this.flow.notify(person, deed, 'New NC Assigned');
    }
  }

  private createDocumentModel() {
    // The callback gets the edited row, or undefined for an addition, and the side picks the
    // photo's ID from that. A quality photo added while correcting observation 42 travels under
    // 42, one added with a new observation under 0.
    return this.documentList.details(this.screen.user(), { SiteObservationHeaderID: 0 }, (photo) =>
      this.side.entry.photoId(photo, this.SiteObservation()),
    );
  }
}
