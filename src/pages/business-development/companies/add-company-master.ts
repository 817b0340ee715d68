/*
 * Shows one form that serves both for adding a client company and for editing one, depending on
 * whether a Client is passed in. On init the client types start loading and an existing record
 * fills the form. Saving asks first, builds the model from the form, sends it as an insert or an
 * update, and then shows a toast and closes.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { SEND_CHANGE_AGAIN } from '../../../constants/texts/common';
import {
  COMPANY_MASTER_ADDED_SUCCESSFULLY,
  COMPANY_MASTER_UPDATED_SUCCESSFULLY,
  INSERTING_COMPANY_MASTER,
  LABELS,
  SUBMIT_COMPANY,
  SUBMIT_COMPANY_HEAD,
  UPDATING_COMPANY_MASTER,
} from '../../../constants/texts/business-development';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  BDService,
  ClientCompanyRow,
  ClientTypeRow,
  CompanyMasterModel,
  isSaved,
} from '../../../services/bd-service';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { choicesOf, withStored } from '../../../shared/fields/options';
import { fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';

/** Adds a client company, or changes its name and type. */
@Component({
  selector: 'page-AddCompanyMaster',
  imports: [FORM_PARTS],
  template: `
    <form-frame title="Add Company Master" [flow]="flow" [formGroup]="companyMasterFormGroup">
      <text-field [label]="labels.COMPANY_NAME" formControlName="companyName" />
      <choice-field
        [label]="labels.COMPANY_TYPE"
        formControlName="companyTypeID"
        [choices]="clientTypes"
        nothing="No Client Type Found"
      />
      <save-button [does]="saveAlert" [disabled]="companyMasterFormGroup.invalid">Save</save-button>
      <cancel-button />
    </form-frame>
  `,
})
export default class AddCompanyMaster implements OnInit {
  private readonly screen = screenScope('AddCompanyMaster');
  private readonly service = inject(BDService);

  /** The company to edit. */
  readonly Client = input<ClientCompanyRow>();

  protected readonly labels = LABELS;
  /**
   * Field initializers run in order: flow needs screen, and saveAlert below calls flow.action, so
   * both must stay above it.
   */
  protected readonly flow = saveFlow(this.screen);
  protected readonly companyMasterFormGroup = new FormGroup({
    companyName: untypedControl(Validators.required),
    companyTypeID: requiredControl<Id>(),
  });
  private readonly types = loadable({
    fetch: () => this.service.getClientTypes(),
    read: list<ClientTypeRow>,
  });
  protected readonly clientTypes = withStored(
    choicesOf(this.types, 'ClientTypeName', 'ID'),
    this.Client,
    'ClientTypeName',
    'ClientTypeID',
  );

  /**
   * Client is read here because an input has no value yet while the fields are initialized.
   * Without a record the name stays empty, which keeps the form invalid and Save disabled.
   */
  ngOnInit() {
    // Not awaited, so a record fills the form without waiting for the types.
    void this.types.load();
    const client = this.Client();
    if (!client) return;
    fillForm(this.companyMasterFormGroup, {
      companyName: client.ClientName,
      companyTypeID: client.ClientTypeID,
    });
  }

  protected readonly saveAlert = this.flow.action(async () => {
    await this.flow.ask(SUBMIT_COMPANY_HEAD, SUBMIT_COMPANY);
    // Built after the question has been answered, so it holds the form's values of that moment. If
    // asking or sending throws, neither the toast nor the closing is reached.
    const model = this.createModel();
    if (this.Client()) {
      // Sending an update again repeats the same ID and values, whereas an insert carries ID 0
      // each time; only this branch passes a text for unanswered.
      await this.flow.send(UPDATING_COMPANY_MASTER, () => this.service.updateLeadCompanyMaster(model), {
        isDone: isSaved,
        unanswered: SEND_CHANGE_AGAIN,
      });
      this.screen.toast(COMPANY_MASTER_UPDATED_SUCCESSFULLY);
    } else {
      await this.flow.send(INSERTING_COMPANY_MASTER, () => this.service.insertLeadCompanyMaster(model), {
        isDone: isSaved,
      });
      this.screen.toast(COMPANY_MASTER_ADDED_SUCCESSFULLY);
    }
    this.flow.close();
  });

  /**
   * The ID follows the same input that chooses the branch in saveAlert: a record with ID 12 gives
   * 12, no record gives 0. The form has no fields for location and contact, so these go out as
   * null for an update too.
   */
  private createModel(): CompanyMasterModel {
    const { companyName, companyTypeID } = this.companyMasterFormGroup.getRawValue();
    return {
      ID: this.Client()?.ID ?? 0,
      CompanyName: companyName,
      ClientTypeID: companyTypeID,
      CompanyLocation: null,
      ContactPerson: null,
      ContactNumber: null,
      CompanyEmail: null,
      UserID: this.screen.user().UserID,
    };
  }
}
