import { computed, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { NEGATIVE_IDLE_HOURS } from '../../../constants/texts/log-books';
import { Loaded } from '../../../core/loadable';
import { isAboveZero, isOne } from '../../../core/reply';
import { DELETED_ROW, isDeleted, STORED_ROW } from '../../../core/row-state';
import { ScreenScope } from '../../../core/screen-scope';
import {
  LogBookBreakdownRow,
  LogBookReadingRow,
  LogBookWorkRow,
  OperatorRow,
  TimedRow,
} from '../../../services/log-book-records';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { suggestControl } from '../../../shared/fields/suggestions';
import { watchTimeRange } from '../../../shared/fields/time-range';
import { fillForm } from '../../../shared/forms/entered';
import { RowList, rowList, takeRows } from '../../../shared/forms/row-list';
import { closesBelowOpening, LogBook } from '../log-book';
import { idleMinutes, idleText, LUNCH_BREAKS, lunchBreakOf, LunchBreakOption } from './idle-time';

declare module '../../../core/topics' {
  interface Topics {
    addMeterReadingForLogBook: [row: LogBookReadingRow];
    addWMForLogBook: [row: LogBookWorkRow];
    addBreakDownLogBook: [row: LogBookBreakdownRow];
  }
}

/** What is entered of a machine's day: the fields, the three lists of rows, and the idle time that they leave. */
export class LogBookForm {
  readonly logBookGroup = new FormGroup({
    project: requiredControl<number>(),
    date: requiredControl<string>(),
    equipmentCategory: requiredControl<number>(),
    /** Holds the equipment's identifier. */
    equipmentName: requiredControl<number>(),
    operator: suggestControl<Pick<OperatorRow, 'ID'>>(Validators.required),
    secondOperator: suggestControl<Pick<OperatorRow, 'ID'>>(),
    /** True when the machine did no work. */
    workDone: new FormControl(false, { nonNullable: true }),
    startTime: requiredControl<string>(),
    endTime: requiredControl<string>(),
    lunchHours: requiredControl<LunchBreakOption>(LUNCH_BREAKS[0]),
    remarks: untypedControl(),
  });
  readonly fields = this.logBookGroup.controls;
  readonly idleHours = signal<string | null>(null);
  readonly readingData: RowList<LogBookReadingRow>;
  /** Deleted rows stay in these two lists, so that the server hears of them. */
  readonly wmData: RowList<LogBookWorkRow>;
  readonly breakDownData: RowList<LogBookBreakdownRow>;

  readonly lacksClosing = computed(() => this.readingData().some(closesBelowOpening));
  readonly shownWork = computed(() => notDeleted(this.wmData()));
  readonly shownBreakdowns = computed(() => notDeleted(this.breakDownData()));

  constructor(
    private readonly screen: ScreenScope,
    stored: Loaded<LogBook>,
  ) {
    this.readingData = rowList(stored);
    this.wmData = rowList(stored);
    this.breakDownData = rowList(stored);
    watchTimeRange(this.fields.startTime, this.fields.endTime, () => this.calculateIdleHours());
    takeRows(screen, 'addMeterReadingForLogBook', (row: LogBookReadingRow) =>
      this.readingData.put(row, row.index),
    );
    takeRows(screen, 'addWMForLogBook', (row: LogBookWorkRow) => this.put(this.wmData, row));
    takeRows(screen, 'addBreakDownLogBook', (row: LogBookBreakdownRow) => this.put(this.breakDownData, row));
  }

  /** Which machine and which day a stored log book is about can't be changed. */
  fill({ header, readings, work, breakdowns }: LogBook) {
    const { project, date, equipmentCategory, equipmentName } = this.fields;
    const noWorkDone = isOne(header.IsNoWorkDone);

    this.readingData.set(readings.map((row) => ({ ...row, RowState: STORED_ROW })));
    this.wmData.set(noWorkDone ? withoutWork(work) : work);
    this.breakDownData.set(breakdowns);
    this.logBookGroup.enable();
    // The times come last: they set off the count of the idle time.
    fillForm(this.logBookGroup, {
      project: header.ProjectID ?? null,
      date: header.LogBookDate ?? null,
      equipmentCategory: header.EquipmentCategoryID ?? null,
      equipmentName: header.EquipmentID ?? null,
      // He must still be listed. The night shift need not be filled: who has left would drop out of it unnoticed.
      operator: null,
      secondOperator: header.OperatorID2
        ? { text: header.OperatorName2 ?? '', row: { ID: header.OperatorID2 } }
        : null,
      workDone: noWorkDone,
      remarks: header.Remarks ?? null,
      lunchHours: lunchBreakOf(header.LunchHours),
      startTime: header.StartTimeForMobile ?? null,
      endTime: header.EndTimeForMobile ?? null,
    });
    for (const field of [project, date, equipmentCategory, equipmentName]) field.disable();
  }

  markDeleted(rows: typeof this.wmData | typeof this.breakDownData, index: number) {
    this.put(rows, { ...rows()[index], RowState: DELETED_ROW, index });
  }

  chkWorkDoneOnChange(noWorkDone: boolean) {
    if (!noWorkDone) return;
    this.wmData.update(withoutWork);
    this.calculateIdleHours();
  }

  /** Without both times and a lunch break, the idle time stays as it was. */
  calculateIdleHours() {
    const { startTime, endTime, lunchHours: lunch } = this.logBookGroup.getRawValue();
    if (!startTime || !endTime || !lunch) return;
    const minutes = idleMinutes({
      startTime,
      endTime,
      lunch,
      work: this.wmData(),
      breakdowns: this.breakDownData(),
    });
    this.idleHours.set(idleText(minutes));
    if (minutes < 0) this.screen.toast(NEGATIVE_IDLE_HOURS);
  }

  private put(rows: typeof this.wmData | typeof this.breakDownData, row: TimedRow): true {
    rows.put(row, row.index);
    this.calculateIdleHours();
    return true;
  }
}

/** Each with its position in the whole list. */
const notDeleted = <Row extends TimedRow>(rows: Row[]) =>
  rows.map((row, index) => ({ row, index })).filter(({ row }) => !isDeleted(row));

/** The server must hear that its rows are gone; of the others it never knew. */
const withoutWork = (rows: LogBookWorkRow[]) =>
  rows.filter(({ ID }) => isAboveZero(ID)).map((row) => ({ ...row, RowState: DELETED_ROW }));
