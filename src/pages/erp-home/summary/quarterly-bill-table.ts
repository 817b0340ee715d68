/*
 * Loads one kind of bills through a request that the parent hands in and lays them out as a text
 * table. The month columns are not known beforehand: they are read from the member order of the
 * first row, and the same names then pick the amounts out of each row.
 */
import { Component, computed, input, OnInit } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { columnsOf } from '../../../core/ordered-json';
import { ScreenScope } from '../../../core/screen-scope';
import { QuarterlyBillRow } from '../../../services/erp-dashboard-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { TextTable } from '../../../shared/cards/text-table';
import { dashboardData } from '../dashboard-data';

/** Where a row holds its three months, under the names that the server gives them. */
const MONTHS = [3, 4, 5];

/** The quarter's bills of one kind: a line for each project, a column for each month. */
@Component({
  selector: 'quarterly-bill-table',
  imports: [LoadNotice, ScreenFrame, TextTable],
  template: `
    <screen-frame [title]="title()">
      @if (bills.state() !== 'failed') {
        <text-table [headings]="['Project Name'].concat(months())" [lines]="lines()" />
      }
      <load-notice [of]="bills" />
    </screen-frame>
  `,
  host: { class: 'whole-screen' },
})
export class QuarterlyBillTable implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  readonly waitingText = input.required<string>();
  readonly request = input.required<() => Promise<unknown>>();

  /**
   * The options sit in a function because Angular fills required inputs only after construction;
   * reading them directly in this initialiser would throw.
   */
  private readonly data = loadable(() => ({
    ...dashboardData<QuarterlyBillRow>(this.waitingText(), this.request()),
    // When null or undefined arrives in place of bills, the screen closes itself.
    arrived: (bills) => bills ?? this.screen().closeSelf(),
    failureToast: false,
  }));
  protected readonly bills = this.data.part(({ rows }) => rows);

  /**
   * Places count from 0, so the months are the fourth to sixth members of the first row. A missing
   * member gives an empty heading, which keeps three columns.
   */
  protected readonly months = computed(() => {
    const first = this.bills.rows().at(0);
    const members = first ? columnsOf(first) : [];
    return MONTHS.map((place) => members[place] ?? '');
  });
  protected readonly lines = computed(() =>
    this.bills.rows().map((row) => [row.projectName, ...this.months().map((month) => inLakh(row[month]))]),
  );

  ngOnInit() {
    void this.data.load();
  }
}

/**
 * Only null and undefined leave the cell blank; an amount of 0 reads "0 Lac".
 */
const inLakh = (amount: unknown) => (amount == null ? '' : `${amount} Lac`);
