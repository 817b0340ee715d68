/*
 * Runs the whole entry of a labour slip, from opening the form to telling the approver. SlipFields
 * holds the data, SlipNumberCheck guards a new slip's number, and the injected settings decide
 * where the two variants differ. Drafting and submitting share `confirm` and `save`; submitting
 * also chooses an approver before saving and sends the slip to that approver afterwards. A stored
 * slip in `EditTransaction` switches nearly every step from adding to updating.
 */
import * as texts from '../../../constants/texts/labour-slips';
import { computed, Directive, inject, input, OnInit } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { APPORVAL_STATUSID, AWAITINGAPPORVAL_STATUSID, DLS_ENTITY_ID } from '../../../constants/identifiers';
import {
  APPROVING_DLS,
  DELETE_ITEM,
  DELETE_ITEM_PROMPT,
  PLEASE_UPLOAD_ALL_FILES,
  SEND_ADDITIONS_AGAIN,
} from '../../../constants/texts/common';
import { Questions } from '../../../core/questions';
import { ErrorReply, isAboveZero, UnusableReply } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import { StoredSlip } from '../../../services/labour-slip-records';
import { NextApprover } from '../../../shared/approvals/next-approver';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { StoredFile } from '../../../shared/files/attachment';
import { FilePicture } from '../../../shared/files/file-picture';
import { SingleAttachment } from '../../../shared/files/single-attachment';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { takeRows } from '../../../shared/forms/row-list';
import { saveFlow } from '../../../shared/forms/save-flow';
import { Notifier } from '../../../shared/people/notify-users';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { LabourSlipDetailRow, ROW_TOPIC, rowCard } from '../detail-row';
import { DRAFT_STATE, isDraft } from '../stored-slip';
import { SlipFields } from './slip-fields';
import { SLIP_FORM } from './slip-form-settings';
import { SlipNumberCheck } from './slip-number-check';

/**
 * Listed once because both components use the same template and so need the same imports.
 */
export const SLIP_FORM_PARTS = [
  FORM_PARTS,
  FilePicture,
  IonCheckbox,
  LoadNotice,
  ProjectSelect,
  SingleAttachment,
] as const;

/** Records the labour that one party supplied on one day, as a draft or for its approvers. */
@Directive()
export abstract class SlipForm implements OnInit {
  private readonly notifier = inject(Notifier);
  private readonly service = inject(DepartmentalLabourService);
  /**
   * The fields below read the settings while they are initialised, so this one has to come before
   * them.
   */
  protected readonly settings = inject(SLIP_FORM);
  private readonly screen = screenScope(this.settings.screen);
  protected readonly flow = saveFlow(this.screen);

  readonly EditTransaction = input<StoredSlip | undefined>();

  /**
   * Passes the input signal itself, since its value is not there yet while fields are initialised.
   */
  protected readonly slip = new SlipFields(this.EditTransaction);
  /**
   * The very object in the settings, so what is uploaded here is what `createSlipModel` posts.
   */
  protected readonly document = this.settings.document;
  protected readonly number = new SlipNumberCheck(this.screen, this.slip.fields, this.settings.tellDuplicate);
  protected readonly texts = texts;
  protected readonly card = rowCard;

  /** A slip that has been submitted cannot become a draft again. */
  protected readonly isSubmitted = computed(() => {
    const slip = this.EditTransaction();
    return !!slip && !isDraft(slip);
  });

  /** The stored rows take the place of whatever stands there when they arrive. */
  protected readonly mayAddDetail = computed(
    () => this.slip.isValid() && (!this.EditTransaction() || this.slip.storedRows.hasArrived()),
  );

  /**
   * The input has its value by now, which it had not in the constructor. Rows from the row editor
   * are taken in both cases, whether the slip is new or stored.
   */
  ngOnInit() {
    takeRows(this.screen, ROW_TOPIC, (row: LabourSlipDetailRow) => this.slip.putRow(row));
    const slip = this.EditTransaction();
    if (!slip) return this.slip.begin();
    this.slip.editTransactionDetails(slip);
    // Puts the stored document where an upload would be, so an update posts it again. The preview
    // variant skips this and falls back on the edited slip in `postedDocument`.
    if (slip.DocumentPath && this.settings.documentShows === 'link') {
      this.document.set({ name: slip.DocumentName ?? '', path: slip.DocumentPath });
    }
  }

  protected routeToAddDetail() {
    // The row editor gets the live controls, not a copy of their values.
    this.screen.open(this.settings.rowEditor, { DLSData: this.slip.fields });
  }

  protected editDetails(EditDLSData: LabourSlipDetailRow, dataIndex: number) {
    this.screen.open(this.settings.rowEditor, { DLSData: this.slip.fields, EditDLSData, dataIndex });
  }

  protected async deleteItem(row: LabourSlipDetailRow) {
    if (await this.screen.get(Questions).confirm(DELETE_ITEM, DELETE_ITEM_PROMPT))
      this.slip.detailsList.remove(row);
  }

  /**
   * A file uploaded just now has a reply and is found by the server's name for it. A stored one
   * goes by its path: "~/DPRSlip/x.pdf" becomes "/DPRSlip/x.pdf".
   */
  protected readonly downloadFile = ({ name, path, reply }: StoredFile) =>
    this.screen.publish('downloadFile', {
      filePath: reply ? `/DPRSlip/${reply.FileName}` : path.replace('~', ''),
      fileName: name,
    });

