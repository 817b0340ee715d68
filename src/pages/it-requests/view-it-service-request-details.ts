/*
 * Shows one service request and lets the user record its closure: a status, remarks and a file.
 * The input row fills the form and the file holders at the start. On saving, the form, the closure
 * file and the untouched columns of the row are joined into one full model for the service. After
 * a successful update the screen closes and the lists that show requests are told to load again.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PLEASE_UPLOAD_ALL_FILES, SEND_CHANGE_AGAIN } from '../../constants/texts/common';
import { ITSR_UPDATED_SUCCESSFULLY, SERVICE_REQUEST } from '../../constants/texts/it-requests';
import { Id } from '../../core/records';
import { sameId } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import {
  ITServiceRequestModel,
  ITServiceRequestService,
  RequestState,
  RequestStatus,
  withoutPlaceholders,
} from '../../services/it-service-request-service';
import { InfoCells } from '../../shared/cards/info-cells';
import { untypedControl } from '../../shared/fields/controls';
import { fillForm } from '../../shared/forms/entered';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { saveFlow } from '../../shared/forms/save-flow';
import { requestDetails } from './request-cells';
import { requestAttachment, RequestFile, storedAs } from './request-file';

/** One request, and its closure. Whoever sees it may record that, whatever its status. */
@Component({
  selector: 'page-ViewServiceRequestDetails',
  imports: [FORM_PARTS, InfoCells, RequestFile],
  templateUrl: './view-it-service-request-details.html',
})
export default class ViewITServiceRequestDetails implements OnInit {
  private readonly service = inject(ITServiceRequestService);
  private readonly screen = screenScope('ViewITServiceRequestDetails');
  /**
   * It takes the screen and is itself used by updateServiceRequest below, so the order of these
   * fields matters.
   */
  protected readonly flow = saveFlow(this.screen);

  readonly ITServiceRequest = input.required({ transform: withoutPlaceholders });

  protected readonly details = computed(() => requestDetails(this.ITServiceRequest()));
  protected readonly attachment = requestAttachment();
  /**
   * A separate holder from the one above, since just the closure file is read back when the model
   * is built.
   */
  protected readonly closureFile = requestAttachment();
  protected readonly closure = new FormGroup({
    closureStatus: new FormControl<Id | null>(null),
    closureRemarks: untypedControl(),
  });
  /**
   * The value chosen here is sent as RepairStatusID and also decides StateID.
   */
  protected readonly statuses = [
    { label: 'Open', value: RequestStatus.open },
    { label: 'Assigned', value: RequestStatus.assigned },
    { label: 'Resolved', value: RequestStatus.resolved },
    { label: 'Pending from Third Party/Vendor', value: RequestStatus.pending },
  ];

  /**
   * The form starts with the stored status and remarks, so saving without a change sends the same
   * values back. The input is required and can first be read here.
   */
  ngOnInit() {
    const { Attachment, ClosureAttachment, ClosureRemarks, StatusID } = this.ITServiceRequest();
    fillForm(this.closure, { closureStatus: StatusID, closureRemarks: ClosureRemarks });
    if (Attachment) this.attachment.set(storedAs(Attachment));
    // storedAs sets no reply on the file. That is how createModel tells a file that came with the
    // row from one uploaded on this screen.
    if (ClosureAttachment) this.closureFile.set(storedAs(ClosureAttachment));
  }

  protected readonly updateServiceRequest = this.flow.action(async () => {
    // A file that is picked but not yet uploaded has no server name to put in the model, so the
    // condition is false in that state.
    this.flow.check(this.closureFile.state() !== 'picked', PLEASE_UPLOAD_ALL_FILES);
    // Built once before sending, so edits made while the call is under way do not alter what is
    // sent.
    const request = this.createModel();
    await this.flow.send(
      SERVICE_REQUEST.SUBMITING_SERVICE_REQUEST,
      () => this.service.updateITServiceRequest(request),
      { unanswered: SEND_CHANGE_AGAIN },
    );
    // These steps follow the awaited send, so a rejected send skips them and the screen stays open
    // with what was entered.
    this.screen.toast(ITSR_UPDATED_SUCCESSFULLY);
    this.flow.close();
    // Both the project list and the dashboard open this screen and each listens to its own topic,
    // so both are published.
    this.screen.publish('GetServiceRequestWithoutLoader');
    this.screen.publish('GetServiceRequestDBWithoutLoader');
  });

  /**
   * The update carries the whole record. Columns that this screen cannot change are copied from
   * the row, so a column added to the model must be copied here too.
   */
  private createModel(): ITServiceRequestModel {
    const row = this.ITServiceRequest();
    // The raw value also includes disabled controls, so neither field can drop out of the model.
    const { closureStatus, closureRemarks } = this.closure.getRawValue();
    // A stored file goes back as the row holds it: the name that is shown lacks its folder.
    const upload = this.closureFile.stored()?.reply;
    // With an upload, the name and the type both come from its reply; otherwise both come from the
    // row, so the pair stays matched. The state follows the chosen status: Resolved gives the
    // resolved state, while Open, Assigned or Pending gives the unresolved one, which also reopens
    // a request that was resolved before.
    return {
      ID: row.ID,
      ProjectID: row.ProjectID,
      RequestCode: row.RequestCode,
      RequestDate: row.RequestDate,
      RequestType: row.RequestType,
      DepartmentID: row.DepartmentID,
      PrimaryCategoryID: row.PrimaryCategoryID,
      SubCategoryID: row.SubCategoryID,
      Subject: row.Subject,
      PriorityID: row.PriorityID,
      Description: row.Description,
      AssignedPersonID: row.AssignedPersonID,
      Attachment: row.Attachment,
      AttachmentFileType: row.AttachmentFileType,
      ClosureRemarks: closureRemarks,
      ClosureAttachment: upload ? upload.FileName : (row.ClosureAttachment ?? null),
      ClosureAttachmentFileType: upload ? upload.FileContentType : row.ClosureAttachmentFileType,
      RepairStatusID: closureStatus,
      StateID: sameId(closureStatus, RequestStatus.resolved)
        ? RequestState.resolved
        : RequestState.unresolved,
      UserID: this.screen.user().UserID,
    };
  }
}
