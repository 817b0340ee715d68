/*
 * Edits one row of work: what was done, when, how much and for which project. An opened row fills
 * the form, a new one starts with the log book's project; then descriptions, projects and units
 * are loaded together. `times` counts the hours from the two time controls that it shares with the
 * form. Saving checks the entries, lays them over the opened row and hands the result back under
 * addWMForLogBook, where LogBookForm stores it and counts the idle time again.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FILL_ALL_FIELDS, LOADING_TRANSACTION } from '../../../constants/texts/log-books';
import { loadable } from '../../../core/loadable';
import { rowsIfAny } from '../../../core/reply';
import { STORED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import { ProjectRow } from '../../../services/common-service';
import { LogBookWorkRow, UnitRow, WorkDescriptionRow } from '../../../services/log-book-records';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { FieldValue } from '../../../shared/cards/format';
import { untypedControl, upToTwoDecimals } from '../../../shared/fields/controls';
import { choicesOf, labelOf, withStored } from '../../../shared/fields/options';
import { anyText, suggestControl, suggestions } from '../../../shared/fields/suggestions';
import { fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { MINUTES } from '../log-book';
import { RowTimeFields } from './row-time-fields';
import { LogBookDay, RowTimes, stateAfterEditing } from './row-times';

/** Builds one row of work that a machine has done, and hands it to the log book. */
@Component({
  selector: 'page-WMLogBook',
  imports: [FORM_PARTS, RowTimeFields],
  templateUrl: './wm-log-book.html',
})
export default class WMLogBook implements OnInit {
  private readonly service = inject(PlantMachineryService);
  private readonly screen = screenScope('WMLogBook');
  protected readonly flow = saveFlow(this.screen);

  readonly reading = input<LogBookWorkRow | undefined>();
  readonly index = input<number | undefined>();
  readonly equipmentID = input.required<number>();
  readonly categoryID = input.required<number>();
  readonly transactionData = input.required<LogBookDay>();

  protected readonly minutes = MINUTES;
  protected readonly times = new RowTimes();
  protected readonly wmGroup = new FormGroup({
    description: suggestControl<WorkDescriptionRow>(Validators.required),
    fromTime: this.times.fromTime,
    toTime: this.times.toTime,
    output: new FormControl<FieldValue>(null, upToTwoDecimals),
    uom: new FormControl<number | null>(null),
    project: new FormControl<number | null>(null),
    remarks: untypedControl(),
  });
  /**
   * Not private like the other two lists, since the state of this one also decides how the
   * description field behaves.
   */
  protected readonly descriptions = loadable({
    fetch: () => this.service.getEquipmentWorkDescriptionByCategoryID(this.categoryID()),
    read: rowsIfAny<WorkDescriptionRow>,
  });
  private readonly projects = loadable({
    fetch: () => this.service.getProjectsForWorkDescription(this.equipmentID()),
    read: rowsIfAny<ProjectRow>,
  });
  private readonly units = loadable({
    fetch: () => this.service.getUnitMeasurements(this.screen.user().CompanyID),
    read: rowsIfAny<UnitRow>,
  });

  protected readonly projectChoices = withStored(
    choicesOf(this.projects, 'ProjectName', 'ProjectID'),
    this.reading,
    'ProjectName',
    'ProjectID',
  );
  /**
   * In a row of work, ReadingID holds the unit's identifier and UOMShortName its text; row()
   * writes the chosen unit back to the same two fields.
   */
  protected readonly unitChoices = withStored(
    choicesOf(this.units, 'UOMName', 'ID'),
    this.reading,
    'UOMShortName',
    'ReadingID',
  );
  private readonly listedDescriptions = suggestions(this.descriptions, 'Description', {
    from: 0,
    limit: Infinity,
  });
  /**
   * Yields a function, not a list. Where the load found no descriptions, there is nothing to pick
   * from and anyText takes the place of the suggestions.
   */
  protected readonly getDescriptionName = computed(() =>
    this.descriptions.state() === 'nothing there' ? anyText : this.listedDescriptions,
  );

  ngOnInit() {
    const row = this.reading();
    if (row) this.editReading(row);
    else this.wmGroup.controls.project.setValue(this.transactionData().project);
    // Started here and not in the constructor, because the fetches read required inputs.
    // Promise.all starts the three side by side and gives the overlay one promise for them all.
    const loads = Promise.all([this.descriptions.load(), this.projects.load(), this.units.load()]);
    void this.screen.overlays.whileLoading({ text: LOADING_TRANSACTION, ms: 4000 }, loads);
  }

  protected readonly saveTransaction = this.flow.action(async () => {
    const { description, output } = this.wmGroup.controls;
    // An empty output is allowed: null counts as 0. A text such as "abc" becomes NaN and fails the
    // check below.
    const isFigure = !Number.isNaN(Number(output.value ?? 0));
    // Names the controls that must be filled instead of asking the whole group; unit, project and
    // remarks may stay empty.
    this.flow.check(description.valid && this.times.areFilled() && isFigure, FILL_ALL_FIELDS);
    this.flow.check(this.times.areInOrder(), 'Work done From time must be less then To time!!');
    this.flow.check(this.times.hasHours(), 'Work done hours must be greater then 0 !!');
    this.flow.handBack('addWMForLogBook', this.row());
  });

  private editReading(row: LogBookWorkRow) {
    const { Description: text, DescriptionID: id } = row;
    // A description is a text with, perhaps, the listed row it came from. A stored text without an
    // identifier gets no row, so row() later reads it as free text and writes null for
    // DescriptionID.
    fillForm(this.wmGroup, {
      description: text ? { text, row: id ? { id, Description: text } : undefined } : null,
      fromTime: null, // `times` fills these two
      toTime: null,
      output: row.MachineOutput,
      uom: row.ReadingID ?? null,
      project: row.ProjectID ?? this.transactionData().project,
      remarks: row.Remarks ?? null,
    });
    // Only after fillForm, which sets both times to null. Stored WorkDownHours win over the hours
    // counted from the times; without them the count stands.
    this.times.fill(row, row.WorkDownHours);
  }

  private row(): LogBookWorkRow {
    const { description, output, uom, project, remarks } = this.wmGroup.getRawValue();
    const opened = this.reading();
    // Kept in a variable because IsChanged depends on it: a row with ID 12 becomes STORED_ROW and
    // counts as changed, while one without an ID or with 0 becomes ADDED_ROW and does not.
    const RowState = stateAfterEditing(opened);
    // What a new row lacks is left out; an opened one has null for it.
    const none = opened && null;
    // The opened row is spread first, so its ID and other fields without a control survive, and
    // the entries after it overwrite the rest. `index` tells LogBookForm which place in its list
    // the row belongs to.
    return {
      ...opened,
      ...this.times.ofRow(),
      Description: description?.text,
      DescriptionID: description?.row?.id ?? none,
      WorkDownHours: this.times.hours(),
      WorkDownMinutes: this.times.minutes,
      MachineOutput: output ?? none,
      ProjectID: project ?? none,
      ProjectName: labelOf(this.projectChoices.rows(), project),
      ReadingID: uom ?? none,
      UOMShortName: labelOf(this.unitChoices.rows(), uom),
      Remarks: remarks ?? none,
      RowState,
      IsChanged: RowState === STORED_ROW,
      index: this.index(),
    };
  }
}
