/*
 * Runs the entry page of a log book, from the first fetch to saving and sending for approval. A
 * new log book fetches the operators at once; an edited one is fetched first, fills the form and
 * only then asks for the operators. The form, the machine choice and the project choice share the
 * same fields, so a change in one reaches the others. The save actions run as a chain of awaited
 * steps: check the rows, ask the user, choose an approver where one is needed, save, then publish
 * events and close the page.
 */
import { Component, computed, inject, input, OnInit, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { APPORVAL_STATUSID, DRAFT_STATUSID, Logbook_ENTITY_ID } from '../../../constants/identifiers';
import { PLEASE_WAIT, SEND_ADDITIONS_AGAIN } from '../../../constants/texts/common';
import {
  CLOSING_LESS_THAN_OPENING,
  FILL_ALL_FIELDS,
  LOG_BOOK_UNANSWERED,
  LOADING_TRANSACTION,
  OPERATOR_LOG_UPDATED_SUCCESSFULLY,
  SAVING_OPERATOR_LOG_BOOK,
  SUBMIT_LOG_BOOK,
  UPDATING_OPERATOR_LOG_BOOK,
} from '../../../constants/texts/log-books';
import { loadable } from '../../../core/loadable';
import { isAboveZero, rowsIfAny, sameId } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { LogBookReference, OperatorRow } from '../../../services/log-book-records';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { fillUnlessChanged, suggestions } from '../../../shared/fields/suggestions';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { ownIfListed, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { LOG_BOOK_PAGE, LogBook, MINUTES, readLogBook } from '../log-book';
import { LUNCH_BREAKS } from './idle-time';
import { LogBookForm } from './log-book-form';
import { LogBookSections } from './log-book-sections';
import { MachineChoice } from './machine-choice';
import { operatorLogModel } from './operator-log-model';

/** Where an operator writes down one machine's day, and keeps it as a draft or sends it for approval. */
@Component({
  selector: 'page-OperatorLogBook',
  imports: [FORM_PARTS, IonCheckbox, LoadNotice, LogBookSections, ProjectSelect],
  templateUrl: './operator-log-book.html',
})
export default class OperatorLogBook implements OnInit {
  private readonly service = inject(PlantMachineryService);
  private readonly commonService = inject(CommonService);
  protected readonly screen = screenScope('OperatorLogBook');
  protected readonly flow = saveFlow(this.screen);

  /** A log book of the user's own, to be edited. */
  readonly LogBook = input<LogBookReference | undefined>();

  protected readonly minutes = MINUTES;
  protected readonly lunchChoices = LUNCH_BREAKS.map((value) => ({ label: `${value.Value} hours`, value }));
  protected readonly stored = loadable({
    fetch: (logBookId: number) => this.service.getOperatorLogBookByID(logBookId),
    read: readLogBook,
    // A reply without a header reads as undefined, and then the form is left as it is.
    arrived: (logBook) => logBook && this.edit(logBook),
  });
  /**
   * The order of these fields matters: the form takes the stored log book, the machine choice
   * takes the form, and the project choice takes a field of the form.
   */
  protected readonly form = new LogBookForm(this.screen, this.stored);
  protected readonly machine = new MachineChoice(this.screen, this.form);
  protected readonly project = new ProjectChoice({
    source: projectsOfPage(LOG_BOOK_PAGE),
    // Only a new log book gets a project chosen for the user; with an edited one none is put
    // forward.
    first: (...projects) => (this.LogBook() ? undefined : ownIfListed(...projects)),
    control: this.form.fields.project,
  });
  protected readonly operators = loadable({
    fetch: () => this.service.getOperators(),
    read: rowsIfAny<OperatorRow>,
    arrived: (listed = []) => {
      // For an edited log book the header is already there, because edit() starts this fetch. A
      // new one has no header, so there is no identifier to look for.
      const dayShift = withId(listed, this.stored.value()?.header.OperatorID);
      fillUnlessChanged(this.form.fields.operator, dayShift?.ID, dayShift?.EmployeeName);
    },
  });

  protected readonly day = entered(this.form.logBookGroup);
  private readonly sections = viewChild.required(LogBookSections);
  private readonly status = toSignal(this.form.logBookGroup.statusChanges);
  /**
   * The signal is undefined until the form first reports a status, and a disabled form reports
   * DISABLED, so in both cases the day counts as incomplete.
   */
  protected readonly isComplete = computed(() => this.status() === 'VALID');
  /** It has been submitted before, and can no longer become a draft. */
  protected readonly isUnderWay = computed(() => {
    const header = this.stored.value()?.header;
    // Without a header this is false, so a new log book, or one still being fetched, is treated as
    // one that can be a draft.
    return !!header && !sameId(header.StateID, DRAFT_STATUSID);
  });
  protected readonly getOperatorName = suggestions(this.operators, 'EmployeeName', {
    limit: Infinity,
  });

  ngOnInit() {
    const edited = this.LogBook();
    void this.machine.equipmentCategories.load();
    if (!edited) return void this.operators.loadUnder({ text: LOADING_TRANSACTION, ms: 4000 });
    // Until the log book has arrived, nothing can be typed that it would overwrite, nor an empty one saved.
    this.form.logBookGroup.disable();
    void this.stored.load(edited.ProgramRowID);
  }

  /**
   * The results of these steps are not looked at, so a step can hold back the later ones only by
   * throwing. The rows are checked before the question, so the user is not asked about a log book
   * that would be refused.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    await this.checkRows();
    await this.flow.ask('Submit LogBook', SUBMIT_LOG_BOOK, 'OK');
    await this.sendForApproval();
  });

  protected readonly saveDraftAlert = this.flow.action(async () => {
    await this.checkRows();
    await this.flow.ask('Draft Logbook', 'Are you sure to Draft Save Operator Logbook?');
    await this.save(DRAFT_STATUSID);
    this.screen.toast(
      this.LogBook() ? OPERATOR_LOG_UPDATED_SUCCESSFULLY : 'Operator Log Book Draft saved Successfully',
    );
    // The list of log books listens for this: it fetches again and shows the drafts, where the log
    // book just saved is found.
    this.screen.publish('LoadLogBooks');
    this.flow.close();
  });

  protected readonly saveUpdateAlert = this.flow.action(async () => {
    await this.flow.ask('Update LogBook', UPDATING_OPERATOR_LOG_BOOK);
    await this.sendForApproval();
  });

  /**
   * Runs when the stored log book has arrived. The operators come last, since their arrival looks
   * up the OperatorID of its header.
   */
  private edit(logBook: LogBook) {
    this.form.fill(logBook);
    this.machine.keep(logBook.header);
    void this.operators.loadUnder({ text: LOADING_TRANSACTION, ms: 3000 });
  }

  /** A machine that was not on the site on a day that was just chosen is let go, and its meters with it. */
  private async needMachine() {
    // The order counts: the arrival of the machines may reset the chosen one, so completeness is
    // judged only after it. The opening readings are waited for last, because they belong to the
    // machine that remained.
    await this.flow.need(this.machine.equipment);
    this.flow.check(this.isComplete(), FILL_ALL_FIELDS);
    await this.flow.need(this.machine.openings);
  }

  private async checkRows() {
    // An edited log book skips this, as it brings its machine and readings along and neither list
    // need have been fetched.
    if (!this.LogBook()) await this.needMachine();
    // With no work done, neither closings nor work rows are asked for; the model then posts each
    // opening as the closing and leaves the work out.
    if (this.day().workDone) return;
    // Unfolds the meters before the check fails, so that the rows the message is about are in
    // view.
    if (this.form.lacksClosing()) this.sections().showMeterDetails.set(true);
    this.flow.check(!this.form.lacksClosing(), CLOSING_LESS_THAN_OPENING, '.readings');
    this.flow.check(this.form.shownWork().length, 'Single entry of WORK data must needed.', '.work');
  }

  private async sendForApproval() {
    const projectId = this.day().project!;
    const { UserID } = this.screen.user();
    // The approver is chosen before anything is saved, so if the choice is broken off by a throw,
    // no log book has been posted yet.
    const approver = await this.flow.chooseApprover({
      approvers: () => this.commonService.getNextApprovers(0, projectId, Logbook_ENTITY_ID, UserID),
      onlyNobody: 'stop',
    });
    const id = await this.save(APPORVAL_STATUSID);
    // Holds on to the identifier that was just saved, so calling it again concerns the same log
    // book and does not save another one.
    const changeStatus = () =>
      this.commonService.changeApprover(
        id,
        projectId,
        Logbook_ENTITY_ID,
        APPORVAL_STATUSID,
        null,
        UserID,
        approver.UserID,
      );

    // The log book is stored by now, and only the approver is still to be set. The toast, the
    // events and the closing wait for that reply, so a send that throws leaves the page open.
    await this.flow.afterSave(async () => {
      await this.flow.send('Approving Logbook... Please wait', changeStatus, { isDone: isAboveZero });
      this.screen.toast('Logbook Added Successfully');
      this.screen.publish('loadDLSApprovals');
      this.screen.publish('LoadDLSbyProject', projectId);
      this.screen.publish('LoadLogBooks');
      this.flow.close();
    });
  }

  /** Gives the log book's identifier. */
  private async save(ApprovalStates: number): Promise<number> {
    const edited = this.LogBook();
    // The day may have been taken since it was chosen, also by this log book, where its first answer got lost. Where
    // that can't be told, the server has the last word.
    await this.screen.overlays.whileNeeded(PLEASE_WAIT, this.machine.duplicate.repeat());
    const model = operatorLogModel(this.form, {
      ApprovalStates,
      UserID: this.screen.user().UserID,
      edited,
      headerId: this.stored.value()?.header.ID,
    });
    // Stands after the repeated question about duplicates, because a complaint refuses the date
    // and must stop the post. The check before the user's question could not know of it yet.
    this.flow.check(this.isComplete(), FILL_ALL_FIELDS);
    const waiting = edited ? UPDATING_OPERATOR_LOG_BOOK : SAVING_OPERATOR_LOG_BOOK;
    const post = () =>
      edited ? this.service.updateOperatorLogBook(model) : this.service.insertOperatorLogBook(model);
    const unanswered = edited ? SEND_ADDITIONS_AGAIN : LOG_BOOK_UNANSWERED;
    // Only a reply above zero counts as done: 57 becomes the identifier that is returned, while 0
    // does not pass.
    return Number(await this.flow.send(waiting, post, { isDone: isAboveZero, unanswered }));
  }
}
