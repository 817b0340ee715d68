/*
 * Shows the meter, work and breakdown rows of a log book that is being written, and leads to their
 * editors. The rows live in the form and the reading types and previous log book in the machine,
 * both handed in as inputs; the component itself holds only which details are unfolded. Opening an
 * editor first gathers the day's data and stops where no machine is chosen. Deleting asks the user
 * first and then marks the row in the form.
 */
import { Component, computed, input, linkedSignal, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { DELETE_ITEM } from '../../../constants/texts/common';
import {
  DELETING_BD_DESCRIPTION,
  DELETING_WORK_DESCRIPTION,
  SELECT_EQUIPMENT_FIRST,
} from '../../../constants/texts/log-books';
import { Questions } from '../../../core/questions';
import { ScreenScope } from '../../../core/screen-scope';
import {
  LogBookBreakdownRow,
  LogBookReadingRow,
  LogBookWorkRow,
  TimedRow,
} from '../../../services/log-book-records';
import { FoldSection } from '../../../shared/cards/fold-section';
import { dateText, FieldValue } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { RowCard } from '../../../shared/forms/row-card';
import { LogBookForm } from './log-book-form';
import { MachineChoice } from './machine-choice';

/** The rows of a log book that is being written, section by section, and the way to their editors. */
@Component({
  selector: 'log-book-sections',
  imports: [FoldSection, IonButton, LoadNotice, RowCard],
  templateUrl: './log-book-sections.html',
  styleUrl: './log-book-sections.css',
})
export class LogBookSections {
  readonly screen = input.required<ScreenScope>();
  readonly form = input.required<LogBookForm>();
  readonly machine = input.required<MachineChoice>();
  readonly mayAdd = input.required<boolean>();
  readonly noWorkDone = input.required<boolean>();

  /** Opens where a closing is to be entered. */
  readonly showMeterDetails = linkedSignal<boolean, boolean>({
    source: () => !this.noWorkDone() && this.form().lacksClosing(),
    // Once unfolded, the section stays unfolded: when the last missing closing is entered,
    // lacksClosing turns false but the former value true carries on. On the first run there is no
    // former value, so it starts folded unless a closing is missing.
    computation: (lacksClosing, former) => lacksClosing || !!former?.value,
  });
  /** Outlasts the section, which is away while another machine's log book is fetched. */
  protected readonly showPreviousDetails = signal(false);

  protected readonly meterHeading = computed(() => {
    const count = this.form().readingData().length;
    return count ? `Meter Reading - ${count}` : 'Meter Reading';
  });
  /**
   * Undefined until there is a previous log book; then a card with its code and date, followed by
   * one card per reading.
   */
  protected readonly previousParts = computed((): Cells[] | undefined => {
    const previous = this.machine().previousLogBook.value();
    return (
      previous && [
        [
          { icon: 'barcode', text: previous.LogBookCode, tone: 'strong' },
          { icon: 'calendar', text: dateText(previous.LogBookDate) },
        ],
        ...previous.readings.map((row) => this.readingCard(row, row.Closing)),
      ]
    );
  });

  /**
   * The closing comes apart from the row, so that a caller can show something other than
   * row.Closing.
   */
  protected readonly readingCard = (row: LogBookReadingRow, closing: FieldValue): Cells => [
    { width: 12, label: 'Reading Type :', text: row.Name },
    { label: 'Opening :', text: row.Openning },
    { label: 'Closing :', text: closing },
    row.Remarks !== '' && { width: 12, label: 'Remarks :', text: row.Remarks },
  ];

  protected readonly timedCard = (title: FieldValue, row: TimedRow): Cells => [
    { width: 12, text: title, tone: 'strong' },
    { icon: 'time', text: row.FromTimeForMobile },
    { icon: 'time', text: row.ToTimeForMobile },
    row.Remarks && { width: 12, icon: 'create', text: row.Remarks },
  ];

  protected routeToMeterReading(reading: LogBookReadingRow, index: number) {
    // Checked before the machine, so the user gets this message even where no machine is chosen
    // yet.
    if (this.noWorkDone())
      return this.screen().toast('You can not change reading when No Work Done is selected');
    const day = this.forEditor();
    if (day) this.screen().open('MeterReading', { reading, index, equipmentID: day.equipmentID });
  }

  protected routeToWMLogBook(reading?: LogBookWorkRow, index?: number) {
    const day = this.forEditor();
    if (day) this.screen().open('WMLogBook', { ...day, reading, index });
  }

  protected routeToBreakDown(reading?: LogBookBreakdownRow, index?: number) {
    const day = this.forEditor();
    const { readingTypes } = this.machine();
    // Hands over the loadable itself and not its present rows, so the editor can be opened while
    // the reading types are still on their way.
    if (day) this.screen().open('BreakdownDetails', { ...day, reading, index, readingTypes });
  }

  protected async deleteItem(index: number) {
    if (await this.mayDelete(DELETING_WORK_DESCRIPTION)) this.form().markDeleted(this.form().wmData, index);
  }

  protected async deleteBDItem(index: number) {
    if (await this.mayDelete(DELETING_BD_DESCRIPTION))
      this.form().markDeleted(this.form().breakDownData, index);
  }

  private mayDelete(question: string) {
    return this.screen().get(Questions).confirm(DELETE_ITEM, question, 'OK');
  }

  /** What an editor must know of the log book; without a machine nothing, and the user is told. */
  private forEditor() {
    // The raw value also holds disabled fields, which the plain value of an Angular form group
    // leaves out.
    const transactionData = this.form().logBookGroup.getRawValue();
    const { equipmentName: equipmentID, equipmentCategory: categoryID } = transactionData;
    if (equipmentID && categoryID) return { equipmentID, categoryID, transactionData };
    this.screen().toast(SELECT_EQUIPMENT_FIRST);
    return undefined;
  }
}
