/*
 * Shows rows that the opening screen has already fetched, as a table of text, and fetches nothing
 * itself. Title, lines and notice all follow from the inputs.
 */
import { Component, computed, input } from '@angular/core';
import { handedOver } from '../../../core/loadable';
import { OpenNCRRow } from '../../../services/erp-dashboard-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { TextTable } from '../../../shared/cards/text-table';

/** The non-conformities behind one count of a project. */
@Component({
  selector: 'ncr-list',
  imports: [LoadNotice, ScreenFrame, TextTable],
  template: `
    <screen-frame [title]="title() + projectCode()">
      <text-table [headings]="['Date', 'Activity', 'Descri ption', 'Respon sible']" [lines]="lines()" />
      <load-notice [of]="given()" />
    </screen-frame>
  `,
  host: { class: 'whole-screen' },
})
export class NCRList {
  /** The project's code is put behind it. */
  readonly title = input.required<string>();
  /**
   * Names the field of the row that fills the first column, as quality and safety differ in it.
   */
  readonly date = input.required<'AuditDate' | 'Date'>();
  readonly rows = input.required<OpenNCRRow[] | undefined>();

  protected readonly given = computed(() => handedOver(this.rows() ?? []));
  /**
   * Read from the first row, since the rows belong to one project; without rows the title ends
   * after its own text.
   */
  protected readonly projectCode = computed(() => this.rows()?.[0]?.ProjectCode ?? '');
  /**
   * The cells must keep the order of the headings in the template.
   */
  protected readonly lines = computed(() =>
    this.given()
      .rows()
      .map((row) => [row[this.date()], row.ActivityName, row.DescriptionOfNonConfirmity, row.NCRResponsible]),
  );
}
