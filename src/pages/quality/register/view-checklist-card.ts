/*
 * Shows the register's check lists one status at a time, with a segment bar to switch between
 * them. The rows arrive already filtered by the register, and this screen only picks out those of
 * the status shown. A tap on a card opens the details, while the Edit cell of a draft goes
 * straight to the form.
 */
import { Component, computed, input, linkedSignal } from '@angular/core';
import { Loaded } from '../../../core/loadable';
import { withId } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { CheckListRow } from '../../../services/check-list-records';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { SegmentBar } from '../../../shared/frames/segment-bar';
import { DRAFT_LISTS, PENDING_LISTS, STATUSES, statusOf } from './statuses';

/** The check lists that the register has counted, by status. A draft opens for editing. */
@Component({
  selector: 'page-ViewChecklistCard',
  imports: [CardList, ScreenFrame, SegmentBar],
  template: `
    <screen-frame title="Quality Checklist">
      <segment-bar
        ngProjectAs="[fixed]"
        [segments]="segments"
        [shown]="status()?.value"
        (picked)="status.set($event.status)"
      />
      <card-list
        emptyText="No Records Found"
        [rows]="shown()"
        [card]="card"
        [tappable]="true"
        (tapped)="getDetail($event)"
      />
    </screen-frame>
  `,
})
export default class ViewChecklistCard {
  private readonly screen = screenScope('ViewChecklistCard');

  /** The register's own load, which brings the new rows after a change. */
  readonly RFIS = input.required<Loaded<CheckListRow[]>>();
  /** The status to show first. */
  readonly type = input.required<number>();

  /**
   * Each segment carries its status object, because rows are matched by identity: a copy of it
   * would match none.
   */
  protected readonly segments = STATUSES.map((status) => ({
    value: status.value,
    text: status.text,
    status,
  }));
  /**
   * Starts from the type passed in, so 2 gives the pending lists, and can then be set by the
   * segment bar. A number that no status has gives undefined.
   */
  protected readonly status = linkedSignal(() => STATUSES.find(({ type }) => type === this.type()));
  /**
   * The check that a status is set is needed: statusOf gives undefined for an unknown word, which
   * would equal a missing status and show those rows.
   */
  protected readonly shown = computed(() =>
    this.RFIS().part((rows) => rows.filter((row) => this.status() && statusOf(row) === this.status())),
  );

  protected readonly card = (row: CheckListRow): Cells => {
    // A row of unknown status gets no pill. The person awaited appears on pending lists alone, and
    // the Edit cell on drafts alone.
    const status = statusOf(row);
    const isDraft = status === DRAFT_LISTS;
    return [
      { width: 12, icon: 'barcode', text: row.QualityCheckListCode, tone: 'strong' },
      { icon: 'construct', text: row.ActivityName },
      { icon: 'business', text: row.BlockName },
      { icon: 'list', text: row.FloorName },
      { icon: 'location', text: row.PartName },
      { icon: 'calendar', text: dateText(row.FromDate) },
      { icon: 'calendar', text: dateText(row.ToDate) },
      { icon: 'clipboard', text: row.DrawingNo },
      { icon: 'cube', text: row.Element },
      row.Coverage != null && { width: 12, icon: 'map', text: row.Coverage },
      status && { as: 'pill', icon: status.icon, tone: status.tone, text: isDraft ? 'DRAFT' : status.text },
      status === PENDING_LISTS &&
        row.AwaitingApproval != null && { icon: 'person', text: row.AwaitingApproval },
      isDraft && { text: 'Edit', tap: () => this.screen.open('QualityCheckList', { EditTransaction: row }) },
    ];
  };

  protected getDetail({ ID }: CheckListRow) {
    // Hands over a part of the load found by ID, not the tapped row. A refresh brings new row
    // objects, and the details can then pick up the new one under the same ID.
    this.screen.open('ViewCheckListDetail', { RFI: this.RFIS().part((rows) => withId(rows, ID)) });
  }
}
