/*
 * Lists the claims of a chosen employee, month and year as a table of text. The three choices sit
 * in one form, which preview() reads to load the report. The headings and the cells of each line
 * are both drawn from COLUMNS, and the loaded rows pass through it into the lines that are shown.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { loadable } from '../../core/loadable';
import { ReportEmployeeRow } from '../../core/records';
import { isAboveZero, table, tableIfAny } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { ConveyanceReportRow, ConveyanceService } from '../../services/conveyance-service';
import { LoadNotice } from '../../shared/cards/load-notice';
import { TextTable } from '../../shared/cards/text-table';
import { ChoiceField } from '../../shared/fields/choice-field';
import { requiredControl } from '../../shared/fields/controls';
import { asOptions } from '../../shared/fields/options';
import { clearOnChange } from '../../shared/forms/entered';
import { ScreenFrame } from '../../shared/frames/screen-frame';

/**
 * The years on offer begin here and run past the current one: in 2025 there are 2025 + 2 - 2020 =
 * 7 of them, 2020 to 2026. For the month names it only serves to make a date.
 */
const FIRST_YEAR = 2020;

/** The field under each heading. */
const COLUMNS: Record<string, keyof ConveyanceReportRow> = {
  VisitDate: 'VisitDate',
  Project: 'EmployeeProject',
  Month: 'Month',
  Type: 'ConveyanceType',
  FromProjectName: 'FromProjectName',
  ToProjectName: 'ToProjectName',
  MappedKM: 'MappedKM',
  ExtraKM: 'ExtraKM',
  TotalKM: 'TotalKM',
  Mode: 'TransportationMode',
  Rate: 'Rate',
  Amount: 'Amount',
  Remarks: 'Remark',
  Purpose: 'Purpose',
  Status: 'Status',
};

/** The claims of one employee in one month. */
@Component({
  selector: 'page-conveyancereport',
  imports: [ChoiceField, IonButton, LoadNotice, ReactiveFormsModule, ScreenFrame, TextTable],
  templateUrl: './conveyance-report.html',
  styles: '.more { padding: 0 16px 4px; color: var(--ink-soft); font-size: 20px; text-align: right }',
})
export default class ConveyancereportComponent implements OnInit {
  private readonly screen = screenScope('ConveyancereportComponent');
  private readonly service = inject(ConveyanceService);

  protected readonly ConveyanceReportFormGroup = new FormGroup({
    Employee: requiredControl<number>(),
    Month: requiredControl<number>(),
    Year: requiredControl<number>(),
  });
  protected readonly employees = loadable({
    fetch: () => this.service.getEmployees(this.screen.user().UserID),
    read: asOptions(table<ReportEmployeeRow>, 'EmpName'),
  });
  /**
   * Date counts months from 0 while the values here run from 1 to 12, so index 0 is labelled
   * January and has the value 1.
   */
  protected readonly months = Array.from({ length: 12 }, (_, i) => ({
    label: new Date(FIRST_YEAR, i).toLocaleDateString('en', { month: 'long' }),
    value: i + 1,
  }));
  /** Up to next year. */
  protected readonly years = Array.from({ length: new Date().getFullYear() + 2 - FIRST_YEAR }, (_, i) => ({
    label: String(FIRST_YEAR + i),
    value: FIRST_YEAR + i,
  }));

  protected readonly report = loadable({
    fetch: (employeeId: number | undefined, month: number, year: number) =>
      this.service.GetConveyanceReportPreview(this.screen.user().UserID, employeeId, month, year),
    read: tableIfAny<ConveyanceReportRow>,
    overlay: 'Loading Conveyance Details',
    nothing: 'No ConveyanceReport Found !!',
  });
  /**
   * Object.keys and Object.values keep the same order, so each cell stands under its own heading.
   * A column is added or moved in COLUMNS alone.
   */
  protected readonly headings = Object.keys(COLUMNS);
  protected readonly lines = computed(() =>
    this.report.rows().map((row) => Object.values(COLUMNS).map((field) => row[field])),
  );

  ngOnInit() {
    void this.employees.load();
    // Ties the report to the form, since rows loaded for one choice would be misleading beside
    // another.
    clearOnChange(this.ConveyanceReportFormGroup, this.report);
  }

  protected preview() {
    const { Employee, Month, Year } = this.ConveyanceReportFormGroup.getRawValue();
    // Compares with null instead of testing for truth, so that an Employee of 0 gets through to
    // the fallback below.
    if (Employee === null || Month === null || Year === null) return;
    // A choice that is not above zero is replaced by the user's own EmployeeID: 0 chosen by
    // employee 57 asks for the claims of 57.
    void this.report.load(isAboveZero(Employee) ? Employee : this.screen.user().EmployeeID, Month, Year);
  }
}
