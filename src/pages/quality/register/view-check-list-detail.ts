/*
 * Shows one check list of the register: a header built from its row, and below it the points with
 * their answers, which are loaded separately by the row's identifier. The row is read through the
 * load that was passed in, so the header and the foot button follow when that load is refreshed.
 * As long as the row counts as a draft, EDIT opens it in the form.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { LOADING_QUALITY_CHECKLIST } from '../../../constants/texts/quality';
import { loadable, Loaded } from '../../../core/loadable';
import { isNothing, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CheckListRow, CheckPointRow } from '../../../services/check-list-records';
import { ISOService } from '../../../services/iso-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells, InfoCells, lineIfPresent } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { says } from '../../../shared/check-lists/answer-flags';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { DRAFT_LISTS, statusOf } from './statuses';

/** One check list of the register with its answers. */
@Component({
  selector: 'page-ViewCheckListDetail',
  imports: [CardList, InfoCells, IonButton, LoadNotice, ScreenFrame],
  template: `
    <screen-frame title="Quality CheckList Details">
      <info-cells ngProjectAs="[fixed]" class="header-band" [cells]="header()" />
      <load-notice section="" [of]="RFI()" />
      <card-list [rows]="points" [card]="card" />
      @if (isDraft()) {
        <div ngProjectAs="[footer]" class="foot-buttons">
          <ion-button expand="block" [disabled]="!RFI().hasArrived()" (click)="routeToQualityCheckList()">
            EDIT
          </ion-button>
        </div>
      }
    </screen-frame>
  `,
})
export default class ViewCheckListDetail implements OnInit {
  private readonly service = inject(ISOService);
  private readonly screen = screenScope('ViewCheckListDetail');

  /** The check list as the register has it, also after a change. */
  readonly RFI = input.required<Loaded<CheckListRow>>();

  protected readonly points = loadable({
    fetch: (checkListId: number) => this.service.getQualityCheckListByID(checkListId),
    // The points are taken from the reply's table named "Table1".
    read: (reply) => table<CheckPointRow>(reply, 'Table1'),
    overlay: LOADING_QUALITY_CHECKLIST,
  });

  /**
   * While there is no value the header is empty and the list does not count as a draft.
   */
  private readonly row = computed(() => this.RFI().value());
  protected readonly isDraft = computed(() => statusOf(this.row()) === DRAFT_LISTS);
  protected readonly header = computed((): Cells => {
    const row = this.row();
    if (!row) return [];
    // The remarks may come under either spelling, and the lower-case one wins unless it is null or
    // undefined. An empty text gets no cell.
    const remarks = row.remarks ?? row.Remarks;
    return [
      { icon: 'barcode', text: row.QualityCheckListCode, tone: 'strong' },
      { icon: 'calendar', text: dateText(row.CreatedDate) },
      { icon: 'construct', text: row.ActivityName },
      { icon: 'business', text: row.BlockName },
      { icon: 'list', text: row.FloorName },
      { icon: 'clipboard', text: row.DrawingNo },
      { icon: 'cube', text: row.Element },
      row.Coverage != null && { icon: 'map', text: row.Coverage },
      { icon: 'person', text: row.UserName },
      remarks ? { width: 12, label: 'Remarks -', text: remarks } : undefined,
    ];
  });

  ngOnInit() {
    // Inputs are set by the time ngOnInit runs, but not yet in the field initialisers. The screen
    // must be opened with a row that has arrived, as its ID is read at once.
    void this.points.load(this.row()!.ID);
    // Refreshes the register's load, not a private copy. A list that is no longer a draft then
    // loses its EDIT button.
    this.screen.onReturn(() => void this.RFI().refresh());
  }

  /**
   * A point without a type gets no type line, and each answer flag is tested on its own.
   */
  protected readonly card = (point: CheckPointRow): Cells => [
    { width: 12, icon: 'cube', text: point.ParameterName, tone: 'strong' },
    !isNothing(point.ParameterTypeID) && { width: 12, icon: 'list', text: point.ParameterType },
    { icon: 'calendar', text: dateText(point.CreatedDate) },
    says(point, 'IsYes') && { as: 'pill', icon: 'checkmark', text: 'Yes', tone: 'good' },
    says(point, 'IsNo') && { as: 'pill', icon: 'close', text: 'No', tone: 'bad' },
    says(point, 'IsNotApplicable') && { as: 'pill', icon: 'alert-circle', text: 'Not Applicable' },
    lineIfPresent('Remarks :', point.Remarks),
  ];

  protected routeToQualityCheckList() {
    // The button is disabled until the row has arrived. This matters because the form takes an
    // undefined EditTransaction as a new check list.
    this.screen.open('QualityCheckList', { EditTransaction: this.row() });
  }
}