  protected readonly draftDLS = this.flow.action(async () => {
    // False ends the action quietly, with nothing saved and the form still open.
    if (!(await this.confirm(texts.DRAFT_DLS_HEAD, texts.DRAFT_DLS))) return;
    // What follows runs only if the save succeeds; a rejection leaves the form open with its
    // entries.
    await this.save(DRAFT_STATE, texts.DRAFTING_DLS);
    this.flow.close();
    this.screen.toast(this.EditTransaction() ? texts.DLS_DRAFT_UPDATE : texts.DLS_DRAFT);
    this.screen.publish('LoadDLSbyProject', this.projectId());
  });

  protected readonly submitDLS = this.flow.action(async () => {
    // Only the words of the question differ. A slip submitted before goes through the same
    // approver and save steps again.
    const goesOn = this.isSubmitted()
      ? this.confirm(texts.UPDATE_DLS_HEAD, texts.UPDATE_DLS)
      : this.confirm(texts.SUBMIT_DLS_HEAD, texts.SUBMIT_DLS);
    if (!(await goesOn)) return;
    // Chosen before saving, so that a failure here leaves nothing stored without an approver.
    const approver = await this.getDLSApprovers();
    const slipId = await this.save(AWAITINGAPPORVAL_STATUSID, texts.SAVING_DLS);
    await this.flow.afterSave(() => this.changeDLSApproval(slipId, approver));
  });

  /** False where a new slip's number was refused behind the open question. */
  private async confirm(head: string, question: string): Promise<boolean> {
    const isStored = !!this.EditTransaction();
    // An update posts the rows as a whole, so they must have arrived before it goes out; the
    // party, too, is found through its list.
    if (isStored) await this.flow.need(this.slip.storedRows, this.settings.parties.listed);
    await this.flow.ask(head, question);
    // A stored slip must skip the number check: its number field is disabled, and Angular never
    // calls a disabled control valid. The screen may have been left while the question or the
    // check was open.
    return (isStored || (await this.number.passes())) && this.screen.isOpen();
  }

  /** Always asks for transaction 0. What the server says in place of approvers is not meant for the user. */
  private getDLSApprovers(): Promise<NextApprover> {
    const { UserID } = this.screen.user();
    return this.flow
      .chooseApprover({
        choosing: this.settings.choosing,
        approvers: () => this.service.getDLSApprovers(0, this.projectId(), DLS_ENTITY_ID, UserID),
        onlyNobody: 'stop',
      })
      .catch((failure: unknown) => {
        // Only an ErrorReply is replaced, which drops the server's words. Other failures pass
        // through unchanged.
        throw failure instanceof ErrorReply ? new UnusableReply() : failure;
      });
  }

  /** Gives the slip's identifier. */
  private async save(state: number, adding: string): Promise<number> {
    // Built once, before the checks, so that what is checked is also what is sent.
    const record = this.slip.createSlipModel(state, this.screen.user());
    const isNewParty = this.slip.isNewParty();
    this.flow.check(record.LabourSlipDetails.length, texts.ADD_ONE_DETAIL, '.adding');
    // Null and 0 both count as no party, which covers `noParty` in either variant. A new party
    // needs no identifier.
    this.flow.check(record.PartyID || isNewParty, texts.SELECT_PARTY, '[formControlName=partyName]');
    // A new party has to be backed by a document that is already stored, not merely picked.
    this.flow.check(!isNewParty || this.document.stored(), texts.FILE_UPLOAD_PARTY, '.adding');
    this.flow.check(
      record.LabourSlipDetails.every((row) => row.WorkLocationID),
      texts.SELECT_LOCATION,
      '.nowhere',
    );
    this.flow.check(this.document.state() !== 'picked', PLEASE_UPLOAD_ALL_FILES);
    // Rows alone are not enough: a total that is zero, negative or NaN fails here.
    this.flow.check(record.TotalMins > 0, texts.NO_HOURS);

    const outcome = {
      isDone: isAboveZero,
      refused: (words: string) => this.settings.tellRefusal(this.screen, words),
      unanswered: this.EditTransaction() ? SEND_ADDITIONS_AGAIN : texts.SLIP_UNANSWERED,
    };
    // `adding` is shown for a new slip only; an update has its own words, whether it drafts or
    // submits.
    const saving = this.EditTransaction()
      ? this.flow.send(texts.UPDATING_DLS, () => this.service.updateDLS(record), outcome)
      : this.flow.send(adding, () => this.service.addDLS(record), outcome);
    // The reply is the identifier that the approval step needs, so it is made a number here.
    return Number(await saving);
  }

  private async changeDLSApproval(slipId: number, approver: NextApprover) {
    const user = this.screen.user();
    // Read before the request, so the approval and the message to the lists name the same project.
    const projectId = this.projectId();
    await this.flow.send(APPROVING_DLS, () =>
      this.service.updateDLSApprover(
        slipId,
        projectId,
        DLS_ENTITY_ID,
        APPORVAL_STATUSID,
        null,
        user.UserID,
        approver.UserID,
      ),
    );
    // `as const` makes this a pair, which lets it be spread into the two text arguments below.
    const news = [
      'has filled Labour Slip. Labour Slip waiting for your approval',
      'New Labour Slip Approval',
    ] as const;
    if (!approver.PlayerID && this.settings.withoutPlayer === 'log entry')
      this.notifier.log(user, approver, ...news);
    else this.flow.notify(approver, ...news);
    // Reached only after the approval request has succeeded. The lists are told before the form
    // closes.
    this.screen.toast(texts.DLS_ADDED);
    this.screen.publish('loadDLSApprovals');
    this.screen.publish('LoadDLSbyProject', projectId);
    this.flow.close();
  }

  private projectId() {
    // Relies on a chosen project. The control's value can be read even while a stored slip keeps
    // it disabled.
    return this.slip.fields.project.value!;
  }
}
