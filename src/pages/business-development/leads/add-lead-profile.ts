/*
 * Fills a form for one lead and posts it, as an insert or, when a lead was handed in, as an
 * update. An edited lead arrives in two steps: the list's row fills the form at once, then the
 * details bring the contact numbers, emails, head names and documents. Those three sets of values
 * are each shown as one comma-joined text and split into rows again when posted. `stored` keeps
 * them as the server sent them and is read both for filling and for posting. Saving an edited lead
 * therefore needs the details first.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import {
  INSERTING_LEAD_PROFILE,
  LABELS,
  LEAD_PROFILE_ADDED_SUCCESSFULLY,
  LEAD_PROFILE_UPDATED_SUCCESSFULLY,
  SUBMIT_LEAD_PROFILE,
  SUBMIT_LEAD_PROFILE_HEAD,
  UPDATING_LEAD_PROFILE,
} from '../../../constants/texts/business-development';
import { PLEASE_UPLOAD_ALL_FILES, PLEASE_WAIT, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { dataSet } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  BDService,
  DocumentDetail,
  isSaved,
  LeadDetails,
  LeadMasterData,
  LeadProfileModel,
  LeadProfileRow,
} from '../../../services/bd-service';
import { TENDER_UPLOAD } from '../../../services/tender-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { optionsOf, withStored } from '../../../shared/fields/options';
import { documentName } from '../../../shared/files/document-list';
import { ASKS_BEFORE_DELETING, fileOf, PhotoList } from '../../../shared/files/photo-list';
import { PhotoRows } from '../../../shared/files/photo-rows';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { addressesOf, filledPiecesOf, NO_ADDRESSES, onlyAddresses, storedOr } from '../comma-lists';
import { postedDocuments } from '../documents';
import { LEADS_CHANGED } from '../topics';

/** Each holds several stored values, joined by commas. */
const JOINED = ['ContactNo', 'Email', 'HeadName'] as const;

/** Adds a lead or edits one. The required marks are advice: a lead is saved with whatever is known of it. */
@Component({
  selector: 'page-AddLeadProfile',
  imports: [FORM_PARTS, LoadNotice, PhotoRows],
  templateUrl: './add-lead-profile.html',
})
export default class AddLeadProfile implements OnInit {
  private readonly screen = screenScope('AddLeadProfile');
  private readonly service = inject(BDService);

  /** The lead to edit. */
  readonly LeadProfile = input<LeadProfileRow>();

  protected readonly labels = LABELS;
  protected readonly flow = saveFlow(this.screen);
  /**
   * Of all these validators, `saveAlert` looks at the one on Email alone. LeadCode is disabled, so
   * it can be seen but not typed, and it has to be read with `getRawValue`.
   */
  protected readonly leadProfileFormGroup = new FormGroup({
    LeadCode: new FormControl<string | null>({ value: null, disabled: true }),
    Name: untypedControl(Validators.required),
    Designation: untypedControl(),
    ContactNo: untypedControl(),
    Email: untypedControl(onlyAddresses),
    SectorID: requiredControl<Id>(),
    LeadTypeID: requiredControl<Id>(),
    ClientCompanyID: requiredControl<Id>(),
    CompanyAddress: untypedControl(),
    ReferredBy: untypedControl(),
    SourceID: requiredControl<Id>(),
    HeadName: untypedControl(),
  });
  protected readonly documentList = new PhotoList<DocumentDetail>({
    action: TENDER_UPLOAD,
    ...ASKS_BEFORE_DELETING,
  });
  protected readonly documentName = documentName;

  /**
   * One reply brings the choices of four fields, told apart by table name: Table has the sectors,
   * Table1 the lead types, Table2 the client companies and Table3 the sources. In the reply of
   * `details` the same names hold other things.
   */
  private readonly masterData = loadable({
    fetch: () => this.service.getDataForBD(),
    read: dataSet<LeadMasterData>,
    overlay: PLEASE_WAIT,
  });
  protected readonly leadSectors = withStored(
    this.masterData.part(({ Table }) => optionsOf(Table ?? [], 'SectorName', 'ID')),
    this.LeadProfile,
    'SectorName',
    'SectorID',
  );
  protected readonly leadTypes = withStored(
    this.masterData.part(({ Table1 }) => optionsOf(Table1 ?? [], 'LeadTypeName', 'ID')),
    this.LeadProfile,
    'LeadTypeName',
    'LeadTypeID',
  );
  protected readonly leadClientCompany = withStored(
    this.masterData.part(({ Table2 }) => optionsOf(Table2 ?? [], 'ClientName', 'ID')),
    this.LeadProfile,
    'ClientCompanyName',
    'ClientCompanyID',
  );
  protected readonly leadSources = this.masterData.part(({ Table3 }) =>
    optionsOf(Table3 ?? [], 'SourceName', 'ID'),
  );
  protected readonly details = loadable({
    fetch: (id: Id) => this.service.getLeadProfileByID(id),
    read: dataSet<LeadDetails>,
    // The comma-joined fields of an edited lead stay disabled until this has run.
    arrived: () => this.bindData(),
  });
  /** Nothing where the details lack a table. */
  private readonly stored = computed(() => {
    // An empty table and a missing one differ here. An empty one gives an empty array, which
    // clears its field in `bindData`; a missing one gives undefined, which leaves the field alone.
    // For a new lead all three are undefined.
    const { Table1, Table2, Table3 } = this.details.value() ?? {};
    return {
      ContactNo: Table1?.map(({ ContactNo }) => ContactNo),
      Email: Table2?.map(({ Email }) => Email),
      HeadName: Table3?.map(({ HeadName }) => HeadName),
    };
  });

