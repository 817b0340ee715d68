/*
 * Turns a form into one row of a labour slip and publishes that row under ROW_TOPIC. The controls
 * hold ids and option objects, whereas a row holds whole records, names and texts: editDetails
 * translates from row to form, row() back again. In between, the entered values feed computed
 * signals for the man-hours, which addDetail checks before it hands the row over. What differs
 * between the two editors comes from the injected settings, so the subclasses need hardly any
 * code.
 */
import { computed, Directive, inject, InjectionToken, input, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { LOADINGDLSTRANSACTIONFORM } from '../../../constants/texts/common';
import { NO_HOURS } from '../../../constants/texts/labour-slips';
import { Flag, Id } from '../../../core/records';
import { isOne } from '../../../core/reply';
import { ADDED_ROW, STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import { PartyRow } from '../../../services/mris-service';
import { decimalNumber, requiredControl, untypedControl } from '../../../shared/fields/controls';
import { choicesOf, labelOf, withStored } from '../../../shared/fields/options';
import { suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { LabourSlipDetailRow, ROW_TOPIC } from '../detail-row';
import { lunchBreakOf, LunchBreakOption, manHoursText, manMinutes } from '../man-hours';
import { Parties } from '../parties';
import { chosenOf, RowLookUps } from './row-look-ups';

/** What the two generations of the editor do differently. */
export interface RowEditorSettings {
  screen: 'DLSDetailForm' | 'DLSDetailFormNew';
  /**
   * Both editors include 59 here: manMinutes counts an end of 23:59 as midnight, and no other
   * minute gives that.
   */
  minutes: number[];
  lunchHours: LunchBreakOption[];
  parties: Parties;
  /** What keeps "Add Detail" disabled for the number of labourers, and what is said of it while it is typed. */
  numberRules: ValidatorFn[];
  numberNotice?: (typed: string) => string | undefined;
  /** Why "Add Detail" refuses the number. */
  numberComplaint?: (number: string, isTyped: boolean) => string | undefined;
}

/**
 * Each editor component provides it through a factory, because building the parties calls
 * inject(). Every opened editor thus gets a settings object of its own.
 */
export const ROW_EDITOR = new InjectionToken<RowEditorSettings>('row editor');
export const ROW_EDITOR_PARTS = [FORM_PARTS, IonCheckbox] as const;

/** Builds or changes one row of a labour slip, and hands it to the form. */
@Directive()
export abstract class RowEditor implements OnInit {
  /**
   * Fields are initialised from top to bottom, and the screen scope, the validators, the lunch
   * choices and the party suggestions below read the settings, so this one must stay first.
   */
  protected readonly settings = inject(ROW_EDITOR);
  protected readonly screen = screenScope(this.settings.screen);
  protected readonly flow = saveFlow(this.screen);

  /** The fields of the slip. */
  readonly DLSData = input.required<{ project: { value: Id | null } }>();
  /**
   * Undefined for a new row. Its presence decides whether ngOnInit fills the form and which
   * RowState row() gives.
   */
  readonly EditDLSData = input<LabourSlipDetailRow | undefined>();
  readonly dataIndex = input<number | undefined>();

  /**
   * Labour type, location, activity and unit are held as ids, lunchTime as the whole option,
   * debitTo as a text with the party's row if there is one. Controls that share their name with a
   * field of the row are copied by spreading in both directions, so renaming one breaks loading
   * and handing back alike.
   */
  protected readonly DLSDetailFormGroup = new FormGroup({
    labourType: requiredControl<number>(),
    numOfLabours: new FormControl<string | number | null>(null, [
      Validators.required,
      ...this.settings.numberRules,
    ]),
    startTime: untypedControl(Validators.required),
    endTime: untypedControl(Validators.required),
    lunchTime: requiredControl<LunchBreakOption>(),
    location: requiredControl<number>(),
    acitivityCategory: requiredControl<number>(),
    acitivityCategoryRemarks: untypedControl(Validators.required),
    quantity: new FormControl<string | number | null>(null, decimalNumber),
    unit: new FormControl<number | null>(null),
    debitTo: suggestControl<Pick<PartyRow, 'ID'>>(),
    debitToRemarks: untypedControl(),
    IsLumSumWork: new FormControl<Flag | null>(null),
  });
  protected readonly fields = this.DLSDetailFormGroup.controls;
  private readonly values = entered(this.DLSDetailFormGroup);
  protected readonly lookUps = new RowLookUps();
  protected readonly isCopy = signal(false);

  /**
   * ownType is a field further down, still undefined while this object is built; the arrow
   * function puts off reading it. Activities and units can take the edited row itself, since it
   * carries their name and id side by side.
   */
  protected readonly choices = {
    labourTypes: withStored(
      choicesOf(this.lookUps.labourTypes, 'CategoryFullName', 'ID'),
      () => this.ownType(),
      'CategoryFullName',
      'ID',
    ),
    lunchHours: this.settings.lunchHours.map((lunch) => ({ label: `${lunch.Value} hours`, value: lunch })),
    locations: withStored(
      choicesOf(this.lookUps.locations, 'LocationName', 'ID'),
      () => this.EditDLSData()?.location,
      'LocationName',
      'ID',
    ),
    activities: withStored(
      choicesOf(this.lookUps.activityCategories, 'ItemCategoryName', 'ID'),
      this.EditDLSData,
      'activityName',
      'acitivityCategory',
    ),
    units: withStored(
      choicesOf(this.lookUps.UOMS, 'UOMShortName', 'ID'),
      this.EditDLSData,
      'unitName',
      'unit',
    ),
  };
  protected readonly getPartyName = suggestions(this.settings.parties.listed, 'PartyName', {
    limit: Infinity,
  });

  /** A stored row has its type's name in another field than the list. */
  private readonly ownType = computed(() => {
    const own = this.EditDLSData()?.labourType;
    // A record without LabourCategoryFullName keeps its CategoryFullName, the field by which the
    // list is labelled.
    return own && { ...own, CategoryFullName: own.LabourCategoryFullName ?? own.CategoryFullName };
  });
  /**
   * Eight labourers from 08:00 to 17:00 with a break of 60 minutes give (540 - 60) * 8 = 3840,
   * which workingHours shows as "64:00".
   */
  private readonly totalMinutes = computed(() => manMinutes(this.values()));
  protected readonly workingHours = computed(() => {
    const minutes = this.totalMinutes();
    return minutes === undefined ? null : manHoursText(minutes);
  });
  /**
   * An empty field arrives as '', for which DLSDetailForm has no notice, while "00" gets one.
   * DLSDetailFormNew sets no numberNotice, so the result there is undefined.
   */
  protected readonly numberNotice = computed(() =>
    this.settings.numberNotice?.(String(this.values().numOfLabours ?? '')),
  );
  protected readonly isLumpSum = computed(() => isOne(this.values().IsLumSumWork));

  /**
   * The inputs can be read from here on; in a field initialiser the required DLSData would throw.
   * The stored row goes into the form before the look-ups have arrived.
   */
  ngOnInit() {
    const row = this.EditDLSData();
    if (row) this.editDetails(row);
    const projectId = this.DLSData().project.value ?? 0;
    void this.screen.overlays.whileLoading(LOADINGDLSTRANSACTIONFORM, this.lookUps.load(projectId));
    // Does nothing for DLSDetailFormNew: cachedParties has no load and starts fetching as soon as
    // the settings are created.
    void this.settings.parties.load?.(projectId);
  }

  protected readonly addDetail = this.flow.action(() => {
    const { value, dirty } = this.fields.numOfLabours;
    // An empty number becomes the text "null", which is not above 0 and so draws the same
    // complaint as 0 in DLSDetailFormNew. Its limit of two digits holds only for a number the user
    // has changed: a stored 120 passes untouched.
    const complaint = this.settings.numberComplaint?.(String(value), dirty);
    this.flow.check(!complaint, complaint);
    // Missing figures count as 0 here. From 08:00 to 09:00 with a break of 60 minutes also gives 0
    // and fails.
    this.flow.check((this.totalMinutes() ?? 0) > 0, NO_HOURS);
    this.flow.handBack(ROW_TOPIC, this.row());
  });

  /** Whatever was opened for a change goes back as a stored row, also one that the server has never seen. */
  protected row(): LabourSlipDetailRow {
    const edited = this.EditDLSData();
    // These four have another shape in the row than in the form and are set one by one below; the
    // rest goes over as entered. A party field that the user has emptied gives '', one never
    // touched gives null.
    const { labourType, lunchTime, location, debitTo, ...asEntered } = this.values();
    return {
      ...asEntered,
      detailID: edited?.detailID ?? null,
      ID: edited?.ID ?? null,
      index: this.dataIndex() ?? null,
      labourType: chosenOf(this.lookUps.labourTypes.rows(), labourType, edited?.labourType),
      lunchTime: lunchTime?.Value ?? null,
      workingHours: this.workingHours(),
      location: chosenOf(this.lookUps.locations.rows(), location, edited?.location),
      activityName: labelOf(this.choices.activities.rows(), asEntered.acitivityCategory),
      unitName: labelOf(this.choices.units.rows(), asEntered.unit),
      debitTo: debitTo?.text ?? (this.fields.debitTo.dirty ? '' : null),
      debitToID: debitTo?.row?.ID ?? null,
      RowState: edited ? STORED_ROW : ADDED_ROW,
    };
  }

  private editDetails({
    labourType,
    lunchTime,
    location,
    debitTo,
    debitToID,
    ...asStored
  }: LabourSlipDetailRow) {
    // Without an ID the party is a mere text, and its row stays undefined.
    const party = debitToID ? { ID: debitToID } : undefined;
    // patchValue skips the stored fields that have no control and leaves the controls pristine, on
    // which the dirty checks in addDetail and row() rely. A break that is not among the options,
    // such as "1.15" where they say "1:15", becomes null, so the required rule asks for a new
    // choice. An ID of 0 becomes null for the same reason.
    this.DLSDetailFormGroup.patchValue({
      ...asStored,
      labourType: labourType?.ID || null,
      lunchTime: lunchBreakOf(lunchTime, this.settings.lunchHours) ?? null,
      location: location?.ID || null,
      debitTo: debitTo || party ? { text: debitTo ?? '', row: party } : null,
    });
  }
}
