/*
 * Shared body of the two screens of open non-conformities, which supply the requests and the
 * screen to open. The counts load on opening; choosing one fetches the rows behind it and then
 * hands them to the details.
 */
import { Component, input, OnInit } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { ScreenScope } from '../../../core/screen-scope';
import { NCRState, OpenNCRCountRow, OpenNCRRow } from '../../../services/erp-dashboard-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { dashboardData } from '../dashboard-data';

/** Non-conformities that are not closed yet, counted by project and state; a count opens their list. */
@Component({
  selector: 'open-ncr-counts',
  imports: [LoadNotice, ScreenFrame],
  templateUrl: './open-ncr-counts.html',
  styleUrls: ['../../../shared/cards/text-table.css', './open-ncr-counts.css'],
  host: { class: 'whole-screen' },
})
export class OpenNCRCounts implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  /**
   * The input holds a function, so a call takes two pairs of brackets: the first reads the input,
   * the second sends the request.
   */
  readonly count = input.required<() => Promise<unknown>>();
  readonly list = input.required<(projectCode: string, state: NCRState) => Promise<unknown>>();
  readonly opens = input.required<'NCRDetails' | 'SafetyNCRDetails'>();

  protected readonly states: NCRState[] = ['Open', 'InProcess', 'OverDue'];
  private readonly counts = loadable({
    ...dashboardData<OpenNCRCountRow>('Loading', () => this.count()()),
    // When the load brings no counts, the screen closes itself.
    arrived: (counts) => counts ?? this.screen().closeSelf(),
    failureToast: false,
  });
  protected readonly projects = this.counts.part(({ rows }) => rows);
  private readonly behindCount = loadable(
    dashboardData<OpenNCRRow, [string, NCRState]>('Loading', (project, state) => this.list()(project, state)),
  );

  ngOnInit() {
    void this.counts.load();
  }

  /**
   * The details open after the rows have arrived; with any other outcome than 'there' the user
   * stays on the counts.
   */
  protected async showList(row: OpenNCRCountRow, state: NCRState) {
    if ((await this.behindCount.load(row.ProjectCode, state)) !== 'there') return;
    this.screen().open(this.opens(), { OpenNCRData: this.behindCount.value()?.rows });
  }
}
