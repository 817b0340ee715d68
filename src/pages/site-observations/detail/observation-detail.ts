/*
 * Shows a stored observation, loads its photos and lets a permitted user add photos, enter costs
 * and close the non-conformity. The injected side supplies the service, the texts and the kind of
 * records, so one class serves both variants. Typed costs go into a local copy of the row, the
 * closing fields stay in a form group, and the update joins both with the photos into one record.
 * Lists elsewhere learn of a change through the side's reload topic.
 */
import { computed, Directive, inject, input, linkedSignal, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { PLEASE_UPLOAD_ALL_IMAGES, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import {
  ENTER_REWORK_COST,
  LOADING_SITE_OBSERVATION_DETAILS,
  NCR_CLOSED_SUCCESSFULLY,
  UPDATE_NC_ALERT_MSG,
  UPDATE_NC_MSG,
} from '../../../constants/texts/site-observations';
import { loadable } from '../../../core/loadable';
import { dataSet, isAboveZero, sameId } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { GOOD_PRACTICE, SiteObservationRecord, SiteObservationRow } from '../../../services/site-records';
import { FoldSection } from '../../../shared/cards/fold-section';
import { InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { untypedControl } from '../../../shared/fields/controls';
import { DocumentList, DocumentRows } from '../../../shared/files/document-list';
import { ASKS_BEFORE_DELETING } from '../../../shared/files/photo-list';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { calculateReworkCost, costControl } from '../costs';
import { SIDE, StoredPhotos } from '../side';
import { headerCells, particulars } from './observation-cells';

/**
 * The base class is a directive and has no template of its own, so each component that uses the
 * shared template has to import these parts itself.
 */
export const DETAIL_PARTS = [
  FORM_PARTS,
  DocumentRows,
  FoldSection,
  InfoCells,
  IonCheckbox,
  LoadNotice,
] as const;

/** An observation with its photos. Whoever is not responsible for it may add photos and close its non-conformity. */
@Directive()
export abstract class ObservationDetail implements OnInit {
  /**
   * The fields below are initialised in order and build on one another: the side chooses the
   * service and the screen name, and the save flow needs the screen. SIDE has to be provided by
   * the concrete component.
   */
  private readonly side = inject(SIDE);
  private readonly service = inject(this.side.service);
  private readonly screen = screenScope(this.side.detail.screen);
  protected readonly flow = saveFlow(this.screen);

  readonly SiteObservation = input.required<SiteObservationRow>();

  /** A copy with the costs typed here: the list's own row must not look as if they were stored. */
  protected readonly siteObservation = linkedSignal(() => this.SiteObservation());
  /**
   * Null means that the user has not touched a field. For NCClosed and closedRemarks, createModel
   * turns it into undefined.
   */
  protected readonly closing = new FormGroup({
    NCClosed: new FormControl<boolean | null>(null),
    closedRemarks: untypedControl(),
    MaterialCost: costControl(),
    LabourCost: costControl(),
  });
  protected readonly ncrDocs = new DocumentList({
    action: this.side.upload,
    ...ASKS_BEFORE_DELETING,
  });
  /**
   * Only for display: the record that createModel builds takes its photos from ncrDocs alone.
   */
  protected readonly ncrResolvedDocs = new DocumentList({ action: this.side.upload });
  protected readonly showItems = signal(false);
  protected readonly stored = loadable({
    fetch: (id: number) => this.service.getSiteObservationByID(id),
    read: dataSet<StoredPhotos>,
    // Table1 fills the photos of the observation, Table2 those of its resolution. Without a data
    // set both lists are given undefined.
    arrived: (photos) => {
      this.ncrDocs.setStored(photos?.Table1);
      this.ncrResolvedDocs.setStored(photos?.Table2);
    },
    overlay: { text: LOADING_SITE_OBSERVATION_DETAILS, ms: 2000 },
    failureToast: false,
  });

  protected readonly hasCosts = this.side.records === 'costs';
  protected readonly header = computed(() => headerCells(this.siteObservation()));
  protected readonly particulars = computed(() => particulars(this.siteObservation(), this.side));
  /**
   * Status and permissions are read from the input and not from the copy, so typing a cost cannot
   * change them.
   */
  protected readonly isOpen = computed(() => this.SiteObservation().NCRStatus !== 'Close');
  /**
   * An identifier has to be above zero to count as a person; otherwise an empty second person
   * stored as 0 could match a user whose own identifier is 0. With persons 7 and 0, user 7 may not
   * update and user 9 may, as long as the observation is open.
   */
  protected readonly mayUpdate = computed(() => {
    const { ResponsiblePersonID1, ResponsiblePersonID2 } = this.SiteObservation();
    const isUser = (id: unknown) => isAboveZero(id) && sameId(id, this.screen.user().EmployeeID);
    return this.isOpen() && ![ResponsiblePersonID1, ResponsiblePersonID2].some(isUser);
  });
  protected readonly mayClose = computed(() => this.mayUpdate() && this.SiteObservation().NCCode != null);

  ngOnInit() {
    const { ID, MaterialCost = null, LabourCost = null } = this.SiteObservation();
    // The cost fields are filled only where they can be used. The rework cost is not recalculated
    // here, so it appears as stored until a part is typed.
    if (this.hasCosts && this.mayClose()) this.closing.patchValue({ MaterialCost, LabourCost });
    void this.stored.load(ID);
    // The reload topic has to be published before going back, while this screen still handles the
    // event.
    this.screen.onBackButton((goBack) => {
      this.leave();
      goBack();
    });
  }

  /** The section opens, since the new photo has yet to be uploaded from its card. */
  protected async addPhoto() {
    await this.ncrDocs.add();
    if (!this.ncrDocs.allUploaded()) this.showItems.set(true);
  }

  /**
   * One part comes from the typing and the other from the copy, so entries build on each other.
   * With 100 and 50.5 stored, typing '200' for material gives a rework cost of '250.50'. A new
   * input row discards the typed values.
   */
  protected enterCost(typed: Pick<SiteObservationRow, 'MaterialCost' | 'LabourCost'>) {
    const row = { ...this.siteObservation(), ...typed };
    this.siteObservation.set({ ...row, ReworkCost: calculateReworkCost(row.MaterialCost, row.LabourCost) });
  }

  protected leave() {
    if (this.side.detail.reloadsOnLeaving) this.screen.publish(this.side.reloadTopic);
  }

  /**
   * The steps run from cheap to final: stored photos, confirmation, checks, sending. Their results
   * are not looked at here, so this code relies on a step that is not met to stop the action
   * itself.
   */
  protected readonly updateNC = this.flow.action(async () => {
    await this.flow.need(this.stored);
    await this.flow.ask(UPDATE_NC_MSG, UPDATE_NC_ALERT_MSG);
    // Built after the confirmation, so that it takes the form as it stands then. The checks and
    // the request use this same record.
    const record = this.createModel();
    const needsCost = this.hasCosts && !sameId(record.ObservationTypeID, GOOD_PRACTICE);
    // The cost is a text such as '0.00', which would count as true by itself; as a number it is 0
    // and fails, while '150.50' passes. Good practice and the side without costs need none.
    const hasCost = !needsCost || Number(record.ReworkCost);
    this.flow.check(hasCost, ENTER_REWORK_COST, 'text-field[label="Material Cost"]');
    // Opened before the check, so that the photos still waiting for upload are in view when the
    // message appears.
    if (!this.ncrDocs.allUploaded()) this.showItems.set(true);
    this.flow.check(this.ncrDocs.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    await this.flow.send(this.side.detail.updating, () => this.service.updateSiteObservation(record), {
      // Success is a reply that repeats the identifier of the record; any other reply does not
      // count as done.
      isDone: (reply) => sameId(reply, record.ID),
      unanswered: SEND_ADDITIONS_AGAIN,
    });
    this.flow.close();
    this.screen.publish(this.side.reloadTopic);
    this.screen.toast(NCR_CLOSED_SUCCESSFULLY);
  });

  /** What the user has not touched is left out, so that the server leaves it as it is. */
  private createModel(): SiteObservationRecord {
    // The costs come from this copy, which holds what was typed, and not from the closing group.
    const row = this.siteObservation();
    const user = this.screen.user();
    const { NCClosed, closedRemarks } = this.closing.getRawValue();
    // Most values go back as they were stored. An undefined value disappears when the record is
    // written as JSON, whereas null would be sent. A photo without a stored row gets the
    // identifier 0.
    return {
      ID: row.ID,
      FunctionID: this.side.functionId,
      ProjectID: row.ProjectID,
      AuditDate: row.AuditDate,
      ActivityID: row.ActivityID,
      ProjectSectionID: row.ProjectSectionID,
      FloorID: row.FloorID,
      ObservationTypeID: row.ObservationTypeID,
      ResponsiblePersonID1: row.ResponsiblePersonID1,
      ResponsiblePersonID2: row.ResponsiblePersonID2,
      Observation: row.Observation,
      DocumentName: row.DocumentName,
      DocumentContentType: row.DocumentContentType,
      DocumentPath: row.DocumentPath,
      SafetyTypeID: row.SafetyType,
      NCRTypeID: row.NCRType,
      ActionDuration: row.ActionDuration,
      ...(this.hasCosts && {
        MaterialCost: row.MaterialCost,
        LabourCost: row.LabourCost,
        ReworkCost: row.ReworkCost,
      }),
      CompanyID: row.CompanyID,
      ClosedRemarks: closedRemarks ?? undefined,
      ActionTaken: row.ActionTaken,
      IsClosed: NCClosed ?? undefined,
      ApprovalState: 3,
      UserID: user.UserID,
      DocumentDetails: this.ncrDocs.details(
        user,
        { SiteObservationHeaderID: row.ID },
        (photo) => photo.row?.ID ?? 0,
      ),
    };
  }
}
