/*
 * Holds the whole behaviour of the non-conformity form that the quality and safety pages share.
 * The injected side supplies what differs: calls, texts, upload target, notices and whether there
 * is a status trail. Details and root causes load side by side, and the details fill the form and
 * both photo lists. Who the user is in relation to the record decides what he may edit, where his
 * photos go and who is notified. A save sends the complete record back, with the entered fields in
 * place of the loaded ones.
 */
import { computed, Directive, inject, input, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { NO_records_FOUND } from '../../../constants/identifiers';
import {
  ALREADY_ADDED,
  PLEASE_UPLOAD_ALL_IMAGES,
  SEND_ADDITIONS_AGAIN,
} from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { firstRow, isAboveZero, isOne, rowsUnless, sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ISOService } from '../../../services/iso-service';
import {
  NCStatus,
  NCStatusTrailEntry,
  NonConformityDetail,
  NonConformityRecord,
  NonConformityRow,
  RootCauseRow,
  StoredDocumentRow,
} from '../../../services/site-records';
import { CollapsingHeader } from '../../../shared/cards/collapsing-header';
import { InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { choicesOf, withStored } from '../../../shared/fields/options';
import { DocumentList, DocumentRows } from '../../../shared/files/document-list';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { SIDE } from '../side';
import { detailCells, findings, JOINTLY } from './non-conformity-cells';
import { createNCStatusModel, ResponseCard, trailCells } from './status-trail';

/**
 * Both pages import this list because they share one template; an element newly used in that
 * template needs its part added here.
 */
export const NC_PARTS = [
  FORM_PARTS,
  CollapsingHeader,
  DocumentRows,
  InfoCells,
  LoadNotice,
  ResponseCard,
] as const;

const ALREADY_EXISTS = 'NC Already Exist';

/**
 * Without a first row the result is falsy, and the form stays as it is. The trail falls back to an
 * empty list because a save maps over it.
 */
function readDetails(reply: unknown) {
  const nc = firstRow<NonConformityDetail>(table(reply));
  return (
    nc && {
      nc,
      identified: table<StoredDocumentRow>(reply, 'Table1'),
      resolved: table<StoredDocumentRow>(reply, 'Table2'),
      trail: table<NCStatusTrailEntry>(reply, 'Table5') ?? [],
    }
  );
}

/** One non-conformity. Its creator and its responsible persons work on it until it is closed; all others read it. */
@Directive()
export abstract class NonConformityForm implements OnInit {
  /**
   * The order of these fields matters: initialisers run from top to bottom, and calls, screen and
   * the loads below all read the side.
   */
  private readonly side = inject(SIDE);
  private readonly calls = this.side.calls();
  private readonly isoService = inject(ISOService);
  protected readonly screen = screenScope(this.side.form.screen);
  protected readonly flow = saveFlow(this.screen);

  readonly SiteObservationNC = input.required<NonConformityRow>();

  protected readonly details = loadable({
    fetch: this.calls.details,
    read: readDetails,
    arrived: (details) => details && this.setTransactionDetails(details),
    failureToast: false,
  });
  private readonly rootCauses = loadable({
    fetch: () => this.isoService.getRootCausesForNCR(this.side.functionId),
    read: rowsUnless(NO_records_FOUND, table<RootCauseRow>),
    // A sole root cause is chosen for the user, but only while the field is empty. The two loads
    // may finish in either order: if the details came first with cause 7, that value stays; if the
    // causes came first, the details overwrite the choice with 7.
    arrived: (causes: RootCauseRow[] = []) => {
      const { rootCause } = this.form.controls;
      if (causes.length === 1 && !rootCause.value) rootCause.setValue(causes[0].ID);
    },
  });
  protected readonly form = new FormGroup({
    DescriptionOfNonConfirmity: untypedControl(Validators.required),
    rootCause: requiredControl<number>(),
    RootCauseOfNonConfirmity: untypedControl(Validators.required),
    CorrectiveActions: untypedControl(Validators.required),
    CorrectiveActionsTaken: untypedControl(Validators.required),
  });
  /** The issue as it was found, and as it was put right. */
  protected readonly document1List = new DocumentList({ action: this.side.upload });
  protected readonly document2List = new DocumentList({ action: this.side.upload });
  /**
   * Status and response live outside the form group, since they belong to the trail and not to the
   * record's own fields; createModel adds them on sides that have a trail.
   */
  protected readonly ncStatus = signal<NCStatus | undefined>(undefined);
  protected readonly ResponseDescription = signal<string | undefined>(undefined);

  private readonly nc = computed(() => this.details.value()?.nc);
  protected readonly isCreator = computed(() => this.worksAs(this.nc()?.NCCreatorID));
  protected readonly isResponsible = computed(
    () => this.worksAs(this.nc()?.Responsible1) || this.worksAs(this.nc()?.Responsible2),
  );
  /**
   * Both roles end when the record is closed, since worksAs checks that as well, so a closed one
   * is read-only even for its creator.
   */
  protected readonly mayEdit = computed(() => this.isCreator() || this.isResponsible());
  protected readonly header = computed(() => detailCells(this.nc()));
  protected readonly findings = computed(() => findings(this.nc()));
  protected readonly trail = computed(() => this.details.value()?.trail.map(trailCells));
  protected readonly causes = withStored(
    choicesOf(this.rootCauses, 'Description', 'ID'),
    this.nc,
    'RootCause',
    'RCNID',
  );
  protected readonly hasTrail = this.side.form.hasTrail;
  protected readonly jointly = JOINTLY;

  /**
   * Neither load waits for the other, and one overlay is given both.
   */
  ngOnInit() {
    const loads = Promise.all([this.rootCauses.load(), this.details.load(this.SiteObservationNC().ID)]);
    void this.screen.overlays.whileLoading({ text: this.side.loading, ms: 1000 }, loads);
  }

  /**
   * A user who is both creator and responsible adds to the resolved photos, whichever of the two buttons he taps.
   */
  protected addPhoto() {
    void (this.isResponsible() ? this.document2List : this.document1List).add();
  }

  protected readonly save = this.flow.action(async () => {
    const { question, submitting, updated, notices } = this.side.form;
    // Asserts that the details have arrived; a save has nothing to build on before that.
    const { nc, trail } = this.details.value()!;
    await this.flow.ask(...question);
    // Passes when the side has no trail, when the user is not the creator, or when a status is
    // chosen. Someone who is both creator and responsible must therefore choose one, while a
    // merely responsible person may leave it out.
    this.flow.check(
      !this.hasTrail || !this.isCreator() || this.ncStatus(),
      'Please select NC Status First!!',
      'response-card',
    );
    this.flow.check(
      this.document1List.allUploaded() && this.document2List.allUploaded(),
      PLEASE_UPLOAD_ALL_IMAGES,
    );
    // Success means that the reply repeats the number of this record: for record 42 only 42
    // counts. The text for an existing record gets its own message, any other refusal shows the
    // words passed in.
    await this.flow.send(submitting, () => this.calls.update(this.createModel(nc, trail)), {
      isDone: (reply) => sameId(reply, this.SiteObservationNC().ID),
      refused: (words, reply) => this.screen.toast(reply === ALREADY_EXISTS ? ALREADY_ADDED : words),
      unanswered: SEND_ADDITIONS_AGAIN,
    });
    // Notices go out only after the send has succeeded, and are worked out from the record as it
    // was loaded, not as entered. A user with both roles counts as responsible, as he does in
    // addPhoto.
    for (const { recipient, deed, heading } of notices(
      nc,
      this.isResponsible() ? 'responsible' : 'creator',
    )) {
      this.flow.notify(recipient, deed, heading);
    }
    this.screen.toast(updated);
    // Lists that listen for the side's topic learn of the change before this screen closes.
    this.screen.publish(this.side.reloadTopic);
    this.flow.close();
  });

  /** Whether this is the user, and the non-conformity is still open. */
  private worksAs(userId: number | undefined) {
    // The first test keeps a missing or zero person number from ever matching a user, so an
    // unfilled second responsible person gives nobody any rights.
    return isAboveZero(userId) && sameId(userId, this.screen.user().UserID) && !isOne(this.nc()?.IsClosed);
  }

  /**
   * The whole row can be spread because patchValue ignores keys that have no control. The root
   * cause is named differently in the row and is added by hand; a missing or zero RCNID adds
   * nothing, so a cause chosen beforehand stays.
   */
  private setTransactionDetails({ nc, identified, resolved }: NonNullable<ReturnType<typeof readDetails>>) {
    this.form.patchValue({ ...nc, ...(nc.RCNID && { rootCause: nc.RCNID }) });
    this.document1List.setStored(identified);
    this.document2List.setStored(resolved);
  }

  /**
   * Fields that the form does not show are copied from the loaded record, because the update
   * carries the full record and not just the changes. FunctionID comes from the side and CompanyID
   * from the user. The key NCRStatusDetails is absent altogether on a side without a trail.
   */
  private createModel(nc: NonConformityDetail, trail: NCStatusTrailEntry[]): NonConformityRecord {
    const user = this.screen.user();
    const entered = this.form.getRawValue();
    // Also decides the number sent for each photo. In record 42, a stored photo whose row has ID
    // 17 gives 17, a new one gives 42, and a new one deleted again gives undefined.
    const ObservationNCRID = this.SiteObservationNC().ID;
    // A new photo travels under the number of its non-conformity; deleted again, it does not travel.
    const documents = (list: DocumentList) =>
      list.details(user, { ObservationNCRID }, ({ row, state }) =>
        row ? (row.ID ?? 0) : state === 'deleted' ? undefined : ObservationNCRID,
      );
    return {
      ID: nc.ID,
      ObservationNCRCode: nc.ObservationNCRCode,
      AuditTypeID: nc.AuditTypeID,
      FunctionID: this.side.functionId,
      ProjectID: nc.ProjectID,
      DepartmentID: nc.DepartmentID,
      MonthID: nc.MonthID,
      Year: nc.Year,
      AuditCheckListID: nc.CheckListID,
      AuditDate: nc.AuditDate,
      CheckListParameterID: nc.ParameterID,
      CheckListParameterName: nc.CheckListParameterName,
      ObservationTypeID: nc.ObservationTypeID,
      DescriptionOfNonConfirmity: entered.DescriptionOfNonConfirmity,
      RootCauseOfNonConfirmity: entered.RootCauseOfNonConfirmity,
      RCNID: entered.rootCause,
      CorrectiveActions: entered.CorrectiveActions,
      CorrectiveActionsTaken: entered.CorrectiveActionsTaken,
      MRRemarks: nc.MRRemarks,
      CompanyID: user.CompanyID,
      IsClosed: nc.IsClosed,
      ApprovalState: 3,
      UserID: user.UserID,
      DocumentDetails: documents(this.document1List),
      DocumentDetailsForAuditee: documents(this.document2List),
      ...(this.hasTrail && {
        NCRStatusDetails: createNCStatusModel(trail, {
          ObservationNCRID,
          UserID: user.UserID,
          NCRStatusID: this.ncStatus(),
          ResponseDescription: this.ResponseDescription(),
        }),
      }),
    };
  }
}
