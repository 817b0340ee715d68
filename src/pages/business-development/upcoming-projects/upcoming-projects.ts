/*
 * Fills the project form, offers its choices and posts it, as an insert or, when a project was
 * handed in, as an update. Two loads feed it: the look-up lists for every project, and the
 * documents for a stored one. The state's name is not part of a stored row but follows from the
 * city, so it is worked out again whenever the city changes and once more when the lists arrive.
 * What may be saved is decided in `project-form`, on the fields as they will be posted.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import {
  INSERTING_UPCOMING_PROJECT,
  SUBMIT_UPCOMING_PROJECT,
  SUBMIT_UPCOMING_PROJECT_HEAD,
  UPCOMING_PROJECT_ADDED_SUCCESSFULLY,
  UPCOMING_PROJECT_UPDATED_SUCCESSFULLY,
  UPDATING_UPCOMING_PROJECT,
} from '../../../constants/texts/business-development';
import {
  CHOOSE_SUGGESTION,
  LOADING_DATA,
  PLEASE_UPLOAD_ALL_FILES,
  SEND_ADDITIONS_AGAIN,
} from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { Id } from '../../../core/records';
import { dataSet } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { DocumentDetail, isSaved } from '../../../services/bd-service';
import {
  City,
  TENDER_UPLOAD,
  TenderService,
  UpcomingProjectMasterData,
  UpcomingProjectModel,
  UpcomingProjectRow,
} from '../../../services/tender-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { optionsOf, withStored } from '../../../shared/fields/options';
import { suggestFrom, suggestions } from '../../../shared/fields/suggestions';
import { documentName } from '../../../shared/files/document-list';
import { fileOf, Photo, PhotoList } from '../../../shared/files/photo-list';
import { PhotoRows } from '../../../shared/files/photo-rows';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { postedDocuments } from '../documents';
import { complaintAbout, postedFields, projectForm, valuesOf } from './project-form';

/**
 * The answers are numbers because `complaintAbout` compares them with 1 and 0 strictly; true or
 * "1" would match neither.
 */
const oneOrZero = (one: string, zero: string) => [
  { label: one, value: 1 },
  { label: zero, value: 0 },
];

/** Adds a project that the company may bid for, or edits one. */
@Component({
  selector: 'page-UpcomingProjects',
  imports: [FORM_PARTS, LoadNotice, PhotoRows],
  templateUrl: './upcoming-projects.html',
})
export default class UpcomingProjects implements OnInit {
  private readonly screen = screenScope('UpcomingProjects');
  private readonly service = inject(TenderService);

  /** The project to edit. */
  readonly UpcomingProject = input<UpcomingProjectRow>();

  protected readonly flow = saveFlow(this.screen);
  protected readonly upcomingProjectsFormGroup = projectForm();
  protected readonly values = entered(this.upcomingProjectsFormGroup);
  protected readonly documentList = new PhotoList<DocumentDetail>({ action: TENDER_UPLOAD });
  /** A stored document without a file has no card, but goes back as it came. */
  protected readonly shownDocuments = computed(() =>
    this.documentList.shown().filter((photo) => photo.local || photo.FilePath),
  );
  protected readonly documentName = documentName;
  protected readonly answers = {
    material: oneOrZero('With Material', 'Without Material'),
    services: oneOrZero('With Services', 'Without Services'),
    status: oneOrZero('Intersted', 'Not Intersted'),
    tender: oneOrZero('Yes', 'No'),
  };

  /**
   * One reply brings all the lists, told apart by table name: Table has the cities, Table1 the
   * states, Table2 the project types, Table3 the contract types, Table4 the remarks and Table5 the
   * clients.
   */
  protected readonly lookUps = loadable({
    fetch: () => this.service.getDataForUpcomingProjectInfo(),
    read: dataSet<UpcomingProjectMasterData>,
    overlay: LOADING_DATA,
    // A stored project may be in the form before the lists are, and its state can't be named until
    // then.
    arrived: () => this.showStoredCity(),
  });
  /**
   * A city that was typed and not picked may stand, because a received tender can be saved without
   * a listed one. `saveAlert` is stricter where there is no tender.
   */
  private readonly citiesLike = suggestions(
    this.lookUps.part(({ Table }) => Table),
    'CityName',
    { unpicked: 'stands' },
  );
  /**
   * Undefined until three characters have been typed for the first time. After "Pun" it holds the
   * matches, and erasing to "Pu" leaves them as they are.
   */
  protected offeredCities?: Option<City>[];
  protected readonly projectTypes = this.lookUps.part(({ Table2 }) =>
    optionsOf(Table2 ?? [], 'UserTypeName', 'ID'),
  );
  protected readonly contractTypes = this.lookUps.part(({ Table3 }) =>
    optionsOf(Table3 ?? [], 'ContractTypeName', 'ID'),
  );
  protected readonly projectRemarks = this.lookUps.part(({ Table4 }) =>
    optionsOf(Table4 ?? [], 'Remarks', 'ID'),
  );
  protected readonly clients = withStored(
    this.lookUps.part(({ Table5 }) => optionsOf(Table5 ?? [], 'ClientName', 'ID')),
    this.UpcomingProject,
    'ClientName',
    'ClientID',
  );
  protected readonly documents = loadable({
    fetch: (id: Id) => this.service.getUpcomingProjectByID(id),
    read: dataSet<{ Table1: DocumentDetail[] }>,
    overlay: 'Loading Please Wait',
    // Without the table the list is loaded empty.
    arrived: (tables) => this.documentList.load(tables?.Table1 ?? [], fileOf),
  });

