/*
 * Ties the claim form, its fare and the look-ups together and carries a claim from entry to
 * approver. The form, the look-ups and this class work on one Fare, so a change of type, project
 * or mode ends in new figures in the form's own controls. A new claim and a corrected one are sent
 * the same way: checks, a question to the user, the choice of an approver, the save, and then the
 * hand-over to that approver. Whether EditTransaction is set decides which save call is made.
 */
import { Component, computed, inject, input, linkedSignal, OnInit } from '@angular/core';
import { APPORVAL_STATUSID, Conveyance_ENTITY_ID } from '../../../constants/identifiers';
import {
  CANT_BE_SENT_LATER,
  PLEASE_UPLOAD_ALL_FILES,
  PLEASE_WAIT,
  SEND_AGAIN,
  SEND_CHANGE_AGAIN,
} from '../../../constants/texts/common';
import {
  CONVEYANCE_APPLIED,
  Conveyance_DETAILS_NOT_UPDATED,
  NO_CONVEYANCE_FOUND,
  SAVING_CONVEYANCE,
  SUBMIT_CONVEYANCE,
  SUBMIT_Conveyance_HEAD,
  UPDATE_CONVEYANCE,
  UPDATE_Conveyance_HEAD,
  UPDATING_CONVEYANCE,
} from '../../../constants/texts/conveyance';
import { loadable } from '../../../core/loadable';
import { path } from '../../../core/path';
import { Id } from '../../../core/records';
import { isAboveZero, list, numberOrZero } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import {
  ClaimType,
  ConveyanceService,
  OwnConveyanceRow,
  PendingConveyance,
} from '../../../services/conveyance-service';
import { isEmptyTable, NextApprover } from '../../../shared/approvals/next-approver';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { choicesOf, withStored } from '../../../shared/fields/options';
import { Attachment } from '../../../shared/files/attachment';
import { FilePicture } from '../../../shared/files/file-picture';
import { SingleAttachment } from '../../../shared/files/single-attachment';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { APPLY_OR_VIEW, SegmentBar } from '../../../shared/frames/segment-bar';
import { PUSH_HEADING, RELOAD_APPROVALS } from '../claim-workflow';
import { placesOf, projectNames, tripCard } from '../trip-card';
import { addModel, claimForm, complaintAbout, entriesOf, isBetweenProjects } from './claim-form';
import { ClaimLookUps } from './claim-look-ups';
import { Fare, isAmountTyped } from './fare';

type Category = (typeof APPLY_OR_VIEW)[number]['value'];

/** An employee claims the cost of a trip, corrects a claim that has come back, or looks at the own claims. */
@Component({
  selector: 'page-conveyance',
  imports: [FORM_PARTS, CardList, FilePicture, SegmentBar, SingleAttachment],
  templateUrl: './conveyance.html',
})
export default class Conveyance implements OnInit {
  private readonly service = inject(ConveyanceService);
  private readonly screen = screenScope('Conveyance');
  protected readonly flow = saveFlow(this.screen);

  readonly category = input<Category | null>();
  /** The user's own pending claim, to be corrected and sent again. */
  readonly EditTransaction = input<PendingConveyance>();

  protected readonly segments = APPLY_OR_VIEW;
  /**
   * Starts from the category passed in, or from 'apply' without one, and is overwritten by show().
   * When the input changes later, its value wins again.
   */
  protected readonly categories = linkedSignal(() => this.category() ?? 'apply');
  /**
   * Has to stand above the look-ups and the form: fields are initialised from top to bottom, and
   * both take this same instance.
   */
  protected readonly fare = new Fare();
  /**
   * Built in a field initialiser because ClaimLookUps calls inject() itself, which needs an
   * injection context; created in an event handler, it would throw.
   */
  protected readonly lookUps = new ClaimLookUps(this.screen, this.fare);
  protected readonly ConveyanceFormGroup = claimForm(this.fare);
  protected readonly attachment = new Attachment({
    action: path`EmployeeConveyance/UploadConveyanceDocument`,
  });

  protected readonly viewData = loadable({
    fetch: () => this.service.getEmployeeConveyance(this.screen.user().EmployeeID),
    read: list<OwnConveyanceRow>,
    nothing: NO_CONVEYANCE_FOUND,
  });
  /**
   * A claim whose type placesOf does not know still shows its project names.
   */
  protected readonly card = (claim: OwnConveyanceRow): Cells => [
    ...tripCard(claim, placesOf(claim) ?? projectNames(claim)),
    { text: 'Audit Trail', tap: () => this.screen.open('ConveyanceAuditTrail', { approval: claim }) },
  ];

