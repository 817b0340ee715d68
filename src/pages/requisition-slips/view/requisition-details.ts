import { Component, computed, inject, input, OnInit } from '@angular/core';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { MRISService, RequisitionItemRow, RequisitionSlipRow } from '../../../services/mris-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { itemCard } from '../item-card';

/** One requisition slip with its items, to be read only. */
@Component({
  selector: 'page-RequisitionDetails',
  imports: [CardList, InfoCells, ScreenFrame],
  template: `
    <screen-frame title="Requisition Details">
      <info-cells ngProjectAs="[fixed]" class="header-band" [cells]="header()" />
      <card-list [rows]="mrisItems" [card]="card" />
    </screen-frame>
  `,
})
export default class RequisitionDetails implements OnInit {
  private readonly mrisService = inject(MRISService);
  protected readonly screen = screenScope('RequisitionDetails');

  readonly MRIS = input.required<RequisitionSlipRow>();

  protected readonly mrisItems = loadable({
    fetch: () => this.mrisService.getMRISDetailsByID(this.MRIS().ID),
    read: list<RequisitionItemRow>,
    overlay: PLEASE_WAIT,
  });
  protected readonly card = itemCard((remarks) => remarks != null);

  protected readonly header = computed((): Cells => {
    const slip = this.MRIS();
    return [
      { width: 12, icon: 'home', text: slip.ProjectName, tone: 'strong' },
      { icon: 'barcode', text: slip.SlipNumber },
      { icon: 'calendar', text: dateText(slip.SlipDate) },
      { icon: 'list', text: slip.SectionName },
      slip.ActivityName && { icon: 'list', text: slip.ActivityName },
      slip.ContractorName != null && { width: 12, icon: 'person', text: slip.ContractorName },
      slip.EmployeeName != null && { width: 12, icon: 'person', text: slip.EmployeeName },
      { width: 12, icon: 'create', text: slip.Creator },
    ];
  });

  ngOnInit() {
    void this.mrisItems.load();
  }
}
