import { Component, computed, input, OnInit, signal } from '@angular/core';
import { ERROR_MESSAGE } from '../../../constants/texts/common';
import { columnsOf } from '../../../core/ordered-json';
import { table } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { QuarterlyBillRow } from '../../../services/erp-dashboard-service';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { TextTable } from '../../../shared/cards/text-table';
import { noData } from '../no-data';

/** Where a row holds its three months, under the names that the server gives them. */
const MONTHS = [3, 4, 5];

/** The quarter's bills of one kind: a line for each project, a column for each month. */
@Component({
  selector: 'quarterly-bill-table',
  imports: [ScreenFrame, TextTable],
  template: `
    <screen-frame [title]="title()">
      @if (lines(); as lines) {
        <text-table [headings]="['Project Name'].concat(months())" [lines]="lines" />
      } @else {
        <p class="card">{{ noTable }}</p>
      }
    </screen-frame>
  `,
  host: { class: 'whole-screen' },
})
export class QuarterlyBillTable implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  readonly waitingText = input.required<string>();
  readonly request = input.required<() => Promise<unknown>>();

  /** Nothing where the server sent no table. */
  private readonly rows = signal<QuarterlyBillRow[] | undefined>([]);

  protected readonly noTable = ERROR_MESSAGE;
  protected readonly months = computed(() => {
    const first = this.rows()?.[0];
    const members = first ? columnsOf(first) : [];
    return MONTHS.map((place) => members[place] ?? '');
  });
  protected readonly lines = computed(() =>
    this.rows()?.map((row) => [row.projectName, ...this.months().map((month) => inLakh(row[month]))]),
  );

  async ngOnInit() {
    const reply = await this.screen().overlays.withOverlay(this.waitingText(), this.request()());
    const message = noData(reply);
    if (message) {
      this.screen().toast(message);
      this.screen().closeSelf();
    } else {
      this.rows.set(table<QuarterlyBillRow>(reply));
    }
  }
}

const inLakh = (amount: unknown) => (amount == null ? '' : `${amount} Lac`);
