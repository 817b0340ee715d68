/*
 * Edits a single breakdown or maintenance period and gives the finished row back under the topic
 * addBreakDownLogBook, which LogBookForm listens to. An opened row is copied into the form first,
 * then the lists are loaded. The chosen type decides which reasons are loaded and whether the RM
 * type can be changed. `times` owns the two time controls and counts the hours; on saving, its
 * results and the form's values are laid over the opened row.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LOADING_TRANSACTION } from '../../../constants/texts/log-books';
import { loadable, Loaded } from '../../../core/loadable';
import { rowsIfAny, sameId, table } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import {
  BreakdownReasonRow,
  EquipmentSubPartRow,
  LogBookBreakdownRow,
  ReadingTypeRow,
  RMTypeRow,
} from '../../../services/log-book-records';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { FieldValue } from '../../../shared/cards/format';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { choicesOf, labelOf, optionsOf, withStored } from '../../../shared/fields/options';
import { entered, fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { RowTimeFields } from './row-time-fields';
import { LogBookDay, RowTimes, stateAfterEditing } from './row-times';

/**
 * A text, like the values of the list below: changeType compares it strictly with what the type
 * control holds.
 */
const BREAKDOWN = '1';
const types = [
  { name: 'BreakDown', Value: BREAKDOWN },
  { name: 'Maintenence', Value: '2' },
];

/** Builds one period in which a machine was broken down or being maintained, and hands it to the log book. */
@Component({
  selector: 'page-BreakdownDetails',
  imports: [FORM_PARTS, RowTimeFields],
  templateUrl: './breakdown-details.html',
})
export default class BreakdownDetails implements OnInit {
  private readonly service = inject(PlantMachineryService);
  private readonly screen = screenScope('BreakdownDetails');
  protected readonly flow = saveFlow(this.screen);

  readonly reading = input<LogBookBreakdownRow | undefined>();
  readonly index = input<number | undefined>();
  readonly equipmentID = input.required<number>();
  readonly categoryID = input.required<number>();
  readonly transactionData = input.required<LogBookDay>();
  readonly readingTypes = input.required<Loaded<ReadingTypeRow[]>>();

  protected readonly minutes = [0, 5, 10, 15, 20, 30, 40, 45, 50, 59];
  protected readonly times = new RowTimes();
  /**
   * The two time controls are the same objects that `times` watches, so a time set through this
   * group also reaches the count of the hours.
   */
  protected readonly BreakdownGroup = new FormGroup({
    type: requiredControl<string>(),
    reason: requiredControl<number>(),
    fromTime: this.times.fromTime,
    toTime: this.times.toTime,
    rmtype: new FormControl<number | null>(null),
    readingType: new FormControl<number | null>(null),
    reading: new FormControl<FieldValue>(null),
    description: untypedControl(),
    subpartID: new FormControl<number | null>(null),
  });
  /**
   * Loaded by changeType, not by ngOnInit: the request needs a type, and a new row has none yet.
   */
  private readonly breakDownReasons = loadable({
    fetch: (type: string) => this.service.getBreakdownMaintanceByCategoryID(type, this.categoryID()),
    read: rowsIfAny<BreakdownReasonRow>,
  });
  private readonly rmmTypes = loadable({
    fetch: () => this.service.getRMMasterForMobileApp(),
    read: rowsIfAny<RMTypeRow>,
  });
  private readonly subParts = loadable({
    fetch: () => this.service.getEquipmentSubPartByEquipmentID(this.equipmentID()),
    read: (reply) => table<EquipmentSubPartRow>(reply) ?? [],
  });

  protected readonly typeChoices = optionsOf(types, 'name', 'Value');
  private readonly type = entered(this.BreakdownGroup.controls.type);
  /** A reason belongs to its type. */
  private readonly ownReason = computed(() =>
    sameId(this.type(), this.reading()?.TypeID) ? this.reading() : undefined,
  );
  protected readonly reasonChoices = withStored(
    choicesOf(this.breakDownReasons, 'Reason', 'ID'),
    this.ownReason,
    'Reason',
    'ReasonID',
  );
  protected readonly rmTypeChoices = withStored(
    choicesOf(this.rmmTypes, 'Name', 'ID'),
    this.reading,
    'RMTypeName',
    'RMTypeID',
  );
  /**
   * Computed, since the list of reading types is itself an input and can't be read while the
   * fields are being initialised.
   */
  protected readonly readingChoices = computed(() =>
    withStored(choicesOf(this.readingTypes(), 'Name', 'ID'), this.reading, 'ReadingType', 'ReadingID'),
  );
  protected readonly subPartChoices = withStored(
    choicesOf(this.subParts, 'SubPartName', 'ID'),
    this.reading,
    'SubPartName',
    'SubPartID',
  );

