import { Component, input, linkedSignal } from '@angular/core';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { screenScope } from '../../../core/screen-scope';
import { CheckListRow } from '../../../services/check-list-records';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { computedOnReturn } from '../on-return';
import { DRAFT_LISTS, PENDING_LISTS, STATUSES, statusOf } from './statuses';

/** The check lists that the register has counted, by status. A draft opens for editing. */
@Component({
  selector: 'page-ViewChecklistCard',
  imports: [CardList, IonSegment, IonSegmentButton, ScreenFrame],
  template: `
    <screen-frame title="Quality Checklist">
      <ion-segment ngProjectAs="[fixed]" [value]="status()?.value" [swipeGesture]="false">
        @for (option of statuses; track option.type) {
          <ion-segment-button [value]="option.value" (click)="status.set(option)">{{
            option.text
          }}</ion-segment-button>
        }
      </ion-segment>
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

  readonly RFIS = input.required<CheckListRow[]>();
  /** The status to show first. */
  readonly type = input.required<number>();

  protected readonly statuses = STATUSES;
  protected readonly status = linkedSignal(() => STATUSES.find(({ type }) => type === this.type()));
  protected readonly shown = computedOnReturn(() =>
    this.RFIS().filter((row) => this.status() && statusOf(row) === this.status()),
  );

  protected readonly card = (row: CheckListRow): Cells => {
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

  protected getDetail(RFI: CheckListRow) {
    this.screen.open('ViewCheckListDetail', { RFI });
  }
}
