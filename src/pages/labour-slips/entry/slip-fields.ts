/*
 * Holds the state of one labour slip while it is entered or edited, and turns it into the record
 * that is posted. The owner calls either `begin` for a new slip or `editTransactionDetails` for a
 * stored one. From then on changes of project and party drive the requests, and what arrives is
 * written back into the same controls and row list. Computed values follow the form through
 * `values`. Late answers must not overrule the user, so several steps look at whether a field is
 * still pristine before they fill it.
 */
import { computed, effect, inject, Signal, signal, untracked } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { distinctUntilChanged } from 'rxjs';
import { DLS_ENTITY_ID } from '../../../constants/identifiers';
import { momentOf, today } from '../../../core/dates';
import { allOf, loadable } from '../../../core/loadable';
import { Flag, Id, UserContext } from '../../../core/records';
import { isOne, isZero, list, sameId, table, tableIfAny } from '../../../core/reply';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import {
  DPRManpowerRow,
  LabourSlipRecord,
  SlipRangeRow,
  StoredSlip,
  StoredSlipDetailRow,
} from '../../../services/labour-slip-records';
import { PartyRow } from '../../../services/mris-service';
import { dateText } from '../../../shared/cards/format';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { anyText, suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { entered, fillForm } from '../../../shared/forms/entered';
import { rowList } from '../../../shared/forms/row-list';
import { ProjectChoice } from '../../../shared/projects/project-choice';
import { createSlipDetailsModel, fromStored, LabourSlipDetailRow } from '../detail-row';
import { calculateTotalWorkingMinutes, withPoint } from '../man-hours';
import { storedRows } from '../stored-slip';
import { SLIP_FORM } from './slip-form-settings';

/** What the form holds of a slip: its fields and rows, the lists behind them, and the record that is made of them. */
export class SlipFields {
  private readonly service = inject(DepartmentalLabourService);
  /**
   * Has to stand above the form group, whose slip number takes its extra validators from here.
   */
  private readonly settings = inject(SLIP_FORM);

  /**
   * Handed to `momentOf` together with the chosen day when a new slip is posted. It is taken once,
   * so sending the slip again gives the same moment.
   */
  private readonly openedAt = new Date();
  readonly DLSFormGroup = new FormGroup({
    project: requiredControl<number>(),
    slipRange: requiredControl<SlipRangeRow>(),
    slipNumber: new FormControl<Id | null>(null, [Validators.required, ...this.settings.slipNumberRules]),
    slipDate: requiredControl<string>(today()),
    newParty: new FormControl<Flag>(false, { nonNullable: true }),
    partyName: suggestControl<PartyRow>(Validators.required),
    reason: untypedControl(),
  });
  readonly fields = this.DLSFormGroup.controls;
  private readonly values = entered(this.DLSFormGroup);
  readonly project = new ProjectChoice({ ...this.settings.projects, control: this.fields.project });
  readonly removeNewParty = signal(false);

  readonly slipRange = loadable({
    fetch: (projectId: Id) => this.service.getDLSSlipRange(projectId),
    read: tableIfAny<SlipRangeRow>,
  });
  readonly rangesOfNumber = loadable({
    fetch: ({ ProjectID, SlipNo }: StoredSlip) =>
      this.service.getDPRSlipRangeByProjectIDSlipNumber(ProjectID, SlipNo),
    read: list<SlipRangeRow>,
    failureToast: false,
  });
  readonly manpower = loadable({
    fetch: (projectId: Id, day: string, partyId: Id) =>
      this.service.getDPRManpowerByPartyID(projectId, day, partyId),
    read: table<DPRManpowerRow>,
    failureToast: false,
  });
  readonly storedRows = loadable({
    fetch: (slipId: Id) => this.service.getDLSApprovalDetail(slipId),
    read: storedRows,
    // The rows also carry the remark and the new party flag, so their arrival changes form fields
    // as well as the list.
    arrived: (rows) => this.fillRows(rows),
    failureToast: false,
  });
  /** What is fetched for the project, and may have failed. */
  readonly ofProject = allOf(this.slipRange, this.settings.parties.listed, this.manpower);
  readonly detailsList = rowList<LabourSlipDetailRow>(this.storedRows);

  /**
   * `valid` is no signal. Reading `values` first makes this computed run again whenever the form
   * changes.
   */
  readonly isValid = computed(() => this.values() && this.DLSFormGroup.valid);
  readonly isNewParty = computed(() => isOne(this.values().newParty));
  readonly ranges = this.slipRange.part((rows) =>
    rows.map((row) => ({ label: row.Range ?? '', value: row })),
  );
  /**
   * Where several ranges come back for one number, the last one is shown.
   */
  readonly storedRange = computed(() => this.rangesOfNumber.rows().at(-1)?.Range);
  private readonly party = computed(() => this.values().partyName?.row);
  /**
   * Without a picked party this is null in one variant and 0 in the other. Only null keeps
   * `getDPRManpowerCount` from asking the server.
   */
  private readonly partyId = computed(() => this.party()?.ID ?? this.settings.noParty);
  /** Whose people were last asked for. */
  private readonly countedParty = signal<Id | null>(null);
  /**
   * Shows figures only while the present party is the one last asked for, so the numbers of a
   * former party do not stand beside a new name.
   */
  readonly counts = computed(() => {
    const row = this.partyId() === this.countedParty() ? this.manpower.rows().at(0) : undefined;
    // Tells "not known" from "none": without a row the count is undefined, and a row whose Skilled
    // is null gives 0.
    const count = (name: keyof DPRManpowerRow) => row && (row[name] ?? 0);
    return [
      { label: 'DPR Count :', count: count('TotalManpower') },
      { label: 'Skilled :', count: count('Skilled') },
      { label: 'UnSkilled :', count: count('UnSkilled') },
      { label: 'Mat :', count: count('Mat') },
    ];
  });

  private readonly listedParties = suggestions(this.settings.parties.listed, 'PartyName', {
    unpicked: 'stands',
  });
  /**
   * With "New Party" ticked any text will do; otherwise the name is matched against the listed
   * parties.
   */
  readonly getPartyName = computed(() => (this.isNewParty() ? anyText : this.listedParties));

  constructor(private readonly edited: Signal<StoredSlip | undefined>) {
    // Only ever takes the mark away. It is set in `fillParty`, once a stored slip's party has been
    // found.
    this.fields.partyName.valueChanges.subscribe((party) => {
      if (this.settings.offersNewPartyAgain(party?.text ?? '')) this.removeNewParty.set(false);
    });
    // The party of a stored slip is found once the list of parties is there, which may be after the form.
    effect(() => {
      const party = this.settings.parties.listed.rows().find(({ ID }) => sameId(ID, edited()?.PartyID));
      // Unticking "New Party" runs this again, so the listed party can still be filled in then.
      // `untracked` keeps the fields that `fillParty` looks at from becoming triggers.
      if (party && !this.isNewParty()) untracked(() => this.fillParty(party));
    });
    // Also where a name was half typed over and is taken back: project or day may have changed meanwhile.
    effect(() => {
      // Runs when the picked row changes. Project and day are read untracked, so changing one of
      // them alone asks for nothing from here.
      if (this.party()) untracked(() => this.getDPRManpowerCount());
    });
  }

  /** Starts a new slip, which follows its project: the one that is chosen for the user, too. Each has its locations. */
  begin() {
    const { project, slipRange, partyName } = this.fields;
    const { parties } = this.settings;
    this.project.fetches(this.slipRange);
    let former: number | null = null;
    // Setting the same project again must not clear the range and the locations, hence
    // `distinctUntilChanged`.
    project.valueChanges.pipe(distinctUntilChanged()).subscribe((projectId) => {
      if (!projectId) return;
      slipRange.reset();
      // A location belongs to its project, so the rows stay but lose theirs. SlipForm refuses to
      // save until each has one again.
      this.detailsList.update((rows) => rows.map((row) => ({ ...row, location: undefined })));
      // What was typed before the first project was there belongs to no other.
      if (former && parties.load) partyName.reset();
      // Set only after the test above: going from no project to project 5 keeps the typed party,
      // going on from 5 to 7 clears it where parties are loaded by project.
      former = projectId;
      void parties.load?.(projectId);
    });
  }

  /** A stored slip keeps its project, range, number and day. Its remark can be changed once it has arrived. */
  editTransactionDetails(slip: StoredSlip) {
    const { project, slipRange, slipNumber, slipDate, reason } = this.fields;
    fillForm(this.DLSFormGroup, {
      project: slip.ProjectID,
      slipRange: null, // shown as `storedRange`
      slipNumber: slip.SlipNo,
      slipDate: dateText(slip.TransactionDate, "yyyy-MM-dd'T'HH:mm:ssZZZZZ") || null,
      partyName: slip.PartyName ? { text: slip.PartyName } : null,
      newParty: isZero(slip.PartyID),
      reason: null, // fillRows fills it
    });
    // Angular leaves disabled controls out of a group's validity, so the required but empty range
    // does not make a stored slip invalid. The remark is enabled again in `fillRows`.
    for (const field of [project, slipRange, slipNumber, slipDate, reason]) field.disable();
    void this.rangesOfNumber.load(slip);
    void this.settings.parties.load?.(slip.ProjectID);
    void this.storedRows.load(slip.ProgramRowID);
    // A new party has no listed row, so the effect in the constructor would not ask for its
    // counts.
    if (this.isNewParty()) this.getDPRManpowerCount();
  }

  tickNewParty(isTicked: boolean) {
    const { newParty, partyName } = this.fields;
    // `setValue` does not make a control dirty. Without this mark, stored rows that arrive later
    // would overwrite the user's tick.
    newParty.markAsDirty();
    newParty.setValue(isTicked);
    // The name of a new party is no listed one's, though it may read the same.
    if (isTicked && partyName.value?.row) partyName.setValue({ text: partyName.value.text });
  }

  getDPRManpowerCount() {
    const { project, slipDate } = this.values();
    const partyId = this.partyId();
    // Noted even where nothing can be asked, so that `counts` compares with the latest attempt.
    this.countedParty.set(partyId);
    if (!project || !slipDate || partyId === null) return this.manpower.reset();
    // The day may carry a time and a zone: "2026-01-15T00:00:00+05:30" is asked for as
    // "2026-01-15".
    void this.manpower.load(project, slipDate.slice(0, 10), partyId);
  }

  /** With every added row, the cards go over to the server's way of writing hours. */
  putRow(row: LabourSlipDetailRow) {
    this.detailsList.put(row, row.index);
    // A row with an index was edited in place; index 0 counts as one, which is why the test is
    // against null.
    if (row.index != null) return;
    this.detailsList.update((rows) =>
      rows.map((each) => ({ ...each, workingHours: withPoint(each.workingHours) })),
    );
  }

  /**
   * Makes the posted record from the form as it stands, and changes nothing. A project must have
   * been chosen. A new slip goes out with ID 0. Without a picked party, a stored slip posts party
   * 0 and a new one posts `noParty`. The given state is written to both StateID and
   * ApprovalStatusID.
   */
  createSlipModel(state: number, { CompanyID, UserID }: UserContext): LabourSlipRecord {
    const edited = this.edited();
    const form = this.values();
    const { document, noParty, postedDocument } = this.settings;
    return {
      ID: edited?.ProgramRowID ?? 0,
      CompanyID,
      ProjectID: form.project!,
      LocationID: 1,
      FinancialYearID: 22,
      DDLSlipCode: null,
      Remarks: form.reason,
      SlipDate: edited ? form.slipDate : momentOf(form.slipDate!, this.openedAt),
      SlipNumber: form.slipNumber,
      PartyID: form.partyName?.row?.ID ?? (edited ? 0 : noParty),
      IsNewParty: form.newParty,
      StateID: state,
      EntityID: DLS_ENTITY_ID,
      DPRSlipIssueID: form.slipRange?.ID ?? 0,
      ...(this.isNewParty() && { NewParty: form.partyName?.text }),
      ...postedDocument(document.stored(), edited),
      DocumentContent: 0,
      ApprovalStatusID: state,
      UserId: UserID,
      IsDisapproved: 0,
      TotalMins: calculateTotalWorkingMinutes(this.detailsList()),
      LabourSlipDetails: this.detailsList.posted().map((row) => createSlipDetailsModel(row, UserID)),
    };
  }

  /** Each row also tells two things of the slip itself. */
  private fillRows(rows: StoredSlipDetailRow[] = []) {
    const { newParty, partyName, reason } = this.fields;
    this.detailsList.set(rows.map(fromStored));
    // `reset` leaves the remark pristine, and an answer without rows empties it. It is opened for
    // typing in either case.
    reason.reset(rows[0]?.Remarks);
    reason.enable();
    if (!rows.length) return;
    // One touched field is enough to keep the user's choice. A flag that is null in the row leaves
    // the form's value standing.
    if (newParty.pristine && partyName.pristine) newParty.setValue(rows[0].IsNewParty ?? newParty.value);
  }

  private fillParty(party: PartyRow) {
    const { partyName } = this.fields;
    // The list may arrive after the user has typed a name or a row has been set; both are kept.
    if (partyName.dirty || partyName.value?.row) return;
    partyName.setValue({ text: party.PartyName ?? '', row: party });
    // Has to follow `setValue`, whose subscriber runs at once and may set the mark to false for a
    // name of one or two letters.
    this.removeNewParty.set(true);
  }
}
