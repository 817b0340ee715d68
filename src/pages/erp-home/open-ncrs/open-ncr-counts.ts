import { Component, input, OnInit, signal } from '@angular/core';
import { table } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { NCRState, OpenNCRCountRow, OpenNCRRow } from '../../../services/erp-dashboard-service';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { noData } from '../no-data';

/** Non-conformities that are not closed yet, counted by project and state; a count opens their list. */
@Component({
  selector: 'open-ncr-counts',
  imports: [ScreenFrame],
  templateUrl: './open-ncr-counts.html',
  styleUrls: ['../../../shared/cards/text-table.css', './open-ncr-counts.css'],
  host: { class: 'whole-screen' },
})
export class OpenNCRCounts implements OnInit {
  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  readonly count = input.required<() => Promise<unknown>>();
  readonly list = input.required<(projectCode: string, state: NCRState) => Promise<unknown>>();
  readonly opens = input.required<'NCRDetails' | 'SafetyNCRDetails'>();

  protected readonly states: NCRState[] = ['Open', 'InProcess', 'OverDue'];
  protected readonly rows = signal<OpenNCRCountRow[]>([]);

  async ngOnInit() {
    const counts = await this.load(this.count()());
    if (counts) this.rows.set(table<OpenNCRCountRow>(counts) ?? []);
    else this.screen().closeSelf();
  }

  protected async showList(row: OpenNCRCountRow, state: NCRState) {
    const list = await this.load(this.list()(row.ProjectCode, state));
    if (list) this.screen().open(this.opens(), { OpenNCRData: table<OpenNCRRow>(list) });
  }

  /** Nothing, and a message, where there is no data. */
  private async load(request: Promise<unknown>): Promise<unknown> {
    const reply = await this.screen().overlays.withOverlay('Loading', request);
    const message = noData(reply);
    if (!message) return reply;
    this.screen().toast(message);
    return undefined;
  }
}