  private readonly type = entered(this.ConveyanceFormGroup.controls.ConveyanceType);
  private readonly mode = entered(this.ConveyanceFormGroup.controls.TransportMode);
  protected readonly showDropdown = computed(() => isBetweenProjects(this.type()));
  /**
   * Not just the opposite of showDropdown: before a type is chosen, both are false.
   */
  protected readonly showTextBox = computed(() => !!this.type() && !this.showDropdown());
  protected readonly isDisabled = computed(() => !isAmountTyped(this.mode()));
  private readonly extraKM = entered(this.fare.ExtraKM);
  /**
   * The same test as in complaintAbout, so '-4' asks for a remark and '0.0' does not.
   */
  protected readonly asksForRemark = computed(() => numberOrZero(this.extraKM()) !== 0);

  protected readonly types = [
    { label: 'Project To Project', value: ClaimType.projectToProject },
    { label: 'Other', value: ClaimType.other },
  ];
  private readonly projects = choicesOf(this.lookUps.projects, 'ProjectName', 'ID');
  protected readonly fromProjects = withStored(
    this.projects,
    this.EditTransaction,
    'FromProjectName',
    'FromProjectID',
  );
  protected readonly toProjects = withStored(
    this.projects,
    this.EditTransaction,
    'ToProjectName',
    'ToProjectID',
  );
  protected readonly TransportationMode = withStored(
    choicesOf(this.lookUps.modes, 'Name', 'ID'),
    this.EditTransaction,
    'TransportMode',
    'ModeID',
  );

  ngOnInit() {
    void this.lookUps.projects.load();
    void this.lookUps.modes.load();
    // The inputs are set by now, which they are not yet while the fields are initialised, so the
    // stored claim cannot be filled in any earlier.
    const stored = this.EditTransaction();
    if (stored) this.editTransactionDetails(stored);
    // The list opens by itself only after a claim.
    if (this.categories() === 'view') void this.viewData.loadQuietly();
  }

  protected show(category: Category) {
    this.categories.set(category);
    if (category === 'view') void this.viewData.load();
  }

  /**
   * Both pairs of places are cleared because addModel sends whichever of the four fields holds a
   * value; a project of the former type would otherwise go out with typed places.
   */
  protected onConveyanceTypeChanged() {
    const { FromProjectID, ToProjectID, FromProject, ToProject } = this.ConveyanceFormGroup.controls;
    for (const place of [FromProjectID, ToProjectID, FromProject, ToProject]) place.reset();
    // submitConveyance waits for this look-up unless its state is 'not asked', so the distance of
    // a former pair must not linger here.
    this.lookUps.distance.reset();
    this.fare.startOver();
  }

  /**
   * Reads both fields whichever of them changed. The mapped km drop to zero at once, and the
   * server is asked only when both ends are chosen.
   */
  protected onProjectChanged() {
    const { FromProjectID, ToProjectID } = this.ConveyanceFormGroup.getRawValue();
    this.lookUps.findDistance(FromProjectID, ToProjectID);
  }

  protected onTransportModeChanged(modeId: Id) {
    // The only choice that the server may not offer is the mode of the stored claim.
    const mode = withId(this.lookUps.modes.rows(), modeId) ?? this.EditTransaction();
    // The fare computes the amount anew from this rate: 12 km at 5 make 60. Where no rate is found
    // it is 0, and the amount then stays at zero until it is typed.
    this.fare.takeMode(modeId, numberOrZero(mode?.Rate));
  }

  protected readonly saveSubmitAlert = this.flow.action(() =>
    this.submitConveyance(SUBMIT_Conveyance_HEAD, SUBMIT_CONVEYANCE, () => {
      this.empty();
      this.screen.open('Conveyance', { category: 'view' });
    }),
  );

  /**
   * Differs from sending a new claim in its words and its ending: the list of pending claims is
   * told to load again and the screen closes, whereas a new claim empties the form and opens the
   * own list.
   */
  protected readonly saveUpdateAlert = this.flow.action(() =>
    this.submitConveyance(UPDATE_Conveyance_HEAD, UPDATE_CONVEYANCE, () => {
      this.screen.publish(RELOAD_APPROVALS);
      this.flow.close();
    }),
  );

  /** What was sent is over: the next claim begins with nothing of it. */
  private empty() {
    this.ConveyanceFormGroup.reset();
    this.lookUps.distance.reset();
    // Has to follow the form's reset, which leaves ExtraKM and Amount at null. This puts both back
    // to 0 and clears the km, the total and the rate as well.
    this.fare.fill({});
    this.attachment.set(undefined);
  }

