import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import {
  INSERTING_LEAD_PROFILE,
  LEAD_PROFILE_ADDED_SUCCESSFULLY,
  LEAD_PROFILE_UPDATED_SUCCESSFULLY,
  SUBMIT_LEAD_PROFILE,
  SUBMIT_LEAD_PROFILE_HEAD,
  UPDATING_LEAD_PROFILE,
} from '../../../constants/texts/business-development';
import { PLEASE_UPLOAD_ALL_FILES, PLEASE_WAIT } from '../../../constants/texts/common';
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
import { addressesOf, filledPiecesOf, storedOr } from '../comma-lists';
import { postedDocuments } from '../documents';
import { LEADS_CHANGED } from '../topics';

/** Each holds several stored values, joined by commas. */
const JOINED = ['contactNo', 'email', 'leadCompanyHead'] as const;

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

  protected readonly flow = saveFlow(this.screen);
  protected readonly leadProfileFormGroup = new FormGroup({
    leadCode: new FormControl<string | null>({ value: null, disabled: true }),
    name: untypedControl(Validators.required),
    designation: untypedControl(),
    contactNo: untypedControl(),
    email: untypedControl(),
    leadSector: requiredControl<Id>(),
    leadType: requiredControl<Id>(),
    leadClientCompany: requiredControl<Id>(),
    companyAddress: untypedControl(),
    referredBy: untypedControl(),
    leadSources: requiredControl<Id>(),
    leadCompanyHead: untypedControl(),
  });
  protected readonly documentList = new PhotoList<DocumentDetail>({
    action: TENDER_UPLOAD,
    ...ASKS_BEFORE_DELETING,
  });
  protected readonly documentName = documentName;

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
    arrived: () => this.bindData(),
  });
  /** Nothing where the details lack a table. */
  private readonly stored = computed(() => {
    const { Table1, Table2, Table3 } = this.details.value() ?? {};
    return {
      contactNo: Table1?.map(({ ContactNo }) => ContactNo),
      email: Table2?.map(({ Email }) => Email),
      leadCompanyHead: Table3?.map(({ HeadName }) => HeadName),
    };
  });

  ngOnInit() {
    void this.masterData.load();
    const lead = this.LeadProfile();
    if (!lead) return;
    this.editLeadProfileDetails(lead);
    // What was typed there before the details arrive would be overwritten.
    for (const name of JOINED) this.leadProfileFormGroup.controls[name].disable();
    void this.details.load(lead.ID);
  }

  protected readonly saveAlert = this.flow.action(async () => {
    if (this.LeadProfile()) await this.flow.need(this.details);
    await this.flow.ask(SUBMIT_LEAD_PROFILE_HEAD, SUBMIT_LEAD_PROFILE);
    this.flow.check(this.documentList.allUploaded(), PLEASE_UPLOAD_ALL_FILES);
    const model = this.createLeadProfileModel();
    const outcome = { isDone: isSaved };
    if (this.LeadProfile()) {
      await this.flow.send(UPDATING_LEAD_PROFILE, () => this.service.updateLeadProfile(model), outcome);
      this.screen.toast(LEAD_PROFILE_UPDATED_SUCCESSFULLY);
      this.screen.publish(LEADS_CHANGED);
    } else {
      await this.flow.send(INSERTING_LEAD_PROFILE, () => this.service.insertLeadProfile(model), outcome);
      this.screen.toast(LEAD_PROFILE_ADDED_SUCCESSFULLY);
    }
    this.flow.close();
  });

  private editLeadProfileDetails(lead: LeadProfileRow) {
    this.leadProfileFormGroup.reset({
      leadCode: lead.LeadCode,
      name: lead.Name,
      designation: lead.Designation,
      contactNo: lead.ContactNo,
      email: lead.Email,
      leadSector: lead.SectorID,
      leadType: lead.LeadTypeID,
      leadClientCompany: lead.ClientCompanyID,
      companyAddress: lead.CompanyAddress,
      referredBy: lead.ReferredBy,
      leadSources: lead.SourceID,
      leadCompanyHead: lead.HeadName,
    });
  }

  /** Where a table is missing, its field keeps what the list knew. */
  private bindData() {
    for (const name of JOINED) {
      const [control, stored] = [this.leadProfileFormGroup.controls[name], this.stored()[name]];
      if (stored) control.setValue(stored.join());
      control.enable();
    }
    this.documentList.load(this.details.value()?.Table4 ?? [], fileOf);
  }

  private createLeadProfileModel(): LeadProfileModel {
    const form = this.leadProfileFormGroup.getRawValue();
    const ID = this.LeadProfile()?.ID ?? 0;
    const { UserID } = this.screen.user();
    const detail = <Fields>(fields: Fields) => ({ ID: 0, LeadProfileID: 0, ...fields, UserID });
    const values = (name: (typeof JOINED)[number], cut = filledPiecesOf) =>
      storedOr(cut, form[name], this.stored()[name]);
    // The server deletes a document that is left out.
    const photos = this.documentList.posted({ added: 2, stored: 3 });
    return {
      ID,
      LeadCode: form.leadCode,
      Name: form.name,
      Designation: form.designation,
      SectorID: form.leadSector,
      LeadTypeID: form.leadType,
      ClientCompanyID: form.leadClientCompany,
      CompanyAddress: form.companyAddress,
      ReferredBy: form.referredBy,
      SourceID: form.leadSources,
      UserID,
      ContactNoDetails: values('contactNo').map((ContactNo) => detail({ ContactNo })),
      EmailDetails: values('email', addressesOf).map((Email) => detail({ Email })),
      ClientCompanyHeadDetails: values('leadCompanyHead').map((HeadName) => detail({ HeadName })),
      DocumentDetails: postedDocuments(photos, 'LeadProfileID', { ID, UserID }),
    };
  }
}