  ngOnInit() {
    // Subscribed before the form is filled, so that a stored city goes the same way as a picked
    // one. The control belongs to this component and goes with it, so nothing has to unsubscribe.
    this.upcomingProjectsFormGroup.controls.CityName.valueChanges.subscribe((city) =>
      this.showStateOf(city?.row),
    );
    void this.lookUps.load();
    const project = this.UpcomingProject();
    if (!project) return;
    // `reset` ignores the row's other fields and leaves the controls untouched by the user's mark:
    // a stored project without a city name posts null, and not the empty text of an erased one.
    this.upcomingProjectsFormGroup.reset(valuesOf(project));
    void this.documents.load(project.ID);
  }

  /** Erased to two characters or fewer, a text keeps what it was offered before. */
  protected readonly filterCities = suggestFrom(this.citiesLike, (text) => {
    if (text.length > 2) this.offeredCities = this.citiesLike(text);
    return this.offeredCities;
  });

  /**
   * A city without a row, or a state that is not listed, clears the name, so that the state of the
   * city before it does not stay behind.
   */
  private showStateOf(city?: Pick<City, 'StateID'>) {
    const state = withId(this.lookUps.value()?.Table1 ?? [], city?.StateID);
    this.upcomingProjectsFormGroup.controls.StateName.setValue(state?.StateName ?? null);
  }

  /** Not a validator, which would also star the field: only a received tender does that. */
  protected lacksProjectType() {
    return this.upcomingProjectsFormGroup.controls.ProjectTypeID.touched && !this.values().ProjectTypeID;
  }

  /**
   * A path such as "~/Docs/a.pdf" is passed on as "/Docs/a.pdf". Given a text to look for,
   * `replace` changes the first "~" and no other.
   */
  protected readonly downloadFile = (photo: Photo<DocumentDetail>) =>
    this.screen.publish('downloadFile', {
      filePath: (photo.FilePath ?? '').replace('~', ''),
      fileName: documentName(photo),
    });

  /**
   * The lists are needed even for a new project: the state's name comes from them, and without a
   * tender a project lacking it is refused. A stored project needs its documents too, or they
   * would be missing from the post. The model is made before the checks because `complaintAbout`
   * reads posted fields, in which open choices have become 0.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    await this.flow.need(this.lookUps);
    if (this.UpcomingProject()) await this.flow.need(this.documents);
    await this.flow.ask(SUBMIT_UPCOMING_PROJECT_HEAD, SUBMIT_UPCOMING_PROJECT);
    const model = this.createModel();
    const complaint = complaintAbout(model);
    // Without a tender the city has to be a listed one.
    if (model.TenderReceived === 0 && !model.CityID)
      this.upcomingProjectsFormGroup.controls.CityName.setErrors({ words: CHOOSE_SUGGESTION });
    // A city marked just above comes with a complaint in any case, since CityID is among the
    // fields demanded without a tender. The mark lasts until the control is validated again, as on
    // the next change of its text.
    this.flow.check(!complaint, complaint);
    this.flow.check(this.documentList.allUploaded(), PLEASE_UPLOAD_ALL_FILES);
    if (this.UpcomingProject()) {
      await this.flow.send(
        UPDATING_UPCOMING_PROJECT,
        () => this.service.updateUpcomingProjectInfoMaster(model),
        { isDone: isSaved, unanswered: SEND_ADDITIONS_AGAIN },
      );
      this.screen.toast(UPCOMING_PROJECT_UPDATED_SUCCESSFULLY);
    } else {
      await this.flow.send(
        INSERTING_UPCOMING_PROJECT,
        () => this.service.insertUpcomingProjectInfoMaster(model),
        { isDone: isSaved },
      );
      this.screen.toast(UPCOMING_PROJECT_ADDED_SUCCESSFULLY);
    }
    this.flow.close();
  });

  /** A city that is no longer listed keeps the name and the state that the project holds. */
  private showStoredCity() {
    const { CityName } = this.upcomingProjectsFormGroup.controls;
    const stored = CityName.value?.row;
    // Looked up by ID, so a city that was renamed since shows its present name, and its present
    // state with it.
    const city = withId(this.lookUps.value()?.Table ?? [], stored?.ID);
    if (city) CityName.setValue({ text: city.CityName ?? '', row: city });
    // Needed for a city that is not listed: nothing was set above, so no change was announced. A
    // stored city 4 in state 2 that is gone from the list still gets the name of state 2.
    this.showStateOf(city ?? stored);
  }

  private createModel(): UpcomingProjectModel {
    const ID = this.UpcomingProject()?.ID ?? 0;
    const { UserID } = this.screen.user();
    // Deleted documents are posted too, marked 4, whereas the lead form gives no number for them.
    // `postedDocuments` then drops a deleted photo that was never stored: adding one photo and
    // removing it again posts nothing for it.
    const photos = this.documentList.posted({ added: 2, stored: 3, deleted: 4 });
    // For project 9, an added photo goes out with ID 9 and UPIID 9, a stored one with its own ID
    // and UPIID 9.
    return {
      ID,
      ...postedFields(this.upcomingProjectsFormGroup),
      UserID,
      DocumentDetails: postedDocuments(photos, 'UPIID', { ID, UserID }),
    };
  }
}