  /**
   * The fetches need equipmentID, and a required input has no value before this point. The reasons
   * that changeType loads are not among the loads handed to the overlay.
   */
  ngOnInit() {
    const row = this.reading();
    if (row) this.editReading(row);
    const loads = Promise.all([this.rmmTypes.load(), this.subParts.load()]);
    void this.screen.overlays.whileLoading({ text: LOADING_TRANSACTION, ms: 4000 }, loads);
  }

  /** An RM type that was chosen for maintenance is locked for a breakdown, but stays in the row. */
  protected changeType(type: string) {
    const { reason, rmtype } = this.BreakdownGroup.controls;
    // The stored reason returns only with its own type. A row opened with type 1 and reason 7
    // loses the 7 when type 2 is chosen, and gets it back with type 1.
    reason.reset(this.ownReason()?.ReasonID);
    if (type === BREAKDOWN) rmtype.disable();
    else rmtype.enable();
    void this.breakDownReasons.load(type);
  }

  protected readonly saveTransaction = this.flow.action(() => {
    // This tests the counted minutes, the next line the hours. They can differ, because a stored
    // row brings hours of its own: with 60 minutes counted and SpentHours 0, this test passes and
    // the next one fails.
    this.flow.check(this.times.areInOrder(), 'Break down From time must be less then To time!!');
    this.flow.check(this.times.hasHours(), 'Break down hours must be greater then 0 !!');
    this.flow.handBack('addBreakDownLogBook', this.row());
  });

  private editReading(row: LogBookBreakdownRow) {
    // The control gets the listed text, not the row's own TypeID, so that the comparison in
    // changeType works. A type that isn't listed becomes null, and then no reasons are loaded.
    const type = types.find(({ Value }) => sameId(Value, row.TypeID))?.Value;
    fillForm(this.BreakdownGroup, {
      type: type ?? null,
      reason: null, // changeType fills it
      fromTime: null, // `times` fills these two
      toTime: null,
      rmtype: row.RMTypeID ?? null,
      readingType: row.ReadingID ?? null,
      reading: row.Reading,
      description: row.Remarks ?? null,
      subpartID: row.SubPartID ?? null,
    });
    // Must follow fillForm, which has just emptied both times. SpentHours, if the row has it,
    // replaces the hours counted from them.
    this.times.fill(row, row.SpentHours);
    // Must also follow fillForm, because changeType looks up the stored reason by the type that
    // the form now holds.
    if (type) this.changeType(type);
  }

  private row(): LogBookBreakdownRow {
    const opened = this.reading();
    // The raw value includes disabled controls. Plain `value` would drop the RM type of a
    // breakdown, which changeType has disabled.
    const form = this.BreakdownGroup.getRawValue();
    const subPart = withId(this.subParts.rows(), form.subpartID);
    // What a new row lacks is left out; an opened one has null for it.
    const none = opened && null;
    // Later entries win, so the opened row comes first and keeps whatever the form has no field
    // for. A sub part that isn't found in the loaded list leaves the opened row's sub part as it
    // is.
    return {
      ...opened,
      ...this.times.ofRow(),
      ...(subPart && { SubPartID: subPart.ID, SubPartName: subPart.SubPartName }),
      ID: opened?.ID ?? 0,
      SpentHours: this.times.hours(),
      workingMinutes: this.times.minutes,
      RMTypeID: form.rmtype ?? none,
      RMTypeName: labelOf(this.rmTypeChoices.rows(), form.rmtype),
      ReadingID: form.readingType ?? none,
      ReadingType: labelOf(this.readingChoices().rows(), form.readingType),
      Reading: form.reading ?? none,
      ReasonID: form.reason,
      Reason: labelOf(this.reasonChoices.rows(), form.reason),
      TypeID: form.type,
      Remarks: form.description ?? none,
      RowState: stateAfterEditing(opened),
      index: this.index(),
    };
  }
}