  private editTransactionDetails(claim: PendingConveyance) {
    const { DocumentPath, DocumentName, DocumentContentType } = claim;
    const { VisitDate } = this.ConveyanceFormGroup.controls;
    // entriesOf leaves out ExtraKM and Amount; patchValue accepts that, where setValue would throw
    // over the missing controls.
    this.ConveyanceFormGroup.patchValue(entriesOf(claim));
    // A stored date can no longer be changed, while a missing one stays open to be entered. The
    // disabled control drops out of the form's value, so the date has to be read through
    // getRawValue.
    if (VisitDate.value) VisitDate.disable();
    // Takes the figures over without computing: 10 km and 2 extra at a rate of 4 keep a stored
    // amount of 50, though 12 times 4 is 48.
    this.fare.fill(claim);
    // An update sends the whole claim, and addModel writes null for the name, type and path of a
    // document that is not there. The stored one has to be set here to be kept.
    if (DocumentPath)
      this.attachment.set({ name: DocumentName ?? '', type: DocumentContentType, path: DocumentPath });
  }

  /** The approver is chosen before the claim is saved, and so for the transaction 0. */
  private async submitConveyance(heading: string, question: string, ending: () => void) {
    const { ProjectID, UserID } = this.screen.user();
    // addModel is given only a stored file, so one that is picked but not yet uploaded would be
    // missing from the claim.
    this.flow.check(this.attachment.state() !== 'picked', PLEASE_UPLOAD_ALL_FILES);
    // A stored claim has its km without having asked for them.
    if (this.lookUps.distance.state() !== 'not asked') await this.flow.need(this.lookUps.distance);
    await this.flow.ask(heading, question);
    // Read after the user has answered, so the entries tested are those in the form at that
    // moment. Without a complaint the empty array leaves both names undefined, and the check below
    // passes.
    const [complaint, field] = complaintAbout(this.ConveyanceFormGroup.getRawValue()) ?? [];
    // The selector names the field at fault: a missing amount leads to [formControlName=Amount].
    this.flow.check(!complaint, complaint, `[formControlName=${field}]`);
    const approver = await this.flow.chooseApprover({
      approvers: () => this.service.getConveyanceApprovers(0, ProjectID, Conveyance_ENTITY_ID, UserID),
      nobody: isEmptyTable,
      onlyNobody: 'stop',
    });
    // From here on the claim is stored, so a failure further down concerns the hand-over to the
    // approver and not the save.
    const claimId = Number(await this.save());
    // A claim that is closed opens again only to be read, unless it came back to be corrected.
    await this.flow.afterSave(
      async () => {
        // Awaited before the ending: if it fails, the form is not emptied and the screen does not
        // close as though all were done.
        await this.changeConveyanceApproval(claimId, approver);
        ending();
      },
      this.EditTransaction() ? undefined : CANT_BE_SENT_LATER,
    );
  }

  /** Answers the claim's identifier. */
  private save() {
    const stored = this.EditTransaction();
    const claim = addModel(
      this.ConveyanceFormGroup.getRawValue(),
      this.fare,
      this.attachment.stored(),
      this.screen.user(),
    );
    if (!stored) {
      return this.flow.send(SAVING_CONVEYANCE, () => this.service.AddConveyance(claim), {
        isDone: isAboveZero,
        refused: this.screen.longToast,
        unanswered: SEND_AGAIN,
      });
    }
    const ID = Number(stored.ProgramRowID);
    // ID comes after the spread so that it replaces the 0 that addModel writes for a new claim;
    // without it the update would not say which claim it changes.
    return this.flow.send(UPDATING_CONVEYANCE, () => this.service.UpdateConveyance({ ...claim, ID }), {
      isDone: isAboveZero,
      refused: () => this.screen.toast(Conveyance_DETAILS_NOT_UPDATED),
      unanswered: SEND_CHANGE_AGAIN,
    });
  }

  /**
   * Runs after both kinds of save, with the identifier that the save answered and the approver
   * chosen before it.
   */
  private async changeConveyanceApproval(claimId: number, approver: NextApprover) {
    const { ProjectID, UserID } = this.screen.user();
    await this.flow.send(PLEASE_WAIT, () =>
      this.service.updateConveyanceApprover(
        claimId,
        ProjectID,
        Conveyance_ENTITY_ID,
        APPORVAL_STATUSID,
        null,
        UserID,
        approver.UserID,
      ),
    );
    // Follows the awaited call, so that nobody is summoned to a claim before the server has been
    // told whose turn it is.
    this.flow.notify(
      approver,
      'has filled Conveyance. Conveyance is waiting for your approval',
      PUSH_HEADING,
    );
    this.screen.toast(CONVEYANCE_APPLIED);
  }
}