  /**
   * The input is not set yet in the constructor, so the choice between adding and editing is made
   * here. A new lead needs the choices and nothing more.
   */
  ngOnInit() {
    void this.masterData.load();
    const lead = this.LeadProfile();
    if (!lead) return;
    // `reset` takes from the row what matches a control's name and ignores the rest, where
    // `setValue` would throw on an additional field. A plain value leaves LeadCode disabled.
    this.leadProfileFormGroup.reset(lead);
    // What was typed there before the details arrive would be overwritten.
    for (const name of JOINED) this.leadProfileFormGroup.controls[name].disable();
    void this.details.load(lead.ID);
  }

  /**
   * The details come first when editing: `bindData` puts the stored documents into `documentList`,
   * and a post made before that would leave them out, which the server takes as deleting them. The
   * email is looked at before the question, so that nobody confirms a save that is then refused.
   * The model is made once, after the uploads are checked.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    if (this.LeadProfile()) await this.flow.need(this.details);
    if (this.leadProfileFormGroup.controls.Email.invalid) {
      this.screen.toast(NO_ADDRESSES);
      return this.screen.bringIntoSight('[formControlName=Email]');
    }
    await this.flow.ask(SUBMIT_LEAD_PROFILE_HEAD, SUBMIT_LEAD_PROFILE);
    this.flow.check(this.documentList.allUploaded(), PLEASE_UPLOAD_ALL_FILES);
    const model = this.createLeadProfileModel();
    if (this.LeadProfile()) {
      await this.flow.send(UPDATING_LEAD_PROFILE, () => this.service.updateLeadProfile(model), {
        isDone: isSaved,
        unanswered: SEND_ADDITIONS_AGAIN,
      });
      this.screen.toast(LEAD_PROFILE_UPDATED_SUCCESSFULLY);
      // ViewLeadProfile listens for this topic and loads its list again. It comes after the send,
      // so that the new request finds the saved lead.
      this.screen.publish(LEADS_CHANGED);
    } else {
      await this.flow.send(INSERTING_LEAD_PROFILE, () => this.service.insertLeadProfile(model), {
        isDone: isSaved,
      });
      this.screen.toast(LEAD_PROFILE_ADDED_SUCCESSFULLY);
    }
    this.flow.close();
  });

  /** Where a table is missing, its field keeps what the list knew. */
  private bindData() {
    // Contact numbers 98 and 97 become the text "98,97". The control is enabled whether or not its
    // table came, or else the field would stay locked for good.
    for (const name of JOINED) {
      const [control, stored] = [this.leadProfileFormGroup.controls[name], this.stored()[name]];
      if (stored) control.setValue(stored.join());
      control.enable();
    }
    this.documentList.load(this.details.value()?.Table4 ?? [], fileOf);
  }

  private createLeadProfileModel(): LeadProfileModel {
    // `getRawValue` includes disabled controls, while `value` would drop LeadCode. The three
    // joined texts are taken out of `form` because the model carries them as rows under other
    // names.
    const { ContactNo, Email, HeadName, ...form } = this.leadProfileFormGroup.getRawValue();
    const stored = this.stored();
    // 0 stands for a lead that the server has not numbered yet.
    const ID = this.LeadProfile()?.ID ?? 0;
    const { UserID } = this.screen.user();
    // Each row of a joined field goes out with ID 0 and LeadProfileID 0, also when it was stored
    // before and when the lead itself has an ID.
    const detail = <Fields>(fields: Fields) => ({ ID: 0, LeadProfileID: 0, ...fields, UserID });
    // The server deletes a document that is left out.
    const photos = this.documentList.posted({ added: 2, stored: 3 });
    // For lead 7, a newly added photo is posted with ID 7 and LeadProfileID 7, while a stored one
    // keeps the ID of its own row beside LeadProfileID 7. For a new lead both are 0 on an added
    // photo.
    return {
      ID,
      ...form,
      UserID,
      ContactNoDetails: storedOr(filledPiecesOf, ContactNo, stored.ContactNo).map((ContactNo) =>
        detail({ ContactNo }),
      ),
      EmailDetails: storedOr(addressesOf, Email, stored.Email).map((Email) => detail({ Email })),
      ClientCompanyHeadDetails: storedOr(filledPiecesOf, HeadName, stored.HeadName).map((HeadName) =>
        detail({ HeadName }),
      ),
      DocumentDetails: postedDocuments(photos, 'LeadProfileID', { ID, UserID }),
    };
  }
}
