/*
 * Holds the form that adds a vendor, or edits one when VendorDetails is given. ngOnInit loads the
 * state names and, for an edit, the stored vendor, whose tables fillIn spreads over the form
 * group, the category lines and the document list. These three hold the user's changes until
 * saveAlert checks them, asks for confirmation and sends them as one model. A successful save is
 * announced to the vendor list before the form closes.
 */
import { Component, inject, input, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { VENDOR_DIRECTORY } from '../../../constants/texts/business-development';
import {
  ADD_ATLEAST_ONE_ITEM,
  ERROR_MESSAGE,
  PLEASE_UPLOAD_ALL_IMAGES,
  SEND_ADDITIONS_AGAIN,
} from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { path } from '../../../core/path';
import { Id } from '../../../core/records';
import { isAboveZero, list, sameId, wordsOf } from '../../../core/reply';
import { STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import { DocumentDetail } from '../../../services/bd-service';
import { CommonService } from '../../../services/common-service';
import {
  PartyType,
  VendorDetailSet,
  VendorDirectoryService,
  VendorListRow,
  VendorModel,
} from '../../../services/vendor-directory-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { emailAddress, requiredControl, tenDigits, untypedControl } from '../../../shared/fields/controls';
import { asOptions, withStored } from '../../../shared/fields/options';
import { documentFields, documentName } from '../../../shared/files/document-list';
import { ASKS_BEFORE_DELETING, fileOf, PhotoList } from '../../../shared/files/photo-list';
import { PhotoRows } from '../../../shared/files/photo-rows';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { VENDORS_CHANGED } from '../topics';
import { storedVendor } from './stored-vendor';
import { CategoryLine, VendorCategories } from './vendor-categories';

const INDIA = 1;

/** Adds a vendor to the directory, or edits one. */
@Component({
  selector: 'page-AddNewVendor',
  imports: [FORM_PARTS, IonRadio, IonRadioGroup, LoadNotice, PhotoRows, VendorCategories],
  templateUrl: './add-new-vendor.html',
  styleUrl: './vendor-form.css',
})
export default class AddNewVendor implements OnInit {
  private readonly screen = screenScope('AddNewVendor');
  private readonly commonService = inject(CommonService);
  private readonly service = inject(VendorDirectoryService);

  /** The vendor to edit. */
  readonly VendorDetails = input<VendorListRow>();

  protected readonly flow = saveFlow(this.screen);
  /**
   * The control names have to match the fields of the stored vendor, because fillIn resets the
   * group with that row as it came and createModel posts the names unchanged. ManPowerStrength
   * starts disabled, and Angular leaves a disabled control out of validation, so its required rule
   * counts only once the party type has enabled it.
   */
  protected readonly vendorFormGroup = new FormGroup({
    PartyName: untypedControl(Validators.required),
    PartyTypeID: requiredControl<Id>(''),
    Description: untypedControl(),
    ContactPerson: untypedControl(Validators.required),
    ContactNumber: new FormControl<string | number | null>('', [Validators.required, tenDigits]),
    Address: untypedControl(),
    VendorStateID: requiredControl<Id>(''),
    Email: new FormControl('', emailAddress),
    ManPowerStrength: new FormControl<string | number | null>(
      { value: null, disabled: true },
      Validators.required,
    ),
  });
  protected readonly values = entered(this.vendorFormGroup);
  protected readonly vendorCategoryDetails = signal<CategoryLine[]>([]);
  protected readonly vendorDocumentDetails = new PhotoList<DocumentDetail>({
    action: path`VendorDirectory/UploadVendorDocument`,
    ...ASKS_BEFORE_DELETING,
  });

  /**
   * The callback runs when the tables arrive, not here, so it can use the form and the lists set
   * up above.
   */
  protected readonly stored = storedVendor((tables) => this.fillIn(tables));
  private readonly stateNames = loadable({
    fetch: () => this.commonService.getStateNames(INDIA),
    read: asOptions(list<{ ID: Id; StateName: string }>, 'StateName'),
    overlay: VENDOR_DIRECTORY.LOADING_STATES,
    failureToast: wordsOf,
  });
  /**
   * The stored row is passed as a function because it arrives after this field is set up; until
   * then the optional chaining gives undefined.
   */
  protected readonly states = withStored(
    this.stateNames,
    () => this.stored.value()?.Table?.at(0),
    'StateName',
    'VendorStateID',
  );

  /**
   * These three are fields because a template can reach only the members of its component.
   */
  protected readonly documentName = documentName;
  protected readonly partyTypes = PartyType;
  protected readonly sameId = sameId;

  /**
   * The subscription comes before the loads so that a party type filled in from a stored vendor
   * passes through it as well. VendorDetails is read here because inputs are not yet bound in the
   * constructor.
   */
  ngOnInit() {
    const { PartyTypeID, ManPowerStrength } = this.vendorFormGroup.controls;
    // Only a contractor must name his manpower; what the hidden field holds is still posted.
    PartyTypeID.valueChanges.subscribe((partyType) =>
      sameId(partyType, PartyType.contractor) ? ManPowerStrength.enable() : ManPowerStrength.disable(),
    );
    void this.stateNames.load();
    const vendor = this.VendorDetails();
    if (!vendor) return;
    // Keeps the user from typing into fields that the stored vendor is about to overwrite. fillIn
    // enables the form again, and only when a vendor row has come.
    this.vendorFormGroup.disable();
    void this.stored.load(vendor.ID);
  }

  /**
   * The order matters: the categories are checked before the question and the uploads after it,
   * and the model is built last, so it carries the documents as they stand once the user has
   * confirmed. The toast, the message to the list and the closing follow the awaited send, so a
   * send that rejects skips all three.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    const vendor = this.VendorDetails();
    this.flow.check(this.vendorCategoryDetails().length, ADD_ATLEAST_ONE_ITEM);
    await this.flow.ask(VENDOR_DIRECTORY.SUBMIT_VENDOR_DETAILS, VENDOR_DIRECTORY.SUBMIT_VENDOR_DETAILS_Q);
    this.flow.check(this.vendorDocumentDetails.allUploaded(), PLEASE_UPLOAD_ALL_IMAGES);
    const model = this.createModel();
    if (vendor) {
      await this.flow.send(VENDOR_DIRECTORY.UPDATING_VENDOR_DETAILS, () => this.service.updateVendor(model), {
        // An update counts as done only when the reply is the ID of this very vendor: for vendor
        // 42 the reply 42 passes and 0 does not. An add has no ID to compare with yet, so there a
        // reply above zero is enough.
        isDone: (reply) => sameId(reply, vendor.ID),
        unanswered: SEND_ADDITIONS_AGAIN,
      });
      this.screen.toast(VENDOR_DIRECTORY.VENDOR_DETAILS_UPDATED_SUCCESSFULLY);
    } else {
      await this.flow.send(VENDOR_DIRECTORY.SUBMITTING_VENDOR_DETAILS, () => this.service.addVendor(model), {
        isDone: isAboveZero,
      });
      this.screen.toast(VENDOR_DIRECTORY.VENDOR_DETAILS_ADDED_SUCCESSFULLY);
    }
    // ViewVendors ignores a falsy payload, so the `true` is needed to make it repeat its loads.
    this.screen.publish(VENDORS_CHANGED, true);
    this.flow.close();
  });

  /**
   * Table holds the vendor, Table1 its categories and Table2 its documents, and each may be
   * missing. Categories and documents are set before the vendor row is looked for; without that
   * row the user gets the error toast and the form stays disabled. The `!` relies on ngOnInit,
   * which starts this load only after it has found VendorDetails.
   */
  private fillIn({ Table, Table1, Table2 }: Partial<VendorDetailSet>) {
    const VendorDirectoryID = this.VendorDetails()!.ID;
    // Each line starts as stored, so that a later deletion can be told from an untouched line. A
    // missing ID becomes 0, which VendorCategories takes for a line that is not saved yet.
    this.vendorCategoryDetails.set(
      (Table1 ?? []).map((row) => ({ ...row, ID: row.ID ?? 0, VendorDirectoryID, RowState: STORED_ROW })),
    );
    this.vendorDocumentDetails.load(Table2 ?? [], fileOf);
    const vendor = Table?.at(0);
    if (!vendor) return this.screen.toast(ERROR_MESSAGE);
    // Enabling has to come before the reset. enable() opens every control, ManPowerStrength
    // included; the reset then emits the stored party type, and the subscription in ngOnInit
    // disables ManPowerStrength again for anyone but a contractor. In the reverse order it would
    // stay enabled and required for all of them.
    this.vendorFormGroup.enable();
    this.vendorFormGroup.reset(vendor);
    // What keeps a stored vendor from being saved shows at once.
    this.vendorFormGroup.markAllAsTouched();
  }

  /**
   * An ID of 0 stands for a new vendor. getRawValue is used because `value` leaves out disabled
   * controls, and ManPowerStrength would be lost with it. A stored document keeps its own ID and
   * the vendor's, while a new one posts 0 for both, even on an edit: for vendor 42, stored
   * document 7 goes out as 7 and 42, an added one as 0 and 0.
   */
  private createModel(): VendorModel {
    const ID = this.VendorDetails()?.ID ?? 0;
    const { UserID } = this.screen.user();
    const photos = this.vendorDocumentDetails.posted();
    return {
      ID,
      ...this.vendorFormGroup.getRawValue(),
      ApprovalStates: APPORVAL_STATUSID,
      UserID,
      VDCategoryDetails: this.vendorCategoryDetails().map((line) => ({
        ID: line.ID,
        VendorDirectoryID: line.VendorDirectoryID,
        CategoryID: line.CategoryID,
        EntityID: 0,
        RowState: line.RowState,
        UserID,
      })),
      VDDocumentDetails: photos.map((photo) => ({
        ID: photo.row?.ID ?? 0,
        VendorDirectoryID: photo.row ? ID : 0,
        ...documentFields(photo),
        RowState: photo.RowState,
        UserID,
      })),
    };
  }
}
