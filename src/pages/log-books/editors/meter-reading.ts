/*
 * Lets the user enter the closing value and a description for a meter row that the log book
 * already has. The row comes in as an input and fills the form; saving lays the two entries over a
 * copy of it. A closing value below the opening is refused on the spot, otherwise the row goes
 * back under addMeterReadingForLogBook, and LogBookForm puts it into its list by `index`.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import {
  CLOSING_LESS_THAN_OPENING,
  FILL_ALL_FIELDS,
  LOADING_TRANSACTION,
} from '../../../constants/texts/log-books';
import { loadable } from '../../../core/loadable';
import { rowsIfAny } from '../../../core/reply';
import { ADDED_ROW } from '../../../core/row-state';
import { screenScope } from '../../../core/screen-scope';
import { LogBookReadingRow, ReadingTypeRow } from '../../../services/log-book-records';
import { PlantMachineryService } from '../../../services/plant-machinery-service';
import { FieldValue } from '../../../shared/cards/format';
import { choicesOf, withStored } from '../../../shared/fields/options';
import { fillForm } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { closesBelowOpening } from '../log-book';

/** Takes the closing value of one meter, and hands it to the log book. */
@Component({
  selector: 'page-MeterReading',
  imports: [FORM_PARTS],
  template: `
    <form-frame title=" Meter Reading " [flow]="flow" [formGroup]="meterReadingGroup">
      <choice-field
        label="Reading"
        formControlName="reading"
        nothing="No Reading Types Found"
        starred
        [choices]="typeChoices"
      />
      <div class="pair">
        <text-field label="Opening" [value]="reading().Openning" readonly />
        <text-field label="Closing" kind="number" formControlName="closing" starred />
      </div>
      <text-field label="Description" kind="remarks" formControlName="description" />

      <save-button [does]="saveTransaction">Save</save-button>
      <cancel-button />
    </form-frame>
  `,
})
export default class MeterReading implements OnInit {
  private readonly service = inject(PlantMachineryService);
  private readonly screen = screenScope('MeterReading');
  protected readonly flow = saveFlow(this.screen);

  readonly reading = input.required<LogBookReadingRow>();
  readonly index = input.required<number>();
  readonly equipmentID = input.required<number>();

  /**
   * The reading type is only shown: its control is disabled, and saving takes the type from the
   * input row instead of the form.
   */
  protected readonly meterReadingGroup = new FormGroup({
    reading: new FormControl<number | null>({ value: null, disabled: true }),
    closing: new FormControl<FieldValue>(null),
    description: new FormControl<string | null | undefined>(null),
  });
  private readonly readingTypes = loadable({
    fetch: () => this.service.getReadingforEquipment(this.equipmentID()),
    read: rowsIfAny<ReadingTypeRow>,
    overlay: { text: LOADING_TRANSACTION, ms: 4000 },
  });
  protected readonly typeChoices = withStored(
    choicesOf(this.readingTypes, 'Name', 'ID'),
    this.reading,
    'Name',
    'ReadingID',
  );

  /**
   * The form is filled without waiting for the reading types, which only supply names for the
   * choice field.
   */
  ngOnInit() {
    const { ReadingID, Closing, Remarks } = this.reading();
    void this.readingTypes.load();
    fillForm(this.meterReadingGroup, { reading: ReadingID, closing: Closing, description: Remarks });
  }

  protected readonly saveTransaction = this.flow.action(() => {
    const { closing, description } = this.meterReadingGroup.controls;
    // Built before the checks, because closesBelowOpening compares two fields of a whole row and
    // needs the value just typed. ADDED_ROW replaces the STORED_ROW that LogBookForm gives to
    // readings when it fills itself from a stored log book.
    const row = {
      ...this.reading(),
      Closing: closing.value,
      Remarks: description.value,
      RowState: ADDED_ROW,
      index: this.index(),
    };
    if (closesBelowOpening(row)) {
      this.screen.toast(CLOSING_LESS_THAN_OPENING);
      // The order matters: setValue validates the control again and would wipe an error set before
      // it. With an opening of 120 and a closing of 95, the field falls to 0, carries the error,
      // and nothing is handed back. The next change validates again and so lifts the error.
      closing.setValue(0);
      closing.setErrors({ words: CLOSING_LESS_THAN_OPENING });
    } else {
      // A mistyped figure would be posted as the opening.
      this.flow.check(closing.valid, FILL_ALL_FIELDS);
      this.flow.handBack('addMeterReadingForLogBook', row);
    }
  });
}
